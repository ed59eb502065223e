/*
 * Passes asset calls on to the ResourcesManager and gives simple answers while there is none:
 * groups count as loaded, Load gives null and a sleeve id comes back unchanged. Find works without
 * the manager and tries loaded assets first, then built-in ones.
 */
#include "game_assets.h"

#include "engine/assets/loader.h"
#include "engine/assets/resources.h"
#include "engine/render/material.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"

namespace quivel {
static ResourcesManager* Resources() { return Toolbox::ResourcesManager.Get(); }

void GameAssets::LoadGroup(std::vector<std::string> names, std::function<void()> loaded, bool isProgress) {
    if (auto* resources = Resources())
        resources->StartCoroutine_LoadAssetGroupAsync(names, std::move(loaded), isProgress);
    else if (loaded)
        loaded();
}
void GameAssets::RemoveGroup(std::span<const std::string> names) {
    if (auto* resources = Resources()) resources->RemoveAssetGroup({names.begin(), names.end()});
}
std::int64_t GameAssets::GetExistingSleeveId(std::int64_t id) {
    return Resources() ? Resources()->GetExistingSleeveId(id) : id;
}
template <class T>
T* GameAssets::Load(std::string_view path) {
    // An empty path gives null without asking the manager.
    return Resources() && !path.empty() ? Resources()->LoadObject<T>(path, true) : nullptr;
}
template <class T>
T* GameAssets::Find(std::string_view path) {
    auto* loaded = engine::FindAsset<T>(path);
    return loaded ? loaded : engine::LoadResource<T>(path);
}
// The templates are defined only here, so other code can use just the types listed. A new type
// needs its own line.
template engine::LayoutAsset* GameAssets::Find(std::string_view);
template engine::Material* GameAssets::Find(std::string_view);
template engine::Texture* GameAssets::Load(std::string_view);
template engine::Atlas* GameAssets::Load(std::string_view);
template engine::TextAsset* GameAssets::Load(std::string_view);
}  // namespace quivel
