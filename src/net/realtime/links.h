// What a real-time connection asks of those around it: the program, who looks for an opponent, the battle. Each answer
// here is that of somebody who isn't there.
#pragma once
#include <string>
#include <string_view>

#include "net/realtime/network_battle_define.h"

namespace engine {
class Json;
}

namespace quivel {
class RealTimeNetworkAgent;

struct RealTimeHost {
    virtual ~RealTimeHost() = default;

    // ---- who and where
    virtual std::string ServerAddress() { return {}; }  // of the battle server, "wss://host:port"
    virtual std::string Udid() { return {}; }           // of this device
    virtual std::string SessionId() { return {}; }      // which the game's server gave to this player
    virtual std::string System() { return {}; }         // what this device runs on

    // Seconds that never go back. Limits of the game follow Now, which may run at a multiple of real time; the line
    // itself follows the other.
    virtual double Now();
    virtual double RealNow() { return RealTimeHost::Now(); }

    virtual bool IsReachable() { return true; }  // the device has a network

    // ---- the game
    virtual bool IsNetworkBattle() { return true; }  // against another player, who is no computer
    virtual bool IsWatchBattle() { return false; }
    virtual bool IsReplayBattle() { return false; }
    virtual bool IsRecoveryRunning() { return false; }  // of a broken battle
    virtual void OnCreated(RealTimeNetworkAgent&) {}    // replaces the agent before
    virtual void OnConnected() {}                       // the device may have moved to another network
    virtual void OnSocketReplaced() {}                  // because it kept breaking
    virtual void OpenErrorDialog(int /*code*/) {}       // always with a way out
    virtual void CloseAllDialogs() {}

    // ---- the diary. What messages carry never goes there.
    enum class Log {
        Trace,      // stays
        LastTrace,  // of the last turns
        KeepAlive,  // since the turn began
        Error
    };
    virtual void Write(Log, std::string_view) {}
    virtual void ClearConnectionLogs() {}          // a turn begins
    virtual void MarkKeepAliveMissing() {}         // the next diary tells of the keep-alive, too
    virtual void SubmitLastTrace() {}              // once a frame
    virtual void AddRoomCreateLog() {}             // what a room went through until it failed
    virtual void OnBattleReported(RESULT_CODE) {}  // whether the diary is to be sent

    static RealTimeHost& Current();  // of agents that are created now
    static void Use(RealTimeHost*);  // none: one that knows nothing
};

// Who looks for an opponent, until the battle stands.
struct MatchingLink {
    virtual ~MatchingLink() = default;
    virtual void UpdateMatching() {}      // once a frame
    virtual void StopMatchingAction() {}  // the server has given up on this match
};

// Takes what messages tell of the battle to come. None for a text that is no object.
struct BattleStartLink {
    virtual ~BattleStartLink() = default;
    virtual void InitializeSelfInfo() {}
    virtual int GetTurnState() { return -1; }
    virtual void SetTurnState(int) {}
    virtual void SetSelfDeck(const engine::Json& /*cards*/) {}
    // isBattleStart: the last word, as the battle begins.
    virtual void SetSelfInfo(const engine::Json*, bool /*isBattleStart*/) {}
    virtual void SetOpponentInfo(const engine::Json*, bool /*isBattleStart*/) {}
};

// The battle that runs.
struct BattleLink {
    virtual ~BattleLink() = default;
    virtual bool IsRecovering() { return false; }
    virtual bool HasEffectQueueEnded() { return true; }
    virtual bool IsWaitingForEcho() { return false; }
    virtual std::string WaitsFor() { return {}; }  // for the diary, when nothing goes on

    // isNumbered: it came in the order of the battle.
    virtual void Receive(NetworkBattleURI, bool /*isNumbered*/, const engine::Json& /*message*/) {}
    virtual void OnSent(NetworkBattleURI) {}  // the server has it
    virtual void SendJudgeResult(JUDGE_RESULT_STATUS) {}
    virtual void NodeErrorToNocontest() {}
    virtual void RestartDisconnectCheckers() {}
    virtual void StartRecoveryRecording() {}

    virtual void StopNetworkBattle() {}  // no touch, no limits, no messages any more
    virtual void CalmPlayerView() {}     // nothing more appears on the player's side
    virtual RESULT_CODE JudgeResult() { return RESULT_CODE::NotFinish; }
    virtual void OnReported() {}  // the game's server knows the result
    virtual void PlayFinish(int /*result*/, bool /*isSpecial*/) {}
};
}  // namespace quivel
