// What life, attacks and removals are worth to the AI.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
namespace {
TEST(AIValue, TheLastLifePointsCountMost) {
    struct {
        int now, before;
        bool isAllyLeader;
        // Positive is good for the AI, so the same loss from 20 to 17 gives 1.881 on the opposing
        // leader and -1.881 on its own. Above 20 a point is worth a flat half: 21 to 20 gives 0.5
        // and 20 to 22 gives 1. The huge gain must not overflow: half of 1,999,999,980 is
        // 999,999,990, which as a float rounds to 1e9f.
        float worth;
    } const cases[] = {
        {20, 20, false, 0},    {17, 20, false, 1.881f}, {20, 21, false, 0.5f},
        {1, 2, false, 1.935f}, {17, 20, true, -1.881f}, {22, 20, true, 1},
        {-3, 5, false, 1030},  {-3, 5, true, -10030},   {2'000'000'000, 20, true, 1e9f},
    };
    for (auto const& [now, before, isAllyLeader, worth] : cases)
        EXPECT_NEAR(EvaluateLeaderLife(now, before, isAllyLeader, true), worth, 0.001) << before << " to " << now;
}

TEST(AIValue, ImmediateAttacksHaveAValue) {
    struct {
        std::vector<TestCard> foes;
        bool hasGuard, isRush;
        // Where a follower is destroyed, the worth equals its attack plus life: 5 for the 2/3 and
        // 4 for the 2/2. With Rush and two targets, the better one has to count, as the 1/1 would
        // only give 2.
        float worth;
    } const cases[] = {
        {{}, false, false, 1.881f},          // three damage to the leader
        {{}, false, true, 0},                // with Rush, there is nothing to attack
        {{Follower(1, 5)}, true, false, 3},  // only damages the Ward
        {{Follower(2, 3)}, true, false, 5},  // destroys the Ward
        {{Follower(1, 1), Follower(2, 2)}, false, true, 4},
    };
    for (auto const& [foes, hasGuard, isRush, worth] : cases) {
        Board board;
        for (auto const& foe : foes) board.Foes({foe});
        AIBoard const ai(board.Mine({Follower(1, 1)}));
        // The Ward is always the first foe, so a case with hasGuard needs at least one.
        if (hasGuard) ai.Their(0).IsGuard = true;
        auto const inPlay = ai.Field().AllyInplayCards.Count();
        EXPECT_NEAR(EvalInstantAttack(3, 3, 1, EmptyPlayPtn, ai.My(0), nullptr, isRush), worth, 0.3) << foes.size();
        EXPECT_EQ(ai.Field().AllyInplayCards.Count(), inPlay);  // the card was only added during the calculation
    }
}

TEST(AIValue, TheMostValuableCardIsRemoved) {
    AIBoard const ai(
        Board().Mine({Follower(2, 2)}).Foes({Follower(3, 3), Follower(5, 5), Follower(3, 3), Follower(9, 9)}));
    // Without Ambush the 9/9 would be the first choice for Best.
    ai.Their(3).IsSneak = true;
    AICardList const foes = ai.Field().EnemyInplayCards;
    auto const choose = [&](AISelectTargetPattern pattern, int count) {
        std::vector<int> places;
        for (auto& card : SelectMultipleRemovalTargets(foes, &ai.My(0), ai.Field(), EmptyPlayPtn, nullptr, pattern,
                                                       AIRemovalType::Destroy, count))
            places.push_back(ai.Field().EnemyInplayCards.IndexOf(card));
        return places;
    };
    // of equal followers, the first is chosen; followers in Ambush can't be
    EXPECT_EQ(choose(AISelectTargetPattern::Best, 2), (std::vector<int>{1, 0}));
    // Asking for more targets than there are returns the three that can be chosen.
    EXPECT_EQ(choose(AISelectTargetPattern::Best, 9), (std::vector<int>{1, 0, 2}));
    EXPECT_EQ(choose(AISelectTargetPattern::Worst, 1), (std::vector<int>{0}));
}

TEST(AIValue, PlansForTheHand) {
    AIBoard const ai(Board().Hand({Follower(3, 3, 3), Follower(8, 8, 8), Follower(1, 1, 2)}));
    auto& recorder = *ai.ai.PlayPtnRecorder;
    recorder.CreateValidPlayPtnList(ai.Field());
    std::vector<PlayPtn> plans;
    for (auto const* record : recorder.ValidPlayPtnList()) plans.push_back(record->PlayPtn);
    // The numbers are places in the hand, whose cards cost 3, 8 and 2. With 10 play points, 2 + 8
    // just fits, while 3 + 8 and all three together are too expensive.
    EXPECT_EQ(plans, (std::vector<PlayPtn>{{}, {2}, {1}, {0}, {2, 1}, {2, 0}}));  // cheap cards come first
    EXPECT_EQ(recorder.GetRestPp({2, 0}, ai.Field()), 5);

    // Cards that a play discards or buries can't be played afterwards.
    auto& record = *recorder.FindMatchedPlayPtnRecord({0}, ai.Field());
    auto& hand = ai.Field().AllyHandCards;
    record.CheckRegisteredDiscardInfo({nullptr, {&hand[1]}, true, false});
    // The plan only plays card 0, so losing card 1 doesn't spoil it.
    EXPECT_TRUE(record.IsValid);
    EXPECT_EQ(record.DiscardCount(), 1);
    // One lost card is enough to make the whole list unusable.
    EXPECT_FALSE(record.IsAllTargetsUsableHandCard({&hand[1], &hand[2]}));
    EXPECT_TRUE(record.IsAllTargetsUsableHandCard({&hand[2]}));
}
}  // namespace
}  // namespace battle::ai
