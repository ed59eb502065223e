// Random numbers, costs, life and other values that cards and sides keep.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/copying_skills.h"
#include "battle/skill/keywords/skill_rows.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
// Fixed seeds must give exactly these numbers, because two devices stay equal only if they draw
// the same sequence.
TEST(Random, Generators) {
    SubtractiveRandom zero(0), other(12345);
    for (int expected : {1559595546, 1755192844, 1649316166}) EXPECT_EQ(zero.Step(), expected);
    for (int expected : {143337951, 150666398, 1663795458}) EXPECT_EQ(other.Step(), expected);

    Board board(12345);
    // These fit the generator with the same seed above. Its third number, 1663795458, lies at
    // about 0.77 of the range, which gives 7 out of 10.
    for (int expected : {0, 0, 7, 5, 7}) EXPECT_EQ(board->StableRandom(10), expected);
    board->IsForecast = true;
    EXPECT_EQ(board->StableRandom(10), 0);
    EXPECT_EQ(board->stableRandomCount, 5);  // forecasts draw no random numbers

    XorShift shift(42);
    for (int expected : {652891738, 280504790, 649847584}) EXPECT_EQ(shift.Next(), expected);
    // A negative seed creates a generator that isn't active.
    EXPECT_FALSE(XorShift(-1).IsActive);
}

// Changes of a cost apply in their order, but halving comes last.
TEST(Values, CostChangesApplyInOrderAndHalvingLast) {
    Board board;
    auto cost = [&](int base, std::initializer_list<ICardCostModifier*> modifiers) {
        // Each call adds a new card and takes the last one in the hand, so the changes of earlier
        // checks don't affect it.
        auto& card = board.Hand({Follower(1, 1, base)}).InHand(board.Me().HandCardList.Count() - 1);
        for (auto* m : modifiers) card.AddCostModifier(*m);
        return card.Cost();
    };
    auto add = [&](int n, bool resident = false) { return &board->Make<CostAddModifier>(n, resident); };
    auto set = [&](int n) { return &board->Make<CostSetModifier>(n); };
    // (5 + 2) / 2 = 3.5, rounded down to 3, although the halving was added first. Halving at once
    // would give 2 + 2 = 4.
    EXPECT_EQ(cost(5, {&board->Make<CostHalfRoundDownModifier>(), add(2)}), 3);
    EXPECT_EQ(cost(5, {&board->Make<CostHalfRoundUpModifier>(), add(2)}), 4);
    // 5 + 2 = 7, then the cost is set to 1, and 1 - 3 stops at 0 instead of becoming negative.
    EXPECT_EQ(cost(5, {add(2), set(1), add(-3)}), 0);
    // A resident addition is also lost when the cost is set after it. Added after the setting, it
    // counts: 2 + 1 = 3.
    EXPECT_EQ(cost(8, {add(1, true), set(2)}), 2);
    EXPECT_EQ(cost(8, {set(2), add(1, true)}), 3);
}

// The count of activations can have a maximum, after which it begins at 1 again.
TEST(Values, TheActivationCountStartsAgain) {
    auto board = Board().Mine({Follower(1, 1)});
    auto& card = board.My(0);
    card.SkillActivatedCountWrapValue = 3;
    std::string counts;
    // The loop changes the card's own counter through the reference. It runs from 1 to 6, and 4 is
    // read as 1 again.
    for (int& raw = card.RawSkillActivatedCount; raw < 7; ++raw) counts += std::to_string(card.SkillActivatedCount());
    EXPECT_EQ(counts, "123123");
}

// Neither healing nor the end of a buff leaves more life than the present maximum.
TEST(Values, LifeNeverExceedsItsMaximum) {
    auto board = Board().Mine({Follower(2, 4)});
    auto& card = board.My(0);
    auto damage = [&](int n) { card.AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(n))); };
    // Life goes from 4 to 1. The gift then adds 2 to both values, which makes 3 of 6.
    damage(3);
    // Kept by reference, because the same modifier object is needed later to remove it.
    auto& gift = board->Make<LifeAddModifier>(2);
    card.AddLifeModifier(gift);
    EXPECT_EQ(card.MaxLife(), 6);
    EXPECT_EQ(card.Life(), 3);
    // 3 + 9 would be 12, so healing stops at the maximum of 6. When the gift ends, the maximum
    // falls to 4 and takes the life with it.
    card.AddLifeModifier(board->Make<HealCardParameterModifier>(board->Stamp(9)));
    EXPECT_EQ(card.Life(), 6);
    card.RemoveLifeModifier(gift);
    EXPECT_EQ(card.Life(), 4);
    damage(3);
    damage(4);
    EXPECT_TRUE(card.IsDead());
    // 4 - 3 leaves 1, and the next 4 damage kills. LastLife keeps the life from before the deadly
    // damage.
    EXPECT_EQ(card.LastLife(), 1);
}
TEST(Values, DoublingStopsAtTheLargestNumber) {
    auto board = Board().Mine({Follower(2, 4)});
    auto& card = board.My(0);
    // An attack of 2 would pass the largest int at the 30th doubling and a life of 4 at the 29th,
    // so the remaining rounds multiply a value that is already at the limit.
    for (int i = 0; i < 40; ++i) {
        card.AddOffenseModifier(board->Make<OffenseMultiplyModifier>(2));
        card.AddLifeModifier(board->Make<LifeMultiplyModifier>(2));
    }
    // Adding 1 at the limit must not wrap around to a negative number.
    card.AddOffenseModifier(board->Make<OffenseAddModifier>(1));
    card.AddLifeModifier(board->Make<LifeAddModifier>(1));
    EXPECT_EQ(card.Atk(), 2147483647);
    EXPECT_EQ(card.Life(), 2147483647);
}
TEST(Values, BanishedInsteadOfReturnedUndoesTheEvolution) {
    auto board = Board().Mine({Follower(2, 3).Evolved(4, 5)});
    auto& card = board.My(0);
    card.IsEvolution = true;
    card.Refold();
    Give(card, Ability::ReturnByBanish);
    SkillProcessor queue(*board);
    // The move asks for a return to the hand, but the ability sends the card to the banished
    // cards. It must still lose its evolution there, as a returned card would: 2/3 and not 4/5.
    CardManagement(card, queue, CARD_MANAGEMENT::RETURN);
    EXPECT_TRUE(board.Me().BanishList.Has(card));
    EXPECT_EQ(card.Atk(), 2);
    EXPECT_EQ(card.Life(), 3);
}
TEST(Values, RitualAmuletsBeginWithTheirStacks) {
    // The card is passed by value, so the tribe is added to a copy.
    auto const ofRitual = [](TestCard card) {
        card.row.Tribe = {quivel::TribeType::WHITE_RITUAL};
        return card;
    };
    auto const stacking = "(skill:stack_white_ritual)(timing:when_play)(option:white_ritual_stack=3)";
    // A stack needs both the tribe and an amulet: the plain amulet and the follower with the tribe
    // have 0. A countdown amulet counts as well. A stacking skill replaces the usual 1 with its
    // own number, so the result is 3 and not 4.
    for (auto const& [card, stacks] : {std::pair{Amulet(), 0},
                                       {ofRitual(Follower(1, 1)), 0},
                                       {ofRitual(Amulet()), 1},
                                       {ofRitual(Countdown(2)), 1},
                                       {ofRitual(Amulet().Skill(stacking)), 3}})
        EXPECT_EQ(Board().Hand({card}).InHand(0).SkillApplyInformation.WhiteRitualCount, stacks);
}
// A side's events in the opponent's turn are found by asking for the opponent's turn, not for its own.
TEST(Values, EventsBelongToTheTurnInWhichTheyHappened) {
    Board board;
    auto& side = board.Me();
    side.IsSelfTurn = false;  // the opponent's fourth turn, after the player's fifth
    board.Foe().IsSelfTurn = true;
    board.Foe().Turn = 4;
    for (auto* counts : {&side.TurnPlayCardCountInfo, &side.TurnEvolveCardCountInfo, &side.TurnWhenHealingCount,
                         &side.GameSkillReturnCardCountList, &side.GameSkillDiscardCountList})
        counts->Add(board->Stamp(2));
    board.Foe().IsSelfTurn = false;
    side.IsSelfTurn = true;
    // Four queries share one signature, so pointers to the methods let the same checks run for all
    // of them.
    for (auto ask : {&BattlePlayerBase::GetSpecificTurnPlayCount, &BattlePlayerBase::GetSpecificTurnEvolveCount,
                     &BattlePlayerBase::GetSpecificTurnSkillReturnCardCount,
                     &BattlePlayerBase::GetSpecificTurnSkillDiscardCount}) {
        using enum TurnPlayerInfo::Player;
        // The last number counts turns back. The events are found in the opponent's latest turn,
        // not in the one before it, and not in the player's turns.
        EXPECT_EQ((side.*ask)({Op, false, 0}), 2);
        EXPECT_EQ((side.*ask)({Op, false, 1}), 0);
        EXPECT_EQ((side.*ask)({Me, false, 0}), 0);
        EXPECT_EQ((side.*ask)({Me, false, 1}), 0);
    }
}
TEST(Skills, EveryKeywordCreatesASkill) {
    // Runs through all values below Count, so a keyword that is added to the enumeration is tested
    // as well.
    for (int i = 0; i < int(SkillKeyword::Count); ++i) {
        auto const keyword = SkillKeyword(i);
        // A new board for each keyword, so that a timing heard by an earlier card can't hide a
        // missing one.
        Board board;
        board.Mine({Follower(1, 1).Skill("(skill:" + std::string(ToString(keyword)) +
                                         ")(timing:when_play)(option:fixeduse=1)")});
        EXPECT_EQ(board.My(0).Skills().Count(), 1);
        // Looking up a keyword must lead to the row that names the same keyword.
        EXPECT_EQ(SkillRowOf(keyword).keyword, keyword) << ToString(keyword);
        // The list of cards in play gathers the timings that its cards react to, so the new skill
        // must appear there.
        EXPECT_TRUE(board.Me().ClassAndInPlayCardList.Listening().Has(Timing::OnWhenPlayStart));
    }
}
TEST(Values, UnknownCardsAreRefused) {
    Board board;
    EXPECT_EQ(CreateNextIndexCard(board.Me(), 5), nullptr);
    EXPECT_EQ(board.Me().cardTotalNum, 1);
    EXPECT_EQ(board.Context().log.size(), 1u);

    int const known = TestCards::All().Add(Follower(1, 1));
    LoadDecks(*board, {.Deck = {known, 5, known}}, {});  // an unknown card is left out, but its number stays unused
    // The deck entries get the numbers 1, 2 and 3. The second is refused, so the second card in
    // the deck has number 3, and the total reaches 4 with two cards loaded.
    EXPECT_EQ(board.Me().DeckCardList[1].Index, 3);
    EXPECT_EQ(board.Me().cardTotalNum, 4);
}
TEST(Values, CardsRememberTheirPrintedSkills) {
    auto board =
        Board().Mine({Follower(1, 1).Skill("(skill:draw)(timing:when_destroy)"), Follower(1, 1), Countdown(3)});
    // Takes the skill away from the first card. HasAnySkill must still be true for it, because it
    // asks about the printed card.
    LoseSkill(board.My(0), nullptr, nullptr);
    bool const hasSkill[] = {true, false, false};  // the built-in countdown doesn't count as a skill
    for (int i = 0; i < 3; ++i) EXPECT_EQ(board.My(i).HasAnySkill(), hasSkill[i]) << i;

    auto& nobody = board->GetDummyInstance();
    // The dummy stands in where there is no card. It must ignore abilities and keep zero values,
    // or one user's change would reach the next.
    Give(nobody, Ability::Guard);
    EXPECT_FALSE(nobody.SkillApplyInformation.Has(Ability::Guard));
    EXPECT_EQ(nobody.Life() + nobody.Atk() + nobody.MaxLife(), 0);

    // Only the clans are given, with empty decks. Each class must take the clan of its own side.
    LoadDecks(*board, {.Clan = 3}, {.Clan = 5});
    EXPECT_EQ(board.Me().Class().Clan(), 3);
    EXPECT_EQ(board.Foe().Class().Clan(), 5);
}
}  // namespace battle
