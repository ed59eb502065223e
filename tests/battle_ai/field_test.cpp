// The field: the AI's own model of both sides, on which it tries moves.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/moves/ai_moves.h"
#include "framework/data/csv.h"

namespace battle::ai {
namespace {
TEST(AIField, CostsFollowTheOrderOfPlayTypes) {
    using enum PlaySimulationType;
    struct {
        int restPp, cost;
        PlaySimulationType way;
    } const cases[] = {{9, 6, Enhance},    {5, 5, Enhance},    {4, 4, Normal},
                       {3, 2, Accelerate}, {1, 1, Crystalize}, {0, -1, Undefined}};
    AIBoard const ai(Board().Hand({Follower(1, 1, 4)}));
    auto& card = ai.Field().AllyHandCards[0];
    for (auto const& [way, cost] : {std::pair{Enhance, 5}, {Enhance, 6}, {Accelerate, 2}, {Crystalize, 1}})
        card.FixedCosts.Add(way, cost);
    for (auto const& [restPp, cost, way] : cases) {
        PlaySimulationType found;
        EXPECT_EQ(card.GetUseCost(restPp, EmptyPlayPtn, nullptr, found), cost) << restPp;
        EXPECT_EQ(found, way) << restPp;
    }
}

// A field appends new cards to its lists. A copy of it sorts them by side, like a field that is made from the battle.
TEST(AIField, CopiesSortCardsLikeANewField) {
    AIBoard const ai(Board().Mine({Follower(1, 1)}).Foes({Follower(2, 2)}).Hand({Spell(1), Follower(3, 3), Spell(0)}));
    auto const attacks = [](const AICards& cards) {
        std::string text;
        for (auto& card : cards) text += std::to_string(card.Attack());
        return text;
    };
    auto& field = ai.Field();
    for (auto* card : {&field.AllyHandCards[1], &field.AllyHandCards[0]}) {
        AISituationInfo play(card, nullptr, nullptr, AIOperationType::PLAY);
        PlayCard(play, field, CreatePlaySimulationInfo(*card, &play, field));
    }
    EXPECT_EQ(attacks(field.CardListSet.BothClassAndInplayCards), "00123");
    AIFieldState const copy(*ai.field);
    EXPECT_EQ(attacks(copy->CardListSet.BothClassAndInplayCards), "00132");
    EXPECT_EQ(attacks(copy->CardListSet.AllReferableCards), "000132");  // without the spell
    EXPECT_EQ(copy->GetHash(), field.GetHash());
}

TEST(AIField, EvenDecksAreInResonance) {
    AIBoard const ai(Board().Mine({Follower(1, 1)}).Deck(5));
    auto& field = ai.Field();
    EXPECT_FALSE(field.IsResonance(true));
    for (int i = 0; i < 3; ++i) field.DrawCard(false, 1, EmptyPlayPtn, nullptr);
    EXPECT_EQ(field.EnemyTurnResonanceStartCount * 10 + field.AllyTurnResonanceStartCount, 20);
    field.DrawCard(true, 1, EmptyPlayPtn, nullptr);
    EXPECT_EQ(field.AllyTurnResonanceStartCount, 1);
}

// A plan names cards by their place in the hand. So the places change when a card leaves.
TEST(AIField, PlansAreRenumberedWhenACardLeavesTheHand) {
    AIBoard const ai(Board().Hand({Spell(1), Spell(2), Spell(3), Spell(4)}));
    ai.Field().BestPlayPtn = {0, 1, 3};
    ai.Field().RemoveAllyHandCard(ai.Field().AllyHandCards[1]);
    EXPECT_EQ(ai.Field().BestPlayPtn, (PlayPtn{0, 2}));
}

// Plays from the hand are valued without a copy of the field, so their changes must be undone.
TEST(AIField, TriedPlaysAreUndone) {
    AIBoard const ai(Board().Mine({Amulet()}).Hand({Spell(3)}));
    auto& field = ai.Field();
    auto const before = field.GetHash();
    AIVirtualFieldRollBackProcessor undo(field);
    undo.RegisterRecord();
    field.AllyHandCards[0].SetCurrentCost(0);
    ai.My(0).IsDead = true;
    field.VirtualCemetery.AddCemetery(2, true);
    EXPECT_NE(field.GetHash(), before);
    undo.RollBackFieldWithIteration(3);
    EXPECT_FALSE(undo.HasRecord());
    EXPECT_EQ(field.GetHash(), before);
}

// In the AI's tables, the last cells of a row are its tags. Each has three cells: type, argument, condition.
TEST(AIField, EachTagHasThreeCells) {
    std::string const title = "id,common,name,num,battle,play,priority,t,a,c";
    auto const tags = [&](const std::string& more) {
        return ReadCardDataRows(
                   quivel::CsvTable::Tolerant(title + more + "\n7,〇,x,2,,1,,playBonus,3,\n", true, "cards"))[0]
            .TagList.size();
    };
    EXPECT_EQ(tags(""), 0u);  // the last cell of a title isn't part of a tag
    EXPECT_EQ(tags(",end"), 1u);
}

TEST(AIField, AnOverflowingHandIsPenalised) {
    AIBoard const ai(Board().Hand({Spell(1), Spell(2)}));
    for (auto& card : ai.Field().AllyHandCards) card.Tags.AddTag(*MakePlayTag({"handPlus", "2", ""}), card, nullptr);
    int hand = 8;
    EXPECT_EQ(ai.ai.ParamQuery.CalcHandCardOverflowPenalty(ai.Field(), {0, 1}, 1.5f, hand), 3);
    EXPECT_EQ(hand, 9);
}
}  // namespace
}  // namespace battle::ai
