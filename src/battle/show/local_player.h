// The player of this device: when he may act, and what the screens of both sides are told while turns come and go.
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
    void Follow();        // the battle, from now on
    void PlayerActive();  // touch, menu and button are his
    bool IsPlayerActive() const { return _isPlayerActive; }
    bool HasNothingLeftToDo() const;  // his turn may end without a question

    bool IsTurnStartEffectNotFinished = false;    // his turn comes next, and has not been shown yet
    bool IsTimeOverTurnEndProcessing = false;     // the clock has ended his turn
    engine::Event<Vfx()> OnAfterPlayerTurnStart;  // at the next start of his turn; then forgotten
    engine::Event<void()> OnPlayerActive;

private:
    BattlePlayerBase& Side(bool isPlayer = true) const;
    IBattlePlayerView& View(bool isPlayer = true) const;
    void FollowTurns();
    void FollowActions();
    Vfx EndTurn(bool isPlayer);
    void UnfocusEmptyHand(bool isPlayer);

    BattleManagerBase& manager_;
    std::optional<TouchLock> _canNotTouchCardVfx;  // from the turn's start until it has been shown
    bool _isPlayerActive = false, isRearranged_ = false;
};
}  // namespace battle
