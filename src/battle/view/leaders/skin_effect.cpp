/*
 * Shows an already loaded object as an effect and removes it when it has finished. Play fetches
 * the object, sets its drawing order and switches it on. After that, UpdateEffect runs RemoveCheck
 * until animation and particles are done, and DestroyEffect then reports the end through
 * isEffectEnd_.
 */
#include "skin_effect.h"

#include "battle/show/battle_manager_base.h"
#include "engine/render/animator.h"
#include "engine/render/particles.h"

namespace battle {
SkinEffectVfx::SkinEffectVfx(GetEffect getLoadedEffectObject, int order)
    : _getLoadedEffectObject(std::move(getLoadedEffectObject)), _order(order) {}

void SkinEffectVfx::Play() {
    end_ = true;
    // During recovery the getter isn't called, so _effectObject stays empty and the effect counts
    // as finished within this call.
    if (!BattleManagerBase::IsRecovering()) _effectObject = _getLoadedEffectObject();
    if (!_effectObject) {
        isEffectEnd_ = true;
        return;
    }
    for (auto* particles : _effectObject->GetComponentsInChildren<engine::ParticleSystem>(true))
        particles->sortingOrder = _order;
    _effectObject->SetActive(true);
}

void SkinEffectVfx::UpdateEffect() {
    if (_effectObject)
        RemoveCheck();
    else
        isEffectEnd_ = true;
}

void SkinEffectVfx::RemoveCheck() {
    if (auto* animation = _effectObject->GetComponentInChildren<engine::Animation>()) {
        if (animation->IsPlaying()) return;
        animation->gameObject().SetActive(false);
    }
    for (auto* child : _effectObject->Children())
        if (auto* particles = child->GetComponent<engine::ParticleSystem>(); particles && particles->IsAlive()) return;
    DestroyEffect();
}

void SkinEffectVfx::DestroyEffect() {
    if (_effectObject) _effectObject->Destroy();
    _effectObject = {};
    isEffectEnd_ = true;
}
}  // namespace battle
