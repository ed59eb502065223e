// Leaders: their life is their side's.
#include "battle/rules.h"

namespace battle {
// A leader with this ability stays alive at 0 or less until the ability is taken away, as
// LifeZeroActivateZadeSkill does below.
bool ClassBattleCardBase::IsLifeZeroDead() const {
    return Life() < 1 && !SkillApplyInformation.Has(Ability::LifeZeroActivateZadeSkill);
}
// Besides destruction and lost life, an empty deck decides. If side A has run out and holds the
// ShortageDeckWin ability, A's leader isn't dead on that ground but its opponent's is; without the
// ability it is A's own leader.
bool ClassBattleCardBase::IsDead() const {
    if (IsDestroyedBySkill || IsDestroyedByKiller || ClassBattleCardBase::IsLifeZeroDead()) return true;
    auto const &self = Self(), &opponent = Opponent();
    return (self.IsShortageDeck && !self.IsShortageDeckWin()) ||
           (opponent.IsShortageDeck && opponent.IsShortageDeckWin());
}

// The event may give back an empty effect, which is dropped. Otherwise it is played at once and
// isn't part of the sequence that the callers return.
static void ShowBerserk(BattleCardBase& leader) {
    auto& context = *leader.GetBattle().context;
    if (Vfx shown = context.events.card.OnBerserkCheck(leader, false)) context.PlayNow(std::move(shown));
}

DamageResult ClassBattleCardBase::ApplyDamage(SkillBase* skill, const DamageParam& damage, bool, bool isReflectedDamage,
                                              SkillProcessor* queue, BattleCardBase* reflectCard) {
    // If A sends damage to B and B would send it to A, the call on B has A as reflectCard, so B
    // takes the damage itself.
    auto& target = GetDamageReflectionTarget(*this, skill != nullptr);
    // Two leaders that send damage on would do so for ever: it stays with the one that has sent it already.
    if (&target != this && &target != reflectCard) return target.ApplyDamage(skill, damage, false, true, queue, this);
    auto& context = *GetBattle().context;
    int const finalDamage =
        CalculateFinalDamageAmount(*this, damage.Damage, skill != nullptr, skill && skill->OwnerCard->IsSpell());
    DamageLife(*this, finalDamage);
    Sequence all = context.VfxCreator(*this).CreateDamage(*this, finalDamage, isReflectedDamage, skill != nullptr);
    // Death is tested only after DamageLife, so it sees the new life.
    if (IsDead()) context.events.card.OnDamageDestroy(*this);
    ShowBerserk(*this);
    if (queue) RegisterWhenDamage(*this, skill, damage.Damage, finalDamage, *queue);
    // The base class gets the final amount and not damage.Damage, which has already gone through
    // the calculation above.
    all.Add(BattleCardBase::ApplyDamage(skill, {finalDamage, damage.OwnerCard}, false, isReflectedDamage, queue,
                                        reflectCard)
                .Vfx);
    if (queue) StartSkillWhenChangeClassLife(Self(), *queue);
    return {.Vfx = std::move(all),
            .DamageApplied = finalDamage,
            .GainLife = finalDamage,
            .IsReflectedDamage = isReflectedDamage};
}

// The effect and the result both use what HealLife reports, which may differ from the amount asked
// for. Without a queue no skills are started.
HealResult ClassBattleCardBase::ApplyHealing(const HealParam& healParam, SkillProcessor* queue) {
    int const healed = HealLife(*this, healParam.HealAmount);
    Sequence all = GetBattle().context->VfxCreator(*this).CreateHealing(*this, healed);
    ShowBerserk(*this);
    if (queue) StartSkillWhenChangeClassLife(Self(), *queue);
    return {.HealAmount = healed, .HealVfx = std::move(all)};
}

// A leader of certain quests lives on at 0: half its life comes back, the board is swept, and a helper appears.
Vfx LifeZeroActivateZadeSkill(BattleCardBase& leader) {
    auto& battle = leader.GetBattle();
    auto &self = leader.Self(), &opponent = leader.Opponent();
    // In these cases there is no rescue: the ability is just removed, and a leader with life below
    // 1 then counts as dead.
    if (leader.IsDestroyedBySkill || self.IsShortageDeck || opponent.Class().IsDead() ||
        (opponent.IsShortageDeck && opponent.IsShortageDeckWin()))
        return Deprive(leader, Ability::LifeZeroActivateZadeSkill);
    Sequence all = battle.context->Wait(opponent.IsSelfTurn ? 3.5f : 2.0f);
    SkillProcessor queue(battle);
    all.Add(GiveCombatValueModifier(leader, nullptr, &battle.Make<MaxLifeSetModifier>(10), &queue));
    // Lifts a negative life to 0 first, so that the healing starts there. From -3, a full healing
    // of 10 would otherwise end at 7.
    if (leader.Life() < 0) HealLife(leader, -leader.Life());
    auto healed = leader.ApplyHealing(HealParam::Of(10, leader, leader, false), &queue);
    for (auto* shown : {&healed.PrehealVfxVfx, &healed.HealVfx, &healed.PosthealVfxVfx}) all.Add(*shown);
    // This has to follow the healing, because without the ability a life below 1 means death.
    all.Add(Deprive(leader, Ability::LifeZeroActivateZadeSkill));
    // InPlayCards returns copies without the leaders, so the loop isn't disturbed when cards leave
    // the zones.
    CardList cards = self.InPlayCards();
    cards.AddAll(opponent.InPlayCards());
    Parallel swept;
    for (auto& card : cards) {
        if (card.SkillApplyInformation.Has(Ability::Independent)) continue;
        card.FlagCardAsDestroyedBySkill();
        swept.Add(CardManagement(card, queue, CARD_MANAGEMENT::BANISH));
    }
    all.Add(std::move(swept));
    constexpr int helper = 104741020;
    if (auto* token = CreateNextIndexCard(self, helper)) {
        SummonInfo summon;
        summon.SummonedCards.summonedCards.Add(*token);
        auto shown = SummonCardManagement(self, summon, queue, nullptr);
        all.Add(shown.loading);
        all.Add(shown.main);
        UpdateHandCardsPlayability(self);
    }
    // Skills queued by the healing, the sweep and the summoning run last, even if no helper could
    // be created.
    all.Add(queue.Process(self));
    return all;
}
}  // namespace battle
