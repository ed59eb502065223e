// The player of this client: when they can act, and what the screens of both sides show at the start and end of turns.
#pragma once
#include <optional>

#include "battle/model/battle_player_view.h"
#include "battle/show/vfx_mgr.h"
#include "engine/core/event.h"

namespace battle {
class BattleManagerBase;

class LocalPlayer {
public:
    explicit LocalPlayer(BattleManagerBase& manager) : manager_(manager) {}
    void Follow();        // subscribes to the battle's events
    void PlayerActive();  // enables touch, menu and the end-turn button
    bool IsPlayerActive() const { return _isPlayerActive; }
    bool HasNothingLeftToDo() const;  // their turn can end without confirmation

    bool IsTurnStartEffectNotFinished = false;    // until the start of their turn was shown
    bool IsTimeOverTurnEndProcessing = false;     // time ran out, so the turn is ending
    engine::Event<Vfx()> OnAfterPlayerTurnStart;  // raised at the next start of the player's turn, then cleared
    engine::Event<void()> OnPlayerActive;

private:
    BattlePlayerBase& Side(bool isPlayer = true) const;
    IBattlePlayerView& View(bool isPlayer = true) const;
    void FollowTurns();
    void FollowActions();
    Vfx EndTurn(bool isPlayer);
    void UnfocusEmptyHand(bool isPlayer);

    BattleManagerBase& manager_;
    std::optional<TouchLock> _canNotTouchCardVfx;  // from the start of the turn until it was shown
    bool _isPlayerActive = false, isRearranged_ = false;
};
}  // namespace battle
