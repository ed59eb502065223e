/*
 * Lays out one row of the log and tells how high it must be. SetData picks a side by the sender
 * and a content by the message's layout, places and frames them, then shows the pictures at once
 * and again when the row's files are loaded. GetHeightSize and FilesOf take a message as argument
 * and leave message_ alone, so a plate that shows nothing can answer for the whole list. Init must
 * come first, because ContentOf hands parts_ to each content it creates.
 */
#include "screens/chat/log/chat_log_plate.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"

namespace quivel {
using engine::Vec2;
using Talker = ChatMessageInfo::eTalkerType;
// The space around the content of a member's plate, and the minimum size of its speech bubble.
static constexpr Vec2 BASE_SIZE_WITHOUT_CONTENT_DISPLAY(100, 29), MIN_SIZE_SPRITE_FRAME(48, 39);
static constexpr Vec2 SHADOW(16, 11);  // the bubble's shadow

// Keeps a pointer, so the parts must outlive the plate. ChatLogUI passes its own member.
void ChatLogPlate::Init(const PartsForPlate& parts) { parts_ = &parts; }
ChatLogPlate::Side* ChatLogPlate::SideOf(const ChatMessageInfo& message) {
    auto const talker = message.TalkerType();
    return talker == Talker::INVALID ? nullptr : &sides_[std::size_t(talker) - std::size_t(Talker::NO_MEMBER)];
}
ChatLogContentBase* ChatLogPlate::ContentOf(const ChatMessageInfo& message) {
    auto const layout = ChatLogContentBase::LayoutOf(message);
    if (layout.empty()) return nullptr;
    // Contents are made on first use and kept for later messages with the same layout. The key is
    // a view, so the text behind it must live as long as the map.
    auto& content = contents_[layout];
    if (!content) {
        auto& object = engine::MakeTemplate(layout, layoutRoot_.Get());
        object.SetLayer(gameObject().layer, true);
        content = object.GetComponent<ChatLogContentBase>();
        content->Init(*parts_);
    }
    return content.Get();
}

int ChatLogPlate::GetHeightSize(const ChatMessageInfo& message, bool isUnreadMessage) {
    auto const* const side = SideOf(message);
    auto* const content = ContentOf(message);
    if (!side || !content) return 0;
    float height = content->GetSize(message).y;
    // A bubble 20 high counts as 39, plus 29 around it gives 68, unless the emblem is higher. The
    // unread mark makes that 94.
    if (side->isMember())
        height = std::max(std::max(height, MIN_SIZE_SPRITE_FRAME.y) + BASE_SIZE_WITHOUT_CONTENT_DISPLAY.y,
                          float(side->emblem->height));
    return int(height) + (isUnreadMessage ? MARGIN_UNREAD_MESSAGE : 0);
}
std::vector<std::string> ChatLogPlate::FilesOf(const ChatMessageInfo& message) {
    std::vector<std::string> files;
    if (auto const* const content = ContentOf(message)) content->AddFiles(message, files);
    if (auto const* const side = SideOf(message); side && side->isMember())
        files.push_back(
            GetAssetTypePath(std::to_string(message.UserInfo->EmblemId), AssetLoadPathType::Emblem_M, false));
    return files;
}

void ChatLogPlate::SetData(ChatMessagePtr message, bool isUnreadMessage) {
    message_ = std::move(message);
    auto* const shown = SideOf(*message_);
    auto* const content = ContentOf(*message_);
    for (auto& side : sides_) side.root->SetActive(&side == shown);
    for (auto& [layout, one] : contents_) one->gameObject().SetActive(one.Get() == content);
    unreadMessageUI_->SetActive(isUnreadMessage);
    layoutRoot_->SetLocalPosition({0, isUnreadMessage ? -MARGIN_UNREAD_MESSAGE : 0, 0});
    if (!shown || !content) return;

    // The content starts at its upper left corner. For the player's own messages, its right edge is aligned.
    auto const size = content->GetSize(*message_);
    auto at = shown->place->LocalPosition();
    // With the place at x = 300 and a content 120 wide, the content starts at 180 and ends at 300.
    if (shown == &sides_[1]) at.x -= size.x;
    content->gameObject().SetLocalPosition(at);
    // A content of 30 x 20 gets a frame of 48 x 39 plus the shadow, so 64 x 50. Notices get
    // exactly their own size.
    auto const frame = shown->isMember() ? glm::max(size, MIN_SIZE_SPRITE_FRAME) + SHADOW : size;
    shown->frame->SetSize(int(frame.x), int(frame.y));
    if (shown->isMember())
        shown->userName->ShowPlain(message_->Name()), shown->sendTime->text = message_->GetCreateTimeText();
    auto const former = files_;  // keeps files loaded that both messages need
    ShowPictures();
    files_.Load(FilesOf(*message_), [this] { ShowPictures(); });
}
void ChatLogPlate::ShowPictures() {
    // Needs a message with both a side and a content, which SetData checks before it calls this.
    ContentOf(*message_)->SetData(message_);
    auto const& side = *SideOf(*message_);
    if (!side.isMember()) return;
    side.emblem->mainTexture = GameAssets::Load<engine::Texture>(
        GetAssetTypePath(std::to_string(message_->UserInfo->EmblemId), AssetLoadPathType::Emblem_M, true));
    side.emblem->alpha = side.emblem->mainTexture ? 1 : 0;
}

void ChatLogPlate::Fields(engine::Binder& b) {
    b("layoutRoot", layoutRoot_), b("unreadMessageUI", unreadMessageUI_);
    for (auto& side : sides_) {
        std::string const name = side.name;
        b(name + "Side", side.root), b(name + "Place", side.place), b(name + "Frame", side.frame);
        // Optional because notices lack these parts. A missing emblem is also what makes
        // isMember() false.
        b.Optional(name + "Emblem", side.emblem), b.Optional(name + "Name", side.userName);
        b.Optional(name + "Time", side.sendTime);
    }
}
}  // namespace quivel
