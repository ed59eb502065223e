// What the table shows while the player makes a choice: selectable cards glow and float, cards of the hand and offered
// forms move to the middle, and the rest is dark. Effects for forms are implemented in choice_effects.cpp.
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

struct SelectPlaces {                                 // positions in the middle of the table, below ChoiceCardHolder
    static constexpr float CHOICE_ROTATION = -11.5f;  // turns forms towards the camera
    static constexpr int Order = 220;                 // sorting order of the first card; the shade is below it
    static std::vector<engine::Vec3> CalculatePositions(int count, bool isChoice);  // for 1 to 9 cards, otherwise empty
};

// ---- targets; onStart is called when the table is dark and the selectable cards begin to move
Vfx StartSkillSelectVfx(ShownBattle&, const CardList& targetCards, bool isFusion, std::function<void()> onStart);
// Moves all cards back, even if the start was only partly shown.
Vfx StopSkillSelectVfx(ShownBattle&, const CardList& targetCards);
Vfx SkillSelectHandCardsVfx(ShownBattle&, const CardList&, SelectKind);

// ---- forms; onShown is called when they have reached the middle
Vfx StartChoiceSelectVfx(ShownBattle&, BattleCardBase& actCard, const CardList& choiceCards, bool isEvolve,
                         std::function<void()> onShown);
// moves the forms back into the card
Vfx StopChoiceSelectVfx(ShownBattle&, BattleCardBase& actCard, const CardList& choiceCards);

void DarkenStage(ShownBattle&, bool isDark);  // darkens everything below the cards in play
// Darkens everything except the selectable cards, and hides lasting effects, such as Ward, that would cover them.
void DarkenTable(ShownBattle&, bool isDark);
// shows the glow of the player's attackers again, which is off during a choice
void LightAttackers(const ShownBattle&);
}  // namespace battle
