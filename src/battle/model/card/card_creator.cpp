#include "battle/model/card/card_creator.h"

#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "battle/model/card/battle_cards.h"
#include "battle/model/side/battle_player_base.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using quivel::CharaType;

template <class Kind, class Of>
static BattleCardBase& MakeCardOf(BattlePlayerBase& side, const CardParameter& parameter, const Of& indexOrSkill) {
    auto& card = side.GetBattle().Make<Kind>(parameter, side, indexOrSkill);
    card.Init();
    return card;
}
template <class Kind>
static BattleCardBase& MakeCardAt(void* place, BattlePlayerBase& side, const CardParameter& parameter, int index) {
    static_assert(sizeof(Kind) == sizeof(BattleCardBase));  // BecomeKnown() builds the card in the hidden card's place
    if (!place) return MakeCardOf<Kind>(side, parameter, index);
    auto& card = *::new (place) Kind(parameter, side, index);
    card.Init();
    return card;
}
static const CardParameter* FindParameter(const Battle& battle, int cardId) {
    auto const* parameter = battle.Master->GetCardParameterFromId(cardId);
    if (!parameter) battle.context->Trace("no card has the id " + std::to_string(cardId));
    return parameter;
}
static BattleCardBase* MakeCard(BattlePlayerBase& side, int cardId, int cardIndex, void* place = nullptr) {
    auto& battle = side.GetBattle();
    auto const* parameter = FindParameter(battle, cardId);
    if (!parameter) return nullptr;
    switch (parameter->CharType) {
        case CharaType::NORMAL:
        case CharaType::EVOLUTION:
            return &MakeCardAt<UnitBattleCard>(place, side, *parameter, cardIndex);
        case CharaType::FIELD:
            return &MakeCardAt<FieldBattleCard>(place, side, *parameter, cardIndex);
        case CharaType::CHANT_FIELD:
            return &MakeCardAt<ChantFieldBattleCard>(place, side, *parameter, cardIndex);
        case CharaType::SPELL:
            return &MakeCardAt<SpellBattleCard>(place, side, *parameter, cardIndex);
        default:
            battle.context->Trace("no card can be made of the id " + std::to_string(cardId));
            return nullptr;
    }
}
BattleCardBase* CreateCard(BattlePlayerBase& side, int cardId, int cardIndex) {
    auto* card = MakeCard(side, cardId, cardIndex);
    if (card) SetupCardEvent(side, *card);
    return card;
}
BattleCardBase* CreateNextIndexCard(BattlePlayerBase& side, int cardId) {
    auto* card = CreateCard(side, cardId, side.cardTotalNum);
    if (card) ++side.cardTotalNum;
    return card;
}
BattleCardBase* CreateSpecialSkillCard(BattlePlayerBase& side, int cardId, const BossRushSpecialSkill& skill) {
    auto const* parameter = FindParameter(side.GetBattle(), cardId);
    return parameter ? &MakeCardOf<SpecialSkillBattleCard>(side, *parameter, skill) : nullptr;
}
int GetBaseCardIdFromCardId(const Battle& battle, int cardId) {
    auto const* parameter = battle.Master->GetCardParameterFromId(cardId);
    return parameter ? parameter->BaseCardId : -1;
}
static const CardParameter& NoCard() {
    static CardParameter const none{.CardId = 0, .CharType = CharaType::CLASS, .Life = 20};
    return none;
}
BattleCardBase& CreateClassCard(BattlePlayerBase& side, int clan) {
    auto& card = side.GetBattle().Make<ClassBattleCardBase>(NoCard(), side, 0);
    card.ClassClan = clan;
    card.Refold();
    return card;
}
BattleCardBase& CreateDummyInstance(Battle& battle) {
    static CardParameter const nobody{.CharType = CharaType::CLASS, .Tribe = {quivel::TribeType::ALL}};
    return battle.Make<NullBattleCard>(nobody, *battle.BattlePlayer, -1);
}

static void CreateSkills(BattleCardBase& card, const Vec<Link<SkillBuildInfo>>& infos, SkillCollectionBase& skills) {
    skills.Clear();
    for (auto& info : infos) skills.Add(CreateSkill(card, info, skills));
    skills.Complete();
}
// Skills that every spell or every amulet with a countdown has.
static SkillBase& BuiltIn(BattleCardBase& card, const SkillDeclaration& declaration) {
    return CreateSkill(card, card.GetBattle().Make<SkillBuildInfo>(&declaration), card.NormalSkills);
}
void InitSkillCollection(BattleCardBase& card) {
    auto& battle = card.GetBattle();
    if (card.NormalSkillBuildInfos.Empty() && card.EvolveSkillBuildInfos.Empty()) {
        auto const& declared = battle.Master->SkillsOf(*card.BaseParameter);
        for (auto const& skill : declared.normalSkillBuildInfos)
            card.NormalSkillBuildInfos.Add(
                battle.Make<SkillBuildInfo>(skill.Declaration, nullptr, &skill.Presentation));
        for (auto const& skill : declared.evolveSkillBuildInfos)
            card.EvolveSkillBuildInfos.Add(
                battle.Make<SkillBuildInfo>(skill.Declaration, nullptr, &skill.Presentation));
    }
    CreateSkills(card, card.NormalSkillBuildInfos, card.NormalSkills);
    CreateSkills(card, card.EvolveSkillBuildInfos, card.EvolveSkills);
    static auto const& charge =
        SkillDeclaration::Of("spell_charge", "when_play", "card_type=spell",
                             "character=me&target=hand_other_self&card_type=all", "add_charge=1", "none");
    static auto const& countdown =
        SkillDeclaration::Of("chant_count_change", "self_turn_start", "{me.inplay_self.count}>0",
                             "character=me&card_type=field&target=self", "gain_chant=1", "none");
    if (card.IsSpell()) card.NormalSkills.FirstAdd(BuiltIn(card, charge));
    if (card.IsChantField()) card.NormalSkills.Add(BuiltIn(card, countdown));
}
void SetupCardEvent(BattlePlayerBase& side, BattleCardBase& card) {
    side.GetBattle().context->events.player.OnSetupCardEvent(side, card);
}

BattleCardBase* GetTransformCard(BattleCardBase& originalCard, int tokenId) {
    auto& battle = originalCard.GetBattle();
    BattleCardBase* card = nullptr;
    for (auto& made : battle.TransformCardList)
        if (made.CardId() == tokenId && made.IsPlayer() == originalCard.IsPlayer()) card = &made;
    if (!card) {
        battle.IsMakingTransformCard = true;
        card = MakeCard(originalCard.Self(), tokenId, tokenId);
        battle.IsMakingTransformCard = false;
        if (!card) return nullptr;
        battle.TransformCardList.Add(*card);
    }
    card->TransformInfo.OriginalCard = originalCard;
    return card;
}
bool UpdateBuildInfoAndSkillCollection(BattleCardBase& card, int cardId, const BecomeOptions& how) {
    auto& battle = card.GetBattle();
    auto const* parameter = battle.Master->GetCardParameterFromId(VersionId(cardId, how.isFoil));
    if (!parameter) parameter = battle.Master->GetCardParameterFromId(cardId);
    if (!parameter) {
        battle.context->Trace("no card can become one of the id " + std::to_string(cardId));
        return false;
    }
    card.UpdateBuildInfoBeforeCardId = card.BaseParameter->NormalCardId;
    card.BaseParameter = parameter;
    card.BaseOffense = parameter->Atk;
    card.BaseLife = parameter->Life;
    if (!how.keepsEvolvedValues) {
        card.EvoAtk = parameter->EvoAtk;
        card.EvoLife = parameter->EvoLife;
    }
    card.NormalSkillBuildInfos.Clear();
    card.EvolveSkillBuildInfos.Clear();
    InitSkillCollection(card);
    card.Refold();
    return true;
}
bool BecomeKnown(BattleCardBase& hidden, int cardId) {
    auto& before = hidden.Snapshot();
    auto& side = before.Self();
    auto* const card = MakeCard(side, cardId, before.Index, &hidden);
    if (!card) return false;
    auto const ownStack = card->SkillApplyInformation.WhiteRitualCount;
    ::new (&card->SkillApplyInformation) SkillApplyInformation(before.SkillApplyInformation);
    card->SkillApplyInformation.WhiteRitualCount = ownStack;
    card->CostModifierList = before.CostModifierList;
    card->BuffInfoList = before.BuffInfoList;
    card->DrawTurn = before.DrawTurn;
    card->IsOnDraw = before.IsOnDraw;
    card->SpellChargeCount = before.SpellChargeCount;
    card->RawSkillActivatedCount = before.RawSkillActivatedCount;
    card->ThisTurnSkillActivatedCount = before.ThisTurnSkillActivatedCount;
    card->OnLoseSkillOneTime = before.OnLoseSkillOneTime;
    card->OnRemoveFromInPlayAfterOneTime = before.OnRemoveFromInPlayAfterOneTime;
    card->OnResetCardParameter = before.OnResetCardParameter;
    card->Refold();
    SetupCardEvent(side, *card);
    return true;
}
bool ReplaceParameterAndSkillOnDeck(BattleCardBase& card, int cardId) {
    if (!UpdateBuildInfoAndSkillCollection(card, cardId)) return false;
    card.UpdateBuildInfoBeforeCardId = -1;
    card.InitSkillApplyInformationOnWhenReturn();
    return true;
}
void ResetChoiceEvolutionCardBuildInfo(BattleCardBase& card) {
    UpdateBuildInfoAndSkillCollection(card, card.BaseParameter->BaseCardId, {.isFoil = card.BaseParameter->IsFoil});
}
}  // namespace battle
