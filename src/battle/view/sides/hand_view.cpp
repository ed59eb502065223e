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
#include "engine/ui/layout.h"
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

// ---- raising and lowering
Vfx HandViewBase::SetState(HandState state) {
    _handControl.SetHandState(state);
    Parallel both = InstantVfx::Create([this] { RearrangeHand(REARRANGE_TIME); });
    both.Add(WaitVfx::Create(REARRANGE_TIME));
    return both;
}

// ---- the player's hand
PlayerHandView::PlayerHandView(ShownBattle& battle, engine::GameObject& hand, Object epPanel)
    : HandViewBase(battle, hand, true), _epPanel(epPanel) {}
Vfx PlayerHandView::SetState(HandState state) {
    Parallel both = HandViewBase::SetState(state);
    both.Add(InstantVfx::Create([this] {
        // read when the effect is played, because the state may have changed
        bool const isRaised = _handControl.IsHandStateFocus();
        ShiftLeader(isRaised);
        ShiftPanels(isRaised);
        ShadeTable(isRaised);
    }));
    return both;
}

// In units of the interface: the width that is always visible, and the height on a 16:9 screen. Taller screens show
// more height.
static constexpr float SEEN_WIDTH = 1138, USUAL_HEIGHT = 640;
static float MoreHeight() {
    auto const screen = engine::ScreenSize();
    return std::max(0.0f, SEEN_WIDTH * screen.y / screen.x - USUAL_HEIGHT);
}
static void Shift(engine::GameObject& object, Vec3 to) {
    engine::tween::Stop(object, engine::TweenKind::Move);  // it may still be sliding in
    engine::tween::MoveTo(object, {.vector = to, .time = 0.2f, .ease = engine::Ease::OutQuad, .isLocal = true});
}
// Moves the leader to the corner of the screen, where even a full hand doesn't cover the figure and its life.
void PlayerHandView::ShiftLeader(bool isRaised) {
    engine::Vec2 const corner(100, 82 + 0.06f * MoreHeight());
    auto const* view = battle_.FindCardView(battle_.GetBattle().BattlePlayer->Class());
    auto const& camera = battle_.Scene.BattleCamera;
    if (!view || !view->GameObject || !camera) return;
    auto& leader = *view->GameObject;
    if (!leaderRest_) leaderRest_ = leader.LocalPosition();
    if (!isRaised) return Shift(leader, *leaderRest_);
    auto const screen = engine::ScreenSize();
    auto const ray = camera->ScreenPointToRay(corner * std::min(screen.x / SEEN_WIDTH, screen.y / USUAL_HEIGHT));
    Vec3 const at = ray.origin + ray.direction * ((leader.Position().z - ray.origin.z) / ray.direction.z);
    Vec3 const local = leader.Parent() ? leader.Parent()->InverseTransformPoint(at) : at;
    Shift(leader, {local.x, local.y, leaderRest_->z});
}
// Moves the leader's counts above the leader, and the evolution points to the edge of the table, so that neither the
// hand nor the row covers them. If all counts are in one panel, it goes above the points.
void PlayerHandView::ShiftPanels(bool isRaised) {
    static constexpr float leaderHeight = 147, pointsHeight = 171, widestReach = 145;
    using Prefs = quivel::PlayerPrefsWrapper;
    bool const isFlat = Prefs::GetBool(Prefs::FIXEDUSE_COST_INFO);  // a straight hand lies higher
    bool const isOnePanel = Prefs::GetBool(Prefs::SHOW_PANEL_ALWAYS);
    // On a tall screen a straight hand reaches over the leader, and its upper edge is higher.
    float const aboveHand = leaderHeight + (isFlat ? std::min(MoreHeight(), widestReach) : 0);
    Vec3 const points(-135, (isFlat ? 203.0f : 145.0f) + 0.55f * MoreHeight(), 0);
    if (_epPanel) Shift(*_epPanel, quivel::Global::EP_PANEL_POSITION_PLAYER + (isRaised ? points : Vec3(0)));
    auto& panels = battle_.PlayerView().StatusPanelControl();
    panels.LiftStatusPanelAlways(isRaised ? points.y + pointsHeight : 0);
    if (auto* counts = panels.GetCountsPanel()) {
        if (!countsRest_) countsRest_ = counts->LocalPosition();
        Shift(*counts, *countsRest_ + (isRaised ? Vec3(0, aboveHand, 0) : Vec3(0)));
    }
    auto* const classes = panels.GetClassInfoAnchor();
    auto* const place = classes ? classes->GetComponent<engine::ScreenAnchor>() : nullptr;
    float const underClasses = isOnePanel ? 60 : 0;  // the class counts are above that panel
    if (place)
        engine::tween::ValueTo(*classes, {.from = place->pixelOffset.y,
                                          .to = isRaised ? aboveHand - underClasses : 0,
                                          .time = 0.2f,
                                          .ease = engine::Ease::OutQuad,
                                          .onUpdate = [place](float y) { place->pixelOffset.y = y; }});
}
void PlayerHandView::ShadeTable(bool isRaised) {
    auto* const shade = battle_.Scene.BtlContainer ? battle_.Scene.BtlContainer->Find("ShadeBehindHand") : nullptr;
    if (!shade) return;
    engine::tween::Stop(*shade);
    engine::tween::AlphaTo(*shade, {.to = isRaised ? 1.0f : 0.0f, .time = 0.2f});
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

// ---- the opponent's hand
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
