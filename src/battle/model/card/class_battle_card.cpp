// Leaders. A side loses when its leader dies.
#include "battle/model/battle_log.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/damage.h"
#include "battle/moves/summoning.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
// Only an AI opponent on this device can revive. Other leaders with this ability die as usual.
bool IsRevivedAtZero(const BattleCardBase& leader) {
    auto const& battle = leader.GetBattle();
    return !leader.IsPlayer() && battle.IsSingleBattle && !battle.IsNetworkBattle &&
           leader.SkillApplyInformation.Has(Ability::LifeZeroActivateZadeSkill);
}
// A leader that can revive isn't dead at 0 life while it has the ability.
// LifeZeroActivateZadeSkill takes the ability away, so the next time counts.
bool ClassBattleCardBase::IsLifeZeroDead() const { return Life() < 1 && !IsRevivedAtZero(*this); }
bool ClassBattleCardBase::IsDead() const {
    // Both destroyed flags kill even a leader that could revive, since the ability only covers
    // loss of life.
    if (IsDestroyedBySkill || IsDestroyedByKiller || ClassBattleCardBase::IsLifeZeroDead()) return true;
    auto const &self = Self(), &opponent = Opponent();
    // An empty deck kills its own leader, unless that side wins by it. In that case it kills the
    // other leader.
    return (self.IsShortageDeck && !self.IsShortageDeckWin()) ||
           (opponent.IsShortageDeck && opponent.IsShortageDeckWin());
}

static void ShowBerserk(BattleCardBase& leader) {
    auto& context = *leader.GetBattle().context;
    // The event may return no effect. One that exists is played at once and isn't part of the
    // result the callers return.
    if (Vfx shown = context.events.card.OnBerserkCheck(leader, false)) context.PlayNow(std::move(shown));
}

static Vfx LowerHand(BattleCardBase& leader) {
    return leader.GetBattle().context->VfxCreator(leader.Self()).CreateHandUnfocus(leader.Self());
}
// Life changes can change which cards are playable.
static Sequence WithPlayability(BattleCardBase& leader, Vfx shown) {
    Sequence all = std::move(shown);
    // The update is an effect in the sequence, so playability is worked out when the sequence gets
    // there, not when life changes.
    if (leader.GetBattle().context->IsSeen(leader))
        all.Add(
            InstantVfx::Create([side = Ptr<BattlePlayerBase>(leader.Self())] { UpdateHandCardsPlayability(*side); }));
    return all;
}

DamageResult ClassBattleCardBase::ApplyDamage(const DamageParam& damage, const DamageOptions& how) {
    auto* const skill = how.skill;
    auto* const queue = how.queue;
    auto& target = GetDamageReflectionTarget(*this, skill != nullptr);
    // If both leaders reflect damage, the second one takes it. Otherwise it would go back and forth for ever.
    if (&target != this && &target != how.reflectCard)
        return target.ApplyDamage(damage, {.skill = skill, .queue = queue, .isReflected = true, .reflectCard = this});
    auto& context = *GetBattle().context;
    int const finalDamage =
        CalculateFinalDamageAmount(*this, damage.Damage, skill != nullptr, skill && skill->OwnerCard->IsSpell());
    // Life has to drop before the steps below, because IsDead() reads the new value.
    DamageLife(*this, finalDamage);
    Sequence all = WithPlayability(
        *this, context.VfxCreator(*this).CreateDamage(*this, finalDamage, how.isReflected, skill != nullptr));
    // Stays empty unless this damage leaves the leader dead. It is returned apart from the main
    // sequence, as PreDamageVfx.
    Vfx before;
    if (IsDead()) {
        before = LowerHand(*this);
        context.events.card.OnDamageDestroy(*this);
    }
    ShowBerserk(*this);
    // Triggers get both the incoming and the final amount. Without a queue, damage starts no
    // skills here.
    if (queue) RegisterWhenDamage(*this, skill, damage.Damage, finalDamage, *queue);
    // The base method gets the final amount, not the incoming one, so both work with the same
    // number.
    all.Add(BattleCardBase::ApplyDamage({finalDamage, damage.OwnerCard}, how).Vfx);
    if (queue) StartSkillWhenChangeClassLife(Self(), *queue);
    return {.Vfx = std::move(all),
            .PreDamageVfx = std::move(before),
            .DamageApplied = finalDamage,
            .GainLife = finalDamage,
            .IsReflectedDamage = how.isReflected};
}

HealResult ClassBattleCardBase::ApplyHealing(const HealParam& healParam, SkillProcessor* queue) {
    // The amount returned by HealLife, not the requested one, goes into the animation and the
    // result.
    int const healed = HealLife(*this, healParam.HealAmount);
    Sequence all = WithPlayability(*this, GetBattle().context->VfxCreator(*this).CreateHealing(*this, healed));
    ShowBerserk(*this);
    if (queue) StartSkillWhenChangeClassLife(Self(), *queue);
    return {.HealAmount = healed, .HealVfx = std::move(all), .PrehealVfxVfx = LowerHand(*this)};
}

// Some quest leaders revive at 0 life: they get half their life back, the board is cleared, and a helper appears. No
// other skill reacts to this.
Vfx LifeZeroActivateZadeSkill(BattleCardBase& leader) {
    auto& battle = leader.GetBattle();
    auto& context = *battle.context;
    auto& creator = context.VfxCreator(leader);
    auto &self = leader.Self(), &opponent = leader.Opponent();
    // No revival if the leader was destroyed by a skill, its deck ran out, or the battle is
    // already decided on the other side. Taking the ability away makes 0 life count as death
    // again.
    if (leader.IsDestroyedBySkill || self.IsShortageDeck || opponent.Class().IsDead() ||
        (opponent.IsShortageDeck && opponent.IsShortageDeckWin()))
        return Deprive(leader, Ability::LifeZeroActivateZadeSkill);
    // This runs beside the main sequence, which starts 2.0 later in both cases: 1.5 against 3.5 on
    // the opponent's turn, 0 against 2.0 otherwise.
    Sequence provocation = context.Wait(opponent.IsSelfTurn ? 1.5f : 0);
    provocation.Add(creator.CreateRevival(leader, RevivalStep::Provocation));

    Sequence all = context.Wait(opponent.IsSelfTurn ? 3.5f : 2.0f);
    // The steps below need a queue for their triggers. This one is local and is neither run here
    // nor handed to the caller, which keeps other skills from reacting. Passing a real queue to
    // any step would break that.
    SkillProcessor unheard(battle);
    all.Add(GiveCombatValueModifier(leader, nullptr, &battle.Make<MaxLifeSetModifier>(10), &unheard));
    // Lifts negative life to 0 first, so that at -3 the healing of 10 doesn't lose 3 to the
    // deficit.
    if (leader.Life() < 0) HealLife(leader, -leader.Life());
    all.Add(creator.CreateRevival(leader, RevivalStep::Light));
    auto healed = leader.ApplyHealing(HealParam::Of(10, leader, leader, false), &unheard);
    for (auto* shown : {&healed.PrehealVfxVfx, &healed.HealVfx, &healed.PosthealVfxVfx}) all.Add(*shown);
    // Must follow the healing. Without the ability, a leader still below 1 life would count as
    // dead.
    all.Add(Deprive(leader, Ability::LifeZeroActivateZadeSkill));
    all.Add(creator.CreateRevival(leader, RevivalStep::Sweep));
    // A separate list of both boards, so banishing cards during the loop doesn't change what it
    // walks over.
    CardList cards = self.InPlayCards(), banished;
    cards.AddAll(opponent.InPlayCards());
    Parallel swept;
    for (auto& card : cards) {
        // Independent cards stay on the board and only show their protection. These effects join
        // the main sequence one by one, before the shared sweep.
        if (card.SkillApplyInformation.Has(Ability::Independent)) {
            all.Add(context.VfxCreator(card).CreateHeavenlyAegisOnce(card));
            continue;
        }
        card.FlagCardAsDestroyedBySkill();
        // State changes card by card here, but the animations are gathered to play together.
        swept.Add(CardManagement(card, unheard, CARD_MANAGEMENT::BANISH));
        banished.Add(card);
    }
    all.Add(std::move(swept));
    constexpr int helper = 104741020;
    SummonInfo summon;
    // If no token is created, the summon list stays empty and the revival goes on without a
    // helper.
    if (auto* token = CreateNextIndexCard(self, helper)) {
        summon.SummonedCards.summonedCards.Add(*token);
        auto shown = SummonCardManagement(self, summon, unheard, nullptr);
        all.Add(shown.loading);
        if (auto const* own = token->Skills().Get(0)) {  // no skill summoned it, so the animation uses its own
            auto arrival = creator.CreateSummonCardAnimation(*own, summon, {}, false);
            all.Add(arrival.loading);
            all.Add(arrival.main);
        }
        all.Add(shown.main);
    }
    // Cards that stayed on the board aren't in the banished list.
    context.Log().AddLogRevival(leader, healed.HealAmount, banished, summon.SummonedCards.summonedCards);
    Parallel both = Vfx(std::move(provocation));
    both.Add(std::move(all));
    return both;
}
}  // namespace battle
