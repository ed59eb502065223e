// The program's own diary, sent to the game server now and then: five small text files and a few records in memory.
// Nothing here ever fails for its callers, and any thread may write.
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
// What lines tell of the running battle and its connection. Filled by the game.
struct LocalLogSource {
    bool hasAgent = false;  // a real-time connection exists
    std::int64_t battleId = -1, viewerId = 0;
    std::string socketId;
};

class LocalLog {
public:
    enum TRACELOG_TYPE { TRACE_ALL_LOG, TRACE_LOG, TRACE_LAST_LOG, TRACE_INQUIRY_LOG };
    static constexpr std::string_view TRACELOG_KEY = "TraceLog", TRACE_SETTING_LOG_KEY = "TraceSettingLog",
                                      TRACELASTLOG_KEY1 = "LastTraceLog1", TRACELASTLOG_KEY2 = "LastTraceLog2",
                                      TRACE_INQUIRY_LOG_KEY = "TraceInquiryLog",
                                      BATTLE_SETTING_INFO_TOP = "BattleSetting:";
    static void SetSource(std::function<LocalLogSource()>);          // called on the writing thread
    static void SetSceneName(std::string_view);                      // the current screen
    static void SetNetworkLogger(std::function<void(std::string)>);  // the connection's own records

    // ---- lines that stay. The files come into being with the first read; until then lines are dropped.
    static void AccumulateTraceLog(std::string_view log);
    static void AccumulateSettingLog();  // how the player has set battles
    static void AccumulateTraceInquiryLog(std::string_view log);

    // ---- the steps of the last two turns
    static void AccumulateLastTraceLog(std::string_view log);
    static void SubmitAccumulateLastTraceLog();  // once a frame
    static void SetLastTraceLogTurn(int turn);
    static void RecordMemoryOnLastTurnLog();

    // ---- the connection
    static void AddRidizurLog(std::string_view log);
    static void InitRidizurLog();
    static void SetDisconnectLog(std::string_view log);  // the first one counts
    static void InitDisconnectLog();
    static bool _isSendRidizurLog;

    // ---- how a room came into being
    static void InitRoomCreateLog();
    static void AddRoomCreateLog(std::string_view log);
    static void AccumulateTraceLogAddRoomCreateLog();

    // ---- assets that could not be loaded
    static void RecordResouseLoadError(int errorFlag);
    static bool ExistResourceLoadErrorInNetWorkBattle();
    static void RecordTurnEndIfLoadErrorOccured();
    static void RecordFreezeLogIfLoadErrorOccured();

    static void ClearTraceLog();
    static void ClearLastLogKey();
    static void ClearAllLog();

    // ---- for whoever sends them
    struct Content {
        std::string trace, setting, lastTurns, inquiry;  // the older turn first
        std::string failures, ridizur, disconnect;
        std::string turnFiles[2];  // what lastTurns was made of
    };
    static Content Read(TRACELOG_TYPE);
    static void Remove(TRACELOG_TYPE, const Content&);  // what was sent; lines written meanwhile stay

    static void Restart();  // as after a new start of the program
};

// Errors of the program's log go into the trace log; one that repeats itself without pause, once a second.
struct ExceptionHandler {
    enum class LogType { Error, Assert, Warning, Log, Exception };
    static constexpr std::int64_t SAME_LOG_INTERVAL_TICKS = 10000000;  // of 100 ns
    static void Init();
    static void LogCallbackHandler(std::string_view condition, std::string_view stackTrace, LogType type);
};
}  // namespace quivel
