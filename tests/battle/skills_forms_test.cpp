// Cards that a player's action chooses, fuses, puts on a vehicle or changes, and cards that skills add to decks and
// hands.
#include <set>

#include "battle/flow/operation.h"
#include "battle/memory/state_hash.h"
#include "battle/skill_board.h"

namespace battle {
namespace {
// Registers a new follower in the shared card table and returns its id, which the skill texts
// below then name.
int Token(int atk, int life) { return TestCards::All().Add(Follower(atk, life)); }
std::string Id(int id) { return std::to_string(id); }

TEST(FormSkills, FollowThePlayersChoice) {
    int const first = Token(5, 5), second = Token(6, 6);
    auto board = Board().Deck(5).Hand(
        {Follower(1, 1)
             .Skill(S("choice", "when_play", "character=me", "card_id=" + Id(first) + ":" + Id(second)))
             .Skill(S("transform", "when_choice_play", "character=me&target=chosen_cards")),
         Follower(2, 2).EvolveSkill(
             S("evolve_to_other", "when_evolve_before", "character=me", "card_id=" + Id(first)))});
    // The second list is empty because no target is chosen. The third holds the id of the chosen
    // form, one of the two that the choice skill offers.
    PlayToEnd(ActionProcessor(board.Me()).PlayCard(board.InHand(0), {}, {second}));
    Play(board);
    // Evolving is made possible by hand, as no turn start has done it here.
    board.Me().NowTurnEvol = true;
    PlayToEnd(ActionProcessor(board.Me()).Evolution(board.My(1)));
    // The first card took the chosen 6/6. The second became the 5/5 form and then gained 2/2 from
    // evolving, which makes 7/7.
    EXPECT_EQ(MyPlay(board), "6/6 7/7");
}
TEST(FormSkills, OnlyAffordableFormsAreOffered) {
    int const cheap = Token(1, 1), dear = TestCards::All().Add(Follower(5, 5, 5));
    auto board =
        Board().Hand({Follower(2, 2, 2)
                          .Skill(S("choice", "when_play", "character=me", "card_id=" + Id(cheap) + ":" + Id(dear)))
                          .Skill(S("transform", "when_choice_play", "character=me&target=chosen_cards"))});
    // A check for legal plays may have to try out forms. Comparing the hash before and after shows
    // that such a question leaves the battle state as it was.
    auto const before = StateHash::Of(*board);
    EXPECT_TRUE(board.InHand(0).Movable());
    EXPECT_EQ(StateHash::Of(*board), before) << "asking must change nothing";
    // Asks about one form at a time by building the same operation that a player's choice would
    // send.
    auto const mayPlayAs = [&](int form) {
        return IsLegal(*board, {.Type = OperationType::PLAY, .Card = NameOf(board.InHand(0)), .ChoiceIds = {form}});
    };
    EXPECT_TRUE(mayPlayAs(cheap) && mayPlayAs(dear));
    // The dear form costs 5, so 4 points rule it out although the card in hand itself costs 2.
    board.Me().Pp = 4;
    EXPECT_TRUE(mayPlayAs(cheap) && !mayPlayAs(dear));
    // The card in hand now costs 2 - 2 = 0, but a form is not free for that reason: with no points
    // left, neither can be played.
    board.InHand(0).AddCostModifier(board->Make<CostAddModifier>(-2));
    board.Me().Pp = 0;
    EXPECT_FALSE(mayPlayAs(cheap) || mayPlayAs(dear));
}
TEST(FormSkills, WithoutItsChoiceACardIsPlayedAsItself) {
    int const dear = TestCards::All().Add(Follower(5, 5, 5));
    // No card is in play, so a count of three units is never reached. Both the choice and the
    // transformation carry this condition and drop out together.
    auto const never = "character=me&{me.inplay.unit.count}>=3";
    auto board = Board().Hand(
        {Follower(2, 2, 2)
             .Skill(S("choice", "when_play", "character=me", "card_id=" + Id(dear), "", never))
             .Skill(S("transform", "when_choice_play", "character=me&target=chosen_cards", "", "", never))});
    // Two points pay for the card itself but not for the form that costs 5, so the play is legal
    // only if the card's own cost is used.
    board.Me().Pp = 2;
    ASSERT_TRUE(IsLegal(*board, {.Type = OperationType::PLAY, .Card = NameOf(board.InHand(0))}));
    Play(board);
    EXPECT_EQ(MyPlay(board), "2/2");
}
// The skills after "select" affect the selected cards.
TEST(FormSkills, LaterSkillsUseTheSelectedCards) {
    auto board = UsualBoard();
    board.Hand({Spell()
                    .Skill(S("select", "when_play", "op.inplay.unit&select_count=1"))
                    .Skill(S("damage", "when_play", "character=op&target=last_target", "damage=2"))});
    // The second enemy is chosen, not the first, so damage that ignored the choice and fell on the
    // first one would show: only 3/4 drops to 3/2.
    Play(board, 0, {&board.Their(1)});
    EXPECT_EQ(TheirPlay(board), "2/3 3/2");
}
TEST(FormSkills, ATargetBelongsToTheSkillThatAskedForIt) {
    // Both skills ask for one target, the first for an enemy and the second for an ally. Which
    // chosen card goes to which skill therefore depends on whether the first skill had anything to
    // ask for.
    auto const owner =
        Follower(1, 1)
            .Skill(S("damage", "when_play", "op.inplay.unit&select_count=1", "damage=1"))
            .Skill(S("powerup", "when_play", "me.inplay_other_self.unit&select_count=1", "add_offense=2&add_life=2"));
    auto board = Board().Mine({Follower(2, 2)}).Hand({owner, owner}).Deck(5);
    Play(board, 0, {&board.My(0)});  // no enemy can be chosen, so only the ally is
    EXPECT_EQ(MyPlay(board), "4/4 1/1");
    board.Foes({Follower(3, 3)});
    // Now both skills have a candidate, and the targets are given in the order of the skills. The
    // enemy falls from 3/3 to 3/2, and the earlier 1/1 grows to 3/3.
    Play(board, 0, {&board.Their(0), &board.My(1)});
    EXPECT_EQ(MyPlay(board) + ", " + TheirPlay(board), "4/4 3/3 1/1, 3/2");
}
// Followers ride on another card and get off, and a card takes another by fusion.
TEST(FormSkills, RideAndFuse) {
    auto board = UsualBoard();
    board.Hand({Follower(1, 1)
                    .Skill(S("geton", "when_play", "me.inplay_other_self.unit"))
                    .Skill(S("getoff", "self_turn_end", "none")),
                Follower(3, 3).Skill(
                    S("fusion", "when_fusion", "character=me&target=hand_other_self&card_type=all&select_count=1")),
                Follower(1, 1)});
    Play(board);
    // The 2/2 from the usual board has got on, so it no longer counts as a card in play.
    EXPECT_EQ(MyPlay(board), "1/1");
    // After the play the two remaining cards have moved up to places 0 and 1. The ingredient
    // leaves the hand and is kept by the card that took it.
    PlayToEnd(ActionProcessor(board.Me()).Fusion(board.InHand(0), {&board.InHand(1)}));
    EXPECT_EQ(board.Me().HandCardList.Count(), 1);
    EXPECT_EQ(board.InHand(0).FusionIngredients().Count(), 1);
    // The vehicle's second skill waits for the end of the turn. Only then does the passenger
    // return, behind the vehicle.
    PlayToEnd(EndTurn(*board));
    EXPECT_EQ(MyPlay(board), "1/1 2/2");
}
TEST(FormSkills, AReturnedVehicleHasNoPassengers) {
    auto board = UsualBoard();
    auto const fall = Spell().Skill(S("destroy", "when_play", "me.inplay.unit"));
    board.Hand({Follower(1, 1)
                    .Skill(S("geton", "when_play", "me.inplay_other_self.unit"))
                    .Skill(S("getoff", "when_destroy", "none")),
                fall,
                Spell().Skill(S("summon_card", "when_play", "character=me&target=destroyed_card_list&card_type=unit")),
                fall});
    // Each text is what should be in play after the next card from the hand. The 2/2 gets on, gets
    // off when the vehicle is destroyed, and the vehicle is summoned again. When both are
    // destroyed at last, nothing may get off, or a second 2/2 would be left.
    for (auto const* inPlay : {"1/1", "2/2", "2/2 1/1", ""}) {
        Play(board);
        EXPECT_EQ(MyPlay(board), inPlay);
    }
}

TEST(FormSkills, MakeCardsForHandAndDeck) {
    int const token = Token(5, 6);
    auto const hand = [](const Board& board) { return board.Me().HandCardList.Count(); };
    auto const deck = [](const Board& board) { return board.Me().DeckCardList.Count(); };
    // Cards made from the same token share their id, so they are told apart by their index in the
    // battle. A set drops repeated numbers and so reveals cards that share one.
    auto const numbers = [](const Board& board) {  // counts different card numbers
        std::set<int> all;
        for (auto& card : board.Me().HandCardList) all.insert(card.Index);
        return int(all.size());
    };
    // The pools must be filled before the rows run, because the skill texts name them by word and
    // number. The second pool holds a single card so that a request for two comes up short.
    TestCards::All().Pools = {{{CardPool::GleamingGem, 3}, {Token(1, 1), Token(2, 2), Token(3, 3)}},
                              {{CardPool::RadiantCrystal, 3}, {token}}};
    auto const make = [](std::string_view word, const std::string& option) {
        return S(word, "when_play", "none", option);
    };
    // Playing the card takes it out of the hand, so two new cards turn 2 into 2 - 1 + 2 = 3. The
    // crystal pool can give only one of two, which makes 2, and a pool that does not exist gives
    // none, which makes 1. Without type=add the new cards replace the deck: 3 remain instead of
    // 13.
    EachDoes({
        {"cards for the deck", make("update_deck", "token_draw=" + Id(token) + "&repeat_count=3&type=add"), deck, 10,
         13},
        {"another deck", make("update_deck", "token_draw=" + Id(token) + "&repeat_count=3"), deck, 10, 3},
        {"two gems of a class", make("token_draw", "token_draw=Gleaming_Gem_3?2"), hand, 2, 3},
        {"crystals, each once", make("token_draw", "token_draw=Radiant_Crystal_3?2"), hand, 2, 2},
        {"no gems of that class", make("token_draw", "token_draw=Gleaming_Gem_4?2"), hand, 2, 1},
        {"two in disguise are two",
         make("special_token_draw", "before_transform_token_draw=" + Id(token) +
                                        "&after_transform_token_draw=" + Id(token) + ":" + Id(token)),
         numbers, 2, 3},
    });
}
}  // namespace
}  // namespace battle
