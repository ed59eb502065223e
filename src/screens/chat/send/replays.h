// Lets the player post a replay in a chat.
#pragma once
#include "engine/ui/controls.h"
#include "screens/chat/chat_settings.h"

namespace quivel {
class ChatSendReplayUI : public engine::Component, public IChatActionUI {
public:
    void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&, std::function<void()>) override;
};
}  // namespace quivel
