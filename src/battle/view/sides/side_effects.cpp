// Effects for several cards of a side: starting attacks, fusions, restoring an interrupted battle.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/select_effects.h"
#include "battle/view/combat/counter_effects.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opponent/enemy_ai.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::Ref;

// Makes an effect that runs the action when it plays, not when it is made. The view may be
// destroyed in between; the reference is then empty, the action is skipped and the effects after
// it still play.
template <class F>
static Vfx OnView(BattleCardView& view, F action) {
    return InstantVfx::Create([view = Ref(view), action] {
        if (view && view->GameObject) action(*view);
    });
}

bool BattleEnemyView::IsTouchable() const { return battle_.IsAdminWatch(); }

// ---- attacks
Vfx BattlePlayerViewBase::CreateStopAttackFloatVfx(BattleCardView& view) {
    // The tween is stopped on the wrap object, which is also the object that
    // FloatCardUpwardsDuringAttack moves.
    return OnView(view, [](BattleCardView& card) { engine::tween::Stop(card.CardWrapObject()); });
}
Vfx BattlePlayerViewBase::PrepareCardsForAttackSequenceVfx(BattleCardView& attackInitiator,
                                                           BattleCardView& attackTarget) {
    Sequence all = attackSelectControl_->RemoveAttackPairVfx(attackInitiator, attackTarget);
    all.Add(CreateStopAttackFloatVfx(attackInitiator));
    all.Add(CreateStopAttackFloatVfx(attackTarget));
    return all;
}
// Which cards are affected is decided when the effect is made, not when it plays. If A and B can
// attack, C can't, and targetCards holds B, only A loses its frame. The leader is examined too.
Vfx BattlePlayerViewBase::HideCardAttackEffects(const CardList& targetCards) {
    Parallel all;
    for (auto& card : Side().ClassAndInPlayCardList)
        if (auto* view = battle_.FindCardView(card); view && card.Attackable() && !targetCards.Has(card))
            all.Add(OnView(*view, [](BattleCardView& shown) { shown.HideFrameEffect(); }));
    return all;
}
Vfx BattleEnemyView::PrepareCardsForAttackSequenceVfx(BattleCardView& attackInitiator, BattleCardView& attackTarget) {
    static constexpr float FLOAT_TIME = 0.1f;
    // A new replay uses the base version, which removes the attack pair and stops the floating. In
    // other battles the opponent's cards are lifted here instead.
    if (battle_.GetBattle().IsNewReplayBattle)
        return BattlePlayerViewBase::PrepareCardsForAttackSequenceVfx(attackInitiator, attackTarget);
    // OnView checks only the attacker, so the target is held by a reference of its own and tested
    // separately. A leader that is attacked isn't lifted.
    Sequence all = OnView(attackInitiator, [this, target = Ref(attackTarget)](BattleCardView& attacker) {
        FloatCardUpwardsDuringAttack(attacker, FLOAT_TIME);
        if (target && target->GameObject && !target->Card().IsClass())
            FloatCardUpwardsDuringAttack(*target, FLOAT_TIME);
    });
    // The lift runs as a tween that the instant effect doesn't wait for. This wait keeps the next
    // effect from starting before the cards are up.
    all.Add(WaitVfx::Create(FLOAT_TIME));
    return all;
}
void BattleEnemyView::FloatCardUpwardsDuringAttack(BattleCardView& view, float time) const {
    if (BattleManagerBase::IsRecovering()) return;
    // Only z changes; x and y are kept. The -100 is a fixed local position and not a distance, so
    // a second call doesn't lift the card further.
    engine::tween::MoveTo(
        view.CardWrapObject(),
        {.vector = {engine::Keep, engine::Keep, -100}, .time = time, .ease = engine::Ease::OutExpo, .isLocal = true});
}

// ---- fusions
static Vfx FusionFlash(BattleCardView& view) {
    // Unlike in OnView, the object is tested when the effect is made, because the place of the
    // effect is built from it right away.
    if (!view.GameObject) return {};
    EffectPlace place(*view.GameObject);
    place.IsFollowAll = true;
    return MakeVfx<LoadAndPlayEffectVfx>("cmn_card_fusion_2", "se_cmn_card_fusion_2", place, 0.0f);
}
// The side is taken from the card, so this serves both players. The coroutine is stopped first, so
// that it doesn't go on for a card that has left the queue. AddCardToView then clears the play
// queue flags, and the movability is updated once the card is in the hand again.
static Vfx BackIntoHand(BattleCardView& view) {
    return OnView(view, [](BattleCardView& card) {
        auto& side = card.Battle().SideView(card.IsPlayer());
        card._waitUntilCardIsInQueueCoroutine.Stop();
        side.PlayQueueView().RemoveCardFromView(card);
        side.HandView().AddCardToView(card, 0.4f);
        card.UpdateMovability();
    });
}
Vfx BattlePlayerViewBase::ReturnActCardAfterFusion(BattleCardView& fusionCardView) {
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all = FusionFlash(fusionCardView);
    all.Add(WaitVfx::Create(0.3f));
    all.Add(fusionCardView.ShowHandCardInfo(false));
    all.Add(BackIntoHand(fusionCardView));
    // The card's way into the hand takes 0.4 s and isn't waited for by the effect that starts it.
    // This wait covers it and leaves 0.1 s before the next effect.
    all.Add(WaitVfx::Create(0.5f));
    return all;
}
// When the opponent fuses cards, the player sees how many, but only their backs.
Vfx BattleEnemyView::CreateBeforeFusionVfx(BattleCardView& fusionCard, const CardList& ingredientCards) {
    if (battle_.IsAdminWatch()) return {};
    // The card enters the play queue even while a battle is restored; only the display of the
    // chosen ingredients is left out then.
    Sequence all = PlayQueueView().AddCardToViewVfx(fusionCard, true, false);
    if (!BattleManagerBase::IsRecovering())
        all.Add(SkillSelectHandCardsVfx(battle_, ingredientCards, SelectKind::Default));
    return all;
}
// Unlike the base version, this has no separate step that shows the hand card info before the
// return. AddCardToView still plays it, after it has chosen between the card's face and its back.
Vfx BattleEnemyView::ReturnActCardAfterFusion(BattleCardView& fusionCardView) {
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all = FusionFlash(fusionCardView);
    all.Add(WaitVfx::Create(0.3f));
    all.Add(BackIntoHand(fusionCardView));
    all.Add(WaitVfx::Create(0.5f));
    return all;
}

// ---- restoring an interrupted battle
Vfx BattlePlayerViewBase::RecoveryInPlayCards() {
    // The views are made at once, but their work is split into two groups. The sequence below
    // starts the places after the loads, so that no card is updated and put on the table before
    // its resources are there.
    Parallel loads, places;
    for (auto& card : Side().InPlayCards()) {
        auto& view = battle_.MakeCardView(card);
        loads.Add(view.LoadResource());
        places.Add(OnView(view, [this](BattleCardView& back) {
            back.UpdateParameterView();
            inPlayView_->AddCardToView(back, 0);
            if (back.Card().IsChantField()) ShowChantCount(back, back.Card().ChantCount());
        }));
    }
    Sequence all(std::move(loads));
    all.Add(std::move(places));
    return all;
}
Vfx BattlePlayerViewBase::RecoveryInHandCards() {
    Parallel loads, places;
    for (auto& card : Side().HandCardList) {
        card.IsOnDraw = false;
        auto& view = battle_.MakeCardView(card);
        loads.Add(view.LoadResource());
        loads.Add(view.RecoveryInHand());
        places.Add(OnView(view, [this](BattleCardView& back) {
            back.UpdateParameterView();
            handView_->AddCardToView(back, 0);
        }));
    }
    Sequence all(std::move(loads));
    all.Add(std::move(places));
    // The call comes now, but the list is shuffled when the effect plays, after the places have
    // filled it. For the player's hand the effect is empty.
    all.Add(handView_->ShuffleHand());
    return all;
}
// The base version ignores the parameter. BattlePlayerView passes false and raises the hand
// itself.
Vfx BattlePlayerViewBase::Recovery(bool /*isFocusHand*/) {
    Parallel all = battle_.CardView(Side().Class()).RecoveryInPlay();
    all.Add(RecoveryInPlayCards());
    all.Add(RecoveryInHandCards());
    all.Add(StartBattleMainView());
    return all;
}
Vfx BattlePlayerView::Recovery(bool isFocusHand) {
    Parallel first = BattlePlayerViewBase::Recovery(false);
    // Whether the turn can be ended is asked when this plays, not when the restoring is prepared.
    first.Add(InstantVfx::Create([this] {
        battle_.VfxMgr->ResetCanNotTouchCardVfx();
        TurnEndButtonUI().ShowBtn(CanPlayerEndTurnImmediately());
    }));
    Sequence all(std::move(first));
    // HandFocus stores the raised state already while this sequence is being built. The restored
    // cards are therefore laid out in a raised hand as they are added, and the shading of the
    // table follows when this effect plays.
    if (isFocusHand) all.Add(HandView().HandFocus());
    return all;
}
Vfx BattlePlayerView::RecoveryTurnStart() {
    return InstantVfx::Create([this] {
        TurnEndButtonUI().ShowBtn(CanPlayerEndTurnImmediately());
        battle_.LocalPlayer.OnPlayerActive();  // starts the player's turn timer
    });
}
// Used when the battle resumes in the opponent's turn: the player's button is hidden before the AI
// begins to act.
Vfx BattleEnemyView::RecoveryTurnStart() {
    return InstantVfx::Create([this] {
        battle_.PlayerView().HideTurnEndButton();
        battle_.EnemyAI->ExecuteEnemyAI(false);
    });
}
}  // namespace battle
