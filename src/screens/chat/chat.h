// The chat that guilds and gatherings share. Whoever shows one has it in his layout (content/chat) and tells it
// what it is:
//     chat->Init(settings, stampList, [](bool canBeShown) { … });
// It opens where he has stopped reading, asks for what is new, and for older messages as he scrolls up to them.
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

    // What else can be done in it are the IChatActionUI of its layout. onFinish: false if he has given up.
    void Init(ChatSettingsPtr, std::vector<int> stampList, std::function<void(bool canBeShown)> onFinish);
    void ReadyClose() { connection_->Close(); }                   // nothing of it is asked for any more
    const ChatInfo& FirstAnswer() const { return firstAnswer_; }  // from onFinish on
    std::function<void(const ChatInfo&)> OnAddNewChatMessage;     // of each later answer with messages
    std::function<void(const std::vector<std::string>& achieved)> OnMissionCleared;

    ChatConnectController& Connection() const { return *connection_; }
    ChatLogUI& Log() const { return *log_; }
    void AddNewChatLogAfterSendChat();

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    struct Asking {
        ChatConnectController::Kind kind = ChatConnectController::Kind::Awaited;
        std::function<void()> givenUp = {};
    };
    void Ask(int start, ChatDirection, std::function<void(const ChatInfo&)> then, Asking how);
    void ShowFirst(const ChatInfo&, int readMark);
    void FillUp(const ChatInfo& last, std::function<void()> done);
    void AddPastChatLog(std::function<void()> done);
    void AddNewChatLog(std::function<void()> done, ChatConnectController::Kind);
    void Remember(const ChatInfo&) const;
    bool CanUpdateLog() const;
    void SendTextMessage(const std::string&);
    void SendStamp(int id);
    void TellOfRewards(const AchievedInfo&);
    bool CloseComposer();  // by the back key; false: none is open
    ChatSettingsPtr settings_;
    engine::Ref<ChatConnectController> connection_;
    engine::Ref<ChatLogUI> log_;
    engine::Ref<ChatSendTextUI> sendText_;
    engine::Ref<ChatSendStampUI> sendStamp_;
    engine::Ref<engine::Button> closeArea_;
    std::function<void(bool)> onFinish_;
    ChatInfo firstAnswer_;
    int pastRequests_ = 0, pastVisible_ = 0;  // in one go
    int oldestId_ = 0, newestId_ = 0;         // of all that was told; 0: nothing
    enum class Past { Free, Asked, Refused } past_ = Past::Free;
    bool isPastLogComplete_ = false, isInitComplete_ = false;
    struct Heard {  // a copy of the chat has none of its own
        Heard() = default;
        Heard(const Heard&) {}
        engine::Event<bool()>::Token token;
    } backKey_;
};
}  // namespace quivel
