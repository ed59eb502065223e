// The skill queue: which skills react to an event, in which order, and what happens to the queue.
#include <gtest/gtest.h>

#include <set>

#include "battle/board.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/damage.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
// A skill without an effect. The log shows that it ran.
std::string On(std::string_view timing, std::string_view more = "") {
    // The skill targets its own card, so the log shows a bare name. The text in more is appended
    // as it is and must bring its own parentheses, as in "(option:a=1)".
    return "(skill:none)(timing:" + std::string(timing) + ")(condition:character=me)(target:character=me&target=self)" +
           std::string(more);
}
std::string Name(const BattleCardBase& card) {
    return card.IsClass() ? (card.IsPlayer() ? "me" : "op") : std::to_string(card.CardId());
}

// A test puts its cards on the board, calls follow() to listen, and passes an event to after().
// The listener belongs to the board's context, so a test that assigns a new board calls follow()
// again.
struct Queues : testing::Test {
    // Logs each skill that runs and its targets, with a "*" for each random number that was drawn before it.
    void follow() {
        // Random numbers drawn before this call don't count.
        drawn = board->stableRandomCount;
        board.Context().events.skill.OnSkillStart.On([this](SkillBase& skill, const CardList& targets, Happened&) {
            // The difference to the last skill's start gives the stars: 3 then and 5 now make
            // "**". Numbers that a skill draws for its own effect thus stand before the next
            // skill.
            int const now = board->stableRandomCount;
            log += (log.empty() ? "" : " ") + std::string(std::size_t(now - std::exchange(drawn, now)), '*') +
                   Name(*skill.OwnerCard);
            for (auto& card : targets)
                if (&card != skill.OwnerCard.Get()) log += ">" + Name(card);
        });
    }
    // Returns the log of what an event triggers.
    template <class Event>
    std::string after(Event&& happens) {
        // Clears the log but not drawn, so numbers drawn between two calls appear in the second
        // log. The queue is filled first and then processed as a whole, for the side me().
        log.clear();
        SkillProcessor queue(*board);
        happens(queue);
        PlayToEnd(queue.Process(board.Me()));
        return log;
    }
    BattlePlayerBase& me() { return board.Me(); }
    BattlePlayerBase& op() { return board.Foe(); }

    Board board;
    std::string log;
    int drawn = 0;
};

// Cards in hands are 11 and 21, those in play 31, 32 and 51, those in decks 42 and 52.
TEST_F(Queues, ListenersActInOrder) {
    // Destruction and resonance leave out 31, the card they are about, while the other two events
    // that get it let it react.
    struct Case {
        const char* event;
        void (*happens)(Queues&, SkillProcessor&);
        // Within hands, play and decks, the side whose turn it is goes first: 11 21, then 32 51,
        // then 42 52.
        const char* onMyTurn;
        // The last two events reach one side, so the turn makes no difference to them.
        const char* onTheirTurn;
    } const cases[] = {
        {"when_destroy_other",
         [](Queues& t, SkillProcessor& q) { StartSkillWhenDestroyOther(t.me(), t.board.My(0), q); },
         "11 21 32 51 42 52", "21 11 51 32 52 42"},
        {"when_summon_self_and_other",
         [](Queues& t, SkillProcessor& q) { StartSkillWhenSummonOther(t.me(), t.board.My(0), q); }, "11 21 31 32 51",
         "21 11 51 31 32"},
        {"when_burial_rite_other",
         [](Queues& t, SkillProcessor& q) { StartSkillWhenBurialRiteOther(t.me(), t.board.My(0), q); },
         "31 32 51 42 52", "51 31 32 52 42"},
        {"when_resonance_start",
         [](Queues& t, SkillProcessor& q) { StartSkillWhenResonanceStart(t.me(), q, {&t.board.My(0)}); }, "11 32 42",
         "11 32 42"},
        {"when_pp_healing", [](Queues& t, SkillProcessor& q) { StartSkillWhenPpHealing(t.me(), q); }, "31 32", "31 32"},
    };
    for (auto const& c : cases) {
        auto const card = [&](int id) { return Follower(1, 1).Id(id).Skill(On(c.event)); };
        board = Board().Mine({card(31), card(32)}).Hand({card(11)}).Foes({card(51)}).FoesHand({card(21)});
        for (auto* side : {&me(), &op()}) {
            auto& inDeck = *CreateNextIndexCard(*side, TestCards::All().Add(card(side == &me() ? 42 : 52)));
            side->DeckCardList.Add(inDeck);
            side->DeckSkillCardList.Add(inDeck);
        }
        follow();
        // The skills have no effect, so the second pass finds the same cards and differs just in
        // whose turn it is.
        for (bool const isMine : {true, false}) {
            me().IsSelfTurn = isMine;
            op().IsSelfTurn = !isMine;
            EXPECT_EQ(after([&](auto& q) { c.happens(*this, q); }), isMine ? c.onMyTurn : c.onTheirTurn) << c.event;
        }
    }
}

// Whole moves on small boards. Skills run in order, each random choice is made when its skill runs and not earlier, and
// skills of destroyed cards are handled.
TEST_F(Queues, MovesRunTheirSkillsInOrder) {
    auto const skill = [](std::string_view keyword, std::string_view timing, std::string_view target,
                          std::string_view option = "none") {
        return "(skill:" + std::string(keyword) + ")(timing:" + std::string(timing) +
               ")(condition:character=me)(target:" + std::string(target) + ")(option:" + std::string(option) + ")";
    };
    // The first target is one random enemy follower and draws a number, shown as "*"; the second
    // is all of them and draws none.
    std::string const one = "character=op&target=inplay&card_type=unit&random_count=1", all = "op.inplay.unit";
    auto const card = [](int id, int atk, int life, std::initializer_list<std::string> skills) {
        auto made = Follower(atk, life).Id(id);
        for (auto& text : skills) made = made.Skill(text);
        return made;
    };
    auto const lastWords = On("when_destroy");
    auto const play = [](Board& b) { return ActionProcessor(b.Me()).PlayCard(b.InHand(0)); };
    auto const attack = [](Board& b) { return ActionProcessor(b.Me()).Attack(b.My(0), b.Their(0)); };
    auto const endTurn = [](Board& b) { return EndTurn(*b); };
    struct Case {
        const char* name;
        Board board;
        std::function<Vfx(Board&)> move;
        // In the fight where both fall, 31 and 51 first run their fight skills. Then come the Last
        // Words of 31 and the reaction of 52 to its end, and the same for 51: "31 51 31 52 51 52".
        // The attacker's skill for after the attack doesn't run.
        const char* log;
    };
    // In the second case, 1 hits 51 and 52 and leaves 51 without life. 31 then draws its number
    // and finds just 52, which reacts as well. 51 no longer reacts to the play, but its Last Words
    // close the log: "1>51>52 *31>52 52 51".
    for (auto& c : std::vector<Case>{
             {"each skill draws a random number, even to choose one of one",
              Board()
                  .Hand({card(1, 1, 1, {skill("none", "when_play", one), skill("none", "when_play", one)})})
                  .Foes({card(51, 1, 1, {})}),
              play, "*1>51 *1>51"},
             {"Last Words run after the reactions to the play",
              Board()
                  .Hand({card(1, 1, 1, {skill("damage", "when_play", all, "damage=1")})})
                  .Mine({card(31, 1, 1, {skill("none", "when_summon_other", one)})})
                  .Foes({card(51, 1, 1, {lastWords, On("when_summon_other")}),
                         card(52, 1, 2, {On("when_summon_other")})}),
              play, "1>51>52 *31>52 52 51"},
             {"a random amount for each target",
              Board()
                  .Hand({card(1, 1, 1, {skill("damage", "when_play", all, "random_damage=1:1&type=each_target")})})
                  .Foes({card(51, 1, 1, {lastWords}), card(52, 1, 1, {lastWords})}),
              play, "1>51>52 **51 52"},
             {"a target that is destroyed before the fight only has Last Words",
              Board()
                  .Mine({card(31, 1, 1, {skill("damage", "when_attack", all, "damage=5"), On("when_fight")})})
                  .Foes({card(51, 1, 1, {On("when_fight"), lastWords})}),
              attack, "31>51 31 51"},
             {"both are destroyed: the attacker's Last Words come first",
              Board()
                  .Mine({card(31, 1, 1, {On("when_fight"), lastWords, On("when_attack_after")})})
                  .Foes({card(51, 1, 1, {On("when_fight"), lastWords}), card(52, 1, 1, {On("when_destroy_other")})}),
              attack, "31 51 31 52 51 52"},
             {"at the end of a turn, hands come before cards in play",
              Board()
                  .Hand({card(1, 1, 1, {On("self_turn_end")})})
                  .FoesHand({card(2, 1, 1, {On("op_turn_end")})})
                  .Mine({card(31, 1, 1, {skill("damage", "self_turn_end", one, "damage=1")})})
                  .Foes({card(51, 1, 1, {On("op_turn_end"), lastWords})})
                  .Deck(5),
              endTurn, "1 2 *31>51 51"}}) {
        board = c.board;
        follow();
        log.clear();
        PlayToEnd(c.move(board));
        EXPECT_EQ(log, c.log) << c.name;
        // Errors of skills end up in the context's log instead of stopping the battle, so a line
        // there that isn't about drawing cards is a failure.
        for (auto& line : board.Context().log)
            if (!line.starts_with("drawDeck")) ADD_FAILURE() << c.name << ": " << line;
    }
}

TEST_F(Queues, DestroyedCardsOnlyRunLastWords) {
    board = Board().Mine({Follower(1, 1).Id(31).Skill(On("when_pp_healing")).Skill(On("when_destroy"))});
    follow();
    auto& card = board.My(0);
    // Destroys the card when its first skill ends. The exchange keeps this to one time, because
    // the handler is called again after the Last Words.
    auto const dies = [&](SkillBase&, const CardList&, Happened&, SkillProcessor& queue) {
        if (!std::exchange(card.IsDestroyedBySkill, true)) {
            queue.Register(CreateProcessInfo(card, {Timing::OnWhenPpHealStart}));
            queue.Register(CreateProcessInfo(card, {Timing::OnWhenDestroyStart}), true);
        }
        return Vfx();
    };
    board.Context().events.skill.OnSkillEnd.On(dies);
    // The first skill runs while the card is alive. The second can't, because the card is destroyed. Last Words don't
    // need a living card.
    EXPECT_EQ(after([&](auto& q) { StartSkillWhenPpHealing(me(), q); }), "31 31");
    // Index 1 is the skill for when_destroy; running it marks it as used, even on a destroyed
    // card.
    EXPECT_TRUE(card.Skills()[1].Used);
}

// Endless nesting of queues must stop before the program's stack overflows.
TEST_F(Queues, EndlessNestingIsStopped) {
    board = Board().Mine({Follower(1, 1).Skill(On("when_pp_healing"))});
    int runs = 0;
    // Each finished skill starts a queue of its own with the same event, which runs the skill
    // again one level deeper, and so on without an end.
    board.Context().events.skill.OnSkillEnd.On([&](SkillBase&, const CardList&, Happened&, SkillProcessor&) {
        ++runs;
        SkillProcessor inner(*board);
        StartSkillWhenPpHealing(me(), inner);
        return inner.Process(me(), true);
    });
    after([&](auto& q) { StartSkillWhenPpHealing(me(), q); });
    // The limit stops the skill after 100 runs and is reported once, not at each of the levels
    // that are left.
    EXPECT_EQ(runs, 100);
    EXPECT_EQ(board.Context().log.size(), 1u);
    board.Context().events.skill.OnSkillEnd = {};
    board->Steps = 0;  // as at the start of the next move
    follow();
    EXPECT_NE(after([&](auto& q) { StartSkillWhenPpHealing(me(), q); }), "");
}

TEST_F(Queues, AFailingSkillDoesNotStopOthers) {
    board =
        Board().Mine({Follower(1, 1).Id(31).Skill(On("when_pp_healing")).Skill(On("when_pp_healing", "(option:a=1)"))});
    // Fails for the first skill and then works like its base, so the second skill shows whether
    // the queue went on.
    struct : ExecutionInfoCreatorBase {
        FixedTargets FixedSkillApplyTarget(SkillBase& skill, const Happened& event) override {
            if (std::exchange(isFirst, false)) throw std::runtime_error("broken");
            return ExecutionInfoCreatorBase::FixedSkillApplyTarget(skill, event);
        }
        bool isFirst = true;
    } once;
    board.Context().execution = &once;
    follow();
    EXPECT_EQ(after([&](auto& q) { StartSkillWhenPpHealing(me(), q); }), "31");
    ASSERT_EQ(board.Context().log.size(), 1u);
    EXPECT_NE(board.Context().log[0].find("broken"), std::string::npos);
    // The failed skill must not be left behind as the running one.
    EXPECT_EQ(board->Running, nullptr);

    // Exceptions in listeners change nothing.
    board.Context().events.skill.OnBeforeProcess.On([](SkillBase&) { throw std::runtime_error("no picture"); });
    EXPECT_EQ(after([&](auto& q) { StartSkillWhenPpHealing(me(), q); }), "31 31");
    // One line from the broken skill and one for each of the two exceptions of the listener.
    EXPECT_EQ(board.Context().log.size(), 3u);

    struct : ExecutionInfoCreatorBase {  // if a condition throws an exception, it counts as false
        // 31 has no option type=a, so its condition throws an exception; 32 has it and runs.
        bool CheckCondition(SkillBase& skill, const Happened&, bool, const ConditionLeaveOut&) override {
            if (skill.GetOption(ContentKeyword::type) != "a") throw std::runtime_error("unreadable");
            return true;
        }
    } failing;
    board = Board().Mine({Follower(1, 1).Id(31).Skill(On("when_pp_healing")),
                          Follower(1, 1).Id(32).Skill(On("when_pp_healing", "(option:type=a)"))});
    board.Context().execution = &failing;
    follow();
    EXPECT_EQ(after([&](auto& q) { StartSkillWhenPpHealing(me(), q); }), "32");
    EXPECT_EQ(board.Context().log.size(), 1u);
}

// A lasting skill starts once when its condition becomes true, and stops once when it becomes false.
TEST_F(Queues, LastingSkillsStartAndStopOnce) {
    board =
        Board().Mine({Follower(1, 1).Skill("(skill:none)(timing:when_change_inplay)(condition:{op.inplay.unit.count}>0)"
                                           "(target:character=me&target=self)")});
    auto& skill = board.My(0).Skills()[0];
    auto const change = [&](auto& q) { StartSkillWhenChangeInplay(me(), q); };
    follow();
    EXPECT_EQ(after(change), "");
    board.Foes({Follower(1, 1)});
    EXPECT_NE(after(change), "");
    EXPECT_TRUE(skill.IsResidentSkillStart);
    EXPECT_EQ(after(change), "");
    op().ClassAndInPlayCardList.Remove(board.Their(0));
    {
        SkillProcessor dropped(*board);  // filled, but never run
        change(dropped);
        // The mark changes as soon as the stop is queued, before it runs.
        EXPECT_FALSE(skill.IsResidentSkillStart);
    }
    // Dropping the queue restores the mark. Otherwise the skill would count as stopped, and the
    // real stop below wouldn't run.
    EXPECT_TRUE(skill.IsResidentSkillStart);
    EXPECT_NE(after(change), "");  // runs in order to stop
    EXPECT_FALSE(skill.IsResidentSkillStart);
}

// If the end of a buff leaves a follower without life, it's destroyed when the queue continues, not immediately.
TEST_F(Queues, TheEndOfABuffCanDestroyAFollower) {
    struct Case {
        bool evolves;
        int damage;
        const char* left;
    };
    // The buff raises the life from 2 to 5. With 3 damage, 2 is left, and without the 3 of the
    // buff it's -1, so the follower falls. With 1 damage it is 5 - 1 - 3 = 1. Evolving adds 2 to
    // attack and life in time: 5 - 3 + 2 - 3 = 1, shown as 3/1.
    for (auto const& [evolves, damage, left] : {Case{false, 3, ""}, {false, 1, "1/1"}, {true, 3, "3/1"}}) {
        board =
            Board()
                .Mine({Follower(1, 2).Skill("(skill:powerup)(timing:when_pp_healing)(condition:character=me)(target:me."
                                            "inplay_self)(option:add_life=3)(preprocess:" +
                                            std::string(evolves ? "evolution_end_stop" : "turn_end_stop=me") + ")")})
                .Deck(3);
        after([&](auto& q) { StartSkillWhenPpHealing(me(), q); });
        ASSERT_EQ(board.My(0).Life(), 5);
        DamageLife(board.My(0), damage);
        PlayToEnd(evolves ? ActionProcessor(me()).Evolution(board.My(0)) : EndTurn(*board));
        std::string seen;
        for (auto& card : me().InPlayCards()) seen += std::to_string(card.Atk()) + "/" + std::to_string(card.Life());
        EXPECT_EQ(seen, left);
        EXPECT_EQ(me().CemeteryList.Count(), *left ? 0 : 1);
    }
}

// Consecutive skills that act from the deck run in random order.
TEST_F(Queues, DeckSkillsAreShuffledAmongThemselves) {
    auto const fromDeck = [](int id) {
        return Follower(1, 1).Id(id).Skill(
            "(skill:none)(timing:when_pp_healing)(condition:character=me&target=deck_self)(target:none)");
    };
    std::set<std::string> seen;
    for (int seed = 1; seed <= 20; ++seed) {
        board = Board(seed)
                    .Mine({Follower(1, 1).Id(31).Skill(On("when_pp_healing"))})
                    .Deck({fromDeck(41), fromDeck(42), fromDeck(43)});
        follow();
        seen.insert(after([&](auto& q) {
            // 31 acts from play and splits the deck's cards: 41 and 42 may swap, while 43 stays
            // last. It isn't shuffled with those before 31.
            StartSkills({&me().DeckCardList[0], &me().DeckCardList[1], &board.My(0), &me().DeckCardList[2]},
                        {Timing::OnWhenPpHealStart}, {}, q);
        }));
    }
    // Both orders must turn up within the 20 seeds. The logs hold no "*", so the shuffle doesn't
    // count as a drawn number in stableRandomCount.
    EXPECT_EQ(seen, (std::set<std::string>{"41 42 31 43", "42 41 31 43"}));
}

TEST_F(Queues, OneOfSeveralCopiesActsFromTheDeck) {
    std::set<int> seen;
    for (int seed = 1; seed <= 20; ++seed) {
        // The three cards share an id, unlike those in the test above, so just one of them may
        // act.
        auto const copy = Follower(1, 1).Id(41).Skill(
            "(skill:summon_card)(timing:when_pp_healing)(condition:character=me&target=deck_self)(target:none)");
        board = Board(seed).Deck({copy, copy, copy});
        int acted = -1, runs = 0;
        board.Context().events.skill.OnBeforeProcess.On([&](SkillBase& skill) {
            acted = skill.OwnerCard->Index;
            ++runs;
        });
        after([&](auto& q) { StartSkills(me().DeckCardList, {Timing::OnWhenPpHealStart}, {}, q); });
        EXPECT_EQ(runs, 1);
        seen.insert(acted);
    }
    // Over the 20 seeds, each of the three copies must have had its turn.
    EXPECT_EQ(seen.size(), 3u);
}

TEST_F(Queues, TheLeaderRepeatsLastWords) {
    board = Board().Mine({Follower(1, 1).Id(31).Skill(On("when_destroy")), Amulet().Id(32).Skill(On("when_destroy"))});
    auto& info = board->Make<RepeatSkillInfo>();
    info.Timing = "when_destroy";
    // Limits the repetition to followers. The amulet's Last Words run once and, as the later
    // results show, don't use up the repetition.
    info.Target = "unit";
    info.Skill = board.My(0).Skills()[0];
    Give(me().Class(), Ability::RepeatSkill, &info);
    follow();
    auto const lastWords = [&](int card) {
        // Queues the Last Words by themselves. The card isn't taken out of play here, so My(0) is
        // still 31 at the second call.
        return [&, card](SkillProcessor& q) { q.Register(CreateWhenDestroyInfo(board.My(card), q).second, true); };
    };
    EXPECT_EQ(after(lastWords(1)), "32");
    EXPECT_EQ(after(lastWords(0)), "31 31");
    EXPECT_EQ(after(lastWords(0)), "31");  // the limit is used up
}

TEST_F(Queues, ASkillCanDependOnThePreviousOne) {
    auto const second =
        "(skill:none)(timing:when_play)(condition:character=me)(target:character=me&target=last_target)";
    // With one follower in play, the condition of more than 5 fails. The first skill then leaves
    // no last target, and the second has nothing to act on and stays out of the log, too.
    for (bool const holds : {true, false}) {
        board = Board().Mine({Follower(1, 1)
                                  .Id(31)
                                  .Skill(holds ? On("when_play")
                                               : "(skill:none)(timing:when_play)(condition:{me.inplay.unit.count}>5)"
                                                 "(target:character=me&target=self)")
                                  .Skill(second)});
        follow();
        EXPECT_EQ(after([&](auto& q) { q.Register(CreateWhenPlayInfo(board.My(0), {})); }), holds ? "31 31" : "");
    }
}

// Cards that skills can't affect are skipped while a skill runs, but afterwards they count as its targets.
TEST_F(Queues, ImmuneCardsAreSkipped) {
    // The @2 makes the skill run twice, and each run keeps its own list of targets.
    board = Board()
                .Mine({Follower(1, 1).Skill("(skill:none@2)(timing:when_pp_healing)(condition:character=me)"
                                            "(target:character=op&target=inplay&card_type=unit)")})
                .Foes({Follower(1, 1).Id(51), Follower(1, 1).Id(52), Follower(1, 1).Id(53)});
    Give(board.Their(1), Ability::Independent);
    follow();
    EXPECT_EQ(after([&](auto& q) {
                  q.OnSkillProcedureEnd.push_back([&] {
                      EXPECT_EQ(op().LastTargetCardsList.Count(), 2);  // one list per run
                      // Three cards: 52 is included at its place between 51 and 53, although the
                      // running skill skipped it.
                      EXPECT_EQ(op().GetLastTargetCardsList(0).Count(), 3);
                      EXPECT_EQ(Name(op().GetLastTargetCardsList(0)[1]), "52");
                      return Vfx();
                  });
                  StartSkillWhenPpHealing(me(), q);
              }),
              Name(board.My(0)) + ">51>53 " + Name(board.My(0)) + ">51>53");
    // The lists last as long as the queue works and are empty afterwards.
    EXPECT_TRUE(op().LastTargetCardsList.Empty());
}

// ---- skills that are copied between cards
TEST(CopiedSkills, AreLostWhenTheCardLeaves) {
    // With isRemain the skill is copied, otherwise it moves: the target then loses when_destroy
    // and keeps when_attack.
    for (bool const isRemain : {true, false}) {
        auto board = Board()
                         .Mine({Follower(1, 1).Skill(On("when_play"))})
                         .Foes({Follower(1, 1).Skill(On("when_destroy")).Skill(On("when_attack"))});
        auto &card = board.My(0), &target = board.Their(0);
        Give(card, Ability::Drain);
        auto const copied = CopySkill(card, target, "when_destroy", isRemain);
        EXPECT_EQ(copied.CopiedSkillList.size(), 1u);
        EXPECT_EQ(card.Skills().Count(), 2);
        EXPECT_EQ(&card.Skills()[1], copied.CopiedSkillList.at(0));
        EXPECT_TRUE(card.Skills().ReactsTo({Timing::OnWhenDestroyStart}));
        EXPECT_EQ(target.Skills().ReactsTo({Timing::OnWhenDestroyStart}), isRemain);
        EXPECT_TRUE(target.Skills().ReactsTo({Timing::OnBeforeAttackStart}));
        EXPECT_EQ(card.SkillApplyInformation.Count(Ability::Drain), 1);  // the card's own abilities don't change
        EXPECT_EQ(&GetCopiedCardList(card)[0], &target);
        // Leaving play takes away the copied skill, so of the two just the card's own remains.
        card.OnRemoveFromInPlayAfterOneTime(false, nullptr);
        EXPECT_EQ(card.NormalSkillBuildInfos.Count(), 1);
    }
}
TEST(CopiedSkills, KeepLastingSkillsThatHaveStarted) {
    auto board =
        Board().Mine({Follower(1, 1).Skill(On("when_change_inplay"))}).Foes({Follower(1, 1).Skill(On("when_fight"))});
    auto& lasting = board.My(0).Skills()[0];
    lasting.IsResidentSkillStart = true;
    CopySkill(board.My(0), board.Their(0), "when_fight", true);
    // The same object must still be there. If copying built all skills anew, the mark would be
    // lost and the skill could start a second time.
    EXPECT_EQ(&board.My(0).Skills()[0], &lasting);
}
TEST(AttachedSkills, OfOneCardShareANumber) {
    auto board = Board().Mine({Follower(1, 1).Skill(On("when_play")).Skill(On("when_play")), Follower(1, 1)});
    auto& skills = board.My(0).Skills();
    // Attaches a skill to the second follower in the name of creator and returns the number it
    // got.
    auto const given = [&](SkillBase& creator, std::string_view option) {
        auto& info = board->Make<SkillBuildInfo>(&SkillDeclaration::Of(On("when_destroy", option)));
        return AttachSkill(board.My(1), info, {nullptr, creator, board.My(0).CardId()})->IndividualId;
    };
    int const next = board->NextIndividualId;
    EXPECT_EQ(given(skills[0], "(option:a=1)"), -1);  // the text doesn't ask for a number
    EXPECT_EQ(given(skills[0], "(option:is_individual=true)"), next);
    // The other skill of the same card gets the same number, because it belongs to the card and
    // not to the skill.
    EXPECT_EQ(given(skills[1], "(option:is_individual=true)"), next);
    board.My(0).NormalIndividualId = -1;
    // With the card's own number gone, the one of its first skill is found, even though the second
    // skill asks.
    skills[0].IndividualId = 77;  // as assigned when it was played
    EXPECT_EQ(given(skills[1], "(option:is_individual=true)"), 77);
    EXPECT_EQ(board->NextIndividualId, next + 1);
}
TEST(AttachedSkills, CanBeClonedAndRemoved) {
    auto board = Board().Mine({Follower(1, 1).Skill(On("when_play")), Follower(1, 1), Follower(1, 1)});
    auto& creator = board.My(0).Skills()[0];
    auto& other = board.My(2).Skills();
    auto& card = board.My(1);
    auto& info = board->Make<SkillBuildInfo>(&SkillDeclaration::Of(On("when_destroy")));
    auto* given = AttachSkill(card, info, {nullptr, creator, board.My(0).CardId()});
    ASSERT_TRUE(given);
    EXPECT_EQ(given->GetAttachSkill(), &creator);
    // The side's list in play knows which timings its cards react to, so attaching a skill must
    // update it.
    EXPECT_TRUE(board.Me().ClassAndInPlayCardList.Listening().Has(Timing::OnWhenDestroyStart));
    // Takes what creator gave to the second follower and gives it to the third as well.
    auto* clone = CloneAttachSkill(card, board.My(2), creator);
    ASSERT_TRUE(clone);
    EXPECT_EQ(clone->BuildInfo->Declaration, given->BuildInfo->Declaration);
    RemoveSkill(card, *given);
    EXPECT_TRUE(card.Skills().Empty());
    EXPECT_EQ(card.SkillApplyInformation.Memory().AttachedSkillsInfo.Count(), 0);
    // The clone is independent: removing the original leaves it in place.
    EXPECT_EQ(other.Count(), 1);
    LoseSkill(board.My(2), nullptr, nullptr);
    EXPECT_TRUE(other.Empty());
    EXPECT_TRUE(board.My(2).IsSkillLost);
}
}  // namespace
}  // namespace battle
