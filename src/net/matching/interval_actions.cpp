#include "net/matching/interval_actions.h"

#include "engine/core/templates.h"
#include "engine/data/json.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "net/account/certification.h"
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
static double Now() { return RealTimeHost::Current().Now(); }

void MatchingIntervalAction::Start(int seconds, std::function<void()> then) {
    _startTimer = Now();
    seconds_ = seconds;
    then_ = std::move(then);
}
void MatchingIntervalAction::Update() {
    if (then_ && NetworkUtility::GetTimeSpanSecond(_startTimer, Now()) >= seconds_) std::exchange(then_, {})();
}

// ---- the connection

void MatchingNetworkConnectChecker::Start(MatchingLink& matching, Wanted wanted) {
    wanted_ = std::move(wanted);
    _connectFailCount = std::make_shared<int>(0);
    _initNetworkSendNum = 0;
    engine::MakeTemplate(wanted_.IsAgainstComputer ? "TurnBase/_AINetworkBaseManager" : "TurnBase/_TurnBaseManager",
                         ToolboxGame::GameTransform())
        .SetActive(true);  // makes the agent
    Agent()->Connect(
        Certification::ViewerId(), wanted_.battleId, [fails = _connectFailCount] { ++*fails; }, &matching,
        wanted_.IsBeforeBattleStartRetry);
    _phase = Phase::WaitOpen;
}
// The callback may start a new connection.
void MatchingNetworkConnectChecker::End(std::function<void()> Wanted::*how) {
    Stop();
    if (auto const told = std::exchange(wanted_, {}).*how) told();
}
void MatchingNetworkConnectChecker::Update() {
    if (_phase == Phase::None || !Agent()) return;
    if (_phase == Phase::WaitOpen) {
        if (*_connectFailCount >= CONNECT_TRY_COUNT) {
            LocalLog::AccumulateTraceLog("FailConnectNodejs");
            ++InitNetworkErrorNum;
            return End(&Wanted::OnConnectError);
        }
        if (!Agent()->IsOpen()) return;
        if (wanted_.IsConnectOnly) return End(&Wanted::OnConnected);
        _phase = Phase::SendInitNetwork;
        return EmitInitNetwork();
    }
    if (Agent()->IsInitNetworkSuccess()) return End(&Wanted::OnConnected);
    if (NetworkUtility::GetTimeSpanSecond(_initNetworkTimer, Now()) < INIT_NETWORK_EMIT_INTERVAL) return;
    if (++_initNetworkSendNum < MAX_INIT_NETWORK_EMIT_NUM) return EmitInitNetwork();
    LocalLog::AccumulateTraceLog("FailInitNetwork");
    End(&Wanted::OnTimeoutInitNetwork);
}
void MatchingNetworkConnectChecker::EmitInitNetwork() {
    _initNetworkTimer = Now();
    auto info = engine::Json::EmptyObject();
    if (_initNetworkSendNum) info.Set(RealTimeNetworkAgent::status_try, _initNetworkSendNum);
    Agent()->EmitMsgPack(NetworkBattleURI::InitNetwork, std::move(info), {.isGetableAck = false, .isStockData = false});
}
bool MatchingNetworkConnectChecker::IsOpenIpv6Dialog() {
    return InitNetworkErrorNum >= INIT_NETWORK_ERROR_NUM_TO_IPV_DIALOG_OPEN &&
           PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::IS_SELECT_IPV6);
}
}  // namespace quivel
