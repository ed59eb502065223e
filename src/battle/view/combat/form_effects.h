// Cards that turn into others or join them. Bodies: form_effects.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;

// morphVfx: what the skill shows.
Vfx MetamorphoseInPlayCardVfx(BattleCardView& original, BattleCardView& morphed, Vfx morphVfx);
Vfx MetamorphoseHandCardVfx(BattleCardView& original, BattleCardView& morphed, Vfx morphVfx);
Vfx GetonVfx(BattleCardView& boarding, BattleCardView& vehicle);  // it flies to the vehicle and is gone
Vfx FusionHandVfx(BattleCardView& material, BattleCardView& fusionCard);
Vfx ChangeAffiliationVfx(BattleCardView&, int clan);             // the card's class has changed
Vfx TakeFormVfx(BattleCardView& original, BattleCardView& now);  // the form that a card is played in
}  // namespace battle
