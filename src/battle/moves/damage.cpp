// Calculates, applies and records damage and healing.
#include "battle/moves/damage.h"

#include "battle/moves/card_actions.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/filters/skill_filters.h"

namespace battle {
template <class Info>
static void SortByOrderCount(std::vector<const Info*>& modifiers) {
    std::ranges::stable_sort(modifiers, {}, &Info::OrderCount);  // stable, because both clients must get the same order
}

DamageParam DamageParam::Of(int damage, BattleCardBase& owner, std::string_view damageType) {
    std::vector<const DamageModifier*> modifiers;
    auto collect = [&](const BattleCardBase& card, bool isUseClass) {
        card.SkillApplyInformation.EachInfo<DamageModifier>(Ability::AddDamage, [&](auto& info) {
            if (info.IsEffective(damageType, isUseClass)) modifiers.push_back(&info);
        });
    };
    collect(owner, false);                // the card's own modifiers: all kinds of damage
    collect(owner.Self().Class(), true);  // the leader's modifiers: only the kinds that they name
    SortByOrderCount(modifiers);
    for (auto* modifier : modifiers) damage = modifier->Calc(damage);
    return {damage, &owner};
}

HealParam HealParam::Of(int healAmount, BattleCardBase& owner, BattleCardBase& target, bool applyModifier) {
    if (!applyModifier) return {healAmount};
    std::vector<const HealModifier*> modifiers;
    for (auto* side : {&owner.Self(), &owner.Opponent()})
        side->Class().SkillApplyInformation.EachInfo<HealModifier>(Ability::HealModifier,
                                                                   [&](auto& info) { modifiers.push_back(&info); });
    SortByOrderCount(modifiers);
    for (auto* modifier : modifiers) healAmount = modifier->Calc(healAmount, owner, target);
    return {healAmount};
}

DamageParam DamageCalculationAtkTypeAttack(BattleCardBase& card) {
    bool const byLife = card.SkillApplyInformation.Has(Ability::AttackByLifeTypeAttack);
    return DamageParam::Of(byLife ? card.Life() : card.Atk(), card, "unit");
}
DamageParam DamageCalculationAtkTypeBeAttacked(BattleCardBase& card) {
    bool const byLife = card.SkillApplyInformation.Has(Ability::AttackByLifeTypeBeAttacked);
    return DamageParam::Of(byLife ? card.Life() : card.Atk(), card, "unit");
}

// Shields first, then reduction, then the upper limit.
int CalculateFinalDamageAmount(const BattleCardBase& card, int damageAmount, bool isSkillDamage, bool isSpellDamage) {
    auto const& store = card.SkillApplyInformation;
    if (store.Has(Ability::ShieldAll) || (isSkillDamage && store.Has(Ability::ShieldSkill)) ||
        (isSpellDamage && store.Has(Ability::ShieldSpell)) ||
        (!isSkillDamage && !isSpellDamage && store.Has(Ability::ShieldAttack)))
        return 0;
    using Type = DamageCutInfo::DamageType;
    int const cut = GetDamageCutAmount(card, isSkillDamage ? Type::SKILL : Type::ALL);
    return std::max(0, GetClippingDamage(card, damageAmount - cut));
}

BattleCardBase& GetDamageReflectionTarget(BattleCardBase& card, bool isSkillDamage) {
    auto const& store = card.SkillApplyInformation;
    if (!store.Has(Ability::ReflectionClass)) return card;
    auto const isForAll = [](const ReflectionInfo& info) { return info.Type == ReflectionInfo::DamageType::ALL; };
    bool const isSent = isSkillDamage || store.AnyInfo<ReflectionInfo>(Ability::ReflectionClass, isForAll) ||
                        store.AnyInfo<ReflectionInfo>(Ability::ReflectionDamageOwner, isForAll);
    return isSent ? card.Opponent().Class() : card;
}

Vfx AfterAddDamage(BattleCardBase& card) {
    Vfx all = card.OnAfterAddDamage();
    card.OnAfterAddDamage.Clear();
    return all;
}

// ---- records
void DamageLife(BattleCardBase& card, int damage) {
    auto& battle = card.GetBattle();
    int const life = card.Life(), maxLife = card.MaxLife();
    card.AddLifeModifier(battle.Make<DamageCardParameterModifier>(battle.Stamp(damage)));
    if (card.IsClass()) battle.context->events.card.OnLifeChange(card, LifeChange::Damage, life, maxLife);
}
int HealLife(BattleCardBase& card, int healAmount) {
    auto& battle = card.GetBattle();
    int const life = card.Life(), maxLife = card.MaxLife();
    card.AddLifeModifier(battle.Make<HealCardParameterModifier>(battle.Stamp(healAmount)));
    if (card.IsClass()) battle.context->events.card.OnLifeChange(card, LifeChange::Heal, life, maxLife);
    return card.Life() - life;
}
void CausedDamageLife(BattleCardBase& card, int damage) {
    card.SkillApplyInformation.Remember().CausedDamageList.Add(card.GetBattle().Stamp(damage));
}
void AddPp(BattleCardBase& leader, int addPp) {
    leader.SkillApplyInformation.Remember().PpAddList.Add(leader.GetBattle().Stamp(addPp));
    leader.GetBattle().context->events.card.OnPpChange(leader, addPp);
}
static void ForgetSkillHeal(BattleCardBase& card) { card.SkillApplyInformation.Remember().SkillHealList.Clear(); }
void AddSkillHealValue(BattleCardBase& card, int healValue) {  // kept until the running skill ends
    card.SkillApplyInformation.Remember().SkillHealList.Add(healValue);
    card.Self().OnEndOneSkillProcess.Once<&ForgetSkillHeal>(card);
}

// ---- common steps after a card's life was lowered
DamageResult BattleCardBase::ApplyDamage(const DamageParam& damage, const DamageOptions& how) {
    auto* const queue = how.queue;
    DamagedCounter.AddDamageCount(Self().IsSelfTurn);
    Sequence all = GetBattle().context->events.card.OnDamageAfter(*this, queue);
    all.Add(OnDamageAfter(queue));
    if (how.reflectCard) all.Add(how.reflectCard->OnReflectionAfter(queue));
    auto& source = *damage.OwnerCard;
    auto& leader = source.Self().Class();
    if (&source != &leader && leader.SkillApplyInformation.Has(Ability::AddDamage)) all.Add(leader.OnGiveDamage(queue));
    all.Add(source.OnGiveDamage(queue));
    return {.Vfx = std::move(all)};
}
HealResult BattleCardBase::ApplyHealing(const HealParam&, SkillProcessor*) { return {}; }
AttackOpponentResult BattleCardBase::AttackOpponent(BattleCardBase&, const DamageParam&, SkillProcessor&, bool) {
    return {};
}
void RegisterWhenDamage(BattleCardBase& card, SkillBase* skill, int defDamage, int fixedDamage, SkillProcessor& queue) {
    if (!card.Skills().ReactsTo({Timing::OnWhenDamageStart})) return;
    Happened event;
    event.DefaultDamage = {skill, defDamage};
    event.FixedDamage = {skill, fixedDamage};
    queue.Register(CreateProcessInfo(card, {Timing::OnWhenDamageStart}, event));
}

// ---- who may attack
bool BattleCardBase::IsCantAttackClass() const {
    if (GetBattle().IsNewReplayBattle) return IsCantAttackClassOnReplay;
    auto const& store = SkillApplyInformation;
    if (Self().Class().IsCantAttackClass() || store.Has(Ability::SkillCantAtkClass) || IsEvolDrunkenness()) return true;
    return IsFirstTurn && store.Has(Ability::Rush) && !store.Has(Ability::Quick);
}
bool BattleCardBase::IsCantAttackClassOnlyEvolDrunkenness() const {
    auto const& store = SkillApplyInformation;
    return !Self().Class().IsCantAttackClass() && !store.Has(Ability::SkillCantAtkClass) && IsEvolDrunkenness() &&
           !store.Has(Ability::Rush);
}
bool BattleCardBase::Attackable() const {
    if (GetBattle().IsNewReplayBattle) return AttackableOnReplay;
    if (AttackableCount >= 1 && !(IsSummonDrunkenness && !IsEvolution) && !IsCantAttack()) return true;
    return SkillApplyInformation.Has(Ability::InfiniteAttack) && !IsSummonDrunkenness && !IsCantAttack();
}

// ---- turns
Vfx BattleCardBase::SetUpInplay() {
    ResetCardParameter(*this);
    IsFirstTurn = true;
    IsOnMove = false;
    AttackableCount = MaxAttackableCount();
    IsSummonDrunkenness = IsOnDraw = true;
    SetAndAddPublishedActiveSkillsCount(NormalSkills);
    SetAndAddPublishedActiveSkillsCount(EvolveSkills);
    return {};
}
static void RegisterTurn(BattleCardBase& card, bool isStart, SkillProcessor& queue) {
    Timing const timing = isStart
                              ? (card.IsSelfTurn() ? Timing::OnSelfTurnStartStart : Timing::OnOpponentTurnStartStart)
                              : (card.IsSelfTurn() ? Timing::OnSelfTurnEndStart : Timing::OnOpponentTurnEndStart);
    if (card.Skills().ReactsTo(timing)) queue.Register(CreateProcessInfo(card, {timing}));
}
Vfx BattleCardBase::TurnStart(SkillProcessor& queue) {
    if (IsInplay()) {
        OnTurnStart();
        AttackableCount = MaxAttackableCount();
        IsFirstTurn = IsSummonDrunkenness = false;
    }
    RegisterTurn(*this, true, queue);
    return {};
}
void OpponentTurnStart(BattleCardBase& card, SkillProcessor& queue) { RegisterTurn(card, true, queue); }
void TurnEndSkillProcess(BattleCardBase& card, SkillProcessor& queue) {
    RegisterTurn(card, false, queue);
    if (card.IsSelfTurn() && card.IsInplay())
        card.IsPreviousTurnAttacked = card.AttackableCount < card.MaxAttackableCount();
    card.ThisTurnSkillActivatedCount = 0;
}
static void ResetDestroyed(BattleCardBase& card) {
    card.IsDestroyedByKiller = card.IsDestroyedBySkill = false;
    auto& death = card.DeathTypeInfo;
    death.DestroyedByKiller = death.MysteriesDestroy = death.WhenDestroy = false;
}
void ResetCardParameter(BattleCardBase& card) {
    ResetDestroyed(card);
    card.CostModifierList.Clear();
    card.OnResetCardParameter();
}
void ResetCardParameterInHand(BattleCardBase& card) { ResetDestroyed(card); }
}  // namespace battle
