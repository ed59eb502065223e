/*
 * Fills a simulated card from a real battle card, so that the AI can try out moves on the copy.
 * InitializeFromBattleCardBase takes the common values first, then reads as much more as the
 * card's Kind asks for; the Read functions rely on the type flags and the side set before them.
 * InitializeAIParameter clears the AI's working values and has to come before InitializeTags,
 * which sets some of them again. The last two methods deal with a card that has taken on another
 * card's values, kept in OtherEvolveParameter on top of BaseParameter.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "masterdata/cards/card_parameter.h"

namespace battle::ai {
// The card stores no link to its field, so the field is worked out from the card's pointer alone.
AIVirtualField& AIVirtualCard::SelfField() const { return AIVirtualField::Of(this); }
AIContext& AIVirtualCard::AI() const { return *SelfField().AI; }
std::string_view AIVirtualCardParameter::CardName() const { return Master ? Master->CardName() : "Dummy"; }

// Runs the base attack through the modifiers in list order, each working on the result of the one
// before, and adds the buff last. The sum is made in 64 bits so that it cannot overflow before it
// is bounded. A negative result becomes 0.
static int AttackWith(const SkillApplyInformation& info, int baseAtk, int buff = 0) {
    for (auto const& modifier : info.OffenseModifierList) baseAtk = modifier.CalcOffense(baseAtk);
    return std::max(0, Bounded(std::int64_t(baseAtk) + buff));
}
// Carries the maximum and the life through the modifiers together, and cuts the life to the
// maximum after each step. The buff comes after the last cut, so the result may exceed the cap: a
// life of 5 cut to 3 and buffed by 2 gives 5. Unlike attack, life is not raised to 0 here.
static int LifeWith(const SkillApplyInformation& info, int baseMaxLife, int buff = 0) {
    int cap = baseMaxLife, life = baseMaxLife;
    for (auto const& modifier : info.LifeModifierList) {
        cap = modifier.CalcMaxLife(cap);
        life = std::min(modifier.CalcLife(life), cap);
    }
    return Bounded(std::int64_t(life) + buff);
}

static AIVirtualCardParameter ParameterOf(const BattleCardBase& origin) {
    auto const& master = *origin.BaseParameter;
    auto const& info = origin.SkillApplyInformation;
    AIVirtualCardParameter p;
    p.BaseId = origin.BaseCardId();
    p.Master = &master;
    p.Attack = origin.Atk();
    p.Life = p.DefLife = origin.Life();
    p.DefaultAttack = master.Atk;
    p.DefaultLife = master.Life;
    p.MaxLife = origin.MaxLife();
    p.LastLife = origin.LastLife();
    // Cards other than units keep 0 for the evolution gains and attack counts, so IsAttacked is
    // false for them while AttackableCount is 0 too.
    if (!origin.IsUnit()) return p;
    // The gain is the difference between two full calculations, because modifiers can change it.
    // With 2 printed attack, 4 when evolved and a modifier of -3, the results are 0 and 1, so
    // evolving gives 1 and not 2.
    p.EvoAttackPlus = AttackWith(info, master.EvoAtk) - AttackWith(info, master.Atk);
    p.EvoLifePlus = LifeWith(info, master.EvoLife) - LifeWith(info, master.Life);
    p.MaxAttackableCount = p.DefaultMaxAttackableCount = std::int16_t(origin.MaxAttackableCount());
    return p;
}

void AIVirtualCard::InitializeFromBattleCardBaseBasic(BattleCardBase& origin) {
    BaseCard = &origin;
    BaseCost = origin.BaseCost();
    Clan = std::int8_t(origin.Clan());
    IsUnit = origin.IsUnit();
    IsSpell = origin.IsSpell();
    IsAmulet = origin.IsField();
    IsCountdownAmulet = origin.IsChantField();
    IsLeader = origin.IsClass();
    IsRecoveredAttackableCount = false;
    BaseParameter = ParameterOf(origin);
    // Without this link CardParameter() returns BaseParameter, so the values just read are the
    // current ones.
    OtherEvolveParameter = nullptr;
    // Has to follow the assignment of BaseParameter, which would overwrite the id. Only BaseId is
    // replaced; Master still points to the real card's data, so the name does not change with it.
    if (int const id = SelfField().GetReferenceId(origin.CardId()); id >= 1) BaseParameter.BaseId = id;
}

static void ReadAbilities(AIVirtualCard& card, const BattleCardBase& origin) {
    auto const& info = origin.SkillApplyInformation;
    card.IsSkillCantAttackClass = info.Has(Ability::SkillCantAtkClass);
    card.IsSkillCantAttackUnit = info.Has(Ability::SkillCantAtkUnit);
    card.IsSkillCantAtkUnitNotHasGuard = info.Has(Ability::SkillCantAtkUnitNotHasGuard);
    card.IsCantAttackAll = info.IsSkillCantAtkAll();
    card.IsSkillCantUnderAnyAttack = info.Has(Ability::NotBeAttacked);
    // Uses the flag set on the line above, so the order matters. Either ability alone is enough.
    card._isCantUnderAttack = info.Has(Ability::Sneak) || card.IsSkillCantUnderAnyAttack;
    card.IsIgnoreGuard = info.Has(Ability::IgnoreGuard);
    card.IsQuick = info.Has(Ability::Quick);
    if (card.IsUnit) {
        card.IsEvolution = origin.IsEvolution;
        card.IsPreviousTurnAttacked = origin.IsPreviousTurnAttacked;
        card.IsSneak = info.Has(Ability::Sneak);
        card.IsKiller = info.Has(Ability::Killer);
        card.IsDrain = info.Has(Ability::Drain);
        card.IsRush = info.Has(Ability::Rush);
        card.IsGuard = info.Has(Ability::Guard);
        card.AttackableCount = std::int16_t(origin.AttackableCount);
        card.BuffCount = std::int16_t(info.Count(Ability::Buff));
        // Only the turn and its side are recorded for real buffs, with zeros for the rest. Their
        // effect is already in the values read from the real card.
        for (auto const& buff : info.Memory().TurnBuffCountList)
            card.BuffRecorderCollection.Add(buff.Turn, 0, 0, buff.IsSelfTurn == card.IsPlayer);
    }
    card.IsIndestructible = info.Has(Ability::Indestructible);
    card.IsIndependent = info.Has(Ability::Independent);
    card.IsUntouchable = info.Has(Ability::Untouchable);
    card.IsForceTargeting = info.Has(Ability::ForceSkillTarget);
    // Only a ban whose Type has the lowest bit set counts: 1 and 3 do, 2 does not.
    card.IsDebuffCantEvolve =
        info.AnyInfo<CantEvolutionInfo>(Ability::CantEvolution, [](auto const& ban) { return ban.Type & 1; });
    // These are counts and not flags, because the Give and Deprive methods step them up and down.
    // With two sources, losing one leaves the effect in place.
    card._banishByDestroyCount = std::int16_t(info.Count(Ability::BanishByDestroy));
    card._destroyByBanishCount = std::int16_t(info.Count(Ability::DestroyByBanish));
    card._bounceByBanishCount = std::int16_t(info.Count(Ability::ReturnByBanish));
}
static void ReadCounters(AIVirtualCard& card, BattleCardBase& origin) {
    auto const& info = origin.SkillApplyInformation;
    card.HasSpellboost = origin.HasSpellCharge();
    // Spellboost() raises only SpellboostCount, so RealSpellboostCount still holds the number read
    // from the battle.
    card.SpellboostCount = card.RealSpellboostCount = std::int16_t(origin.SpellChargeCount);
    card.WhiteRitualCount = card._originalWhiteRitualCount = std::int16_t(card.IsAmulet ? info.WhiteRitualCount : 0);
    card.IsStackWhiteRitual = origin.HasSkillStackWhiteRitual();
    if (card.IsCountdownAmulet) card.ChantCount = std::int16_t(origin.ChantCount());
    if (!card.IsAmulet) {
        card.SelfTurnDamagedCount = std::int16_t(origin.DamagedCounter.SelfTurnDamage);
        card.OpponentTurnDamagedCount = std::int16_t(origin.DamagedCounter.OpponentTurnDamage);
        // Adds 1 for each life modifier that is a heal, whatever amount it healed.
        for (auto const& modifier : info.LifeModifierList) card.HealCount += modifier.AsHeal() != nullptr;
    }
    // The assignment in the condition is intended: it stores the flag, and the count is read only
    // if the flag is true.
    if ((card.HasTroupeFlare = origin.HasTroupeFlare()))
        card.TroupeFlareCount = std::int16_t(origin.TroupeFlareCount());
    if ((card.HasAeroLance = origin.HasAeroLance())) card.AeroLanceCount = std::int16_t(origin.AeroLanceCount());
    if ((card.HasSuperAeroLance = origin.HasSuperAeroLance()))
        card.SuperAeroLanceCount = std::int16_t(origin.SuperAeroLanceCount());
    for (auto const& rider : info.Memory().GetOnCards) card._getOnCardList.Add(rider.CardId());
}
// Makes a card in this field for each ingredient, since links may not leave the arena. Ingredients
// whose real card is gone are skipped.
static void ReadFusion(AIVirtualCard& card, BattleCardBase& origin) {
    for (auto const& ingredient : origin.SkillApplyInformation.Memory().FusionIngredients)
        if (auto* fused = ingredient.Card.Get())
            card.FusionIngredients.Add(card.SelfField().MakeCard(*fused), ingredient.FusionTurn);
}
static void ReadWhole(AIVirtualCard& card, BattleCardBase& origin) {
    auto const& side = origin.Self();
    card.IsDead = origin.IsDead() && (origin.IsClass() || !origin.IsInplay());  // dead cards in play still count
    // Looks for the card's index among those that its own side summoned by skill.
    for (auto const& summoned : side.SkillSummonedCards) card.IsSkillSummoned |= summoned.Index == origin.Index;
    card.PlayedCost = origin.PlayedCost;
    card.IsOnField = origin.IsInplay();
    card.IsInHand = origin.IsInHand();
    card.IsSelfTurn = side.IsSelfTurn;
    card.IsFirstTurn = origin.IsFirstTurn;
    card.IsSummonDrunkenness = origin.IsSummonDrunkenness;
    card.IsNotConsumeEp = side.CheckNotConsumeEpCard(origin);
    card.DestroyedTurn = std::int16_t(origin.DestroyedTurn);
    card.HasAnySkill = origin.HasAnySkill();
    card.HasSkillNecromance = origin.HasSkillNecromance();
    card.IsSkillLost = origin.IsSkillLost;
    card.IsLastword = origin.HasSkillWhenDestroy();
    card.IsFusionable = origin.IsFusionable();
    // The comparison turns the side of the turn into "was it the owner's turn". For an enemy card
    // banished in an enemy turn both sides are false, which gives true. IsPlayer must therefore be
    // set already.
    card.BanishedInfo = {std::int16_t(origin.BanishedInfo.Turn), origin.BanishedInfo.IsSelfTurn == card.IsPlayer,
                         origin.BanishedInfo.Place};
    ReadAbilities(card, origin);
    ReadCounters(card, origin);
    ReadFusion(card, origin);
    // The earlier card gets the BeforeTransform kind, which reads fusion but no transformation, so
    // the chain ends after one step.
    if (auto const& before = origin.TransformInfo; before.OriginalCard && before.Type != TransformType::Metamorphose)
        card.BeforeTransformCard = card.SelfField().MakeCard(*before.OriginalCard, AIVirtualCardKind::BeforeTransform);
}

// Kind must be set before the call, because it selects what is read. IsAlly is not set here.
void AIVirtualCard::InitializeFromBattleCardBase(BattleCardBase& origin) {
    using enum AIVirtualCardKind;
    InitializeFromBattleCardBaseBasic(origin);
    IsPlayer = origin.IsPlayer();
    // A summoned card keeps the index and costs that it already has; only BaseCost was read from
    // the real card.
    if (Kind != Summoned) {
        CardIndex = Kind == Choice ? origin.BaseCardId() : origin.Index;  // options have no index in the battle
        Cost = RealCost = origin.Cost();
    }
    if (Kind != Discarded)
        for (int const tribe : origin.Tribe()) AppendTribe(tribe);
    switch (Kind) {
        case Full:
            ReadWhole(*this, origin);
            break;
        case EnemyHand:
        case BeforeTransform:
            ReadFusion(*this, origin);
            break;
        case Summoned:
            IsSpell = IsLeader = false;
            break;
        case Discarded:
            IsLeader = false;
            IsSelfTurn = origin.IsSelfTurn();
            DestroyedTurn = std::int16_t(origin.DestroyedTurn);
            break;
        case Choice:
        case Deck:
            break;
    }
}

// IsNotAttackYet depends on IsAmulet, so the real card must have been read first.
void AIVirtualCard::InitializeAIParameter() {
    IsUseEvo = IsRobbedLastword = IsDestroyWhenAttack = IsMetamorphosed = HasAfterAttackHeal = false;
    IsNotAttackYet = !IsAmulet;
    Value = DefaultValue = 0;
    AttackByLifeCount = 0;
    TempAtkBuff = TempLifeBuff = 0;
    ChildrenIndexList.Clear();
}

void AIVirtualCard::InitializeTags(const AIParamQuery& query, const AIAttachedTagCollection* attached,
                                   const AIRemovedTagCollection* removed) {
    // A card in the enemy's hand gets only its own tags: AIData stays unset, and the attached and
    // removed records are ignored.
    if (Kind == AIVirtualCardKind::EnemyHand) {
        Tags.InitTags(*this, query);
        return;
    }
    AIData = query.SearchAICardData(*this);
    if (!IsAmulet) {
        IsRobbedLastword = !IsSkillLost && BaseCard && query.IsRobbedLastword(*BaseCard);
        IsDestroyWhenAttack = !IsSkillLost && BaseCard && query.IsDestroyBeforeAttack(*BaseCard);
    }
    // A card that lost its skills gets no tags of its own, but the attached ones below are still
    // added.
    if (!IsSkillLost) Tags.InitTags(*this, query);
    HasAfterAttackHeal = !IsAmulet && !IsSkillLost && Tags.HasTag(AIPlayTagType::AfterAttackHeal);
    // Compares side and index, because records outlive the card that they were made for.
    auto const isMine = [&](const AICardName& card) { return card.IsAlly == IsAlly && card.CardIndex == CardIndex; };
    if (attached)
        for (auto const& info : attached->AllList)
            if (isMine(info.Receiver)) Tags.AttachTag(info, *this, nullptr);
    // Runs after the attaching, so that a removal can also find a tag that was attached above.
    if (removed)
        for (auto const& info : removed->AllList)
            if (isMine(info.Card)) Tags.RemoveOneTagWithUpdatingFieldCardList(*this, *info.Tag);
}

// The printed values come from `origin`, the modifiers from `baseParamCard`. All faults are
// checked before anything changes, so false means that the card is as it was. BaseParameter is
// left alone, so Name() and IsSameCard still go by the old id.
bool AIVirtualCard::CreateOtherEvolveParameterFromBattleCardBase(BattleCardBase* origin, BattleCardBase* baseParamCard,
                                                                 AISituationInfo* situation) {
    char const* const fault = !origin                ? "CreateOtherEvolvedCardParam() error!! param origin card is null"
                              : !baseParamCard       ? "CreateOtherEvolvedCardParam() error!! new param card is null!"
                              : OtherEvolveParameter ? "SetOtherEvolvedCardParam() error!! exist param data already!"
                                                     : nullptr;
    if (fault) {
        LogError(fault);
        return false;
    }
    // Buffs given in the simulation are in no real card's modifier list, so they are summed here
    // and added on top.
    int atkBuff = 0, lifeBuff = 0;
    for (auto const& buff : BuffRecorderCollection)
        atkBuff += buff.SimulateAtkBuffValue, lifeBuff += buff.SimulateLifeBuffValue;
    auto const& master = *origin->BaseParameter;
    auto const& info = baseParamCard->SkillApplyInformation;
    auto& p = Arena::MakeBeside<AIVirtualCardParameter>(this);
    p.BaseId = origin->CardId();
    p.Master = &master;
    p.Attack = AttackWith(info, master.Atk, atkBuff);
    p.Life = p.DefLife = LifeWith(info, master.Life, lifeBuff);
    p.DefaultAttack = master.Atk;
    p.DefaultLife = master.Life;
    p.MaxLife = lifeBuff + origin->MaxLife();
    p.LastLife = lifeBuff + baseParamCard->LastLife();
    if (origin->IsUnit()) {
        // The buff is in both terms and cancels out: with 3 printed attack, 5 when evolved, a buff
        // of 2 and no modifiers, 7 - 5 leaves a gain of 2.
        p.EvoAttackPlus = AttackWith(info, master.EvoAtk, atkBuff) - p.Attack;
        p.EvoLifePlus = LifeWith(info, master.EvoLife, lifeBuff) - p.Life;
        p.MaxAttackableCount = p.DefaultMaxAttackableCount = std::int16_t(origin->MaxAttackableCount());
    }
    // Linked before the tags are rebuilt, so that BaseId() already gives the new card's id.
    OtherEvolveParameter = p;
    // Takes the tags of the new card, and keeps tags that others attached.
    AIAttachedTagCollection kept;
    // Copied first, because the next call takes these tags off the card.
    kept.AllList.assign(Tags.AttachedTags().begin(), Tags.AttachedTags().end());
    Tags.RemoveAllTagWithUpdatingFieldCardList(*this, situation);
    InitializeTags(AI().ParamQuery, &kept, &AI().RemovedTagCollection);
    return true;
}
// The card has another card's values. The battle no longer knows its original values, so they come from `source`.
void AIVirtualCard::SetOtherEvolveParameterFrom(const AIVirtualCard& source) {
    auto const* other = source.OtherEvolveParameter.Get();
    if (!other || other->BaseId != BaseId()) return;  // it has changed into another card since then
    // The values just read from the battle belong to the new card, so they must move to
    // OtherEvolveParameter before BaseParameter is overwritten. If the battle shows id 20 and
    // `source` holds 10 with 20 on top, this card also ends with 10 and 20.
    if (!OtherEvolveParameter) OtherEvolveParameter = Arena::MakeBeside<AIVirtualCardParameter>(this, BaseParameter);
    BaseParameter = source.BaseParameter;
}
}  // namespace battle::ai
