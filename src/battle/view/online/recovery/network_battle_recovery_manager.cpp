#include "battle/view/online/recovery/network_battle_recovery_manager.h"

#include <chrono>

#include "battle/rule_types.h"
#include "battle/view/online/network_standard_battle_mgr.h"
#include "battle/view/online/recovery/network_operation_recorder.h"
#include "engine/core/log.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/replay/recovery_tasks.h"

namespace battle {
using Uri = NetworkBattleURI;
static quivel::BattleRecoveryInfo& Info() { return *quivel::Data::BattleRecoveryInfo; }

NetworkBattleRecoveryManager::NetworkBattleRecoveryManager(ShownBattle& battle)
    : _networkBattleMgr(dynamic_cast<NetworkStandardBattleMgr&>(battle)) {}

IRecoveryManager::Progress NetworkBattleRecoveryManager::UpdateRecovery() {
    using Clock = std::chrono::steady_clock;
    constexpr auto perFrame = std::chrono::milliseconds(12);
    auto const frameDeadline = Clock::now() + perFrame;
    if (!_handler) {
        BeginUnseen(_networkBattleMgr);
        _handler.emplace(*_networkBattleMgr.online, std::move(Info().play_list), Info().viewer_id);
    }
    while (_handler->StockDataPlayer())
        if (Clock::now() > frameDeadline) return Progress::Goes;
    StockRecoveryPlayer();
    CompleteRecovery();
    return Progress::Done;
}
// Repeats the player's moves that the server hasn't received.
void NetworkBattleRecoveryManager::StockRecoveryPlayer() {
    auto& battle = _networkBattleMgr.GetBattle();
    auto& sender = _networkBattleMgr.online->Sender;
    auto& recorder = dynamic_cast<NetworkBattleOperationRecorder&>(*_networkBattleMgr.Contents.RecoveryRecordManager);
    int const heard = Info().Pub_seq - _handler->BreaksAtEnd();
    auto const operations = ReadNetworkOperations();
    recorder.Forget();
    for (auto const& [seq, operation] : operations) {
        if (seq <= heard || !battle.BattlePlayer->IsSelfTurn) continue;
        if (!IsLegal(battle, operation))
            return engine::LogWarning("Recovery: Failed to recover actions during disconnection: " +
                                      operation.ToString(&battle));
        try {
            recorder.RecordAgain(battle, operation);
            RunOnline(battle, operation);
            // The player was active in this turn, so the next one isn't shortened.
            if (operation.Type != OperationType::TURNEND)
                sender.IsNextTurnTimeDecrement = false;
            else if (!sender.IsNextTurnTimeDecrement)
                sender.IsNowTurnTimeDecrement = false;
        } catch (const std::exception& fault) {  // the match continues without this move and the following ones
            return engine::LogError("Recovery: " + operation.ToString(&battle) + ": " + fault.what());
        }
    }
}
void NetworkBattleRecoveryManager::CompleteRecovery() {
    EndUnseen(_networkBattleMgr);
    if (_networkBattleMgr.GetBattle().BattlePlayer->IsSelfTurn)
        _networkBattleMgr.Contents.SecondsGone = SecondsSince(_handler->TurnStartTime());
    for (int i = 0; i < _handler->EmotesOfTurn(); ++i) _networkBattleMgr.PlayerEmotion->AddPlayCount();
    _networkBattleMgr.RecoveryEnd();
    _networkBattleMgr.TraceState("goes on after " + std::to_string(_handler->SequenceAlreadyNumber()) + " messages:");
    _handler.reset();
}

void RecoverMulligan(NetworkStandardBattleMgr& battle) {
    auto& online = *battle.online;
    for (auto const& message : std::exchange(Info().play_list, {})) {
        auto const uri = quivel::FindURI(message.Get("uri", "")).value_or(Uri::None);
        bool const isOwn = message.Get("vid", 0) == Info().viewer_id;
        if (isOwn) online.Sender.SetAlreadySent(uri);
        if (uri == Uri::BattleStart)
            battle.Contents.SecondsGone = SecondsSince(double(message.Get("time", std::int64_t())) / 1000);
        if (isOwn && uri == Uri::Swap) {
            auto& given = online.GivenBack.emplace();
            for (auto const& card : message["idxList"].Items()) given.push_back(card.ToInt());
        }
        if (!isOwn && uri == Uri::Deal) online.Receive(uri, true, message);
    }
    if (!online.GivenBack) online.GivenBack = ReadNetworkMulligan();  // the player's choice has not reached the server
    battle.GoOnWithServer();
    // the player's device has not asked for the cards yet
    if (!Info().IsReceivedDeal) online.Agent().IsNotPlayReceivingData = false;
}
}  // namespace battle
