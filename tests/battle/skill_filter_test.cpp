// Conditions, targets and numbers in card texts, tested on small boards.
#include <gtest/gtest.h>

#include <random>

#include "battle/board.h"
#include "battle/skill/filters/filter_rows.h"

namespace battle {
namespace {
using quivel::TribeType;

// Takes the card by value, so the caller's card stays as it was. The tribe list is replaced, not
// extended: the result has exactly this one tribe.
TestCard Of(TribeType tribe, TestCard card) {
    card.row.Tribe = {tribe};
    return card;
}
// The number in a name is the card's cost.
TestCard const Follower1 = Of(TribeType::LORD, Follower(1, 2, 1).Id(101)),
               Follower3 = Of(TribeType::ALL, Follower(3, 3, 3).Id(103)),
               Follower5 = Of(TribeType::LORD, Follower(4, 6, 5).Id(105)), Amulet2 = Amulet(2).Id(202),
               Amulet4 = Amulet(4).Id(304);

// Googletest builds a new fixture for each test, so a test may move cards around without effect on
// the next. Index 0 of ClassAndInPlayCardList is the leader. Behind it are 101, 103 and 202 on the
// player's side, and 103, 105 and 103 on the other.
struct SkillFilters : testing::Test {
    SkillFilters() { me.Pp = me.PpTotal = 5; }

    // Returns the cards as "side:number", in order.
    static std::string names(const CardList& cards) {
        std::string all;
        for (auto& card : cards)
            all += (all.empty() ? "" : " ") + std::string(card.IsPlayer() ? "me" : "op") +
                   (card.IsClass() ? "" : ":" + std::to_string(card.CardId()));
        return all;
    }
    // Built anew for each evaluation, so it reflects what a test has written to `event` and the
    // board by then.
    SkillFilterVariable call(bool isPrePlay = false) { return {me, owner(), event, nullptr, isPrePlay}; }
    // The card whose text is evaluated: 101, with cost 1. So {self.cost} is 1, and
    // me.inplay_other_self leaves this card out.
    BattleCardBase& owner() { return me.ClassAndInPlayCardList[1]; }
    int number(std::string_view text) {
        SkillTextProblems problems;
        auto const value = Expression::ParseInt(text, problems);
        // EXPECT doesn't end the test: a text that isn't a number is reported and then still
        // evaluated.
        EXPECT_TRUE(value.IsNumber()) << text;
        return value.Evaluate(call());
    }
    CardList targets(std::string_view text) {
        SkillTextProblems problems;
        auto const target = ParseTarget(text, problems);
        EXPECT_TRUE(problems.found.empty()) << text;
        // Targets are resolved in two steps. Filtering collects the candidates, then
        // ApplySelectFilter cuts that list down in place, for example to a random_count.
        auto cards = target.Filtering(call());
        target.ApplySelectFilter->Filtering(call(), cards);
        return cards;
    }
    bool holds(std::string_view text, bool isPrePlay = false) {
        SkillTextProblems problems;
        auto const condition = ParseCondition(text, problems);
        EXPECT_TRUE(problems.found.empty()) << text;
        return condition.Filtering(call(isPrePlay));
    }

    // The order of the cards matters, because the expected lists depend on it. The board must also
    // be declared before `me` and `op`: members are initialized in order of declaration, and both
    // references come from it.
    Board board = Board()
                      .Mine({Follower1, Follower3, Amulet2})
                      .Hand({Follower5, Amulet2, Follower1, Amulet4})
                      .Deck({Follower1, Follower3, Follower5})
                      .Foes({Follower3, Follower5, Follower3});
    BattlePlayerBase &me = board.Me(), &op = board.Foe();
    Happened event;
};

// Each word of the tables can be evaluated on a full board. Some need rules from elsewhere, and their errors say so.
TEST_F(SkillFilters, EveryWordCanBeEvaluated) {
    // Accepts only a std::logic_error whose message starts with "no rules yet". Other kinds of
    // exceptions leave the lambda and fail the test.
    auto const answers = [](ContentKeyword word, auto&& ask) {
        try {
            ask();
        } catch (const std::logic_error& fault) {
            EXPECT_TRUE(std::string_view(fault.what()).starts_with("no rules yet"))
                << ToStringCustom(word) << fault.what();
        }
    };
    FilterArgument argument;
    argument.Op = CompareOp::GreaterEqual;
    argument.Turn = *ParseTurnPlayerInfo("me:all");
    argument.Number = 1;
    argument.ValueStr = "1:when_play";
    argument.Values = {Expression(1)};
    auto const with = [&]<class Filter, class Row>(Filter filter, const Row& row) {
        // Assigning through the base class replaces just the FilterArgument part of the filter.
        // The row is kept as a pointer into the table, so the filter must not outlive it.
        static_cast<FilterArgument&>(filter) = argument;
        filter.row = &row;
        return filter;
    };
    auto const both = Filtering(BattlePlayerFilter::Both, me);
    CardList found;
    for (auto const& row : TargetFilterRows())
        answers(row.word, [&] { with(TargetFilter(), row).Filtering(call(), both, found); });
    // A total over all rows. The minimum shows that the loop didn't pass merely because the words
    // found nothing.
    EXPECT_GT(found.Count(), 25);
    int kept = 0;
    for (auto const& row : CardFilterRows())
        answers(row.word, [&] {
            // The filter changes the list in place, so each row starts with a full list of its
            // own.
            auto cards = board.Me().AllCards();
            with(CardFilter(), row).Filtering(call(), cards);
            kept += cards.Count();
        });
    EXPECT_GT(kept, 100);
    std::vector<int> values;
    for (auto const& row : ParameterFilterRows())
        answers(row.word, [&] { with(ParameterFilter(), row).Filtering(call(), me.AllCards(), values); });
    for (auto const& row : EnvironmentalFilterRows())
        answers(row.word, [&] { values.push_back(with(EnvironmentalFilter(), row).Filtering(call(), me)); });
    EXPECT_GT(values.size(), 300u);
    for (auto const& row : CheckerRows()) answers(row.word, [&] { with(ConditionChecker(), row).IsRight(call()); });
}

// Grouping differs from C++: 10-2-3 is read as 10-(2-3) = 11 and 8/2*2 as 8/(2*2) = 2, but 7-3+1
// as (7-3)+1 = 5. Dividing by 0 gives 0, the remainder by 0 gives the left number, and a sum
// beyond the largest int wraps around to the smallest.
TEST_F(SkillFilters, Numbers) {
    // The cards in hand cost 5, 2, 1 and 4. So the maximum 5 halves to 3 when rounded up, and
    // minimum plus sum is 1 + 12 = 13. {me.inplay.count} is 4 because it includes the leader. The
    // empty cemetery has a maximum cost of -1, unless `or` supplies another value.
    for (auto const& [text, expected] : std::initializer_list<std::pair<const char*, int>>{
             {"7", 7},
             {"2*3+4", 10},
             {"2+3*4", 14},
             {"10-2-3", 11},
             {"8/2*2", 2},
             {"7-3+1", 5},
             {"3*-2", -6},
             {"5/0", 0},
             {"5%0", 5},
             {"-7/2", -3},
             {"2147483647+1", -2147483647 - 1},
             {"HAND_COUNT*2", 8},
             {"HAND_SPACE_COUNT", 5},
             {"INPLAY_ME_COUNT-INPLAY_UNIT_ME_COUNT", 1},
             {"{me.inplay.unit.count}", 2},
             {"{me.inplay.count}", 4},
             {"{both.inplay.unit.count}*2-1", 9},
             {"{me.hand.cost.max}", 5},
             {"{me.hand.cost.min}+{me.hand.cost.sum}", 13},
             {"{me.hand.cost}", 5},
             {"{me.hand.cost.half_round_up}", 3},
             {"{me.cemetery.count}", 0},
             {"{me.cemetery.cost.max}", -1},
             {"{me.cemetery.cost.or=5}", 5},
             {"{me.deck.count.limit_upper_count=2}", 2},
             {"{me.deck.count.half_round_up}", 2},
             {"{op.inplay.unit.unique_base_card_id_card.count}", 2},
             {"{op.inplay.unit.unique_base_cost_count}", 2},
             {"{me.inplay.class.turn}", 5},
             {"{me.inplay.class.pp}", 5},
             {"{self.cost}", 1},
             {"{op.inplay.unit.cost>{self.base_cost}.count}", 3},
             {"{me.hand.count}&limit_upper_count=3", 3},
             {"{both.main_place.destroyed_by_card_id_and_ability=1.count}", 0},  // an incomplete value matches nothing
         })
        EXPECT_EQ(number(text), expected) << text;
}

TEST_F(SkillFilters, Targets) {
    event.DestroyedCard = &op.ClassAndInPlayCardList[1];
    // The list mixes the sides, but `both` returns the player's cards first: me:103, then op:103
    // and op:105.
    event.DamageCards = {&op.ClassAndInPlayCardList[1], &me.ClassAndInPlayCardList[2], &op.ClassAndInPlayCardList[2]};
    // Chains joined by & add up, with each card once: op.inplay.unit.cost>=4 gives 105, then
    // op.inplay.unit adds the two 103s behind it. Parts like card_type=unit narrow the list
    // instead. The signs >: and <:= keep only the nearest fitting value, so status_cost>:2 takes
    // the cards that cost 3 and leaves the one that costs 5. select_cardlist counts from 0, so 1
    // is the second card of the deck.
    for (auto const& [text, expected] : std::initializer_list<std::pair<const char*, const char*>>{
             {"character=me", "me:101"},
             {"character=op&target=inplay&card_type=unit", "op:103 op:105 op:103"},
             {"character=both&target=inplay&card_type=class", "me op"},
             {"op.inplay.unit", "op:103 op:105 op:103"},
             {"op.inplay.unit&me.inplay.unit", "op:103 op:105 op:103 me:101 me:103"},
             {"op.inplay.unit.cost>=4&op.inplay.unit", "op:105 op:103 op:103"},
             {"character=op&target=inplay&status_cost>:2", "op:103 op:103"},
             {"character=op&target=inplay&status_life<:=6", "op:105"},
             {"me.inplay_other_self", "me me:103 me:202"},
             {"character=me&target=hand_other_self&card_type=all", "me:105 me:202 me:101 me:304"},
             {"me.hand.field", "me:202 me:304"},
             {"me.hand.id=101:105", "me:101 me:105"},
             {"me.hand.id!=101|105", "me:202 me:304"},
             {"me.hand.id>:101", "me:105"},
             {"me.hand.tribe=lord", "me:105 me:101"},
             {"me.inplay.unit.tribe=any_tribe", "me:101"},
             {"op.inplay.not_unique_base_card_id_card", "op:103 op:103"},
             {"op.destroyed_card", "op:103"},
             {"me.destroyed_card", ""},
             {"both.received_damage_card", "me:103 op:103 op:105"},
             {"character=op&target=inplay&exclution={op.inplay.cost=5}", "op:103 op:103"},
             {"character=me&target=deck&card_type=all&limit_upper_count_from_newest=2", "me:103 me:105"},
             {"character=me&target=deck&select_cardlist=1", "me:103"},
             {"none", ""},
             {"", ""},
         })
        EXPECT_EQ(names(targets(text)), expected) << text;
}

TEST_F(SkillFilters, Conditions) {
    me.TurnPlayCardCountInfo.Add(2, 5, true);
    event.AttackerCard = &owner();
    // An empty condition holds, whereas an empty target hits nothing. A chain holds if it finds a
    // card: the highest cost among the opponent's units is 5, so cost>=5 is true and
    // status_cost>=6 is false. With &, both parts must hold, and the opponent's empty hand makes
    // that case false. With | inside braces, one part is enough.
    for (auto const& [text, expected] : std::initializer_list<std::pair<const char*, bool>>{
             {"character=me", true},
             {"", true},
             {"berserk=true", false},
             {"berserk=false", true},
             {"awake=true", false},
             {"attacker=self", true},
             {"attacker=other", false},
             {"turn=self", true},
             {"play_count=2", true},
             {"play_count>=3", false},
             {"cemetery_count>=1", false},
             {"character=op&target=inplay&card_type=unit&status_cost>=6", false},
             {"op.inplay.unit.cost>=5", true},
             {"op.didnt_receive_damage_card", false},
             {"{me.hand.count}>=4", true},
             {"{me.hand.count}>=4&{op.hand.count}>0", false},
             {"{{me.hand.count}>9|turn=self}", true},
             {"{{me.hand.count}>9|berserk=true}", false},
         })
        EXPECT_EQ(holds(text), expected) << text;
    EXPECT_TRUE(holds("play_count=3", true));  // counts the card that is about to be played
}

// Both clients must draw the same random numbers in the same order. So each stage draws, even if it can't change the
// result.
TEST_F(SkillFilters, RandomNumbersAreDrawnInAFixedOrder) {
    // Returns how far the counter rises while `act` runs. The checks inside `act` cover the
    // result, the returned number covers the draws.
    auto const draws = [&](auto&& act) {
        int const before = board->stableRandomCount;
        act();
        return board->stableRandomCount - before;
    };
    EXPECT_EQ(draws([&] { EXPECT_EQ(targets("character=op&target=inplay&random_count=2").Count(), 2); }), 2);
    // Nine are asked for, but there are only three units, so it draws three times.
    EXPECT_EQ(draws([&] { EXPECT_EQ(targets("character=op&target=inplay&random_count=9").Count(), 3); }), 3);
    EXPECT_EQ(draws([&] { EXPECT_TRUE(targets("character=op&target=hand&random_count=2").Empty()); }), 0);
    // berserk=true already fails, yet the random target is still evaluated and takes its draw.
    EXPECT_EQ(draws([&] { EXPECT_FALSE(holds("berserk=true&op.inplay.unit.random_count=1")); }), 1);
    // Comparisons of numbers do stop at the first false one: random=1 can only give 0, which isn't
    // above 0, so random=9 isn't drawn.
    EXPECT_EQ(draws([&] { EXPECT_FALSE(holds("{me.inplay.class.random=1}>0&{me.inplay.class.random=9}>=0")); }), 1);
    EXPECT_EQ(draws([&] { EXPECT_EQ(number("{me.inplay.class.random=1}+{op.inplay.class.random=1}"), 0); }), 2);

    // All picks differ, the best come first, and cards that attract effects come before all others.
    for (int seed = 0; seed < 20; ++seed) {
        // Three are asked for, but the units have only two different ids, 103 and 105.
        EXPECT_EQ(targets("character=op&target=inplay&id_no_duplication_random_count=3").Count(), 2);
        EXPECT_EQ(
            names(targets("character=op&target=inplay&no_duplication_random_count_in_order=cost:cost:descending:2")),
            "op:105 op:103");
    }
    // without random draws, the cards with the lowest numbers are taken, whatever their order in the zone
    board->IsRandomDraw = false;
    // The numbers meant here aren't the card ids, which would give 101 and 105. The picks are the
    // first two cards that the fixture put into the hand.
    EXPECT_EQ(draws([&] {
                  auto const picks = targets("character=me&target=hand&card_type=all&random_count=2");
                  EXPECT_EQ(names(picks), "me:105 me:202");
              }),
              0);
}

TEST_F(SkillFilters, RememberedTargets) {
    auto& fallen = op.ClassAndInPlayCardList[1];
    // Each side remembers its own targets. The player's entry stays empty for now, so the finds
    // below come from the opponent's entry.
    me.LastTargetCardsList.Add();
    op.LastTargetCardsList.Add().Add(fallen);
    EXPECT_EQ(names(targets("op.last_target")), "op:103");
    EXPECT_EQ(names(targets("both.inplay_last_target")), "op:103");
    EXPECT_EQ(names(targets("op.last_target_1")), "");
    // Sets up by hand what a destruction leaves behind: the card is out of play, in the cemetery
    // and flagged. `fallen` refers to the card, not to a place in the list, so it can be used
    // after Remove.
    op.ClassAndInPlayCardList.Remove(fallen);
    op.CemeteryList.Add(fallen);
    fallen.IsDestroyedBySkill = true;
    EXPECT_EQ(names(targets("op.last_target")), "op:103");
    EXPECT_EQ(names(targets("op.inplay_last_target")), "");
    EXPECT_EQ(names(targets("op.destroyed_last_target")), "op:103");
    // The player's entry is still empty, so there is no cost to compare with and nothing is
    // chosen.
    EXPECT_EQ(names(targets("character=me&target=hand&card_type=all&custom_select=over_cost_from_last_target")), "");
    // this card costs 3, so a more expensive one with the lowest number is taken
    me.LastTargetCardsList[0].Add(me.ClassAndInPlayCardList[2]);
    board->IsRandomDraw = false;
    // Cards 105 and 304 cost more than 3, namely 5 and 4. The choice is 105, so being cheaper
    // doesn't count.
    EXPECT_EQ(names(targets("character=me&target=hand&card_type=all&custom_select=over_cost_from_last_target")),
              "me:105");
}

// Each side counts its own turns, so equal numbers don't mean the same turn.
TEST_F(SkillFilters, PastEventsAreFoundByTurn) {
    auto& mine = me.ClassAndInPlayCardList;
    // Past summons count from this turn on, which leaves out card 202 from turn 3.
    owner().DrawTurn = 4;
    me.GameSummonCards.Add(3, true, mine[3]);
    me.GameSummonCards.Add(4, true, mine[2]);
    me.GameSummonCards.Add(5, true, mine[1]);
    // Also turn 5, but the false marks it as the opponent's. It must not show up while the player
    // is on turn.
    me.GameSummonCards.Add(5, false, mine[3]);
    me.GameEnhancePlayCards.Add(5, true, mine[1]);
    auto const asked = [&] {
        std::string all;
        for (auto const* text :
             {"me.turn_summon_cards", "me.past_summon_cards", "me.past_summon_cards=turn_end_update"})
            all += names(targets(text)) + ", ";
        return all + std::to_string(number("{me.inplay.class.turn_enhance_card_count=me:0}"));
    };
    // During the player's turn 5, turn_end_update still lacks the 101 of this turn and shows only
    // the 103 of turn 4. The plain form already has both.
    EXPECT_EQ(asked(), "me:101, me:103 me:101, me:103, 1");
    board->IsTurnEnd = true;
    EXPECT_EQ(asked(), "me:101, me:103 me:101, me:103 me:101, 1");
    // Both sides' flags have to change, so that exactly one side is on turn.
    board->IsTurnEnd = me.IsSelfTurn = false;
    op.IsSelfTurn = true;
    // The summons of the current turn are now those stored with false, so 202 appears. The count
    // for me:0 still refers to the player's own turn and stays 1.
    EXPECT_EQ(asked(), "me:202, me:103 me:101, me:103 me:101, 1");
}

TEST_F(SkillFilters, AnUnreadableTargetHitsNothing) {
    // Collects the problems of all five texts below. Each adds one, which gives the 5 at the end.
    SkillTextProblems problems;
    for (auto const* text : {"op.inplay.unti", "now.op.inplay.unit", "op.inplay.unti&select_count=1"})
        EXPECT_EQ(names(ParseTarget(text, problems).Filtering(call())), "") << text;
    // Only the unreadable chain is lost. The other one still finds card 105.
    EXPECT_EQ(names(ParseTarget("op.inplay.unti&op.inplay.cost=5", problems).Filtering(call())), "op:105");
    ParseTarget("target=unti", problems);
    EXPECT_EQ(problems.found.size(), 5u);
}

// Card texts come from outside. Whatever they contain, a skill either reports a problem or can be evaluated.
TEST_F(SkillFilters, RandomTextsCanBeEvaluated) {
    // The fixed seed makes a failure repeatable, and the failing texts are printed with it.
    std::mt19937 random(1);
    auto const one = [&](std::initializer_list<std::string_view> of) {
        return std::string(of.begin()[random() % of.size()]);
    };
    // Draws from the whole enum up to Count_, so a new keyword is included without a change here.
    auto const word = [&] {
        return std::string(ToStringCustom(ContentKeyword(random() % int(ContentKeyword::Count_))));
    };
    auto const item = [&] {
        if (random() % 2) return word();
        return word() + one({"=", "!=", ">=", "<:", "=="}) +
               one({"true", "self", "me:0", "1", "-1", "lord", "9:when_play:me", "{me.hand.cost.max}", "PLAY_COUNT"});
    };
    auto const chain = [&] { return one({"me.inplay", "op.hand.unit", "both", "self", "me.deck"}) + "." + item(); };
    auto const piece = [&] {
        return one({"", "exclution="}) +
               one({chain(), item(), "{" + chain() + "}>=1", "{" + chain() + "|" + item() + "}"});
    };
    // Gives words about remembered or selected cards something to find.
    me.LastTargetCardsList.Add().Add(owner());
    event.SelectedCards.push_back({&owner(), nullptr});
    int asked = 0;
    for (int i = 0; i < 400; ++i) {
        auto const condition = piece() + "&" + piece(), target = piece() + "&" + piece();
        auto const& skill = SkillDeclaration::Of("damage", "when_play", condition, target, "", "");
        // A skill that was rejected has the keyword none. It is evaluated all the same, but
        // doesn't count.
        asked += skill.Keyword != SkillKeyword::none;
        EXPECT_NO_THROW({
            skill.ConditionFilterCollection.Filtering(call());
            auto cards = skill.ApplyFilterCollection.Filtering(call());
            skill.ApplyFilterCollection.ApplySelectFilter->Filtering(call(), cards);
        }) << condition
           << " | " << target;
    }
    // Without this minimum, the test would also pass if nearly all texts were rejected.
    EXPECT_GT(asked, 100);
}

// Online, the opponent's client makes the choice. This client only learns how many cards were taken.
TEST_F(SkillFilters, ChoicesOfTheOtherClientAreCounted) {
    auto const target = "character=me&target=deck&card_type=all&random_count_until={me.deck.cost=1}";
    auto foes = Board().Foes({Follower(1, 1).Skill(
        "(skill:draw)(timing:when_play)(condition:character=me)(target:" + std::string(target) + ")")});
    auto& skill = foes.Their(0).Skills()[0];
    auto const& select = *skill.Declaration().ApplyFilterCollection.ApplySelectFilter;
    // Which cards these are doesn't matter, only that there are two.
    CardList const taken{&foes.Their(0), &foes.Foe().Class()};
    select.CountOfPeer(skill, taken);
    EXPECT_EQ(skill.SelectCount, 0);
    foes->IsNetworkBattle = true;
    select.CountOfPeer(skill, taken);
    EXPECT_EQ(skill.SelectCount, 2);
    select.CountOfPeer(skill, {});
    // An empty choice still counts as 1, not 0.
    EXPECT_EQ(skill.SelectCount, 1);
}
}  // namespace
}  // namespace battle
