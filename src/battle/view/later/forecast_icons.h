// How a forecast marks cards. These forms show nothing; each mark is a child of the card's view, named as below.
#pragma once
#include <cstdint>

#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class ShownBattle;

enum class ForecastIcon : std::uint8_t { Death, Banish, Damage, Random };
inline constexpr const char* ForecastIconNames[] = {"forecast_death", "forecast_banish", "forecast_damage", "forecast_random"};

inline Vfx ForecastIconAttachVfx(BattleCardView&, ForecastIcon, int /*damage*/ = 0) { return {}; }
inline Vfx ForecastRandomSkillUseMessageVfx(ShownBattle&) { return {}; }      // chance decides: an alert says so
inline Vfx HideForecastRandomSkillUseMessageVfx(ShownBattle&) { return {}; }
}  // namespace battle
