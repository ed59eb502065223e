// Players for duels, and contests between two of them.
#pragma once
#include <array>
#include <functional>
#include <memory>

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"

namespace battle {
// Each side has its own player, which may keep a memory.
struct DuelPlayer {
    virtual ~DuelPlayer() = default;
    virtual void Act(BattleState&) = 0;  // makes one move for the side on turn, or ends the turn
    int Refused = 0;                     // counts its illegal operations and targets
};
struct DuelSeat {
    const SampleDeck* Deck;
    bool IsPlayer;
    int Seed;
    bool PrintsReasons = false;  // for its moves
};
using DuelPlayerMaker = std::function<std::unique_ptr<DuelPlayer>(const DuelSeat&)>;
std::unique_ptr<DuelPlayer> MakeRandomPlayer(const DuelSeat&);
std::unique_ptr<DuelPlayer> MakeGreedyPlayer(const DuelSeat&);
Operation ChooseGreedily(const BattleState&, Chance&);  // the move with the best board afterwards

// A battle between two players. Stops after MaxOperations.
struct Duel {
    static constexpr int MaxOperations = 4000;
    Duel(const ICardSource&, IBattleContext&, const SampleDeck& mine, const SampleDeck& theirs, int seed,
         const DuelPlayerMaker& player, const DuelPlayerMaker& enemy, bool printsReasons = false);
    bool GoesOn() const { return !state->IsBattleEnd() && operations < MaxOperations; }
    void Turn();
    int Winner() const;  // 1: the player, 0: the enemy, -1: nobody
    BattleState state;
    std::unique_ptr<DuelPlayer> players[2];  // [IsPlayer]
    int operations = 0;
};

// Every deck of the first player against every deck of the second, with both seats and both starting players. Uses all
// cores.
struct ContestResult {
    struct Tally {
        int Wins = 0, Games = 0;
    };
    std::vector<Tally> ByDeck[2];  // [first or second player][deck]
    Tally BySeat[2][2];            // [player][sits as IsPlayer]
    int Wins[2] = {}, Unfinished = 0, Refused = 0;
    std::vector<double> TurnSeconds;  // of the first player, sorted
};
using DecksOfBoth = std::array<std::vector<SampleDeck>, 2>;
ContestResult HoldContest(const ICardSource&, const DecksOfBoth&, int gamesPerPair, int seed,
                          const DuelPlayerMaker& first, const DuelPlayerMaker& second);
}  // namespace battle
