// Cards that transform, join another card or change their class.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;

// morphVfx: the effect of the skill.
Vfx MetamorphoseInPlayCardVfx(BattleCardView& original, BattleCardView& morphed, Vfx morphVfx);
Vfx MetamorphoseHandCardVfx(BattleCardView& original, BattleCardView& morphed, Vfx morphVfx);
Vfx GetonVfx(BattleCardView& boarding, BattleCardView& vehicle);  // the card flies to the vehicle as a spark
Vfx FusionHandVfx(BattleCardView& material, BattleCardView& fusionCard);
Vfx ChangeAffiliationVfx(BattleCardView&, int clan);  // the card has got another class
// for Accelerate and Crystallize: the form in which the card is played
Vfx TakeFormVfx(BattleCardView& original, BattleCardView& now);
}  // namespace battle
