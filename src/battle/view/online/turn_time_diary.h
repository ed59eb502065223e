// What has happened to the time of the player's turns, for who looks for a fault afterwards. Bodies: turn_time_diary.cpp.
#pragma once
#include <string>

namespace battle {
class TurnTimeDiary {
public:
    void Add(const std::string& text);
    void OnWrongTurn();  // time was counted when it was not his turn: only then all of it is handed on
    void OnBattleEnd();

private:
    std::string _opponentTurnTurnEndLogMessage;
    bool _isOpponentTurnTimerUpdateLog = false;
    int _logAddNum = 0;
};
}  // namespace battle
