// Decks in a chat: the player posts his own, and looks at those of others.
#pragma once
#include "engine/ui/controls.h"
#include "screens/chat/chat_settings.h"

namespace quivel {
// Its cards. Whoever may take the post back can do so there. onDeleted: with the decks that are left.
void ShowPostedDeck(const ChatMessageInfo::DeckLogData&, const IChatSettings&, ChatConnectController&, ChatLogUI&,
                    std::function<void(DeckLog)> onDeleted = {});

class ChatSendDeckUI : public engine::Component, public IChatActionUI {
public:
    void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&, std::function<void()>) override;
};
class ChatShareDeckUI : public engine::Component, public IChatActionUI {  // all that were posted
public:
    void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&, std::function<void()>) override;
};
}  // namespace quivel
