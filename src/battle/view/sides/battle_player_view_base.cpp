/*
 * Connects the rules of one side with its cards and panels on the screen. Setup finds the side's
 * panels and makes the zones; until then the status panel and the turn end button are null objects
 * that accept calls, but the hand, the row and the play queue don't exist. Calls from the rules
 * look up the view of a card and pass the work to that view, to a zone or to a manager shared by
 * both sides. Some of them return a Vfx to the caller, others play it at once with PlayNow. Settle
 * compares the zones with the rules' own lists and repairs the differences.
 */
#include "battle/view/sides/battle_player_view_base.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/selection_view.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/combat/counter_effects.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/table/footlights.h"
#include "battle/view/table/seen_at.h"
#include "framework/util/system_text.h"

namespace battle {
// The attack control depends on the side and exists from here on, as does the selection. The zones
// need objects of the scene and have to wait for Setup.
BattlePlayerViewBase::BattlePlayerViewBase(ShownBattle& battle, BattlePlayerBase& side)
    : battle_(battle),
      _battlePlayer(side),
      attackSelectControl_(side.IsPlayer ? std::make_unique<battle::AttackSelectControl>(battle)
                                         : std::make_unique<battle::EnemyAttackSelectControl>(battle)),
      selection_(std::make_unique<SelectionView>(battle)) {}
// Defined here because the header only declares SelectionView and ClassInformationUIController,
// and a unique_ptr needs the complete type to delete its object.
BattlePlayerViewBase::~BattlePlayerViewBase() = default;

// Searches depth first: everything below one child is checked before the next child, and the first
// match wins. The object itself isn't compared. Returns null if nothing has the name.
static engine::GameObject* Below(const engine::GameObject& object, std::string_view name) {
    for (auto* child : object.Children()) {
        if (child->name == name) return child;
        if (auto* found = Below(*child, name)) return found;
    }
    return nullptr;
}
// Keeps a sign beside something on the table, which is in another place in each window.
static void KeepAt(engine::GameObject* sign, const ShownBattle& battle, std::function<engine::Vec3()> place) {
    // Below returns null when a panel lacks the sign, so such a panel simply goes without it.
    if (!sign) return;
    auto& follows = sign->AddComponent<SeenAt>();
    follows.table = battle.Scene.BattleCamera;
    follows.place = std::move(place);
}
void BattlePlayerViewBase::Setup() {
    auto const& scene = battle_.Scene;
    bool const isPlayer = Side().IsPlayer;
    CemeteryParent = isPlayer ? scene.PlayerCemetery : scene.EnemyCemetery;
    BanishParent = isPlayer ? scene.PlayerBanish : scene.EnemyBanish;
    // If the panel or its control is missing, statusPanel_ keeps pointing to the null object, and
    // the calls below need no check.
    if (StatusParentPanel)
        if (auto* panel = StatusParentPanel->GetComponentInChildren<battle::StatusPanelControl>(true))
            statusPanel_ = panel;
    statusPanel_->SetUp(battle_);
    // The anchor belongs to the status panel, which is therefore set up first. Without an anchor
    // classInformation_ stays null, so each use of it is checked.
    if (auto* place = statusPanel_->GetClassInfoAnchor())
        classInformation_ = ClassInformationUIController::Make(battle_, Side(), *place);
    if (battle_.BattleUIContainer && battle_.BattleUIContainer->TurnEndBtn)
        turnEndButton_ = battle_.BattleUIContainer->TurnEndBtn.Get();
    playQueueView_ = std::make_unique<PlayQueueViewBase>(battle_, isPlayer);
    inPlayView_ = std::make_unique<InPlayViewBase>(*(isPlayer ? scene.FieldCard : scene.EFieldCard), isPlayer);
    EpPanel = StatusParentPanel ? Below(*StatusParentPanel, "EpPlace") : nullptr;
    if (StatusParentPanel) {
        // The leader's view is looked up at each call instead of being kept, and the place is 0
        // while there is none. The function holds this object and must not be called after its
        // end.
        KeepAt(Below(*StatusParentPanel, "atLeader"), battle_, [this] {
            auto const* leader = battle_.FindCardView(Side().Class());
            return leader && leader->GameObject ? leader->GameObject->Position() : engine::Vec3(0);
        });
        // Captures a reference to the scene's field, not its present value, so lights that are set
        // after Setup are found too.
        KeepAt(Below(*StatusParentPanel, "atSign"), battle_, [&lights = battle_.Scene.Footlights] {
            auto const* number = lights ? lights->gameObject().Find("Sign/number") : nullptr;
            return number ? number->Position() : engine::Vec3(0);
        });
    }
    // The hand is made last because IsReady tests it: once that returns true, the other zones
    // exist as well.
    if (isPlayer)
        handView_ = std::make_unique<PlayerHandView>(battle_, *scene.HandDeck);
    else
        handView_ = std::make_unique<EnemyHandView>(battle_, *scene.EHandDeck);
}

// Effects normally move every card to its place. This corrects cards whose effect has failed.
void BattlePlayerViewBase::Settle() {
    auto const& side = Side();
    CardList const hand = side.HandCardList, row = side.InPlayCards();
    // Walks through a copy, because RemoveCardFromView changes the zone's own list.
    for (auto* view : std::vector(handView_->Cards()))
        if (!hand.Has(view->Card())) {
            handView_->RemoveCardFromView(*view);
            // A card that has only changed its zone must stay visible. For example, a follower
            // that the rules already have in the row leaves the hand view here, keeps its form,
            // and is added to the row view further down.
            if (!row.Has(view->Card())) view->SetForm(BattleCardView::Form::Hidden);
        }
    for (auto* view : std::vector(inPlayView_->Cards()))
        if (!row.Has(view->Card())) {
            inPlayView_->RemoveCardFromView(*view);
            if (!hand.Has(view->Card())) view->SetForm(BattleCardView::Form::Hidden);
        }
    for (auto& card : hand) {
        auto& view = battle_.MakeCardView(card);
        // A negative index means that the view isn't in this zone yet. The test keeps a card from
        // being added twice.
        if (handView_->GetViewIndex(view) < 0) handView_->AddCardToView(view);
        card.IsOnDraw = false;
        view.UpdateParameterView();
        view.UpdateMovability();
        if (!view._hasCardEnteredPlayQueue) battle_.PlayNow(StartHandEffect(card));
    }
    // Sorted after the loop, when missing cards have been added, so that the order on the screen
    // is that of the rules.
    handView_->SortLike(hand);
    for (auto& card : row) {
        auto& view = battle_.MakeCardView(card);
        if (inPlayView_->GetViewIndex(view) < 0) inPlayView_->AddCardToView(view);
        card.IsOnDraw = false;  // otherwise it can't be touched while other effects play
        view.UpdateParameterView();
        view.UpdateCanAttackEffect();
        if (card.IsChantField()) ShowChantCount(view, card.ChantCount());
        battle_.PlayNow(view.InitializeBattleCardIcon(card));
    }
    inPlayView_->Settle();
    battle_.CardView(side.Class()).UpdateParameterView();
}
// Cards without a view are skipped. If no card has such a number, the returned effect is empty.
Vfx BattlePlayerViewBase::UpdateInPlayBattleCardIconLabel() {
    Parallel all;
    for (auto& card : Side().InPlayCards())
        if (card.HasInductionNumberSkill())
            if (auto* view = battle_.FindCardView(card))
                all.Add(view->BattleCardIconAnimations.UpdateLabelNumber(card));
    return all;
}
void BattlePlayerViewBase::AllClear(bool popUpClose, bool isRemoveSideLog, bool isStopDrag) {
    // Clears the logs of both sides, whichever side this is called on.
    for (bool isPlayer : {true, false})
        if (auto const& log = battle_.Scene.SideLog(isPlayer); log && isRemoveSideLog) log->RemoveAllLog();
    HideDetailPanel();
    battle_.PanelMgr->Hide();
    // Does nothing in this class; the local player's side overrides it to remove its arrow.
    if (isStopDrag) DragArrowStop();
    attackSelectControl_->CancelAttackSelect(false);
    ReleaseLockOnTarget();
    // The empty list means no exceptions, so dialogs of every topic are closed.
    if (popUpClose) ClearDifferentiatePopUp({});
}
engine::Vec3 BattlePlayerViewBase::GetPPLabelPosition() const {
    auto* const label = StatusParentPanel ? Below(*StatusParentPanel, "PPLabel") : nullptr;
    return label ? label->Position() : engine::Vec3(0);
}
Vfx BattlePlayerViewBase::StartBattleMainView() {
    // The body runs when the effect plays, not when it is created, so the panels get the side's
    // values of that moment.
    return InstantVfx::Create([this] {
        auto const& side = Side();
        auto const* points = statusPanel_->GetPPPanel();
        // Missing and inactive points are treated alike: both make the panel show them. The
        // argument is true for an EpTotal of 2 and false for 3.
        if (!points || !points->ActiveSelf())
            statusPanel_->ShowPpEp(side.EpTotal < 3);  // after the mulligan they are shown already
        statusPanel_->SetPp(side.Pp, side.PpTotal);
        statusPanel_->SetEp(side.EvolveWaitTurnCount, side.CurrentEpCount);
        statusPanel_->SetHandCount(side.HandCardList.Count());
        if (classInformation_) classInformation_->ShowInfomation(!BattleManagerBase::IsRecovering());
    });
}

// ---- called by the rules and phases
void BattlePlayerViewBase::UpdateHandCardsPlayability(bool areArrowsForcedOff) {
    for (auto* view : handView_->Cards()) {
        if (!view->GameObject) continue;  // when the program ends, a lock may call this after the cards are gone
        view->areArrowsForcedOff = areArrowsForcedOff;
        view->UpdateMovability();
    }
}
// Informs the class information and the alerts. The field IsSelecting isn't changed here.
void BattlePlayerViewBase::SetIsSelect(bool isSelect) {
    if (classInformation_) classInformation_->SetIsSelect(isSelect);
    if (!isSelect) battle_.PanelMgr->Hide(BattleAlertType::SelectChoiceCard);  // the choice is over
}
// Ends the current selection whatever card and flags are passed.
void BattlePlayerViewBase::StopShowSelect(const Card&, bool, bool) { selection_->StopShowSelect(); }
void BattlePlayerViewBase::HideCanPlayEffect(const Card& card) {
    if (auto* view = battle_.FindCardView(card)) view->HideCanPlayEffect();
}
void BattlePlayerViewBase::HideHandCardInfo(const Card& card) {
    if (auto* view = battle_.FindCardView(card)) view->HideHandCardInfo();
}
Vfx BattlePlayerViewBase::ShowHandCardInfo(const Card& card) {
    auto* view = battle_.FindCardView(card);
    return view ? view->ShowHandCardInfo(false) : Vfx();
}
// The opponent's hand is hidden, so its cards give an empty effect unless an admin spectator is
// watching.
Vfx BattlePlayerViewBase::StartHandEffect(const Card& card) {
    auto* view = battle_.FindCardView(card);
    return view && (view->IsPlayer() || battle_.IsAdminWatch()) ? view->RecoveryInHand() : Vfx();
}
Vfx BattlePlayerViewBase::StopSpellCharge(const Card& card) { return battle_.VfxCreator(card).StopSpellCharge(card); }
void BattlePlayerViewBase::UpdateParameterView(const Card& card, int cost) {
    auto* view = battle_.FindCardView(card);
    if (!view) return;
    view->UpdateParameterView();
    // This cost comes from the caller and isn't read from the card here.
    view->UpdateCostWithoutFixedUse(cost);
}
// Uses the same alert type that SetIsSelect(false) hides, so the message disappears at the latest
// when the choice ends.
void BattlePlayerViewBase::ShowAlert(std::string_view textId) {
    battle_.PanelMgr->ShowAlert(BattleAlertType::SelectChoiceCard, quivel::SystemText::Current().Get(textId));
}
void BattlePlayerViewBase::HideDetailPanel() { battle_.DetailMgr->Hide(); }
// Resets the counter of the player's emotions, even when called on the opponent's side.
// PlayEmotion, in contrast, picks the emotions by side.
void BattlePlayerViewBase::ResetEmotionPlayCount() { battle_.PlayerEmotion->ResetPlayCount(); }
void BattlePlayerViewBase::PlayEmotion(int emotionType, float textSeconds) {
    battle_.PlayNow(battle_.Emotion(Side().IsPlayer).PlayEmotion(EmotionType(emotionType), textSeconds));
}
// Compares addresses: another card with equal values doesn't count as open, nor does an empty
// panel.
bool BattlePlayerViewBase::IsDetailOpen(const Card& card) const { return battle_.DetailMgr->GetDetailCard() == &card; }
// Called before a card is played. Cards in the queue leave the hand now, others when their play is shown.
void BattlePlayerViewBase::RemoveCardFromView(const Card& card, float rearrangeSeconds) {
    if (auto* view = battle_.FindCardView(card); view && playQueueView_->IsCardInQueue(*view))
        handView_->RemoveCardFromView(*view, rearrangeSeconds);
}
void BattlePlayerViewBase::RearrangeHand(float seconds) { handView_->RearrangeHand(seconds); }
Vfx BattlePlayerViewBase::HandUnfocus() { return handView_->HandUnfocus(); }
Vfx BattlePlayerViewBase::AddCardToPlayQueue(const Card& card, bool force, bool isSelectTarget) {
    return playQueueView_->AddCardToViewVfx(battle_.CardView(card), force, isSelectTarget);
}
void BattlePlayerViewBase::ShowTurnEndButton(bool isSelfTurn) {
    if (auto* button = turnEndButton_->ButtonObject(); button && battle_.GetBattle().IsWatchBattle)
        button->SetActive(true);  // spectators only see whose turn it is
    turnEndButton_->ChangeButtonView(isSelfTurn);
    // Comes after the change of the view, so the button ends up disabled during the other side's
    // turn.
    if (!isSelfTurn) turnEndButton_->DisableButton();
}
void BattlePlayerViewBase::CancelPlayCard(const Card& card) {
    auto& view = battle_.CardView(card);
    // The flag also covers a card that is on its way but not yet listed in the queue.
    if (playQueueView_->IsCardInQueue(view) || view._hasCardEnteredPlayQueue) {
        // Stopped first, or it would go on waiting for a card that is being taken out of the
        // queue.
        view._waitUntilCardIsInQueueCoroutine.Stop();
        playQueueView_->RemoveCardFromView(view);
        // Must come before the return to the hand, because HandControl gives no place to a view
        // whose _hasCardEnteredPlayQueue is still set.
        view.ResetPlayQueueFlags();
        // If the rules no longer have the card in the hand, it only leaves the queue.
        if (card.IsInHand()) handView_->AddCardToView(view, 0.2f);
    }
    // Empties each list first, because the functions may add new ones.
    for (auto* list : {&OnCancelSkillTargetSelect, &OnCancelPlayCard})
        for (auto const& undo : std::exchange(*list, {})) undo();
}
}  // namespace battle
