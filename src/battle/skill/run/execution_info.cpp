// How the rules decide whether a skill runs, which cards it can target, and which it hits.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using enum ContentKeyword;

// The AI chooses among hidden cards only when the skill runs.
bool ExecutionInfoCreatorBase::IsSkipTargetAiSelect(const SkillBase& skill) const {
    if (skill.OwnerCard->IsPlayer() || !skill.IsUserSelectType() ||
        !(IsKind(skill, SkillKeyword::powerup) || IsKind(skill, SkillKeyword::cost_change)))
        return false;
    auto const inHand = [](auto& piece) {
        return piece.TargetFilter.Is(hand) || piece.TargetFilter.Is(hand_other_self);
    };
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    return inHand(apply) || std::ranges::any_of(apply.ApplyAndFilter, inHand);
}
bool ExecutionInfoCreatorBase::CheckCondition(SkillBase& skill, const SkillConditionCheckerOption& event,
                                              bool isPrePlay, const ConditionLeaveOut& leaveOut) {
    RunningSkill const running(skill, event, isPrePlay);
    auto asked = leaveOut;
    asked.TargetAiSelect = !isPrePlay && IsSkipTargetAiSelect(skill);
    return skill.Declaration().ConditionFilterCollection.Filtering(running.call, asked);
}

CardList ExecutionInfoCreatorBase::GetSelectableCards(SkillBase& skill, const SkillConditionCheckerOption& event,
                                                      bool isSkipForceSelect, const CardList& selectedCards) {
    auto const& owner = *skill.OwnerCard;
    CardList cards;
    if (skill.IsWhenPlaySkill() && owner.IsCantActivateFanfare()) return cards;
    RunningSkill const running(skill, event);
    if (skill.IsChoiceType()) {  // the forms to choose from
        for (int const id : SkillOptionValue::ParseOptionTokenID(skill.GetOption(card_id)))
            cards.Add(skill.GetBattle().context->CreateTransformCard(
                *skill.OwnerCard, VersionId(id, owner.BaseParameter->IsFoil), owner.IsPlayer()));
        auto const isPayable = [&](const BattleCardBase& form) { return form.Cost() <= owner.Self().Pp; };
        if (owner.IsInHand() && HaveChoiceTransformSkill(owner.Skills()) && cards.CountOf(isPayable))
            cards.Keep(isPayable);  // choosing a form costs what that form costs
        return cards;
    }
    cards = skill.Declaration().ApplyFilterCollection.Filtering(running.call);
    for (auto& selected : selectedCards) cards.Remove(selected);
    if (!skill.IsUserSelectType()) return cards;
    cards.Keep([&](const BattleCardBase& card) {
        auto const& store = card.SkillApplyInformation;
        return card.IsPlayer() == owner.IsPlayer() ||
               !(store.CantBeFocusedSkill() || (owner.IsSpell() && store.CantBeFocusedSpell()));
    });
    auto const isForced = [&](const BattleCardBase& card) {
        return card.SkillApplyInformation.Has(Ability::ForceSkillTarget) && card.IsPlayer() != owner.IsPlayer();
    };
    if (!isSkipForceSelect && cards.CountOf(isForced)) cards.Keep(isForced);
    return cards;
}
CardList ExecutionInfoCreatorBase::CalcApplyTargets(SkillBase& skill, const SkillConditionCheckerOption& event, bool) {
    auto const isSelected = [&](const BattleCardBase* card) {
        return std::ranges::any_of(event.SelectedCards, [&](auto& selected) {
            return selected.SelectSkill == &skill && selected.SelectCard && (!card || selected.SelectCard == card);
        });
    };
    if (isSelected(nullptr)) {
        CardList cards = skill.FilteringByTargetFilter(event);
        cards.Keep([&](const BattleCardBase& card) { return isSelected(&card); });
        return cards;
    }
    CardList cards = skill.GetSelectableCards(event);
    RunningSkill const running(skill, event);
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    auto const& select = apply.ApplySelectFilter;
    if (!select) return cards;
    select->Filtering(running.call, cards);
    auto& battle = skill.GetBattle();
    if (!battle.IsNetworkBattle || !select->Is(random_count) || !apply.TargetFilter.Is(hand) ||
        apply.BattlePlayerFilter != BattlePlayerFilter::Opponent)
        return cards;
    // The opponent's client doesn't know which cards in this hand match. So it uses as many random numbers as if all
    // did, and this client must use as many.
    int const all = std::min(select->CalcCount(running.call), skill.Self().Opponent().HandCardList.Count());
    for (int i = cards.Count(); i < all; ++i) battle.StableRandomDouble();
    return cards;
}

// Some skills also hit cards that are immune to skills.
static bool IsForAll(const SkillBase& skill, const CardList& cards) {
    return skill.Traits().isForAll ||
           (skill.IsAllResidentTiming() && cards.Count() == 1 && &cards[0] == skill.OwnerCard.Get());
}
FixedTargets ExecutionInfoCreatorBase::FixedSkillApplyTarget(SkillBase& skill,
                                                             const SkillConditionCheckerOption& event) {
    return NotIndependentCardFiltering(skill, CalcApplyTargets(skill, event, false));
}
FixedTargets ExecutionInfoCreatorBase::NotIndependentCardFiltering(SkillBase& skill, const CardList& cards) {
    FixedTargets fixed;
    bool const isForAll = IsForAll(skill, cards);
    bool const isShown = !IsKind(skill, SkillKeyword::select) && !IsKind(skill, SkillKeyword::copy_skill);
    Sequence shown;
    for (int i = 0; i < cards.Count(); ++i) {
        auto& card = cards[i];
        if (!isForAll && card.SkillApplyInformation.Has(Ability::Independent)) {
            fixed.Immune.emplace_back(i, &card);
            if (isShown) shown.Add(skill.GetBattle().context->VfxCreator(card).CreateHeavenlyAegisOnce(card));
        } else if (skill.IsAllowDestroyTarget() || !card.IsDead()) {
            fixed.Cards.Add(card);
        }
    }
    fixed.Shown = std::move(shown);
    return fixed;
}
}  // namespace battle
