/*
 * Plays whole battles by machine and tallies who wins. A Duel owns one BattleState and lets the
 * player on turn act on it until the battle ends or the move limit is reached. The greedy player
 * rates moves by trying them on a copy of that state. HoldContest spreads duels over threads,
 * which draw game numbers from an atomic counter and add their results under a mutex.
 */
#include "battle/duel/players.h"

#include <algorithm>
#include <atomic>
#include <ctime>
#include <mutex>
#include <thread>

#include "battle/flow/battle_flow.h"

namespace battle {
namespace {
struct RandomDuelPlayer : DuelPlayer {
    explicit RandomDuelPlayer(int seed) : chance(std::uint64_t(seed)) {}
    void Act(BattleState& state) override { PlayOn(*state, chance); }
    Chance chance;
};

// With 20 life, 3 cards in hand, a 2/3 unit and one other card in play, a side is worth 20 + 4.5 +
// 7 + 2 = 33.5. The flat -1000 makes a killing move outweigh ordinary gains.
float BoardOf(const BattlePlayerBase& side) {
    if (side.Class().IsDead()) return -1000;
    float worth = float(side.Class().Life()) + float(side.HandCardList.Count()) * 1.5f;
    for (auto const& card : side.InPlayCards()) worth += float(card.IsUnit() ? card.Atk() * 2 + card.Life() : 2);
    return worth;
}
struct GreedyDuelPlayer : DuelPlayer {
    explicit GreedyDuelPlayer(int seed) : chance(std::uint64_t(seed)) {}
    void Act(BattleState& state) override { PlayToEnd(Perform(*state, ChooseGreedily(state, chance))); }
    Chance chance;
};
}  // namespace

Operation ChooseGreedily(const BattleState& state, Chance& chance) {
    bool const isPlayer = state->TurnPlayer().IsPlayer;
    auto const worth = [&](const BattleState& s) {
        auto const& me = s->GetBattlePlayer(isPlayer);
        return BoardOf(me) - BoardOf(me.Opponent());
    };
    constexpr int TargetTries = 4;  // targets are random, so it tries several and keeps the best
    // Ending the turn is rated as the board stands now, without playing it out. A move must
    // strictly beat this, so one that gains nothing is passed over.
    float most = worth(state);
    Operation best = EndOfTurn(isPlayer);
    IBattleContext silent;
    BattleState trial(state, silent);
    for (auto const& offered : OfferedOperations(state->TurnPlayer()))
        for (int i = 0; i < (offered.Type == OperationType::ATTACK ? 1 : TargetTries); ++i) {
            // Starts afresh, since the previous try has already changed the trial.
            trial.Assign(state, silent);
            auto move = Choose(*trial, offered, chance);
            PlayToEnd(Perform(*trial, move));
            if (float const after = worth(trial); after > most) most = after, best = std::move(move);
        }
    return best;
}

std::unique_ptr<DuelPlayer> MakeRandomPlayer(const DuelSeat& seat) {
    return std::make_unique<RandomDuelPlayer>(seat.Seed);
}
std::unique_ptr<DuelPlayer> MakeGreedyPlayer(const DuelSeat& seat) {
    return std::make_unique<GreedyDuelPlayer>(seat.Seed);
}

Duel::Duel(const ICardSource& cards, IBattleContext& context, const SampleDeck& mine, const SampleDeck& theirs,
           int seed, const DuelPlayerMaker& player, const DuelPlayerMaker& enemy, bool printsReasons)
    : state(seed, cards, context) {
    StartBattle(*state, mine, theirs, seed);
    // The two players get different seeds: 1 for the player gives 38 for the enemy.
    players[true] = player({&mine, true, seed, printsReasons});
    players[false] = enemy({&theirs, false, seed * 31 + 7, printsReasons});
}
void Duel::Turn() {
    auto const& side = state->TurnPlayer();
    // Kept so that the loop also stops if the same side goes straight into another turn, where
    // IsSelfTurn alone would still hold.
    int const turn = side.Turn;
    do {
        players[side.IsPlayer]->Act(state);
        ++operations;
    } while (GoesOn() && side.IsSelfTurn && side.Turn == turn);
}
int Duel::Winner() const {
    bool const playerFell = state->BattlePlayer->Class().IsDead(), enemyFell = state->BattleEnemy->Class().IsDead();
    // Both alive, as after the move limit, or both dead gives -1.
    return playerFell == enemyFell ? -1 : enemyFell;
}

static double SecondsOfThread() {  // CPU time of this thread
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}
ContestResult HoldContest(const ICardSource& cards, const DecksOfBoth& decks, int gamesPerPair, int seed,
                          const DuelPlayerMaker& first, const DuelPlayerMaker& second) {
    ContestResult result;
    for (int who = 0; who < 2; ++who) result.ByDeck[who].resize(decks[who].size());
    int const pairs = int(decks[0].size() * decks[1].size());
    std::atomic<int> next{0};
    std::mutex lock;
    auto const work = [&] {
        IBattleContext silent;
        for (int game; (game = next++) < pairs * gamesPerPair;) {
            int const pair = game / gamesPerPair, round = game % gamesPerPair;
            // With 3 second decks, pair 7 is first deck 2 against second deck 1.
            std::size_t const deckOf[2] = {std::size_t(pair) / decks[1].size(), std::size_t(pair) % decks[1].size()};
            // Rounds 0 and 1 seat the first player as the enemy, 2 and 3 as the player, so only a
            // multiple of 4 games per pair splits the seats evenly.
            bool const firstIsPlayer = round & 2;  // in StartBattle, the seed decides who begins
            int const player = !firstIsPlayer, enemy = firstIsPlayer;
            auto const& mine = decks[player][deckOf[player]];
            auto const& theirs = decks[enemy][deckOf[enemy]];
            Duel duel(cards, silent, mine, theirs, seed + round, firstIsPlayer ? first : second,
                      firstIsPlayer ? second : first);
            std::vector<double> seconds;
            while (duel.GoesOn()) {
                bool const isFirst = duel.state->TurnPlayer().IsPlayer == firstIsPlayer;
                double const start = SecondsOfThread();
                duel.Turn();
                if (isFirst) seconds.push_back(SecondsOfThread() - start);
            }
            int const winner = duel.Winner();
            std::lock_guard guard(lock);
            result.TurnSeconds.insert(result.TurnSeconds.end(), seconds.begin(), seconds.end());
            result.Unfinished += !duel.state->IsBattleEnd();
            result.Refused += duel.players[0]->Refused + duel.players[1]->Refused;
            for (int who = 0; who < 2; ++who) {
                // A winner of -1 matches neither seat: the game is counted, but nobody gets a win.
                bool const isPlayer = firstIsPlayer == !who, hasWon = winner == int(isPlayer);
                result.Wins[who] += hasWon;
                for (auto* tally : {&result.ByDeck[who][deckOf[who]], &result.BySeat[who][isPlayer]})
                    tally->Wins += hasWon, ++tally->Games;
            }
        }
    };
    std::vector<std::jthread> workers;
    // The calling thread works too, so one fewer is started; a reported count of 0 adds none.
    for (unsigned i = 1; i < std::max(1u, std::thread::hardware_concurrency()); ++i) workers.emplace_back(work);
    work();
    // Joins the threads, which write to result by reference and must finish before it is sorted.
    workers.clear();
    std::sort(result.TurnSeconds.begin(), result.TurnSeconds.end());
    return result;
}
}  // namespace battle
