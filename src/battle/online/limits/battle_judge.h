// How an online battle ends: each device says what it sees, the server decides.
#pragma once
#include <functional>

#include "battle/online/receive/receive_data.h"

namespace battle {
class OnlineBattle;

class BattleJudge {
public:
    explicit BattleJudge(OnlineBattle& online) : online_(online) {}

    // ---- what this device sees
    RESULT_CODE JudgeCurrentFinishStatus() const;
    bool IsBattleGameFinishStatus() const;
    void JudgeBattleResult();                             // after each step of the battle
    void PlaySpecialWin(const BattlePlayerBase& winner);  // a card, or the end of the deck, has won it

    // ---- what is said, and what the server answers
    void FinishBattleSend(quivel::JUDGE_RESULT_STATUS);
    void JudgeResultReceive(RESULT_CODE);
    bool IsJudgeResultReceive() const { return isReceived_; }
    RESULT_CODE JudgeResultReceiveCode = RESULT_CODE::NotFinish;

    // 1: the player has won, 0: he has lost; -1: no contest, or nothing is decided.
    int Winner() const;

private:
    OnlineBattle& online_;
    bool isReceived_ = false, isFinalSent_ = false, _isSendSpecialWin = false, _isSpecialWin = false;
};
}  // namespace battle
