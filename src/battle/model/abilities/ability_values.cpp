// Changes attack and life, and shows the change.
#include "battle/rule_types.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
// Attack and maximum life only. Current life is left out, so damage alone never makes a card look
// lowered.
struct Values {
    int atk, maxLife;
};
// One differing value is enough for a flag, and both can be true: a 2/2 card that is now 3/1 is
// raised in attack and lowered in life.
struct Compared {  // compared with the card's own values
    bool isBuff, isDebuff;
    Compared(const BattleCardBase& card, const Values& v)
        : isBuff(v.atk > card.BaseAtk() || v.maxLife > card.BaseMaxLife()),
          isDebuff(v.atk < card.BaseAtk() || v.maxLife < card.BaseMaxLife()) {}
};

Vfx ShowParameterChange(BattleCardBase& card, bool isDead, bool skipWait) {
    return card.GetBattle().context->VfxCreator(card).CreateParameterChange(card, card.CreateParameterChangeInfo(),
                                                                            isDead, false, skipWait);
}

// The auras for raised and lowered values start with the first change and stop with the last.
Vfx CombatModifierChangeCalc(BattleCardBase& card, const Values& old, const Values& now, bool isDebuff, bool isNoBuff,
                             bool skipWait) {
    // A leader gets no aura, only the new numbers.
    if (card.IsClass()) return ShowParameterChange(card, false, false);
    auto& creator = card.GetBattle().context->VfxCreator(card);
    // In hand, a real change plays one start effect. If nothing changed, the code goes on to the
    // next check, which returns an empty sequence for a card that isn't in play.
    if (card.IsInHand() && !isNoBuff) return creator.CreateBuffStartInHand(card, !skipWait, isDebuff);
    Sequence all;
    if (!card.IsInplay()) return all;
    Compared const before(card, old), after(card, now);
    // An aura is touched only when its flag flips. For a 2/2 card, 2/2 to 3/2 starts the raised
    // aura, 3/2 to 4/2 adds nothing, and 4/2 to 2/2 stops it. A dead card starts no aura but can
    // still stop one.
    if (!card.IsDead() && !before.isBuff && after.isBuff) all.Add(creator.CreateAura(card, Aura::Buff, true));
    if (before.isBuff && !after.isBuff) all.Add(creator.CreateAura(card, Aura::Buff, false));
    if (!card.IsDead() && !before.isDebuff && after.isDebuff) all.Add(creator.CreateAura(card, Aura::Debuff, true));
    if (before.isDebuff && !after.isDebuff) all.Add(creator.CreateAura(card, Aura::Debuff, false));
    return all;
}
}  // namespace

Vfx GiveCombatValueModifier(BattleCardBase& card, ICardOffenseModifier* offenseModifier,
                            ICardLifeModifier* lifeModifier, SkillProcessor* queue) {
    if (card.IsNull()) return {};
    // Read before any modifier is added, because OnLifeChange reports the values from before the
    // change.
    int const beforeLife = card.Life(), beforeMaxLife = card.MaxLife();
    Values const old{card.Atk(true), card.MaxLife()};
    Values now = old;
    if (offenseModifier) {
        now.atk = offenseModifier->CalcOffense(old.atk);
        card.AddOffenseModifier(*offenseModifier);
    }
    if (lifeModifier) {
        now.maxLife = lifeModifier->CalcMaxLife(old.maxLife);
        card.AddLifeModifier(*lifeModifier);
    }
    bool const skipWait = !card.IsPlayer() && card.IsInHand() && !card.GetBattle().context->IsAdminWatch();
    // True only if something fell and nothing rose. From 2/2, a change to 2/1 counts, but 3/1
    // doesn't, because the attack went up.
    bool const isDebuff =
        (now.atk < old.atk || now.maxLife < old.maxLife) && now.atk <= old.atk && now.maxLife <= old.maxLife;
    bool const isNoBuff = now.atk == old.atk && now.maxLife == old.maxLife;
    Sequence all = CombatModifierChangeCalc(card, old, now, isDebuff, isNoBuff, skipWait);
    all.Add(ShowParameterChange(card, false, skipWait));
    if (card.IsClass()) {
        // Without a queue the skills that wait for a change of the leader's life aren't started,
        // but the event below is sent all the same.
        if (queue) StartSkillWhenChangeClassLife(card.Self(), *queue);
        card.GetBattle().context->events.card.OnLifeChange(card, LifeChange::Set, beforeLife, beforeMaxLife);
    }
    return all;
}

// Dead cards keep their modifiers.
Vfx DepriveCombatValueModifire(BattleCardBase& card, ICardOffenseModifier* offenseModifier,
                               ICardLifeModifier* lifeModifier) {
    Values const old{card.Atk(true), card.MaxLife()};
    Values now = old;
    // For a dead card `now` stays equal to `old`, so no aura starts or stops.
    if (offenseModifier && !card.IsDead()) {
        card.RemoveOffenseModifier(*offenseModifier);
        // Read again from the card, because the modifiers apply in order and one can't simply be
        // subtracted. With a base of 2, then +1 and then doubling, the attack is 6; without the +1
        // it is 4, not 5.
        now.atk = card.Atk();
    }
    if (lifeModifier && !card.IsDead()) {
        card.RemoveLifeModifier(*lifeModifier);
        now.maxLife = card.MaxLife();
    }
    Parallel all = CombatModifierChangeCalc(card, old, now, false, false, false);
    all.Add(ShowParameterChange(card, false, false));
    return all;
}

Vfx ForceDepriveCombatValueModifire(BattleCardBase& card) {
    auto& creator = card.GetBattle().context->VfxCreator(card);
    // No modifier is removed here, so the auras to end follow from the values the card has now.
    Compared const now(card, {card.Atk(), card.MaxLife()});
    Parallel all;
    if (now.isBuff) all.Add(creator.CreateAura(card, Aura::Buff, false));
    if (now.isDebuff) all.Add(creator.CreateAura(card, Aura::Debuff, false));
    // A card with MetamorphoseCard set is shown in the same way as a dead one.
    if (now.isBuff || now.isDebuff) all.Add(ShowParameterChange(card, card.IsDead() || card.MetamorphoseCard, false));
    return all;
}

// The list must be cleared before the new modifier goes in, or a setting modifier would remove
// itself. After +1, +2 and "set 5" the list holds only the last, and a later +1 makes the count 6.
static void AddCounter(Vec<Link<CountModifier>>& list, CountModifier& modifier) {
    if (modifier.IsSet) list.Clear();
    list.Add(modifier);
}
void AddEpModifier(BattleCardBase& card, ICardEpModifier& m) {
    AddCounter(card.SkillApplyInformation.Remember().EpModifierList, m);
}
// Goes through Remember() because Memory() is read-only, so a card without a record gets one even
// if there is nothing to remove.
void RemoveEpModifier(BattleCardBase& card, ICardEpModifier& m) {
    card.SkillApplyInformation.Remember().EpModifierList.Remove(m);
}
// This list is in the store itself, not in SkillMemory, so no extra record is created.
void GiveChantCount(BattleCardBase& card, ICardChantCountModifier& m) {
    AddCounter(card.SkillApplyInformation.ChantCountModifierList, m);
}
void DepriveChantCount(BattleCardBase& card, ICardChantCountModifier& m) {
    card.SkillApplyInformation.ChantCountModifierList.Remove(m);
}
}  // namespace battle
