// The program's own log, which is regularly sent to the game server: five small text files and some records in memory.
// Its functions never throw and work on any thread.
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
// Data about the current battle and its connection, for log lines. Set by the game.
struct LocalLogSource {
    bool hasAgent = false;  // there is a connection for battles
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
    static void SetSource(std::function<LocalLogSource()>);          // called on the thread that writes
    static void SetSceneName(std::string_view);                      // name of the current screen
    static void SetNetworkLogger(std::function<void(std::string)>);  // log of the connection

    // ---- lines in files. The first Read creates the files; earlier lines are dropped.
    static void AccumulateTraceLog(std::string_view log);
    static void AccumulateSettingLog();  // the player's settings for battles
    static void AccumulateTraceInquiryLog(std::string_view log);

    // ---- the steps of the last two turns
    static void AccumulateLastTraceLog(std::string_view log);
    static void SubmitAccumulateLastTraceLog();  // call it once a frame
    static void SetLastTraceLogTurn(int turn);
    static void RecordMemoryOnLastTurnLog();

    // ---- the connection for battles. Ridizur is the name of its keep-alive messages.
    static void AddRidizurLog(std::string_view log);
    static void InitRidizurLog();
    static void SetDisconnectLog(std::string_view log);  // only the first call counts
    static void InitDisconnectLog();
    static bool _isSendRidizurLog;  // keep-alive messages were missing, so the next report includes their log

    // ---- creation of a room
    static void InitRoomCreateLog();
    static void AddRoomCreateLog(std::string_view log);
    static void AccumulateTraceLogAddRoomCreateLog();

    // ---- assets that failed to load
    static void RecordResouseLoadError(int errorFlag);
    static bool ExistResourceLoadErrorInNetWorkBattle();
    static void RecordTurnEndIfLoadErrorOccured();
    static void RecordFreezeLogIfLoadErrorOccured();

    static void ClearTraceLog();
    static void ClearLastLogKey();
    static void ClearAllLog();

    // ---- for the code that sends the log
    struct Content {
        std::string trace, setting, lastTurns, inquiry;  // lastTurns: the older turn first
        std::string failures, ridizur, disconnect;
        std::string turnFiles[2];  // the two parts of lastTurns
    };
    static Content Read(TRACELOG_TYPE);
    static void Remove(TRACELOG_TYPE, const Content&);  // removes what was sent; newer lines stay

    static void Restart();  // simulates a restart of the program
};

// Copies errors from the program's log to the trace log. If an error repeats all the time, only once a second.
struct ExceptionHandler {
    enum class LogType { Error, Assert, Warning, Log, Exception };
    static constexpr std::int64_t SAME_LOG_INTERVAL_TICKS = 10000000;  // in units of 100 ns
    static void Init();
    static void LogCallbackHandler(std::string_view condition, std::string_view stackTrace, LogType type);
};
}  // namespace quivel
