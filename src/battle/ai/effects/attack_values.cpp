/*
 * Estimates what follow-up attacks gain once an effect has changed the attack and life of some
 * cards. EvaluateAttackValueAfterAllSkill first prices the cards at their new numbers, then lets
 * Try test groups of attackers against one target after another. The best group for a target is
 * spent, so later targets can only use the attackers that remain.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
float DestroyedValue(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return EvaluateValueOnField(card, playPtn, situation) - GetAllBreakBonus(card, playPtn, false) -
           GetAllLeaveBonus(card, playPtn, false, nullptr);
}
AICardList WithoutAmulets(AICardList cards) {
    cards.Keep([](const AIVirtualCard& card) { return !card.IsAmulet; });
    return cards;
}

namespace {
// The new numbers are written into the card itself for the evaluation, so both must be restored
// before returning.
float ValueWith(const AIVirtualCardStatusInfo& status, const PlayPtn& playPtn, AISituationInfo* situation) {
    auto& face = status.BaseCard->CardParameter();
    int const attack = std::exchange(face.Attack, status.Attack), life = std::exchange(face.Life, status.Life);
    float const value = DestroyedValue(*status.BaseCard, playPtn, situation);
    face.Attack = attack;
    face.Life = life;
    return value;
}
int Taken(const AIVirtualCardStatusInfo& by, int attack) {
    return by.BaseCard->SimulateDamageAmount(attack, AIDamageBy::Attack);
}

struct Exchange {  // some attackers against one target
    float Total = 0;
    int Damage = 0;
    std::vector<std::pair<std::size_t, int>> Used;  // each attacker and the damage it took
};
Exchange Try(const AIStatusList& attackers, const AIVirtualCardStatusInfo& target, unsigned chosen) {
    Exchange fight;
    int damageNow = 0;  // the damage without the effect
    float lost = 0;
    for (std::size_t i = 0; i < attackers.size(); ++i) {
        auto const& attacker = attackers[i];
        if (!(chosen >> i & 1) || !attacker.BaseCard->IsAttackable(EmptyPlayPtn)) continue;
        fight.Damage += Taken(target, attacker.Attack);
        damageNow += Taken(target, attacker.BaseCard->Attack());
        int const taken = Taken(attacker, target.Attack);
        fight.Used.emplace_back(i, taken);
        if (taken >= attacker.Life) lost += attacker.ValueWhenDestroyed;
        // Adds the change in the life the attacker keeps: with life raised from 3 to 5 against 2
        // attack, 3 remains instead of 1, which counts as 2.
        fight.Total += float(std::max(0, attacker.Life - taken) -
                             std::max(0, attacker.BaseCard->Life() - Taken(attacker, target.BaseCard->Attack())));
    }
    // A kill counts only if the effect makes it possible: against 3 life, 2 damage fails now, but
    // 3 with the effect succeeds.
    if (damageNow < target.BaseCard->Life() && fight.Damage >= target.Life)
        fight.Total += target.ValueWhenDestroyed - lost;
    return fight;
}
}  // namespace

float EvaluateAttackValueAfterAllSkill(AIStatusList attackers, AIStatusList targets, const PlayPtn& playPtn,
                                       AISituationInfo* situation) {
    for (auto* list : {&attackers, &targets})
        for (auto& status : *list) status.ValueWhenDestroyed = ValueWith(status, playPtn, situation);
    std::stable_sort(targets.begin(), targets.end(),
                     [](auto const& a, auto const& b) { return a.ValueWhenDestroyed < b.ValueWhenDestroyed; });
    float sum = 0;
    for (auto const& target : targets) {
        Exchange best;
        // A set bit stands for one attacker in the group. A group must gain more than 0 to be
        // used.
        for (unsigned chosen = 1; chosen < 1u << std::min<std::size_t>(attackers.size(), MaxInplayCards); ++chosen)
            if (auto fight = Try(attackers, target, chosen); fight.Total > best.Total) best = std::move(fight);
        sum += best.Total;
        // Erases from the back, because removing index 0 first would shift the attacker that index
        // 2 refers to.
        for (auto used = best.Used.rbegin(); used != best.Used.rend(); ++used)
            attackers.erase(attackers.begin() + std::ptrdiff_t(used->first));
    }
    return sum;
}
}  // namespace battle::ai
