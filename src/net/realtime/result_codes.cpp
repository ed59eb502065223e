// The part of the agent that handles status codes and maintenance, and reports the result to the game server.
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
using engine::Json;
using Code = ReceiveNodeResultCode;

bool RealTimeNetworkAgent::HandleingNodeResultCodeIfNeeded(const Json& message) {
    if (!message.Has("resultCode")) return false;
    int const number = message["resultCode"].ToInt();
    auto const code = Code(number);
    bool const isMatching = CurrentMatchingStatus < MatchingStatus::Prepared && !IsRecovery;
    auto const judge = [this](JUDGE_RESULT_STATUS status) {
        if (battle)
            battle->SendJudgeResult(status);
        else
            LastTrace("resultCode without a battle " + std::to_string(int(status)));
        return false;
    };
    auto const end = [this, number](bool isStopped) {
        if (isStopped) {
            StopNetworkBattle(false);
            host_->OpenErrorDialog(number);
        }
        OnResultCodeError(number);
        DestroyObj(DESTROY_OBJECT_LOG::ResultCode);
        return true;
    };

    if (code >= Code::FoundRemovedUserErrorSelf && code <= Code::BattleFinishTimeEnd)
        return OnResultCodeError(number), false;
    switch (code) {
        case Code::Success:
        case Code::RoomSetupLock:
            return false;
        case Code::SwapTimeoutError:
            return judge(JUDGE_RESULT_STATUS::SwapTimeoutError);
        case Code::RoomCreateError:
            host_->AddRoomCreateLog();
            return end(false);
        case Code::MatchingTimeOut:
            return end(false);
        case Code::UnmatchedError:
            if (matching) matching->StopMatchingAction();
            return end(true);
        case Code::CurrentBattleError:
            if (!isMatching) return judge(JUDGE_RESULT_STATUS::RecoveryError);
            break;
        case Code::RedisReplyError:
            if (!battle) return false;
            battle->NodeErrorToNocontest();
            break;
        case Code::Different_UUID:
        case Code::UnexpectedPhaseError:
            IsExistTitleReturnError = true;
            break;
        case Code::WatchError:
            break;
        default:
            return end(true);
    }
    if (isMatching) {
        if (code != Code::CurrentBattleError) host_->OpenErrorDialog(number);
        return end(false);
    }
    StopNetworkBattle(false);
    if (code != Code::RedisReplyError) host_->OpenErrorDialog(number);
    DestroyObj(DESTROY_OBJECT_LOG::NodeError);
    return false;
}

void RealTimeNetworkAgent::HandleResultCode(int errorCode, bool isMatching) {
    auto const code = Code(errorCode);
    if (code == Code::RedisReplyError && !isMatching) {
        if (battle) battle->NodeErrorToNocontest();
        return;
    }
    if (code == Code::UnexpectedPhaseError || code == Code::Different_UUID) IsExistTitleReturnError = true;
    if (!isMatching) StopNetworkBattle(false);
    if (!isMatching || code != Code::CurrentBattleError) host_->OpenErrorDialog(errorCode);
    if (!isMatching) DestroyObj(DESTROY_OBJECT_LOG::HandleResultCode);
}

bool RealTimeNetworkAgent::CheckReceiveMaintenanceToDestroy(std::string_view uri) {
    if (uri != ToText(NetworkBattleURI::Maintenance)) return false;
    StopNetworkBattle(false);
    ShowMaintenanceError();
    DestroyObj(DESTROY_OBJECT_LOG::Maintenance);
    return true;
}
void RealTimeNetworkAgent::ShowMaintenanceError() {
    if (CurrentMatchingStatus >= MatchingStatus::Prepared) host_->OpenErrorDialog(ERROR_MAINTENANCE);
}

// ---- the result

void RealTimeNetworkAgent::FinishBattleTask(BattleLink* of) {
    if (_failedRecoveryToNotSendFinishTask) return LastTrace("Finsish BattleTask Error");
    if (CurrentMatchingStatus == MatchingStatus::Disconnected) return LastTrace("FinishBattleTask Disconnected");
    StopNetworkBattle(true);
    auto const send = std::exchange(FinishTaskBase, {});
    if (!send) return LastTrace("FinishBattleTask None");
    isReporting_ = true;
    send(of, [self = engine::Ref<RealTimeNetworkAgent>(this)](int result) {
        if (self) self->FinishResultSuccses(result);
    });
}
void RealTimeNetworkAgent::FinishResultSuccses(int result) {
    if (!isAgainstComputer) LastTrace("FinishResultSuccses" + std::to_string(result));
    if (std::exchange(_isFinishResultSuccses, true)) return;
    isReporting_ = false;
    if (battle && !isAgainstComputer) battle->OnReported();
    host_->CloseAllDialogs();
    if (!isAgainstComputer) {
        auto const judged = battle ? battle->JudgeResult() : RESULT_CODE::NotFinish;
        bool const isSpecial = judged == RESULT_CODE::RetireWin || judged == RESULT_CODE::RetireLose ||
                               (judged >= RESULT_CODE::DisconnectWin && judged <= RESULT_CODE::TurnstartLose);
        if (battle) battle->PlayFinish(result, isSpecial);
        host_->OnBattleReported(judged);
        std::string resent;
        for (auto& line : std::exchange(_trySerializeList, {})) resent += line + "\n";
        if (!resent.empty()) host_->Write(Log::Trace, resent);
    } else if (battle) {
        battle->PlayFinish(result, false);
    }
    DestroyObj(DESTROY_OBJECT_LOG::BattleResult);
}
}  // namespace quivel
