// Signs that something is about to happen: on cards what a forecast expects of them, beside the opponent's leader that
// he thinks. Bodies: forecast_icons.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class ShownBattle;

enum class ForecastIcon : unsigned char { Death, Banish, Damage, Random };

// The icon is a child of the card's view, so one of each kind at most. It comes when the effect is played, unless the
// child was destroyed by then.
inline constexpr const char* ForecastIconNames[] = {"forecast_death", "forecast_banish", "forecast_damage",
                                                    "forecast_random"};
Vfx ForecastIconAttachVfx(BattleCardView&, ForecastIcon, int damage = 0);
// Chance decides about what was forecast. These act at once.
Vfx ForecastRandomSkillUseMessageVfx(ShownBattle&);
Vfx HideForecastRandomSkillUseMessageVfx(ShownBattle&);

Vfx ThinkIconShowVfx(ShownBattle&);
Vfx ThinkIconHideVfx(ShownBattle&);
}  // namespace battle
