// The input panels at the bottom of a chat: a text field and the stamps.
#pragma once
#include "engine/ui/text_input.h"
#include "game/widgets/simple_scroll_view.h"
#include "screens/chat/send/open_close_animation.h"

namespace quivel {
// Base of the panels. A derived class passes its onOpen through the protected Init and puts its
// own opening work in Opened.
class ChatComposer : public engine::Component {
public:
    // Already true when the panel starts to slide in, and false as soon as it starts to slide out.
    bool IsOpen() const { return animation_->IsOpen(); }
    void SetOpen(bool isOpen);
    const ChatOpenCloseAnimation& Animation() const { return *animation_; }
    void Fields(engine::Binder& b) override { b("openButton", openButton_), b("animation", animation_); }

protected:
    void Init(std::function<void()> onOpen);  // onOpen: closes the other panels
    // Runs at each change from closed to open, after onOpen_ and after the animated object was
    // made active. Closing has no such hook.
    virtual void Opened() = 0;

private:
    engine::Ref<engine::Button> openButton_;
    engine::Ref<ChatOpenCloseAnimation> animation_;
    std::function<void()> onOpen_;
};

class ChatSendTextUI : public ChatComposer {
public:
    void Init(std::function<void(const std::string&)> onSendTextMessage, std::function<void()> onOpen);
    void Clear() { input_->SetValue(""); }
    void Fields(engine::Binder&) override;

private:
    // Selecting works here because SetOpen has activated the object before this call.
    void Opened() override { input_->SetSelected(true); }
    std::string OneLine() const;
    engine::Ref<engine::TextInput> input_;
    engine::Ref<engine::Button> sendButton_;
};

class ChatSendStampUI : public ChatComposer {
public:
    void Init(std::function<void(int id)> onClickStamp, std::function<void()> onOpen, std::vector<int> stampList);
    void Fields(engine::Binder&) override;

private:
    // Builds the scroll view from stampList_ at each opening, not in Init.
    void Opened() override;
    engine::Ref<SimpleScrollViewUI> stamps_;
    // The order is the order of the cells.
    std::vector<int> stampList_;
    std::function<void(int)> onClickStamp_;
};
}  // namespace quivel
