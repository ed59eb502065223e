// Touches on cards in play: a tap opens the details, dragging attacks.
#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/touch/card_touch_processor.h"
#include "battle/view/touch/touch_control.h"
#include "game/input_mgr.h"

namespace battle {
// ---- the finger is on a card
Vfx DetailPanelTouchProcessor::Update(float, engine::Camera&) {
    bool const isDragged = Pointer().IsOverDragDistanceInPlay();
    if (!Pointer().IsPress()) {
        isReleased_ = true;
        showDetailPanelOnEnd = !isDragged;
    } else if (!_firstTouchCard->IsPlayer()) {
        // opponent's cards: the details open on release
    } else if (!isDragged) {
        isShowingAlertPanel = false;
        HideAlert();
    } else if (TouchControl::CanInPlayCardBeDragged(*_firstTouchCard)) {
        isEnteringAttackPhase = true;
    } else if (!std::exchange(isShowingAlertPanel, true)) {
        _battleMgr.PanelMgr->ShowAlert(_firstTouchCard->IsSelfTurn()
                                           ? PanelMgr::GetCannotAttackAlertType(*_firstTouchCard)
                                           : BattleAlertType::OpponentsTurn);
    }
    return {};
}
ITouchProcessor::Next DetailPanelTouchProcessor::End() {
    auto& touch = *_battleMgr.TouchControl;
    if (isShowingAlertPanel && !_battleMgr.GetBattle().IsWatchBattle) _battleMgr.PanelMgr->HideWhenRead();
    if (touch.IsTouchCancel()) return {};
    if (showDetailPanelOnEnd) {
        Player().ShowDetailPanel(*_firstTouchCard, ShowRequest::NORMAL);
    } else if (isEnteringAttackPhase && Player().IsTouchable() && _battleMgr.LocalPlayer.IsPlayerActive()) {
        auto attack = touch.CreateAttackTargetProcessor(*_firstTouchCard);
        attackTargetSelectTouchProcessor = attack;
        return {{}, std::move(attack)};
    }
    return {};
}
void DetailPanelTouchProcessor::StopAttackTarget() {
    if (auto const attack = attackTargetSelectTouchProcessor.lock())
        if (auto* arrow = dynamic_cast<AttackTargetSelectTouchProcessor*>(attack.get())) arrow->stopAttack = true;
}
void DetailPanelTouchProcessor::HideAlert() {
    if (!_battleMgr.GetBattle().IsWatchBattle) _battleMgr.PanelMgr->Hide();
}

// ---- the arrow
Vfx AttackTargetSelectTouchProcessor::Update(float dt, engine::Camera& camera) {
    auto const& touch = *_battleMgr.TouchControl;
    if (!Player().Side().IsSelfTurn || touch.IsTouchCancel()) {
        _lastFocusedCard = {};
        stopAttack = true;
        return {};
    }
    if (_firstTouchCard->IsInplay() && TouchControl::CanInPlayCardBeDragged(*_firstTouchCard) && !Pointer().IsNone())
        Player().DragArrow(touch.TablePoint(Pointer().GetPos()));
    return CardTouchProcessorBase::Update(dt, camera);
}
ITouchProcessor::Next AttackTargetSelectTouchProcessor::End() {
    if (_battleMgr.TouchControl->IsTouchCancel()) stopAttack = true;
    Player().EnableMenu();
    return CardTouchProcessorBase::End();
}
CardList AttackTargetSelectTouchProcessor::_targetCards() const {
    return _battleMgr.GetBattle().BattleEnemy->ClassAndInPlayCardList;
}

void AttackTargetSelectTouchProcessor::OnTouchStart() {
    auto& attacker = _battleMgr.CardView(*_firstTouchCard);
    Player().DragArrowStart(attacker);
    Player().AttackSelectControl().RegisterAttackInitiator(attacker);
}
void AttackTargetSelectTouchProcessor::OnFocusTarget(Card& target) {
    auto& player = Player();
    player.ReleaseLockOnTarget();
    if (!AttackTargetSelectable(target)) return player.AttackSelectControl().RegisterAttackTarget(nullptr);
    player.LockOnAttackTarget(*_firstTouchCard, target);
    player.AttackSelectControl().RegisterAttackTarget(&_battleMgr.CardView(target));
    _battleMgr.Prediction->Attack(*_firstTouchCard, target);
}
void AttackTargetSelectTouchProcessor::OnUnfocusTarget(Card*) {
    auto& player = Player();
    if (player.m_CurrentTarget) player.ReleaseLockOnTarget();
    _battleMgr.PanelMgr->Hide();
    player.AttackSelectControl().RegisterAttackTarget(nullptr);
    _battleMgr.Prediction->Clear();
}
void AttackTargetSelectTouchProcessor::OnSelectTarget(Card& target) {
    if (stopAttack || !TouchControl::CanInPlayCardBeDragged(*_firstTouchCard)) return Cancel();
    DragToAttack(target);
    Player().DragArrowStop();
}
void AttackTargetSelectTouchProcessor::OnNotSelectTarget() {
    if (!stopAttack && !Pointer().IsNone() && !Pointer().IsOverDragDistanceInPlay())
        Player().ShowDetailPanel(*_firstTouchCard, ShowRequest::NORMAL);
    Cancel();
}
void AttackTargetSelectTouchProcessor::Cancel() {
    auto& player = Player();
    player.DragArrowStop();
    player.ReleaseLockOnTarget();
    player.AttackSelectControl().CancelAttackSelect(false);
    _battleMgr.Prediction->Clear();
}

bool AttackTargetSelectTouchProcessor::AttackTargetSelectable(Card& target) {
    if (!target.AreCanBeAttackedConditionsFulfilled() || !target.IsInplay()) return false;
    auto const alert = GetAttackAlertType(*_firstTouchCard, target);
    if (alert == BattleAlertType::None) return true;
    if (Pointer().IsPress()) _battleMgr.PanelMgr->ShowAlert(alert);
    return false;
}
void AttackTargetSelectTouchProcessor::DragToAttack(Card& target) {
    if (!AttackTargetSelectable(target) || _battleMgr.GetBattle().IsBattleEnd() || _battleMgr.IsStopOperate())
        return Cancel();
    _battleMgr.Prediction->Clear();
    Player().AttackSelectControl().CancelAttackSelect(true);
    _battleMgr.VfxMgr->RegisterSequentialVfx(_battleMgr.OperateMgr->Attack(*_firstTouchCard, target, true));
    Player().ReleaseLockOnTarget();
}

TouchProcessorRef TouchControl::CreateAttackTargetProcessor(Card& card) {
    return std::make_shared<AttackTargetSelectTouchProcessor>(_battleMgr, card);
}
}  // namespace battle
