// What a thought answers: one operation on the real battle. Cards are named by side and number, so it is good for the
// battle that was copied and for every other copy. (ai_operation.cpp; what the rules offer: ai_real_moves.cpp)
#pragma once
#include <string>

#include "battle/ai/ai_types.h"
#include "battle/rule_types.h"

namespace battle::ai {
struct AIRealCardName {
    int Index = 0;
    bool IsOwn = true;  // on the side that moves
    bool operator==(const AIRealCardName&) const = default;
};
struct AIOperation {
    AIOperationType Type = AIOperationType::TURNEND;
    int Card = 0;                         // its number within the side that moves
    std::vector<AIRealCardName> Targets;  // whom to attack; cards to bury, then the targets of its skills
    std::vector<int> ChoiceIds;           // the options chosen
    float Value = 0;                      // of the plan that it begins
    std::string Plan;                     // for readers
    bool IsSameMove(const AIOperation&) const;
};
AIRealCardName NameOf(const BattleCardBase&, const BattlePlayerBase& self);
BattleCardBase* FindCard(const AIRealCardName&, BattlePlayerBase& self);

// One choice that a move asks for (`EnemyAIUtil.SelectableInfo`).
struct SelectableInfo {
    CardList Cards;
    int Count = 1;
    bool IsChoice = false, IsBurial = false;
    SkillBase* Skill = nullptr;
};
std::vector<SelectableInfo> GetSelectablesList(BattleCardBase&, AIOperationType);
// What a chosen form asks for itself: it takes the place of what its card would still ask for. Empty: nothing.
std::vector<SelectableInfo> GetSelectablesOfForm(BattleCardBase&, int choiceId);
// Every legal move of a side, with every choice of targets; the end of the turn last. Very many choices are cut short.
std::vector<AIOperation> GetAllMoves(BattlePlayerBase& self);

bool IsLegal(const AIOperation&, BattlePlayerBase& self);
void Perform(const AIOperation&, BattlePlayerBase& self, Vfx* shown = nullptr);  // in trials: what was listed is legal
// Carries it out; the model has changed when it returns. False, and nothing has happened: it is not legal.
bool RunOperation(const AIOperation&, BattlePlayerBase& self, Vfx* shown = nullptr);
}  // namespace battle::ai
