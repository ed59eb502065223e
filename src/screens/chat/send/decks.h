// Decks in a chat: players post their own and view those of others.
#pragma once
#include "engine/ui/controls.h"
#include "screens/chat/chat_settings.h"

namespace quivel {
// Shows the cards of a posted deck. Players who may withdraw the post can do so here. onDeleted: receives the remaining
// decks.
void ShowPostedDeck(const ChatMessageInfo::DeckLogData&, const IChatSettings&, ChatConnectController&, ChatLogUI&,
                    std::function<void(DeckLog)> onDeleted = {});

class ChatSendDeckUI : public engine::Component, public IChatActionUI {
public:
    void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&, std::function<void()>) override;
};
class ChatShareDeckUI : public engine::Component, public IChatActionUI {  // shows all posted decks
public:
    void Init(const ChatSettingsPtr&, ChatConnectController&, ChatLogUI&, std::function<void()>) override;
};
}  // namespace quivel
