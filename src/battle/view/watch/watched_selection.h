// How the player below chooses the targets of a card, step by step, for those who look on: the card leaves his hand,
// what he may choose comes forward, what he takes flashes. The battle itself only changes with the play that follows.
// Bodies: watched_selection.cpp.
#pragma once
#include "battle/memory/card_list.h"
#include "net/realtime/network_battle_define.h"

namespace engine {
class Json;
}
namespace battle {
class ShownBattle;

class WatchedSelection {
public:
    explicit WatchedSelection(ShownBattle& battle) : battle_(battle) {}
    // {"value": [a SELECT_SKILL_OPERATION, whether it is an evolution, a card]}
    void SelectSkillOperation(const engine::Json& message);
    void CheckStateAndCancel();  // something else follows: what is still open is given up

    static quivel::SELECT_SKILL_OPERATION StepOf(const engine::Json& message);

private:
    void StartSelect(int card, bool isEvolve);
    void ShowTargets();
    void SelectCard(std::string_view target, bool isComplete);
    ShownBattle& battle_;
    Ptr<BattleCardBase> acting_;  // none: nothing is open
    bool isEvolve_ = false;
    CardList chosen_;
};
}  // namespace battle
