// Plays one battle on two devices, where each calls its own side "the player". As online, only the moves are sent. If a
// rule wrongly asks the player first instead of the side whose turn it is, only this test notices.
#include <gtest/gtest.h>

#include <cstdlib>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"
#include "battle/memory/state_hash.h"
#include "seeds.h"

namespace battle {
namespace {
// Everything that players can see of both sides, and the order of the decks.
std::string Standing(const Battle& battle, bool isPlayerFirst) {
    // The result is text, so a failed comparison prints both battles and shows where they differ.
    std::string all;
    auto const add = [&](std::initializer_list<int> numbers) {
        for (int const number : numbers) all += std::to_string(number) + " ";
    };
    // The two devices call this with opposite values, so the same side comes first in both texts
    // although each device calls a different side the player.
    for (bool const isPlayer : {isPlayerFirst, !isPlayerFirst}) {
        auto const& side = battle.GetBattlePlayer(isPlayer);
        add({side.Class().Life(), side.Class().MaxLife(), side.Pp, side.PpTotal, side.CurrentEpCount, side.Turn,
             side.IsSelfTurn, side.extraTurnCount, side.RallyCount, side.CemeteryList.Count(),
             side.BanishList.Count()});
        // The cards are written in the order of their zone. A deck that was shuffled differently
        // therefore shows at once, long before a wrong card is drawn.
        for (auto* zone : {&side.ClassAndInPlayCardList, &side.HandCardList, &side.DeckCardList}) {
            all += "\n ";
            for (auto& card : *zone) {
                add({card.Index, card.CardId(), card.Cost(), card.Atk(), card.Life(), card.ChantCount(),
                     card.SpellChargeCount, card.AttackableCount, card.IsEvolution});
                all += "| ";
            }
        }
        all += "\n";
    }
    return all;
}

// One side's view of the battle. The context comes before the state, because members are created
// in this order and the state receives the context.
struct Device {
    IBattleContext nobody;
    BattleState state;
    Device(const SampleCards& cards, const SampleDeck& mine, const SampleDeck& theirs, int seed, bool isFirst)
        : state(seed, cards.Cards, nobody) {
        auto& battle = *state;
        battle.IsSingleBattle = false;
        battle.IsNetworkBattle = true;
        // The first seed belongs to the device's own side. For seed 7, the starting device passes
        // 8 and 7 and the other passes 7 and 8, so each side has the same seed on both.
        battle.CreateXorShift(seed + isFirst, seed + !isFirst);
        LoadDecks(battle, {mine.Clan, mine.Cards}, {theirs.Clan, theirs.Cards});
        SetupInitialGameState(battle, isFirst);
        // Each stage plays to its end before the next begins, in the same order on both devices.
        PlayToEnd(StartOpening(battle));
        PlayToEnd(DealFirstHands(battle));
        PlayToEnd(StartBattle(battle));
    }
};

// Both devices check the operation as if it came from outside.
std::string PlayOnBoth(Device& acting, Device& other, Chance& chance) {
    // Only the acting device chooses. The other gets the same operation with the sides exchanged.
    auto const operation = ChooseNext(*acting.state, chance);
    // The description is made before the operation changes the battle that it refers to.
    auto const told = operation.ToString(&*acting.state);
    EXPECT_TRUE(RunOperation(*acting.state, operation)) << told;
    EXPECT_TRUE(RunOperation(*other.state, operation.Mirrored())) << told << ", on the other device";
    return told;
}
}  // namespace

TEST(TwoDevices, AlwaysAgree) {
    static SampleCards const sample(SOURCE_DIR "/build/content");
    int const decks = int(sample.Decks.size());
    // This many seeds cover each ordered pair of decks with each starting side. With 3 decks, seed
    // 14 gives decks 2 and 1, and 14 / 9 = 1 lets the first side start.
    for (int const seed : SeedsOr(0, 2 * decks * decks)) {
        int const one = seed % decks, two = seed / decks % decks;
        auto const &mine = sample.Decks[std::size_t(one)], &theirs = sample.Decks[std::size_t(two)];
        bool const isFirst = seed / decks / decks % 2;
        Device here(sample, mine, theirs, seed, isFirst), there(sample, theirs, mine, seed, !isFirst);
        Chance chance(std::uint64_t(seed) + 5);
        std::string told = "the start";
        for (int moves = 0; moves < 1000; ++moves) {
            // The number of draws is compared before the battles, because an extra draw may change
            // nothing visible until much later. The test stops at the first difference and names
            // the move that led to it.
            ASSERT_EQ(here.state->stableRandomCount, there.state->stableRandomCount)
                << "decks " << one << " " << two << ", seed " << seed << ": draws differ after " << told;
            ASSERT_EQ(Standing(*here.state, true), Standing(*there.state, false))
                << "decks " << one << " " << two << ", seed " << seed << ": the battles differ after " << told;
            // Leaves the loop after the comparisons, so the final state is compared too.
            if (here.state->IsBattleEnd()) break;
            bool const isMine = here.state->BattlePlayer->IsSelfTurn;  // each side's own device decides
            told = PlayOnBoth(isMine ? here : there, isMine ? there : here, chance);
        }
        // Fails if 1000 moves weren't enough to end the battle.
        EXPECT_TRUE(here.state->IsBattleEnd());
    }
}

// Forecasts and the AI try moves in copies. The battle itself must not change.
TEST(Trials, DoNotChangeTheBattle) {
    static SampleCards const sample(SOURCE_DIR "/build/content");
    int const decks = int(sample.Decks.size());
    for (int const seed : SeedsOr(0, decks)) {
        IBattleContext nobody, silent;
        BattleState state(seed, sample.Cards, nobody), trial(state, silent);
        // For seeds below the number of decks, the second index is 0, so each deck meets the first
        // one. Larger seeds change the opponent.
        StartBattle(*state, sample.Decks[std::size_t(seed % decks)], sample.Decks[std::size_t(seed / decks % decks)],
                    seed);
        Chance chance(std::uint64_t(seed) + 9);
        for (int moves = 0; !state->IsBattleEnd() && moves < 1000; ++moves) {
            // Taken once for each real move. All trials of that move must leave this value
            // unchanged.
            auto const before = StateHash::Of(*state);
            for (auto const& offered : OfferedOperations(state->TurnPlayer())) {
                // Resets the copy, so that each offered operation is tried from the present battle
                // and not from the end of the previous trial.
                trial.Assign(state, silent);
                // A copy of the random source, so the real choice below doesn't depend on how many
                // operations were tried.
                Chance tried = chance;
                auto const move = Choose(*trial, offered, tried);
                PlayToEnd(Perform(*trial, move));
                ASSERT_EQ(StateHash::Of(*state), before) << "seed " << seed << ", " << move.ToString(&*state);
            }
            PlayOn(*state, chance);
        }
    }
}
}  // namespace battle
