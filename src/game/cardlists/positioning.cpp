#include "game/cardlists/positioning.h"

#include <cmath>

#include "engine/core/world.h"

namespace quivel {
engine::Vec3 CardSelectListUI_Positioning::GetPositionAtIndex(int idx) const {
    int const column = breakNum > 0 ? idx % breakNum : idx, line = breakNum > 0 ? idx / breakNum : 0;
    return offset_ + lineDirection * (lineWidth * float(column)) + breakDirection * (breakWidth * float(line));
}
void CardSelectListUI_Positioning::Move(float part) {
    progress_ += (1 - progress_) * part;
    for (std::size_t i = 0; i < cards_.size(); ++i)
        if (auto* const card = cards_[i].Get())
            card->SetLocalPosition(card->LocalPosition() + (GetPositionAtIndex(int(i)) - card->LocalPosition()) * part);
}
void CardSelectListUI_Positioning::LateUpdate() {
    constexpr float there = 0.9999f;
    if (progress_ < there) Move(1 - std::pow(1 - speed, engine::World::Get().clock().deltaTime * 60));
}
void CardSelectListUI_Positioning::Add(const std::vector<engine::Ref<engine::GameObject>>& cards) {
    for (std::size_t i = 0; i < cards.size(); ++i)
        if (i >= cards_.size() || cards_[i] != cards[i]) cards_.insert(cards_.begin() + std::ptrdiff_t(i), cards[i]);
    StartAnim();
}
}  // namespace quivel
