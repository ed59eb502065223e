/*
 * Registers a card's turn-start and turn-end tags with the situation they belong to, and
 * separately estimates what its turn-end tags would do when the other class ends its turn. The
 * estimate runs no tag: it walks the holder's tags in order, turns damage and max-life effects
 * into scores and adds them up. Its working state is the caller's span of attack and life values,
 * which is written to as the tags are counted, so an earlier tag changes what a later one finds.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_occasions.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;

// Does the holder have a tag for the end of this turn?
static bool HasTurnEndTag(const AIVirtualCard& holder, bool isOwnTurn) {
    // EachTag stops at the first tag for which the lambda returns true and then returns true
    // itself. A null IsAllyTurn() counts as no match.
    return holder.Tags.EachTag(AITagFamily::TurnEnd, [&](const AIPlayTag& tag) {
        auto const* isAllyTurn = tag.ArgumentExpressions->IsAllyTurn();
        return isAllyTurn && *isAllyTurn == isOwnTurn;
    });
}
void RegisterTurnEndTags(AIVirtualCard& owner, AISituationInfo& turnEnd, AISkillProcessInformation& process) {
    // Whose turn it is gets judged from the owner's side: for an enemy card at the end of an enemy
    // turn, false == false gives true, its own turn.
    if (turnEnd.Actor && HasTurnEndTag(owner, owner.IsAlly == turnEnd.Actor->IsAlly))  // then all its tags run
        RegisterTags(AITagFamily::TurnEnd, owner, {.Process = &process}, owner.SelfField().BestPlayPtn, turnEnd);
}
void RegisterTurnStartTags(AIVirtualCard& holder, AISituationInfo& turnStart, Word side) {
    RegisterTags(AITagFamily::TurnStart, holder, {.Turn = side}, EmptyPlayPtn, turnStart);
}

// ---- the threat from the end of the human player's turn
namespace {
struct TurnEndThreat {
    AIVirtualCard& Holder;
    const AICardList& Cards;
    std::span<std::pair<int, int>> Status;  // attack and life of each card; later tags see the remaining values

    // Takes `life` by reference, so the caller decides whether the hit is real (an entry of
    // Status) or a trial (a copy). The hits stop as soon as life is gone or when the card would
    // take no damage, and unit life may end below 0.
    float Hit(int i, int damage, int times, int& life) const {
        auto& target = Cards[i];
        int const before = life;
        int const taken = target.SimulateDamageAmount(damage, AIDamageBy::Skill);
        for (; times > 0 && life > 0 && taken > 0; --times) life -= taken;
        if (target.IsLeader) {
            life = std::max(0, life);
            return EvaluateLeaderLife(life, before, target.IsAlly, Holder.IsAlly);
        }
        // A survivor counts by lost life, a dead unit by its Value. With life 5 and 2 taken per
        // hit, two hits give 4, while three hits leave -1 and give Value. Losses on the holder's
        // own side are negative.
        float const lost = life > 0 ? float(before - life) : target.Value;
        return target.IsAlly == Holder.IsAlly ? -lost : lost;
    }
    float OfDamage(const AIEffectArgument& argument, AISituationInfo& turnEnd) const {
        auto const targets = argument.GetTargets(Holder, EmptyPlayPtn, &turnEnd);
        int const damage = argument.GetValue(0, Holder, EmptyPlayPtn, nullptr);
        int const times = argument.GetSelectCount(Holder, EmptyPlayPtn, nullptr);
        float sum = 0, most = LowestValue;
        int worst = -1;
        // Cards and Status are matched by index, so they must be in the same order; the shorter
        // one ends the loop.
        for (int i = 0; i < Cards.Count() && std::size_t(i) < Status.size(); ++i) {
            // Life below 1 means that the card is already dead here, perhaps from an earlier tag,
            // so it can't be hit again.
            if (Status[std::size_t(i)].second < 1 || !targets.Has(Cards[i])) continue;
            if (argument.SelectType == Word::ALL_SELECT) {
                sum += Hit(i, damage, times, Status[std::size_t(i)].second);
                continue;
            }
            int life = Status[std::size_t(i)].second;
            // On a tie the later card wins: threats 2, 5, 5 choose the third. Starting from
            // LowestValue lets a negative threat be chosen too.
            if (float const threat = Hit(i, damage, times, life); threat >= most) most = threat, worst = i;
        }
        // The trials above ran on copies of life. The chosen card is hit once more, this time on
        // Status, so that later tags see the loss.
        if (argument.SelectType != Word::RANDOM_SELECT || worst < 0) return sum;
        return Hit(worst, damage, times, Status[std::size_t(worst)].second);
    }
    float OfMaxLife(const AIEffectArgument& argument) const {
        if (argument.Word != Word::ALLY && argument.Word != Word::OPPONENT) return 0;
        // The word is relative to the holder: ALLY on an ally card and OPPONENT on an enemy card
        // both ask for Leader(true), the other two pairs for Leader(false).
        auto& leader = Holder.SelfField().Leader(Holder.IsAlly == (argument.Word == Word::ALLY));
        for (int i = 0; i < Cards.Count() && std::size_t(i) < Status.size(); ++i) {
            int& life = Status[std::size_t(i)].second;
            if (&Cards[i] != &leader || life < 1) continue;
            // Sets life to the new maximum, at least 0, and keeps the old value for the score: 14
            // with a maximum of 10 gives before 14 and life 10.
            int const before = std::exchange(life, std::max(0, argument.GetValue(0, Holder, EmptyPlayPtn, nullptr)));
            return EvaluateLeaderLife(life, before, leader.IsAlly, Holder.IsAlly);
        }
        return 0;
    }
};
}  // namespace
float CalculateEnemyTurnEndTagThreaten(AIVirtualCard& holder, const AICardList& cards,
                                       std::span<std::pair<int, int>> attackAndLife) {
    auto& field = holder.SelfField();
    AISituationInfo turnEnd(AIVirtualActionInfo::Of(AIOperationType::TURNEND, *field.EnemyClass));
    TurnEndThreat const threat{holder, cards, attackAndLife};
    float sum = 0;
    holder.Tags.EachTag(AITagFamily::TurnEnd, [&](const AIPlayTag& tag) {
        auto const* argument = EffectArgumentOf(tag);
        // The turn that ends belongs to EnemyClass. An ally holder therefore needs a tag with
        // IsAllyTurn false, an enemy holder one with true; equal values mean the wrong turn.
        if (!argument || *argument->IsAllyTurn() == holder.IsAlly ||
            !tag.CheckCondition(&holder, field.BestPlayPtn, field, &turnEnd))
            return;
        if (argument->Row.Effect == AITagEffect::Damage) sum += threat.OfDamage(*argument, turnEnd);
        if (argument->Row.Effect == AITagEffect::SetMaxLife) sum += threat.OfMaxLife(*argument);
    });
    return sum;
}
}  // namespace battle::ai
