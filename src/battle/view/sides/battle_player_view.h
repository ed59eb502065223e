// The own side: what the player of this device can do with cards, arrows, the turn's end and dialogs. The other side is
// BattleEnemyView. Bodies: battle_player_view.cpp.
#pragma once
#include "battle/view/detail/detail_mgr.h"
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
    void LockOnEffectOff();

    // ---- the turn's end
    void ShowTurnEndDialog(std::function<void()> onYes);  // is he sure?
    void ShowPlayerTurnEnd(bool isAuto);                  // light and sound of the button; OperateMgr ends the turn
    bool CanPlayerEndTurnImmediately() const;
    void UpdateTurnEndPulseEffect() override;
    void HideTurnEndPulseEffect() override;
    void StartTurnEndCountdown() override;
    void EnableMenu() override;
    quivel::DialogBase* ShowRetireConfirmPanel();  // none while a blocking error is up
    quivel::DialogBase* ShowFusionCardPlayDialog(std::function<void()> onClickOk,
                                                 std::function<void()> onClose);  // likewise

    // ---- what a card says (detail/detail_mgr.h)
    void ShowDetailPanel(BattleCardBase&, ShowRequest);  // where he may see it now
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
    bool IsTouchable() const override;  // only by an administrator who looks on
    Vfx PrepareCardsForAttackSequenceVfx(BattleCardView& attackInitiator, BattleCardView& attackTarget) override;
    Vfx CreateBeforeFusionVfx(BattleCardView& fusionCard, const CardList& ingredientCards) override;
    Vfx ReturnActCardAfterFusion(BattleCardView& fusionCardView) override;
    Vfx RecoveryTurnStart() override;
    Vfx CreateThinkingVfx() override;
    Vfx HideThinkingVfx() override;
    void FloatCardUpwardsDuringAttack(BattleCardView& cardInvolvedInAttack, float timeToReachTopPosition) const;
};
}  // namespace battle
