// `AIRandomMultiDamageEvaluator`: values an effect that deals the same damage several times, each time to a random
// target. Nothing is random here. The hits are split between the leaders and followers of both sides. For followers,
// two cases count half each: the hits are spread out, so that few of them die, or concentrated, so that the most
// valuable do.
#include <numeric>
#include <optional>

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
namespace {
using Barriers = std::vector<AIBarrierPseudoSimulationInfo>;
// The values are worked out once in the constructor, before any hit is simulated, and carry no
// sign for the side; that is applied with SideOf when they are summed up.
struct Target {
    AIVirtualCard* Card;
    float BreakValue, BattleBonusRate;  // BreakValue: if it's destroyed; BattleBonusRate: per point of damage
};
struct Group {
    std::vector<Target> Targets;
    AIVirtualCard* Leader = nullptr;
    int Damage = 0;
};
// The state after some hits. Lives runs parallel to the group's Targets, Trials holds the barriers
// that are left, and RestCount the hits that found no living target, which the caller can pass on
// to others.
struct Outcome {
    float Value = 0;
    std::vector<int> Lives;
    Barriers Trials;
    int RestCount = 0;
    bool IsAnyAlive() const {
        return std::any_of(Lives.begin(), Lives.end(), [](int life) { return life > 0; });
    }
};

// The constructor sorts the targets by side into leaders and followers. Each estimate then works
// on copies of the lives and barriers, so the cards keep their real life and estimates don't
// disturb each other. The call is kept by reference and must outlive the object.
class RandomHits {
public:
    RandomHits(const AIScriptCall& call, const AICardList& targets, int damage, int count)
        : call_(call),
          damage_(damage),
          count_(count),
          targets_(targets.Count()),
          by_(call.Owner.IsSpell || IsAccelerated(&call.Owner, call.Pattern, nullptr) ? AIDamageBy::Spell
                                                                                      : AIDamageBy::Skill) {
        bool const isAlly = call.Owner.IsAlly;
        // Includes the damage bonus of the owner's side.
        int const own = isAlly ? call.Field.AllyAddDamageFromAll : call.Field.EnemyAddDamageFromAll;
        for (auto& group : groups_) group.Damage = damage + own;
        for (auto& card : targets) {
            auto& group = groups_[card.IsAlly];
            if (card.IsLeader)
                group.Leader = &card;
            else
                group.Targets.push_back({&card, DestroyedValue(card, call.Pattern, call.Situation), RateOf(card)});
        }
        // Has an entry for each class and in-play card, since TrialOf dereferences its search
        // result without a test. A target from outside this list must not be passed in.
        for (auto& card : call.Field.CardListSet.BothClassAndInplayCards) barriers_.emplace_back(card);
    }
    float RateOf(AIVirtualCard& card) const {
        return call_.Field.AI->StyleQuery.GetUnitRate(call_.Field, card, call_.Pattern) *
               EvaluateAllBattleBonusRate(card, call_.Pattern, {}, call_.Situation);
    }
    float OfOneHit(bool isMax) const;
    float Average() const;
    float Max() const;

private:
    static std::vector<int> LivesOf(const Group& group) {
        std::vector<int> lives;
        for (auto const& target : group.Targets) lives.push_back(target.Card->Life());
        return lives;
    }
    static AIBarrierPseudoSimulationInfo& TrialOf(Barriers& trials, const AIVirtualCard& card) {
        return *std::find_if(trials.begin(), trials.end(), [&](auto const& trial) { return trial.Owner == &card; });
    }
    // Gives the damage that gets through, or 0 if a shield stops it. Spread also uses it to probe
    // targets it may not hit; barriers are taken off separately, in AfterHit.
    int HitOn(AIVirtualCard& card, Barriers& trials, int damage) const {
        return card.SimulateDamageShield(damage, by_) ? TrialOf(trials, card).SimulateDamageAmount(damage, by_) : 0;
    }
    void AfterHit(AIVirtualCard& card, Barriers& trials, bool hasLeft) const {
        TrialOf(trials, card).DepriveBarrier(AIBarrierStopTiming::AfterDamage);
        // The other trials have to learn that the card has left before the next hit is worked out.
        if (hasLeft) call_.Field.TagPreprocessContainer.PseudoLeave(trials, card);
    }
    int LifeAfterBuffs(AIVirtualCard& card, int life, int hits) const {  // adds buffs for taking damage, once per hit
        // With life 3 and a buff of -1, two hits leave 1, while four hits end the loop at 0.
        // Without a buff the loop doesn't run.
        for (int const buff = GetDamagedLifeBuff(card, call_.Situation); buff != 0 && hits > 0; --hits)
            if ((life += buff) < 1) break;
        return std::max(0, life);
    }
    Outcome Spread(const Group&, Outcome from) const;
    Outcome Concentrate(const Group&, const Outcome& from) const;
    float HitInOrder(const Group&, const std::vector<std::size_t>& order, Outcome&) const;
    float Leader(const Group&, Barriers& trials, int& life, int& count) const;

    const AIScriptCall& call_;
    int damage_, count_, targets_;
    AIDamageBy by_;
    Group groups_[2];  // [isAlly]
    Barriers barriers_;
};

float RandomHits::OfOneHit(bool isMax) const {
    float sum = 0, most = LowestValue;
    for (auto const& group : groups_) {
        auto const add = [&](float value) { sum += value, most = std::max(most, value); };
        if (auto* leader = group.Leader)
            add(EvaluateLeaderLife(leader->Life() - leader->SimulateDamageAmount(damage_, by_), leader->Life(),
                                   leader->IsAlly, call_.Owner.IsAlly));
        for (auto const& target : group.Targets) {
            // A target that would die counts with its BreakValue, another one by the damage. At a
            // rate of 0.5, a loss of 3 counts 1.5 for a follower with 5 life, but BreakValue for
            // one with 2.
            int const lost = target.Card->SimulateDamageAmount(damage_, by_);
            add(SideOf(*target.Card) *
                (target.Card->Life() - lost < 1 ? target.BreakValue : target.BattleBonusRate * float(lost)));
        }
    }
    // Each target is equally likely, so the average divides by their number, which can't be 0
    // because EvaluateRandomDamage returns early without targets.
    return isMax ? most : sum / float(targets_);
}

// Spreads the hits so that they do the least harm. That is the worst case for enemy cards, but the best for own ones.
Outcome RandomHits::Spread(const Group& group, Outcome result) const {
    // Lives, barriers and hits go on from the given state, but the value starts anew, so a caller
    // that continues an earlier outcome has to save its value.
    result.Value = 0;
    auto const& targets = group.Targets;
    std::vector<std::size_t> order(targets.size());
    std::iota(order.begin(), order.end(), std::size_t(0));
    // The least valuable targets come first, so ties and unavoidable kills fall on them.
    std::stable_sort(order.begin(), order.end(),
                     [&](auto a, auto b) { return targets[a].BreakValue < targets[b].BreakValue; });
    float const side = targets.empty() ? 1 : SideOf(*targets[0].Card);
    std::vector<int> hits(targets.size());
    // Each hit goes to the survivor that would lose the least, or to the least valuable target if
    // any hit would kill. Take damage 2, lives 2 and 5 and BreakValues 3 and 8, without barriers
    // or buffs: two hits bring the second target to 1, then the third kills the first.
    for (; result.RestCount > 0; --result.RestCount) {
        std::optional<std::size_t> chosen, first;
        int least = 0;
        for (auto const at : order) {
            int const life = result.Lives[at];
            if (life <= 0) continue;
            if (!first) first = at;
            int const hit = HitOn(*targets[at].Card, result.Trials, group.Damage);
            if (hit >= 1 && hit >= life) continue;  // it would die
            if (!chosen || hit < least) chosen = at, least = hit;
        }
        // Everyone is dead. The hits that are left stay in RestCount for the caller.
        if (!first) {
            result.Value *= side;
            return result;
        }
        auto const at = chosen ? *chosen : *first;
        auto& card = *targets[at].Card;
        auto& life = result.Lives[at];
        life = std::max(0, life - HitOn(card, result.Trials, group.Damage));
        ++hits[at];
        AfterHit(card, result.Trials, life < 1);
        if (life < 1) result.Value += targets[at].BreakValue;
    }
    for (std::size_t at = 0; at < targets.size(); ++at) {
        auto& life = result.Lives[at];
        // The dead were already counted in the loop. Survivors now get their buffs for the hits
        // they took, which can still kill them; otherwise each lost point of life counts 1,
        // without the BattleBonusRate.
        if (life < 1) continue;
        life = LifeAfterBuffs(*targets[at].Card, life, hits[at]);
        result.Value += life < 1 ? targets[at].BreakValue : float(targets[at].Card->Life() - life);
    }
    result.Value *= side;
    return result;
}

// All hits go to one target until it dies, then to the next.
float RandomHits::HitInOrder(const Group& group, const std::vector<std::size_t>& order, Outcome& state) const {
    float sum = 0;
    // Lives, barriers and the rest of the hits are changed in the given state, which Concentrate
    // keeps as its result.
    for (auto const at : order) {
        auto& life = state.Lives[at];
        auto const& target = group.Targets[at];
        float partial = 0;
        int const first = life;
        int hits = 0;
        while (life > 0 && state.RestCount > 0) {
            int const hit = HitOn(*target.Card, state.Trials, group.Damage);
            life = std::max(0, life - hit);
            // Known behaviour: buffs for taking damage count only once there were as many hits as it had life.
            if (++hits == first) life = LifeAfterBuffs(*target.Card, life, hits);
            partial += target.BattleBonusRate * float(hit);
            --state.RestCount;
            AfterHit(*target.Card, state.Trials, life < 1);
            // The kill replaces what the damage had counted so far. With life 5, damage 2, rate
            // 0.5 and BreakValue 6, two hits are worth 2 and a third makes it 6.
            if (life < 1) partial = target.BreakValue;
        }
        sum += partial;
        if (state.RestCount <= 0) break;
    }
    return sum;
}
// Tries each set of targets as the first ones to be hit.
Outcome RandomHits::Concentrate(const Group& group, const Outcome& from) const {
    auto const count = group.Targets.size();
    std::optional<Outcome> best;
    // The highest bit stands for the first target. With three targets, mask 5 (binary 101) gives
    // the order 0, 2, 1. The work doubles with each target, so this is meant for the few followers
    // of one side.
    for (unsigned mask = 0; mask < 1u << count; ++mask) {
        std::vector<std::size_t> order;
        for (bool const isFirst : {true, false})
            for (std::size_t at = 0; at < count; ++at)
                if (bool(mask >> (count - 1 - at) & 1) == isFirst) order.push_back(at);
        Outcome tried = from;
        // The group must not be empty, as its first target gives the side; the callers check that.
        tried.Value = SideOf(*group.Targets[0].Card) * HitInOrder(group, order, tried);
        if (!best || tried.Value > best->Value) best = std::move(tried);
    }
    return *best;
}
// Life and count are changed for the caller, so the next group can get the unused hits and a later
// call can go on with the same leader.
float RandomHits::Leader(const Group& group, Barriers& trials, int& life, int& count) const {
    auto& leader = *group.Leader;
    int const before = life;
    while (count > 0 && life >= 1) {
        life -= HitOn(leader, trials, group.Damage);
        TrialOf(trials, leader).DepriveBarrier(AIBarrierStopTiming::AfterDamage);
        --count;
    }
    // Hits are left only if the leader has died, and its life may then be below 0: life 3 and
    // damage 2 give -1 after two of three hits, which becomes 0.
    if (count > 0) life = 0;
    return EvaluateLeaderLife(life, before, leader.IsAlly, call_.Owner.IsAlly);
}

float RandomHits::Average() const {
    auto const& own = groups_[true];
    auto const& other = groups_[false];
    // ---- how the hits are split
    int const each = count_ / targets_;
    int ownLeader = own.Leader ? each : 0, otherLeader = other.Leader ? each : 0;
    int const half = (count_ - ownLeader - otherLeader) / 2;
    int ownShare = own.Targets.empty() ? 0 : half, otherShare = other.Targets.empty() ? 0 : half;
    int const rest = count_ - ownLeader - otherLeader - ownShare - otherShare;
    (other.Leader             ? otherLeader
     : !other.Targets.empty() ? otherShare
     : !own.Targets.empty()   ? ownShare
                              : ownLeader) += rest;

    Barriers ofLeaders = barriers_;
    // Unused hits are carried in left from group to group: enemy followers, enemy leader, own
    // followers, own leader, and then back to the enemy side.
    int left = 0, otherLife = other.Leader ? other.Leader->Life() : 0;
    Outcome spread, focused;
    if (!other.Targets.empty()) {
        Outcome const start{0, LivesOf(other), barriers_, otherShare};
        spread = Spread(other, start);
        // If even the spread hits kill everyone, concentrating them can't differ much, so the same
        // outcome serves for both cases.
        focused = spread.IsAnyAlive() ? Concentrate(other, start) : spread;
        left = focused.RestCount;
    }
    float leaders = 0, ownValue = 0;
    if (other.Leader) {
        left += otherLeader;
        leaders += Leader(other, ofLeaders, otherLife, left);
    }
    if (!own.Targets.empty()) {
        Outcome const start{0, LivesOf(own), barriers_, left + ownShare};
        auto result = Spread(own, start);
        ownValue = result.Value;
        if (result.IsAnyAlive()) {
            // Both cases start from the same state and count half each. If spreading already kills
            // all, its value stands alone.
            result = Concentrate(own, start);
            ownValue = (ownValue + result.Value) * 0.5f;
        }
        left = result.RestCount;
    }
    if (own.Leader) {
        left += ownLeader;
        int life = own.Leader->Life();
        leaders += Leader(own, ofLeaders, life, left);
    }
    if (left > 0 && !other.Targets.empty()) {  // remaining hits go to enemy followers
        // Spread and Concentrate set the value anew, so the values of the first round are saved
        // and added afterwards.
        float const spreadSoFar = spread.Value, focusedSoFar = focused.Value;
        spread.RestCount = focused.RestCount = left;
        spread = Spread(other, spread);
        spread.Value += spreadSoFar;
        left = spread.RestCount;
        if (spread.IsAnyAlive()) {
            focused = Concentrate(other, focused);
            focused.Value += focusedSoFar;
            left = focused.RestCount;
        } else
            focused.Value = spread.Value;
    }
    // The last unused hits go to the enemy leader, if it is still alive, with the barriers and
    // life left from its first turn.
    if (left > 0 && other.Leader && otherLife > 0) leaders += Leader(other, ofLeaders, otherLife, left);
    return ownValue + leaders + (spread.Value + focused.Value) * 0.5f;
}

float RandomHits::Max() const {
    auto const& own = groups_[true];
    auto const& other = groups_[false];
    auto const leaderAlone = [&](const Group& group, int count, int& life) {
        Barriers trials = barriers_;
        life = group.Leader->Life();
        return Leader(group, trials, life, count);
    };
    int left = count_, life = 0;
    std::optional<float> ofLeader, ofInplay;
    if (other.Leader) {
        ofLeader = leaderAlone(other, count_, life);
        // Hits that kill the enemy leader settle the matter, so no other split is tried.
        if (life < 1) return *ofLeader;
    }
    if (!other.Targets.empty()) {
        auto result = Concentrate(other, {0, LivesOf(other), barriers_, count_});
        ofInplay = result.Value;
        // Once the enemy followers are dead, the remaining hits go on to their leader, with the
        // barriers as they are after those hits.
        left = result.RestCount;
        if (left > 0 && other.Leader) {
            life = other.Leader->Life();
            *ofInplay += Leader(other, result.Trials, life, left);
            if (life < 1) return *ofInplay;
        }
    }
    float const ofOther = std::max(ofLeader.value_or(LowestValue), ofInplay.value_or(LowestValue));
    // Without enemy targets the sum must start at 0, or LowestValue would get into the result.
    float const sum = ofLeader || ofInplay ? ofOther : 0;
    if (left <= 0 || (own.Targets.empty() && !own.Leader)) return sum;
    float ofOwn = own.Leader ? leaderAlone(own, left, life) : LowestValue;
    if (!own.Targets.empty()) {
        // For the own side the hits are spread to do the least harm, and what is left goes to the
        // leader. The better of this and hitting the leader alone counts.
        auto result = Spread(own, {0, LivesOf(own), barriers_, left});
        if (result.RestCount > 0 && own.Leader) {
            life = own.Leader->Life();
            result.Value += Leader(own, result.Trials, life, result.RestCount);
        }
        ofOwn = std::max(ofOwn, result.Value);
    }
    return sum + ofOwn;
}
}  // namespace

float EvaluateRandomDamage(const AIScriptCall& call, AITokens filters, int damage, int damageCount, bool isMax) {
    if (damageCount < 0) {
        LogError("EvaluateRandomMultiDamageAverage() error!! damageCount < 0");
        return 0;
    }
    // The situation is passed to the filters only for a single hit.
    auto targets = MultipleFiltering(call.Field.CardListSet.BothClassAndInplayCards, filters, &call.Owner, call.Pattern,
                                     damageCount == 1 ? call.Situation : nullptr, true);
    targets.Keep([](const AIVirtualCard& card) { return card.IsUnit || card.IsLeader; });
    if (targets.Empty()) return 0;
    // The cap bounds the loops that simulate one hit at a time.
    RandomHits const hits(call, targets, damage, std::min(damageCount, AITokenIdCollection::MaxTokens));
    // A single hit is valued exactly, target by target; several are estimated by splitting them
    // up.
    return damageCount == 1 ? hits.OfOneHit(isMax) : isMax ? hits.Max() : hits.Average();
}
}  // namespace battle::ai
