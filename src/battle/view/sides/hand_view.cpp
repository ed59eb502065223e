#include "battle/view/sides/hand_view.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::Vec3;

// ---- the places
HandControl::Slot HandControl::GetSlot(int index, int count) const {
    float const width = std::min(float(count - 1) * 200, 700.0f);
    float const part = count < 2 ? 0 : float(index) / float(count - 1);
    float const at = isPlayer_ ? part - 0.5f : 0.5f - part;  // seen from the player
    if (IsHandStateFocus() && isPlayer_)
        return {{width * (1 + 0.04f * float(count)) * at + (count < 2 ? 0 : 65.0f), 130, -30}, Vec3(0), Vec3(1.05f)};
    return {{(isPlayer_ ? 500.0f : -500.0f) + 0.7f * width * at, isPlayer_ ? 40.0f : -7.5f, 0}, Vec3(0), Vec3(0.7f)};
}
void HandControl::AttachCardView(BattleCardView& view) { view.GameObject->SetParent(HandTransform.Get(), true); }
void HandControl::RearrangeHand(float time, const std::vector<BattleCardView*>& views) {
    std::vector<BattleCardView*> shown;
    for (auto* view : views)
        if (!view->isHiddenFromHandView && !view->_hasCardEnteredPlayQueue) shown.push_back(view);
    for (int i = 0; i < int(shown.size()); ++i) {
        auto& object = *shown[std::size_t(i)]->GameObject;
        auto const slot = GetSlot(i, int(shown.size()));
        engine::tween::Stop(object);
        engine::tween::MoveTo(object, {.vector = slot.Position, .time = time, .isLocal = true});
        engine::tween::RotateTo(object, {.vector = slot.Rotation, .time = time, .isLocal = true});
        engine::tween::ScaleTo(object, {.vector = slot.Scale, .time = time});
        shown[std::size_t(i)]->SetSortingOrder(100 + i);
    }
}

// ---- the cards
HandViewBase::HandViewBase(ShownBattle& battle, engine::GameObject& hand, bool isPlayer)
    : battle_(battle), _handControl(hand, isPlayer) {}
int HandViewBase::GetViewIndex(const BattleCardView& view) const {
    auto const at = std::ranges::find(_battleCardViewList, &view);
    return at == _battleCardViewList.end() ? -1 : int(at - _battleCardViewList.begin());
}
void HandViewBase::AddCardToViewWithoutRearrange(BattleCardView& view) {
    view.isHiddenFromHandView = false;
    view.ResetPlayQueueFlags();
    if (GetViewIndex(view) < 0) _battleCardViewList.push_back(&view);
    _handControl.AttachCardView(view);
    view.SetForm(view.IsPlayer() ? BattleCardView::Form::Hand : BattleCardView::Form::Back);
}
void HandViewBase::AddCardToView(BattleCardView& view, float time) {
    AddCardToViewWithoutRearrange(view);
    RearrangeHand(time);
}
void HandViewBase::RemoveCardFromViewWithoutRearrange(BattleCardView& view) {
    std::erase(_battleCardViewList, &view);
    view.HideCanPlayEffect();
}
void HandViewBase::RemoveCardFromView(BattleCardView& view, float time) {
    if (GetViewIndex(view) < 0) return;
    RemoveCardFromViewWithoutRearrange(view);
    RearrangeHand(time);
}
void HandViewBase::HideCardFromView(BattleCardView& view) {
    view.isHiddenFromHandView = true;
    RearrangeHand(REARRANGE_TIME);
}
void HandViewBase::UnhideCardFromView(BattleCardView& view, float time) {
    view.isHiddenFromHandView = false;
    RearrangeHand(time);
}
void HandViewBase::ReplaceCardInView(BattleCardView& original, BattleCardView& now) {
    int const at = GetViewIndex(original);
    if (at < 0) return;
    _battleCardViewList[std::size_t(at)] = &now;
    _handControl.AttachCardView(now);
    now.GameObject->SetLocalPosition(original.GameObject->LocalPosition());
    now.SetForm(original.GetForm());
    original.SetForm(BattleCardView::Form::Hidden);
    RearrangeHand(REARRANGE_TIME);
}
void HandViewBase::SortLike(const CardList& hand) {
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
void HandViewBase::RearrangeHand(float time) { _handControl.RearrangeHand(time, _battleCardViewList); }
Vfx HandViewBase::HandFocus() {
    return InstantVfx::Create([this] {
        _handControl.SetHandState(HandControl::HandState::Focus);
        RearrangeHand(REARRANGE_TIME);
    });
}
Vfx HandViewBase::HandUnfocus() {
    return InstantVfx::Create([this] {
        _handControl.SetHandState(HandControl::HandState::Unfocus);
        RearrangeHand(REARRANGE_TIME);
    });
}
}  // namespace battle
