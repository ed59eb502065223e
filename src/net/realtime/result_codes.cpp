// The part of the agent that handles status codes and maintenance, and reports the result to the game server.
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
using engine::Json;
using Code = ReceiveNodeResultCode;

// The game server decides how the battle has ended.
static void AskForResult(const RealTimeNetworkAgent& agent, JUDGE_RESULT_STATUS reason) {
    // The connection stays open here, because the result still has to be reported over it or after
    // it.
    if (agent.battle)
        agent.battle->SendJudgeResult(reason);
    else
        agent.LastTrace("resultCode without a battle " + std::to_string(int(reason)));
}

// Acts on the code in three ways: it ignores it, asks for a result while the battle goes on, or
// closes down. Codes that break out of the switch share the ending below it, which differs between
// matchmaking and a battle.
bool RealTimeNetworkAgent::HandleingNodeResultCodeIfNeeded(const Json& message) {
    if (!message.Has("resultCode")) return false;
    int const number = message["resultCode"].ToInt();
    auto const code = Code(number);
    // A recovery counts as a battle even while its status is still below Prepared.
    bool const isMatching = CurrentMatchingStatus < MatchingStatus::Prepared && !IsRecovery;
    // Listeners are told before the object is marked for destruction. The returned true makes the
    // callers drop the message.
    auto const end = [this, number] {
        OnResultCodeError(number);
        DestroyObj(DESTROY_OBJECT_LOG::ResultCode);
        return true;
    };
    auto const stopAndEnd = [this, number, end] {
        StopNetworkBattle(false);
        host_->OpenErrorDialog(number);
        return end();
    };

    // These are about players in a room. The room decides whether the connection ends.
    if (code >= Code::FoundRemovedUserErrorSelf && code <= Code::BattleFinishTimeEnd)
        return OnResultCodeError(number), false;
    switch (code) {
        case Code::Success:
        case Code::RoomSetupLock:
            return false;
        case Code::SwapTimeoutError:
            return AskForResult(*this, JUDGE_RESULT_STATUS::SwapTimeoutError), false;
        case Code::RoomCreateError:
            host_->AddRoomCreateLog();
            return end();
        case Code::MatchingTimeOut:
            return end();
        case Code::UnmatchedError:
            if (matching) matching->StopMatchingAction();
            return stopAndEnd();
        // During matchmaking this ends without a dialog. In a battle or a recovery, the connection
        // stays open and a result is requested.
        case Code::CurrentBattleError:
            if (!isMatching) return AskForResult(*this, JUDGE_RESULT_STATUS::RecoveryError), false;
            return end();
        case Code::RedisReplyError:
            // Without a battle there is nothing to call off, so the code is ignored.
            if (!battle) return false;
            battle->NodeErrorToNocontest();
            break;
        case Code::Different_UUID:
        case Code::UnexpectedPhaseError:
            // Ridizur also looks at this flag and stops reading an answer once it is set.
            IsExistTitleReturnError = true;
            break;
        case Code::WatchError:
            break;
        default:
            return stopAndEnd();
    }
    if (isMatching) {
        host_->OpenErrorDialog(number);
        return end();
    }
    StopNetworkBattle(false);
    // After RedisReplyError the battle has already been told through NodeErrorToNocontest, so no
    // error dialog is opened as well.
    if (code != Code::RedisReplyError) host_->OpenErrorDialog(number);
    DestroyObj(DESTROY_OBJECT_LOG::NodeError);
    // The caller goes on with this message although the connection is closed. That works because
    // the object lives until the end of the frame.
    return false;
}

// For codes that arrive outside a normal message. During matchmaking it only opens a dialog, and
// the connection is left alone; in a battle it closes down. Unlike the function above, it doesn't
// raise OnResultCodeError.
void RealTimeNetworkAgent::HandleResultCode(int errorCode, bool isMatching) {
    auto const code = Code(errorCode);
    // Returns before the connection is closed and before any dialog.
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
    // During matchmaking nothing is shown here.
    if (CurrentMatchingStatus >= MatchingStatus::Prepared) host_->OpenErrorDialog(ERROR_MAINTENANCE);
}

// ---- the result

void RealTimeNetworkAgent::FinishBattleTask(BattleLink* of) {
    if (_failedRecoveryToNotSendFinishTask) return LastTrace("Finsish BattleTask Error");
    if (CurrentMatchingStatus == MatchingStatus::Disconnected) return LastTrace("FinishBattleTask Disconnected");
    StopNetworkBattle(true);
    // Taking the function out ensures that a result is sent only once: a second call finds it
    // empty and stops at the next line. Matchmaking has to set it again for the next battle.
    auto const send = std::exchange(FinishTaskBase, {});
    if (!send) return LastTrace("FinishBattleTask None");
    // Set before sending, because the answer could arrive during the call, and FinishResultSuccses
    // clears it.
    isReporting_ = true;
    // The answer may come after the agent has been destroyed, and is then ignored.
    send(of, [self = engine::Ref<RealTimeNetworkAgent>(this)](int result) {
        if (self) self->FinishResultSuccses(result);
    });
}
void RealTimeNetworkAgent::FinishResultSuccses(int result) {
    if (!isAgainstComputer) LastTrace("FinishResultSuccses" + std::to_string(result));
    // A second answer would play the ending twice, so only the first one counts.
    if (std::exchange(_isFinishResultSuccses, true)) return;
    isReporting_ = false;
    if (battle && !isAgainstComputer) battle->OnReported();
    host_->CloseAllDialogs();
    if (!isAgainstComputer) {
        auto const judged = battle ? battle->JudgeResult() : RESULT_CODE::NotFinish;
        // The second part is a range, so it depends on the order of RESULT_CODE: each value from
        // DisconnectWin to TurnstartLose counts as special.
        bool const isSpecial = judged == RESULT_CODE::RetireWin || judged == RESULT_CODE::RetireLose ||
                               (judged >= RESULT_CODE::DisconnectWin && judged <= RESULT_CODE::TurnstartLose);
        if (battle) battle->PlayFinish(result, isSpecial);
        host_->OnBattleReported(judged);
        std::string resent;
        // The list is emptied while it is read, so these lines are logged once.
        for (auto& line : std::exchange(_trySerializeList, {})) resent += line + "\n";
        if (!resent.empty()) host_->Write(Log::Trace, resent);
    } else if (battle) {
        battle->PlayFinish(result, false);
    }
    DestroyObj(DESTROY_OBJECT_LOG::BattleResult);
}
}  // namespace quivel
