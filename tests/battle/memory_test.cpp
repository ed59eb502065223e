// The battle's memory: copies are exact and never refer to the original. Lists and links refuse everything that would
// break this.
#include <gtest/gtest.h>

#include <set>

#include "battle/board.h"
#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"

namespace battle {
static std::string Bytes(const BattleState& state) {
    auto const start = Arena::Start(state.Memory().First());
    return {reinterpret_cast<const char*>(start), state.Memory().Used()};
}

TEST(Memory, CopyLeavesTheOriginalAlone) {
    auto board = Board().Mine({Follower(2, 3), Follower(4, 4)}).Hand({Amulet()}).Deck(3);
    auto const before = Bytes(board.State());
    auto const hash = StateHash::Of(*board);

    IBattleContext silent;
    BattleState trial(board.State(), silent);
    auto& twin = trial.Twin(board.My(0));
    ASSERT_NE(&twin, &board.My(0));
    EXPECT_TRUE(twin.IsUnit());  // virtual functions and links work in the copy
    EXPECT_TRUE(twin.IsInplay());
    twin.AddLifeModifier(trial->Make<DamageCardParameterModifier>(trial->Stamp(2)));
    twin.SkillApplyInformation.Remember().SkillHealList.Add(7);
    trial->BattlePlayer->DeckCardList.Remove(trial->BattlePlayer->DeckCardList[trial->StableRandom(3)]);
    trial->BattlePlayer->CemeteryList.Add(twin);
    EXPECT_EQ(twin.Life(), 1);
    EXPECT_EQ(board.My(0).Life(), 3);
    EXPECT_EQ(Bytes(board.State()), before);
    EXPECT_EQ(StateHash::Of(*board), hash);
    EXPECT_NE(StateHash::Of(*trial), hash);

    // a list can't link to another battle's card
    EXPECT_THROW(trial->BattlePlayer->HandCardList.Add(board.My(0)), std::logic_error);
    EXPECT_THROW(trial.Twin(board->Make<OffenseAddModifier>(1)), std::logic_error);  // was created after the copy
    EXPECT_FALSE(board.State().Memory().HoldsPlainPointer());
    EXPECT_FALSE(trial.Memory().HoldsPlainPointer());
}

// A forecast has its own marks, and doesn't reveal cards in the decks.
TEST(Memory, ForecastsBeginWithoutMarks) {
    auto board = Board().Mine({Follower(2, 3)}).FoesHand({Follower(1, 1)});
    auto& foe = board.Foe();
    foe.PredictionCemeteryRandomCards.Add(foe.HandCardList[0]);
    board.Me().PredictionWarningCards.Add(board.My(0));
    foe.DeckSkillCardList.Add(foe.HandCardList[0]);
    IBattleContext silent;
    BattleState const trial(board.State(), silent);
    EXPECT_TRUE(trial->BattleEnemy->PredictionCemeteryRandomCards.Empty());
    EXPECT_TRUE(trial->BattlePlayer->PredictionWarningCards.Empty());
    EXPECT_TRUE(trial->BattleEnemy->DeckSkillCardList.Empty());
    EXPECT_EQ(foe.PredictionCemeteryRandomCards.Count(), 1);
}

// Plays whole battles with the sample decks. Each turn, it tries a play, an attack, an evolution and the end of the
// turn in a copy that is thrown away. The leaders have skills that copies must neither lose nor share: one that runs
// once per turn, one whose effect ends with the turn, and one that lasts.
TEST(Memory, TrialMovesLeaveNothingBehind) {
    static SampleCards const sample(SOURCE_DIR "/build/content");
    constexpr std::string_view gifts[] = {
        "(skill:powerup)(timing:when_summon_self_and_other)(condition:character=me)(target:me.inplay.unit)"
        "(option:add_offense=1&add_life=1)(preprocess:per_turn=1&turn_end_stop=me)",
        "(skill:rush)(timing:when_change_inplay)(condition:{me.inplay.unit.count}>1)(target:me.inplay.unit)"};
    auto const run = [&](int seed, int(&tried)[5]) {
        IBattleContext silent, watched;
        BattleState real(seed, sample.Cards, watched);
        for (auto* side : {real->BattlePlayer.Get(), real->BattleEnemy.Get()})
            for (auto const gift : gifts)
                AttachSkill(side->Class(), real->Make<SkillBuildInfo>(&SkillDeclaration::Of(gift)), {});
        StartBattle(*real, sample.Decks[std::size_t(seed % 3)], sample.Decks[std::size_t(seed / 3 % 3)], seed);
        Chance chance(std::uint64_t(seed) + 1);
        std::set<const void*> places;
        std::set<int> done;
        for (int turn = -1; !real->IsBattleEnd(); PlayOn(*real, chance)) {
            int const now = real->CurrentTurn() * 2 + real->BattlePlayer->IsSelfTurn;
            if (now != turn) done.clear();
            turn = now;
            auto moves = OfferedOperations(real->TurnPlayer());
            moves.push_back({OperationType::TURNEND, {real->TurnPlayer().IsPlayer}, {}});
            auto const bytes = Bytes(real);
            auto const hash = StateHash::Of(*real);
            for (auto const& move : moves) {
                if (!done.insert(int(move.Type)).second) continue;
                BattleState trial(real, silent);
                places.insert(trial.Memory().First());
                Chance own(std::uint64_t(seed) + 2);
                PlayToEnd(Perform(*trial, Choose(*trial, move, own)));
                ++tried[int(move.Type)];
                ASSERT_NE(StateHash::Of(*trial), hash);
                ASSERT_FALSE(trial.Memory().HoldsPlainPointer());
                ASSERT_EQ(Bytes(real), bytes);
                ASSERT_EQ(StateHash::Of(*real), hash);
            }
        }
        EXPECT_EQ(places.size(), 1u);  // each copy reuses the memory of the previous one
    };
    int tried[5] = {};
    for (int seed = 0; seed < 18; ++seed) {
        run(seed, tried);
        if (HasFatalFailure()) FAIL() << "seed " << seed;
    }
    for (auto const type : {OperationType::ATTACK, OperationType::EVOLVE, OperationType::PLAY, OperationType::TURNEND})
        EXPECT_GT(tried[int(type)], 40);
}
TEST(Memory, PointersIntoAFinishedTrialThrow) {
    Board board;
    IBattleContext silent;
    Ptr<BattleCardBase> kept;
    {
        BattleState trial(board.State(), silent);
        kept = trial->BattlePlayer->Class();
        EXPECT_EQ(kept->Life(), 20);
    }
    BattleState next(board.State(), silent);  // reuses the same memory
    EXPECT_THROW(kept->Life(), std::logic_error);
}
TEST(Memory, ListsOfABattle) {
    Board board;
    auto& numbers = board.My(-1).SkillApplyInformation.Remember().SkillHealList;  // index -1 is the leader
    for (int i = 0; i < 100; ++i) numbers.Add(i);
    for (int n : numbers)
        if (n == 98) numbers.Clear();  // lists may change during a loop
    EXPECT_TRUE(numbers.Empty());
    EXPECT_THROW(numbers[0], std::out_of_range);
    auto& lists = board.Me().LastTargetCardsList;
    auto fill = [&] {
        for (int i = 0; i < 9; ++i) lists.InsertAt(0).Add(board.Me().Class());
        lists.RemoveAt(8);
        lists.Clear();
        return board.State().Memory().Used();
    };
    EXPECT_EQ(fill(), fill());  // nested lists reuse their buffers, too
    Vec<int> local;
    EXPECT_THROW(local.Add(1), std::logic_error);
    Text text;
    EXPECT_THROW(text = "a", std::logic_error);
}
TEST(Memory, SnapshotKeepsWhatTheCardWas) {
    auto board = Board().Mine({Follower(2, 3)});
    auto& card = board.My(0);
    card.SkillApplyInformation.Remember().SkillRandomCount = 4;
    auto& then = card.Snapshot();
    card.SkillApplyInformation.Remember().SkillRandomCount = 5;
    card.AddOffenseModifier(board->Make<OffenseAddModifier>(3));
    EXPECT_TRUE(then.IsUnit());
    EXPECT_EQ(then.Atk(), 2);
    EXPECT_EQ(card.Atk(), 5);
    EXPECT_EQ(then.SkillApplyInformation.Memory().SkillRandomCount, 4);
}
TEST(Memory, HashDoesNotDependOnMemoryAddresses) {
    auto make = [](int damage) {
        auto board = Board(7).Mine({Follower(2, 3).Id(100'000'003)}).Deck(2, Follower(1, 1).Id(100'000'004));
        board.My(0).AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(damage)));
        return board;
    };
    Board const one = make(1), same = make(1), other = make(2);
    EXPECT_EQ(StateHash::Of(*one), StateHash::Of(*same));
    EXPECT_NE(StateHash::Of(*one), StateHash::Of(*other));
}
}  // namespace battle
