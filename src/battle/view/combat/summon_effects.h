// Followers and amulets that enter play.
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
    bool isToken = false;  // true: the card just appears; otherwise it flies there as a spark and shakes the table
    std::optional<Vfx> summonEffect;  // replaces the card's own effect
};
Vfx SummonUnitVfx(BattleCardView&, SummonShow);
// shows a card beside the full row and removes it
Vfx SummonUnitOverflowVfx(BattleCardView&, int overflowIndex, SummonShow);

// Puts cards into the row, still hidden, from wherever they are.
Vfx SummonCardPreperationVfx(ShownBattle&, const CardList& summonedCards, const CardList& overflowCards = {});
Vfx SummonCardShakeCameraVfx(BattleCardView&);
VfxWithLoading DeckSelfSummonVfx(BattleCardView&);  // the deck shines, and the card flies out of it

// Summons several cards at once. effects has one effect for each card, or is empty. A card whose effect is empty shows
// none, not even its own.
Vfx StartPickMultiCardVfx(ShownBattle&, const SummonInfo&, bool isToken, const std::vector<Vfx>& effects);
}  // namespace battle
