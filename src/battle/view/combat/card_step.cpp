/*
 * Plays sounds and preloaded effects for the steps of card effects, and cleans up loaded effects.
 */
#include "battle/view/combat/card_step.h"

#include "battle/view/manager/shown_battle.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
KeptEffect::~KeptEffect() {
    // An active object has been started and is left to itself. Only one that is still inactive is
    // destroyed here.
    if (object && !object->ActiveSelf()) object->Destroy();
}
void PlayCardSe(quivel::SeType type) { ShownBattle::Sound().PlaySe(type); }
Vfx PlaySeVfx(quivel::SeType type) {
    return InstantVfx::Create([type] { PlayCardSe(type); });
}
void StartAtCard(quivel::EffectType type, const BattleCardView& view) {
    if (view.GameObject) ShownBattle::Effects().Start(type, view.GameObject->Position(), view.GameObject->Rotation());
}
}  // namespace battle
