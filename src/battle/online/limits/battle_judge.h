// How an online battle ends: each client reports what it sees, and the server decides.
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
    void Update();  // once per frame

    // ---- the result as this client sees it
    RESULT_CODE JudgeCurrentFinishStatus() const;
    bool IsBattleGameFinishStatus() const;
    void JudgeBattleResult();                             // call it after each step of the battle
    void PlaySpecialWin(const BattlePlayerBase& winner);  // somebody won by a card's text or because the deck ran out

    // ---- messages to the server and its answers
    void FinishBattleSend(quivel::JUDGE_RESULT_STATUS, bool isNotRetry = false);
    void JudgeResultReceive(RESULT_CODE);
    void NodeErrorToNocontest();  // the battle server can't decide any more; the game server will
    bool IsNodeErrorToNocontest() const { return _isNodeErrorToNocontest; }
    bool IsJudgeResultReceive() const { return isReceived_; }
    RESULT_CODE JudgeResultReceiveCode = RESULT_CODE::NotFinish;
    bool IsNoLimitJudgeResult = false;  // between two turns, the answer may take longer

    // 1: the player won, 0: the player lost, -1: no contest or undecided.
    int Winner() const;
    // The text that explains the result, or "" if none is needed. Spectators get texts that don't say "you".
    std::string_view ResultText() const;
    static std::string_view TextOf(RESULT_CODE);

private:
    void GiveUp(bool isError);
    OnlineBattle& online_;
    bool isReceived_ = false, isFinalSent_ = false, _isSendSpecialWin = false, _isSpecialWin = false;
    bool _isNodeErrorToNocontest = false;
    bool isWaiting_ = false;  // the server owes an answer
    int judgeResult_NotFinishNum = 0;
    std::optional<double> askAgainAt_;
};
}  // namespace battle
