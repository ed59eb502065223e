// Followers that get on other cards, and off again.
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
// A holder carries one rider at a time and can't carry itself. One GetOn tag is enough if its
// condition holds and its filters accept the rider. The cast relies on GetOn tags having a filters
// argument.
static bool CanGetOn(AIVirtualCard& holder, AIVirtualCard& rider, const PlayPtn& playPtn, AISituationInfo& situation) {
    return !holder.IsGetOn() && !holder.IsDead && !holder.IsSameCard(rider) &&
           holder.Tags.EachTag(AIPlayTagType::GetOn, [&](const AIPlayTag& tag) {
               auto const& argument = static_cast<const AIFiltersArgument&>(*tag.ArgumentExpressions);
               return tag.CheckCondition(&holder, playPtn, holder.SelfField(), &situation) &&
                      CheckMatchTargetFiltering(rider, nullptr, argument.Filters, playPtn, &holder, &situation);
           });
}
void GetOnAtField(AIVirtualField& field, AIVirtualCard& summoned, AISituationInfo& situation) {
    if (!field.CardListSet.HasTagHolders(AITagHolder::GetOn) || !summoned.IsFollower(field.BestPlayPtn)) return;
    // The first holder in list order that accepts the card takes it, and the search ends, so a
    // card never gets on two holders.
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::GetOn))
        if (CanGetOn(holder, summoned, field.BestPlayPtn, situation)) return holder.GetOn(summoned, situation);
}
void ExecuteGetOnTriggerTags(AIVirtualCard& getOnCard, AIVirtualField& field, AISituationInfo& situation) {
    if (!getOnCard.IsDead)
        RegisterTags(AITagFamily::GetOnTrigger, getOnCard, {&getOnCard}, field.BestPlayPtn, situation);
}

void GetoffTokenOnVirtualField(const Vec<int>& ids, AIVirtualCard& owner, AIVirtualField& field,
                               AISituationInfo* situation) {
    // Stands in when the caller has no situation. It lives only until this function returns.
    AISituationInfo unknown(AIVirtualActionInfo::Of(AIOperationType::UNKNOWN, owner));
    auto& move = situation ? *situation : unknown;
    // The loop runs over its own copy, so changes to the source list while tokens are being
    // summoned can't disturb it.
    std::vector<int> riders;
    for (int const id : ids) riders.push_back(id);
    for (int const id : riders) {
        auto& tokens = *field.AI->tokenManager;
        auto* model = tokens.GetTokenFromId(id, owner.IsAlly);
        // An unknown id ends the whole loop, and the riders after it don't come out either.
        if (!model) return LogError("SummonTokenOnVirtualField: baseTokenCard is null");
        if (field.AI->IsPlagueCityTagged && model->IsUnit()) model = tokens.GetZombieToken(owner.IsAlly);
        if (!model) return;
        auto& card = field.AI->ParamQuery.processToken(*model, field);
        auto& side = field.InplayCards(owner.IsAlly);
        // Dead cards take up no room, and the count is taken afresh for each rider. With one free
        // place and two ids, only the first is placed.
        if (AICardList(side).CountOf([](const AIVirtualCard& other) { return !other.IsDead; }) < MaxInplayCards) {
            card.InitAtSummonToken(owner, move, false, true);
            side.Add(card);
            field.CardListSet.AddInplayCard(card);
            if (!card.IsAlly) field.EnemyTokenQueue.Add(owner, card);
        }
        // Registered once per id, even if there was no room for the rider.
        RegisterTags(AITagFamily::WhenGetOff, owner, {&owner}, EmptyPlayPtn, move);
    }
}
}  // namespace battle::ai
