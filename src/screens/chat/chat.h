// The chat of guilds and gatherings. A screen includes it in its layout (content/chat) and passes its settings:
//     chat->Init(settings, stampList, [](bool canBeShown) { … });
// It opens at the last read message, polls for new ones, and loads older ones when the player scrolls up.
#pragma once
#include "engine/ui/controls.h"
#include "screens/chat/chat_connect_controller.h"
#include "screens/chat/chat_settings.h"

namespace quivel {
class ChatSendTextUI;
class ChatSendStampUI;
class ChatOpenCloseAnimation;

class Chat : public engine::Component {
public:
    static constexpr int MAX_PAST_MESSAGE_REQUEST = 30, EnoughVisible = 11;

    // Further actions are the IChatActionUI components in its layout. onFinish: false if the first request failed.
    void Init(ChatSettingsPtr, std::vector<int> stampList, std::function<void(bool canBeShown)> onFinish);
    void ReadyClose() { connection_->Close(); }                   // stops all polling
    const ChatInfo& FirstAnswer() const { return firstAnswer_; }  // valid once onFinish was called
    std::function<void(const ChatInfo&)> OnAddNewChatMessage;     // called for each later answer that has messages
    std::function<void(const std::vector<std::string>& achieved)> OnMissionCleared;

    ChatConnectController& Connection() const { return *connection_; }
    ChatLogUI& Log() const { return *log_; }
    void AddNewChatLogAfterSendChat();

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    struct AskOptions {
        ChatConnectController::Kind kind = ChatConnectController::Kind::Awaited;
        std::function<void()> onFailure = {};
    };
    void Ask(int start, ChatDirection, std::function<void(const ChatInfo&)> then, AskOptions options);
    void ShowFirst(const ChatInfo&, int readMark);
    void FillUp(const ChatInfo& last, std::function<void()> done);
    void AddPastChatLog(std::function<void()> done);
    void AddNewChatLog(std::function<void()> done, ChatConnectController::Kind);
    void Remember(const ChatInfo&) const;
    bool CanUpdateLog() const;
    void SendTextMessage(const std::string&);
    void SendStamp(int id);
    void TellOfRewards(const AchievedInfo&);
    bool CloseComposer();  // for the back key; returns false if none is open
    ChatSettingsPtr settings_;
    engine::Ref<ChatConnectController> connection_;
    engine::Ref<ChatLogUI> log_;
    engine::Ref<ChatSendTextUI> sendText_;
    engine::Ref<ChatSendStampUI> sendStamp_;
    engine::Ref<engine::Button> closeArea_;
    std::function<void(bool)> onFinish_;
    ChatInfo firstAnswer_;
    int pastRequests_ = 0, pastVisible_ = 0;  // since the last time that enough messages were visible
    int oldestId_ = 0, newestId_ = 0;         // of all received messages; 0 if there are none
    enum class Past { Free, Asked, Refused } past_ = Past::Free;
    bool isPastLogComplete_ = false, isInitComplete_ = false;
    struct BackKeyToken {  // a copy of the chat must not share the token
        BackKeyToken() = default;
        BackKeyToken(const BackKeyToken&) {}
        engine::Event<bool()>::Token token;
    } backKey_;
};
}  // namespace quivel
