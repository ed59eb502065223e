/*
 * Lets players post a deck to a chat, look at posted decks and withdraw a post. Requests go
 * through the chat's connection controller, and the callbacks read the answer out of the task that
 * was started. Viewing runs from the request for the posts to a deck list, from there to the cards
 * of one deck, and after a deletion back to a new list. The posts are held in one shared log, so
 * the click handler, the list and the deletion callback work on the same data.
 */
#include "screens/chat/send/decks.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/my_rotation.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/chat/chat_connect_controller.h"
#include "screens/chat/log/chat_log_ui.h"
#include "screens/decks/confirm/matches.h"
#include "screens/decks/deck_select.h"
#include "screens/decks/introduced/introduced_deck_tools.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Entry = ChatMessageInfo::DeckLogData;
using Prefs = PlayerPrefsWrapper;

static bool IsPlayed(Format format) {  // some formats are only played at times
    // The rules are read at each call, so a format can drop out or come back while the game runs.
    auto const& rules = CardRules::Current();
    return format == Format::PreRotation  ? rules.prerelease.has_value()
           : format == Format::Crossover  ? rules.crossover.IsWithinAnyPeriod()
           : format == Format::MyRotation ? MyRotationAllInfo::Current().IsMyRotationEnable()
                                          : true;
}
// The first match wins, so there is one kind of extra tab at most: while pre-rotation is played, a
// player who also has Crossover decks gets WithPrerotation. Crossover depends on the player's own
// decks here and not on its period.
static DeckSelectUIDialog::eFormatChangeUIType FormatTabs() {
    using enum DeckSelectUIDialog::eFormatChangeUIType;
    auto const& own = DeckListUtility::DeckGroupDataBase();
    return IsPlayed(Format::PreRotation)                                        ? WithPrerotation
           : std::ranges::count(own, Format::Crossover, &DeckGroup::DeckFormat) ? WithCrossover
           : IsPlayed(Format::MyRotation)                                       ? WithMyRotation
                                                                                : NormalFormatOnly;
}

// ---- one posted deck
static void DeletePostedDeck(Format format, int messageId, const IChatSettings& settings,
                             ChatConnectController& connection, ChatLogUI& log,
                             std::function<void(DeckLog)> onDeleted) {
    auto const task = ChatDeleteDeckTask.At(settings.ApiSettings.ApiChatDeleteDeck, format, messageId);
    // The callback holds a plain pointer into the task, so the task has to live until the callback
    // has run.
    connection.StartConnectCommon(
        task, [answer = &task->answer, messageId, log = Ref(log), onDeleted = std::move(onDeleted)] {
            log->CloseChatLogContent(messageId);
            // onDeleted is empty by default. If there is one, it runs before the message opens, so
            // a list that it reopens is created first.
            if (onDeleted) onDeleted(*answer);
            UiHost::Get().OpenDialog({.text = Text("Guild_Chat_0038")});
        });
}
void ShowPostedDeck(const Entry& entry, const IChatSettings& settings, ChatConnectController& connection,
                    ChatLogUI& log, std::function<void(DeckLog)> onDeleted) {
    // Format, id and settings are copied, because the player may answer long after the references
    // passed in have ended. The connection and the log are held as Refs and tested before use.
    auto const ask = [format = entry.DeckData->Format, id = entry.MessageId, settings, connection = Ref(connection),
                      log = Ref(log), onDeleted = std::move(onDeleted)](const Ref<UICardList>& cards) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        UiHost::Get().OpenDialog({.title = Text("Guild_Chat_0035"),
                                  .text = Text("Guild_Chat_0036"),
                                  .layout = DialogButtonLayout::RedBtn_CancelBtn,
                                  .button1 = Text("Guild_Chat_0037"),
                                  .onPushButton1 = [=] {
                                      // The card view may have been closed while the question was
                                      // open, hence the test.
                                      if (cards) cards->Close();
                                      if (connection && log)
                                          DeletePostedDeck(format, id, settings, *connection, *log, onDeleted);
                                  }});
    };
    // Passed as the customize option of the card list. The red button gets its text and its
    // callback just for posts that may be deleted; otherwise it is disabled.
    auto const offer = [ask, canDelete = entry.IsAbleDeleteDeck](UICardList& cards) {
        IntroducedDeckTools::Offer(cards, false);
        cards.SetEnableRedButton(canDelete);
        if (canDelete)
            cards.SetRedButtonOnClickCallBack(Text("Guild_Chat_0034"), [ask, cards = Ref(cards)] { ask(cards); });
    };
    log.SetDeckView(UICardList::Open(entry.DeckData, {.customize = offer, .canShowQRCode = false}));
}

// ---- posting a deck
void ChatSendDeckUI::Init(const ChatSettingsPtr& settings, ChatConnectController& connection, ChatLogUI&,
                          std::function<void()> sent) {
    // Sends the format and the number of the deck, not its cards. The connection is tested because
    // the chat may be gone by the time the player has decided.
    auto const post = [settings, connection = Ref(connection), sent = std::move(sent)](const DeckData& deck) {
        auto const path = settings->ApiSettings.ApiChatAddDeck;
        if (connection) connection->StartConnectCommon(ChatAddDeckTask.At(path, deck.Format, deck.GetDeckID()), sent);
    };
    // An empty place or a deck without cards is ignored. Any other choice leads to a confirmation,
    // and the post is sent from its callback.
    auto const choose = [post](DialogBase& list, const DeckPtr& deck) {
        if (!deck || deck->IsNoCard()) return;
        auto const asked =
            CompleteDeckDecideDialog::CreateForSingleDeck(list, deck, false, [post, deck] { post(*deck); });
        // DecisionUI can be missing, and then the dialog keeps its own text.
        if (asked.DecisionUI)
            asked.DecisionUI->SetText(Text("Guild_Chat_0012"), engine::Label::Plain(deck->GetDeckName()));
    };
    gameObject().GetComponent<engine::Button>()->onClick.Set([connection = Ref(connection), choose] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        auto const task = DeckMyListTask(Format::All);
        connection->StartConnectCommon(task, [answer = &task->answer, choose] {
            // Works on a copy of the answer and drops the groups that aren't custom decks, so that
            // those can't be posted.
            auto decks = *answer;
            std::erase_if(decks.DeckGroupList,
                          [](auto& group) { return group.AttributeType != DeckAttributeType::CustomDeck; });
            // Opens at the format that was stored as the last one selected.
            DeckSelectUIDialog::Create(Text("Guild_Chat_0011"), std::move(decks),
                                       Format(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT)), FormatTabs(), false,
                                       choose, {});
        });
    });
}

// ---- all posted decks
struct Posted {
    std::shared_ptr<DeckLog> decks;  // formats that are missing in an answer don't change
    ChatSettingsPtr settings;
    Ref<ChatConnectController> connection;
    Ref<ChatLogUI> log;
};
// Picks the tab at which the list opens: the first format in this order that is played and has a
// post. With posts in Crossover and Unlimited it is Unlimited. Without any match it is Rotation,
// so the list opens even when it is empty.
static Format FirstOf(const DeckLog& posted) {
    for (auto const format :
         {Format::Rotation, Format::Unlimited, Format::PreRotation, Format::Crossover, Format::MyRotation})
        if (auto const decks = posted.find(format); decks != posted.end() && !decks->second.empty() && IsPlayed(format))
            return format;
    return Format::Rotation;
}
static void ShowDeckLog(const Posted& in, Format first) {
    DeckGroups groups;
    DeckPtr usable;  // the list opens at this deck; the player needn't own its cards
    for (auto const& [format, entries] : *in.decks) {
        // Decks of a format that isn't played are left out of the list but stay in the log.
        if (!IsPlayed(format)) continue;
        std::vector<DeckPtr> decks;
        // The list gets the same deck objects as the log, not copies; the search by object in show
        // depends on this.
        for (auto const& entry : entries) decks.push_back(entry->DeckData);
        auto const it = std::ranges::find_if(decks, [](auto& deck) { return deck->IsUsable(true); });
        // A usable deck in the format shown first replaces one found earlier in another format;
        // otherwise the first one found stays. The iterator has to be read before the padding
        // below, since push_back can invalidate it.
        if (it != decks.end() && (!usable || format == first)) usable = *it;
        // If a page had 9 places, 11 decks would get 7 fillers, which makes 18. An empty format
        // gets none, because 0 leaves no remainder, and so forms no group.
        while (decks.size() % DeckSelect::PageData::MAXNUM_DECK_PER_TABLE)  // fills the last page with empty places
            decks.push_back(std::make_shared<DeckData>(format, DeckAttributeType::Invalid));
        if (!decks.empty()) groups.emplace_back(std::move(decks), format, DeckAttributeType::CustomDeck);
    }
    DeckGroupListData data(std::move(groups));
    data.ForceVisiblePreRotation(IsPlayed(Format::PreRotation));
    // Decks of different owners can have the same number, so the post is found by the deck object.
    auto const show = [in](DialogBase& list, const DeckPtr& deck) {
        if (!deck || !in.connection || !in.log) return;
        // Runs after a deletion: closes the old list, stores what is left and opens a new list at
        // the format of the deleted deck.
        auto const showOthers = [in, list = Ref(list), format = deck->Format](const DeckLog& left) {
            if (list) list->CloseWithoutSelect();
            *in.decks = left;
            ShowDeckLog(in, format);
        };
        // A filler deck matches no entry, so choosing one does nothing.
        for (auto const& entry : (*in.decks)[deck->Format])
            if (entry->DeckData == deck) ShowPostedDeck(*entry, *in.settings, *in.connection, *in.log, showOthers);
    };
    auto const list =
        DeckSelectUIDialog::Create(Text("Guild_Chat_0013"), std::move(data), first, FormatTabs(), false, show,
                                   {.PrimaryFirstDisplayDeck = usable, .CanUseNonPossessionCard = true});
    if (list && list->Picker)  // the usual title says that these are the player's decks
        list->Picker->gameObject().At("titleLabel").GetComponent<engine::Label>()->alpha = 0;
}
void ChatShareDeckUI::Init(const ChatSettingsPtr& settings, ChatConnectController& connection, ChatLogUI& log,
                           std::function<void()>) {
    // The log is created once per Init and kept by the click handler, so posts from earlier
    // answers are still there at the next click.
    Posted const posted{std::make_shared<DeckLog>(), settings, connection, log};
    gameObject().GetComponent<engine::Button>()->onClick.Set([in = posted] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const task = ChatDeckLogTask.At(in.settings->ApiSettings.ApiChatDeckLog);
        in.connection->StartConnectCommon(task, [answer = &task->answer, in] {
            // Overwrites format by format: if the log holds Rotation and Unlimited and the answer
            // has just Rotation, Unlimited keeps its decks. The first tab is chosen after this,
            // from the merged log.
            for (auto& [format, decks] : *answer) (*in.decks)[format] = decks;
            ShowDeckLog(in, FirstOf(*in.decks));
        });
    });
}
}  // namespace quivel
