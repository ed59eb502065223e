// Skills on small boards: a log shows what a play, an attack or a turn triggers.
#include <array>

#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/summoning.h"
#include "battle/skill_board.h"

namespace battle {
namespace {
// Adds an entry such as "Killer:damage(2) " when a skill starts, with the number of its targets in
// parentheses. The handler keeps a pointer to this object, so a Log must stay in its place for as
// long as the board can still start skills.
struct Log {
    explicit Log(const Board& board) {
        board.Context().events.skill.OnSkillStart.On([this](SkillBase& skill, const CardList& targets, Happened&) {
            text += std::string(skill.OwnerCard->BaseParameter->CardNameId) + ":" +
                    std::string(skill.Declaration().type) + "(" + std::to_string(targets.Count()) + ") ";
        });
    }
    std::string text;
};
}  // namespace

TEST(Skills, AFanfareCanTriggerLastWords) {
    auto const killer = Named(Follower(2, 2).Skill(S("damage", "when_play", "op.inplay.unit", "damage=2")), "Killer");
    auto const victim =
        Named(Follower(1, 2).Skill(S("draw", "when_destroy", "character=me&target=deck&card_type=all&random_count=1")),
              "Victim");
    // The 2 damage kills the 1/2 and leaves the 3/3 with 1 life. In the victim's skill, "me" is
    // the victim's own side, so the card goes to the opponent's hand.
    auto board = Board().Hand({killer}).Foes({victim, Follower(3, 3)}).Deck(5);
    Log log(board);
    Play(board);
    EXPECT_EQ(log.text, "Killer:damage(2) Victim:draw(1) ");
    EXPECT_EQ(TheirPlay(board), "3/1");
    EXPECT_EQ(board.Foe().HandCardList.Count(), 1);
    EXPECT_EQ(MyPlay(board), "2/2");
    // The message is evaluated only when the check fails, so log[0] isn't read from an empty log.
    EXPECT_TRUE(board.Context().log.empty()) << board.Context().log[0];
}

TEST(Skills, TemporaryEffectsEnd) {
    // More attack until the end of the turn, Ward while another follower is in play, and Ward without an end.
    auto const brief =
        S("powerup", "when_play", "me.inplay_other_self.unit", "add_offense=3", "(preprocess:turn_end_stop=me)");
    auto board = Board().Mine({Follower(2, 2)}).Hand({Follower(1, 1).Skill(brief)}).Deck(5);
    Play(board);
    // The bonus goes to the other follower alone: 2 + 3 = 5 attack, while the played card stays
    // 1/1. Ending the turn must take back exactly these 3.
    EXPECT_EQ(MyPlay(board), "5/2 1/1");
    PlayToEnd(EndTurn(*board));
    EXPECT_EQ(MyPlay(board), "2/2 1/1");

    auto const lasting = Follower(1, 1).Skill(
        S("guard", "when_change_inplay", "me.inplay_self", "none", "", "character=me&{me.inplay.unit.count}>1"));
    // The condition needs more than one follower. The played card is the second, so it has Ward at
    // once, and it loses Ward when the count falls back to 1.
    board = Board().Mine({Follower(2, 2)}).Hand({lasting});
    Play(board);
    // The reference is taken before the destruction, because the card is at index 0 afterwards.
    auto& guard = board.My(1);
    EXPECT_TRUE(guard.SkillApplyInformation.Has(Ability::Guard));
    board.My(0).FlagCardAsDestroyedBySkill();
    SkillProcessor queue(*board);
    // Destroying the card puts the triggered skills into the queue, and Process then runs them.
    // Without the second step, the loss of Ward wouldn't be checked after everything has reacted.
    PlayToEnd(CardManagement(board.My(0), queue, CARD_MANAGEMENT::DESTROY));
    PlayToEnd(queue.Process(board.Me()));
    EXPECT_FALSE(guard.SkillApplyInformation.Has(Ability::Guard));
}

// Each case triggers the skill three times in the player's turn and three times in the opponent's
// next turn. The attack starts at 0, so it equals the number of activations so far.
TEST(Skills, LimitsCountActivations) {
    auto const often = [](std::string limit) {
        return Follower(0, 20).Skill(S("powerup", "when_damage_self_and_other", "me.inplay_self", "add_offense=1",
                                       "(preprocess:" + limit + ")"));
    };
    // With "per_turn=2:group", two of three triggers count in each turn, which gives 2 and then 4.
    // A limit per turn thus begins anew in the opponent's turn too, while "per_game=2" stays at 2.
    for (auto const& [limit, now, nextTurn] : std::vector<std::tuple<std::string, int, int>>{
             {"none", 3, 6}, {"per_turn=1", 1, 2}, {"per_turn=2:group", 2, 4}, {"per_game=2", 2, 2}}) {
        auto board = Board().Mine({often(limit)}).Deck(9);
        auto const hurt = [&] {
            for (int i = 0; i < 3; ++i) {
                // A new queue for each trigger keeps the three activations separate, as if the
                // damage came at three different moments.
                SkillProcessor queue(*board);
                StartSkillWhenDamageSelfAndOther(board.Me(), nullptr, {&board.My(0)}, queue, 1, 1);
                queue.Process(board.Me());
            }
        };
        hurt();
        EXPECT_EQ(board.My(0).Atk(), now) << limit;
        PlayToEnd(EndTurn(*board));
        hurt();
        EXPECT_EQ(board.My(0).Atk(), nextTurn) << limit;
    }
}

// r: the skill is triggered; e: the turn ends; d: damage; a, A: the player and the opponent attack; v: evolution; s: a
// neutral follower is summoned.
static void DoStep(const Board& board, char step) {
    // Both cards are found again in each step. A follower summoned by 's' comes behind the first
    // one, so index 0 remains the card with the skill.
    auto &card = board.My(0), &other = board.Their(0);
    SkillProcessor queue(*board);
    if (step == 'r') StartSkillWhenPpHealing(board.Me(), queue);
    if (step == 'e') PlayToEnd(EndTurn(*board));
    // The opponent's follower is named as the source of the damage, and the queue receives the
    // skills that the damage triggers.
    if (step == 'd') card.ApplyDamage({1, &other}, {.queue = &queue});
    if (step == 'a') PlayToEnd(ActionProcessor(board.Me()).Attack(card, other));
    if (step == 'A') PlayToEnd(ActionProcessor(board.Foe()).Attack(other, card));
    if (step == 'v') PlayToEnd(ActionProcessor(board.Me()).Evolution(card));
    if (step == 's') {
        SummonInfo summon;
        // CreateNextIndexCard returns null for an unknown id. The card has just been registered,
        // so the result can be used directly.
        summon.SummonedCards.summonedCards.Add(*CreateNextIndexCard(board.Me(), TestCards::All().Add(Follower(1, 1))));
        PlayToEnd(SummonCardManagement(board.Me(), summon, queue, nullptr).main);
    }
    // Runs what 'r', 'd' and 's' put into this queue. The other steps aren't given the queue and
    // play to their end by themselves.
    PlayToEnd(queue.Process(board.Me()));
}
// A skill gives its follower 1 attack. Each case has a limit, steps, and the attack after each step.
TEST(Skills, EveryLimitWorks) {
    struct Case {
        const char *limit, *steps, *attack;
    };
    // In "per_turn=1" with "rrer", the first r gives 1, the second is refused, the turn ends, and
    // the last r gives 2. In "inplay_period_of_time=3:1", the triggers come in the player's turns
    // one to four, and only the third succeeds. "turn_end_stop=(me&call_count=2)" ends at the
    // third e, because the second e is the end of the opponent's turn. "any_condition" needs one
    // of its parts, so it allows a second activation, but parts joined by a plain & must all hold.
    for (auto const& [limit, steps, attack] : std::initializer_list<Case>{
             {"none", "rre", "122"},
             {"per_turn=1", "rrer", "1112"},
             {"per_game=1", "reer", "1111"},
             {"once_per_action", "rr", "12"},
             {"turn_start_skill=(me&me_turn_start_count=1)", "reer", "0001"},
             {"turn_end_stop=me", "reer", "1001"},
             {"turn_end_stop=(me&call_count=2)", "reee", "1110"},
             {"turn_start_stop=me", "ree", "110"},
             {"turn_end_stop_and_remove=me", "rer", "100"},
             {"turn_end_remove=me", "rer", "111"},
             {"turn_end_skill_after_stop=me", "ree", "110"},
             {"turn_start_skill_after_stop=(me&turn_end_count=2)", "reeee", "11110"},
             {"inplay_period_of_time=3:1", "reereereer", "0000001111"},
             {"turn_end_period_of_stop_time=2:0", "reeeee", "111110"},
             {"turn_start_skill_after_period_of_stop_time=1:0", "ree", "110"},
             {"damage_after_stop", "rdrd", "1010"},
             {"damage_give_stop", "rda", "110"},
             {"unit_attack_stop=me", "rAa", "110"},
             {"evolution_end_stop", "rvr", "122"},
             {"evolution_end_remove", "rvr", "122"},
             {"skill_stop_and_remove_by_when_summon_other=(me_summoned_card_unit_clan=all)", "rsr", "100"},
             {"remove_after_action", "rr", "11"},
             {"remove_after_action=(skill_id=5:count=2)", "rrr", "122"},
             {"use_pp=4", "rrr", "122"},
             {"use_ep=2", "rr", "11"},
             {"necromance=2", "rr", "11"},
             {"necromance<:=2", "rrr", "123"},
             {"preprocess_condition=({me.inplay.unit.count}>1)", "rsr", "001"},
             {"any_condition=(per_turn=1&use_pp=9)", "rrr", "122"},
             {"per_game=1&per_turn=9", "rrr", "111"}}) {
        auto const gift = S("powerup", "when_pp_healing", "me.inplay_self", "add_offense=1",
                            "(preprocess:" + std::string(limit) + ")");
        // With 90 life on both sides, no follower dies from the damage and attacks in the steps,
        // so both stay at index 0.
        auto board = Board().Mine({Follower(0, 90).Skill(gift)}).Foes({Follower(1, 90)}).Deck(30);
        // These three cards pay for the necromance cases. "necromance=2" takes two, and the one
        // that is left is too few for a second activation. "necromance<:=2" must still succeed the
        // second and third time.
        for (int i = 0; i < 3; ++i)
            board.Me().CemeteryList.Add(*CreateNextIndexCard(board.Me(), TestCards::All().Add(Follower(1, 1))));
        auto const& card = board.My(0);
        std::string seen;
        for (char const step : std::string_view(steps)) {
            DoStep(board, step);
            // The attack stays below 10 in all cases, so each step adds one digit and the strings
            // can be compared position by position.
            seen += std::to_string(card.Atk());
        }
        EXPECT_EQ(seen, attack) << limit << " " << steps;
    }
}

// "<-" makes a skill depend on the one before it, even with lasting skills, because all skills of a card share a record
// of what happened.
TEST(Skills, CanReferToThePreviousSkill) {
    // The same pair of skills runs once as a Fanfare and twice with timings that react to changes
    // in play, where the second skill must still find the result of the first.
    for (auto const* timing : {"when_play", "when_change_inplay", "when_change_class_life_inplay"}) {
        auto board =
            Board().Hand({Follower(1, 1)
                              .Skill(S("powerup", timing, "me.inplay_self", "add_offense=1", "(preprocess:per_game=5)"))
                              .Skill(S("powerup", timing, "me.inplay_self", "add_offense=10", "(preprocess:<-)"))});
        Play(board);
        // 1 printed attack + 1 + 10 = 12. With 2, the first skill would have run but the second
        // would have missed it.
        EXPECT_EQ(MyPlay(board), "12/1") << timing;
    }
    auto const asks = [](std::string_view target) {
        return Board().Mine({Follower(1, 1).Skill(
            S("draw", "when_destroy", "none", "none", "", "character=me&target=" + std::string(target)))});
    };
    // The answer comes from the skill's target text alone. No card has been destroyed here.
    EXPECT_TRUE(asks("destroyed_last_target").My(0).Skills()[0].IsCheckLastTarget());
    EXPECT_FALSE(asks("inplay").My(0).Skills()[0].IsCheckLastTarget());
}

// The chain must stop at the same step on each device, even if logs or queries have used the battle's memory.
TEST(Skills, AnEndlessChainIsCut) {
    // The damage that the skill deals to its own card triggers it again. The life of 30000
    // outlasts the limit of 10000, so the chain is ended by the cut and not by the card's death.
    auto const echo = Follower(1, 30000).Skill(S("damage", "when_damage_self_and_other", "me.inplay_self", "damage=1"));
    for (bool const isLogged : {false, true}) {
        auto board = Board().Mine({echo}).Foes({Follower(1, 1)}).Deck(5);
        int processes = 0;
        board.Context().events.operate.OnSkillProcessStart.On([&](Battle& battle) {
            ++processes;
            // Takes 3000 bytes of the battle's memory in each process, about 30 MB over the whole
            // chain. The count of processes must not change because of it.
            if (isLogged) battle.Make<std::array<char, 3000>>();
        });
        // The 1 damage that the attacked follower deals back starts the chain.
        PlayToEnd(ActionProcessor(board.Me()).Attack(board.My(0), board.Their(0)));
        // An assertion that stops the test, because the next line reads log[0].
        ASSERT_EQ(board.Context().log.size(), 1u);
        EXPECT_NE(board.Context().log[0].find("never end"), std::string::npos);
        EXPECT_EQ(processes, 10000);
        PlayToEnd(EndTurn(*board));  // the battle continues
        EXPECT_TRUE(board.Foe().IsSelfTurn);
    }
}

// The side whose turn it is comes first, and its hand before its cards in play. New skills wait behind those in the
// queue.
TEST(Skills, RunInOrder) {
    // A skill of type "none" changes nothing but still starts, so it marks its place in the log
    // with 0 targets.
    auto const hears = [](const char* name) {
        return Named(Follower(1, 3).Skill(S("none", "when_summon_other", "none")), name);
    };
    auto const chains =
        Named(Follower(1, 3).Skill(S("damage", "when_summon_other", "op.inplay.unit", "damage=3")), "Chain");
    auto const dies = Named(
        Follower(1, 3).Skill(S("none", "when_destroy", "none")).Skill(S("none", "when_summon_other", "none")), "Dies");
    // The played 1/1 triggers everyone who hears of a summoning. "Hand" comes first, then A and
    // Chain in the order of play, then the opponent's cards.
    auto board = Board().Mine({hears("A"), chains}).Foes({dies, hears("B")}).Hand({Follower(1, 1), hears("Hand")});
    Log log(board);
    // Chain deals 3 to both opposing followers, which have 3 life. B dies with its entry still
    // waiting and has no Last Words, so it doesn't appear in the log.
    Play(board);
    // "Dies" was queued before it was destroyed. Its entry is dropped, and its Last Words run at the end.
    EXPECT_EQ(log.text, "Hand:none(0) A:none(0) Chain:damage(2) Dies:none(0) ");
}

TEST(Skills, ListTheTargetsThatAPlayerMaySelect) {
    auto const select = [](std::string_view target, std::string_view condition = "character=me") {
        return S("damage", "when_play", std::string(target) + "&select_count=1", "damage=1", "", condition);
    };
    // Two skills may run and the third may not, because the player has no follower in play.
    auto board = Board()
                     .Hand({Follower(1, 1)
                                .Skill(select("op.inplay.unit"))
                                .Skill(select("op.inplay.class"))
                                .Skill(select("me.inplay.unit", "{me.inplay.unit.count}>0"))})
                     .Foes({Follower(1, 1), Follower(1, 1)});
    auto& skills = board.InHand(0).Skills();
    SkillBase* asked = nullptr;  // set to the last skill that may run
    // Asked for the whole list, the function answers for one skill. Here this is the second, so
    // the target is the opponent's class and not one of the followers.
    EXPECT_EQ(&GetSkillUserSelectableTargets(skills, asked)[0], &board.Foe().Class());
    EXPECT_EQ(asked, &skills[1]);
    // A target that is already chosen isn't offered again: of two followers, one remains.
    EXPECT_EQ(GetSkillUserSelectableTargets(skills[0], {}, {&board.Their(0)}).Count(), 1);
    EXPECT_TRUE(GetSkillUserSelectableTargets(skills[2], {}).Empty());
}
// The play itself may fulfil a skill's condition, but then it's too late to choose a target. In that case, the skill
// hits nothing, instead of everything.
TEST(Skills, HitNothingIfThePlayerWasNotAsked) {
    auto const needs = [](const char* allies) {
        return Follower(1, 1).Skill(S("damage", "when_play", "op.inplay.unit&select_count=1", "damage=3", "",
                                      "character=me&{me.inplay.unit.count}>=" + std::string(allies)));
    };
    // One follower is in play before the card and two with it, so the condition for 2 fails when
    // the player would be asked and holds when the skill runs.
    auto const board = Board().Mine({Follower(1, 1)}).Foes({Follower(2, 5), Follower(2, 5)}).Hand({needs("2")});
    EXPECT_EQ(GetSelectTypeSkill(board.InHand(0)).size(), 0u);
    Play(board);
    EXPECT_EQ(TheirPlay(board), "2/5 2/5");
    // Now two followers are in play beforehand, so the condition holds in time for a choice. The
    // new card is alone in the hand, at index 0.
    board.Me().HandCardList.Add(*CreateNextIndexCard(board.Me(), TestCards::All().Add(needs("2"))));
    Play(board, 0, {&board.Their(1)});
    // Only the chosen follower loses 3 of its 5 life.
    EXPECT_EQ(TheirPlay(board), "2/5 2/2");
}

}  // namespace battle
