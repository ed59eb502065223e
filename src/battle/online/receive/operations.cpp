/*
 * Carries out messages that have been read: StartOperate first skips the random numbers that the
 * message asks for and then calls the function that the table holds for its kind. The functions
 * take their input from ReceiveData and act through OnlineBattle, its Judge and its Sender. Flags
 * in OnlineBattle's Data last from one message to the next, so that an opening hand that arrives
 * twice, or a turn end announced by two kinds of message, takes effect once.
 */
#include "battle/online/receive/operations.h"

#include <algorithm>

#include "battle/online/moves/moves.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
namespace {
using quivel::JUDGE_RESULT_STATUS;

void RetryOperation(const HandledMessage& it) { it.Online.Sender.EmitRetry(it.Received.receiveUri); }

// ---- opening hands
void DealOperation(const HandledMessage& it) { it.Online.Deal(it.Received.selfIdxList, it.Received.oppoIdxList); }
void OperatePlayerMulligan(const HandledMessage& it) {
    auto& isEnd = it.Online.Data.isPlayerMulliganEnd;
    // An empty list leaves the flag unset, so a later message can still bring the hand. Swap and
    // Ready both come here, and the flag lets just the first hand count.
    if (isEnd || it.Received.selfIdxList.empty()) return;
    isEnd = true;
    it.Online.OnReceivePlayerMulligan(it.Received.selfIdxList);
}
void OperateOppoMulligan(const HandledMessage& it) {
    auto& isEnd = it.Online.Data.isOppoMulliganEnd;
    if (isEnd || it.Received.oppoIdxList.empty()) return;
    isEnd = true;
    it.Online.OnReceiveOpponentMulligan(it.Received.oppoIdxList);
    it.Online.ClearRegisterCardList();
}
void SecondMulliganOperation(const HandledMessage& it) {
    OperatePlayerMulligan(it);
    OperateOppoMulligan(it);
    // Checks the flag rather than the message: as long as the opponent's hand is missing, the
    // mulligan stays open.
    if (it.Online.Data.isOppoMulliganEnd) it.Online.OnEndMulligan();
}

// ---- turns
void TurnStartOperation(const HandledMessage& it) {
    it.Online.BeginTurn(false);
    it.Online.Sender.SendEcho(-1, PlayActionType::NONE, true);
}
// No card ended the turn, so later messages about it must not name one.
void EndTurnOfOpponent(const HandledMessage& it) {
    it.Received.playCardIndex = -1;
    it.Received.actionType = PlayActionType::NONE;
    it.Online.Take(EndOfTurn(false));
}
void TurnEndWithSkillActivationOperation(const HandledMessage& it) {
    auto& data = it.Online.Data;
    if (data.nowReceiveUri == NetworkBattleURI::TurnEndActions) return;
    data.isReceiveTurnEndAction = true;
    EndTurnOfOpponent(it);
}
void TurnEndOperation(const HandledMessage& it) {
    auto& data = it.Online.Data;
    if (data.nowReceiveUri == NetworkBattleURI::TurnEnd) return it.Online.Trace("AlreadyTurnEndSend");
    // After TurnEndActions the turn has already ended, so TurnEnd just sends the judge message.
    // Without it the flag is false and the turn ends here, unless the battle is decided. The
    // exchange clears the flag for the next turn.
    bool const hasEnded = std::exchange(data.isReceiveTurnEndAction, false);
    if (!hasEnded && it.Online.Judge.JudgeCurrentFinishStatus() == RESULT_CODE::NotFinish) EndTurnOfOpponent(it);
    // Binds the battle itself and not `it`, which may be gone if this runs later.
    it.Online.WhenDone([&online = it.Online] { online.Sender.SendJudge(); });
}
void TurnEndFinalOperation(const HandledMessage& it) { it.Online.Sender.SendJudge(); }
void JudgeOperation(const HandledMessage& it) {
    if (it.Online.Judge.JudgeCurrentFinishStatus() != RESULT_CODE::NotFinish)
        return it.Online.Judge.FinishBattleSend(JUDGE_RESULT_STATUS::BattleFinishToJudge);
    it.Online.BeginTurn(true);
}

void InPlayActionOperation(const HandledMessage& it) {
    // Must come before the move is taken, because it keeps the opponent's hand from before it.
    it.Online.RegisterActions.BeforeOpponentHandCardList = it.Online.GetBattle().BattleEnemy->HandCardList;
    if (auto operation = ReadPlayActions(it.Online.GetBattle(), it.Received))
        it.Online.Take(std::move(*operation));
    else
        it.Online.Trace("ConductError");
}

// ---- the end
void RetireOperation(const HandledMessage& it) { it.Online.Judge.FinishBattleSend(JUDGE_RESULT_STATUS::ReceiveRetire); }
void JudgeResultOperation(const HandledMessage& it) { it.Online.Judge.JudgeResultReceive(it.Received.result); }
void DataInconsistencyBattleEndOperation(const HandledMessage& it) {
    // This is the value that ReceiveData starts with, so a new message without an end type does
    // nothing here.
    if (it.Received.judgeEndType == JudgeEndType{}) return;
    it.Online.Judge.JudgeResultReceiveCode = RESULT_CODE::NoContest;
    it.Online.Judge.FinishBattleSend(it.Received.judgeEndType == JudgeEndType::VALIDATE
                                         ? JUDGE_RESULT_STATUS::Invalid
                                         : JUDGE_RESULT_STATUS::ReceiveConsistencyLose);
}

void ChatStampOperation(const HandledMessage& it) { it.Online.Table().ShowEmotion(it.Received.oppoChatStamp); }
}  // namespace

const OperationCollection& NetworkOperationCollection() {
    static auto const table = [] {
        // The braces set the rows to null, which StartOperate takes as a kind without an
        // operation.
        OperationCollection rows{};
        auto const on = [&](NetworkBattleURI uri, auto operation) { rows[std::size_t(uri)] = operation; };
        using enum NetworkBattleURI;
        on(Retry, RetryOperation);
        on(Deal, DealOperation);
        on(Swap, OperatePlayerMulligan);
        on(Ready, SecondMulliganOperation);
        on(TurnStart, TurnStartOperation);
        on(TurnEndActions, TurnEndWithSkillActivationOperation);
        on(TurnEnd, TurnEndOperation);
        on(TurnEndFinal, TurnEndFinalOperation);
        on(PlayActions, InPlayActionOperation);
        on(BattleFinish, JudgeResultOperation);
        on(ReplayFinish, JudgeResultOperation);
        on(JudgeResult, JudgeResultOperation);
        on(ChatStamp, ChatStampOperation);
        on(Retire, RetireOperation);
        on(End, DataInconsistencyBattleEndOperation);
        on(Judge, JudgeOperation);
        return rows;
    }();
    return table;
}

void StartOperate(const OperationCollection& operations, const HandledMessage& it) {
    it.Online.Trace("StartOperateURI:" + std::string(ToText(it.Received.dataUri)));
    // The exchange sets spin to 0, so handling the same data again draws nothing. The draws come
    // before the operation, which may use the generator too: with a spin of 3, the first number it
    // gets is the fourth.
    for (int draws = std::exchange(it.Received.spin, 0); draws > 0; --draws) it.Online.GetBattle().StableRandomDouble();
    if (auto const operate = operations[std::size_t(it.Received.dataUri)]) operate(it);
}
}  // namespace battle
