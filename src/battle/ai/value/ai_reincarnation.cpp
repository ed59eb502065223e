/*
 * Values what happens when cards are destroyed, leave or come back, seen from the AI's side. The
 * first part reorders attack targets where last words may run more than once, with the effect on
 * the leader going before one on a follower. The second part adds up what a card gives by leaving
 * and returning, and picks the best such result over both sides, with enemy cards counted
 * negatively. The last function adds up the damage that a card would do to the AI's own leader.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"
#include "battle/rule_types.h"

namespace battle::ai {
// ---- effects that double last words, so that the order of attacks matters
static float BreakValueOf(AIVirtualField& field, int target) {
    return EvaluateBreakValue(field.EnemyInplayCards[target], field.BestPlayPtn, true);
}
// Moves the target with the least valuable last words to the front and keeps the order of the
// others. With A without last words, B worth 3 and C worth 1, the order A, B, C becomes C, A, B.
// If no target has last words, nothing changes.
static void SortForLeader(AIVirtualField& field, std::vector<int>& targets) {
    auto least = targets.end();
    float leastValue = 0;
    for (auto at = targets.begin(); at != targets.end(); ++at)
        if (HasLastwordTags(field.EnemyInplayCards[*at])) {
            float const value = BreakValueOf(field, *at);
            if (least == targets.end() || value < leastValue) least = at, leastValue = value;
        }
    if (least != targets.end()) std::rotate(targets.begin(), least, least + 1);
}
// Cards with valuable last words are destroyed before the holder. Of the others, the one with the least valuable last
// words comes right after it.
static void SortForHolder(AIVirtualField& field, std::vector<int>& targets, std::size_t holder, float threshold) {
    std::vector<int> before, after;
    // Starts above any real value, so that the first card with last words below the threshold is
    // placed at the front of `after`.
    float least = -LowestValue;
    for (std::size_t i = 0; i < targets.size(); ++i) {
        if (i == holder) continue;
        auto& card = field.EnemyInplayCards[targets[i]];
        bool const hasLastwords = HasLastwordTags(card) || card.Tags.HasTag(AIPlayTagType::Break);
        float const value = hasLastwords ? BreakValueOf(field, targets[i]) : 0;
        if (hasLastwords && value >= threshold)
            before.push_back(targets[i]);
        else if (hasLastwords && value <= least) {
            // Each new minimum goes to the front. With a threshold of 5 and the targets holder, A
            // worth 7, B worth 3, C without last words and D worth 2, the result is A, holder, D,
            // B, C.
            least = value;
            after.insert(after.begin(), targets[i]);
        } else
            after.push_back(targets[i]);
    }
    before.push_back(targets[holder]);
    before.insert(before.end(), after.begin(), after.end());
    targets = std::move(before);
}
void SortEnemyTargetByBreakBonus(AIVirtualField& field, std::vector<int>& enemyTargets) {
    if (LastwordTimes(*field.EnemyClass) > 1) return SortForLeader(field, enemyTargets);
    // The first target that has a threshold decides the order. Further holders are sorted like
    // other cards.
    for (std::size_t i = 0; i < enemyTargets.size(); ++i)
        if (auto const threshold = OneMoreLastwordThreshold(field.EnemyInplayCards[enemyTargets[i]]))
            return SortForHolder(field, enemyTargets, i, *threshold);
}

// ---- cards that come back
float ValueOfComingBack(AIVirtualCard& target, const PlayPtn& playPtn, bool isAfterSimulation) {
    auto& field = target.SelfField();
    auto const& style = field.AI->StyleQuery;
    auto const& face = target.CardParameter();
    float const gone = EvaluateBreakValue(target, playPtn, isAfterSimulation) +
                       EvaluateLeaveValue(target, playPtn, isAfterSimulation, nullptr);
    AIValuing const how{.useIgnoreInBattle = isAfterSimulation};
    // The returning body is valued with its default attack and life, so damage and boosts on the
    // present card don't count for it.
    float const primary = (float(face.DefaultAttack + face.DefaultLife) + style.GetUnitBonus(field, target, playPtn)) *
                          style.GetUnitRate(field, target, playPtn);
    // The card's departure counts in full, its present worth is lost, and the new copy brings its
    // body, its field bonus and three quarters of another departure. With a departure worth 2, a
    // present worth of 5, a body of 4 at rate 1 and no bonus, this is 2 - 5 + (1.5 + 4) = 2.5.
    return gone - EvaluateValueOnField(target, playPtn, nullptr, how) +
           (0.75f * gone + primary * EvaluateAllBattleBonusRate(target, playPtn, {}, nullptr) +
            GetFieldBonus(target, playPtn));
}
float EvalMaxReincarnationBonus(AIVirtualCard& actCard, const PlayPtn& playPtn) {
    auto& field = actCard.SelfField();
    bool hasFollower = false;
    for (auto& card : field.AllyInplayCards) hasFollower = hasFollower || card.IsUnit;
    // With a follower of its own in play, the result may be negative, because even the best choice
    // can be a loss. Without one, it is at least 0.
    float most = hasFollower ? LowestValue : 0;
    for (auto& card : field.AllyInplayCards)
        if (card.IsUnit) most = std::max(most, ValueOfComingBack(card, playPtn, false));
    // Planned followers count as if they were already there, except for the card that is acting.
    for (auto& card : field.GetPlayptnCards(playPtn))
        if (card.IsUnit && !card.IsSameCard(actCard)) most = std::max(most, ValueOfComingBack(card, playPtn, false));
    for (auto& card : field.EnemyInplayCards)
        if (card.IsUnit) most = std::max(most, -ValueOfComingBack(card, playPtn, false));
    return most;
}
float CalcReincarnationValueAfterSimulation(AIVirtualField& field, const PlayPtn& playPtn, AISituationInfo* situation,
                                            const AICardList& selfRemainings, const AICardList& opponentRemainings) {
    // The result is never below 0, since each search for the best target starts there. Enemy cards
    // count with the opposite sign: their loss is a gain.
    float value = 0;
    for (auto& card : field.GetPlayptnCards(playPtn)) {
        if (!card.Tags.HasTag(AIPlayTagType::ReincarnationSimulation)) continue;
        value = 0;
        for (auto& own : selfRemainings) value = std::max(value, CalcReincarnationValue(card, own, playPtn, situation));
        for (auto& other : opponentRemainings)
            value = std::max(value, -CalcReincarnationValue(card, other, playPtn, situation));
    }
    return value;
}

// ---- plays that damage their own leader
// Known behaviour: skills that act when the card is played don't count. The script function DAMAGE_COUNT counts only
// those (effects/script_functions.cpp).
int GetLifePenaltyOnPlay(const BattleCardBase& card, AIContext& ai) {
    // A skill counts if its condition holds without any event and the AI's leader is among its
    // possible targets. Two such skills with 1 and 2 damage give 3.
    int penalty = 0;
    for (auto& skill : card.Skills())
        if (skill.Declaration().Keyword == SkillKeyword::damage && !skill.IsWhenPlaySkill() &&
            skill.CheckCondition(NothingHappened, true) &&
            skill.GetSelectableCards(NothingHappened).Has(ai.ALLY->Class()))
            penalty += skill.GetInt(ContentKeyword::damage);
    return penalty;
}
}  // namespace battle::ai
