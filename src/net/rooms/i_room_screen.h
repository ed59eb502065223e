// What a room's session needs from its screen. There is no screen while connecting and during a battle.
#pragma once
#include <functional>
#include <string>

#include "game/ui/view_scene.h"

namespace quivel {
class DialogBase;
struct WatchedBattle;  // net/requests/rooms/watch_tasks.h
}  // namespace quivel
namespace quivel::RoomMatch {
struct IRoomScreen {
    virtual ~IRoomScreen() = default;
    virtual bool IsInitializeDone() const { return true; }
    virtual bool IsRoomReadyComplete() const { return false; }  // the battle starts; only stamps are sent and received
    // the screen is loading something, so messages must wait
    virtual bool IsNeedStopNodeReceive() const { return false; }
    virtual bool IsReceiveExitRoom() const { return false; }  // the other player has closed the room
    // the room closes, because nobody has started a battle in time
    virtual bool IsTimeoutRelease() const { return false; }
    virtual bool IsExistOppo() const { return false; }
    virtual void RefreshEnableFirstTurnChange() {}
    virtual void SetPlayerAliveCheckDisp(bool) {}
    virtual void SetOpponentAliveCheckDisp(bool) {}
    virtual void DisconnectForceExitRoom() {}  // the player's connection was lost for too long
    // the server has refused leave, kick or release, so touches are enabled again
    virtual void ExitFailuredErrorDialog() {}
    virtual void WatchBattle(const WatchedBattle&) {}  // the server allows the spectator to watch this battle
    virtual void OnNoBattleWatched() {}                // the battle ended before it could be opened
    // the room has ended: shows the text and opens this screen
    virtual void LeaveTo(ViewScene, std::string_view title, std::string_view text) = 0;
    // The gathering has ended the room for this player. Like LeaveTo, but the server is told that the player leaves.
    virtual void LeaveGathering(ViewScene, std::string_view title, std::string_view text) = 0;
};
}  // namespace quivel::RoomMatch
