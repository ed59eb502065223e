/*
 * Switches between two fixed tabs and an optional third one, and reports the player's choice to a
 * callback. Create makes the tabs from a template, and Initialize sets up the buttons before it
 * lights the current one. A click and a call of ChangeFormat both store the category and relight
 * the sprites, but only a click plays a sound, blocks the buttons for a moment and calls back.
 */
#include "game/formats/format_change_ui.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using Category = FormatChangeUI::FormatCategory;
using engine::Button;

static constexpr float BlockedFor = 0.4f;
namespace {
struct Another {
    Category category;
    std::string_view sprite;  // followed by "_on" or "_off"
};
constexpr Another ANOTHER_BTN_SPRITES[] = {{Category::Other, "btn_gacha_other"},
                                           {Category::PreRotation, "btn_prerotation"},
                                           {Category::Crossover, "btn_gacha_crossover"},
                                           {Category::MyRotation, "btn_gacha_myrotation"}};
// Null for Rotation and Unlimited, which have their own buttons, and for Invalid, Hof and
// Windfall, which have no sprite in the table.
const Another* Find(Category category) {
    auto const* row = std::ranges::find(ANOTHER_BTN_SPRITES, category, &Another::category);
    return row == std::end(ANOTHER_BTN_SPRITES) ? nullptr : row;
}
void SetSprites(Button& button, std::string_view name) {
    button.SetNormalSprite(std::string(name) + "_off");
    button.pressedSprite = std::string(name) + "_on";
}
// Swaps the ending of the sprite's name: btn_prerotation_off becomes btn_prerotation_on. If the
// button already has the wanted state, the old ending isn't found and nothing changes.
void Light(Button& button, bool isOn) {
    auto name = button.normalSprite;
    std::string_view const from = isOn ? "_off" : "_on", to = isOn ? "_on" : "_off";
    if (auto const at = name.rfind(from); at != std::string::npos)
        button.SetNormalSprite(name.replace(at, from.size(), to));
}
}  // namespace

FormatChangeUI* FormatChangeUI::Create(engine::GameObject& parent, Category now, Category another,
                                       std::function<void(Category)> onChangeFormat) {
    auto& object = engine::MakeTemplate("UI/layoutParts/Guild/FormatChangeUI", &parent);
    object.SetLayer(parent.layer, true);  // otherwise touches don't reach them
    object.SetActive(true);
    auto& tabs = *object.GetComponent<FormatChangeUI>();
    tabs.Initialize(now, another, std::move(onChangeFormat));
    return &tabs;
}
void FormatChangeUI::Initialize(Category now, Category another, std::function<void(Category)> onChangeFormat) {
    _btnRotation->onClick.Set([this] { OnClickChangeFormatBtn(Category::Rotation); });
    _btnUnlimited->onClick.Set([this] { OnClickChangeFormatBtn(Category::Unlimited); });
    // Has to come before ChangeFormat, because it sets unlit sprites and ChangeFormat then lights
    // the current tab.
    UpdateAnotherFormatButton(another);
    _onChangeFormat = std::move(onChangeFormat);
    ChangeFormat(now);
}
void FormatChangeUI::UpdateAnotherFormatButton(Category another) {
    bool const isThere = another != Category::Invalid;
    _btnAnother->gameObject().SetActive(isThere);
    SetSprites(*_btnUnlimited, isThere ? "btn_unlimited_center" : "btn_gacha_unlimited");
    _btnAnother->onClick.Clear();
    if (!isThere) return;
    _btnAnother->onClick.Set([this, another] { OnClickChangeFormatBtn(another); });
    if (auto const* row = Find(another)) SetSprites(*_btnAnother, row->sprite);
}
void FormatChangeUI::ChangeFormat(Category category) {
    _currentFormatCategory = category;
    UpdateFormatBtnSprite();
}
void FormatChangeUI::OnClickChangeFormatBtn(Category category) {
    if (category == _currentFormatCategory) return;
    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
    // Comes before the callback, so Current() already gives the new category there.
    ChangeFormat(category);
    SetEnableAllBtns(false);
    // The routine takes a Ref as a parameter, because a capture would be gone with the lambda once
    // this statement ends. The Ref is tested after the wait, since the tabs can be destroyed in
    // the meantime.
    rest_ = StartRoutine([](engine::Ref<FormatChangeUI> self) -> engine::Routine {
        co_await engine::Seconds(BlockedFor);
        if (self) self->SetEnableAllBtns(true);
    }(*this));
    if (_onChangeFormat) _onChangeFormat(category);
}
void FormatChangeUI::UpdateFormatBtnSprite() {
    // Invalid, Hof and Windfall leave the lights as they were.
    bool const isAnother = Find(_currentFormatCategory);
    if (!isAnother && _currentFormatCategory != Category::Rotation && _currentFormatCategory != Category::Unlimited)
        return;
    Light(*_btnRotation, _currentFormatCategory == Category::Rotation);
    Light(*_btnUnlimited, _currentFormatCategory == Category::Unlimited);
    Light(*_btnAnother, isAnother);
}
// Each category in ANOTHER_BTN_SPRITES means the one third button, whichever of them it shows now.
void FormatChangeUI::SetEnableFormatButton(Category category, bool isEnable) {
    auto* const button = category == Category::Unlimited  ? _btnUnlimited.Get()
                         : category == Category::Rotation ? _btnRotation.Get()
                         : Find(category)                 ? _btnAnother.Get()
                                                          : nullptr;
    if (button) UIManager::SetObjectToGrey(button->gameObject(), !isEnable);
}
void FormatChangeUI::SetEnableAllBtns(bool isEnable) {
    for (auto const& button : {_btnRotation, _btnUnlimited, _btnAnother}) button->SetEnabled(isEnable);
}
void FormatChangeUI::Fields(engine::Binder& b) {
    b("btnRotation", _btnRotation), b("btnUnlimited", _btnUnlimited), b("btnAnother", _btnAnother);
}
}  // namespace quivel
