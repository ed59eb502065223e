#include <algorithm>
#include <ranges>

#include "battle/rule_types.h"

namespace battle {
using enum ContentKeyword;

// ---- questions about its texts
static bool IsUserSelect(const SkillDeclaration& skill) {
    auto const& select = skill.ApplyFilterCollection.ApplySelectFilter;
    return select && select->Is(select_count);
}
bool SkillBase::IsUserSelectType() const {
    return IsUserSelect(Declaration()) || Declaration().Keyword == SkillKeyword::select;
}
bool SkillBase::IsEmptyHandedUserSelectType() const {
    return IsUserSelect(Declaration()) && Declaration().ApplyFilterCollection.ApplySelectFilter->IsEmptyHanded;
}
bool SkillBase::IsBurialRite() const { return Declaration().FindPreprocess(burial_rite) != nullptr; }
bool SkillBase::IsDeckSelfSkill() const {
    return Declaration().ConditionFilterCollection.TargetFilter.Is(deck_self) ||
           Declaration().ApplyFilterCollection.TargetFilter.Is(deck_self);
}
bool SkillBase::IsHaveLastTarget() const {  // the opponent's client must know them, too
    auto const& apply = Declaration().ApplyFilterCollection;
    return GetBattle().IsNetworkBattle &&
           (apply.TargetFilter.Is(last_target) ||
            std::ranges::any_of(apply.ApplyAndFilter, [](auto& piece) { return piece.TargetFilter.Is(last_target); }));
}
// Enhance: a skill that runs on play if the player pays more.
bool SkillBase::IsEnhance() const {
    if (!IsWhenPlaySkill()) return false;
    for (auto const& checker : Declaration().ConditionFilterCollection.ConditionCheckerFilterList) {
        if (!checker.Is(pp_count) || (checker.Op != CompareOp::GreaterEqual && checker.Op != CompareOp::Greater))
            continue;
        return OwnerCard->NormalSkills.Any([&](const SkillBase& skill) {
            return std::ranges::any_of(skill.Declaration().ConditionFilterCollection.ConditionCheckerFilterList,
                                       [&](auto& c) { return c.Is(pp_count) && c.Number == checker.Number; });
        });
    }
    return false;
}

// Creates copies of the most expensive destroyed card.
bool SkillBase::IsReanimate() const {
    if (!IsKind(*this, SkillKeyword::summon_token)) return false;
    auto const& apply = Declaration().ApplyFilterCollection;
    for (auto const& filter : apply.CardFilterList)
        if (filter.Is(cost)) return filter.Op == CompareOp::NearestUpTo && apply.TargetFilter.Is(destroyed_card_list);
    return false;
}

// ---- more questions about its texts
bool SkillBase::IsContainSelfFilter() const {
    return AnyTargetFilter(Declaration(), [](auto& filter) { return filter.Is(self) || filter.Is(hand_self); });
}
bool SkillBase::IsTargetInHand() const {
    if (AnyTargetFilter(Declaration(), [](auto& filter) {
            return filter.Is(hand) || filter.Is(hand_other_self) || filter.Is(skill_drew_card);
        }))
        return true;
    auto const players = battle::Filtering(Declaration().ApplyFilterCollection.BattlePlayerFilter, Self());
    return AnyTargetFilter(Declaration(), [&](auto& filter) {
        return filter.IsLastTarget() && std::ranges::any_of(players, [&](auto* side) {
                   return side->GetLastTargetCardsList(filter.Number).CountOf([&](const BattleCardBase& card) {
                       return side->HandCardList.Find(card.Index) != nullptr;
                   });
               });
    });
}
CardList SkillBase::GetDrewCardInHand() const {
    CardList cards = SkillDrewCards;
    cards.Keep([&](const BattleCardBase& card) { return Self().HandCardList.Find(card.Index) != nullptr; });
    return cards;
}
bool SkillBase::IsTargetInOpponentHand() const {  // from this client's point of view
    return Declaration().ApplyFilterCollection.BattlePlayerFilter ==
               (OwnerCard->IsPlayer() ? BattlePlayerFilter::Opponent : BattlePlayerFilter::Self) &&
           IsTargetInHand();
}
bool SkillBase::IsTargetChoiceSelectSkill() const {
    if (Declaration().ApplyFilterCollection.TargetFilter.Is(chosen_cards)) return true;
    auto const& skills = OwnerCard->Skills();
    return skills.Any([](const SkillBase& s) {
        return IsKind(s, SkillKeyword::generic_value_modifier) &&
               s.GetOption(set).find("last_target_id") != std::string_view::npos;
    }) && skills.Any([](const SkillBase& s) { return s.IsChoiceType(); });
}
static bool ComparesLastTarget(const SkillDeclaration& skill) {
    return std::ranges::any_of(skill.ConditionFilterCollection.VariableCompareFilter,
                               [](auto& compare) { return compare.Lhs.find("last_target") != std::string::npos; });
}
bool SkillBase::IsCheckLastTarget() const {
    return Declaration().ConditionFilterCollection.TargetFilter.IsLastTarget() || ComparesLastTarget(Declaration());
}
bool SkillBase::IsLastTargetDiscardOrBanishSkill(const SkillConditionCheckerOption& event,
                                                 bool isOnlyCheckBanish) const {
    if (!ComparesLastTarget(Declaration()) || !event.ProcessSkillList) return false;
    for (auto at = event.ProcessSkillList->rbegin(); at != event.ProcessSkillList->rend(); ++at) {
        auto const* started = *at;
        auto const& apply = started->Declaration().ApplyFilterCollection;
        if (!started->IsUserSelectType() || apply.TargetFilter.IsLastTarget() ||
            (apply.BattlePlayerFilter != BattlePlayerFilter::Self &&
             apply.BattlePlayerFilter != BattlePlayerFilter::Both))
            continue;
        return IsKind(*started, SkillKeyword::banish) ||
               (!isOnlyCheckBanish && IsKind(*started, SkillKeyword::discard));
    }
    return false;
}
bool SkillBase::IsReferencePreviousSkill() const {
    auto const* master = GetBattle().Master;
    return std::ranges::any_of(Declaration().checkTargetKeywords,
                               [&](auto& word) { return master->IsWhenPlayEffectKeyword(word); });
}
int SkillBase::GetSkillSelectCount() {
    if (IsChoiceType()) return GetNumberOfCardsToSelect(*this);
    if (IsBurialRite() && !IsUserSelectType()) return 1;
    if (IsUserSelect(Declaration())) return Declaration().ApplyFilterCollection.ApplySelectFilter->CalcCount(Call());
    return Declaration().Keyword == SkillKeyword::select;
}

// ---- conditions and targets, as far as the rules decide them
RunningSkill::RunningSkill(SkillBase& skill, const SkillConditionCheckerOption& event, bool isPrePlay)
    : call(skill, event, isPrePlay), battle_(skill.GetBattle()), before_(battle_.Running) {
    battle_.Running = &call;
}
RunningSkill::~RunningSkill() { battle_.Running = before_; }

bool SkillBase::CheckCondition(const SkillConditionCheckerOption& event, bool isPrePlay) {
    if (IsWhenPlaySkill() && OwnerCard->IsCantActivateFanfare()) return false;
    try {
        if (!GetBattle().context->Execution().CheckCondition(*this, event, isPrePlay, {})) return false;
    } catch (const std::exception& fault) {
        LogFault(fault);
        return false;
    }
    if (isPrePlay) return true;
    auto const& side = Self();
    auto const& card = *OwnerCard;
    if (side.ClassAndInPlayCardList.Has(card))
        ExecutionBelongInfo.Add(Belongs::Field);
    else if (side.HandCardList.Has(card))
        ExecutionBelongInfo.Add(Belongs::Hand);
    else if (side.DeckCardList.Has(card))
        ExecutionBelongInfo.Add(Belongs::Deck);
    else if (side.CemeteryList.Has(card) || side.BanishList.Has(card) || side.NecromanceZoneList.Has(card))
        ExecutionBelongInfo.Add(Belongs::Destroy);
    else if (side.FusionIngredientList.Has(card))
        ExecutionBelongInfo.Add(Belongs::FusionIngredient);
    if (card.IsSpell()) ExecutionBelongInfo.Add(Belongs::Spell);
    return true;
}
bool SkillBase::CheckConditionWithoutBurialRite(const SkillConditionCheckerOption& event, bool isPrePlay) {
    return IsBurialRite() &&
           GetBattle().context->Execution().CheckCondition(*this, event, isPrePlay, {.BurialRite = true});
}
bool SkillBase::CheckConditionWithoutChosenCard(const SkillConditionCheckerOption& event, bool isPrePlay) {
    return GetBattle().context->Execution().CheckCondition(*this, event, isPrePlay, {.ChosenCard = true});
}
// Decides whether a card in the hand glows. If the skill needs a target in the hand, there must be one.
bool SkillBase::VisualCheckCondition(const SkillConditionCheckerOption& event, bool isPrePlay) {
    if (IsWhenPlaySkill() && OwnerCard->IsCantActivateFanfare()) return false;
    auto const& target = Declaration().ApplyFilterCollection.TargetFilter;
    if ((target.Is(hand) || target.Is(hand_other_self)) && IsUserSelectType() && GetSelectableCards(event).Empty())
        return false;
    RunningSkill const running(*this, event, isPrePlay);  // uses this client's data, even if another client decides
    return Declaration().ConditionFilterCollection.Filtering(running.call);
}
void SkillBase::SetScanCondition(const SkillConditionCheckerOption& event, bool isPrePlay) {
    IsScanConditionOk = GetBattle().context->Execution().CheckScanCondition(*this, event, isPrePlay);
}
CardList SkillBase::GetSelectableCards(const SkillConditionCheckerOption& event, bool isSkipForceSelect,
                                       const CardList& selectedCards) {
    try {
        return GetBattle().context->Execution().GetSelectableCards(*this, event, isSkipForceSelect, selectedCards);
    } catch (const std::exception& fault) {
        LogFault(fault);
        return {};
    }
}
CardList SkillBase::CalcApplyTargets(const SkillConditionCheckerOption& event, bool isCheckInHand) {
    return GetBattle().context->Execution().CalcApplyTargets(*this, event, isCheckInHand);
}
CardList SkillBase::FilteringByTargetFilter(const SkillConditionCheckerOption& event) {
    RunningSkill const running(*this, event);
    CardList found;
    auto const collect = [&](const ApplySkillTargetFilterCollection& piece) {
        if (!piece.TargetFilter) return;
        CardList cards;
        piece.TargetFilter.Filtering(running.call, battle::Filtering(piece.BattlePlayerFilter, Self()), cards);
        for (auto& card : cards) found.AddDistinct(card);
    };
    auto const& apply = Declaration().ApplyFilterCollection;
    if (apply.ApplyAndFilter.empty()) collect(apply);
    for (auto const& piece : apply.ApplyAndFilter) collect(piece);
    return found;
}
}  // namespace battle
