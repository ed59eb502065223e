/*
 * Follows a room as a spectator, from entering it to joining its battles. EnterRoomServer fetches
 * the players and the score from the game server. After StartWatch, Update sends "InitWatch" until
 * an answer is accepted and then "Watch" at short intervals, while OnReceived hands the answers to
 * dispatch_. BeginBattle sets battleSince_, which suspends this polling until StartWatch or
 * StopWatchingBattle sets it back to -1. The times askedAt_, heardAt_ and battleSince_ control
 * when to ask, when to leave the room and when to give up on a battle.
 */
#include "net/rooms/watch/player_controller_for_watching.h"

#include "engine/core/log.h"
#include "framework/custom_preference.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/convention_decks.h"
#include "masterdata/player_records.h"
#include "net/read.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/rooms/draft_tasks.h"
#include "net/requests/rooms/watch_tasks.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
using engine::Json;
using Prefs = PlayerPrefsWrapper;

// Shares the player object of OwnCtrl, which must therefore exist before this controller is
// created.
PlayerControllerForWatching::PlayerControllerForWatching(RoomConnectController& room)
    : PlayerController(room.OwnCtrl->Target, room), dispatch_(room) {}

// ---- entering

template <class Answer, class Where>
auto PlayerControllerForWatching::Ask(const Request<Answer(Where)>& request) const {
    auto const& room = _roomConnectController;
    Where where;
    where.room_id = room.RoomID;
    // ConventionInfo must be set whenever IsConvention is true, because it is read without a
    // check.
    if (room.IsConvention) where.tournament_id = room.ConventionInfo->Id;
    return request.At(PathOf(request.type, room.OwnCtrl->Kind()), where);
}
void PlayerControllerForWatching::EnterRoomServer() {
    auto const task = Ask(OpenRoomBattleWatchTask);
    ConnectAPI(task, [this, raw = task.get()] { EnterRoomSuccess(raw->answer); });
}
void PlayerControllerForWatching::EnterRoomSuccess(const RoomBattleWatched& answer) {
    auto& room = _roomConnectController;
    // Taken over even if entering was refused. The players, server address and tournament data
    // need a result_reason of 0.
    if (answer.BattleParameterInstance) room.BattleParameterInstance = *answer.BattleParameterInstance;
    if (answer.result_reason == 0) {
        if (answer.owner_info) TakePerson(room.Own(), *answer.owner_info);
        if (answer.visitor_info) TakePerson(room.Opponent(), *answer.visitor_info);
        room.SelfSleeveIdForTwoPick = answer.OwnerSleeveIdForTwoPick;
        CustomPreference::SetNodeServerURL(answer.node_server_url);
        if (answer.Convention) {
            room.ConventionInfo = std::make_shared<const ConventionInfo>(*answer.Convention);
            room.IsEnableTurnSelect = answer.Convention->IsSelectableTurn;
        }
        if (room.BattleParameterInstance.DeckFormat != Format::None)
            Data::SetCurrentFormat(room.BattleParameterInstance.DeckFormat);
    }
    // The result is set last, so whoever waits for it finds the score of a series already loaded.
    AskForScore([&room, reason = answer.result_reason] { room.ConnectRoomResultType = reason; });
}
void PlayerControllerForWatching::AskForScore(std::function<void()> then) {
    auto& room = _roomConnectController;
    // A single game has no history to load, so then runs at once, before this method returns.
    if (!room.Rule().IsMultiDeck) return then();
    auto const task = Ask(OpenRoomBattleGetHistoryTask);
    ConnectAPI(task, [this, raw = task.get(), then = std::move(then)] {
        auto &own = _roomConnectController.Own(), &other = _roomConnectController.Opponent();
        // The ids are crossed because a ResultMap is sorted by opponent: the wins of one player
        // are found under the id of the other.
        own.MultiDeckWinClassList = ConvertResultMap(raw->answer.OwnResultMap, other.ViewerId);
        other.MultiDeckWinClassList = ConvertResultMap(raw->answer.OppoResultMap, own.ViewerId);
        then();
    });
}

// ---- polling

void PlayerControllerForWatching::StartWatch() {
    auto& room = _roomConnectController;
    // Must be read before battleSince_ is reset below, as it tells a return from a battle from a
    // first start.
    bool const isBack = battleSince_ >= 0;
    // Lies one full timeout before zero, so the first Update asks without waiting.
    askedAt_ = -INIT_WATCH_TIME_OUT;
    heardAt_ = RealTimeHost::Current().Now();
    battleSince_ = -1;
    IsReceivedInitWatch = false;
    if (isBack) dispatch_.OnBattleLeft();
    if (!room.NetworkAgent) return room.Screen->DisconnectForceExitRoom();
    following_ = room.NetworkAgent->OnReceivedEvent.Follow([this](const Json& message) { OnReceived(message); });
    if (!isBack) Data::RoomTwoPickMultiDeckInfo.Reset();  // it belongs to another room
    // On the way back from a battle the draft is cleared only in a series. A single game keeps it.
    if (room.IsTwoPick() && (!isBack || room.Rule().IsMultiDeck)) TwoPickData().Reset(room.Own());
    if (isBack) ShowScore();
}
void PlayerControllerForWatching::ShowScore() {
    // The event waits for the new win lists, so its handlers don't read the old score.
    AskForScore([&room = _roomConnectController] { room.Own().EventHolder.OnSelectDeckClose(); });
}
void PlayerControllerForWatching::Update() {
    auto& room = _roomConnectController;
    if (!room.Screen || !room.Screen->IsInitializeDone()) return;
    double const now = RealTimeHost::Current().Now();
    if (battleSince_ >= 0) {
        // Moves the start along while a request is running, so the 30 seconds count from its end.
        if (IsConnectingAPI()) battleSince_ = now;  // waiting for the server's permission, or for the player to retry
        if (now - battleSince_ >= LOADING_TIMER) StopWatchingBattle();
        return;
    }
    // Tested before asking again. If nothing is heard, "InitWatch" goes out at about 0 and 15
    // seconds, and at 30 the spectator leaves instead of asking a third time.
    if (now - heardAt_ >= ROOM_TIME_OUT) return room.Screen->DisconnectForceExitRoom();
    if (now - askedAt_ < (IsReceivedInitWatch ? WATCH_INTERVAL : INIT_WATCH_TIME_OUT)) return;
    askedAt_ = now;
    if (!IsReceivedInitWatch)
        return Emit("InitWatch",
                    Saying({{"excludedFieldList",
                             Prefs::CreateServerSendStageOffList(PlayerRecords::Current().OpenBattleFieldIdList)},
                            {"isSimpleField", Prefs::GetValue(Prefs::SIMPLE_STAGE)}}),
                    true);
    Emit("Watch",
         Saying({{"users", Json::Array{room.Own().ViewerId, room.Opponent().ViewerId}}, {"wSeq", dispatch_.SeqenceNo}}),
         false);
}
void PlayerControllerForWatching::Emit(std::string_view uri, Json said, bool isGetableAck) {
    _roomConnectController.NetworkAgent->EmitMsgPack(uri, RealTimeNetworkAgent::EmitCategory::watch, std::move(said),
                                                     {.isGetableAck = isGetableAck, .isStockData = false});
}
void PlayerControllerForWatching::OnReceived(const Json& received) {
    auto& room = _roomConnectController;
    auto const uri = received.Get("uri", "");
    // Comes before the check of the screen, so decks are taken even if there is none.
    if (uri == "GetDeck") return TakeDecks(received);
    bool const isInit = uri == "InitWatch";
    if (!room.Screen || (!isInit && uri != "Watch")) return;
    if (battleSince_ >= 0) {  // the battle ended before the spectator arrived
        if (received.Has("isOver")) StopWatchingBattle();
        return;
    }
    if (dispatch_.IsClosed(received)) return room.Screen->LeaveTo(ViewScene::MyPage, "Common_0021", "RoomBattle_0026");
    if (!isInit && !received.Has("roomInfo")) return;  // a late message of a battle
    // Set after the filters above, so late battle messages don't postpone the room's timeout.
    heardAt_ = RealTimeHost::Current().Now();
    auto const wins = [&room] { return std::pair(room.Own().WinCount, room.Opponent().WinCount); };
    // Has to be taken before ParseWinCount changes the counts that are compared below.
    auto const before = wins();
    try {
        ParseWinCount(received);
        ParseTurnSelect(received);
        isInit ? dispatch_.ReceivedInitWatch(received) : dispatch_.ReceivedWatch(received);
    } catch (const std::exception& error) {
        // Polling goes on after a broken message. What was read before the error stays changed.
        engine::LogWarning("an invalid message of a watched room: " + std::string(error.what()));
    }
    // The first answer is left out, since it brings the counts up to date without a game having
    // just ended.
    if (!isInit && wins() != before) ShowScore();  // a game has ended that the spectator left early
    IsReceivedInitWatch = true;
}

void PlayerControllerForWatching::EmitGetDeck(std::function<void()> then) {
    // One callback waits at a time; a second call replaces the first.
    onDecks_ = std::move(then);
    if (_roomConnectController.NetworkAgent) Emit("GetDeck", Json::EmptyObject(), true);
}
void PlayerControllerForWatching::TakeDecks(const Json& received) {
    RoomTwoPickMultiDeckInfo decks;
    for (auto& told : received["ownerList"].Items())
        decks.push_back({.cardIds = ReadNumbers(told["cardIds"]),
                         .classId = told["classId"].ToInt(),
                         .skinId = told.Get("skinId", 0),
                         .opponentClassId = told.Get("oppoClass", 0),
                         .isWin = told.Get("isWin", 0) == 1});
    Data::RoomTwoPickMultiDeckInfo.Set(std::move(decks));
    // Emptied before the call, so the callback may ask for decks again without losing its new
    // callback.
    if (auto const then = std::exchange(onDecks_, {})) then();
}

// ---- joining a battle, and returning if there is none

void PlayerControllerForWatching::BeginBattle() {
    auto& room = _roomConnectController;
    // Set before the request goes out, so Update stops polling and the next StartWatch recognises
    // the return.
    battleSince_ = RealTimeHost::Current().Now();
    dispatch_.OnBattleWatched();
    auto const task = Ask(OpenRoomDoWatchTask);
    auto const begin = [&room, raw = task.get()] {
        if (room.Screen) room.Screen->WatchBattle(raw->answer);
    };
    // Runs when the request is given up or there is no network manager; the spectator then leaves
    // the room.
    auto const failed = [&room] {
        if (room.Screen) room.Screen->DisconnectForceExitRoom();
    };
    ConnectAPI(task, begin, failed);
}
void PlayerControllerForWatching::StopWatchingBattle() {
    battleSince_ = -1;
    // Room messages weren't counted during the wait. Without a fresh time, the next Update could
    // find 30 seconds of silence and leave the room at once.
    heardAt_ = RealTimeHost::Current().Now();
    _roomConnectController.Screen->OnNoBattleWatched();
}
}  // namespace quivel::RoomMatch
