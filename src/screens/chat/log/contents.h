// The kinds of contents that are nothing but words.
#pragma once
#include "screens/chat/log/chat_log_content.h"

namespace quivel {
// What a notice says, also that of something that has been withdrawn.
std::string NoticeOf(const ChatMessageInfo&);

class ChatLogContentNormalMessage : public ChatLogContentBase {  // what somebody has written
public:
    void SetData(const ChatMessagePtr& message) override { Write(*message); }
    engine::Vec2 GetSize(const ChatMessageInfo&) override;
    void Fields(engine::Binder& b) override { b("label", label_); }

private:
    void Write(const ChatMessageInfo&);
    engine::Ref<engine::Label> label_;
};

class ChatLogContentInfomation : public ChatLogContentBase {  // a line about what has happened
public:
    void SetData(const ChatMessagePtr&) override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> labelInfoText_, labelTime_;
};
}  // namespace quivel
