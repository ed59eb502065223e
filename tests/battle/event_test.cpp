// Events of a battle, and how long their listeners hear them.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
namespace {
struct Counter {
    int calls = 0;
    Vfx Hit(SkillProcessor&) {
        ++calls;
        return {};
    }
    Vfx Leaves(BattlePlayerBase& side, SkillProcessor&) {
        ++calls;
        side.OnTurnEnd.Remove<&Counter::Leaves>(*this, side);
        return {};
    }
};
}  // namespace

// Listeners of the rules are copied with the battle: a trial calls the copies, not the original ones. A listener may
// remove itself while it runs.
TEST(RuleEvent, IsCopiedWithTheBattle) {
    Board board;
    SkillProcessor queue(*board);
    auto& side = board.Me();
    auto &always = board->Make<Counter>(), &once = board->Make<Counter>(), &leaving = board->Make<Counter>();
    side.OnTurnEnd.Add<&Counter::Hit>(always);
    side.OnTurnEnd.Once<&Counter::Hit>(once);
    side.OnTurnEnd.Add<&Counter::Leaves>(leaving, side);

    IBattleContext silent;
    BattleState trial(board.State(), silent);
    SkillProcessor trialQueue(*trial);
    trial->BattlePlayer->OnTurnEnd(trialQueue);
    EXPECT_EQ(trial.Twin(always).calls, 1);
    EXPECT_EQ(always.calls, 0);

    side.OnTurnEnd(queue);
    side.OnTurnEnd(queue);
    EXPECT_EQ(always.calls, 2);
    EXPECT_EQ(once.calls, 1);
    EXPECT_EQ(leaving.calls, 1);
}

// A listener hears the events of one card or of all, and does so always, once, or as long as its token exists.
TEST(Event, ListenersHearOneCardOrAll) {
    auto board = Board().Mine({Follower(1, 1), Follower(1, 1)});
    auto &first = board.My(0), &second = board.My(1);
    auto& onPlay = board.Context().events.card.OnCheckCanPlay;
    std::string heard;
    auto hear = [&](char who, bool answer = true) {
        return [&heard, who, answer](BattleCardBase&) {
            heard += who;
            return answer;
        };
    };
    onPlay.On(hear('a'));
    onPlay.On(first, hear('f', false));
    onPlay.Once(second, hear('s'));
    {
        auto const token = onPlay.Follow(hear('t'));
        EXPECT_FALSE(onPlay(first));  // true only if all listeners agree
        EXPECT_TRUE(onPlay(second));
    }
    EXPECT_TRUE(onPlay(second));
    EXPECT_EQ(heard,
              "aft"
              "ast"
              "a");
}
}  // namespace battle
