/*
 * Prepares one original of each named effect and hands out copies. Load first fetches the layouts,
 * then MakeOriginals builds the originals under store_ and passes them on for their materials,
 * which ends with the caller's callback. Add finds an effect only after that second step has
 * begun.
 */
#include "screens/shop/opening/show_effects.h"

#include "engine/core/log.h"
#include "engine/render/particles.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"

namespace quivel {
using engine::GameObject;

ShowEffects::~ShowEffects() {
    // Null until MakeOriginals has run, so there may be nothing to remove.
    if (materials_) GameAssets::RemoveGroup(*materials_);
}
void ShowEffects::Load(const std::vector<std::string>& names, std::function<void()> loaded) {
    AssetGroup::Names groups;
    for (auto const& name : names) groups.push_back(GetAssetTypePath(name, AssetLoadPathType::Effect2D, false));
    layouts_.Load(std::move(groups), [this, names, loaded = std::move(loaded)] { MakeOriginals(names, loaded); });
}
void ShowEffects::MakeOriginals(const std::vector<std::string>& names, std::function<void()> made) {
    std::vector<engine::Ref<GameObject>> all;
    for (auto const& name : names) {
        auto const path = GetAssetTypePath(name, AssetLoadPathType::Effect2D, true);
        // A missing effect gets a warning and no entry, so the others still load and Add returns
        // null for this name.
        if (GameAssets::Find<engine::LayoutAsset>(path))
            all.emplace_back(originals_[name] = engine::MakeEffect(path, store_.Get()));
        else
            engine::LogWarning("the effect " + name + " is not there");
    }
    materials_ = GameMgr::GetIns()->GetEffectMgr().SetUIParticleShader(std::move(all), std::move(made));
}
GameObject* ShowEffects::Add(std::string_view name, GameObject& parent) const {
    auto const original = originals_.find(name);
    if (original == originals_.end() || !original->second) return nullptr;
    auto& effect = engine::AddChild(parent, *original->second);
    effect.SetLayer(parent.layer, true);
    effect.SetActive(true);
    return &effect;
}
}  // namespace quivel
