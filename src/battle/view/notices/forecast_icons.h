// Icons for what is about to happen: forecasts on cards, and the message that the opponent is thinking.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class ShownBattle;

enum class ForecastIcon : unsigned char { Death, Banish, Damage, Random };

// The names of the icons among the card's children (BattleCardView::GetChild).
inline constexpr const char* ForecastIconNames[] = {"forecast_death", "forecast_banish", "forecast_damage",
                                                    "forecast_random"};
// A card has one icon of each kind. It appears when the effect is played, unless DestroyChild was called before.
Vfx ForecastIconAttachVfx(BattleCardView&, ForecastIcon, int damage = 0);
// Tells the player that the forecast depends on chance. These functions act at once.
Vfx ForecastRandomSkillUseMessageVfx(ShownBattle&);
Vfx HideForecastRandomSkillUseMessageVfx(ShownBattle&);

Vfx ThinkIconShowVfx(ShownBattle&);
Vfx ThinkIconHideVfx(ShownBattle&);
}  // namespace battle
