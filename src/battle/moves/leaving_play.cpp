// What happens to a card when it leaves the board or the hand.
#include "battle/moves/leaving_play.h"

#include "battle/model/card/card_creator.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/short.h"
#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
static void StampDestroyed(BattleCardBase& card) {
    auto& turn = card.GetBattle().TurnPlayer();
    card.DestroyedTurn = turn.Turn;
    card.IsDestroySelfTurn = turn.IsPlayer;
}

Vfx DestroyInPlay(BattleCardBase& card, SkillProcessor& queue, Vfx lastWords) {
    if (!card.IsDead()) return {};
    Sequence all;
    if (card.IsChoiceEvolutionCard())  // turns back into its original card before it dies
        all.Add(InstantVfx::Create([card = Ptr<BattleCardBase>(card)] {
            auto const& parameter = *card->BaseParameter;
            UpdateBuildInfoAndSkillCollection(*card, parameter.BaseCardId,
                                              {.isFoil = parameter.IsFoil, .keepsEvolvedValues = true});
        }));
    all.Add(card.RemoveFromInPlay());
    Vfx reactions = Events(card).OnDestroy(card, queue);
    if (!card.IsInplay()) {
        card.DeathTypeInfo.WhenDestroy = card.Skills().ReactsTo({Timing::OnWhenDestroyStart});
        all.Add(Creator(card).CreateDestroy(card, card.DeathTypeInfo));
    }
    all.Add(std::move(reactions));
    all.Add(std::move(lastWords));
    StampDestroyed(card);
    return all;
}
Vfx DestroyInHand(BattleCardBase& card, SkillProcessor& queue) {
    StampDestroyed(card);
    Vfx reactions = Events(card).OnDestroy(card, queue);
    Sequence all;
    if (!card.IsInHand()) all.Add(Creator(card).CreateDestroyHand(card, card.DeathTypeInfo));
    all.Add(std::move(reactions));
    return all;
}

// ---- banishing
Vfx BattleCardBase::Banish(SkillProcessor& queue, bool isReturn) {
    Sequence all;
    if (IsChoiceEvolutionCard()) {
        if (isReturn)
            UpdateBuildInfoAndSkillCollection(*this, BaseParameter->BaseCardId, {.isFoil = BaseParameter->IsFoil});
        else
            all.Add(InstantVfx::Create([card = Ptr<BattleCardBase>(*this)] {
                auto const& parameter = *card->BaseParameter;
                UpdateBuildInfoAndSkillCollection(*card, parameter.BaseCardId,
                                                  {.isFoil = parameter.IsFoil, .keepsEvolvedValues = true});
            }));
    }
    all.Add(Events(*this).OnBanish(*this, queue));
    if (!isReturn) all.Add(Creator(*this).CreateBanish(*this, DeathTypeInfo));
    return all;
}
VfxWithLoading BanishInHand(BattleCardBase& card, SkillProcessor& queue) {
    Sequence all = Events(card).OnBanish(card, queue);
    if (!card.IsInHand()) all.Add(Creator(card).CreateBanishHand(card, card.DeathTypeInfo));
    return all;
}
Vfx BanishInDeck(BattleCardBase& card, SkillProcessor& queue) { return Events(card).OnBanish(card, queue); }
void SetBanishedInfo(BattleCardBase& card, BanishPlace place) {
    auto& turn = card.GetBattle().TurnPlayer();
    card.BanishedInfo = {turn.Turn, turn.IsPlayer, place};
}

// ---- joining another card: riding, uniting, fusion
Vfx GetOn(BattleCardBase& card, BattleCardBase& vehicleCard, SkillProcessor& queue) {
    Sequence all = Events(card).OnGetOn(card, queue);
    all.Add(Creator(card).CreateGeton(card, vehicleCard));
    return all;
}
Vfx UniteInPlay(BattleCardBase& card, SkillProcessor& queue, SkillBase* skill) {
    Sequence all = LoseSkill(card, nullptr, nullptr);
    all.Add(AllSkillEffectStop(card));
    all.Add(card.RemoveFromInPlay());
    all.Add(UniteCard(card, queue, skill));
    all.Add(Creator(card).CreateBanish(card, card.DeathTypeInfo));
    return all;
}
VfxWithLoading FusionMaterialized(BattleCardBase& card, SkillProcessor& queue, BattleCardBase& fusionCard) {
    fusionCard.SkillApplyInformation.Remember().FusionIngredients.Add(fusionCard.Self().Turn, card);
    card.DeathTypeInfo.UseFusionIngredient = true;
    Sequence all = Events(card).OnBanish(card, queue);
    all.Add(Creator(card).CreateFusionHand(card, fusionCard));
    return all;
}
Vfx Metamorphose(BattleCardBase& card, SkillProcessor& queue) { return Events(card).OnMetamorphose(card, queue); }

// ---- leaving the board
Vfx BattleCardBase::RemoveFromInPlay() {
    return IsClass() ? Vfx() : GetBattle().context->View(*this).InitializeBattleCardIcon(*this);
}
Vfx RemoveFromInPlayAfter(BattleCardBase& card, SkillProcessor& queue, bool isReturn) {
    Parallel all;
    if (!isReturn) all.Add(AllSkillEffectStop(card));
    all.Add(card.OnRemoveFromInPlayAfterOneTime(isReturn, &queue));
    card.OnRemoveFromInPlayAfterOneTime.Clear();
    all.Add(card.OnLoseSkillOneTime(nullptr, &queue, card));
    card.OnLoseSkillOneTime.Clear();
    return all;
}

// ---- returning to the hand: resets the card
Vfx BattleCardBase::ReturnCard(SkillProcessor& queue) {
    if (IsChoiceEvolutionCard()) ResetChoiceEvolutionCardBuildInfo(*this);
    IsEvolveSkills = false;
    SpellChargeCount = 0;
    SkillApplyInformation.ChantCountModifierList.Clear();
    ForceDeprive(*this, Ability::BuffLife);
    RawSkillActivatedCount = 1;
    ThisTurnSkillActivatedCount = 0;
    Parallel all = Events(*this).OnReturnCard(*this, queue);
    all.Add(OnReturnCard(queue));
    CostModifierList.Clear();
    GetBattle().context->View(*this).UpdateCost();
    BuffInfoList.Clear();
    PlayedCost = LastCost = ExecutedFixedUseCostIndex = UpdateBuildInfoBeforeCardId = -1;
    IsExecutedEarthRite = IsSkillLost = IsReanimate = false;
    DamagedCounter = {};
    GetOffCards.Clear();
    return all;
}
// Resets a card that returns from the cemetery to the board. With its old damage it would die again at once.
void ReviveCard(BattleCardBase& card) {
    if (card.IsChoiceEvolutionCard()) ResetChoiceEvolutionCardBuildInfo(card);
    card.IsEvolveSkills = card.IsSkillLost = false;
    card.DeathTypeInfo = {};
    card.DamagedCounter = {};
    card.BuffInfoList.Clear();
    ResetFlagCardAsDestroyed(card);
    card.InitializeParameterOnWhenReturn();
    if (!card.SkillApplyInformation.Memory().GetOnCards.Empty())
        card.SkillApplyInformation.Remember().GetOnCards.Clear();  // they left it when it died
    card.Refold();
}
void BattleCardBase::InitializeParameterOnWhenReturn() { InitSkillApplyInformationOnWhenReturn(); }
static void KeepIndividualId(SkillCollectionBase& skills, int id) {
    for (auto& skill : skills)
        if (skill.Declaration().IsIndividual) skill.IndividualId = id;
}
// Creates the skills again from the card master, so lost skills come back and given skills disappear.
void BattleCardBase::InitSkillApplyInformationOnWhenReturn() {
    InitializeInformation(*this, true);
    CostModifierList.Clear();
    TransformInfo = {};
    int const normalId = NormalIndividualId != -1 ? NormalIndividualId : GetIndividualId(NormalSkills);
    int const evolutionId = EvolutionIndividualId != -1 ? EvolutionIndividualId : GetIndividualId(EvolveSkills);
    NormalSkillBuildInfos.Clear();
    EvolveSkillBuildInfos.Clear();
    InitSkillCollection(*this);
    KeepIndividualId(NormalSkills, normalId);
    KeepIndividualId(EvolveSkills, evolutionId);
    IsEvolveSkills = false;
    SkillApplyInformation.WhiteRitualCount = GetInitialWhiteRitualStack(*this);  // because its skill is back
}

// ---- records
void SetDestroyedBySkillList(BattleCardBase& card, SkillBase* skill) {
    using enum DestroyedBySkillAbility;
    card.DestroyedBySkillList.Clear();
    if (!skill) return;
    auto const& owner = *skill->OwnerCard;
    bool const isMe = owner.IsPlayer() == card.IsPlayer();
    int const baseCardId = owner.BaseParameter->BaseCardId;
    if (!skill->IsWhenPlaySkill()) {
        card.DestroyedBySkillList.Add(skill->IsWhenDestroySkill() ? WhenDestroy : None, isMe, baseCardId);
        return;
    }
    card.DestroyedBySkillList.Add(WhenPlay, isMe, baseCardId);
    auto const& from = owner.TransformInfo;
    if (!from.OriginalCard || (from.Type != TransformType::Crystallize && from.Type != TransformType::Accelerate))
        return;
    card.DestroyedBySkillList.Add(from.Type == TransformType::Crystallize ? Crystallize : Accelerate, isMe,
                                  from.OriginalCard->BaseParameter->BaseCardId);
}
void FlagCardAsDestroyedByKiller(BattleCardBase& card) {
    card.IsDestroyedByKiller = card.DeathTypeInfo.DestroyedByKiller = true;
}
void ResetFlagCardAsDestroyed(BattleCardBase& card) { card.IsDestroyedByKiller = card.IsDestroyedBySkill = false; }
}  // namespace battle
