#include "screens/shop/shared/layout_effect.h"

#include "engine/ui/widget.h"
#include "game/effects/ui_particle_effects.h"
#include "game/game_assets.h"

namespace quivel {
void GachaLayoutEffect::Setup(const std::string& effectName, Objects over) {
    Clear();
    if (over.empty()) return;
    auto begin = [this, effectName, over = std::move(over)] {
        auto& group = UIParticleEffectManager::Instance().CreateNewGroup(gameObject().NeedComponent<engine::Picture>());
        group_ = group;
        for (auto const& object : over)
            group.StartEffect({.Parent = object.Get(), .EffectName = effectName, .UnloadAssetList = &materials_}, true);
    };
    files_.Load({GetAssetTypePath(effectName, AssetLoadPathType::Effect2D, false)}, std::move(begin));
}
void GachaLayoutEffect::Clear() {
    files_.Release();
    if (group_) UIParticleEffectManager::Instance().Remove(group_.Get());
    GameAssets::RemoveGroup(std::exchange(materials_, {}));
}
void GachaLayoutEffect::OnDestroy() { Clear(); }
}  // namespace quivel
