#include "battle/view/moves/play_queue_view.h"

#include <algorithm>

#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "engine/tween/tween.h"

namespace battle {
bool PlayQueueViewBase::IsCardInQueue(const BattleCardView& view) const {
    return std::ranges::find(queuedCards, &view) != queuedCards.end();
}
Vfx PlayQueueViewBase::AddCardToViewVfx(BattleCardView& view, bool, bool) {
    if (IsCardInQueue(view)) return {};
    queuedCards.push_back(&view);
    view._isCardQueuedToBePlayed = view._hasCardEnteredPlayQueue = true;
    return InstantVfx::Create([this, view = engine::Ref(view)] {
        if (!view || !IsCardInQueue(*view)) return;
        battle_.SideView(isPlayer_).HandView().RearrangeHand(0.2f);
        view->SetForm(BattleCardView::Form::Hand);
        view->SetSortingOrder(150);
        auto& object = *view->GameObject;
        object.SetParent(battle_.Scene.BtlContainer.Get(), true);
        engine::tween::Stop(object);
        engine::tween::MoveTo(object, {.vector = {isPlayer_ ? -800.0f : 800.0f, 0, -60}, .time = 0.3f, .isLocal = true});
        engine::tween::ScaleTo(object, {.vector = engine::Vec3(1), .time = 0.3f});
    });
}
void PlayQueueViewBase::RemoveCardFromView(BattleCardView& view) {
    std::erase(queuedCards, &view);
    view.ResetPlayQueueFlags();
}
void PlayQueueViewBase::ForceClearPlayQueue() {
    for (auto* view : queuedCards) view->ResetPlayQueueFlags();
    queuedCards.clear();
}
}  // namespace battle
