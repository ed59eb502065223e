// A panel that slides in from below and out again. Whoever changes his mind on the way waits only for the way back.
#pragma once
#include "engine/core/game_object.h"

namespace quivel {
class ChatOpenCloseAnimation : public engine::Component {
public:
    void Init(bool isOpenedDefault);  // at once
    void SetOpen(bool isOpen) { isOpen_ = isOpen; }
    bool IsOpen() const { return isOpen_; }  // or about to be
    bool IsMoving() const { return part_ != (isOpen_ ? 1.f : 0.f); }
    float OpenHeight() const { return openPositionY_ - closePositionY_; }
    float CurrentPosHeight() const;  // above its place when it is closed

    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void Place();
    engine::Ref<engine::GameObject> animationObj_;  // gone while the panel is closed
    float openPositionY_ = 0, closePositionY_ = -60, openAnimationTime_ = 0.3f, closeAnimationTime_ = 0.2f;
    bool isOpen_ = false;
    float part_ = 0;  // of its time: 1 open
};
}  // namespace quivel
