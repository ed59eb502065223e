// Recorded states of cards: modifiers, numbers in texts, and icons.
#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/replay/replay_battle.h"

namespace battle {
// ---- modifiers; unknown types are skipped
template <class Kind, class Modifier>
static Kind& Made(Battle& battle, int value) {
    if constexpr (std::derived_from<Modifier, TurnAndIntValue>)
        return battle.Make<Modifier>(TurnAndIntValue{value, TurnAndIntValue::NONE_TURN, false});
    else
        return battle.Make<Modifier>(value);
}
template <class Kind>
struct ModifierRow {
    int type;
    Kind& (*make)(Battle&, int value);
};
using CardModifiers = ReplayCardModifierType;
static constexpr ModifierRow<ICardOffenseModifier> offenseModifiers[] = {
    {int(CardModifiers::OffenseAddModifier), Made<ICardOffenseModifier, OffenseAddModifier>},
    {int(CardModifiers::OffenseMultiplyModifier), Made<ICardOffenseModifier, OffenseMultiplyModifier>},
    {int(CardModifiers::OffenseSetModifier), Made<ICardOffenseModifier, OffenseSetModifier>},
};
static constexpr ModifierRow<ICardLifeModifier> lifeModifiers[] = {
    {int(CardModifiers::LifeAddModifier), Made<ICardLifeModifier, LifeAddModifier>},
    {int(CardModifiers::LifeMultiplyModifier), Made<ICardLifeModifier, LifeMultiplyModifier>},
    {int(CardModifiers::LifeSetModifier), Made<ICardLifeModifier, LifeSetModifier>},
    {int(CardModifiers::MaxLifeAddModifier), Made<ICardLifeModifier, MaxLifeAddModifier>},
    {int(CardModifiers::MaxLifeSetModifier), Made<ICardLifeModifier, MaxLifeSetModifier>},
    {int(CardModifiers::DamageCardParameterModifier), Made<ICardLifeModifier, DamageCardParameterModifier>},
    {int(CardModifiers::HealCardParameterModifier), Made<ICardLifeModifier, HealCardParameterModifier>},
};
static constexpr ModifierRow<ICardCostModifier> costModifiers[] = {
    {int(ReplayCostModifierType::CostHalfRoundUpModifier),
     [](Battle& battle, int) -> ICardCostModifier& { return battle.Make<CostHalfRoundUpModifier>(); }},
    {int(ReplayCostModifierType::CostHalfRoundDownModifier),
     [](Battle& battle, int) -> ICardCostModifier& { return battle.Make<CostHalfRoundDownModifier>(); }},
    {int(ReplayCostModifierType::CostAddModifier), Made<ICardCostModifier, CostAddModifier>},
    {int(ReplayCostModifierType::CostSetModifier), Made<ICardCostModifier, CostSetModifier>},
};
template <class Kind, std::size_t N, class Add>
static void EachModifier(const ModifierRow<Kind> (&rows)[N], BattleCardBase& card, const Numbers& types,
                         const Numbers& values, Add add) {
    for (std::size_t i = 0; i < types.size(); ++i)
        for (auto const& row : rows)
            if (row.type == types[i]) add(row.make(card.GetBattle(), i < values.size() ? values[i] : 0));
}

void NewReplayBattleMgr::UpdateParameterModifier(Card& card, const CardInfo& info) {
    ClearParameterModifier(card);
    EachModifier(offenseModifiers, card, info.OffenseModifierTypeList, info.OffenseModifierValueList,
                 [&](auto& modifier) { card.AddOffenseModifier(modifier); });
    EachModifier(lifeModifiers, card, info.LifeModifierTypeList, info.LifeModifierValueList,
                 [&](auto& modifier) { card.AddLifeModifier(modifier); });
    card.CostModifierList.Clear();
    EachModifier(costModifiers, card, info.CostModifierTypeList, info.CostModifierValueList,
                 [&](auto& modifier) { card.CostModifierList.Add(modifier); });
}
void NewReplayBattleMgr::UpdateParameterModifierAndCostView(Card& card, const CardInfo& info) {
    UpdateParameterModifier(card, info);
    if (auto* view = FindCardView(card); view && !card.IsClass())
        view->UpdateCost(view->GetUseCostList(card.Cost(), false), true, false, true, false);
}
void NewReplayBattleMgr::UpdateExecutedFixedUseCostIndex(Card& card, const CardInfo& info) {
    card.ExecutedFixedUseCostIndex = info.ExecutedFixedUseCostIndex;
}
void NewReplayBattleMgr::UpdateTroupeFlareAndAeroLanceModifier(Card& card, const CardInfo& info) {
    auto const put = [&](auto SkillMemory::*list, const Numbers& counts) {
        if (counts.empty() && (card.SkillApplyInformation.Memory().*list).Empty()) return;
        auto& modifiers = card.SkillApplyInformation.Remember().*list;
        modifiers.Clear();
        for (int const count : counts) modifiers.Add(card.GetBattle().Make<CountModifier>(CountModifier{count, false}));
    };
    put(&SkillMemory::TroupeFlareCountModifierList, info.TroupeFlareModifierValueList);
    put(&SkillMemory::AeroLanceCountModifierList, info.AeroLanceModifierValueList);
    put(&SkillMemory::SuperAeroLanceCountModifierList, info.SuperAeroLanceModifierValueList);
}

// ---- numbers in card texts
const ReplaySkillDescriptions* NewReplayBattleMgr::RecordedDescriptions(const Card& card) const {
    auto const at = descriptions_.find(&card);
    return at == descriptions_.end() ? nullptr : &at->second;
}
static void Store(std::vector<int>& values, const std::optional<Numbers>& told) {
    if (told) values = *told;
}
void NewReplayBattleMgr::UpdateSkillDescriptionValueList(Card& card, const CardInfo& info) {
    if (!info.SkillDescriptionValueList && !info.EvoSkillDescriptionValueList) return;
    auto& now = descriptions_[&card];
    Store(now.ValueList, info.SkillDescriptionValueList);
    Store(now.EvoValueList, info.EvoSkillDescriptionValueList);
    DetailMgr->UpdateCardDescription();
}
void NewReplayBattleMgr::SetSkillDescriptionValueList(const CardList& cards, const std::vector<CardInfo>& infos) {
    for (auto const& info : infos)
        for (auto& card : cards)
            if (card.Index == info.Index) UpdateSkillDescriptionValueList(card, info);
}
void NewReplayBattleMgr::UpdateBuffDetailSkillDescriptionValueList(Card& card, const CardInfo& info) {
    if (!info.SkillDescriptionValueList && !info.EvoSkillDescriptionValueList) return;
    auto& now = descriptions_[&card];
    Store(now.BuffDetailValueList, info.SkillDescriptionValueList);
    Store(now.BuffDetailEvoValueList, info.EvoSkillDescriptionValueList);
    if (IsShowBuffDetail(card)) DetailMgr->UpdateCardDescription();
}
void NewReplayBattleMgr::UpdateAttachedCardInfo(const std::vector<CardInfo>& infos) {
    for (auto const& info : infos)
        if (auto* card = SideOf(info.IsSelf).Find(info.Index)) UpdateBuffDetailSkillDescriptionValueList(*card, info);
}

// ---- new cards
BattleCardBase& NewReplayBattleMgr::CreateCardAndSetCardTotalNum(Side& side, int cardId, int index) {
    if (index < 1 || index > MAX_CARD_INDEX)
        throw std::runtime_error("the record has an impossible card number: " + std::to_string(index));
    auto* card = CreateCard(side, cardId, index);
    if (!card) throw std::runtime_error("there is no card with the id " + std::to_string(cardId));
    side.cardTotalNum = std::max(side.cardTotalNum, index + 1);
    return *card;
}

// ---- hands and rows
Vfx NewReplayBattleMgr::UpdateHandInfo(const std::vector<CardInfo>& infos, bool isImmediate) {
    std::vector<CardInfo> own;
    for (auto const& info : infos) {
        if (info.IsSelf) own.push_back(info);
        auto* card = SideOf(info.IsSelf).Find(info.Index);
        if (!card || !card->IsInHand()) continue;
        UpdateSkillDescriptionValueList(*card, info);
        UpdateTroupeFlareAndAeroLanceModifier(*card, info);
        if (info.IsSelf) UpdateBuffInfo(*card, info);
    }
    auto const& hand = GetBattle().BattlePlayer->HandCardList;
    if (isImmediate) PlayNow(UpdateHandEffect(hand, own, false));
    return UpdateHandEffect(hand, own, false);  // again after the queued effects, which may have changed the lights
}
Vfx NewReplayBattleMgr::UpdateAllSkillEffect(Card& card, const CardInfo& info) {
    EnumSet<InplaySkillEffect> shown;
    for (int const effect : info.InplaySkillEffectList)
        if (effect >= 0 && effect < int(InplaySkillEffect::Count)) shown.Add(InplaySkillEffect(effect));
    Parallel all = UpdateAllSkillEffectInReplay(card, shown);
    if (auto* view = card.IsClass() ? nullptr : FindCardView(card))
        all.Add(view->BattleCardIconAnimations.UpdateSkillIconInReplay(card, info.InplaySkillEffectList,
                                                                       info.InductionNumber));
    return all;
}
Vfx NewReplayBattleMgr::UpdateInplayInfo(const std::vector<CardInfo>& infos, const InplayUpdate& how) {
    Parallel all;
    for (auto const& info : infos) {
        auto* card = SideOf(info.IsSelf).Find(info.Index);
        if (!card || !card->IsInplay()) continue;
        if (how.updateAttackEffect && !card->IsClass()) {
            card->AttackableOnReplay = info.Attackable;
            card->IsCantAttackClassOnReplay = info.IsCantAttackClass;
            card->AttackableCount = info.AttackableCount;
            if (auto* view = FindCardView(*card))
                all.Add(CardStep(*view, [isHidden = info.ForceHideAttackEffect,
                                         cantAttackClass = how.useRecordAttackEffect && info.IsCantAttackClass,
                                         isSelfTurn = how.isSelfTurn == info.IsSelf](BattleCardView& shown, auto&) {
                    if (isHidden)
                        shown.HideFrameEffect();
                    else
                        shown.InPlayFrameEffect().UpdateCanAttackEffect(cantAttackClass, isSelfTurn);
                }));
        }
        all.Add(UpdateAllSkillEffect(*card, info));
        if (how.onlyEffect) continue;
        UpdateSkillDescriptionValueList(*card, info);
        UpdateBuffInfo(*card, info);
    }
    return all;
}
}  // namespace battle
