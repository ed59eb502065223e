/*
 * Connects the battle's turn and action events to the player's controls and to the views of both
 * sides. Handlers run as soon as the rules raise an event. What must keep step with the animations
 * is returned as an effect and happens later, when the queue reaches it. The touch lock shows
 * this: it is taken immediately at the start of the turn, and released by the effect that follows
 * the draw, or at the latest by EndTurn. Follow() must run once per battle, before the first turn,
 * since a second call would subscribe a second set of handlers.
 */
#include "battle/show/local_player.h"

#include "battle/flow/battle_flow.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/show/battle_manager_base.h"

namespace battle {
BattlePlayerBase& LocalPlayer::Side(bool isPlayer) const { return manager_.GetBattle().GetBattlePlayer(isPlayer); }
IBattlePlayerView& LocalPlayer::View(bool isPlayer) const { return manager_.BattleView(Side(isPlayer)); }
bool LocalPlayer::HasNothingLeftToDo() const { return !Side().CheckPlayableCards() && !Side().CheckAttackableCards(); }

void LocalPlayer::PlayerActive() {
    auto const& battle = manager_.GetBattle();
    IsTurnStartEffectNotFinished = false;
    View().EnableMenu();
    // Someone who only watches gets no countdown, just the button in the state that fits the
    // current turn.
    if (battle.IsWatchBattle)
        View().ShowTurnEndButton(Side().IsSelfTurn);
    else
        View().StartTurnEndCountdown();
    if (_canNotTouchCardVfx) _canNotTouchCardVfx->End();
    // Must be emptied after End(), because the next start of a turn creates a lock only if none is
    // held.
    _canNotTouchCardVfx.reset();
}

void LocalPlayer::Follow() {
    FollowTurns();
    FollowActions();
}
void LocalPlayer::FollowTurns() {
    auto& events = manager_.events.player;
    auto &player = Side(), &enemy = Side(false);
    events.OnTurnStartStart.On(player, [this](auto&) {
        if (manager_.GetBattle().IsRecovery) {  // nothing is shown, so no effect would end the lock
            View().EnableMenu();
            _isPlayerActive = true;
            return;
        }
        // A lock that is still held is kept, so there is at most one.
        if (!_canNotTouchCardVfx) _canNotTouchCardVfx.emplace(manager_);
        View().ResetEmotionPlayCount();
    });
    events.OnTurnStartAfterDraw.On(player, [this](auto&) {
        // Read while the rules run and captured by value, because the effect may play much later.
        // If the battle is over, only the menu is enabled and the player doesn't become active.
        bool const isOver = manager_.GetBattle().IsBattleEnd();
        return InstantVfx::Create([this, isOver] {
            if (isOver) return View().EnableMenu();
            PlayerActive();
            OnPlayerActive();
            // Set last, so listeners of OnPlayerActive still see IsPlayerActive() as false.
            _isPlayerActive = true;
        });
    });
    events.OnTurnStartAfterDraw.On(enemy, [this](auto&) {
        return InstantVfx::Create([this] {
            IsTurnStartEffectNotFinished = false;
            View().EnableMenu();
            View().ShowTurnEndButton(Side().IsSelfTurn);
        });
    });
    events.OnTurnStartFinish.On(player, [this](auto&) {
        Sequence all = View().UpdateInPlayBattleCardIconLabel();
        all.Add(InstantVfx::Create([this] { View().UpdateTurnEndPulseEffect(); }));
        Parallel scripted;
        // The handlers are taken out before they are raised. Each therefore runs once, and one
        // that subscribes again while running is kept for the next turn.
        for (auto& step : std::exchange(OnAfterPlayerTurnStart, {})()) scripted.Add(std::move(step));
        all.Add(std::move(scripted));
        return Vfx(std::move(all));
    });
    events.OnTurnStartFinish.On(enemy, [this](auto&) {
        Sequence all = View(false).UpdateInPlayBattleCardIconLabel();
        if (!manager_.IsAdminWatch()) all.Add(View(false).CreateThinkingVfx());
        return Vfx(std::move(all));
    });

    events.OnTurnEndStart.On(player, [this](auto&) {
        // If time ran out and no effects are running, the hand can be rearranged right away.
        // Otherwise isRearranged_ stays false and EndTurn does it through the queue. The flag is
        // set on each of the player's turn ends, so no old value carries over.
        isRearranged_ = IsTimeOverTurnEndProcessing && manager_.VfxMgr->IsEnd();
        if (isRearranged_) View().RearrangeHand(0.4f);
        View().HideTurnEndPulseEffect();
        _isPlayerActive = false;
    });
    events.OnTurnEnd.On(enemy, [this](auto&, auto&) { return View(false).HideThinkingVfx(); });
    // Subscribed without a side, so it runs for both, and EndTurn tells them apart.
    events.OnTurnEndFinish.On([this](auto& side) { return EndTurn(side.IsPlayer); });
}
Vfx LocalPlayer::EndTurn(bool isPlayer) {
    Sequence all = View(isPlayer).UpdateInPlayBattleCardIconLabel();
    all.Add(InstantVfx::Create([this, isPlayer] { UnfocusEmptyHand(isPlayer); }));
    if (!isPlayer) return all;
    // Also covers a turn that ends before the effect after the draw has called PlayerActive().
    _canNotTouchCardVfx.reset();
    for (auto& card : Side().HandCardList) View().HideCanPlayEffect(card);
    // Decided now, since isRearranged_ may change before the effect plays.
    // IsTimeOverTurnEndProcessing is cleared only inside the effect, so it stays true until the
    // queue gets there.
    bool const isLate = IsTimeOverTurnEndProcessing && !isRearranged_;
    all.Add(InstantVfx::Create([this, isLate] {
        if (!manager_.GetBattle().IsWatchBattle) View().ShowTurnEndButton(Side().IsSelfTurn);
        if (isLate) View().RearrangeHand(0.4f);
        IsTimeOverTurnEndProcessing = false;
    }));
    return all;
}

void LocalPlayer::FollowActions() {
    auto& events = manager_.events.action;
    events.OnBeforePlayCard.On(
        [this](auto&, auto& played, auto&) { View(played.IsPlayer()).RemoveCardFromView(played, 0.3f); });
    manager_.events.player.OnAddPlayCardAfterEvent.On(Side(), [this](auto&) { UnfocusEmptyHand(true); });
    // The trailing parameter pack lets one handler serve events with different arguments. The icon
    // labels updated are those of the player's side, whoever acted.
    auto const acted = [this](BattleCardBase& card, auto&...) {
        if (card.IsPlayer()) View().UpdateTurnEndPulseEffect();
        return View().UpdateInPlayBattleCardIconLabel();
    };
    events.OnAfterPlayCard.On([this](auto&) { return View().UpdateInPlayBattleCardIconLabel(); });
    events.OnAfterEvolution.On(acted);
    events.OnAfterFusion.On(acted);
    events.OnAfterAttack.On([this, acted](auto& attacker, auto&, bool) {
        // Comes before acted(), so the pulse of the end-turn button is refreshed after the hand.
        if (attacker.IsPlayer()) UpdateHandCardsPlayability(Side());
        return acted(attacker);
    });
}
// Checks the hand at the moment of the call. From EndTurn that is when the effect plays, so cards
// added in the meantime count.
void LocalPlayer::UnfocusEmptyHand(bool isPlayer) {
    if (Side(isPlayer).HandCardList.Empty()) manager_.PlayNow(View(isPlayer).HandUnfocus());
}
}  // namespace battle
