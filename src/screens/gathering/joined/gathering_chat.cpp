/*
 * Runs the chat of a gathering and the buttons around it: entering or opening a room, looking at
 * the player's decks, and leaving or ending the gathering. OpenCategory takes the current state
 * into info_, shows the buttons for it and starts the chat. News from the chat goes to
 * OnAddNewChatMessage, which updates the match button and reports when the battles begin or end.
 * The buttons share the chat's connection: they pause its polling while a room is sought or a
 * question is open, and must start it again if the player stays.
 */
#include "screens/gathering/joined/gathering_chat.h"

#include "engine/core/log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/center_loading.h"
#include "net/ask_server.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_detail_dialog.h"
#include "screens/decks/deck_select.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/achieved_notices.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;
using RoomMatch::PositionMode;
using Prefs = PlayerPrefsWrapper;
using Stage = GatheringInfo::eState;
using Kind = ChatMessageInfo::eMessageType;

// ---- the chat

void GatheringChat::OpenCategory(Opened opened) {
    // GoOn, because the chat can be shown in every stage: info_ and the buttons are set from this
    // answer, and later messages are compared with it.
    Refresh(opened, WhenMoved::GoOn, [this, opened](const GatheringSelf& self) {
        info_ = self.Info;
        // Makes the handler for one position. The room's rules are read from info_ when the player
        // presses the button, and nothing is joined if the chat is gone by then.
        auto const joinAs = [this](PositionMode position) {
            return [self = Ref(*this), position](const std::string& roomId) {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                if (!self) return;
                JoinGatheringRoom({.PositionModeType = position,
                                   .BattleParameterInstance = self->info_->Rule.BattleParameterInstance,
                                   .RoomId = roomId,
                                   .Gathering = self->info_},
                                  self->chat_->Connection());
            };
        };
        auto const settings = std::make_shared<const IChatSettings>(IChatSettings{
            .PlayerPrefsKeyLatestReadChatMessageId = Prefs::READ_LATEST_GATHERING_CHAT_MESSAGE_ID,
            .ApiSettings = GatheringChatApiSettings,
            .ReplayBackScene = ViewScene::Gathering,
            .ReplayBackSceneParam = {.IsUpdateFooterMenuTexture = true},
            .OnSetChatLogRoomInfoViewJoinButton =
                [canJoin = info_->CanBattleJoin()](engine::GameObject& button) { button.SetActive(canJoin); },
            .OnClickBtnJoinRoomVisitor = joinAs(PositionMode::VISITOR),
            .OnClickBtnJoinRoomWatcher = joinAs(PositionMode::WATCHER),
            .battleEndTextId = info_->Rule.IsTournament() ? "Gathering_Chat_0026" : "Gathering_Chat_0008",
            .joinOwnMatch =
                [match = match_] {
                    if (match) match->EnterAutoJoinRoomMatch();
                }});
        chat_->OnAddNewChatMessage = [this](const ChatInfo& news) { OnAddNewChatMessage(news); };
        chat_->OnMissionCleared = [](const std::vector<std::string>& texts) {
            // TellOfMissions takes missions, but the chat delivers only texts, so every other
            // field keeps its default value.
            std::vector<UserMission> missions(texts.size());
            for (std::size_t i = 0; i < texts.size(); ++i) missions[i].achieved_message = texts[i];
            UiHost::Get().Run(TellOfMissions(std::move(missions), NotificatonAnimation::Param::MissionCleared));
        };
        ShowActions();
        chat_->Init(settings, self.ChatStampList, [this, opened](bool canBeShown) {
            if (canBeShown) OnAddNewChatMessage(chat_->FirstAnswer());  // the battles may have begun since Refresh
            opened(canBeShown);
        });
    });
}
// Example: in the battles of a free gathering, a player who can fight sees enteredDecks_,
// openRoom_ and match_; in a tournament openRoom_ is missing. After the battles these three are
// hidden and the other four appear, even for someone who couldn't fight.
void GatheringChat::ShowActions() {
    auto const& info = *info_;
    bool const fights = info.CanBattleJoin(), isBefore = info.State == Stage::BEFORE_BATTLE,
               isNow = info.State == Stage::ACTIVE_BATTLE, isAfter = info.State == Stage::AFTER_BATTLE;
    enteredDecks_->SetActive(fights && (isBefore || isNow));
    openRoom_->SetActive(fights && isNow && !info.Rule.IsTournament());
    match_->gameObject().SetActive(fights && isNow);
    for (auto const& part : {deck_, replay_, decks_, end_}) part->SetActive(isAfter);
}
// Updates the match button with every answer, then looks for the start or end of the battles.
// info_ isn't changed here, because the notice leads the player away from this chat.
void GatheringChat::OnAddNewChatMessage(const ChatInfo& news) {
    match_->SetViewTournamentRoomMatch(news.GatheringMatchedRoom);
    // Nothing follows this stage, so old messages about the start or end mustn't cause a notice.
    if (info_->State == Stage::AFTER_BATTLE) return;
    auto now = info_->State;
    // One answer may hold both messages. From BEFORE_BATTLE, a start followed by an end gives
    // AFTER_BATTLE, and only one notice. The end is final, so the loop stops there.
    for (auto const& message : news.MessageList) {
        if (message->MessageType == Kind::GATHERING_BATTLE_START) now = Stage::ACTIVE_BATTLE;
        if (message->MessageType != Kind::GATHERING_BATTLE_END) continue;
        now = Stage::AFTER_BATTLE;
        break;
    }
    // A start message that is already reflected in info_ leaves now unchanged, so reading the
    // chat's history during the battles causes no notice.
    if (now != info_->State) Parent().TellOfChange(now);
}
void GatheringChat::Fields(engine::Binder& b) {
    b("chat", chat_), b("enteredDecksButton", enteredDecks_), b("openRoomButton", openRoom_), b("matchButton", match_);
    b("deckButton", deck_), b("replayButton", replay_), b("decksButton", decks_), b("endButton", end_);
}

// TextId is asked once, here, and some buttons read the gathering's rules or owner in it, so the
// gathering must be known before Init.
void GatheringChatAction::Init(const ChatSettingsPtr&, ChatConnectController& connection, ChatLogUI&,
                               std::function<void()>) {
    connection_ = connection;
    gameObject().GetComponentInChildren<engine::Label>(true)->text = Text(TextId());
    auto& button = *gameObject().GetComponent<engine::Button>();
    button.onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        OnClick();
    });
    // Comes last, so that a button can override what was set up above.
    OnInit(button);
}

// ---- rooms

static bool IsClosed(const GatheringRule& rule) {
    bool const isClosed = GatheringUtility::IsMaintenance(rule);
    if (isClosed) ErrorDialog::Dialog::Create(NetworkDefine::ROOM_ALL_MAINTENANCE);
    return isClosed;
}
void JoinGatheringRoom(RoomMatch::RoomConnectController::InitializeParameter parameter,
                       Ref<ChatConnectController> connection) {
    // Polling stops before the attempt, and the callback given to JoinRoom starts it again. The
    // connection is checked both times, because the chat may be gone by then.
    if (connection) connection->PausePolling();
    RoomMatch::JoinRoom(std::move(parameter), [connection](auto&) {
        if (connection) connection->ResetPolling();
    });
}
static void OpenRoom(const GatheringPtr& info, const Ref<ChatConnectController>& connection) {
    // Checked here as well, because FindRoom also ends in this function, many seconds after the
    // check in EnterAutoJoinRoomMatch.
    if (IsClosed(info->Rule)) return;
    JoinGatheringRoom({.PositionModeType = PositionMode::OWNER,
                       .BattleParameterInstance = info->Rule.BattleParameterInstance,
                       .Gathering = info},
                      connection);
}

class GatheringChatSendRoomMatchUI : public GatheringChatAction {  // the player opens a room
    std::string_view TextId() const override { return "Gathering_Chat_Room"; }
    void OnClick() override { OpenRoom(gameObject().GetComponentInParent<GatheringChat>()->Info(), connection_); }
};

// Keeps whether a room is ready, for EnterAutoJoinRoomMatch. No room at all counts as not matched.
// In a free gathering the button isn't greyed, because FindRoom looks for any vacancy.
void GatheringChatAutoJoinRoomMatch::SetViewTournamentRoomMatch(const std::optional<GatheringMatchedRoom>& room) {
    isMatched_ = room && room->IsMatched();
    bool const waits = Info().Rule.IsTournament() && !isMatched_;
    UIManager::SetObjectToGrey(gameObject(), waits);
}
// If the server has no room yet, this asks again every second. The chat doesn't poll in the meantime. It resumes unless
// the player enters a room.
static engine::Routine FindRoom(GatheringPtr info, Ref<ChatConnectController> connection) {
    bool const isTournament = info->Rule.IsTournament();
    // Ties the loading display and the pause to one lifetime. Every way out of the routine, even a
    // failed request, removes the display and starts polling again through the destructor.
    struct Pause {
        Ref<ChatConnectController> connection;
        std::shared_ptr<void> loading = ShowCenterLoading();
        ~Pause() {
            if (connection) connection->ResetPolling();
        }
    };
    auto pause = std::make_unique<Pause>(Pause{connection});
    // Must come after the line above: the temporary Pause there is destroyed at its end, and its
    // destructor calls ResetPolling.
    if (connection) connection->PausePolling();
    for (int tries = 0;; ++tries) {
        auto const task = isTournament ? GatheringRoomEnterTournamentRoomTask() : GatheringRoomEnterVacancyRoomTask();
        // Empty while the request is under way, then true for success or false for failure. It is
        // shared because the callbacks may run after the routine has been stopped.
        auto const isDone = std::make_shared<std::optional<bool>>();
        AskServer(
            task, [isDone] { *isDone = true; }, [isDone] { *isDone = false; });
        std::function<bool()> const isAnswered = [isDone] { return isDone->has_value(); };
        co_await engine::Until(isAnswered);
        // The first star reaches the optional, the second its value. A failed request ends the
        // search without trying again.
        if (!**isDone) co_return;
        // Copied out of the task, because the room's parameters keep it after this routine and its
        // task are gone.
        auto const found = std::make_shared<const GatheringAutoJoinTaskInfo>(task->answer);
        if (!found->NeedsRetry) {
            // Must be dropped before joining. Its destructor starts polling, and JoinGatheringRoom
            // then pauses it again; the other way round, the chat would poll while the player
            // enters the room.
            pause = nullptr;
            // An owner opens the room and so passes no id; a visitor needs the id of the room that
            // was found.
            JoinGatheringRoom({.PositionModeType = found->IsOwner ? PositionMode::OWNER : PositionMode::VISITOR,
                               .BattleParameterInstance = info->Rule.BattleParameterInstance,
                               .RoomId = found->IsOwner ? "" : found->Room.RoomID,
                               .Gathering = info,
                               .AutoJoin = found},
                              connection);
            co_return;
        }
        // Checked after the request, so there is one more request than the limit: a limit of 3
        // would give four requests with three waits of a second between them.
        if (tries == GatheringChatAutoJoinRoomMatch::RETRY_COUNT_MAX) break;
        co_await engine::Seconds(1);
    }
    pause = nullptr;
    // A tournament's player needs the room of that match, so the search ends with an error. In a
    // free gathering the player opens a room instead, where others can join.
    if (isTournament)
        ErrorDialog::Dialog::Create(ErrorDialog::Data::TIMEOUT_NORETRY);
    else
        OpenRoom(info, connection);
}
void GatheringChatAutoJoinRoomMatch::EnterAutoJoinRoomMatch() {
    auto const& info = gameObject().GetComponentInParent<GatheringChat>()->Info();
    auto const type = info->Rule.Type;
    if (IsClosed(info->Rule)) return;
    if (type != GatheringRule::eType::TOURNAMENT && type != GatheringRule::eType::FREE_BATTLE)
        return engine::LogError("ユーザー大会タイプが不正です。:" + std::to_string(int(type)));  // "invalid type"
    // The grey button isn't enough, because the chat also calls this function through
    // joinOwnMatch.
    if (info->Rule.IsTournament() && !isMatched_) {
        ErrorDialog::Dialog::Create(5315);
        return;
    }
    // The routine is started on the UI, not on this button, so it gets its own references to the
    // gathering and the connection.
    UIBase::Ui().StartRoutine(FindRoom(info, connection_));
}

// ---- the player's decks for the gathering

class GatheringChatDeckList : public GatheringChatAction {
    // Also used as the title of the dialog with the decks.
    std::string_view TextId() const override {
        return Info().Rule.IsEntryDeckOnly ? "Gathering_Chat_0001" : "Gathering_Chat_0021";
    }
    void OnClick() override {
        auto const task = GatheringConfirmDeckListTask();
        connection_->StartConnectCommon(task, [self = Ref(*this), answer = &task->answer] {
            if (self) self->Show(*answer);
        });
    }
    void Show(const GatheringDecks& decks) {
        auto const open = DeckSelectUIDialog::Create(Text(TextId()), decks.Groups, decks.DeckFormat,
                                                     DeckSelectUIDialog::eFormatChangeUIType::SingleFormat, false,
                                                     [self = Ref(*this)](DialogBase&, DeckPtr deck) {
                                                         if (self && deck) self->ShowDeck(std::move(deck));
                                                     },
                                                     {});
        // Held weakly, so that ShowDeck can redraw the list if it is still open without keeping it
        // alive.
        list_ = open;
    }
    void ShowDeck(DeckPtr deck) {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::M);
        dialog->SetTitleLabel("");
        dialog->SetButtonLayout(DialogButtonLayout::GrayBtn);
        dialog->SetButtonText(Text("Card_0083"));
        // The button mustn't close the dialog by itself: the handler below opens the card list
        // first and then closes it.
        dialog->isNotCloseWindowButton1 = true;
        auto& detail = FillDialog<DeckDetailDialog>(*dialog, DeckDetailDialog::Layout);
        detail.Initialize(deck, greeting_, [open = list_] {  // redraws the list, which shares this deck
            if (auto const list = open.lock(); list && list->Picker) list->Picker->UpdateAllDeckUICurrentPage();
        });
        if (Info().Rule.IsEntryDeckOnly) detail.SetEnteredForGathering();
        dialog->onPushButton1.Set([deck, dialog = Ref(*dialog)] {
            UICardList::Open(deck, {.canShowQRCode = true});
            if (dialog) dialog->Close();
        });
    }
    std::weak_ptr<DeckSelectUIDialog> list_;
    // Shared by all deck dialogs that this button opens, so its state carries over from one deck
    // to the next.
    std::shared_ptr<LeaderGreeting> const greeting_ = std::make_shared<LeaderGreeting>();
};

// ---- leaving or ending the gathering

class GatheringChatInterruptOrLeave : public GatheringChatAction {
    // The texts and the request for one role. Keeping them together ensures that the question
    // shown always belongs to the request that is sent.
    struct Row {
        std::string_view button, title, question, decide, done;
        const Request<void()>& request;
    };
    // The rows are static, so OnClick can pass a reference to one into callbacks that run much
    // later.
    const Row& Mine() const {
        static constexpr Row owner{"Gathering_Chat_0011", "Gathering_Chat_0012", "Gathering_Chat_0013",
                                   "Gathering_Chat_0014", "Gathering_Chat_0019", GatheringInterruptTask},
            guest{"Gathering_Chat_0015", "Gathering_Chat_0016", "Gathering_Chat_0017",
                  "Gathering_Chat_0018", "Gathering_Chat_0020", GatheringLeaveTask};
        return Info().IsOwner() ? owner : guest;
    }
    std::string_view TextId() const override { return Mine().button; }
    void OnInit(engine::Button& button) override {
        button.SetNormalSprite(Info().IsOwner() ? "btn_common_04_s_off" : "btn_common_01_s_off");
    }
    void OnClick() override {
        auto const& row = Mine();
        // Paused while the question is open, so that news from the chat can't bring up a notice of
        // its own. From here, every path must end in goOn or in StopPolling.
        connection_->PausePolling();
        auto const goOn = [connection = connection_] {
            if (connection) connection->ResumePolling();
        };
        auto const end = [connection = connection_, &row, goOn] {
            if (!connection) return;
            auto const ended = [connection, &row] {
                // Stopped for good, because the player no longer has this gathering's chat to
                // follow. Closing the notice leads home.
                if (connection) connection->StopPolling();
                UiHost::Get().OpenDialog(
                    {.text = Text(row.done), .onCloseStart = GatheringJoining::BackToMyPageForDrop});
            };
            // goOn is passed along so that polling resumes if the request fails and the player
            // stays in the chat.
            connection->StartConnectCommon(row.request(), ended, ChatConnectController::Kind::Awaited, goOn);
        };
        auto* const dialog = UiHost::Get().OpenDialog(
            {.title = Text(row.title),
             .text = Text(row.question),
             .layout = Info().IsOwner() ? DialogButtonLayout::RedBtn_CancelBtn : DialogButtonLayout::BlueBtn_CancelBtn,
             .button1 = Text(row.decide),
             .button2 = Text("Common_0005"),
             .onPushButton1 = end,
             .onPushButton2 = goOn,
             .onCloseWithoutSelect = goOn});
        // Without a dialog none of its callbacks can run, so polling has to resume here.
        if (!dialog) goOn();
    }
};

const engine::ComponentType& GatheringChatType() { return engine::TypeOf<GatheringChat>(); }
// The button classes are defined only in this file, so other code reaches them through these
// functions.
const engine::ComponentType& GatheringChatSendRoomMatchUIType() {
    return engine::TypeOf<GatheringChatSendRoomMatchUI>();
}
const engine::ComponentType& GatheringChatDeckListType() { return engine::TypeOf<GatheringChatDeckList>(); }
const engine::ComponentType& GatheringChatInterruptOrLeaveType() {
    return engine::TypeOf<GatheringChatInterruptOrLeave>();
}
}  // namespace quivel
