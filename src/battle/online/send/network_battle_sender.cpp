/*
 * Builds the messages for the player's actions and passes them through EmitMsg, which decides
 * whether one really goes out. What was sent is kept in _alreadyEmitList, from which EmitRetry can
 * repeat it. Emotes are the exception: they go straight to the agent. After a final turn end or a
 * retirement the emit stop lets nothing but the judge result through EmitMsg.
 */
#include "battle/online/send/network_battle_sender.h"

#include <algorithm>

#include "battle/flow/agreement.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using engine::Json;
using quivel::JUDGE_RESULT_STATUS;
using Uri = NetworkBattleURI;

// The order of the checks matters, as the first that applies decides. True means that the server
// has the message or that it was handed to the agent now.
bool NetworkBattleSender::EmitMsg(NetworkBattleURI uri, Json data, Emitting how) {
    auto& battle = online_.GetBattle();
    std::string const name(ToText(uri));
    if (battle.IsWatchBattle && OnNotSent) OnNotSent(uri, data);
    if (battle.IsRecovery || battle.IsWatchBattle || battle.IsVirtualBattle) return false;
    if (online_.IsNetworkBattleEnd) return online_.Trace("networkbattleEnd:" + name), false;
    // Uses up one message sent before the break. With 2 stored PlayActions the first two calls end
    // here and the third is sent. Skipped messages don't enter _alreadyEmitList, so EmitRetry
    // can't find them.
    if (auto& said = alreadySent_[std::size_t(uri)]; said > 0) return --said, true;
    if (!how.isDisconnectIgnoring && online_.Limits.IsSelfDisConnectOnTimeout())
        return online_.Trace("EmitMsgDisConnect:" + name), false;
    if (_isEmitStop_OutsideJudgeResult && uri != Uri::JudgeResult)
        return online_.Trace("EmitStop Outside JudgeResult:" + name), false;
    if (uri == Uri::PlayActions && !battle.BattlePlayer->IsSelfTurn) return online_.Trace("588157NotMyturnPlay"), false;
    // Stores a copy before the next line moves the data away; the other way round, a retry would
    // have nothing to send.
    _alreadyEmitList.push_back({uri, data});
    online_.Agent().EmitMsgPack(uri, std::move(data), {.isGetableAck = how.isGetableAck});
    online_.Limits.SendDataCheck(uri);
    return true;
}
// Messages about connections aren't repeated when a battle resumes, so the next ones are new.
void NetworkBattleSender::SetAlreadySent(NetworkBattleURI uri) {
    if (uri != Uri::RecoveryEnd && uri != Uri::JudgeResult) ++alreadySent_[std::size_t(uri)];
}
void NetworkBattleSender::EmitRetry(NetworkBattleURI uri) {
    online_.After(1, [this, uri] {
        // Searched after the delay, so it finds the message that is newest by then, not when the
        // server asked.
        auto const newest = std::find_if(_alreadyEmitList.rbegin(), _alreadyEmitList.rend(),
                                         [&](auto& sent) { return sent.Uri == uri; });
        if (newest == _alreadyEmitList.rend()) return;
        auto data = std::move(newest->Data);
        // EmitMsg appends the message again, so the old entry has to go. The base of a reverse
        // iterator points one element further: for the entry at position 1 it is 2, and std::next
        // brings it back to 1.
        _alreadyEmitList.erase(std::next(newest).base());
        online_.Trace("EmitRetryWait " + std::string(ToText(uri)));
        EmitMsg(uri, std::move(data));
    });
}

// ---- opening hands
void NetworkBattleSender::SendSwapInfo(const std::vector<int>& givenBack) {
    EmitMsg(Uri::Swap, Member("idxList", givenBack));
}

// ---- turns
void NetworkBattleSender::SendTurnStart() {
    if (online_.IsNetworkBattleEnd) return;  // the connection may be closed
    auto data = MakePlayActionsSendCardData(online_, {}, true);
    data.Set("actionSeq", online_.Agent().GetTurnSequence());
    EmitMsg(Uri::TurnStart, std::move(data));
}
void NetworkBattleSender::SendTurnEndAction() {
    EmitMsg(Uri::TurnEndActions, MakePlayActionsSendCardData(online_, {}));
}
void NetworkBattleSender::SendTurnEnd(bool isFinal) {
    if (!isFinal && !online_.Agent().GetTurnState()) return online_.Trace("it is not this player's turn to end");
    auto const& battle = online_.GetBattle();
    Json data;
    data.Set("battleCode", GetConsistency(battle));
    // Two flags in one number: 1 if just the next turn is shortened, 10 if just the current one
    // is, 11 for both. RecoveryDataHandler reads the last digit back.
    data.Set("type", IsNextTurnTimeDecrement + 10 * IsNowTurnTimeDecrement);
    data.Set("actionSeq", online_.Agent().GetTurnSequence());
    data.Set("cemetery",
             std::vector<int>{battle.BattlePlayer->CemeteryList.Count(), battle.BattleEnemy->CemeteryList.Count()});
    EmitMsg(isFinal ? Uri::TurnEndFinal : Uri::TurnEnd, std::move(data));
    // Has to follow EmitMsg, since the stop would block the TurnEndFinal message too.
    if (isFinal) SetEmitStopOutsideJudgeResult();
}
void NetworkBattleSender::SendJudge() {
    // Judging is up to the side whose turn it isn't.
    if (online_.GetBattle().BattlePlayer->IsSelfTurn) return;
    EmitMsg(Uri::Judge, Member("battleCode", GetConsistency(online_.GetBattle())));
}

// ---- moves
void NetworkBattleSender::SendPlayActions(const SentOperation& operation) {
    if (operation.PlayIndex < 0) return online_.Trace("SendPlayCard Err playCard Null");
    auto data = MakePlayActionsSendCardData(online_, operation);
    auto type = operation.Type;
    // Just plays and evolutions have a variant with targets; other types go out unchanged even if
    // cards were selected.
    if (!operation.SelectedCards.empty()) {
        if (type == PlayActionType::PLAY_HAND) type = PlayActionType::PLAY_HAND_SELECT;
        if (type == PlayActionType::EVOLUTION) type = PlayActionType::EVOLUTION_SELECT;
    }
    data.Set("type", int(type));
    EmitMsg(Uri::PlayActions, std::move(data));
}
void NetworkBattleSender::SendEcho(int playIndex, PlayActionType type, bool isTurnStart) {
    auto data = MakeEchoData(online_, playIndex, type);
    // An empty echo is dropped, except at a turn start, where it is sent even without content.
    if (data.Size() > 0 || isTurnStart) EmitMsg(Uri::Echo, std::move(data));
}
void NetworkBattleSender::SendChatStamp(int emotionType) {
    auto const& battle = online_.GetBattle();
    if (battle.IsRecovery || battle.IsWatchBattle || online_.IsNetworkBattleEnd) return;
    // Bypasses EmitMsg, so an emote is neither kept for a retry nor skipped as already sent. That
    // is why the checks above are repeated here.
    online_.Agent().EmitMsgPack(Uri::ChatStamp, Member("stamp", std::to_string(emotionType)), {.isGetableAck = false});
}

// ---- the end
void NetworkBattleSender::SendJudgeResult(JUDGE_RESULT_STATUS status) {
    // Goes out even if this device counts as disconnected after a timeout, but not once the
    // network battle has ended.
    EmitMsg(Uri::JudgeResult, Member("log", int(status)), {.isDisconnectIgnoring = true, .isGetableAck = false});
}
void NetworkBattleSender::SendRetire() {
    EmitMsg(Uri::Retire);
    SetEmitStopOutsideJudgeResult();
}
}  // namespace battle
