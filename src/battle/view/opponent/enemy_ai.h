// Who plays the other side on this device, through OperateMgr like everybody else. The thinking one needs its tables
// (solo_battle_enemy_ai.h); the simple one plays by chance, where there are none (simple_opponent.cpp).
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
enum class AIEmoteCmdType : std::uint8_t {  // on which occasion the opponent may comment
    ON_FIRST_TURN, ON_ITERATION_START, ON_ALLY_TURN_START, ON_OPPONENT_TURN_START, ON_ALLY_TURN_END,
    ON_OPPONENT_TURN_END, ON_ALLY_ATTACK, ON_OPPONENT_ATTACK, ON_ALLY_EVOLUTION, ON_RECEIVE, ON_CARD_DESTROY,
    ON_CARD_PLAY_ALLY, ON_CARD_PLAY_OPPONENT, ON_DEBUG_SEARCH_ID, ON_DEBUG_SEARCH_CATEGORY, ON_LEADER_DAMAGED,
    ON_PLAYER_LEADER_DAMAGED
};
// clang-format on

class IEnemyAI {  // these bodies are nobody's
public:
    virtual ~IEnemyAI() = default;
    virtual void InitOnGame(BattlePlayerBase& /*self*/, BattlePlayerBase& /*opponent*/) {}
    virtual CardList Mulligan() { return {}; }        // which cards of the first hand it exchanges
    virtual void ExecuteEnemyAI(bool /*useWait*/) {}  // its turn begins
    virtual bool IsAIExecution() const { return false; }
    virtual void StopEnemyAI() {}  // at once
    virtual void TurnEnd() {}      // somebody else ends its turn
    virtual void Retire() {}
    virtual void Disconnect() {}  // the player's line is broken: it waits for him
    virtual void Reconnect() {}
    // What it answers when the player has shown this emote (`ClassCharaPrm::EmotionType`).
    virtual Vfx ReceiveEmote(int /*emotionType*/) { return {}; }
};
using EnemyAINull = IEnemyAI;
std::unique_ptr<IEnemyAI> MakeSimpleOpponent(ShownBattle&);
// None unless the opponent's library was told whom the next battle is against.
std::unique_ptr<IEnemyAI> MakeThinkingOpponent(ShownBattle&, const ai::AIDataLibrary&);
}  // namespace battle
