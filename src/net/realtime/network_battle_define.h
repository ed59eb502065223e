// The vocabulary of the battle server's protocol. The names here are those in the messages.
#pragma once
#include <algorithm>
#include <array>
#include <optional>
#include <string_view>

namespace quivel {
namespace detail {
template <std::size_t Count>
constexpr std::array<std::string_view, Count> SplitWords(std::string_view text) {
    std::array<std::string_view, Count> words;
    for (auto& word : words) {
        auto const end = std::min(text.find(','), text.size());
        word = text.substr(0, end);
        text.remove_prefix(std::min(end + 2, text.size()));
    }
    return words;
}
}  // namespace detail

// Defines an enumeration from 0 on, and the table of its names.
#define QUIVEL_NETWORK_WORDS(Type, Names, Last, ...) \
    enum class Type : int { __VA_ARGS__ };           \
    inline constexpr auto Names = detail::SplitWords<std::size_t(Type::Last) + 1>(#__VA_ARGS__);

// Types of messages.
QUIVEL_NETWORK_WORDS(NetworkBattleURI, NetworkURINames, Watch, None, Resume, Retry, InitNetwork, InitBattle,
                     InitRoomBattle, Matched, Loaded, Deal, Swap, Ready, TurnStart, TurnEndActions, TurnEnd,
                     TurnEndFinal, PlayActions, BattleStart, BattleFinish, ChatStamp, Ridizur, Echo, Retire,
                     OppoDisconnect, End, Judge, Touch, SelectSkill, SelectObject, SlideObject, TurnEndReady,
                     RecoveryStart, RecoveryEnd, JudgeResult, Maintenance, ReplayFinish, Kill, Watch)

// Members of messages and of the cards in them.
QUIVEL_NETWORK_WORDS(NetworkParameter, NetworkParameterNames, hasGuard, playIdx, idx, idxList, isSelf, type, targetIdx,
                     skillIndex, selectSkillIndex, targetList, from, to, cardId, cost, is_open, addAtk, setAtk, addLife,
                     setLife, clan, tribe, knownList, oppoTargetList, stamp, chatStamp, key, skill, activate, log,
                     endType, result, targetUri, uList, keyAction, skillKeyCardIdx, skillKeyCardId, skillIdx,
                     skillCount, skillTarget, count, param, attachTarget, isFlood, highlander, spellboost,
                     addChantCount, setChantCount, callCount, troupeflare, aeroLance, randomTargetIdx, idxChangeSeed,
                     oppoIdxChangeSeed, spin, resultCode, isWin, errorType, pos, self, oppo, battleStartDate, time,
                     cards, touch, value, vid, finishData, fusion, isInvoke, notBuff, hasGuard)
#undef QUIVEL_NETWORK_WORDS

constexpr std::string_view ToText(NetworkBattleURI uri) { return NetworkURINames[std::size_t(uri)]; }
constexpr std::string_view ToText(NetworkParameter key) { return NetworkParameterNames[std::size_t(key)]; }
// None for an unknown word. Case matters.
constexpr std::optional<NetworkBattleURI> FindURI(std::string_view text) {
    auto const at = std::find(NetworkURINames.begin(), NetworkURINames.end(), text);
    return at == NetworkURINames.end() ? std::nullopt : std::optional(NetworkBattleURI(at - NetworkURINames.begin()));
}
constexpr std::optional<NetworkParameter> FindParameter(std::string_view text) {
    auto const at = std::find(NetworkParameterNames.begin(), NetworkParameterNames.end(), text);
    return at == NetworkParameterNames.end() ? std::nullopt
                                             : std::optional(NetworkParameter(at - NetworkParameterNames.begin()));
}

enum class PlayActionType {
    NONE,
    ATTACK = 10,
    EVOLUTION = 20,
    EVOLUTION_SELECT,
    PLAY_HAND = 30,
    PLAY_HAND_SELECT,
    FUSION = 40
};

// Status codes that the battle server adds to any message.
enum class ReceiveNodeResultCode {
    None,
    Success,
    Different_UUID = 30001,
    RedisReplyError,
    UnexistUserinfoError,
    RoomStatusInfoError = 30101,
    RoomCreateError,
    RoomEntryError,
    RoomKickError,
    RoomLeaveError,
    RoomReleaseError,
    RoomForceReleaseError,
    RoomReenterError,
    RoomBattleReadeError,
    RoomTournamentDeckError,
    RoomTournamentError,
    RoomSetupLock,
    MatchingTimeOut = 30201,
    UnmatchedError = 30211,
    CurrentBattleError,
    UnexpectedPhaseError,
    WatchError = 30302,
    SwapTimeoutError = 31001,
    FoundRemovedUserErrorSelf = 32101,
    FoundRemovedUserErrorOppo,
    FoundRemovedUserErrorWatcher,
    RoomTimeEndError,
    WatcherInRemovedOwnerRoomError,
    RoomTornamentOwnTimeEndError,
    RoomTornamentOppoTimeEndError,
    BattleFinishTimeEnd
};

// Why a device asks for a result (the member "log" of JudgeResult).
enum class JUDGE_RESULT_STATUS {
    BattleFinishToJudge = 100,
    RecoveryBattleFinishToJudge = 110,
    RetrySend = 200,
    FailedToRetryJudgeResult,
    OppoDisconnectVictory = 300,
    DisconnectLose,
    ServerSendDisconnectCheck,
    OpponentNotTurnStartVictory = 400,
    TurnStartLose,
    OpponentNotTurnEndVictory = 500,
    TurnEndLose,
    OppoNotMulliganVictory = 600,
    MulliganLose,
    BattleStopToJudgeResult = 700,
    ReceiveRetire = 800,
    ReplayRetireDiff,
    ReceiveConsistencyLose = 900,
    Invalid,
    WatchJudgeResult = 1000,
    RecoveryError = 1100,
    SwapTimeoutError = 1200,
    Debug = 9999
};

// How a battle has ended (the member "result").
enum class RESULT_CODE {
    NotFinish,
    NoContest,
    Invalid,
    LifeWin = 101,
    LifeLose,
    DeckoutWin,
    DeckoutLose,
    RetireWin,
    RetireLose,
    SpecialWin,
    SpecialLose,
    DisconnectWin = 201,
    DisconnectLose,
    FirstcardWin,
    FirstcardLose,
    TurnendWin,
    TurnendLose,
    TurnstartWin,
    TurnstartLose,
    MaxTurnLose = 210,
    Error = 999
};
enum class JudgeEndType { JUDGE = 1, VALIDATE, FIRSTCARD };

// ---- hand channel: what a player touches and points at
enum class HAND_URI_TYPE {
    TOUCH_URI = 1,
    SELECT_SKILL_URI,
    SELECT_OBJECT_URI,
    TURN_END_READY_URI,
    SLIDE_OBJECT_URI,
    HAND_NODE_ERROR = 99
};
enum class SELECT_SKILL_OPERATION {
    StartSelect,
    SelectCard,
    CancelSelect,
    StartChoiceSelect,
    SelectChoiceCard,
    CancelChoiceSelect,
    CompleteChoiceSelect,
    CompleteSelect,
    StartFusionSelect,
    SelectFusionIngredient,
    CompleteFusionSelect
};
enum class SELECT_OBJECT_TARGET_TYPE { Deselect, Select };
enum class SLIDE_OBJECT_TYPE { Cancel, Attack, Evolve };
}  // namespace quivel
