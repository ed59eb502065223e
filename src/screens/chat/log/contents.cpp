#include "screens/chat/log/contents.h"

namespace quivel {
using engine::Vec2;

// ---- words
static constexpr Vec2 PADDING_SIZE_FRAME(42, 23);  // of the bubble, on both sides

void ChatLogContentNormalMessage::Write(const ChatMessageInfo& message) {
    label_->alpha = message.IsCloseContent ? 0.6f : 1;
    if (message.IsCloseContent)
        label_->text = NoticeOf(message);
    else
        label_->ShowPlain(message.Message);
}
Vec2 ChatLogContentNormalMessage::GetSize(const ChatMessageInfo& message) {
    auto const shown = label_->text;
    Write(message);
    auto const printed = glm::ceil(label_->PrintedSize());
    label_->text = shown;
    return printed + PADDING_SIZE_FRAME;
}

// ---- notices
void ChatLogContentInfomation::SetData(const ChatMessagePtr& message) {
    labelInfoText_->text = NoticeOf(*message);
    labelTime_->text = message->GetCreateTimeText();
}
void ChatLogContentInfomation::Fields(engine::Binder& b) {
    ChatLogContentBase::Fields(b);
    b("labelInfoText", labelInfoText_), b("labelTime", labelTime_);
}
}  // namespace quivel
