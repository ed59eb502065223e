// What is marked while the player looks for a follower to evolve: the icon of his evolution points, the follower under
// the arrow, those that have attacked already. Bodies: evolution_marks.cpp.
#pragma once
#include <string_view>

#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace engine {
class GameObject;
}

namespace battle {
class BattleCardBase;
class ShownBattle;

struct EvolutionMarks {
    static Vfx StartChoice(ShownBattle&, bool isPlayer);  // blue where no point will be spent
    static Vfx StopChoice(ShownBattle&, bool isPlayer);
    static Vfx StartTargetFocus(ShownBattle&, const BattleCardBase&);
    static Vfx StopTargetFocus(ShownBattle&, const BattleCardBase&);
    static Vfx ShowMessage(ShownBattle&);  // nobody is chosen yet
    static Vfx HideMessage(ShownBattle&);
    static Vfx HideAttackFinished(ShownBattle&);
};

engine::GameObject* EvolutionIcon(const ShownBattle&, bool isPlayer);  // none before the panels are there
engine::Vec3 EvolutionPointsPlace(const ShownBattle&, bool isPlayer);  // where the table lies below the icon
engine::Color EvolutionColor(bool isNotConsumeEp);

// How a leader reacts to his side's evolutions: three ways in turn. One who changes with the first reacts to that
// alone, then in two ways of his new form.
struct EvolutionReaction {
    int Number;  // 1 to 3
    std::string_view SoundSuffix;
};
EvolutionReaction GetEvolutionReaction(int evolutionCount, bool isEvolveSkin);
}  // namespace battle
