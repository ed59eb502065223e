// An effect of a leader's skin. It ends at once, but its object stays until the last particle has gone.
#pragma once
#include <functional>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class SkinEffectVfx : public VfxBase, public IEffectVfx {
public:
    using GetEffect = std::function<engine::GameObject*()>;  // called when the effect is played
    SkinEffectVfx(GetEffect getLoadedEffectObject, int order = -1);
    void Play() override;
    IEffectVfx* AsEffect() override { return this; }
    bool IsEffectEnd() const override { return isEffectEnd_; }
    void RemoveCheck() override;
    void DestroyEffect() override;
    void UpdateEffect() override;

private:
    GetEffect _getLoadedEffectObject;
    engine::Ref<engine::GameObject> _effectObject;
    int _order;
    bool isEffectEnd_ = false;
};
}  // namespace battle
