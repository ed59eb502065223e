// The paper sun that bursts behind a card when it is hit.
#pragma once
#include <memory>

#include "battle/model/vfx.h"
#include "battle/show/vfx_blocks.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

class HitSun {
public:
    static Vfx Load(const std::shared_ptr<HitSun>&);
    ~HitSun();
    void Burst(const BattleCardView& hit);

private:
    engine::Ref<engine::GameObject> object_;  // until it bursts
};
}  // namespace battle
