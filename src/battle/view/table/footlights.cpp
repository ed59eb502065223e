#include "battle/view/table/footlights.h"

#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "game/effects/effect_mgr.h"

namespace battle {
using quivel::EffectType;

static void ShowEffect(EffectType type, const engine::Sprite& crystal) {
    ShownBattle::Effects().Start(type, crystal.gameObject().Position());
}
void Footlights::Show(int points, int most, bool isSilent) {
    for (int i = 0; i < int(crystals_.size()); ++i) {
        auto& crystal = *crystals_[std::size_t(i)];
        bool const isLit = i < points, wasLit = i < shown_;
        crystal.alpha = i < most ? 1.0f : 0.0f;
        lights_[std::size_t(i)]->alpha = i < most && isLit ? 1.0f : 0.0f;
        if (i >= most) continue;
        crystal.spriteName = isLit ? "battle_icon_cost_on" : "battle_icon_cost_off";
        if (isLit != wasLit && !isSilent)
            ShowEffect(isLit ? EffectType::CMN_UI_COST_2 : EffectType::CMN_UI_COST_3, crystal);
    }
    shown_ = points;
}
void Footlights::Flash(int from, int to) const {
    for (int i = std::max(from, 0); i < std::min(to, int(crystals_.size())); ++i)
        ShowEffect(EffectType::CMN_UI_COST_4, *crystals_[std::size_t(i)]);
}
}  // namespace battle
