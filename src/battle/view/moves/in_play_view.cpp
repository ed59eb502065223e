#include "battle/view/moves/in_play_view.h"

#include <algorithm>

#include "battle/view/cards/battle_card_view.h"
#include "engine/tween/tween.h"

namespace battle {
engine::Vec3 InPlayCardControl::CalcPosition(int cardCount, int index, bool isPlayer) {
    float const x = float(index) * cBaseX - float(cardCount - 1) * cBaseX / 2;
    return {isPlayer ? x : -x, 0, 0};
}
void InPlayCardControl::RearrangePlayerInplay(float time, const std::vector<BattleCardView*>& views) {
    for (int i = 0; i < int(views.size()); ++i) {
        auto& view = *views[std::size_t(i)];
        if (view.isHiddenFromInPlayView) continue;
        auto& object = *view.GameObject;
        engine::tween::Stop(object);
        engine::tween::MoveTo(object, {.vector = CalcPosition(int(views.size()), i, isPlayer_), .time = time, .isLocal = true});
        engine::tween::ScaleTo(object, {.vector = engine::Vec3(1), .time = time});
        view.SetSortingOrder(20 + i);
    }
}

int InPlayViewBase::GetViewIndex(const BattleCardView& view) const {
    auto const at = std::ranges::find(battleCardViewList, &view);
    return at == battleCardViewList.end() ? -1 : int(at - battleCardViewList.begin());
}
void InPlayViewBase::AddCardToView(BattleCardView& view, float time) {
    if (GetViewIndex(view) < 0) battleCardViewList.push_back(&view);
    view.ResetPlayQueueFlags();
    view.GameObject->SetParent(inPlayCardControl.RowTransform.Get(), true);
    view.SetForm(BattleCardView::Form::InPlay);
    RearrangeInplay(time);
}
void InPlayViewBase::RemoveCardFromView(BattleCardView& view, float time) {
    if (std::erase(battleCardViewList, &view)) RearrangeInplay(time);
}
void InPlayViewBase::RearrangeInplay(float time) { inPlayCardControl.RearrangePlayerInplay(time, battleCardViewList); }
void InPlayViewBase::Replacement(BattleCardView& original, BattleCardView& now) {
    int const at = GetViewIndex(original);
    if (at < 0) return;
    battleCardViewList[std::size_t(at)] = &now;
    now.GameObject->SetParent(inPlayCardControl.RowTransform.Get(), false);
    now.GameObject->SetLocalPosition(original.GameObject->LocalPosition());
    original.SetForm(BattleCardView::Form::Hidden);
    now.SetForm(BattleCardView::Form::InPlay);
    RearrangeInplay(0.2f);
}
engine::Vec3 InPlayViewBase::GetPositionInView(const BattleCardView& view) const {
    int const at = GetViewIndex(view), count = int(battleCardViewList.size()) + (at < 0);
    return inPlayCardControl.RowTransform->TransformPoint(
        InPlayCardControl::CalcPosition(count, at < 0 ? count - 1 : at, isPlayer_));
}
}  // namespace battle
