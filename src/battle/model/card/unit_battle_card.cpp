// Followers: attack, damage, evolution.
#include "battle/flow/action_processor.h"
#include "battle/model/battle_log.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/damage.h"
#include "battle/moves/leaving_play.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
static Vfx ShowCanAttack(BattleCardBase& card) {
    return InstantVfx::Create(
        [card = Ptr<BattleCardBase>(card)] { card->GetBattle().context->View(*card).UpdateCanAttackEffect(); });
}
static Vfx HideFrame(BattleCardBase& card) {
    return InstantVfx::Create(
        [card = Ptr<BattleCardBase>(card)] { card->GetBattle().context->View(*card).HideFrameEffect(); });
}
static bool IsShown(const BattleCardBase& card) {
    auto const& battle = card.GetBattle();
    return !battle.IsVirtualBattle && battle.context->IsSeen(card);
}

bool UnitBattleCard::IsCantActivateFanfare() const {
    return Self().Class().SkillApplyInformation.Has(Ability::CantActivateFanfareUnit);
}
bool UnitBattleCard::Movable(bool isCheckOnDraw, bool isSkipSelecting, MutationSkillType, bool isRecording) const {
    if (Self().Pp < Cost() && !HasSkillFixedUseCost()) return false;  // the most common reason
    auto const type = IsCheckActiveMutationSkill();
    return BattleCardBase::Movable(isCheckOnDraw, isSkipSelecting, type, isRecording) && IsMutationMovable(type);
}

// ---- turns, entering and leaving play
Vfx UnitBattleCard::SetUpInplay() {
    IsEvolution = false;
    Refold();
    return BattleCardBase::SetUpInplay();
}
Vfx UnitBattleCard::TurnStart(SkillProcessor& queue) {
    Sequence all = BattleCardBase::TurnStart(queue);
    if (IsShown(*this) && Attackable()) all.Add(ShowCanAttack(*this));
    return all;
}
Vfx UnitBattleCard::TurnEndPostProcess() {
    Parallel all = BattleCardBase::TurnEndPostProcess();
    if (IsShown(*this) && Attackable()) all.Add(HideFrame(*this));
    AttackableCount = 0;
    return all;
}
Vfx UnitBattleCard::StartPlayCard() {
    Sequence all = BattleCardBase::StartPlayCard();
    HandCardToField(*this);
    all.Add(GetBattle().context->VfxCreator(*this).CreatePick(*this));
    return all;
}
Vfx UnitBattleCard::Banish(SkillProcessor& queue, bool isReturn) {
    if (isReturn) {
        IsEvolution = false;
        Refold();
    }
    return BattleCardBase::Banish(queue, isReturn);
}
Vfx UnitBattleCard::ReturnCard(SkillProcessor& queue) {
    Sequence all;
    if (IsShown(*this) && Attackable()) all.Add(HideFrame(*this));
    all.Add(AllSkillEffectStop(*this, {.isReturn = true}));
    InitializeParameterOnWhenReturn();
    all.Add(BattleCardBase::ReturnCard(queue));
    return all;
}
void UnitBattleCard::InitializeParameterOnWhenReturn() {
    IsFirstTurn = false;
    AttackableCount = 0;
    IsSummonDrunkenness = true;
    IsEvolution = false;
    BattleCardBase::InitializeParameterOnWhenReturn();
}
Vfx UnitBattleCard::RemoveFromInPlay() {
    Vfx all = BattleCardBase::RemoveFromInPlay();
    if (!IsDead()) ClearParameterModifier(*this);
    return all;
}

// ---- damage and healing
DamageResult UnitBattleCard::ApplyDamage(const DamageParam& damage, const DamageOptions& how) {
    auto* const skill = how.skill;
    bool const isSkillDamage = skill != nullptr;
    auto& target = GetDamageReflectionTarget(*this, isSkillDamage);
    if (&target != this && &target != how.reflectCard)
        return target.ApplyDamage(damage,
                                  {.skill = skill, .queue = how.queue, .isReflected = true, .reflectCard = this});
    int const finalDamage =
        CalculateFinalDamageAmount(*this, damage.Damage, isSkillDamage, skill && skill->OwnerCard->IsSpell());
    DamageLife(*this, finalDamage);
    if (how.isByKiller && !SkillApplyInformation.Has(Ability::Independent) &&
        !SkillApplyInformation.Has(Ability::Indestructible))
        FlagCardAsDestroyedByKiller(*this);
    Sequence all =
        GetBattle().context->VfxCreator(*this).CreateDamage(*this, finalDamage, how.isReflected, isSkillDamage);
    if (how.queue) RegisterWhenDamage(*this, skill, damage.Damage, finalDamage, *how.queue);
    all.Add(BattleCardBase::ApplyDamage({finalDamage, damage.OwnerCard}, how).Vfx);
    return {.Vfx = std::move(all),
            .DamageApplied = finalDamage,
            .GainLife = finalDamage,
            .IsReflectedDamage = how.isReflected};
}
HealResult UnitBattleCard::ApplyHealing(const HealParam& healParam, SkillProcessor*) {
    int const healed = HealLife(*this, healParam.HealAmount);
    return {.HealAmount = healed, .HealVfx = GetBattle().context->VfxCreator(*this).CreateHealing(*this, healed)};
}

// Drain heals the leader by the full damage, even if the target had less life.
static Vfx ApplyDrain(BattleCardBase& card, const DamageResult& damage, SkillProcessor& queue) {
    auto& leader = card.Self().Class();
    auto& context = *card.GetBattle().context;
    auto healed = leader.ApplyHealing(HealParam::Of(damage.GainLife, card, leader), &queue);
    Sequence all;
    for (auto* shown : {&healed.HealVfx, &healed.PrehealVfxVfx, &healed.PosthealVfxVfx}) all.Add(*shown);
    all.Add(context.VfxCreator(leader).CreateDrain(leader));
    Happened event;
    event.HealingCards.Add(leader);
    if (leader.Skills().ReactsTo({Timing::OnWhenHealing}))
        queue.Register(CreateProcessInfo(leader, {Timing::OnWhenHealing}, event));
    StartSkillWhenHealingSelfAndOther(card.Self(), {&leader}, queue);
    context.events.player.OnDrain(card.Self(), healed.HealAmount);
    context.Log().AddLogHeal(leader, healed.HealAmount);
    return all;
}

// ---- attacks
AttackOpponentResult UnitBattleCard::AttackOpponent(BattleCardBase& target, const DamageParam& damageParam,
                                                    SkillProcessor& queue, bool IsChallenge) {
    Vfx shown = GetBattle().context->VfxCreator(*this).CreateAttack(*this, target);
    auto damage =
        target.ApplyDamage(damageParam, {.queue = &queue, .isByKiller = SkillApplyInformation.Has(Ability::Killer)});
    CausedDamageLife(Self().Class(), damage.DamageApplied);
    Sequence attack;
    if (IsChallenge) {
        --AttackableCount;
        if (SkillApplyInformation.Has(Ability::Sneak)) attack.Add(AfterAddDamage(*this));
    }
    attack.Add(std::move(shown));
    Vfx damageVfx = damage.Vfx;
    return {std::move(attack), std::move(damageVfx), std::move(damage)};
}

Vfx UnitBattleCard::StartAttack(BattleCardBase& target) {
    auto& context = *GetBattle().context;
    SkillProcessor queue(GetBattle());
    // Both amounts are calculated before either card is damaged.
    auto const strike = DamageCalculationAtkTypeAttack(*this);
    auto const counterStrike = DamageCalculationAtkTypeBeAttacked(target);
    auto first = AttackOpponent(target, strike, queue, true);
    Sequence drained;
    if (SkillApplyInformation.Has(Ability::Drain)) {
        drained.Add(context.Wait(0.3f));
        drained.Add(ApplyDrain(*this, *first.damageResult, queue));
    }
    auto second = target.AttackOpponent(*this, counterStrike, queue, false);

    Sequence forth = std::move(first.attackVfx), back = context.Wait(0.4f);
    forth.Add(std::move(first.damageVfx));
    back.Add(std::move(second.attackVfx));
    Parallel hurt = std::move(second.damageVfx);
    hurt.Add(std::move(drained));
    back.Add(std::move(hurt));
    Parallel exchange;
    exchange.Add(std::move(forth));
    exchange.Add(std::move(back));
    Sequence all;
    all.Add(std::move(exchange));

    // One after the other, because the death of the first can change whether the second dies.
    Parallel resets, destructions;
    for (auto [card, other] : {std::pair<BattleCardBase*, BattleCardBase*>{this, &target}, {&target, this}}) {
        if (!card->IsDead()) {
            resets.Add(context.VfxCreator(*card).CreateResetAfterAttack(*card));
            continue;
        }
        destructions.Add(CardManagement(*card, queue, CARD_MANAGEMENT::DESTROY));
        if (card == &target || !target.IsDead()) context.View(*card).PlayVoiceOnDeath(*other);
    }
    all.Add(std::move(resets));
    all.Add(std::move(destructions));
    context.Log().AddLogWar(*this, target);
    all.Add(queue.Process(Self()));
    return all;
}

// ---- evolution
static void SwapSkills(BattleCardBase& card) {
    if (card.EvolveSkills.Any([](const SkillBase& s) { return !s.IsAttachedSkill; })) {
        card.IsEvolveSkills = true;
    } else {  // all of them were given by other cards: add them to the card's normal skills
        for (auto& skill : card.EvolveSkills) card.NormalSkills.Add(skill);
        card.EvolveSkills.Clear();
    }
    card.Skills().Complete();
}
static void StartSkillWhenEvolveOther(BattleCardBase& evolved, SkillProcessor& queue) {
    constexpr Timing other = Timing::OnWhenEvolveOtherStart, all = Timing::OnWhenEvolveSelfAndOtherStart;
    CardList listeners;
    auto const collect = [&](const CardZone& zone, bool leaderToo) {
        for (auto& card : zone)
            if ((leaderToo || !card.IsClass()) && card.Skills().ReactsTo({other, all})) listeners.Add(card);
    };
    // Known behaviour: leaders only react in battles against the AI. Other events have the same rule.
    bool const leadersToo = evolved.GetBattle().IsSingleBattle;
    for (auto* side : {&evolved.Self(), &evolved.Opponent()}) collect(side->HandCardList, true);
    for (auto* side : {&evolved.Self(), &evolved.Opponent()}) collect(side->ClassAndInPlayCardList, leadersToo);
    Happened event;
    event.EvolutionCards.Add(evolved);
    for (auto& card : listeners) {
        if (&card != &evolved && card.Skills().ReactsTo({other}))
            queue.Register(CreateProcessInfo(card, {other}, event));
        if (card.Skills().ReactsTo({all})) queue.Register(CreateProcessInfo(card, {all}, event));
    }
}

Vfx UnitBattleCard::Evolution(bool isSkill, SkillProcessor& queue, const Happened& option) {
    if (!CanEvolution(isSkill) || !IsInplay()) return {};
    auto& battle = GetBattle();
    auto& context = *battle.context;
    Sequence all = OnBeforeEvolve(queue);
    Self().EvolvedCards.Add(*this);
    AddCurrentEvolvePlayCount(Self(), 1);
    int const attacksLeft = AttackableCount;
    all.Add(AllSkillEffectStop(*this, {.isEvolve = true}));
    if (IsShown(*this)) all.Add(HideFrame(*this));

    ICardEpModifier* free = nullptr;  // a skill evolves for free
    if (isSkill) AddEpModifier(*this, *(free = &battle.Make<ICardEpModifier>(0, true)));
    EvolveProcess(Self(), *this, isSkill);
    context.events.card.OnEvolveEvent(*this, isSkill);
    if (!isSkill) {
        Self().NowTurnEvol = false;
        Self().IsEpEvolveThisTurn = true;
    }
    AttackableCount = attacksLeft;
    IsEvolution = true;
    Refold();
    all.Add(context.VfxCreator(*this).CreateEvolve(*this, isSkill));

    if (!EvolveSkills.Empty()) {
        SwapSkills(*this);
        if (!isSkill) queue.Register(CreateProcessInfo(*this, {Timing::OnWhenEvolveStart}, option));
        all.Add(RegisterAndProcessWhenChangeInplayImmediateInfo(*this));
        CardList const self{this};
        CreateAndRegisterWhenChangeInplayInfo(*this, &self, queue, true);
        for (auto& attached : SkillApplyInformation.Memory().AttachedSkillsInfo)
            if (attached.Skill && !Skills().Has(*attached.Skill)) Skills().Add(*attached.Skill);
        Skills().Complete();
        if (EvolveSkills.ReactsTo({Timing::OnWhenDestroyStart}))
            BuffInfoList.RemoveAll([&](const BuffInfo& buff) {
                return buff.SkillFrom && buff.SkillFrom->Declaration().Keyword == SkillKeyword::rob_skill &&
                       buff.SkillFrom->OwnerCard.Get() != this;
            });
    }
    if (IsShown(*this) && IsSelfTurn()) all.Add(ShowCanAttack(*this));
    all.Add(AllSkillEffectRestart(*this));
    if (free) RemoveEpModifier(*this, *free);
    all.Add(context.View(*this).InitializeBattleCardIcon(*this));
    if (!isSkill) StartSkillWhenEvolveOther(*this, queue);
    return all;
}
}  // namespace battle
