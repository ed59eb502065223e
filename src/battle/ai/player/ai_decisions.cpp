/*
 * Answers questions about a field that several parts of the AI share: free places, damage from the
 * hand, a possible win, the balance of the board and attackers that would die. The answers are
 * computed anew at each call. Where fighting has to be simulated, it happens on a copy, and the
 * cards are then mapped back to the caller's field. Describe turns a list of actions into text.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
int GetAllySpaceNum(const AIContext& ai) {
    return ai.CurrentVirtualField ? MaxInplayCards - ai.CurrentVirtualField->AllyInplayCards.Count() : MaxInplayCards;
}
float CalcHandNextTurnDamage(AIVirtualField& field) {
    AICardList source;
    for (auto& card : field.AllyHandCards)
        if (card.Tags.HasTag(AIPlayTagType::PlayoutNextTurn)) source.Add(card);
    // The budget is that of the next turn, one point more than now, up to the maximum.
    int const budget = std::min(BattlePlayerBase::MAX_PP, field.AI->ALLY->PpTotal + 1);
    int most = 0;
    // Each bit of `chosen` stands for one card, so this tries every selection except the empty
    // one, and each further card doubles the work. With a budget of 5 and cards that cost 2, 3 and
    // 4 and deal as much damage, 2 and 3 together give 5, while 2 and 4 cost too much.
    for (int chosen = 1; chosen < 1 << source.Count(); ++chosen) {
        int cost = 0, damage = 0;
        for (int i = 0; i < source.Count(); ++i) {
            if (!(chosen >> i & 1)) continue;
            auto& card = source[i];
            cost += card.Cost;
            card.Tags.EachTag(AIPlayTagType::PlayoutNextTurn, [&](const AIPlayTag& tag) {
                if (tag.CheckCondition(&card, EmptyPlayPtn, field, nullptr))
                    damage += ToInt(tag.EvalArg(&card, EmptyPlayPtn, field, nullptr, 0));
            });
        }
        if (cost <= budget) most = std::max(most, damage);
    }
    return float(most);
}
bool IsLethal(AIVirtualField& field, const PlayPtn& playPtn) {
    auto* const record = field.AI->PlayPtnRecorder->FindMatchedPlayPtnRecord(playPtn, field);
    // Without a record for this plan the answer is no.
    return record && CalculatePlayOutDamageProspected(field, *record) >= field.EnemyClass->Life();
}

float CalcFieldAdvantage(AIVirtualField& field) {
    auto const worth = [&](const AICards& cards) {
        float sum = 0;
        // Cards worth less than 0 count as 0, so a bad card doesn't lower its side. Values of 3
        // and -1 against 2 give 1.
        for (auto& card : cards) sum += std::max(0.f, EvaluateValueOnField(card, EmptyPlayPtn, nullptr));
        return sum;
    };
    return worth(field.AllyInplayCards) - worth(field.EnemyInplayCards);
}
AICardList GetSuicideAllyFollowerSequence(const AIFieldState& original) {
    AIFieldState const copy(original);
    auto& field = *copy;
    AICardList attackers = field.AllyInplayCards, targets = field.EnemyInplayCards, dying;
    attackers.Keep([](AIVirtualCard& card) { return card.IsUnit && card.IsAttackable(EmptyPlayPtn); });
    if (attackers.Empty()) return dying;
    // The least valuable attackers go first, and the returned list keeps this order.
    attackers.Sort([](const AIVirtualCard& a, const AIVirtualCard& b) { return a.Value < b.Value; });
    targets.Keep([](const AIVirtualCard& card) { return card.IsUnit; });
    AICardList order;  // guards first; in each group killers, then the strongest
    for (auto& target : targets) {
        int at = 0;
        auto const goesBefore = [&](const AIVirtualCard& other) {
            if (target.IsGuard != other.IsGuard) return target.IsGuard;
            return target.IsKiller || other.Attack() < target.Attack();
        };
        while (at < order.Count() && !goesBefore(order[at])) ++at;
        order.InsertAt(at, target);
    }
    AIActions actions;
    for (auto& attacker : attackers) actions.push_back(AIVirtualActionInfo::AttackLater(attacker, true));
    ExecSimulation(field, actions, order, {.NoSkipAttack = true});
    for (auto& attacker : attackers)
        if (attacker.IsDead)
            for (auto& card : original->AllyInplayCards)
                if (card.IsSameCard(attacker)) dying.Add(card);
    return dying;
}

std::string Describe(std::span<const AIVirtualActionInfo> actions) {
    std::string text;
    auto const add = [&](std::string_view what) { (text += text.empty() ? "" : ", ") += what; };
    auto const name = [](const AIVirtualCard* card) {
        return !card            ? std::string("nobody")
               : card->IsLeader ? std::string("the leader")
                                : std::string(card->CardName());
    };
    // An attack without a target and actions of other types leave no text. The separator is added
    // only once there is text.
    for (auto const& action : actions)
        if (action.ActionType == AIOperationType::EVOLVE)
            add(name(action.Actor) + " evolves");
        else if (action.ActionType == AIOperationType::PLAY)
            add("plays " + name(action.OriginalCard));
        else if (action.IsAttack() && action.AttackTarget)
            add(name(action.Actor) + " on " + name(action.AttackTarget));
    return text;
}
}  // namespace battle::ai
