// The local player's side: what the player can do with cards, arrows, dialogs and the end of the turn. The other side
// is BattleEnemyView.
#pragma once
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "engine/core/event.h"

namespace battle {
class BattlePlayerView : public BattlePlayerViewBase {
public:
    using BattlePlayerViewBase::BattlePlayerViewBase;
    bool IsTouchable() const override;  // nothing locks the cards, and the player may act

    // ---- dragging a card
    void MoveCardStart(BattleCardView&);
    void MoveCard(BattleCardView&, engine::Vec3 tablePosition);
    void CancelCardDrag(BattleCardView&);  // returns it to the hand
    bool IsMoving() const;
    void CardMoveEffectSwitch(bool isOn);  // shows sparks around the dragged card
    Object CardMoveEffect;

    // ---- the arrow of an attack or an evolution
    void DragArrowStart(BattleCardView& from);
    void DragArrow(engine::Vec3 tablePosition);
    void DragArrowStop() override;
    void LockOnAttackTarget(BattleCardBase& attacker, BattleCardBase& target);
    void ReleaseLockOnTarget() override;
    void LockOnEffectOff();

    // ---- end of the turn
    void ShowTurnEndDialog(std::function<void()> onYes);  // asks for confirmation
    void ShowPlayerTurnEnd(bool isAuto);                  // light and sound of the button; OperateMgr ends the turn
    bool CanPlayerEndTurnImmediately() const;
    void UpdateTurnEndPulseEffect() override;
    void HideTurnEndPulseEffect() override;
    void StartTurnEndCountdown() override;
    void EnableMenu() override;
    quivel::DialogBase* ShowRetireConfirmPanel();  // returns none while an error dialog blocks others
    // returns none while an error dialog blocks others
    quivel::DialogBase* ShowFusionCardPlayDialog(std::function<void()> onClickOk, std::function<void()> onClose);

    // ---- details of cards (detail/detail_mgr.h)
    void ShowDetailPanel(BattleCardBase&, ShowRequest);  // only if the player may see the card now
    void ShowDetailPanelList(const CardList&, ShowRequest);
    bool isDetailAble(const BattleCardBase&, ShowRequest) const;

    Vfx Recovery(bool isFocusHand) override;
    Vfx RecoveryTurnStart() override;

    bool IsMenuOpen = false, IsEvolutionStart = false, IsEvolutionVfx = false, _isEvolutionSkillSelect = false;
    engine::Event<void()> OnStartMoveCard, OnCancelMoveCard, OnLockOn, OnReleaseLockOn, OnRetire, OnOpenDetailPanel;
};

class BattleEnemyView : public BattlePlayerViewBase {
public:
    using BattlePlayerViewBase::BattlePlayerViewBase;
    bool IsTouchable() const override;  // only for admin spectators
    Vfx PrepareCardsForAttackSequenceVfx(BattleCardView& attackInitiator, BattleCardView& attackTarget) override;
    Vfx CreateBeforeFusionVfx(BattleCardView& fusionCard, const CardList& ingredientCards) override;
    Vfx ReturnActCardAfterFusion(BattleCardView& fusionCardView) override;
    Vfx RecoveryTurnStart() override;
    Vfx CreateThinkingVfx() override;
    Vfx HideThinkingVfx() override;
    void FloatCardUpwardsDuringAttack(BattleCardView& cardInvolvedInAttack, float timeToReachTopPosition) const;
};
}  // namespace battle
