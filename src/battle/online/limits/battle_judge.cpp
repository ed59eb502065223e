#include "battle/online/limits/battle_judge.h"

#include "battle/online/online_battle.h"
#include "battle/rule_types.h"

namespace battle {
using quivel::JUDGE_RESULT_STATUS;

// ---- what this device sees
// When both leaders fall together, the side on turn loses.
RESULT_CODE BattleJudge::JudgeCurrentFinishStatus() const {
    using enum RESULT_CODE;
    auto const &battle = online_.GetBattle(), &constBattle = battle;
    auto const &own = *constBattle.BattlePlayer, &other = *constBattle.BattleEnemy;
    bool const isOwnTurn = own.IsSelfTurn;
    auto const hasRunOut = [](const BattlePlayerBase& side) {
        return side.Class().IsDead() && side.DeckCardList.Empty();
    };
    if (own.Class().IsDead() && other.Class().IsDead()) {
        if (hasRunOut(own) || hasRunOut(other)) return isOwnTurn ? DeckoutLose : DeckoutWin;
        if (own.Class().Life() < 1 || other.Class().Life() < 1) return isOwnTurn ? LifeLose : LifeWin;
    }
    if (own.Class().Life() < 1) return LifeLose;
    if (other.Class().Life() < 1) return LifeWin;
    if (hasRunOut(own)) return DeckoutLose;
    if (hasRunOut(other)) return DeckoutWin;
    auto const winsByIt = [](const BattlePlayerBase& side) { return side.IsShortageDeck && side.IsShortageDeckWin(); };
    if (winsByIt(own) && winsByIt(other)) return isOwnTurn ? SpecialLose : SpecialWin;
    if (winsByIt(own)) return DeckoutWin;
    if (winsByIt(other)) return DeckoutLose;
    if (_isSendSpecialWin) return _isSpecialWin ? SpecialWin : SpecialLose;
    return NotFinish;
}
bool BattleJudge::IsBattleGameFinishStatus() const { return JudgeCurrentFinishStatus() != RESULT_CODE::NotFinish; }

// The side on turn says that it is over, once the server has heard how.
void BattleJudge::JudgeBattleResult() {
    if (!IsBattleGameFinishStatus()) return;
    online_.Limits.BattleFinishToTurnEndFinal();
    if (!online_.GetBattle().BattlePlayer->IsSelfTurn || std::exchange(isFinalSent_, true)) return;
    online_.WhenSent([&online = online_] { online.Sender.SendTurnEnd(true); });
}
void BattleJudge::PlaySpecialWin(const BattlePlayerBase& winner) {
    _isSendSpecialWin = true;
    _isSpecialWin = winner.IsPlayer;
}

// ---- what is said, and what the server answers
void BattleJudge::FinishBattleSend(JUDGE_RESULT_STATUS status) {
    online_.Trace("FinishSend " + std::to_string(int(status)));
    if (!online_.IsNetworkBattleEnd) online_.Sender.SendJudgeResult(status);
}
void BattleJudge::JudgeResultReceive(RESULT_CODE result) {
    if (isReceived_) return;
    JudgeResultReceiveCode = result;
    if (result == RESULT_CODE::NotFinish)
        return online_.After(5, [this] {
            if (!isReceived_) online_.Sender.SendJudgeResult(JUDGE_RESULT_STATUS::RetrySend);
        });
    isReceived_ = true;
    online_.Sender.SetEmitStopOutsideJudgeResult();
    online_.Receiver.ReceiveStop();
    online_.Table().OnJudged();
}
int BattleJudge::Winner() const {
    int const code = int(JudgeResultReceiveCode);
    bool const isDecided = isReceived_ && code >= int(RESULT_CODE::LifeWin) && code != int(RESULT_CODE::Error);
    if (!isDecided) return -1;
    return code != int(RESULT_CODE::MaxTurnLose) && code % 2 == 1;
}
}  // namespace battle
