// Logs what happens to the turn timer, to help find errors.
#pragma once
#include <string>

namespace battle {
class TurnTimeDiary {
public:
    void Add(const std::string& text);
    void OnWrongTurn();  // the timer was running in the opponent's turn; only such battles are reported
    void OnBattleEnd();

private:
    std::string _opponentTurnTurnEndLogMessage;
    bool _isOpponentTurnTimerUpdateLog = false;
    int _logAddNum = 0;
};
}  // namespace battle
