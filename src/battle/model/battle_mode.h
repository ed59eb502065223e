// The kind of the next or current battle. The code that prepares a battle sets it, in the game and in the battle
// itself; the end of the battle resets it.
#pragma once

namespace battle {
struct BattleMode {
    bool IsNetworkBattle = false;  // online, over the battle server
    bool IsWatchBattle = false;    // the player is a spectator
    bool IsReplayBattle = false;   // a replay
    // Replays of two kinds. New recordings decide everything. Old ones only hold the moves, and the rules decide the
    // rest.
    bool IsNewReplayBattle = false;
    bool IsAINetwork = false;  // found by matchmaking, but the opponent is the AI on this device
    bool IsPuzzleQuest = false;
    bool IsAdmin = false, HasAuthAdmin = false;  // spectators who may see both hands

    bool IsAdminWatch() const { return IsWatchBattle && (IsAdmin || HasAuthAdmin); }
    // Do this side's skills follow the server's messages, instead of being decided here? The rules ask their context,
    // which has a function with the same name.
    bool IsUseUnapprovedList(bool isPlayer) const {
        if (IsReplayBattle && isPlayer) return false;
        if (IsWatchBattle) return true;
        return !isPlayer && IsNetworkBattle && !IsAINetwork;
    }
};
}  // namespace battle
