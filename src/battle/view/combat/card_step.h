// Steps of effects that need a card's object. They do nothing if the object is gone.
#pragma once
#include <utility>

#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "game/effects/effect_type.h"
#include "game/sound/se_type.h"

namespace battle {
template <class F>
Vfx CardStep(BattleCardView& view, F action) {  // action gets the card's view and the view of its side
    return InstantVfx::Create([view = engine::Ref(view), action = std::move(action)] {
        if (view && view->GameObject) action(*view, view->Battle().SideView(view->IsPlayer()));
    });
}
struct KeptEffect {  // destroys a loaded effect that was never played
    ~KeptEffect();
    engine::Ref<engine::GameObject> object;
};
Vfx PlaySeVfx(quivel::SeType);
void PlayCardSe(quivel::SeType);
// Starts one of the preloaded effects at the card, with the card's rotation.
void StartAtCard(quivel::EffectType, const BattleCardView&);
}  // namespace battle
