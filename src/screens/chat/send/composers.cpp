/*
 * Implements a panel base that toggles, plus a text panel and a stamp panel built on it. A button
 * press or an outside caller ends up in SetOpen, which starts the animation, tells the owner
 * through onOpen_, and then lets the derived panel react in Opened. Init has to come before the
 * first opening, because onOpen_ is called without a test for an empty function.
 */
#include "screens/chat/send/composers.h"

#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"

namespace quivel {
void ChatComposer::Init(std::function<void()> onOpen) {
    onOpen_ = std::move(onOpen);
    animation_->Init(false);
    openButton_->onClick.Set([this] {
        // The sound is picked before SetOpen flips the state, so IsOpen still gives the old one
        // here.
        UiHost::Get().PlaySe(IsOpen() ? SeType::SYS_TOGGLE_OFF : SeType::SYS_TOGGLE_ON);
        SetOpen(!IsOpen());
    });
}
void ChatComposer::SetOpen(bool isOpen) {
    // A repeated call with the same state must not run onOpen_ and Opened again.
    if (isOpen == IsOpen()) return;
    animation_->SetOpen(isOpen);
    if (!isOpen) return;
    onOpen_();
    Opened();
}

// ---- texts
void ChatSendTextUI::Init(std::function<void(const std::string&)> onSendTextMessage, std::function<void()> onOpen) {
    ChatComposer::Init(std::move(onOpen));
    // Submitting just rewrites the field as one line; the send button does the sending.
    input_->onSubmit.Set([this] { input_->SetValue(OneLine()); });
    sendButton_->onClick.Set([this, send = std::move(onSendTextMessage)] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        // Input made of nothing but line breaks becomes empty and isn't sent. The field keeps its
        // text here; emptying it is left to Clear.
        if (auto const text = OneLine(); !text.empty()) send(text);
    });
}
// Line breaks are dropped without a space in their place: "ab\ncd" becomes "abcd".
std::string ChatSendTextUI::OneLine() const {
    std::string text = input_->Value();
    std::erase(text, '\n');
    return text;
}
void ChatSendTextUI::Fields(engine::Binder& b) {
    ChatComposer::Fields(b);
    b("input", input_), b("sendButton", sendButton_);
}

// ---- stamps
void ChatSendStampUI::Init(std::function<void(int)> onClickStamp, std::function<void()> onOpen,
                           std::vector<int> stampList) {
    stampList_ = std::move(stampList);
    onClickStamp_ = std::move(onClickStamp);
    ChatComposer::Init(std::move(onOpen));
}
void ChatSendStampUI::Opened() {
    // The place of a cell is its index in stampList_. The click handler keeps the id itself, so it
    // doesn't depend on the place later.
    auto const fill = [this](int place, engine::GameObject& cell) {
        int const id = stampList_[std::size_t(place)];
        auto& picture = cell.NeedComponent<engine::Picture>();
        picture.mainTexture =
            GameAssets::Load<engine::Texture>(GetAssetTypePath(std::to_string(id), AssetLoadPathType::Stamp, true));
        // Without a texture the cell is made transparent instead of showing an empty picture.
        picture.alpha = picture.mainTexture ? 1 : 0;
        cell.NeedComponent<engine::Button>().onClick.Set([this, id] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            onClickStamp_(id);
        });
    };
    auto const filesOf = [this](int place) {
        return std::vector{
            GetAssetTypePath(std::to_string(stampList_[std::size_t(place)]), AssetLoadPathType::Stamp, false)};
    };
    stamps_->CreateScrollView(int(stampList_.size()), fill, filesOf);
}
void ChatSendStampUI::Fields(engine::Binder& b) {
    ChatComposer::Fields(b);
    b("stamps", stamps_);
}
}  // namespace quivel
