// Sorts what the player selected into what skills read: the card that enters play, chosen card ids, cards for burial
// rites, and each skill's targets. The selection lists them in this order.
#include <algorithm>

#include "battle/flow/action_processor.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/short.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {

struct Preparation {
    Happened& option;
    const std::vector<int>& chosenIds;
    CardList selected;
    Sequence shown;

    // Replaces the card with the form in which it is played.
    void SwapTransformCard(BattleCardBase& original, int cardId, TransformType type) {
        auto* card = CreateCard(original.Self(), cardId, original.Index);
        if (!card) return;
        bool const isMutation = type != TransformType::Choice;
        auto& context = *original.GetBattle().context;
        Vfx swap = context.VfxCreator(*card).CreateTransform(original, *card, isMutation);
        if (isMutation)
            shown.Add(std::move(swap));
        else
            context.PlayNow(std::move(swap));
        card->IsOnDraw = false;
        original.MetamorphoseCard = card;
        card->TransformInfo.OriginalCard = original;
        card->TransformInfo.Type = type;
        option.PlayedCard = option.SummonedCard = card;
        for (auto* skill : GetSelectTypeSkill(*card))
            if (Is(*skill, SkillKeyword::choice)) {
                SetupChoiceCard(*card, *skill, false);
                break;
            }
        context.events.action.OnTransform(original, cardId, !isMutation);
    }

    // Returns how many cards the choice takes. At least one, otherwise the next skills would never get their targets.
    int SetupChoiceCard(BattleCardBase& card, SkillBase& choice, bool isChoiceTransform) {
        if (!option.PlayedCard) option.PlayedCard = &card;
        auto const& filter = choice.Declaration().ApplyFilterCollection.ApplySelectFilter;
        int const count = filter && filter->Is(ContentKeyword::choice_count)
                              ? std::max(1, filter->CalcCount(SkillFilterVariable(choice, option)))
                              : 1;
        int chosen = -1;
        if (!chosenIds.empty()) {
            option.ChosenCards.insert(option.ChosenCards.end(), chosenIds.begin(), chosenIds.end());
            chosen = chosenIds.back();
        } else {
            // Removing a card moves the next ones forward, so every second one is taken. That's the rule.
            for (int i = 0; i < selected.Count() && i < count; ++i) {
                chosen = selected[i].CardId();
                option.ChosenCards.push_back(chosen);
                if (isChoiceTransform) selected.RemoveAt(i);
            }
        }
        if (chosen >= 0 && isChoiceTransform) SwapTransformCard(card, chosen, TransformType::Choice);
        return count;
    }

    // A skill without possible targets asked the player nothing, so it takes nothing from the selection.
    void TakeTargets(SkillBase& skill, int& cursor) {
        int count = std::max(1, skill.GetSkillSelectCount());
        if (auto const told = count > 1 ? skill.GetBattle().context->ReportedTargetCount(skill) : std::nullopt)
            count = *told;
        else
            count = std::min(count, skill.GetSelectableCards(NothingHappened, true).Count());
        for (; count > 0 && cursor < selected.Count(); --count)
            option.SelectedCards.push_back({&selected[cursor++], &skill});
    }
};
}  // namespace

Vfx ActionProcessor::SetSkillConditionCheckeroptionSelectCards(BattleCardBase& card, Happened& option,
                                                               const CardList& selectedCards, bool isEvolve,
                                                               const std::vector<int>& selectChoiceId, bool isFusion) {
    Preparation prepare{option, selectChoiceId, selectedCards, {}};
    auto& skills = isEvolve ? card.EvolveSkills : card.Skills();
    auto& events = card.GetBattle().context->events.action;
    bool isChoiceTransform = false;
    for (int i = 1; !isFusion && i < skills.Count(); ++i) {
        auto &skill = skills[i], &before = skills[i - 1];
        if (!Is(skill, SkillKeyword::transform)) continue;
        int const price = Is(before, SkillKeyword::pp_fixeduse) ? before.FixedUsePP() : -1, cost = card.Cost();
        bool const isOnlyPrice = price >= 0 && price < cost && card.Self().Pp >= price && card.Self().Pp < cost;
        if (isOnlyPrice && skill.TransformId() != -1 && before.CheckCondition(option, true) &&
            card.GetAccelerateOrCrystallizeTransformSkill()) {
            int id = skill.TransformId();
            auto const& master = *card.GetBattle().Master;
            if (auto const* row = card.BaseParameter->IsFoil ? master.GetCardParameterFromId(id) : nullptr;
                row && master.GetCardParameterFromId(row->FoilCardId))
                id = row->FoilCardId;
            prepare.SwapTransformCard(
                card, id,
                skill.ReactsTo(Timing::OnWhenAccelerate) ? TransformType::Accelerate : TransformType::Crystallize);
            events.OnSpecialAccelerate(before);
            events.OnSpecialAccelerate(skill);
        } else if (Is(before, SkillKeyword::choice) && before.CheckCondition(option, true)) {
            isChoiceTransform = true;
        }
    }
    if (selectChoiceId.empty() && selectedCards.Empty()) return std::move(prepare.shown);

    int extra = 0;
    for (auto* skill : GetSelectTypeSkill(card, {.isEvolve = isEvolve}))
        if (Is(*skill, SkillKeyword::choice)) {
            extra = prepare.SetupChoiceCard(card, *skill, isChoiceTransform) - 1;
            break;
        }
    if (prepare.selected.Empty()) return std::move(prepare.shown);

    auto& source = option.PlayedCard && option.PlayedCard != &card ? *option.PlayedCard : card;
    auto targets = GetSelectTypeSkill(source, {.isEvolve = isEvolve, .isRegister = true});
    auto const burials = int(std::ranges::count_if(targets, [](auto* s) { return s->IsBurialRite(); }));
    std::erase_if(targets, [](auto* s) { return Is(*s, SkillKeyword::none); });
    int cursor = burials;
    for (std::size_t i = 0; i < targets.size(); ++i) {
        auto& skill = *targets[i];
        if (skill.IsChoiceType())
            i += std::size_t(extra);
        else if (!skill.IsBurialRite() || skill.IsUserSelectType())
            prepare.TakeTargets(skill, cursor);
    }
    if (burials) {
        auto& last = card.SkillApplyInformation.Remember().LastBurialRiteCardList;
        last.Clear();
        for (int i = 0; i < std::min(burials, prepare.selected.Count()); ++i) {
            option.BurialRiteCards.Add(prepare.selected[i]);
            last.Add(prepare.selected[i]);
        }
    }
    return std::move(prepare.shown);
}

CardList GetSkillUserSelectableTargets(SkillBase& skill, const Happened& option, const CardList& selectedCards) {
    if (skill.IsHandResident() || !skill.CheckCondition(NothingHappened, true)) return {};
    auto cards = skill.GetSelectableCards(option, false, selectedCards);
    return cards.Empty() ? skill.GetSelectableCards(option, true, selectedCards) : cards;
}
CardList GetSkillUserSelectableTargets(const SkillCollectionBase& skills, SkillBase*& actSkill) {
    for (auto& skill : skills)
        if (skill.IsUserSelectType() && skill.CheckCondition(NothingHappened, true)) actSkill = &skill;
    return actSkill ? GetSkillUserSelectableTargets(*actSkill, {}) : CardList();
}
}  // namespace battle
