// Who plays the other side on this device, through OperateMgr like everybody else. The thinking one needs its tables
// (thinking_opponent.cpp); the simple one plays by chance, where there are none (enemy_ai.cpp).
#pragma once
#include <memory>

#include "battle/memory/card_list.h"

namespace battle::ai {
class AIDataLibrary;
}
namespace battle {
class ShownBattle;

class IEnemyAI {  // these bodies are nobody's
public:
    virtual ~IEnemyAI() = default;
    virtual void InitOnGame(BattlePlayerBase& /*self*/, BattlePlayerBase& /*opponent*/) {}
    virtual CardList Mulligan() { return {}; }  // which cards of the first hand it exchanges
    virtual void ExecuteEnemyAI(bool /*useWait*/) {}  // its turn begins
    virtual bool IsAIExecution() const { return false; }
    virtual void StopEnemyAI() {}  // at once
    virtual void TurnEnd() {}      // somebody else ends its turn
    virtual void Retire() {}
};
std::unique_ptr<IEnemyAI> MakeSimpleOpponent(ShownBattle&);
// None unless the library was told whom the next battle is against.
std::unique_ptr<IEnemyAI> MakeThinkingOpponent(ShownBattle&, const ai::AIDataLibrary&, int playerClass);
}  // namespace battle
