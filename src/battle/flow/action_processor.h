// One action of a side: a play, an attack, an evolution or a fusion, with all skills that it triggers. The battle is
// already changed when it returns; the returned effects show the change. Watchers follow events.action. Actions with
// unknown cards are refused and logged.
#pragma once
#include <string>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle {
class ActionProcessor {
public:
    explicit ActionProcessor(BattlePlayerBase& self) : self_(self) {}

    Vfx PlayCard(BattleCardBase& handCard, const CardList& selectedCards = {},
                 const std::vector<int>& selectChoiceId = {});
    Vfx Attack(BattleCardBase& attacker, BattleCardBase& target);
    Vfx Evolution(BattleCardBase&, const CardList& selectedCards = {}, const std::vector<int>& selectChoiceId = {});
    Vfx Fusion(BattleCardBase& fusionCard, const CardList& selectedCards);

private:
    // Choices, accelerate and crystallize forms, targets and burial rites (action_preparation.cpp).
    Vfx SetSkillConditionCheckeroptionSelectCards(BattleCardBase&, Happened&, const CardList& selectedCards,
                                                  bool isEvolve, const std::vector<int>& selectChoiceId, bool isFusion);
    BattlePlayerBase& self_;
};

// Two cards are the same if side and number are equal, also in copies and records. Names look like "p12" or "e3".
bool EquelsID(const BattleCardBase* lhs, const BattleCardBase* rhs);  // false for null
std::string GetName(const BattleCardBase&);

// The cards that the player can select for a skill now; empty if it doesn't run. For a whole card, the last skill that
// runs and needs a selection counts; actSkill returns it.
CardList GetSkillUserSelectableTargets(SkillBase&, const Happened&, const CardList& selectedCards = {});
CardList GetSkillUserSelectableTargets(const SkillCollectionBase&, SkillBase*& actSkill);

// ---- which targets a card can attack now (attack_rules.cpp)
bool CanCardAttackTarget(const BattleCardBase& attacker, const BattleCardBase& target);
}  // namespace battle
