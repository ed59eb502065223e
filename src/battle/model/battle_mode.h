// Which kind of battle comes or runs. Whoever prepares one sets it, in the game and in the battle itself; its end takes
// it back.
#pragma once

namespace battle {
struct BattleMode {
    bool IsNetworkBattle = false;  // against the battle server
    bool IsWatchBattle = false;    // others play, the player looks on
    bool IsReplayBattle = false;   // of a battle that is over
    bool IsNewReplayBattle =
        false;                 // what was recorded holds; an old record only names the moves, the rules do the rest
    bool IsAINetwork = false;  // matched like any other, but the opponent is the computer on this device
    bool IsPuzzleQuest = false;
    bool IsAdmin = false, HasAuthAdmin = false;  // a watcher who may see both hands

    bool IsAdminWatch() const { return IsWatchBattle && (IsAdmin || HasAuthAdmin); }
    // Whether one side's skills follow what the server has sent, instead of being decided here.
    bool IsUseUnapprovedList(bool isPlayer) const {
        if (IsReplayBattle && isPlayer) return false;
        if (IsWatchBattle) return true;
        return !isPlayer && IsNetworkBattle && !IsAINetwork;
    }
};
}  // namespace battle
