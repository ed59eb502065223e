// One side of a battle on the screen: its panels and zones, and the interface through which the rules reach them. The
// local player's side can do more (battle_player_view.h).
#pragma once
#include <memory>

#include "battle/memory/arena.h"
#include "battle/model/battle_player_view.h"
#include "battle/view/moves/in_play_view.h"
#include "battle/view/moves/play_queue_view.h"
#include "battle/view/operate/status_panel.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/sides/hand_view.h"
#include "battle/view/touch/attack_select_control.h"

namespace quivel {
class DialogBase;
}

namespace battle {
class ClassInformationUIController;
class SelectionView;
class ShownBattle;

// Open dialogs of a side, by topic.
enum class BattleDialogItem : std::uint8_t { Menu, TurnEnd, Evol, Skill, Retire, FusionCardPlay };
struct BattleDialog {
    engine::Ref<quivel::DialogBase> Dialog;
    BattleDialogItem Item;
    void Close() const;
};

class BattlePlayerViewBase : public IBattlePlayerView {
public:
    using Object = engine::Ref<engine::GameObject>;
    BattlePlayerViewBase(ShownBattle&, BattlePlayerBase&);
    ~BattlePlayerViewBase() override;
    virtual void Setup();  // makes the zones; call it when the scene's objects exist

    BattlePlayerBase& Side() const { return *_battlePlayer; }
    battle::HandViewBase& HandView() const { return *handView_; }
    battle::InPlayViewBase& InPlayView() const { return *inPlayView_; }
    battle::PlayQueueViewBase& PlayQueueView() const { return *playQueueView_; }
    battle::HandControl& HandControl() const { return handView_->GetHandControl(); }
    battle::AttackSelectControl& AttackSelectControl() const { return *attackSelectControl_; }
    IStatusPanelControl& StatusPanelControl() const { return *statusPanel_; }
    ITurnEndButtonUI& TurnEndButtonUI() const { return *turnEndButton_; }
    // The counts beside the leader (classinfo/class_infomation_ui.h). None without a status panel.
    battle::ClassInformationUIController* ClassInformationUIController() const { return classInformation_.get(); }
    SelectionView& Selection() const { return *selection_; }  // choosing/selection_view.h
    bool IsReady() const { return handView_ != nullptr; }     // after Setup

    virtual bool IsTouchable() const { return false; }
    // closes messages, arrows, target marks and dialogs
    virtual void AllClear(bool popUpClose, bool isRemoveSideLog, bool isStopDrag);
    virtual void ReleaseLockOnTarget() { m_CurrentTarget = {}; }
    virtual void DragArrowStop() {}
    void HideTurnEndButton() { turnEndButton_->HideBtn(); }
    void Settle();                            // moves cards to where the rules have them; only while no effect plays
    engine::Vec3 GetPPLabelPosition() const;  // in world coordinates; 0 without a panel

    // ---- dialogs of this side; closed ones remove themselves from the list
    void AddPopUpPanel(quivel::DialogBase*, BattleDialogItem);
    // closes all dialogs but these
    void ClearDifferentiatePopUp(std::initializer_list<BattleDialogItem> deselectionItem);
    std::vector<BattleDialog> PopUpPanelList;

    // ---- attacks
    // Both cards float up before they meet. The local player's cards already float while the player aims.
    virtual Vfx PrepareCardsForAttackSequenceVfx(BattleCardView& attackInitiator, BattleCardView& attackTarget);
    static Vfx CreateStopAttackFloatVfx(BattleCardView&);
    // hides the glow of all cards that can attack, except these
    Vfx HideCardAttackEffects(const CardList& targetCards);

    // ---- fusions
    virtual Vfx CreateBeforeFusionVfx(BattleCardView& /*fusionCard*/, const CardList& /*ingredientCards*/) {
        return {};
    }
    virtual Vfx ReturnActCardAfterFusion(BattleCardView& fusionCardView);

    // ---- restoring an interrupted battle
    virtual Vfx Recovery(bool isFocusHand);
    Vfx RecoveryInPlayCards();
    Vfx RecoveryInHandCards();
    virtual Vfx RecoveryTurnStart() { return {}; }
    virtual Vfx StartBattleMainView();  // slides the panels in

    // ---- IBattlePlayerView
    void UpdateHandCardsPlayability(bool areArrowsForcedOff) override;
    void HideCanPlayEffect(const Card&) override;
    void HideHandCardInfo(const Card&) override;
    Vfx ShowHandCardInfo(const Card&) override;
    Vfx StartHandEffect(const Card&) override;  // shows the frame of Spellboost if the card has it
    Vfx StopSpellCharge(const Card&) override;
    void UpdateParameterView(const Card&, int cost) override;
    Vfx UpdateInPlayBattleCardIconLabel() override;
    void ShowAlert(std::string_view textId) override;
    void HideDetailPanel() override;
    void ResetEmotionPlayCount() override;
    void PlayEmotion(int emotionType, float textSeconds) override;
    bool IsDetailOpen(const Card&) const override;
    void SetIsSelect(bool) override;
    void ClearSelectCardList() override { SelectCardList = {}; }
    void RemoveCardFromView(const Card&, float rearrangeSeconds) override;
    void RearrangeHand(float seconds) override;
    Vfx HandUnfocus() override;
    Vfx AddCardToPlayQueue(const Card&, bool force, bool isSelectTarget) override;
    void ShowTurnEndButton(bool isSelfTurn) override;

    // ---- state that is set by touches and effects
    bool IsSelecting = false, IsNowTurnEnd = false;
    CardList SelectCardList;  // the cards that can be selected now
    bool IsOffered(const Card& card) const { return IsSelecting && SelectCardList.Has(card); }
    void StopShowSelect(const Card&, bool isActed, bool isTurnJump) override;
    Ptr<BattleCardBase> m_CurrentTarget;  // the card that an attack arrow points at
    std::vector<std::function<void()>> OnCancelPlayCard, OnCancelSkillTargetSelect;  // called to undo a cancelled play
    virtual void CancelPlayCard(const Card&);
    Object StatusParentPanel, EpPanel, CemeteryParent, BanishParent;

protected:
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // lets dialogs detect that the battle has gone
    ShownBattle& battle_;
    Ptr<BattlePlayerBase> _battlePlayer;
    std::unique_ptr<HandViewBase> handView_;
    std::unique_ptr<InPlayViewBase> inPlayView_;
    std::unique_ptr<PlayQueueViewBase> playQueueView_;
    std::unique_ptr<battle::AttackSelectControl> attackSelectControl_;
    std::unique_ptr<SelectionView> selection_;
    std::unique_ptr<battle::ClassInformationUIController> classInformation_;
    IStatusPanelControl* statusPanel_ = &IStatusPanelControl::Null();
    ITurnEndButtonUI* turnEndButton_ = &ITurnEndButtonUI::Null();
};
}  // namespace battle
