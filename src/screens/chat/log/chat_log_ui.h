// The log of a chat: all messages by time, a mark above the first unread one, and a button that scrolls to the newest.
// It becomes shorter while panels slide in over its lower edge.
#pragma once
#include "engine/ui/controls.h"
#include "game/widgets/variable_list.h"
#include "screens/chat/log/chat_log_plate.h"

namespace quivel {
class ChatOpenCloseAnimation;
class UICardList;

class ChatLogUI : public engine::Component {
public:
    static constexpr int INVALID_UNREAD_MESSAGE_ID = -1, SCROLL_OBJECT_MARGIN = 10;
    using Panels = std::vector<engine::Ref<const ChatOpenCloseAnimation>>;
    void Init(const ChatSettingsPtr&, ChatConnectController&, Panels);

    // onFinCallBack: called when the visible pictures are loaded.
    void CreateChatLogView(const ChatMessages&, int unreadMessageId, std::function<void()> onFinCallBack);
    // isLookedAt: if false, the mark for unread messages moves to the first new one.
    void AddChatLogView(const ChatMessages&, ChatDirection, bool isLookedAt);
    void SetEnableUpdateUI() { wasLookedAt_ = true; }  // call this while nothing covers the log
    void MoveNewMessagePosition() { list_->ResetScrollPositionBottomEasing(); }
    void CloseChatLogContent(int messageId);  // withdraws the content of a message
    // Sets the deck viewer (UICardList::Open) that lies above the log.
    void SetDeckView(UICardList*);
    bool IsShowDeckView() const { return bool(deckView_); }
    void CloseDeckView();
    bool IsOldestShown() const { return list_->IsShown(0) || ChatVisibleLogList.empty(); }

    ChatMessages ChatVisibleLogList;  // oldest first

    void LateUpdate() override;
    void Fields(engine::Binder&) override;

private:
    void MarkUnread(int messageId);
    void Measure(int messageId);
    int HeightOf(const ChatMessageInfo&);
    int PlaceOf(int messageId) const;  // -1 if the message isn't shown
    void MakeRoom(float height);
    engine::Ref<engine::Button> buttonToNewMessage_;
    engine::Ref<engine::ScrollView> scrollView_;
    engine::Ref<UIWrapVariableContentVertical> list_;
    engine::Ref<ChatLogPlate> measuring_;  // hidden; only used to measure messages
    PartsForPlate parts_;
    Panels panels_;
    engine::Ref<UICardList> deckView_;
    AssetGroup firstFiles_;
    int unreadMessageId_ = INVALID_UNREAD_MESSAGE_ID;
    bool wasLookedAt_ = true;
    float room_ = 0;  // height taken by panels
};
}  // namespace quivel
