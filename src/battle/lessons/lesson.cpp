/*
 * Connects the scripted lessons with a running battle: it looks a lesson up by number, sets up the
 * start from it, and translates its steps into moves. Scripts name cards by base id, so
 * OperationOf searches the zones as they are at the moment of the call, and its result fits that
 * state.
 */
#include "battle/lessons/lesson.h"

#include <stdexcept>
#include <string>

#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"

namespace battle {
const Lesson& LessonOf(int TutorialNumber) {
    for (auto const& lesson : Lessons())
        if (lesson.TutorialNumber == TutorialNumber) return lesson;
    throw std::invalid_argument("there is no lesson " + std::to_string(TutorialNumber));
}
std::optional<Operation> OperationOf(const TutorialAction& step, const BattlePlayerBase& self) {
    // Attackers that can't attack now are passed over, so of two GOBLINs of which the first has
    // already attacked, the second is returned.
    auto const find = [](const CardList& where, const NamedCard& name, bool isAttacker = false) {
        for (auto& card : where)
            if (card.BaseCardId() == name.Index && (!isAttacker || card.Attackable())) return &card;
        return static_cast<BattleCardBase*>(nullptr);
    };
    auto const& named = step.Operation;
    auto const& foes = self.Opponent().ClassAndInPlayCardList;
    bool const isPlay = named.Type == OperationType::PLAY, isAttack = named.Type == OperationType::ATTACK;
    if (!isPlay && !isAttack && named.Type != OperationType::EVOLVE) return {};
    auto* const card = find(isPlay ? self.HandCardList : self.ClassAndInPlayCardList, named.Card, isAttack);
    auto* const attacked = isAttack ? find(foes, named.Target) : nullptr;
    if (!card || (isAttack && !attacked)) return {};
    Operation operation{.Type = named.Type, .Card = NameOf(*card)};
    if (attacked) operation.Target = NameOf(*attacked);
    for (auto const& name : named.Selected) {
        // Foes are searched first, so a card that both sides have in play resolves to the foe's. A
        // name found on neither side is left out.
        auto* chosen = find(foes, name);
        if (!chosen) chosen = find(self.ClassAndInPlayCardList, name);
        if (chosen) operation.Selected.push_back(NameOf(*chosen));
    }
    return operation;
}

void SetupInitialGameState(Battle& battle, const Lesson& lesson) {
    if (lesson.IsMidBattle)
        SetupInitialGameState(battle, lesson.Player, lesson.Enemy, lesson.DoesPlayerGoFirst, false, 0);
    else
        SetupInitialGameState(battle, lesson.DoesPlayerGoFirst, false, lesson.Player.MaxLife, lesson.Enemy.MaxLife);
}
BattleCardBase* CreateInitialHandCard(BattlePlayerBase& side, int cardID) {
    auto* card = CreateNextIndexCard(side, cardID);
    // Without a card nothing is added, and the caller gets the null.
    if (card) side.HandCardList.Add(*card);
    return card;
}
}  // namespace battle
