#include "battle/ai/effects/effects.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
void SimulatePreprocess(AIVirtualCard&, AISituationInfo&, AIVirtualField&, AIScriptTokenArgType, bool) {}
void ResetPreprocess(AISituationInfo&, AIVirtualField&) {}
void ExecuteRecordingToPlayedCardInfo(PlayedCardInfo&, AIVirtualCard&, AIVirtualField&, AISituationInfo&, bool) {}
// By what other cards have forbidden, or forbid as long as they are there.
bool IsCannotPlayByTag(AIVirtualField& field, AISituationInfo& play, const PlayPtn& playPtn) {
    bool const isHeld = field.CardListSet.HeldTypes.Has(AIPlayTagType::CannotPlay);
    if ((!isHeld && field.CannotPlayInformationList.Empty()) || play.ActionType != AIOperationType::PLAY ||
        !play.OriginalCard->IsAlly)
        return false;
    auto const hand = AICardList(field.AllyHandCards);
    for (auto const& ban : field.CannotPlayInformationList)
        if (!ban.Owner->IsDead &&
            CheckMatchTargetFiltering(*play.Actor, &hand, *ban.Filters, playPtn, ban.Owner.Get(), &play))
            return true;
    if (!isHeld) return false;
    for (auto& holder : field.CardListSet.BothClassAndInplayCards)
        if (!holder.IsDead && holder.Tags.EachTag(AIPlayTagType::CannotPlay, [&](const AIPlayTag& tag) {
                auto const& argument = static_cast<const AIFiltersArgument&>(*tag.ArgumentExpressions);
                return tag.CheckCondition(&holder, field.BestPlayPtn, field, &play) &&
                       CheckMatchTargetFiltering(*play.Actor, &hand, argument.Filters, PlayPtn::None(), &holder, &play);
            }))
            return true;
    return false;
}
CardList GetBurialSelectableCards(SkillBase&, BattleCardBase&) { return {}; }
AITargetSlot GetBurialSelectTargets(AISituationInfo&, AIVirtualField&, const AIVirtualTargetSelectInfo&,
                                    const PlayPtn&) {
    return {};
}
AIVirtualCard* GetBestBurialRiteTarget(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo&,
                                       const AICardList&) {
    return nullptr;
}
std::optional<AIVirtualTargetSelectInfo> GetBurialSelectInfo(AIVirtualCard&, AIVirtualField&, AISituationInfo&, bool) {
    return {};
}
}  // namespace battle::ai
