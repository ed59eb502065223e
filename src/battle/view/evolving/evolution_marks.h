// Marks while the player chooses a follower to evolve: the icon of the evolution points, the follower under the arrow,
// and followers that have already attacked.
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
    static Vfx StartChoice(ShownBattle&, bool isPlayer);  // blue if evolving costs no point
    static Vfx StopChoice(ShownBattle&, bool isPlayer);
    static Vfx StartTargetFocus(ShownBattle&, const BattleCardBase&);
    static Vfx StopTargetFocus(ShownBattle&, const BattleCardBase&);
    static Vfx ShowMessage(ShownBattle&);  // asks the player to choose a follower
    static Vfx HideMessage(ShownBattle&);
    static Vfx HideAttackFinished(ShownBattle&);
};

engine::GameObject* EvolutionIcon(const ShownBattle&, bool isPlayer);  // none before the panels exist
engine::Vec3 EvolutionPointsPlace(const ShownBattle&, bool isPlayer);  // the point of the table below the icon
engine::Color EvolutionColor(bool isNotConsumeEp);

// How a leader reacts when a follower of its side evolves. Normally three reactions alternate. A leader whose skin
// evolves uses the first reaction for that, and then alternates between the other two.
struct EvolutionReaction {
    int Number;  // 1 to 3
    std::string_view SoundSuffix;
};
EvolutionReaction GetEvolutionReaction(int evolutionCount, bool isEvolveSkin);
}  // namespace battle
