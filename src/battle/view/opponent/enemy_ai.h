// The AI opponent on this device. It acts through OperateMgr like everyone else. MakeThinkingOpponent needs tables
// (solo_battle_enemy_ai.h). Without them MakeSimpleOpponent plays random moves (simple_opponent.cpp).
#pragma once
#include <memory>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle::ai {
class AIDataLibrary;
}
namespace battle {
class ShownBattle;

// clang-format off
enum class AIEmoteCmdType : std::uint8_t {  // occasions for comments
    ON_FIRST_TURN, ON_ITERATION_START, ON_ALLY_TURN_START, ON_OPPONENT_TURN_START, ON_ALLY_TURN_END,
    ON_OPPONENT_TURN_END, ON_ALLY_ATTACK, ON_OPPONENT_ATTACK, ON_ALLY_EVOLUTION, ON_RECEIVE, ON_CARD_DESTROY,
    ON_CARD_PLAY_ALLY, ON_CARD_PLAY_OPPONENT, ON_DEBUG_SEARCH_ID, ON_DEBUG_SEARCH_CATEGORY, ON_LEADER_DAMAGED,
    ON_PLAYER_LEADER_DAMAGED
};
// clang-format on

class IEnemyAI {  // the base class does nothing
public:
    virtual ~IEnemyAI() = default;
    virtual void InitOnGame(BattlePlayerBase& /*self*/, BattlePlayerBase& /*opponent*/) {}
    virtual CardList Mulligan() { return {}; }        // the cards that it replaces in the mulligan
    virtual void ExecuteEnemyAI(bool /*useWait*/) {}  // starts its turn
    virtual bool IsAIExecution() const { return false; }
    virtual void StopEnemyAI() {}  // stops it at once
    virtual void TurnEnd() {}      // called when something else ends its turn
    virtual void Retire() {}
    virtual void Disconnect() {}  // the player's connection is lost, so it waits
    virtual void Reconnect() {}
    // Returns its answer to an emote of the player (`ClassCharaPrm::EmotionType`).
    virtual Vfx ReceiveEmote(int /*emotionType*/) { return {}; }
};
using EnemyAINull = IEnemyAI;
std::unique_ptr<IEnemyAI> MakeSimpleOpponent(ShownBattle&);
// None if the AI's library has no data about the next opponent.
std::unique_ptr<IEnemyAI> MakeThinkingOpponent(ShownBattle&, const ai::AIDataLibrary&);
}  // namespace battle
