// Steps of effects that need a card on the screen. Once its object is gone they do nothing.
#pragma once
#include <utility>

#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "game/effects/effect_type.h"
#include "game/sound/se_type.h"

namespace battle {
template <class F>
Vfx CardStep(BattleCardView& view, F action) {  // (view, its side's view)
    return InstantVfx::Create([view = engine::Ref(view), action = std::move(action)] {
        if (view && view->GameObject) action(*view, view->Battle().SideView(view->IsPlayer()));
    });
}
struct KeptEffect {  // what was loaded and may never have its turn
    ~KeptEffect();
    engine::Ref<engine::GameObject> object;
};
Vfx PlaySeVfx(quivel::SeType);
void PlayCardSe(quivel::SeType);
// One of the effects that are kept ready, where the card is and turned like it.
void StartAtCard(quivel::EffectType, const BattleCardView&);
}  // namespace battle
