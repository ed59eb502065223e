/*
 * Lights up a button's sprite while it is pressed, by setting the sprite's overlay ratio in each
 * update. The overlay shader is chosen only while the collider is enabled, so SetShader follows
 * the collider's state. InitSprite must have found both components, otherwise Update returns at
 * once.
 */
#include "game/widgets/color_overlay_button.h"

#include "engine/core/log.h"

namespace quivel {
static constexpr std::string_view SHADER_NAME_COLOR_OVERLAY = "Brackwin/Sprite/SpriteColorOverlay";

void UIColorOverlayButton::InitSprite() {
    _sprite = gameObject().GetComponent<engine::Sprite>();
    _boxCollider = gameObject().GetComponent<engine::BoxCollider>();
    if (!_sprite || !_boxCollider)
        return engine::LogError("the button " + gameObject().name + " has no " + (_sprite ? "collider" : "sprite") +
                                " to light up");
    if (!pressed) pressed = normal;  // the overlay is enough
    SetShader(_boxCollider->Enabled());
}
void UIColorOverlayButton::SetShader(bool isColliderEnabled) {
    _isEnabledPrev = isColliderEnabled;
    _sprite->shader = isColliderEnabled ? SHADER_NAME_COLOR_OVERLAY : "";
}
void UIColorOverlayButton::Update() {
    if (!_sprite || !_boxCollider) return;
    // Polls the collider, so a change from elsewhere shows in the next update. The two values
    // differ here, so the negated old one is the new one.
    if (_boxCollider->Enabled() != _isEnabledPrev) SetShader(!_isEnabledPrev);
    _sprite->overlayRatio = GetState() == State::Pressed ? _overlayRatioOn : _overlayRatioOff;
}
void UIColorOverlayButton::Fields(engine::Binder& b) {
    Button::Fields(b);
    b("overlayRatioOff", _overlayRatioOff), b("overlayRatioOn", _overlayRatioOn);
}
}  // namespace quivel
