#include "net/real_time_game.h"

#include <mutex>

#include "engine/core/templates.h"
#include "engine/device/device.h"
#include "framework/custom_preference.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/time_util.h"
#include "game/dialog/error_dialog.h"
#include "game/game_mgr.h"
#include "game/player/battle_recovery.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "net/account/certification.h"
#include "net/engine/network_host.h"
#include "net/engine/network_manager.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/reject_login.h"
#include "net/requests/account/trace_log.h"
#include "net/requests/data.h"

namespace quivel {
namespace {
RealTimeNetworkAgent* Agent() { return ToolboxGame::RealTimeNetworkAgent.Get(); }
bool IsMode(bool battle::BattleMode::*mode) {
    auto* const game = GameMgr::GetIns();
    return game && game->GetDataMgr().Now().Mode.*mode;
}

// A copy of the values that every log line needs, because any thread may write to the log.
struct LogValues {
    std::mutex lock;
    LocalLogSource latest;
    void Refresh() {
        auto* const agent = Agent();
        std::lock_guard hold(lock);
        latest = agent ? LocalLogSource{true, agent->GetBattleId(), agent->GetViewId(), agent->NowSocketID}
                       : LocalLogSource{false, -1, Certification::ViewerId(), {}};
    }
} logValues;

struct RealTimeGame : RealTimeHost {
    std::string ServerAddress() override { return CustomPreference::GetNodeServerURL(); }
    std::string Udid() override { return Certification::Udid(); }
    std::string SessionId() override { return Certification::SessionId(); }
    std::string System() override { return engine::Device::Get().SystemVersion(); }
    double Now() override { return TimeUtil::Uptime(); }
    bool IsReachable() override { return NetworkManager::IsReachability(); }

    bool IsNetworkBattle() override {
        return IsMode(&battle::BattleMode::IsNetworkBattle) && !IsMode(&battle::BattleMode::IsAINetwork);
    }
    bool IsWatchBattle() override { return IsMode(&battle::BattleMode::IsWatchBattle); }
    bool IsReplayBattle() override { return IsMode(&battle::BattleMode::IsReplayBattle); }
    void OnCreated(RealTimeNetworkAgent& agent) override {
        if (auto* const before = Agent(); before && before != &agent) before->gameObject().Destroy();
        ToolboxGame::SetRealTimeNetworkBattle(&agent);
        logValues.Refresh();
        TaskManager::MyPageSend();
    }
    void OnConnected() override {
        if (!Toolbox::DeviceManager) return;
        Toolbox::DeviceManager->ClearIpAddress();
        LocalLog::AccumulateTraceLog("ipAddress" + Toolbox::DeviceManager->GetIpAddress());
    }
    void OnSocketReplaced() override {
        auto* const game = GameMgr::GetIns();
        if (game && game->GetDataMgr().Now().Kind == DataMgr::BattleType::RankBattle &&
            Data::CurrentFormat() == Format::Rotation)
            PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG, 1.f);
    }
    void OpenErrorDialog(int code) override {  // it must open, because it is the only way to continue
        ErrorDialog::Dialog::Surely([code] { ErrorDialog::Dialog::Create(code); });
    }
    void CloseAllDialogs() override {
        if (auto* const host = UiHost::Find()) host->Dialogs().dialogAllClear();
    }

    void Write(Log kind, std::string_view text) override {
        logValues.Refresh();
        switch (kind) {
            case Log::LastTrace:
                return LocalLog::AccumulateLastTraceLog(text);
            case Log::KeepAlive:
                return LocalLog::AddRidizurLog(text);
            default:
                return LocalLog::AccumulateTraceLog(text);
        }
    }
    void ClearConnectionLogs() override {
        LocalLog::InitRidizurLog();
        LocalLog::InitDisconnectLog();
    }
    void MarkKeepAliveMissing() override { LocalLog::_isSendRidizurLog = true; }
    void SubmitLastTrace() override { LocalLog::SubmitAccumulateLastTraceLog(); }
    void AddRoomCreateLog() override { LocalLog::AccumulateTraceLogAddRoomCreateLog(); }
    void OnBattleReported(RESULT_CODE judged) override {
        using enum RESULT_CODE;
        if (judged == NoContest) return SendLastTraceLog({});
        // For timeouts and disconnects, the home screen sends the log.
        for (auto const left :
             {Invalid, DisconnectWin, DisconnectLose, TurnendWin, TurnendLose, TurnstartWin, TurnstartLose})
            if (judged == left) return;
        TaskManager::NotMyPageSend();
    }
};

struct RequestsHost : INetworkHost {
    void ShowRejectLogin() override {
        if (OnRejectLogin) OnRejectLogin();
    }
    bool IsNormalNetworkBattle() override { return Agent() && Agent()->IsNormalNetworkBattle(); }
    void DeleteRecoveryFile() override { IRecoveryRecords::Current().DeleteRecoveryFile(); }
};
}  // namespace

void InstallRealTimeGame() {
    static RealTimeGame game;
    static RequestsHost requests;
    RealTimeHost::Use(&game);
    INetworkHost::Use(&requests);
    LocalLog::SetSource([] {
        std::lock_guard hold(logValues.lock);
        return logValues.latest;
    });
    LocalLog::SetNetworkLogger([](const std::string& text) {
        if (auto* const agent = Agent()) agent->NetworkLogger->LogInfo(text);
    });
    static const engine::TemplateRow templates[] = {
        {"TurnBase/_TurnBaseManager", &engine::TypeOf<RealTimeNetworkBattleAgent>()},
        {"TurnBase/_AINetworkBaseManager", &engine::TypeOf<RealTimeAINetworkBattleAgent>()},
    };
    engine::AddTemplateRows(templates);
}
}  // namespace quivel
