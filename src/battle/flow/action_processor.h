// One action of a side: a play, an attack, an evolution or a fusion, from its preparation to its last skill. The model
// has changed when it returns; what it answers shows it. Watchers follow events.action. Unknown cards are refused and
// logged.
// What one would look for around an action lies here, too, and happens once: chosen cards are remembered as last
// targets, and what lasts "until one attacks" ends first.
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

// Cards are one when side and number agree, in copies and records too. Their names: "p12", "e3".
bool EquelsID(const BattleCardBase* lhs, const BattleCardBase* rhs);  // none equals nothing
std::string GetName(const BattleCardBase&);

// The cards that a player may select for a skill now; none if it does not run. Of a card's skills the last one that
// selects and may run counts, and is told.
CardList GetSkillUserSelectableTargets(SkillBase&, const Happened&, const CardList& selectedCards = {});
CardList GetSkillUserSelectableTargets(const SkillCollectionBase&, SkillBase*& actSkill);

// ---- who may attack whom now: guards, sneak, bans (attack_rules.cpp)
bool CanCardAttackTarget(const BattleCardBase& attacker, const BattleCardBase& target);
}  // namespace battle
