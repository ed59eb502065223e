// What a thought answers: one legal operation on the real battle. Cards are named by side and number, so it is good for
// the battle that was copied and for every other copy. (ai_operation.cpp)
#pragma once
#include <string>

#include "battle/ai/cards/ai_situation.h"

namespace battle::ai {
struct AIOperation {
    AIOperationType Type = AIOperationType::TURNEND;
    int Card = 0;  // its number within the opponent's side
    std::vector<std::pair<bool, int>>
        Targets;                 // (is it on the opponent's own side, number): choices, or whom to attack
    std::vector<int> ChoiceIds;  // cards chosen by a choice
    float Value = 0;             // of the plan that it begins
    std::string Plan;            // for readers
};
// Is it something that the rules offer now?
bool IsLegal(const AIOperation&, BattlePlayerBase& self);
// Carries it out; the model has changed when it returns. False, and nothing has happened: it is not legal.
bool RunOperation(const AIOperation&, BattlePlayerBase& self, Vfx* shown = nullptr);
}  // namespace battle::ai
