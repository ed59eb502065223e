#include "battle/memory/state_hash.h"

#include "battle/model/battle.h"
#include "battle/model/card/battle_cards.h"
#include "battle/model/side/battle_player_base.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
std::uint64_t StateHash::Of(const Battle& battle) {
    StateHash h;
    battle.Fields(h);
    while (!h.ahead_.empty()) {
        auto const next = h.ahead_.back();
        h.ahead_.pop_back();
        next.walk(next.object, h);
    }
    return h.value_;
}

template <class T>
static void WithKind(const T& object, StateHash& h) {
    h.Mix(std::string_view(typeid(object).name()));
    object.Fields(h);
}
void WalkFields(const BattleCardBase& card, StateHash& h) { WithKind(card, h); }
void WalkFields(const SkillBase& skill, StateHash& h) { WithKind(skill, h); }
void WalkFields(const SkillPreprocessBase& preprocess, StateHash& h) {
    WithKind(preprocess, h);
    h(preprocess.BanId);
}
void WalkFields(const BattlePlayerBase& side, StateHash& h) { side.Fields(h); }
void WalkFields(const SkillBuildInfo& info, StateHash& h) {
    auto const& d = *info.Declaration;
    for (std::string_view text :
         {std::string_view(d.type), std::string_view(d.timing), std::string_view(d.condition),
          std::string_view(d.target), std::string_view(d.option), std::string_view(d.preprocess)})
        h.Mix(text);
    h(info.PreviousSkillOwner);
}

template <class Info, class... Field>
static void Own(const GrantInfo& info, StateHash& h, Field Info::*... fields) {
    h(static_cast<const Info&>(info).*fields...);
}
void WalkFields(const GrantInfo& info, StateHash& h) {
    h(info.Kind, info.OwnerCard, info.Skill, info.DuplicateBanSkillNum);
    switch (info.Kind) {
        case Ability::ShieldAll:
        case Ability::ShieldSkill:
        case Ability::ShieldSpell:
        case Ability::ShieldAttack:
            return Own(info, h, &ShieldInfo::preProcesses);
        case Ability::DamageCut:
            return Own(info, h, &DamageCutInfo::CutAmount, &DamageCutInfo::Type);
        case Ability::DamageMaxClipping:
            return Own(info, h, &DamageClippingInfo::ClippingMax, &DamageClippingInfo::LifeLowerLimit,
                       &DamageClippingInfo::_clippingMaxRange, &DamageClippingInfo::_clippingMinRange,
                       &DamageClippingInfo::IsMaxSelfLife, &DamageClippingInfo::IsMinSelfLife);
        case Ability::ReflectionClass:
        case Ability::ReflectionDamageOwner:
            return Own(info, h, &ReflectionInfo::Target, &ReflectionInfo::Type);
        case Ability::AddDamage:
            return Own(info, h, &DamageModifier::DamageType, &DamageModifier::IsUseClass, &DamageModifier::IsSet,
                       &DamageModifier::OrderCount, &DamageModifier::Damage);
        case Ability::HealModifier:
            return Own(info, h, &HealModifier::OrderCount, &HealModifier::HealAmount, &HealModifier::IsSet,
                       &HealModifier::_isTargetSelfClass);
        case Ability::NotConsumeEp:
            return Own(info, h, &NotConsumeEpModifierInfo::TargetCard, &NotConsumeEpModifierInfo::Tribe,
                       &NotConsumeEpModifierInfo::BaseCardId);
        case Ability::NotBeAttacked:
            return Own(info, h, &NotBeAttackedInfo::Offense);
        case Ability::CantPlay:
            return Own(info, h, &CantPlayCardFilterInfo::CardType, &CantPlayCardFilterInfo::BaseCardId);
        case Ability::AddTarget:
            return Own(info, h, &AddTargetInfo::_conditionFilterText, &AddTargetInfo::_targetFilterText,
                       &AddTargetInfo::_skillTypeText, &AddTargetInfo::_ownerCardtype);
        case Ability::CantEvolution:
            return Own(info, h, &CantEvolutionInfo::Type);
        case Ability::CantSummon:
            return Own(info, h, &CantSummonInfo::DeckSelf);
        case Ability::DecreaseTurnStartPP:
            return Own(info, h, &DecreaseTurnStartPPInfo::Value);
        case Ability::TokenDrawModifier:
            return Own(info, h, &TokenDrawModifier::CardId, &TokenDrawModifier::MultiplyCount);
        case Ability::RepeatSkill:
            return Own(info, h, &RepeatSkillInfo::Timing, &RepeatSkillInfo::Target,
                       &RepeatSkillInfo::IsRemoveReservation);
        default:
            return;
    }
}

// ---- records
// Leaves out fields that only describe the screen, and the life, which follows from the modifiers.
void BattleCardBase::Fields(StateHash& h) const {
    h(CardId(), SelfBattlePlayer, Index, BaseOffense, BaseLife, EvoAtk, EvoLife, UpdateBuildInfoBeforeCardId,
      PlayedTurn, DrawTurn, DestroyedTurn, PlayedCost, LastCost, AttackableCount, SpellChargeCount,
      ExecutedFixedUseCostIndex, NormalIndividualId, EvolutionIndividualId, RawSkillActivatedCount,
      SkillActivatedCountWrapValue, ThisTurnSkillActivatedCount, DamagedCounter);
    h(IsEvolution, IsEvolveSkills, IsFirstTurn, IsSummonDrunkenness, IsPreviousTurnAttacked, IsActionCard, IsTokenLoad,
      IsSkillLost, IsReanimate, IsExecutedEarthRite, IsDestroyedByKiller, IsDestroyedBySkill, IsDestroySelfTurn,
      AlreadyInactiveSkillActivateCountBySimultaneousDestroyedCardList,
      ActiveSkillActivateCountBySimultaneousDestroyedCardList,
      AlreadyInactiveSkillActivateCountBySimultaneousBuffingCards, ActiveSkillActivateCountBySimultaneousBuffingCards);
    h(DeathTypeInfo, BanishedInfo, TransformInfo, MetamorphoseCard, LastDrawOpenCard, DiscardedSkill, ReturnedSkill,
      SkillApplyInformation, NormalSkillBuildInfos, EvolveSkillBuildInfos, NormalSkills, EvolveSkills, BuffInfoList,
      CostModifierList, attackCountinfo, SkillActivationList, DestroyedBySkillList, GetOffCards);
    h(OnLoseSkillOneTime, OnRemoveFromInPlayAfterOneTime, OnDamageAfter, OnGiveDamage, OnReflectionAfter,
      OnBeforeEvolve, OnReturnCard, OnAfterAddDamage, OnResetCardParameter, OnTurnStart);
}
void ClassBattleCardBase::Fields(StateHash& h) const {
    BattleCardBase::Fields(h);
    h(_baseMaxLife, ClassClan, BossRushStartLife);
}
void BattlePlayerBase::Fields(StateHash& h) const {
    h(OpponentBattlePlayer, _class, IsPlayer, IsSelfTurn, NowTurnEvol, IsEpEvolveThisTurn, IsShortageDeck,
      IsShortageDeckLose, Turn, Pp, PpTotal, EpTotal, CurrentEpCount, EvolveWaitTurnCount, extraTurnCount,
      cardTotalNum);
    h(HandCardList, DeckCardList, DeckSkillCardList, ClassAndInPlayCardList, CemeteryList, BanishList,
      FusionIngredientList, NecromanceZoneList, ReservedCardList, UniteList, GetOnList, BlackHole);
    h(ReturnList, InHandCards, HealingCards, SkillSummonedCards, SummonedCards, SkillDiscards, SkillBanishCards,
      OkCardInProcess, LastTargetCardsList, DrewSkillCard, ReturnSkillCard, CardOnPlay, LastInplayWhiteRitualStack);
    h(TurnPlayCards, TurnDrawCards, TurnBurialRiteCards, TurnDrawTokenCardsWithId, TurnNecromanceCount,
      TurnResonanceStartCount);
    h(SelfDiscardList, DiscardedCardList, EvolvedCards, DestroyedWhenDestroyCards, GameDrawCards, GameDrawTokenCards,
      GameAddUpdateDeckCards, GamePlayCards, GameCrystallizedPlayCards, GameLeftCards, GameSuperAeroLanceCards,
      GameInplayMetamorphoseCards, GameBurialRiteCards, GameQuickAttackCards, AddToDeckCardList, GameSummonCards,
      GameTurnPlayCards, GameEnhancePlayCards, GameReturnedCards, GameReanimatedCards, TurnDestroyCards,
      GameSummonMomentTribe, GamePlayMomentTribe, TurnPlayCardCountInfo, TurnEvolveCardCountInfo, TurnWhenHealingCount,
      TurnStartLifeList, GameSkillReturnCardCountList, GameSkillDiscardCountList, GameSkillBuffCountList,
      GameSkillMetamorphoseCountList);
    h(GameNecromanceCount, GameUsedPpCount, UsedEpCount, CumulativeEvolutionCount, RallyCount, DeckBanishCount,
      GameResonanceStartCount, GameUsedWhiteRitualCount, GameSkillDiscardCount, BonusConditionList,
      PredictionCemeteryRandomCards, PredictionDamageRandomCards, PredictionBanishRandomCards, PredictionWarningCards);
    h(OnTurnStartBeforeDraw, OnTurnStartSkillAfter, OnTurnEnd, OnTurnEndSkillAfter, OnAfterSummonCardEvent,
      OnEndOneSkillProcess, StartBattleHandCard, StopBattleHandCard);
}
void SkillBase::Fields(StateHash& h) const {
    h(OwnerCard, BuildInfo, PreprocessList, ConditionCheckerList, BuffInfoContainers, TargetCards, KeyDestroyedCard,
      ReplaceIntData, SkillDrewCards, SelectCount, IndividualId, PublishedActiveSkillCount, AttachedTurn,
      ExecutionBelongInfo, IsAttachedSkill, IsAttachedInplaySkill, IsResidentSkillStart, Used, UsedRandom,
      IsScanConditionOk, SelectCompleteFlag, IsInvoked, IsNotAssignPublishedActiveSkillCount, HasTargetCards,
      OnSkillEnd, OnSkillStopStart);
}
}  // namespace battle
