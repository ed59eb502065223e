// One row of a chat's log. The player's messages are on one side, those of others on the other, and notices in the
// middle.
#pragma once
#include <array>
#include <map>

#include "engine/ui/widget.h"
#include "screens/chat/log/chat_log_content.h"

namespace quivel {
class ChatLogPlate : public engine::Component {
public:
    static constexpr std::string_view Layout = "UI/Chat/Plate";
    static constexpr int MARGIN_UNREAD_MESSAGE = 26;

    void Init(const PartsForPlate&);
    void SetData(ChatMessagePtr, bool isUnreadMessage);  // pictures appear when they are loaded
    int GetHeightSize(const ChatMessageInfo&, bool isUnreadMessage);
    int MessageId() const { return message_ ? message_->MessageId : 0; }
    std::vector<std::string> FilesOf(const ChatMessageInfo&);
    void Fields(engine::Binder&) override;

private:
    // Position and frame for one kind of sender. Notices have no name or emblem.
    struct Side {
        const char* name;
        engine::Ref<engine::GameObject> root, place;
        engine::Ref<engine::Sprite> frame;
        engine::Ref<engine::Picture> emblem;
        engine::Ref<engine::Label> userName, sendTime;
        bool isMember() const { return bool(emblem); }
    };
    Side* SideOf(const ChatMessageInfo&);
    ChatLogContentBase* ContentOf(const ChatMessageInfo&);
    void ShowPictures();
    std::array<Side, 3> sides_{{{"notice"}, {"own"}, {"other"}}};  // in the order of eTalkerType
    engine::Ref<engine::GameObject> layoutRoot_, unreadMessageUI_;
    std::map<std::string_view, engine::Ref<ChatLogContentBase>> contents_;
    const PartsForPlate* parts_ = nullptr;
    ChatMessagePtr message_;
    AssetGroup files_;
};
}  // namespace quivel
