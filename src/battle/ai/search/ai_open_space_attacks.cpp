/*
 * Searches for the attacks that leave the best field once the fitting hand plays are counted in.
 * Search picks sets of own attackers, TryTargets orders the enemy followers, and Try plays one
 * combination on a reused working copy and scores it. Result, BestPlayPtnWithToken and the
 * tie-break index change together in Try. If time runs out or nothing was kept, Simulate takes its
 * answer from the time-over simulator instead.
 */
#include <numeric>

#include "battle/ai/search/ai_simulation.h"

namespace battle::ai {
namespace {
// Finds out which followers should attack and die to make room for the hand.
class BestOpenSpaceAttackAI final : public IBattleSimulationAI {
public:
    explicit BestOpenSpaceAttackAI(AIContext& ai) : ai_(ai) {}
    void Simulate(const AIFieldState& original, bool /*doesUseEvo*/, std::span<const PlayPtnWithToken> patterns,
                  const SimulationAdditionalActionInfoSet*) override {
        ai_.IsInVirutalSimulation = true;
        AIPlansAfter const plans(patterns, *original);
        Search(original, plans);
        // Cleared before the first return, so each way out of Simulate leaves the flag off.
        ai_.IsInVirutalSimulation = false;
        if (ai_.IsBattleEnd()) return;
        if (ai_.IsTimeUp() || !Result.BestResultField) {
            auto const quick = MakeTimeOverAttackSimulator(ai_);
            quick->Simulate(original, false, patterns, nullptr);
            FirstAction = quick->FirstAction;
            BestPlayPtnWithToken = quick->BestPlayPtnWithToken;
            return;
        }
        if (!BestPlayPtnWithToken) return;
        // The pointer leads into the kept sequence, whose cards lie in BestResultField. OnCopy is
        // needed to get the same move on the original field.
        auto const* first =
            GetFirstActionInfo(Result.ActionSequence, **Result.BestResultField, BestPlayPtnWithToken->PlayPtn);
        if (first) FirstAction = OnCopy(*first, *original);
    }

private:
    bool Stops() const { return ai_.IsBattleEnd() || ai_.IsTimeUp(); }
    void Search(const AIFieldState& original, const AIPlansAfter& plans) {
        auto& field = *original;
        std::vector<int> sorted(std::size_t(field.AllyInplayCards.Count()));
        std::iota(sorted.begin(), sorted.end(), 0);
        // Attackers strike in rising order of value, and the stable sort keeps equal values in
        // their order on the board.
        std::stable_sort(sorted.begin(), sorted.end(),
                         [&](int a, int b) { return field.AllyInplayCards[a].Value < field.AllyInplayCards[b].Value; });
        std::vector<std::uint64_t> seenAttackers;
        // Bit i selects sorted[i]: with three cards in play, mask 5 (101) takes the lowest and the
        // highest value. Mask 0 is valid too, so making no attack competes with the rest.
        for (int mask = 0; mask < 1 << sorted.size() && !Stops(); ++mask) {
            std::vector<int> attackers;
            bool isValid = true;
            for (std::size_t i = 0; i < sorted.size(); ++i) {
                if (!(mask >> i & 1)) continue;
                auto const& card = field.AllyInplayCards[sorted[i]];
                isValid = isValid && !card.IsAmulet && card.AttackableCount > 0;
                attackers.push_back(sorted[i]);
            }
            // Followers with equal hashes are interchangeable here, so a set that differs only in
            // which twin attacks is tried once.
            auto const hash = CalculateAttackSequenceHash(attackers, field);
            if (!isValid || std::find(seenAttackers.begin(), seenAttackers.end(), hash) != seenAttackers.end())
                continue;
            if (!TryTargets(original, plans, attackers)) return;
            seenAttackers.push_back(hash);
        }
    }
    // Returns false if time is up.
    bool TryTargets(const AIFieldState& original, const AIPlansAfter& plans, const std::vector<int>& attackers) {
        auto& field = *original;
        std::vector<int> targets;
        for (int i = 0; i < field.EnemyInplayCards.Count(); ++i)
            if (field.EnemyInplayCards[i].IsUnit) targets.push_back(i);
        std::vector<std::uint64_t> seen;
        // The targets start in ascending order, which next_permutation needs to reach every order.
        // The continue below jumps to that call, so a skipped duplicate still moves on.
        do {
            auto const hash = CalculateTargetSequenceHash(targets, field);
            if (std::find(seen.begin(), seen.end(), hash) != seen.end()) continue;
            seen.push_back(hash);
            // One bit for each attacker: with two attackers, flags runs from 0 to 3.
            for (unsigned flags = 0; flags < 1u << attackers.size(); ++flags) {
                if (Stops()) return false;
                Try(original, plans, attackers, targets, flags);
            }
        } while (std::next_permutation(targets.begin(), targets.end()));
        return true;
    }
    void Try(const AIFieldState& original, const AIPlansAfter& plans, const std::vector<int>& attackers,
             const std::vector<int>& targets, unsigned followerFlags) {
        if (work_)
            work_->Assign(original);
        else
            work_ = std::make_unique<AIFieldState>(original);
        auto& field = **work_;
        bool goesForFollower[16] = {};
        for (std::size_t i = 0; i < std::min<std::size_t>(16, attackers.size()); ++i)
            goesForFollower[i] = followerFlags >> i & 1;
        auto actions = GetActionInfoSequence(field, attackers, goesForFollower, -1);
        AICardList order;
        for (int const at : targets) order.Add(field.EnemyInplayCards[at]);
        ExecSimulation(field, actions, order,
                       {.IsHandRemovalValid = true, .NoSkipAttack = true, .CheckFirstActionFailure = true});
        // Time may have run out during the simulation, so this field is not scored.
        if (Stops()) return;
        auto const after = EvaluateLegalPlayPtnAfterSimulation(field, actions, plans.Patterns, plans.OpenCount(field),
                                                               plans.DefaultHashes);
        float const value = field.EvaluateField() + after.Value;
        // On equal values the lower BestFirstDeadActionIndex wins. That is why firstDead_ must be
        // updated with each kept result.
        if (!IsLargerThan(value, Result.MaxFieldValue) &&
            !(IsSameValue(value, Result.MaxFieldValue) && after.BestFirstDeadActionIndex < firstDead_))
            return;
        Result.Keep(*work_, actions, value, value);
        firstDead_ = after.BestFirstDeadActionIndex;
        BestPlayPtnWithToken = after.Best;
    }

    AIContext& ai_;
    std::unique_ptr<AIFieldState> work_;
    int firstDead_ = 2147483647;
};
}  // namespace
std::unique_ptr<IBattleSimulationAI> MakeBestOpenSpaceAttackAI(AIContext& ai) {
    return std::make_unique<BestOpenSpaceAttackAI>(ai);
}
}  // namespace battle::ai
