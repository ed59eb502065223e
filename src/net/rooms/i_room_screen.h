// What the session and its seats need of the screen that shows the room. There may be none: during the connection, and
// while a battle runs.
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
    virtual bool IsRoomReadyComplete() const { return false; }    // the battle comes: only stamps are sent and heard
    virtual bool IsNeedStopNodeReceive() const { return false; }  // it loads something: messages wait
    virtual bool IsReceiveExitRoom() const { return false; }      // the other side has ended it
    virtual bool IsTimeoutRelease() const { return false; }       // it ends because nobody has begun a battle
    virtual bool IsExistOppo() const { return false; }
    virtual void RefreshEnableFirstTurnChange() {}
    virtual void SetPlayerAliveCheckDisp(bool) {}
    virtual void SetOpponentAliveCheckDisp(bool) {}
    virtual void DisconnectForceExitRoom() {}  // the own line has been silent for too long
    virtual void ExitFailuredErrorDialog() {}  // the server has refused a leave, kick or release: free the touches
    virtual void WatchBattle(const WatchedBattle&) {}  // the server has let him in: it opens
    virtual void OnNoBattleWatched() {}                // it was over before it opened
    virtual void LeaveTo(ViewScene, std::string_view title, std::string_view text) = 0;  // it is over: told, then there
    // The gathering that the room belongs to has ended it for him. Likewise, but the server hears that he goes.
    virtual void LeaveGathering(ViewScene, std::string_view title, std::string_view text) = 0;
};
}  // namespace quivel::RoomMatch
