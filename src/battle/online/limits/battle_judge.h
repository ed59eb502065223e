// How an online battle ends: each device says what it sees, the server decides.
#pragma once
#include <optional>
#include <string_view>

#include "battle/online/receive/receive_data.h"

namespace battle {
class OnlineBattle;

class BattleJudge {
public:
    static constexpr int NOTFINISH_RETRYNUM = 5, RETRY_INTERVAL = 5, ANSWER_INTERVAL = 15;
    explicit BattleJudge(OnlineBattle& online) : online_(online) {}
    void Update();  // once a frame

    // ---- what this device sees
    RESULT_CODE JudgeCurrentFinishStatus() const;
    bool IsBattleGameFinishStatus() const;
    void JudgeBattleResult();                             // after each step of the battle
    void PlaySpecialWin(const BattlePlayerBase& winner);  // a card, or the end of the deck, has won it

    // ---- what is said, and what the server answers
    void FinishBattleSend(quivel::JUDGE_RESULT_STATUS, bool isNotRetry = false);
    void JudgeResultReceive(RESULT_CODE);
    void NodeErrorToNocontest();  // the server can't decide any more: the game's server does
    bool IsNodeErrorToNocontest() const { return _isNodeErrorToNocontest; }
    bool IsJudgeResultReceive() const { return isReceived_; }
    RESULT_CODE JudgeResultReceiveCode = RESULT_CODE::NotFinish;
    bool IsNoLimitJudgeResult = false;  // between two turns it may take longer

    // 1: the player has won, 0: he has lost; -1: no contest, or nothing is decided.
    int Winner() const;
    // The key of what explains the result; "": it speaks for itself. To who looks on neither side is "you".
    std::string_view ResultText() const;
    static std::string_view TextOf(RESULT_CODE);

private:
    void GiveUp(bool isError);
    OnlineBattle& online_;
    bool isReceived_ = false, isFinalSent_ = false, _isSendSpecialWin = false, _isSpecialWin = false;
    bool _isNodeErrorToNocontest = false;
    bool isWaiting_ = false;  // the server has been told something, and will answer
    int judgeResult_NotFinishNum = 0;
    std::optional<double> askAgainAt_;
};
}  // namespace battle
