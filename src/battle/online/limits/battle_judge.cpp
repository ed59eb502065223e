/*
 * Brings an online battle to its end together with the server. JudgeBattleResult notices that the
 * rules give a result and starts the final exchange. FinishBattleSend reports a status, and Update
 * repeats the request when its time has come. JudgeResultReceive handles the answers: NotFinish
 * leads to another try, an error gives the battle up, and a known final code sets isReceived_,
 * after which later reports and answers are ignored.
 */
#include "battle/online/limits/battle_judge.h"

#include "battle/flow/agreement.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"

namespace battle {
using quivel::JUDGE_RESULT_STATUS;

// ---- the result as this client sees it
RESULT_CODE BattleJudge::JudgeCurrentFinishStatus() const {
    using enum RESULT_CODE;
    // Stays NotFinish until PlaySpecialWin was called, so the battle's own state decides until
    // then.
    auto const special = !_isSendSpecialWin ? NotFinish : _isSpecialWin ? SpecialWin : SpecialLose;
    // The namespace is needed, because the method of the same name hides the free function.
    return RESULT_CODE(battle::JudgeCurrentFinishStatus(online_.GetBattle(), int(special)));
}
bool BattleJudge::IsBattleGameFinishStatus() const { return JudgeCurrentFinishStatus() != RESULT_CODE::NotFinish; }

// The client of the side on turn first waits for the server, then sends the final TurnEnd. The other client only waits.
void BattleJudge::JudgeBattleResult() {
    // The order matters: the flag is set once the battle is over, not at the first call. Later
    // calls then stop here, so the final exchange happens once.
    if (!IsBattleGameFinishStatus() || std::exchange(isFinalSent_, true)) return;
    auto const end = [&online = online_](bool isOwnTurn) {
        if (isOwnTurn) online.Sender.SendTurnEnd(true);
        online.Limits.BattleFinishToTurnEndFinal();
        online.Limits.StartBattleFinishWait();
    };
    if (!online_.GetBattle().BattlePlayer->IsSelfTurn) return end(false);
    online_.WhenSent([end] { end(true); });
}
void BattleJudge::PlaySpecialWin(const BattlePlayerBase& winner) {
    // This sends nothing. The next JudgeBattleResult finds the result and acts on it.
    _isSendSpecialWin = true;
    _isSpecialWin = winner.IsPlayer;
}

// ---- messages to the server and its answers
void BattleJudge::FinishBattleSend(JUDGE_RESULT_STATUS status, bool isNotRetry) {
    online_.Trace("FinishSend " + std::to_string(int(status)));
    if (isReceived_ || online_.IsNetworkBattleEnd) return;
    // A new report gets its full number of tries, while a retry keeps counting.
    if (status != JUDGE_RESULT_STATUS::RetrySend) judgeResult_NotFinishNum = 0;
    // A report that needs no retry doesn't cancel an earlier wait.
    isWaiting_ = isWaiting_ || !isNotRetry;
    askAgainAt_.reset();
    // These messages aren't numbered, so they can get lost. After the end of a battle nothing else would trigger a
    // retry.
    if (isFinalSent_ && !isNotRetry) askAgainAt_ = online_.Now() + ANSWER_INTERVAL;
    online_.Sender.SendJudgeResult(status);
}
void BattleJudge::Update() {
    if (isReceived_) return;
    if (askAgainAt_ && online_.Now() >= *askAgainAt_) FinishBattleSend(JUDGE_RESULT_STATUS::RetrySend);
    if (isWaiting_ && online_.Limits.IsSelfDisConnectOnTimeout()) GiveUp(false);
}
void BattleJudge::GiveUp(bool isError) {
    isWaiting_ = false;
    online_.StopNetworkBattle();
    online_.Table().OnLost(isError);
}
void BattleJudge::JudgeResultReceive(RESULT_CODE result) {
    using enum RESULT_CODE;
    if (isReceived_) return;
    // Also stored for NotFinish and unknown codes, so the code alone doesn't prove that the battle
    // was decided.
    JudgeResultReceiveCode = result;
    if (result == Error) return GiveUp(true);
    if (result == NotFinish) {  // one of the clients reported the end too early
        // The fifth NotFinish ends the retries and starts a limit, which sends its own report when
        // it runs out. Between two turns the count goes on, but retries continue every 5 seconds.
        if (++judgeResult_NotFinishNum >= NOTFINISH_RETRYNUM && !IsNoLimitJudgeResult) {
            judgeResult_NotFinishNum = 0;
            isWaiting_ = false;
            askAgainAt_.reset();
            online_.Limits.Start(BattleLimits::judgeResultFailedToRetry);
        } else if (!online_.Limits.IsStarted(BattleLimits::judgeResultFailedToRetry)) {
            askAgainAt_ = online_.Now() + RETRY_INTERVAL;
        }
        return;
    }
    bool const isKnown = (result >= NoContest && result <= Invalid) || (result >= LifeWin && result <= SpecialLose) ||
                         (result >= DisconnectWin && result <= TurnstartLose) || result == MaxTurnLose;
    // An unknown code leaves isReceived_ unset, so a later answer can still decide the battle.
    if (!isKnown) return;
    // Set before the calls below, so nothing they trigger can report or judge again.
    isReceived_ = true;
    online_.Limits.BattleFinishToStopIntervalChecker();
    online_.Sender.SetEmitStopOutsideJudgeResult();
    online_.Receiver.ReceiveStop();
    online_.Table().OnJudged();
}
void BattleJudge::NodeErrorToNocontest() {
    if (isReceived_) return;
    _isNodeErrorToNocontest = true;
    // Takes the same way as a NoContest from the server, so limits and messages stop in the same
    // manner.
    JudgeResultReceive(RESULT_CODE::NoContest);
}

int BattleJudge::Winner() const {
    int const code = int(JudgeResultReceiveCode);
    bool const isDecided = isReceived_ && code >= int(RESULT_CODE::LifeWin);
    if (!isDecided) return -1;
    // From LifeWin on, odd codes are wins and even codes are losses. MaxTurnLose is named because
    // it counts as a loss whatever its number.
    return code != int(RESULT_CODE::MaxTurnLose) && code % 2 == 1;
}
static std::string_view TextForSpectators(RESULT_CODE code) {
    using enum RESULT_CODE;
    switch (code) {
        case RetireWin:
            return "Battle_Watch_GuestRetired";
        case RetireLose:
            return "Battle_Watch_HostRetired";
        case DisconnectWin:
        case FirstcardWin:
        case TurnendWin:
        case TurnstartWin:
            return "Battle_Watch_GuestAway";
        case DisconnectLose:
        case FirstcardLose:
        case TurnendLose:
        case TurnstartLose:
            return "Battle_Watch_HostAway";
        default:
            // Results that aren't about one side retiring or being away use the common texts.
            return BattleJudge::TextOf(code);
    }
}
std::string_view BattleJudge::ResultText() const {
    auto const& battle = online_.GetBattle();
    // Replays get the player's texts, even if they are also marked as watched.
    return (battle.IsWatchBattle && !battle.IsReplayBattle ? TextForSpectators : TextOf)(JudgeResultReceiveCode);
}
std::string_view BattleJudge::TextOf(RESULT_CODE code) {
    using enum RESULT_CODE;
    switch (code) {
        case NoContest:
        case Invalid:
            return "Battle_0419";
        case RetireWin:
            return "Battle_0418";
        case DisconnectWin:
        case FirstcardWin:
        case TurnendWin:
        case TurnstartWin:
            return "Battle_0420";
        case DisconnectLose:
        case FirstcardLose:
        case TurnendLose:
        case TurnstartLose:
            return "Battle_0421";
        case MaxTurnLose:
            return "Battle_0498";
        default:
            // Results such as LifeWin need no explanation.
            return "";
    }
}
}  // namespace battle
