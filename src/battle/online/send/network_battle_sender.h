// Tells the server what this device's player does.
// Bodies: network_battle_sender.cpp; the cards in a message: send_card_data.cpp.
#pragma once
#include <array>
#include <functional>
#include <string>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/online/receive/receive_data.h"
#include "engine/data/json.h"

namespace battle {
class OnlineBattle;
struct NamedCard;

// A play, attack, evolution or fusion while it goes on; sent when it is over.
struct SentOperation {
    int PlayIndex = -1;                    // -1: none
    PlayActionType Type{};                 // without targets
    std::vector<NamedCard> SelectedCards;  // as they were named before
};

class NetworkBattleSender {
public:
    explicit NetworkBattleSender(OnlineBattle& online) : online_(online) {}

    void SendDeal() { EmitMsg(NetworkBattleURI::Deal); }
    void SendSwapInfo(const std::vector<int>& givenBack);
    void SendTurnStart();
    void SendPlayActions(const SentOperation&);
    void SendTurnEndAction();
    void SendTurnEnd(bool isFinal);
    void SendJudge();
    void SendJudgeResult(quivel::JUDGE_RESULT_STATUS);
    void SendRetire();
    void SendRecoveryEnd() { EmitMsg(NetworkBattleURI::RecoveryEnd); }
    void SendEcho(int playIndex, PlayActionType, bool isTurnStart);
    void SendChatStamp(int emotionType);

    void EmitRetry(NetworkBattleURI);       // the server wants the newest one again
    void SetAlreadySaid(NetworkBattleURI);  // before a break: not once more
    void SetEmitStopOutsideJudgeResult() { _isEmitStop_OutsideJudgeResult = true; }
    std::function<void(NetworkBattleURI, const engine::Json&)> OnUnsaid;  // who looks on would have said it
    // Who lets a turn run out without a touch gets less time for the next one.
    bool IsNextTurnTimeDecrement = true, IsNowTurnTimeDecrement = false;

private:
    struct EmitData {
        NetworkBattleURI Uri;
        engine::Json Data;
    };
    struct Emitting {
        bool isDisconnectIgnoring = false, isGetableAck = true;
    };
    bool EmitMsg(NetworkBattleURI, engine::Json data, Emitting);  // false: refused
    bool EmitMsg(NetworkBattleURI uri, engine::Json data = engine::Json::EmptyObject()) {
        return EmitMsg(uri, std::move(data), Emitting());
    }
    OnlineBattle& online_;
    std::vector<EmitData> _alreadyEmitList;
    std::array<int, quivel::NetworkURINames.size()> alreadySaid_{};
    bool _isEmitStop_OutsideJudgeResult = false;
};

// The cards in a message (15 kinds of it): whom an operation concerns, and all that was recorded while it ran. What was
// recorded is forgotten then.
engine::Json MakePlayActionsSendCardData(OnlineBattle&, const SentOperation&, bool isTurnStart = false);
engine::Json MakeEchoData(OnlineBattle&, int playIndex, PlayActionType);
}  // namespace battle
