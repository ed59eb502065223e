/*
 * Keeps the ordered list of the card views in a hand and hands it to HandControl, which places the
 * cards. Most changes edit the list or a flag on a view and then go through RearrangeHand; the
 * calls named WithoutRearrange leave that step to the caller. Raising and lowering store the new
 * state at once, but the cards move when the returned effect plays. The player's hand also shades
 * the table and can be sorted like the rules' hand, while the opponent's can be shuffled.
 */
#include "battle/view/sides/hand_view.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "battle/view/watch/others_hand.h"
#include "engine/tween/tween.h"
#include "framework/util/callbacks.h"

namespace battle {
using engine::Vec3;

// ---- the cards
HandViewBase::HandViewBase(ShownBattle& battle, engine::GameObject& hand, bool isPlayer)
    : battle_(battle), _handControl(battle, hand, isPlayer), isPlayer_(isPlayer) {}
// Views are compared by address, so another view of the same card doesn't count. The index holds
// until the list next changes.
int HandViewBase::GetViewIndex(const BattleCardView& view) const {
    auto const at = std::ranges::find(_battleCardViewList, &view);
    return at == _battleCardViewList.end() ? -1 : int(at - _battleCardViewList.begin());
}
// A view that is already in the list keeps its place, but its flags, parent and form are still set
// again. This is how a card that went to the play queue becomes an ordinary hand card once more.
void HandViewBase::AddCardToViewWithoutRearrange(BattleCardView& view) {
    view.isHiddenFromHandView = false;
    view.ResetPlayQueueFlags();
    if (GetViewIndex(view) < 0) _battleCardViewList.push_back(&view);
    _handControl.AttachCardView(view);
    bool const isSeen = isPlayer_ || (battle_.IsAdminWatch() && FaceOf(view.Card()));
    view.SetForm(isSeen ? BattleCardView::Form::Hand : BattleCardView::Form::Back);
    battle_.PlayNow(view.ShowHandCardInfo(false));
}
void HandViewBase::AddCardToView(BattleCardView& view, float time, bool isNewReplayMoveTurn) {
    AddCardToViewWithoutRearrange(view);
    RearrangeHand(time, isNewReplayMoveTurn);
}
void HandViewBase::AddCardsToView(const Views& views, float time) {
    bool hasCome = false;
    for (auto* view : views) {
        // Views already in the hand are skipped completely, so their flags and form stay as they
        // are. With three views of which one is already here, two are added and the hand is laid
        // out once.
        if (GetViewIndex(*view) >= 0) continue;
        AddCardToViewWithoutRearrange(*view);
        hasCome = true;
    }
    if (hasCome) RearrangeHand(time);
}
void HandViewBase::RemoveCardFromViewWithoutRearrange(BattleCardView& view) {
    // The flag is cleared only if the view was in this hand, but the steps below run for any view.
    if (std::erase(_battleCardViewList, &view)) view.isHiddenFromHandView = false;
    HandControl::LayTitle(view);
    view.HideCanPlayEffect();
    view.HideHandCardInfo();
}
void HandViewBase::RemoveCardFromView(BattleCardView& view, float time) {
    if (GetViewIndex(view) < 0) return;
    RemoveCardFromViewWithoutRearrange(view);
    RearrangeHand(time);
}
void HandViewBase::HideCardFromView(BattleCardView& view) {
    if (GetViewIndex(view) < 0) return;
    // The view stays in the list, so it returns to the same place in the order when it is
    // unhidden.
    view.isHiddenFromHandView = true;
    RearrangeHand(REARRANGE_TIME);
}
void HandViewBase::UnhideCardFromView(BattleCardView& view, float time) {
    if (GetViewIndex(view) < 0) return;
    view.isHiddenFromHandView = false;
    RearrangeHand(time);
}
void HandViewBase::ReplaceCardInView(BattleCardView& original, BattleCardView& now) {
    int const at = GetViewIndex(original);
    if (at < 0) return;
    _battleCardViewList[std::size_t(at)] = &now;
    // The parent has to be set first, because the values copied below are relative to it. The new
    // view then starts its movement from where the original was.
    _handControl.AttachCardView(now);
    now.GameObject->SetLocalPosition(original.GameObject->LocalPosition());
    now.GameObject->SetLocalRotation(original.GameObject->LocalRotation());
    now.GameObject->SetLocalScale(original.GameObject->LocalScale());
    // The form must be copied before the next line changes the original's form to Hidden.
    now.SetForm(original.GetForm());
    original.SetForm(BattleCardView::Form::Hidden);
    RearrangeHand(REARRANGE_TIME);
}
void HandViewBase::RearrangeHand(float time, bool isNewReplayMoveTurn) {
    for (auto* view : _battleCardViewList) {
        if (view->_hasCardEnteredPlayQueue) view->HideHandCardInfo();
        // Cards that are in the play queue or hidden aren't overlapped by a neighbour in the hand,
        // so their titles are laid out as for an uncovered card.
        if (view->_hasCardEnteredPlayQueue || view->isHiddenFromHandView) HandControl::LayTitle(*view);
    }
    _handControl.RearrangeHand(BattleManagerBase::IsRecovering() ? 0 : time, _battleCardViewList, isNewReplayMoveTurn);
}

// ---- raising and lowering
Vfx HandViewBase::SetState(HandState state) {
    _handControl.SetHandState(state);
    Parallel both = InstantVfx::Create([this] { RearrangeHand(REARRANGE_TIME); });
    // The instant effect ends as soon as it has started the movement. The wait beside it makes the
    // whole effect last as long as the cards move.
    both.Add(WaitVfx::Create(REARRANGE_TIME));
    return both;
}

// ---- the player's hand
PlayerHandView::PlayerHandView(ShownBattle& battle, engine::GameObject& hand) : HandViewBase(battle, hand, true) {}
// If HandFocus and then HandUnfocus are called before either effect plays, both effects find the
// hand lowered and leave the table unshaded.
Vfx PlayerHandView::SetState(HandState state) {
    Parallel both = HandViewBase::SetState(state);
    both.Add(InstantVfx::Create([this] {
        bool const isRaised = _handControl.IsHandStateFocus();  // it may have changed since this effect was made
        ShadeTable(isRaised);
        battle_.SideView(true).InPlayView().StepBack(isRaised);
    }));
    return both;
}
void PlayerHandView::ShadeTable(bool isRaised) {
    auto* const shade = battle_.Scene.BtlContainer ? battle_.Scene.BtlContainer->Find("ShadeBehindHand") : nullptr;
    if (!shade) return;
    // Without this, a fade that is still running would compete with the new one for the same
    // alpha.
    engine::tween::Stop(*shade);
    engine::tween::AlphaTo(*shade, {.to = isRaised ? 1.0f : 0.0f, .time = 0.2f});
}
// Each view's key is its card's position in the rules' hand. A card that isn't there gets the
// hand's size and goes to the end, and the stable sort keeps such cards in their order. With the
// hand A, B, C and the views C, X, A, the keys are 2, 3, 0 and the result is A, C, X.
void PlayerHandView::SortLike(const CardList& hand) {
    auto const place = [&](const BattleCardView* view) {
        int at = 0;
        for (auto& card : hand) {
            if (&card == &view->Card()) break;
            ++at;
        }
        return at;
    };
    if (std::ranges::is_sorted(_battleCardViewList, {}, place)) return;
    std::ranges::stable_sort(_battleCardViewList, {}, place);
    RearrangeHand(REARRANGE_TIME);
}

// ---- the opponent's hand
EnemyHandView::EnemyHandView(ShownBattle& battle, engine::GameObject& hand) : HandViewBase(battle, hand, false) {}
Vfx EnemyHandView::ShuffleHand() {
    if (battle_.IsAdminWatch()) return {};
    return InstantVfx::Create([this] {
        for (auto* view : _battleCardViewList) view->CardTemplate().HideNameLabel();
        // The shuffle changes the list itself, so its order no longer follows the rules' hand. The
        // layout takes no time, because a visible movement would let the player follow a card to
        // its new place.
        quivel::FisherYatesShuffle(_battleCardViewList);
        RearrangeHand(0);
    });
}
}  // namespace battle
