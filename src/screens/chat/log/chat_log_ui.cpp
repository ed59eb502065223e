/*
 * Keeps the list widget in step with ChatVisibleLogList. New messages are first measured with a
 * hidden plate, then inserted, then announced to the list, whose callbacks make plates and fill
 * them by index. An index must therefore mean the same message in both, and ids must ascend
 * because PlaceOf searches by halves. Moving the unread mark or withdrawing a content changes a
 * row's height, so both end in Measure. Each LateUpdate compares the height of the panels with the
 * room already made and adjusts the view if they differ.
 */
#include "screens/chat/log/chat_log_ui.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "screens/cards/ui_card_list.h"
#include "screens/chat/chat_connect_controller.h"
#include "screens/chat/send/decks.h"
#include "screens/chat/send/open_close_animation.h"

namespace quivel {
static ChatLogPlate& MakePlate(engine::GameObject& parent, const PartsForPlate& parts) {
    auto& object = engine::MakeTemplate(ChatLogPlate::Layout, &parent);
    object.SetLayer(parent.layer, true);
    auto& plate = *object.GetComponent<ChatLogPlate>();
    plate.Init(parts);
    return plate;
}
void ChatLogUI::Init(const ChatSettingsPtr& settings, ChatConnectController& connection, Panels panels) {
    // Set before the first MakePlate, since plates keep a pointer to parts_.
    parts_ = {settings, connection,
              [this](auto& deck) { ShowPostedDeck(deck, *parts_.settings, *parts_.connection, *this); }};
    panels_ = std::move(panels);
    measuring_ = MakePlate(gameObject(), parts_);
    buttonToNewMessage_->onClick.Set([this] { MoveNewMessagePosition(); });
    buttonToNewMessage_->gameObject().SetActive(false);
    list_->Init([this]() -> engine::GameObject& { return MakePlate(list_->gameObject(), parts_).gameObject(); },
                [this](engine::GameObject& plate, int index) {
                    auto const& message = ChatVisibleLogList[std::size_t(index)];
                    plate.GetComponent<ChatLogPlate>()->SetData(message, message->MessageId == unreadMessageId_);
                });
}

// ---- messages
void ChatLogUI::CreateChatLogView(const ChatMessages& messages, int unreadMessageId,
                                  std::function<void()> onFinCallBack) {
    // Set before the messages are added, so that HeightOf includes the mark's margin for this one.
    unreadMessageId_ = unreadMessageId;
    AddChatLogView(messages, ChatDirection::OLD, true);
    int const unread = PlaceOf(unreadMessageId);
    if (unread < 0)
        list_->ResetScrollPositionBottom();
    else
        list_->ResetScrollPositionByIndex(unread);
    AssetGroup::Names files;
    // Runs after scrolling, because only the rows that are shown in the final position count for
    // the first load.
    for (int i = 0; i < int(ChatVisibleLogList.size()); ++i)
        if (list_->IsShown(i))
            for (auto& file : measuring_->FilesOf(*ChatVisibleLogList[std::size_t(i)]))
                files.push_back(std::move(file));
    firstFiles_.Load(std::move(files), std::move(onFinCallBack));
}
void ChatLogUI::AddChatLogView(const ChatMessages& messages, ChatDirection direction, bool isLookedAt) {
    // Whether the list is at its bottom must be asked before rows are added below.
    bool const isNew = direction == ChatDirection::NEW, follows = isNew && isLookedAt && list_->IsBottom();
    ChatMessages shown;
    std::vector<int> heights;
    for (auto const& message : messages) {
        int const height = message->IsVisibleMessage ? HeightOf(*message) : 0;
        // Height 0 means that the message has no side or no content, so it gets no row.
        if (height > 0) shown.push_back(message), heights.push_back(height);
    }
    if (shown.empty()) return;
    auto& all = ChatVisibleLogList;
    all.insert(isNew ? all.end() : all.begin(), shown.begin(), shown.end());
    list_->AddItemList(heights, isNew);
    // Only the first batch after the log was last looked at moves the mark. If 10 and 11 arrive
    // unseen, the mark goes to 10, and it stays there when 12 follows. The message must already be
    // inserted, or Measure won't find it.
    if (isNew && !isLookedAt && wasLookedAt_) MarkUnread(shown[0]->MessageId);
    if (isNew) wasLookedAt_ = isLookedAt;
    if (follows) MoveNewMessagePosition();
}
void ChatLogUI::CloseChatLogContent(int messageId) {
    int const place = PlaceOf(messageId);
    if (place < 0) return;
    ChatVisibleLogList[std::size_t(place)]->CloseContent();
    Measure(messageId);
}
void ChatLogUI::SetDeckView(UICardList* view) { deckView_ = view; }
void ChatLogUI::CloseDeckView() {
    if (deckView_) deckView_->Close();
}
void ChatLogUI::MarkUnread(int messageId) {
    // The id changes first, so that HeightOf takes the margin from the former row and gives it to
    // the new one.
    int const former = std::exchange(unreadMessageId_, messageId);
    Measure(former), Measure(messageId);
}

// ---- positions and heights
int ChatLogUI::PlaceOf(int messageId) const {
    // Among the ids 3, 5 and 9, 5 gives 1. For 6 the search stops at 9, which differs, so the
    // result is -1.
    auto const at = std::ranges::lower_bound(ChatVisibleLogList, messageId, {}, [](auto& m) { return m->MessageId; });
    return at != ChatVisibleLogList.end() && (*at)->MessageId == messageId ? int(at - ChatVisibleLogList.begin()) : -1;
}
int ChatLogUI::HeightOf(const ChatMessageInfo& message) {
    int const height = measuring_->GetHeightSize(message, message.MessageId == unreadMessageId_);
    // 0 stays 0 without the margin, because AddChatLogView takes it as a sign to skip the message.
    return height > 0 ? height + SCROLL_OBJECT_MARGIN : 0;
}
void ChatLogUI::Measure(int messageId) {
    int const place = PlaceOf(messageId);
    if (place < 0) return;
    list_->UpdateItemSize(place, HeightOf(*ChatVisibleLogList[std::size_t(place)]));
    list_->ShowAgain(place);
}

// ---- room for panels
void ChatLogUI::LateUpdate() {
    float height = 0;
    // The highest panel counts, not the sum.
    for (auto const& panel : panels_) height = std::max(height, panel->CurrentPosHeight());
    if (height != room_) MakeRoom(height);
    buttonToNewMessage_->gameObject().SetActive(!list_->IsBottom());
}
void ChatLogUI::MakeRoom(float height) {
    bool const follows = list_->IsBottom();
    float const change = height - std::exchange(room_, height);
    auto& view = scrollView_->GetPanel();
    // Keeps the upper edge in place. A view 600 high around 0 reaches from -300 to 300; with 100
    // taken it is 500 high around 50, from -200 to 300. A negative change gives the room back.
    view.clipSize.y -= change, view.clipCenter.y += change / 2;
    auto& button = buttonToNewMessage_->gameObject();
    button.SetLocalPosition(button.LocalPosition() + engine::Vec3(0, change, 0));
    if (follows)
        list_->ResetScrollPositionBottom();
    else
        list_->WrapContent();
    scrollView_->UpdateScrollbars();
}

void ChatLogUI::Fields(engine::Binder& b) {
    b("buttonToNewMessage", buttonToNewMessage_), b("scrollView", scrollView_), b("list", list_);
}
}  // namespace quivel
