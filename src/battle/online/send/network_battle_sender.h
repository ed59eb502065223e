// Sends the player's actions to the server. Implementation: network_battle_sender.cpp; cards in a message:
// send_card_data.cpp.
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

// The player's current play, attack, evolution or fusion. It is sent when it is complete.
struct SentOperation {
    int PlayIndex = -1;                    // -1: none
    PlayActionType Type{};                 // without _SELECT, which the sender adds
    std::vector<NamedCard> SelectedCards;  // named before the operation starts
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

    void EmitRetry(NetworkBattleURI);       // the server asks for the latest message of this type again
    void SetAlreadySent(NetworkBattleURI);  // sent before the break, so don't send it again
    void SetEmitStopOutsideJudgeResult() { _isEmitStop_OutsideJudgeResult = true; }
    std::function<void(NetworkBattleURI, const engine::Json&)> OnNotSent;  // called instead of sending, for spectators
    // A player who does nothing in a turn gets less time for the next one.
    bool IsNextTurnTimeDecrement = true, IsNowTurnTimeDecrement = false;

private:
    struct EmitData {
        NetworkBattleURI Uri;
        engine::Json Data;
    };
    struct Emitting {
        bool isDisconnectIgnoring = false, isGetableAck = true;
    };
    bool EmitMsg(NetworkBattleURI, engine::Json data, Emitting);  // false: not sent
    bool EmitMsg(NetworkBattleURI uri, engine::Json data = engine::Json::EmptyObject()) {
        return EmitMsg(uri, std::move(data), Emitting());
    }
    OnlineBattle& online_;
    std::vector<EmitData> _alreadyEmitList;
    std::array<int, quivel::NetworkURINames.size()> alreadySent_{};
    bool _isEmitStop_OutsideJudgeResult = false;
};

// Creates the card data for a message: the operation and everything that was recorded during it. Clears the records.
engine::Json MakePlayActionsSendCardData(OnlineBattle&, const SentOperation&, bool isTurnStart = false);
engine::Json MakeEchoData(OnlineBattle&, int playIndex, PlayActionType);
}  // namespace battle
