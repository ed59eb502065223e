#include "trace_log.h"

#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "net/account/certification.h"
#include "net/engine/network_manager.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/account/user_tasks.h"

namespace quivel {
// The log as one line, with the player's id.
static std::string GetShapedLog(std::string_view log) {
    std::string line = "ID:" + std::to_string(Certification::ViewerId()) + " {\\n";
    for (char const c : log)
        if (c == '\n')
            line += "&&";
        else if (c != '\r')
            line += c;
    return line + " \\n}";
}
static bool IsLogNullOrEmpty(std::string_view log) { return log.find_first_not_of("\r\n") == log.npos; }

// The server refuses logs before the sign-in, so they wait until then.
static bool IsSignedIn() { return Certification::IsDoneGameStartCheck() && Certification::IsExistsViewerId(); }

// Deletes the sent part of the log when the server has received it.
static void Send(TaskPtr task, LocalLog::TRACELOG_TYPE type, LocalLog::Content content, bool showLoadingIcon,
                 std::function<void()> onSended) {
    auto ended = [onSended](auto) {
        if (onSended) onSended();
    };
    auto sent = [type, content = std::move(content), ended](auto result) {
        LocalLog::Remove(type, content);
        ended(result);
    };
    NetworkManager::Current()->StartRoutine(
        NetworkManager::Connect(std::move(task), sent, ended, {}, {.showLoadingIcon = showLoadingIcon}));
}

void SendClientInfoTraceLog(std::function<void()> onSended) {
    auto content = LocalLog::Read(LocalLog::TRACE_LOG);
    std::string const trace = content.trace + content.failures;
    if (!NetworkManager::Current() || !IsSignedIn() || (IsLogNullOrEmpty(trace) && IsLogNullOrEmpty(content.setting))) {
        if (onSended) onSended();
        return;
    }
    auto task = SendTraceLogTask(GetShapedLog(trace), GetShapedLog(content.setting));
    Send(std::move(task), LocalLog::TRACE_LOG, std::move(content), false, std::move(onSended));
}

void SendLastTraceLog(std::function<void()> onSended) {
    auto content = LocalLog::Read(LocalLog::TRACE_LAST_LOG);
    std::string log = content.lastTurns;
    if (NetworkManager::Current() && IsSignedIn()) {  // connection logs are only sent once
        if (LocalLog::_isSendRidizurLog) {
            log += "\nRidizurLog:==================\n" + content.ridizur;
            LocalLog::InitRidizurLog();
        }
        if (!content.disconnect.empty()) {
            log += "\nDisconnectLog:==================\n" + content.disconnect;
            LocalLog::InitDisconnectLog();
        }
        if (!IsLogNullOrEmpty(log))
            return Send(SendLastTraceLogTask(GetShapedLog(log)), LocalLog::TRACE_LAST_LOG, std::move(content), false,
                        std::move(onSended));
    }
    if (onSended) onSended();
}

void SendAllClientTraceLog(std::function<void()> onSended) {
    if (!NetworkManager::Current() || !IsSignedIn()) {
        if (onSended) onSended();
        return;
    }
    auto content = LocalLog::Read(LocalLog::TRACE_ALL_LOG);
    auto const* const agent = ToolboxGame::RealTimeNetworkAgent.Get();
    std::string const battle = agent ? "bId" + std::to_string(agent->GetBattleId()) + "\n" : "";
    auto task = SendAllTraceLogTask(
        GetShapedLog(content.trace + content.failures) + GetShapedLog("InquiryLog:" + content.inquiry),
        GetShapedLog(battle + content.lastTurns), GetShapedLog(content.setting));
    Send(std::move(task), LocalLog::TRACE_ALL_LOG, std::move(content), true, std::move(onSended));
}

static constexpr PlayerPrefsWrapper::IntEntry mypageSendTraceFlag{"mypageSendTraceFlag", 0};
void TaskManager::MyPageSend() { PlayerPrefsWrapper::SetValue(mypageSendTraceFlag, 1); }
void TaskManager::NotMyPageSend() { PlayerPrefsWrapper::SetValue(mypageSendTraceFlag, 0); }
bool TaskManager::IsMyPageSend() { return PlayerPrefsWrapper::GetValue(mypageSendTraceFlag) == 1; }
void TaskManager::ClearLastLogKey() {
    LocalLog::ClearLastLogKey();
    NotMyPageSend();
}
}  // namespace quivel
