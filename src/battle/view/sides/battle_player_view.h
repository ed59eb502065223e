// The own side: what the player of this device can do with cards, arrows, the turn's end and dialogs. The other side is
// BattleEnemyView. Bodies: battle_player_view.cpp.
#pragma once
#include "battle/view/sides/battle_player_view_base.h"
#include "engine/core/event.h"

namespace battle {
class BattlePlayerView : public BattlePlayerViewBase {
public:
    using BattlePlayerViewBase::BattlePlayerViewBase;
    bool IsTouchable() const override;  // no lock holds the cards, and he may act

    // ---- a card under the finger
    void MoveCardStart(BattleCardView&);
    void MoveCard(BattleCardView&, engine::Vec3 tablePosition);
    void CancelCardDrag(BattleCardView&);  // back into the hand
    bool IsMoving() const;
    void CardMoveEffectSwitch(bool isOn);  // the sparks around it
    Object CardMoveEffect;

    // ---- the arrow of an attack or an evolution
    void DragArrowStart(BattleCardView& from);
    void DragArrow(engine::Vec3 tablePosition);
    void DragArrowStop() override;
    void LockOnAttackTarget(BattleCardBase& attacker, BattleCardBase& target);
    void ReleaseLockOnTarget() override;

    // ---- the turn's end
    void ShowTurnEndDialog(std::function<void()> onYes);  // is he sure?
    void ShowPlayerTurnEnd(bool isAuto);                  // light and sound of the button; OperateMgr ends the turn
    bool CanPlayerEndTurnImmediately() const;
    void UpdateTurnEndPulseEffect() override;
    void HideTurnEndPulseEffect() override;
    void StartTurnEndCountdown() override;
    void EnableMenu() override;
    void ShowRetireConfirmPanel();

    bool IsMenuOpen = false, IsEvolutionStart = false, IsEvolutionVfx = false, _isEvolutionSkillSelect = false;
    engine::Event<void()> OnStartMoveCard, OnCancelMoveCard, OnLockOn, OnReleaseLockOn, OnRetire;

private:
    engine::Ref<BattleCardView> moving_;
};

class BattleEnemyView : public BattlePlayerViewBase {
public:
    using BattlePlayerViewBase::BattlePlayerViewBase;
};
}  // namespace battle
