// Cards that offer a choice of other cards, and what the AI would choose.
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
// The last number of the text is how many to choose. Everything before it is offered.
static AICardList OptionsOf(const AIPlayTag& tag, AIVirtualField& field) {
    // Stops at the first id without a model but keeps the cards made before it. These are new
    // cards of kind Choice, and their tags are filled before they are offered.
    AICardList options;
    auto const& argument = *tag.ArgumentExpressions;
    for (int i = 0; i + 1 < argument.Count(); ++i) {
        auto* const model = field.AI->tokenManager->GetChoiceTokenFromId(argument.EvalID(i));
        if (!model) break;
        auto& card = field.MakeCard(*model, AIVirtualCardKind::Choice);
        card.InitializeTags(field.AI->ParamQuery);
        options.Add(card);
    }
    return options;
}
std::optional<AIVirtualTargetSelectInfo> GetChoiceSelectInfo(AIVirtualCard& owner, AIVirtualField& field,
                                                             AISituationInfo& situation) {
    bool const isEvolution = situation.ActionType == AIOperationType::EVOLVE;
    if (!isEvolution && situation.ActionType != AIOperationType::PLAY) return {};
    std::optional<AIVirtualTargetSelectInfo> offer;
    // An evolution looks at EvoChoice tags alone, a play at the other tags of the family.
    owner.Tags.EachTag(AITagFamily::Choice, [&](const AIPlayTag& tag) {
        if ((tag.Type == AIPlayTagType::EvoChoice) != isEvolution ||
            !tag.CheckCondition(&owner, EmptyPlayPtn, field, &situation))
            return false;
        int const last = tag.ArgumentExpressions->Count() - 1;
        int const count = ToInt(tag.EvalArg(&owner, PlayPtn::None(), field, &situation, last));
        // No cards are made if the count is below 1. An empty offer still ends the search, and the
        // result is then nullopt.
        auto options = count > 0 ? OptionsOf(tag, field) : AICardList();
        if (!options.Empty()) {
            offer.emplace();
            offer->Count = count;
            offer->Candidates = std::move(options);
            offer->Type = TargetSelectType::Choice;
        }
        return true;  // the first tag whose condition holds decides
    });
    return offer;
}

// Calls `take(id)` for each card that a tag prefers now, until `take` returns true.
template <class F>
static void EachPreferred(AIVirtualCard& owner, AIVirtualField& field, const PlayPtn& playPtn, F&& take) {
    // Tags whose condition fails are passed over; `take` can end the walk early, for instance once
    // enough cards are chosen.
    owner.Tags.EachTag(AIPlayTagType::CondChoice, [&](const AIPlayTag& tag) {
        return tag.CheckCondition(&owner, playPtn, field, nullptr) && take(tag.EvalID(0));
    });
}
// Without a preference, it takes the first cards on offer.
AICardList GetChoiceTargets(AIVirtualCard& actor, const AIVirtualTargetSelectInfo& select, AIVirtualField& field,
                            const PlayPtn& playPtn) {
    AICardList chosen;
    int left = select.Count;
    // Too few candidates are only logged; the result then holds fewer cards than asked for.
    if (select.Candidates.Count() < left)
        LogError(
            "CondChoiceTagCollection.GetCondChoiceTargets() error!! candidates are not enough!!!!! choiceCount = " +
            std::to_string(left));
    EachPreferred(actor, field, playPtn, [&](int id) {
        for (auto& card : select.Candidates)
            if (card.BaseId() == id) {
                chosen.AddDistinct(card);
                break;
            }
        return --left < 1;
    });
    // Fills the places still free in the order of the offer. AddDistinct refuses cards already
    // chosen, and these don't use up a place: choosing 2 from A, B and C with C preferred gives C,
    // then A.
    for (auto& card : select.Candidates)
        if (left > 0 && chosen.AddDistinct(card)) --left;
    return chosen;
}
CardList GetCondChoiceTargets(AIVirtualCard& owner, AIVirtualField& field, const PlayPtn& playPtn,
                              const CardList& selectable) {
    // For real cards there is no limit and no filling up: the result has the first selectable card
    // for each preferred id, in the order of the tags, and is empty without a match.
    CardList chosen;
    EachPreferred(owner, field, playPtn, [&](int id) {
        for (auto& card : selectable)
            if (card.CardId() == id) {
                chosen.Add(card);
                break;
            }
        return false;
    });
    return chosen;
}
}  // namespace battle::ai
