#include "screens/chat/chat.h"

#include <algorithm>

#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_host.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/chat/log/chat_log_ui.h"
#include "screens/chat/send/composers.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using Kind = ChatMessageInfo::eMessageType;
using Asks = ChatConnectController::Kind;

void Chat::Init(ChatSettingsPtr settings, std::vector<int> stampList, std::function<void(bool)> onFinish) {
    settings_ = std::move(settings);
    onFinish_ = std::move(onFinish);
    connection_->Init([this] { AddNewChatLog({}, Asks::Polling); },
                      [this] {
                          UiHost::Get().Dialogs().CloseNotLatestDialogAll();
                          log_->CloseDeckView();
                      });
    sendText_->Init([this](const std::string& text) { SendTextMessage(text); }, [this] { sendStamp_->SetOpen(false); });
    sendStamp_->Init([this](int id) { SendStamp(id); }, [this] { sendText_->SetOpen(false); }, std::move(stampList));
    log_->Init(settings_, *connection_, {sendText_->Animation(), sendStamp_->Animation()});
    for (auto* const component : gameObject().GetComponentsInChildren<engine::Component>(true))
        if (auto* const action = dynamic_cast<IChatActionUI*>(component))
            action->Init(settings_, *connection_, *log_, [this] { AddNewChatLogAfterSendChat(); });
    closeArea_->onClick.Set([this] { CloseComposer(); });
    if (auto* const game = GameMgr::GetIns(); game && game->IsReady())
        backKey_.token = game->GetInputMgr().AndroidBackKeyBeforeAction.Follow(
            [this] { return !UiHost::Get().Dialogs().isOpenDialog() && CloseComposer(); });

    connection_->PausePolling();  // until the chat is shown
    int const readMark = Prefs::GetValue(settings_->PlayerPrefsKeyLatestReadChatMessageId);
    bool const isFirst = readMark < 0;
    Ask(isFirst ? LATEST_REQUEST_MESSAGE_ID : readMark, isFirst ? ChatDirection::OLD : ChatDirection::BOTH,
        [this, readMark](const ChatInfo& info) { ShowFirst(info, readMark); },
        {.onFailure = [this] { onFinish_(false); }});
}

// ---- requests
void Chat::Ask(int start, ChatDirection direction, std::function<void(const ChatInfo&)> then, AskOptions options) {
    auto task =
        ChatGetMessagesTask.At(settings_->ApiSettings.ApiChatMessages, start, direction, connection_->PollingInterval);
    auto answered = [this, task = task.get(), direction, then = std::move(then)] {
        auto& info = task->answer;
        connection_->UpdatePollingInterval(info.WaitInterval);
        // Two requests may return the same messages, so known ones are removed.
        auto const isKnown = [&](const ChatMessagePtr& message) {
            return newestId_ && (direction == ChatDirection::OLD ? message->MessageId >= oldestId_
                                                                 : message->MessageId <= newestId_);
        };
        std::erase_if(info.MessageList, isKnown), std::erase_if(info.VisibleMessageList, isKnown);
        if (info.OldestId) oldestId_ = oldestId_ ? std::min(oldestId_, info.OldestId) : info.OldestId;
        newestId_ = std::max(newestId_, info.NewestId);
        then(info);
    };
    connection_->StartConnectCommon(task, std::move(answered), options.kind, std::move(options.onFailure));
}
void Chat::ShowFirst(const ChatInfo& info, int readMark) {
    auto const& visible = info.VisibleMessageList;
    int unread = ChatLogUI::INVALID_UNREAD_MESSAGE_ID;
    if (auto const read = std::ranges::find(visible, readMark, [](auto& message) { return message->MessageId; });
        read != visible.end() && read + 1 != visible.end())
        unread = read[1]->MessageId;
    Remember(info);
    firstAnswer_ = info;
    log_->CreateChatLogView(info.MessageList, unread, [this] {
        pastVisible_ = int(firstAnswer_.VisibleMessageList.size());
        FillUp(firstAnswer_, [this] {
            isInitComplete_ = true;
            connection_->ResetPolling();
            onFinish_(true);
        });
    });
}
// Some messages aren't visible to everybody. If a page has too few visible ones to scroll, this loads further pages.
void Chat::FillUp(const ChatInfo& last, std::function<void()> done) {
    bool const isEnough = pastRequests_ > MAX_PAST_MESSAGE_REQUEST || isPastLogComplete_ ||
                          !last.IsIncludeInvisibleMessage || pastVisible_ >= EnoughVisible;
    if (!isEnough) return AddPastChatLog(std::move(done));
    pastRequests_ = pastVisible_ = 0;
    if (done) done();
}
void Chat::AddPastChatLog(std::function<void()> done) {
    past_ = Past::Asked;
    ++pastRequests_;
    auto show = [this, done](const ChatInfo& info) {
        past_ = Past::Free;
        isPastLogComplete_ = !info.OldestId;
        log_->AddChatLogView(info.MessageList, ChatDirection::OLD, true);
        pastVisible_ += int(info.VisibleMessageList.size());
        FillUp(info, done);
    };
    Ask(oldestId_, ChatDirection::OLD, std::move(show), {.kind = Asks::Beside, .onFailure = [this, done] {
                                                             past_ = Past::Refused;  // until the next scroll
                                                             pastRequests_ = pastVisible_ = 0;
                                                             if (done) done();
                                                         }});
}
void Chat::AddNewChatLog(std::function<void()> done, Asks kind) {
    connection_->ResetPolling();
    auto show = [this, done = std::move(done)](const ChatInfo& info) {
        if (!info.MessageList.empty()) {
            Remember(info);
            log_->AddChatLogView(info.MessageList, ChatDirection::NEW, CanUpdateLog());
        }
        if (done) done();
        if (!info.MessageList.empty() && OnAddNewChatMessage) OnAddNewChatMessage(info);
    };
    if (newestId_)
        Ask(newestId_, ChatDirection::NEW, std::move(show), {.kind = kind});
    else
        Ask(LATEST_REQUEST_MESSAGE_ID, ChatDirection::OLD, std::move(show), {.kind = kind});
}
void Chat::AddNewChatLogAfterSendChat() {
    AddNewChatLog([this] { log_->MoveNewMessagePosition(); }, Asks::Awaited);
}
void Chat::Remember(const ChatInfo& info) const {
    auto const& mark = settings_->PlayerPrefsKeyLatestReadChatMessageId;
    if (info.VisibleMessageList.empty()) return;
    int const newest = info.VisibleMessageList.back()->MessageId;
    if (Prefs::GetValue(mark) != newest) Prefs::SetValue(mark, newest);
}
bool Chat::CanUpdateLog() const { return !UiHost::Get().Dialogs().isOpenDialog() && !log_->IsShowDeckView(); }
void Chat::Update() {
    if (CanUpdateLog()) log_->SetEnableUpdateUI();
    if (!log_->IsOldestShown()) {
        if (past_ == Past::Refused) past_ = Past::Free;
    } else if (isInitComplete_ && !isPastLogComplete_ && past_ == Past::Free && oldestId_) {
        AddPastChatLog({});
    }
}

// ---- posts
void Chat::SendTextMessage(const std::string& text) {
    connection_->StartConnectCommon(ChatPostTask.At(settings_->ApiSettings.ApiChatPost, Kind::NORMAL, text), [this] {
        sendText_->Clear();
        sendText_->SetOpen(false);
        AddNewChatLogAfterSendChat();
    });
}
void Chat::SendStamp(int id) {
    auto const task = ChatPostTask.At(settings_->ApiSettings.ApiChatPost, Kind::STAMP, std::to_string(id));
    connection_->StartConnectCommon(task, [this, task = task.get()] {
        sendStamp_->SetOpen(false);
        AddNewChatLogAfterSendChat();
        if (!task->answer.rewards.empty()) TellOfRewards(task->answer);
    });
}
bool Chat::CloseComposer() {
    bool const isOpen = sendText_->IsOpen() || sendStamp_->IsOpen();
    sendText_->SetOpen(false), sendStamp_->SetOpen(false);
    return isOpen;
}
void Chat::TellOfRewards(const AchievedInfo& achieved) {
    std::vector<std::string> texts;
    for (auto const& mission : achieved.missions) texts.push_back(mission.achieved_message);
    auto* const dialog = RewardBase::CreateDialog(Text("Story_0029"), RewardsToShow(achieved.rewards));
    if (dialog && OnMissionCleared)
        dialog->OnClose.Add([tell = OnMissionCleared, texts = std::move(texts)] { tell(texts); });
}

void Chat::Fields(engine::Binder& b) {
    b("connection", connection_), b("log", log_), b("sendText", sendText_), b("sendStamp", sendStamp_);
    b("closeArea", closeArea_);
}
}  // namespace quivel
