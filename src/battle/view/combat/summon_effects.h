// Followers and amulets that arrive in their row. Bodies: summon_effects.cpp.
#pragma once
#include <optional>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class ShownBattle;
struct SummonInfo;

struct SummonShow {
    bool isToken = false;             // it only appears; others fly there as a spark that makes the table shake
    std::optional<Vfx> summonEffect;  // in place of the card's own
};
Vfx SummonUnitVfx(BattleCardView&, SummonShow);
Vfx SummonUnitOverflowVfx(BattleCardView&, int overflowIndex, SummonShow);  // beside the full row, and gone again

// Out of the hand and into the row, still hidden.
Vfx SummonCardPreperationVfx(ShownBattle&, const CardList& summonedCards, const CardList& overflowCards = {});
Vfx SummonCardShakeCameraVfx(BattleCardView&);
VfxWithLoading DeckSelfSummonVfx(BattleCardView&);  // its deck shines, and it flies out of it

// Several at once, all the same way; effects: for each of them, or none.
Vfx StartPickMultiCardVfx(ShownBattle&, const SummonInfo&, bool isToken, const std::vector<Vfx>& effects);
}  // namespace battle
