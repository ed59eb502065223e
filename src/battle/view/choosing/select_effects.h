// What the table shows while the player chooses: cards that can be chosen glow and float, those of the hand and offered
// forms come into the middle, and everything else lies in the shade. Bodies: select_effects.cpp, choice_effects.cpp.
#pragma once
#include <functional>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class ShownBattle;

enum class SelectKind : std::uint8_t { Default, Choice, ChoiceEvolution };

struct SelectPlaces {                                 // in the middle of the table, below ChoiceCardHolder
    static constexpr float CHOICE_ROTATION = -11.5f;  // forms look at the player
    static constexpr int Order = 220;                 // of the first card; the shade lies below it
    static std::vector<engine::Vec3> CalculatePositions(int count, bool isChoice);  // of 1 to 9 cards; for others none
};

// ---- targets. onStart: the table is dark, what can be chosen comes forward.
Vfx StartSkillSelectVfx(ShownBattle&, const CardList& targetCards, bool isFusion, std::function<void()> onStart);
Vfx StopSkillSelectVfx(ShownBattle&,
                       const CardList& targetCards);  // all lies where it lay, whatever was shown until now
Vfx SkillSelectHandCardsVfx(ShownBattle&, const CardList&, SelectKind);

// ---- forms. onShown: they lie in the middle.
Vfx StartChoiceSelectVfx(ShownBattle&, BattleCardBase& actCard, const CardList& choiceCards, bool isEvolve,
                         std::function<void()> onShown);
Vfx StopChoiceSelectVfx(ShownBattle&, BattleCardBase& actCard, const CardList& choiceCards);  // back into the card

void DarkenStage(ShownBattle&, bool isDark);  // what lies below the cards in play
void DarkenTable(ShownBattle&, bool isDark);  // all but what comes forward
void LightAttackers(const ShownBattle&);      // of the player's; while he chooses they are dark
}  // namespace battle
