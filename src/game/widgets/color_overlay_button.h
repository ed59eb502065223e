// A button whose picture is brighter while it is pressed.
#pragma once
#include "engine/ui/controls.h"

namespace quivel {
class UIColorOverlayButton : public engine::Button {
public:
    void Start() override { InitSprite(); }
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void InitSprite();
    void SetShader(bool isColliderEnabled);
    float _overlayRatioOff = 0, _overlayRatioOn = 0.3f;
    engine::Ref<engine::Sprite> _sprite;
    engine::Ref<engine::BoxCollider> _boxCollider;
    bool _isEnabledPrev = false;
};
}  // namespace quivel
