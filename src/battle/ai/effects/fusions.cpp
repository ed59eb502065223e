// Which hand cards the AI would fuse.
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/grant_arguments.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
namespace {
// Adds up the first argument of the FusionDraw tags whose condition holds for this fusion. The
// materials must already be set in `fusion`, as conditions and arguments are evaluated against it.
// A dead card draws nothing.
int FusionDrawCount(AIVirtualCard& card, AISituationInfo& fusion) {
    int count = 0;
    if (!card.IsDead)
        card.Tags.EachTag(AIPlayTagType::FusionDraw, [&](const AIPlayTag& tag) {
            if (tag.CheckCondition(&card, EmptyPlayPtn, card.SelfField(), &fusion))
                count += ToInt(tag.EvalArg(&card, EmptyPlayPtn, card.SelfField(), &fusion, 0));
        });
    return count;
}
// The first Fusion tag whose condition holds wins; null if there is none. The tag keeps ownership
// of the result.
const AIFusion* FusionOf(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo& fusion) {
    const AIFusion* found = nullptr;
    card.Tags.EachTag(AIPlayTagType::Fusion, [&](const AIPlayTag& tag) {
        if (!tag.CheckCondition(&card, playPtn, card.SelfField(), &fusion)) return false;
        found = static_cast<const AIFusion*>(tag.ArgumentExpressions.get());
        return true;
    });
    return found;
}

// Compares the worth of the hand before and after each possible fusion. One object serves the
// whole hand, so a later card must beat the best gain of the earlier ones.
class FusionPatterns {
public:
    FusionPatterns(AIVirtualField& field, AISinglePlayptnRecord* record)
        : field_(field), record_(record), playPtn_(record ? record->PlayPtn : EmptyPlayPtn) {
        // The bonuses are stored in hand order and later read by index, so the hand must not
        // change while this object is in use.
        for (auto& card : field_.AllyHandCards) baseline_ += bonuses_.emplace_back(HandBonusOf(card, nullptr));
        // Hand overflow only matters without planned plays, and ValueAfter tests the same
        // condition. Otherwise the two sums couldn't be compared.
        if (playPtn_.Empty()) baseline_ -= OverflowPenalty(0, 0);
    }
    void Consider(AIVirtualCard& card) {
        if (!card.IsFusionCard() || !card.IsFusionable) return;
        AISituationInfo fusion(AIVirtualActionInfo::Of(AIOperationType::FUSION, card));
        auto const* argument = FusionOf(card, playPtn_, fusion);
        if (!argument) return;
        AICardList materials =
            MultipleFiltering(field_.AllyHandCards, argument->Filters, &card, playPtn_, &fusion, true);
        materials.Keep([&](const AIVirtualCard& other) { return !other.IsSameCard(card); });
        bool isBetter = false;
        // Each bit stands for one material, so every non-empty subset is tried. With 3 materials
        // the patterns run from 1 to 7, and 5 (binary 101) takes the first and the third.
        for (int pattern = 1; pattern < 1 << std::min(materials.Count(), MaxHandCards); ++pattern) {
            AICardList targets;
            for (int i = 0; i < materials.Count(); ++i)
                if (pattern >> i & 1) targets.Add(materials[i]);
            fusion.SetMultipleTargetsInInfo(targets, TargetSelectType::NormalRuleBase, AIRemovalType::None,
                                            AIScriptTokenArgType::TARGET_SELECT);
            float const gain = ValueAfter(card, targets, fusion) - baseline_;
            // Only a gain above 0 counts, and on a tie the earlier pattern or card stays.
            if (gain <= best_) continue;
            best_ = gain;
            chosen_ = targets;
            isBetter = true;
        }
        if (!isBetter) return;
        // The loop leaves the last pattern tried in `fusion`, so the best one is set again before
        // the action is copied from it.
        fusion.SetMultipleTargetsInInfo(chosen_, TargetSelectType::NormalRuleBase, AIRemovalType::None,
                                        AIScriptTokenArgType::TARGET_SELECT);
        AIVirtualActionInfo action = fusion;
        action.PlannedTargets = std::make_shared<AISelectedTargetInfoSet>(fusion.SelectedTargets);
        // Replaces the result of an earlier card. The float is the priority from the tag's
        // arguments, not the gain.
        Best.emplace(std::move(action), argument->FromEnd(1).EvalArg(&card, playPtn_, field_, &fusion));
    }
    std::optional<std::pair<AIVirtualActionInfo, float>> Best;

private:
    // A card is worth more in the hand if the plan spends all points of the turn on it.
    float HandBonusOf(AIVirtualCard& card, AISituationInfo* fusion) const {
        float const bonus = GetHandBonus(card, playPtn_, fusion, fusion != nullptr);
        int points = field_.AllyPp;
        for (std::size_t i = 0; record_ && i < record_->PlayedCardList.size(); ++i) {
            auto const& played = record_->PlayedCardList[i];
            // `points` is what was left before this play. With 5 points of 5 and plays that leave
            // 3, then 0, the second card uses 3 and loses 0.01 * |3 - 5| = 0.02 from its doubled
            // bonus.
            if (played.Card->IsSameCard(card))
                return 2 * bonus - 0.01f * float(std::abs(points - played.RestPp - field_.AllyPpTotal));
            points = played.RestPp;
        }
        return bonus - 0.01f * float(std::abs(card.Cost - field_.AllyPpTotal));
    }
    // Reaching the limit already costs 2, so fusing from a full hand can gain by making room.
    // Example: materials are spent, but draws bring the hand to one above the limit. That costs 2,
    // the count is cut to the limit, and the last line adds 2 more: 4 in all, if no card in play
    // adds to the count.
    float OverflowPenalty(int spent, int drawn) const {
        int count = field_.AllyHandCards.Count() - spent + drawn;
        float penalty = 0;
        if (spent > 0 && count > MaxHandCards) penalty = 2 * float(count - MaxHandCards), count = MaxHandCards;
        for (auto& card : field_.AllyInplayCards) count += GetHandPlusCount(card, EmptyPlayPtn);
        return count >= MaxHandCards ? penalty + 2 * float(count - MaxHandCards + 1) : penalty;
    }
    float ValueAfter(AIVirtualCard& card, const AICardList& materials, AISituationInfo& fusion) const {
        float sum = GetFusionBonus(card, playPtn_, &fusion);
        for (int i = 0; i < field_.AllyHandCards.Count(); ++i) {
            auto& other = field_.AllyHandCards[i];
            // Materials drop out of the sum. Only the fusing card, which stays in the hand, is
            // valued again with the fusion known; the others keep their stored bonus.
            if (!materials.Has(other)) sum += &other == &card ? HandBonusOf(card, &fusion) : bonuses_[std::size_t(i)];
        }
        return playPtn_.Empty() ? sum - OverflowPenalty(materials.Count(), FusionDrawCount(card, fusion)) : sum;
    }

    AIVirtualField& field_;
    AISinglePlayptnRecord* record_;
    PlayPtn playPtn_;
    std::vector<float> bonuses_;  // of each hand card
    AICardList chosen_;
    float baseline_ = 0, best_ = 0;
};
}  // namespace
std::optional<std::pair<AIVirtualActionInfo, float>> CalculateBestFusionPattern(AIVirtualField& field,
                                                                                AISinglePlayptnRecord* record) {
    auto const canFuse = [](const AIVirtualCard& card) { return card.IsFusionCard() && card.IsFusionable; };
    // Saves valuing the whole hand when no card can fuse.
    if (!AICardList(field.AllyHandCards).CountOf(canFuse)) return {};
    FusionPatterns patterns(field, record);
    for (auto& card : field.AllyHandCards) patterns.Consider(card);
    return std::move(patterns.Best);
}
}  // namespace battle::ai
