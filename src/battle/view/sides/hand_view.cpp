#include "battle/view/sides/hand_view.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/watch/others_hand.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "framework/util/callbacks.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/global/places.h"

namespace battle {
using engine::Vec3;

// ---- the cards
HandViewBase::HandViewBase(ShownBattle& battle, engine::GameObject& hand, bool isPlayer)
    : battle_(battle), _handControl(battle, hand, isPlayer), isPlayer_(isPlayer) {}
int HandViewBase::GetViewIndex(const BattleCardView& view) const {
    auto const at = std::ranges::find(_battleCardViewList, &view);
    return at == _battleCardViewList.end() ? -1 : int(at - _battleCardViewList.begin());
}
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
        if (GetViewIndex(*view) >= 0) continue;
        AddCardToViewWithoutRearrange(*view);
        hasCome = true;
    }
    if (hasCome) RearrangeHand(time);
}
void HandViewBase::RemoveCardFromViewWithoutRearrange(BattleCardView& view) {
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
    _handControl.AttachCardView(now);
    now.GameObject->SetLocalPosition(original.GameObject->LocalPosition());
    now.GameObject->SetLocalRotation(original.GameObject->LocalRotation());
    now.GameObject->SetLocalScale(original.GameObject->LocalScale());
    now.SetForm(original.GetForm());
    original.SetForm(BattleCardView::Form::Hidden);
    RearrangeHand(REARRANGE_TIME);
}
void HandViewBase::RearrangeHand(float time, bool isNewReplayMoveTurn) {
    for (auto* view : _battleCardViewList) {
        if (view->_hasCardEnteredPlayQueue) view->HideHandCardInfo();
        if (view->_hasCardEnteredPlayQueue || view->isHiddenFromHandView) HandControl::LayTitle(*view);
    }
    _handControl.RearrangeHand(BattleManagerBase::IsRecovering() ? 0 : time, _battleCardViewList, isNewReplayMoveTurn);
}

// ---- raised or drawn back
Vfx HandViewBase::SetState(HandState state) {
    _handControl.SetHandState(state);
    Parallel both = InstantVfx::Create([this] { RearrangeHand(REARRANGE_TIME); });
    both.Add(WaitVfx::Create(REARRANGE_TIME));
    return both;
}
Vfx HandViewBase::HandFocus() { return SetState(HandState::Focus); }
Vfx HandViewBase::HandUnfocus() { return SetState(HandState::Unfocus); }

// ---- the player's
PlayerHandView::PlayerHandView(ShownBattle& battle, engine::GameObject& hand, Object epPanel)
    : HandViewBase(battle, hand, true), _epPanel(epPanel) {}
engine::GameObject* PlayerHandView::LifeIconRoot() {
    if (_lifeIconRoot) return _lifeIconRoot.Get();
    auto const* leader = battle_.FindCardView(battle_.GetBattle().BattlePlayer->Class());
    if (!leader || !leader->CardTemplate().LifeIconRoot) return nullptr;
    _lifeIconRoot = leader->CardTemplate().LifeIconRoot;
    lifeIconRest_ = _lifeIconRoot->LocalPosition();
    return _lifeIconRoot.Get();
}
Vfx PlayerHandView::HandUnfocus() {
    Parallel both = HandViewBase::HandUnfocus();
    both.Add(ShiftLeaderUIVfx(Vec3(0), Vec3(0), Vec3(0)));
    return both;
}
Vfx PlayerHandView::HandFocus() {
    using Prefs = quivel::PlayerPrefsWrapper;
    bool const isFlat = Prefs::GetBool(Prefs::FIXEDUSE_COST_INFO);  // such a hand lies higher
    Parallel both = HandViewBase::HandFocus();
    // The points go onto the table's edge, where even a full hand and a full row leave them free; the life stands beside
    // the middle of the row's cards, where amulets count down; the counts leave the first card for the screen's edge.
    // The narrower the screen, the more of all that the hand covers: then the points go above the counts, and below a
    // flat hand there is room for these.
    auto const screen = engine::ScreenSize();
    float const shape = screen.x / screen.y;
    Vec3 const points = shape < 1.7f ? Vec3(-242, isFlat ? 285 : 220, 0) : Vec3(-135, isFlat ? 203 : 145, 0);
    Vec3 const counts = isFlat && shape < 1.5f ? Vec3(0) : Vec3(-122, isFlat ? 219 : 154, 0);
    both.Add(ShiftLeaderUIVfx(points, {47, isFlat ? 328.0f : 251.0f, 0}, counts));
    return both;
}
Vfx PlayerHandView::ShiftLeaderUIVfx(Vec3 epPanelShift, Vec3 lifeIconShift, Vec3 countsShift) {
    if (battle_.GetBattle().IsBattleEnd()) return {};
    return InstantVfx::Create([this, epPanelShift, lifeIconShift, countsShift] {
        auto const shift = [](engine::GameObject* object, Vec3 to) {
            if (!object) return;
            engine::tween::Stop(*object);  // it may still be coming in
            engine::tween::MoveTo(*object,
                                  {.vector = to, .time = 0.2f, .ease = engine::Ease::OutQuad, .isLocal = true});
        };
        shift(_epPanel.Get(), quivel::Global::EP_PANEL_POSITION_PLAYER + epPanelShift);
        if (auto* counts = battle_.PlayerView().StatusPanelControl().GetCountsPanel()) {
            if (!countsRest_) countsRest_ = counts->LocalPosition();
            shift(counts, *countsRest_ + countsShift);
        }
        auto* const life = LifeIconRoot();
        shift(life, lifeIconRest_ + lifeIconShift);
        // Between the row's numbers and the names of the raised cards there is only so much room.
        if (life)
            engine::tween::ScaleTo(
                *life, {.vector = Vec3(lifeIconShift.y > 0 ? 0.75f : 1), .time = 0.2f, .ease = engine::Ease::OutQuad});
    });
}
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

// ---- the opponent's
EnemyHandView::EnemyHandView(ShownBattle& battle, engine::GameObject& hand) : HandViewBase(battle, hand, false) {}
Vfx EnemyHandView::ShuffleHand() {
    if (battle_.IsAdminWatch()) return {};
    return InstantVfx::Create([this] {
        for (auto* view : _battleCardViewList) view->CardTemplate().HideNameLabel();
        quivel::FisherYatesShuffle(_battleCardViewList);
        RearrangeHand(0);
    });
}
}  // namespace battle
