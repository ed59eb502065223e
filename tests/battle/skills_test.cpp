// Skills on small boards: what a play, an attack or a turn brings about, as a log of what happened.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/summoning.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
std::string S(std::string_view skill, std::string_view timing, std::string_view target,
              std::string_view option = "none", std::string_view more = "",
              std::string_view condition = "character=me") {
    return "(skill:" + std::string(skill) + ")(timing:" + std::string(timing) +
           ")(condition:" + std::string(condition) + ")(target:" + std::string(target) +
           ")(option:" + std::string(option) + ")" + std::string(more);
}
TestCard Named(TestCard card, std::string_view name) {
    card.row.CardNameId = name;
    return card;
}
std::string Values(const CardList& cards) {
    std::string all;
    for (auto& card : cards) {
        if (!all.empty()) all += " ";
        if (card.IsClass())
            all += "leader " + std::to_string(card.Life());
        else
            all += std::to_string(card.Atk()) + "/" + std::to_string(card.Life());
    }
    return all;
}
std::string MyPlay(const Board& board) { return Values(board.Me().InPlayCards()); }
std::string TheirPlay(const Board& board) { return Values(board.Foe().InPlayCards()); }

struct Log {
    explicit Log(const Board& board) {
        board.Context().events.skill.OnSkillStart.On([this](SkillBase& skill, const CardList& targets, Happened&) {
            text += std::string(skill.OwnerCard->BaseParameter->CardNameId) + ":" +
                    std::string(skill.Declaration().type) + "(" + std::to_string(targets.Count()) + ") ";
        });
    }
    std::string text;
};
Vfx Play(const Board& board, int hand = 0, const CardList& selected = {}) {
    Vfx shown = ActionProcessor(board.Me()).PlayCard(board.InHand(hand), selected);
    PlayToEnd(shown);
    return shown;
}
}  // namespace

TEST(Skills, AFanfareKillsAndTheLastWordsDraw) {
    auto const killer = Named(Follower(2, 2).Skill(S("damage", "when_play", "op.inplay.unit", "damage=2")), "Killer");
    auto const victim =
        Named(Follower(1, 2).Skill(S("draw", "when_destroy", "character=me&target=deck&card_type=all&random_count=1")),
              "Victim");
    auto board = Board().Hand({killer}).Foes({victim, Follower(3, 3)}).Deck(5);
    Log log(board);
    Play(board);
    EXPECT_EQ(log.text, "Killer:damage(2) Victim:draw(1) ");
    EXPECT_EQ(TheirPlay(board), "3/1");
    EXPECT_EQ(board.Foe().HandCardList.Count(), 1);
    EXPECT_EQ(MyPlay(board), "2/2");
    EXPECT_TRUE(board.Context().log.empty()) << board.Context().log[0];
}

TEST(Skills, EachKeywordDoesItsWork) {
    struct Case {
        const char* name;
        std::string skill;
        std::string mine, theirs;
    };
    for (auto const& [name, skill, mine, theirs] : std::vector<Case>{
             {"damage to all", S("damage", "when_play", "op.inplay.unit", "damage=1"), "2/2 1/1", "2/2 3/3"},
             {"shared out from the oldest", S("damage", "when_play", "op.inplay.unit", "damage=4&type=oldest"),
              "2/2 1/1", "3/3"},
             {"one amount each", S("damage", "when_play", "op.inplay.unit", "damage=1:2&type=oldest_each_target"),
              "2/2 1/1", "2/2 3/2"},
             {"nothing without an amount", S("damage", "when_play", "op.inplay.unit"), "2/2 1/1", "2/3 3/4"},
             {"more for others", S("powerup", "when_play", "me.inplay_other_self.unit", "add_offense=1&add_life=2"),
              "3/4 1/1", "2/3 3/4"},
             {"twice as much", S("powerup", "when_play", "me.inplay_other_self.unit", "multiply_offense=2"), "4/2 1/1",
              "2/3 3/4"},
             {"less can kill", S("power_modifier", "when_play", "op.inplay.unit", "gain_life=3"), "2/2 1/1", "3/1"},
             {"set values", S("power_down", "when_play", "op.inplay.unit", "set_offense=0&set_life=1"), "2/2 1/1",
              "0/1 0/1"},
             {"less attack", S("power_down", "when_play", "op.inplay.unit", "gain_offense=1"), "2/2 1/1", "1/3 2/4"}}) {
        auto board =
            Board().Mine({Follower(2, 2)}).Foes({Follower(2, 3), Follower(3, 4)}).Hand({Follower(1, 1).Skill(skill)});
        Play(board);
        EXPECT_EQ(MyPlay(board), mine) << name;
        EXPECT_EQ(TheirPlay(board), theirs) << name;
        for (auto& line : board.Context().log) ADD_FAILURE() << name << ": " << line;
    }
}

TEST(Skills, TokensComeWhileThereIsRoom) {
    auto const token = TestCards::All().Add(Follower(1, 1));
    auto const ids = std::to_string(token);
    struct Case {
        std::string option;
        int before, after;
    };
    for (auto const& [option, before, after] : std::vector<Case>{{"summon_token=" + ids, 1, 3},
                                                                 {"summon_token=" + ids + "&repeat_count=2", 1, 4},
                                                                 {"summon_token=" + ids + "&repeat_count=9", 2, 5},
                                                                 {"summon_token=" + ids + "&repeat_count=0", 1, 2},
                                                                 {"summon_token=77", 1, 2}}) {
        auto board = Board().Hand({Follower(1, 1).Skill(S("summon_token", "when_play", "none", option))});
        for (int i = 0; i < before; ++i) board.Mine({Follower(1, 1)});
        Play(board);
        EXPECT_EQ(board.Me().InPlayCards().Count(), after) << option;
    }
}

TEST(Skills, GiftsEndWithTheirTime) {
    // Strength until the turn ends, a guard that lasts as long as another follower is there, and one that never ends.
    auto const brief =
        S("powerup", "when_play", "me.inplay_other_self.unit", "add_offense=3", "(preprocess:turn_end_stop=me)");
    auto board = Board().Mine({Follower(2, 2)}).Hand({Follower(1, 1).Skill(brief)}).Deck(5);
    Play(board);
    EXPECT_EQ(MyPlay(board), "5/2 1/1");
    PlayToEnd(EndTurn(*board));
    EXPECT_EQ(MyPlay(board), "2/2 1/1");

    auto const lasting = Follower(1, 1).Skill(
        S("guard", "when_change_inplay", "me.inplay_self", "none", "", "character=me&{me.inplay.unit.count}>1"));
    board = Board().Mine({Follower(2, 2)}).Hand({lasting});
    Play(board);
    auto& guard = board.My(1);
    EXPECT_TRUE(guard.SkillApplyInformation.Has(Ability::Guard));
    board.My(0).FlagCardAsDestroyedBySkill();
    SkillProcessor queue(*board);
    PlayToEnd(CardManagement(board.My(0), queue, CARD_MANAGEMENT::DESTROY));
    PlayToEnd(queue.Process(board.Me()));
    EXPECT_FALSE(guard.SkillApplyInformation.Has(Ability::Guard));
}

TEST(Skills, LimitsHoldThemBack) {
    auto const often = [](std::string limit) {
        return Follower(0, 20).Skill(S("powerup", "when_damage_self_and_other", "me.inplay_self", "add_offense=1",
                                       "(preprocess:" + limit + ")"));
    };
    for (auto const& [limit, now, nextTurn] : std::vector<std::tuple<std::string, int, int>>{
             {"none", 3, 6}, {"per_turn=1", 1, 2}, {"per_turn=2:group", 2, 4}, {"per_game=2", 2, 2}}) {
        auto board = Board().Mine({often(limit)}).Deck(9);
        auto const hurt = [&] {
            for (int i = 0; i < 3; ++i) {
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

// A skill that gives its follower 1 attack, under each limit: the attack after every step.
// r: it is called; e: the turn ends; d: damage; a, A: my and their attack; v: evolution; s: a neutral follower comes.
TEST(Skills, EveryLimitActsInItsTime) {
    struct Case {
        const char *limit, *steps, *attack;
    };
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
             {"any_condition=(per_turn=1&use_pp=9)", "rrr", "122"}}) {
        auto const gift = S("powerup", "when_pp_healing", "me.inplay_self", "add_offense=1",
                            "(preprocess:" + std::string(limit) + ")");
        auto board = Board().Mine({Follower(0, 90).Skill(gift)}).Foes({Follower(1, 90)}).Deck(30);
        for (int i = 0; i < 3; ++i)
            board.Me().CemeteryList.Add(*CreateNextIndexCard(board.Me(), TestCards::All().Add(Follower(1, 1))));
        auto &card = board.My(0), &other = board.Their(0);
        std::string seen;
        for (char const step : std::string_view(steps)) {
            SkillProcessor queue(*board);
            if (step == 'r') StartSkillWhenPpHealing(board.Me(), queue);
            if (step == 'e') PlayToEnd(EndTurn(*board));
            if (step == 'd') card.ApplyDamage({1, &other}, {.queue = &queue});
            if (step == 'a') PlayToEnd(ActionProcessor(board.Me()).Attack(card, other));
            if (step == 'A') PlayToEnd(ActionProcessor(board.Foe()).Attack(other, card));
            if (step == 'v') PlayToEnd(ActionProcessor(board.Me()).Evolution(card));
            if (step == 's') {
                SummonInfo summon;
                summon.SummonedCards.summonedCards.Add(
                    *CreateNextIndexCard(board.Me(), TestCards::All().Add(Follower(1, 1))));
                PlayToEnd(SummonCardManagement(board.Me(), summon, queue, nullptr).main);
            }
            PlayToEnd(queue.Process(board.Me()));
            seen += std::to_string(card.Atk());
        }
        EXPECT_EQ(seen, attack) << limit << " " << steps;
    }
}

TEST(Skills, TakeWhatOthersCan) {
    struct Case {
        std::string keyword, ability;
        bool mine, theirs;  // who can it afterwards
    };
    std::map<std::string, Ability> const abilities{
        {"drain", Ability::Drain}, {"killer", Ability::Killer}, {"rush", Ability::Rush}, {"guard", Ability::Guard}};
    for (auto const& [keyword, ability, mine, theirs] : std::initializer_list<Case>{
             {"copy_skill", "drain", true, true},
             {"copy_skill", "guard", true, true},
             {"rob_skill", "killer", true, true},  // a keyword stays with its owner all the same
             {"copy_skill", "rush", false, false},
             {"copy_skill", "when_destroy", true, true},
             {"rob_skill", "when_destroy", true, false}}) {
        auto board =
            Board()
                .Mine({Follower(1, 1).Skill(S(keyword, "when_pp_healing", "op.inplay.unit", "ability=" + ability))})
                .Foes({Follower(1, 1).Skill(S("draw", "when_destroy", "none"))});
        auto& foe = board.Their(0);
        for (auto const given : {Ability::Drain, Ability::Killer}) Give(foe, given);
        Give(foe, Ability::Guard, &board->Make<GuardInfo>());
        SkillProcessor queue(*board);
        StartSkillWhenPpHealing(board.Me(), queue);
        PlayToEnd(queue.Process(board.Me()));
        auto const can = [&](const BattleCardBase& card) {
            return ability == "when_destroy" ? card.Skills().Answers(Timing::OnWhenDestroyStart)
                                             : card.SkillApplyInformation.Has(abilities.at(ability));
        };
        EXPECT_EQ(can(board.My(0)), mine) << keyword << " " << ability;
        EXPECT_EQ(can(foe), theirs) << keyword << " " << ability;
        PlayToEnd(LoseSkill(board.My(0), nullptr, &queue));
        EXPECT_FALSE(can(board.My(0))) << keyword << " " << ability;
    }
}

TEST(Skills, AnEndlessChainIsCut) {
    auto const echo = Follower(1, 30000).Skill(S("damage", "when_damage_self_and_other", "me.inplay_self", "damage=1"));
    auto board = Board().Mine({echo}).Foes({Follower(1, 1)}).Deck(5);
    int processes = 0;
    board.Context().events.operate.OnSkillProcessStart.On([&](Battle&) { ++processes; });
    PlayToEnd(ActionProcessor(board.Me()).Attack(board.My(0), board.Their(0)));
    ASSERT_EQ(board.Context().log.size(), 1u);
    EXPECT_NE(board.Context().log[0].find("never end"), std::string::npos);
    EXPECT_EQ(processes, 10000);
    PlayToEnd(EndTurn(*board));  // and the battle goes on
    EXPECT_TRUE(board.Foe().IsSelfTurn);
}

// The side on turn first, its hand before its play; what a skill brings about waits behind what already waits.
TEST(Skills, RunInTheirOrder) {
    auto const hears = [](const char* name) {
        return Named(Follower(1, 3).Skill(S("none", "when_summon_other", "none")), name);
    };
    auto const chains =
        Named(Follower(1, 3).Skill(S("damage", "when_summon_other", "op.inplay.unit", "damage=3")), "Chain");
    auto const dies = Named(
        Follower(1, 3).Skill(S("none", "when_destroy", "none")).Skill(S("none", "when_summon_other", "none")), "Dies");
    auto board = Board().Mine({hears("A"), chains}).Foes({dies, hears("B")}).Hand({Follower(1, 1), hears("Hand")});
    Log log(board);
    Play(board);
    // "Dies" was asked before it fell: its entry is dropped, its last words run at the end.
    EXPECT_EQ(log.text, "Hand:none(0) A:none(0) Chain:damage(2) Dies:none(0) ");
}

TEST(Skills, TellWhomAPlayerMaySelect) {
    auto const select = [](std::string_view target, std::string_view condition = "character=me") {
        return S("damage", "when_play", std::string(target) + "&select_count=1", "damage=1", "", condition);
    };
    auto board = Board()
                     .Hand({Follower(1, 1)
                                .Skill(select("op.inplay.unit"))
                                .Skill(select("op.inplay.class"))
                                .Skill(select("me.inplay.unit", "{me.inplay.unit.count}>0"))})
                     .Foes({Follower(1, 1), Follower(1, 1)});
    auto& skills = board.InHand(0).Skills();
    SkillBase* asked = nullptr;  // the last one that may run
    EXPECT_EQ(&GetSkillUserSelectableTargets(skills, asked)[0], &board.Foe().Class());
    EXPECT_EQ(asked, &skills[1]);
    EXPECT_EQ(GetSkillUserSelectableTargets(skills[0], {}, {&board.Their(0)}).Count(), 1);
    EXPECT_TRUE(GetSkillUserSelectableTargets(skills[2], {}).Empty());
}

TEST(Skills, ReanimateTheDearestOfTheFallen) {
    auto const reanimate = S("summon_token", "when_play",
                             "character=me&target=destroyed_card_list&card_type=unit&status_cost<:=4&random_count=1");
    auto board =
        Board().Mine({Follower(3, 3, 3), Follower(4, 4, 4), Follower(5, 5, 5)}).Hand({Follower(1, 1).Skill(reanimate)});
    EXPECT_TRUE(board.InHand(0).HasSkillReanimate());
    EXPECT_FALSE(board.My(0).HasSkillReanimate());
    for (int left = 3; left > 0; --left) {
        SkillProcessor queue(*board);
        board.My(0).FlagCardAsDestroyedBySkill();
        PlayToEnd(CardManagement(board.My(0), queue, CARD_MANAGEMENT::DESTROY));
        PlayToEnd(queue.Process(board.Me()));
    }
    Play(board);
    EXPECT_EQ(MyPlay(board), "1/1 4/4");
    EXPECT_EQ(board.Me().GameReanimatedCards.Count(), 1);
}
}  // namespace battle
