/*
 * Lets an EnemyAI take a seat in a duel. Act asks it for one operation at a time and carries that
 * out in the battle under the real rules; if the rules refuse it, the turn ends instead. The
 * EnemyAI and its AIMemory are made on the first call and kept, so what was noted from the
 * battle's events is still there for later thoughts.
 */
#include "battle/ai/player/ai_duel_player.h"

#include <cstdio>

#include "battle/ai/player/ai_memory.h"
#include "battle/flow/battle_flow.h"

namespace battle::ai {
namespace {
struct AIDuelPlayer : DuelPlayer {
    AIDuelPlayer(std::shared_ptr<const AIDataLibrary> known, const DuelSeat& seat, long movesPerThought,
                 IAIOperationWatcher* watching, AI_LOGIC_LV logicLv)
        : library(std::move(known)),
          printsReasons(seat.PrintsReasons),
          isPlayer(seat.IsPlayer),
          seed(seat.Seed),
          clan(seat.Deck->Clan),
          deck(seat.Deck->Number),
          moves(movesPerThought),
          watcher(watching),
          level(logicLv) {}
    void Act(BattleState& state) override {
        // The AI can't be made in the constructor, because the opponent's clan is read from the
        // battle, which first arrives here. The memory follows the events of this one battle, so
        // later calls must pass the same one.
        if (!opponent) {
            AISetUpData setUp;
            setUp.classID = clan;
            setUp.logicLv = level;
            setUp.deckName = "ai/ai_deck_" + std::to_string(deck);
            setUp.styleName = "ai/ai_style_sample";
            setUp.randomSeed = unsigned(seed);
            opponent =
                std::make_unique<EnemyAI>(*library, setUp, isPlayer, state->GetBattlePlayer(!isPlayer).Class().Clan());
            opponent->SimulatedMovesLimit = moves;
            memory = std::make_unique<AIMemory>(*opponent, state);
        }
        auto const answer = opponent->Think(state);
        if (printsReasons && answer.Type != AIOperationType::TURNEND)
            std::printf("  (%.2f: %s)\n", double(answer.Value), answer.Plan.c_str());
        if (watcher) watcher->Before(*opponent, answer, state);
        // Ending the turn keeps the duel moving. Otherwise the next call could get the same
        // refused answer from an unchanged battle.
        if (!RunOperation(*state, answer)) {
            ++Refused;
            PlayToEnd(EndTurn(*state));
        }
        // Taking the count and setting it back to zero adds each refusal once.
        Refused += std::exchange(opponent->Refused, 0);
        if (watcher) watcher->After(*opponent, answer, state);
    }
    std::shared_ptr<const AIDataLibrary> library;
    std::unique_ptr<EnemyAI> opponent;
    // Declared after the EnemyAI it works on, so it is destroyed first.
    std::unique_ptr<AIMemory> memory;
    bool printsReasons, isPlayer;
    int seed, clan, deck;
    long moves;
    IAIOperationWatcher* watcher;
    AI_LOGIC_LV level;
};
}  // namespace
DuelPlayerMaker MakeAIPlayer(std::shared_ptr<const AIDataLibrary> library, AI_LOGIC_LV level, long movesPerThought,
                             IAIOperationWatcher* watcher) {
    // The maker shares ownership of the library but holds the watcher as a bare pointer, so the
    // watcher must outlive the players.
    return [=](const DuelSeat& seat) {
        return std::make_unique<AIDuelPlayer>(library, seat, movesPerThought, watcher, level);
    };
}
}  // namespace battle::ai
