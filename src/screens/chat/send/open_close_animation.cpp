/*
 * Moves a panel between its closed and its open height. SetOpen changes the target, Update moves
 * the progress towards it frame by frame, and Place turns the progress into a position. Since the
 * progress is kept when the target changes, a reversal goes on from where the panel is.
 */
#include "screens/chat/send/open_close_animation.h"

#include <algorithm>

#include "engine/core/world.h"
#include "game/widgets/custom_easing.h"

namespace quivel {
void ChatOpenCloseAnimation::Init(bool isOpenedDefault) {
    isOpen_ = isOpenedDefault;
    part_ = isOpen_ ? 1 : 0;
    Place();
}
void ChatOpenCloseAnimation::SetOpen(bool isOpen) {
    isOpen_ = isOpen;
    if (isOpen) animationObj_->SetActive(true);  // now, because the caller may select an input in it next
}
float ChatOpenCloseAnimation::CurrentPosHeight() const {
    return CustomEasing::Shape(CustomEasing::outQuad, part_) * OpenHeight();
}
void ChatOpenCloseAnimation::Place() {
    auto at = animationObj_->LocalPosition();
    at.y = closePositionY_ + CurrentPosHeight();
    animationObj_->SetLocalPosition(at);
    // While closing, the object stays active until the progress has reached 0.
    animationObj_->SetActive(part_ > 0);
}
void ChatOpenCloseAnimation::Update() {
    if (!IsMoving()) return;
    // With the default times, a frame of 0.03 s adds 0.1 when opening and takes away 0.15 when
    // closing. The clamp below ends at exactly 0 or 1, which IsMoving needs for its comparison.
    float const step = engine::World::Get().clock().deltaTime / (isOpen_ ? openAnimationTime_ : -closeAnimationTime_);
    part_ = std::clamp(part_ + step, 0.f, 1.f);
    Place();
}
void ChatOpenCloseAnimation::Fields(engine::Binder& b) {
    b("animationObj", animationObj_), b("openPositionY", openPositionY_), b("closePositionY", closePositionY_);
    b("openAnimationTime", openAnimationTime_), b("closeAnimationTime", closeAnimationTime_);
}
}  // namespace quivel
