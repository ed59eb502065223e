// The AI as a player in duels. (ai_duel_player.cpp)
#pragma once
#include "battle/ai/data/ai_data_library.h"
#include "battle/duel/players.h"

namespace battle::ai {
class EnemyAI;
struct IAIOperationWatcher {  // sees each operation before and after it
    virtual ~IAIOperationWatcher() = default;
    virtual void Before(EnemyAI&, const Operation&, BattleState&) = 0;
    virtual void After(EnemyAI&, const Operation&, BattleState&) = 0;
};
// After `movesPerThought` simulated moves, a thought takes short paths. There is no clock, so duels can be repeated.
DuelPlayerMaker MakeAIPlayer(std::shared_ptr<const AIDataLibrary>, AI_LOGIC_LV = AI_LOGIC_LV::STRONG,
                             long movesPerThought = 1'000'000, IAIOperationWatcher* = nullptr);
}  // namespace battle::ai
