// The interfaces that a real-time connection needs: the program around it, matchmaking, and the battle. The base
// classes behave as if there was none.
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

    // ---- identity and address
    virtual std::string ServerAddress() { return {}; }  // of the battle server, like "wss://host:port"
    virtual std::string Udid() { return {}; }           // the device's id
    virtual std::string SessionId() { return {}; }      // from the game server
    virtual std::string System() { return {}; }         // name of the operating system

    // Seconds that never go back. Time limits of the game use Now, which may run faster than real time in tests. The
    // connection itself uses RealNow.
    virtual double Now();
    virtual double RealNow() { return RealTimeHost::Now(); }

    virtual bool IsReachable() { return true; }  // whether the device has a network

    // ---- the game
    virtual bool IsNetworkBattle() { return true; }  // against another player, not an AI
    virtual bool IsWatchBattle() { return false; }
    virtual bool IsReplayBattle() { return false; }
    virtual bool IsRecoveryRunning() { return false; }  // an interrupted battle is being restored
    virtual void OnCreated(RealTimeNetworkAgent&) {}    // the new agent replaces the previous one
    virtual void OnConnected() {}                       // the device may have changed its network
    virtual void OnSocketReplaced() {}                  // the connection broke too often, so it was replaced
    virtual void OpenErrorDialog(int /*code*/) {}       // the dialog always lets the player leave
    virtual void CloseAllDialogs() {}

    // ---- logging; the content of messages is never logged
    enum class Log {
        Trace,      // kept permanently
        LastTrace,  // the last turns
        KeepAlive,  // since the turn began
        Error
    };
    virtual void Write(Log, std::string_view) {}
    virtual void ClearConnectionLogs() {}          // called when a turn begins
    virtual void MarkKeepAliveMissing() {}         // the next report will include the keep-alive log
    virtual void SubmitLastTrace() {}              // called once a frame
    virtual void AddRoomCreateLog() {}             // the steps of a room until it failed
    virtual void OnBattleReported(RESULT_CODE) {}  // decides whether the log is sent

    static RealTimeHost& Current();  // used by agents that are created from now on
    static void Use(RealTimeHost*);  // none: the base class
};

// The search for an opponent, until the battle is ready.
struct MatchingLink {
    virtual ~MatchingLink() = default;
    virtual void UpdateMatching() {}      // called once a frame
    virtual void StopMatchingAction() {}  // the server has cancelled the match
};

// Receives information about the coming battle. The pointer is none if the message had no object.
struct BattleStartLink {
    virtual ~BattleStartLink() = default;
    virtual void InitializeSelfInfo() {}
    virtual int ReceivedTurnState() { return -1; }  // 0: this client's turn; -1: unknown
    virtual void SetTurnState(int) {}
    virtual void SetSelfDeck(const engine::Json& /*cards*/) {}
    // isBattleStart: the final information, sent when the battle begins.
    virtual void SetSelfInfo(const engine::Json*, bool /*isBattleStart*/) {}
    virtual void SetOpponentInfo(const engine::Json*, bool /*isBattleStart*/) {}
};

// The running battle.
struct BattleLink {
    virtual ~BattleLink() = default;
    virtual bool IsRecovering() { return false; }
    virtual bool HasEffectQueueEnded() { return true; }
    virtual bool IsWaitingForEcho() { return false; }
    virtual std::string WaitsFor() { return {}; }  // for the log, if nothing happens for too long

    // isNumbered: the message belongs to the battle's sequence.
    virtual void Receive(NetworkBattleURI, bool /*isNumbered*/, const engine::Json& /*message*/) {}
    virtual void OnSent(NetworkBattleURI) {}  // the server has received it
    virtual void SendJudgeResult(JUDGE_RESULT_STATUS) {}
    virtual void NodeErrorToNocontest() {}
    virtual void RestartDisconnectCheckers() {}
    virtual void StartRecoveryRecording() {}

    virtual void StopNetworkBattle() {}  // disables touches, time limits and messages
    virtual void CalmPlayerView() {}     // stops new effects on the player's side
    virtual RESULT_CODE JudgeResult() { return RESULT_CODE::NotFinish; }
    virtual void OnReported() {}  // the game server has received the result
    virtual void PlayFinish(int /*result*/, bool /*isSpecial*/) {}
};
}  // namespace quivel
