// Tags that stop the AI from playing its hand for now, and puppets that come to attack.
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
// The tag's condition must say where the card is.
static bool IsPlaceNamed(const AIPlayTag& tag, const AIVirtualCard& owner) {
    // This is a plain text search, so a word counts wherever it stands in the condition, whatever
    // the logic around it. A tag that fails is logged and then skipped by GetPlaySkipInformation.
    auto const names = [&](const char* word) { return tag.Condition.find(word) != std::string::npos; };
    bool const isLegal = owner.IsAlly ? names("IS_IN_HAND") || names("IS_ON_FIELD") : !names("IS_IN_HAND");
    if (!isLegal)
        LogError(std::string("IsConditionLegal() Error: Tag has ") +
                 (owner.IsAlly ? "no IS_IN_HAND or IS_ON_FIELD" : "forbidden IS_IN_HAND") +
                 " condition! CardId = " + std::to_string(owner.BaseId()));
    return isLegal;
}
void GetPlaySkipInformation(AIVirtualCard& owner, const PlayPtn& playPtn, AISituationInfo* situation,
                            std::vector<std::shared_ptr<PlaySkipInformation>>& all) {
    auto& field = owner.SelfField();
    owner.Tags.EachTag(AITagFamily::PlaySkip, [&](const AIPlayTag& tag) {
        // The place is tested first, so a tag with a malformed condition is reported even when
        // that condition would not hold now.
        if (!IsPlaceNamed(tag, owner) || !tag.CheckCondition(&owner, playPtn, field, situation)) return;
        auto info = std::make_shared<PlaySkipInformation>();
        // The type has to be set before IsEvolutionPermittedTag is asked below.
        info->TagType = tag.Type;
        auto const& argument = *tag.ArgumentExpressions;
        if (tag.Type == AIPlayTagType::PlaySkipWithAction && argument.Count() > 0)
            info->Action = AIScriptArgumentExpressions::GetFirstTokenArgType(argument._exprList[0]);
        if (info->IsEvolutionPermittedTag())
            info->EvolutionPermittedCards =
                FilteringForFollowerOnly(static_cast<const AIFiltersArgument&>(argument).GetFilteredTargets(
                                             field.AllyInplayCards, owner, playPtn, situation, true),
                                         playPtn);
        // Results are appended to what the caller already has in the list.
        all.push_back(std::move(info));
    });
}

// Gives the puppet values of the first tag whose condition holds, and caches them in the owner's
// own tag state. As long as no tag has matched, nothing is cached and the next call searches
// again.
static const AIPuppetAttackParam& PuppetOf(AIVirtualCard& owner) {
    auto& param = owner.Tags.Own(owner).Puppet;
    auto& field = owner.SelfField();
    if (!param.IsKnown)
        owner.Tags.EachTag(AIPlayTagType::PuppetAttack, [&](const AIPlayTag& tag) {
            if (!tag.CheckCondition(&owner, field.BestPlayPtn, field, nullptr)) return false;
            auto const value = [&](int at) {
                return ToInt(tag.EvalArg(&owner, field.BestPlayPtn, field, nullptr, at));
            };
            param = {true, value(0), value(1), value(2)};
            return true;
        });
    return param;
}
void ExecutePuppetAttack(AISituationInfo& attack, AIVirtualField& field, std::vector<AIVirtualActionInfo>& sequence,
                         int at) {
    auto& owner = *attack.Actor;
    // Dead cards can still be in the list, so the living ones are counted to see whether a place
    // is free.
    int living = 0;
    for (auto const& card : field.AllyInplayCards) living += !card.IsDead;
    if (living >= MaxInplayCards || !owner.Tags.HasTag(AIPlayTagType::PuppetAttack)) return;
    auto const param = PuppetOf(owner);
    auto* const model = param.Times < 1 ? nullptr : field.AI->tokenManager->GetPuppetToken(true);
    if (!model) return;
    auto& puppet = field.AI->ParamQuery.processToken(*model, field);
    puppet.CardParameter().MaxAttackableCount = 1;
    puppet.IsRush = true;
    puppet.IsSummonDrunkenness = false;
    puppet.InitAtSummonToken(owner, attack, false, true);
    puppet.SetAttack(param.Attack);
    puppet.SetLife(param.Life, &attack);
    // Known behaviour: a puppet only comes into play if its own tag could bring another one.
    if (!puppet.Tags.HasTag(AIPlayTagType::PuppetAttack) || PuppetOf(puppet).Times < 1) return;
    // PuppetOf(puppet) above has already filled the cache, so this smaller number stays and the
    // tag is not read again. It ends the chain: with Times 3 the puppets get 2, 1 and 0, and the
    // last one brings no other.
    puppet.Tags.Own(puppet).Puppet.Times = param.Times - 1;
    field.AllyInplayCards.Add(puppet);
    field.CardListSet.AddAllyInplayCard(puppet);
    // A negative position turns into a huge number and inserts nothing. Inserting can move the
    // elements, so references into the sequence are stale afterwards.
    if (std::size_t(at) < sequence.size())  // the puppet attacks next; the search finds its target
        sequence.insert(sequence.begin() + at + 1, AIVirtualActionInfo::AttackLater(puppet, true));
}
}  // namespace battle::ai
