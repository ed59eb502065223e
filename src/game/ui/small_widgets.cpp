/*
 * Gives small controls their behaviour: a battery display, press and selection events, a single
 * resize and the copying of looks. The battery joins the list of QuivelNative in Awake and leaves
 * it in OnDestroy. Calls makes methods reachable by name. Code that raises events keeps a Ref to
 * its own object and tests it afterwards, since a listener may destroy that object.
 */
#include "small_widgets.h"

#include <cstdio>

#include "framework/device/quivel_native.h"

namespace quivel {
// ---- battery

void UIBattery::Awake() { QuivelNative::Instance().AddList(gameObject()); }
void UIBattery::OnDestroy() {
    if (auto* const native = engine::FindComponent<QuivelNative>()) native->RemoveList(gameObject());
}
void UIBattery::Start() {
    // A sprite on the same object takes precedence over the bound one.
    if (auto* const own = gameObject().GetComponent<engine::Sprite>()) BatterySprite = own;
    UpdateIcon();
}
void UIBattery::OnEnable() { UpdateIcon(); }
void UIBattery::UpdateIcon() {
    auto const& battery = QuivelNative::Instance();
    // The casts matter: as integers, 45 / 100 would be 0.
    float const ratio = float(battery.m_BatteryLevel) / float(battery.m_BatteryScale);
    if (ChargingSprite) ChargingSprite->gameObject().SetActive(battery.m_IsCharging);
    if (BatteryLevelLabel) {
        char text[16];
        std::snprintf(text, sizeof text, "%.7g", double(ratio * 100));
        BatteryLevelLabel->text = text;
    }
    constexpr float steps[] = {0.1f, 0.2f, 0.3f, 0.5f, 0.8f};
    int number = 1;
    // Counts the steps reached. A ratio of 0.45 passes 0.1, 0.2 and 0.3, which gives icon 4; below
    // 0.1 it is 1, from 0.8 on it is 6.
    for (float const step : steps) number += ratio >= step;
    if (BatterySprite) BatterySprite->spriteName = "icon_battery_0" + std::to_string(number);
}
void UIBattery::Fields(engine::Binder& b) {
    b.Optional("BatterySprite", BatterySprite);
    b.Optional("ChargingSprite", ChargingSprite);
    b.Optional("BatteryLevelLabel", BatteryLevelLabel);
}
std::span<const engine::Component::Call> UIBattery::Calls() const {
    // Static, because the returned span only points to the array.
    static constexpr Call calls[] = {
        {"UpdateIcon", [](Component& self, const std::any&) { static_cast<UIBattery&>(self).UpdateIcon(); }}};
    return calls;
}

// ---- buttons and text fields

void QuivelUIButton::OnPress(bool isPressed) {
    // The base class gets the press even when the events below are held back.
    Button::OnPress(isPressed);
    if (Current() || !IsEnabled()) return;
    if (isPressed)
        SetAsPressed();
    else
        SetAsReleased();
}
void QuivelUIButton::Tell(const engine::Event<void()>& event, State state) {
    engine::Ref<QuivelUIButton> const self = this;
    {
        engine::Speaking<Button> const speaking(*this);
        event();
    }
    // Set after the listeners, and only if the button still exists.
    if (self) SetState(state, true);
}

void UIInputQuivel::OnSelect(bool isSelected) {
    engine::Ref<UIInputQuivel> const self = this;
    TextInput::OnSelect(isSelected);
    if (!self) return;
    // Selection is announced even while another control's callbacks run, but deselection is not.
    if (isSelected) return onSelect();
    if (Current()) return;
    engine::Speaking<TextInput> const speaking(*this);
    onDeselect();
}

void UIStretchResize::Update() {
    auto* const stretch = gameObject().GetComponent<engine::Stretch>();
    if (!stretch || !stretch->uiCamera) return;
    // Multiplies in place, so it may run only once: with a camera size of 2, a relative size of 1
    // becomes 2, and a second pass would make it 4. Until the camera is known, Update tries again
    // each frame; then it disables itself.
    stretch->relativeSize *= stretch->uiCamera->orthographicSize;
    stretch->SetEnabled(true);
    SetEnabled(false);
}

std::span<const engine::Component::Call> DisableGameObject::Calls() const {
    static constexpr Call calls[] = {
        {"Disable", [](Component& self, const std::any&) { static_cast<DisableGameObject&>(self).Disable(); }}};
    return calls;
}

// ---- copying looks

void UIWidgetExtension::CopyWidgetParameters(engine::Widget& dst, const engine::Widget& src) {
    // If src has no anchor, the one on dst is left as it is.
    if (auto* const anchor = src.gameObject().GetComponent<engine::Anchor>()) {
        auto& own = dst.gameObject().NeedComponent<engine::Anchor>();
        own.left = anchor->left, own.right = anchor->right, own.top = anchor->top, own.bottom = anchor->bottom;
        own.updateAnchors = anchor->updateAnchors;
    }
    dst.SetSize(src.width, src.height);
    dst.color = src.color;
    dst.pivot = src.pivot;
    dst.depth = src.depth;
}
void UISpriteExtension::CopySpriteParameters(engine::Sprite& dst, const engine::Sprite& src) {
    dst.type = src.type;
    dst.flip = src.flip;
    dst.fillDirection = src.fillDirection;
    dst.fillAmount = src.fillAmount;
    dst.invert = src.invert;
    dst.atlas = src.atlas;
    dst.spriteName = src.spriteName;
}
void UIButtonExtension::CopyButtonParameters(engine::Button& dst, engine::Button& src) {
    dst.target = src.target;
    dst.normal = src.normal, dst.hover = src.hover, dst.pressed = src.pressed, dst.disabledColor = src.disabledColor;
    dst.duration = src.duration;
    dst.normalSprite = src.normalSprite, dst.hoverSprite = src.hoverSprite;
    dst.pressedSprite = src.pressedSprite, dst.disabledSprite = src.disabledSprite;
    dst.pixelSnap = src.pixelSnap;
    // Holds a Ref, so a click does nothing once the other button is gone.
    dst.onClick.Set([other = engine::Ref(src)] {
        if (other) other->onClick();
    });
}
}  // namespace quivel
