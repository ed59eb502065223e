// Who plays a duel, and contests between two of them.
#pragma once
#include <array>
#include <functional>
#include <memory>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"

namespace battle {
// One for each side of a battle: they may remember things.
struct DuelPlayer {
    virtual ~DuelPlayer() = default;
    virtual void Act(BattleState&) = 0;  // one more operation of the side on turn, or the end of its turn
    int Refused = 0;                     // operations and targets it wanted that the rules do not offer
};
struct DuelSeat {
    const SampleDeck* Deck;
    bool IsPlayer;
    int Seed;
    bool IsTold = false;  // a reader wants to know its reasons
};
using DuelPlayerMaker = std::function<std::unique_ptr<DuelPlayer>(const DuelSeat&)>;
std::unique_ptr<DuelPlayer> MakeRandomPlayer(const DuelSeat&);
std::unique_ptr<DuelPlayer> MakeGreedyPlayer(const DuelSeat&);
Operation ChooseGreedily(const BattleState&, Chance&);  // the move after which the board of who is on turn looks best

// A battle between two players, to its end or beyond any sensible length.
struct Duel {
    static constexpr int MaxOperations = 4000;
    Duel(const ICardSource&, IBattleContext&, const SampleDeck& mine, const SampleDeck& theirs, int seed,
         const DuelPlayerMaker& player, const DuelPlayerMaker& enemy, bool isTold = false);
    bool GoesOn() const { return !state->IsBattleEnd() && operations < MaxOperations; }
    void Turn();
    int Winner() const;  // 1: the player's side, 0: the enemy's, -1: neither
    BattleState state;
    std::unique_ptr<DuelPlayer> players[2];  // [IsPlayer]
    int operations = 0;
};

// Each deck of the first player against each of the second one, seats and first turns changing, on all cores.
struct ContestResult {
    struct Tally {
        int Wins = 0, Games = 0;
    };
    std::vector<Tally> ByDeck[2];  // [of the first or second player][his deck]
    Tally BySeat[2][2];            // [player][sits as IsPlayer]
    int Wins[2] = {}, Unfinished = 0, Refused = 0;
    std::vector<double> TurnSeconds;  // of the first player's turns, sorted
};
using DecksOfBoth = std::array<std::vector<SampleDeck>, 2>;
ContestResult HoldContest(const ICardSource&, const DecksOfBoth&, int gamesPerPair, int seed,
                          const DuelPlayerMaker& first, const DuelPlayerMaker& second);
}  // namespace battle
