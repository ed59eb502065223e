#include "battle/view/combat/card_step.h"

#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
KeptEffect::~KeptEffect() {
    if (object && !object->ActiveSelf()) object->Destroy();
}
void PlayCardSe(quivel::SeType type) { quivel::GameMgr::GetIns()->GetSoundMgr().PlaySe(type); }
Vfx PlaySeVfx(quivel::SeType type) {
    return InstantVfx::Create([type] { PlayCardSe(type); });
}
void StartAtCard(quivel::EffectType type, const BattleCardView& view) {
    if (view.GameObject)
        quivel::GameMgr::GetIns()->GetEffectMgr().Start(type, view.GameObject->Position(), view.GameObject->Rotation());
}
}  // namespace battle
