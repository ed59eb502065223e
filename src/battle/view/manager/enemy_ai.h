// Who plays the other side on this device. The simple one plays by chance, through OperateMgr like everybody else;
// the thinking one takes its place by the same interface. Bodies: enemy_ai.cpp.
#pragma once
#include <memory>

#include "battle/memory/card_list.h"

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
}  // namespace battle
