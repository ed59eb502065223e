/*
 * Turns a chosen move into an action on a battle: the card number and target names are looked up
 * in that battle and the matching action is started. RunOperation tests legality first, while
 * Perform relies on its caller for that. The effects are handed to the caller if it passes a place
 * for them, and are otherwise played to the end at once.
 */
#include "battle/ai/moves/ai_operation.h"

#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"

namespace battle::ai {
static Vfx Begin(const AIOperation& move, BattlePlayerBase& self) {
    if (move.Type == AIOperationType::TURNEND) return EndTurn(self.GetBattle());
    ActionProcessor actions(self);
    // Needs a legal move: the card and each target are dereferenced as found.
    auto& card = *self.Find(move.Card);
    CardList targets;
    for (auto const& name : move.Targets) targets.Add(*FindCard(name, self));
    switch (move.Type) {
        case AIOperationType::ATTACK:
            return actions.Attack(card, targets[0]);
        case AIOperationType::EVOLVE:
            return actions.Evolution(card, targets, move.ChoiceIds);
        case AIOperationType::FUSION:
            return actions.Fusion(card, targets);
        default:
            return actions.PlayCard(card, targets, move.ChoiceIds);
    }
}
void Perform(const AIOperation& move, BattlePlayerBase& self, Vfx* shown) {
    auto effects = Begin(move, self);
    if (shown)
        *shown = std::move(effects);
    else
        PlayToEnd(effects);
}
bool RunOperation(const AIOperation& move, BattlePlayerBase& self, Vfx* shown) {
    if (!IsLegal(move, self)) return false;
    Perform(move, self, shown);
    return true;
}
}  // namespace battle::ai
