// A panel that slides in from below and out again. It can turn back halfway.
#pragma once
#include "engine/core/game_object.h"

namespace quivel {
class ChatOpenCloseAnimation : public engine::Component {
public:
    void Init(bool isOpenedDefault);  // without animation
    void SetOpen(bool isOpen);
    bool IsOpen() const { return isOpen_; }  // or opening
    bool IsMoving() const { return part_ != (isOpen_ ? 1.f : 0.f); }
    float OpenHeight() const { return openPositionY_ - closePositionY_; }
    float CurrentPosHeight() const;  // above its position when closed

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void Place();
    engine::Ref<engine::GameObject> animationObj_;  // inactive while the panel is closed
    float openPositionY_ = 0, closePositionY_ = -60, openAnimationTime_ = 0.3f, closeAnimationTime_ = 0.2f;
    bool isOpen_ = false;
    float part_ = 0;  // progress of the animation: 1 is open
};
}  // namespace quivel
