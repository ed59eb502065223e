// A spectator in a room. It regularly asks the battle server for the room's state, which changes both players, and
// follows them into their battles. Own() is the owner here, and its controller sends nothing.
// RoomWatchEventDispatch handles the answers.
#pragma once
#include "net/rooms/player_controller.h"
#include "net/rooms/watch/room_watch_event_dispatch.h"

namespace quivel {
template <class Signature>
struct Request;
struct RoomBattleWatched;
}  // namespace quivel
namespace quivel::RoomMatch {
class PlayerControllerForWatching : public PlayerController {
public:
    explicit PlayerControllerForWatching(RoomConnectController&);
    void EnterRoomServer();
    void StartWatch();  // called when the screen is ready, at first and after each battle
    void Update();      // once a frame while connected
    void BeginBattle();
    void EmitGetDeck(
        std::function<void()> then);  // asks for the owner's drafted decks of a series (Data::RoomTwoPickMultiDeckInfo)
    TwoPickWatchData& TwoPickData() { return dispatch_.TwoPickData; }  // the owner's draft

private:
    static constexpr double WATCH_INTERVAL = 2, INIT_WATCH_TIME_OUT = 15, ROOM_TIME_OUT = 30, LOADING_TIMER = 30;
    template <class Answer, class Where>
    auto Ask(const Request<Answer(Where)>&) const;
    void EnterRoomSuccess(const RoomBattleWatched&);
    void AskForScore(std::function<void()> then);
    void ShowScore();
    void Emit(std::string_view uri, engine::Json said, bool isGetableAck);
    void OnReceived(const engine::Json&);
    void TakeDecks(const engine::Json&);
    void StopWatchingBattle();
    RoomWatchEventDispatch dispatch_;
    engine::Event<void(const engine::Json&)>::Token following_;
    std::function<void()> onDecks_;
    double askedAt_ = 0, heardAt_ = 0, battleSince_ = -1;  // -1: no battle is being opened
    bool IsReceivedInitWatch = false;
};
}  // namespace quivel::RoomMatch
