/*
 * Lets Master read its tables from downloaded bundles, by passing its requests on to the resources
 * manager and GameAssets.
 */
#include "downloaded_tables.h"

#include "framework/assets/resources_manager.h"
#include "game/game_assets.h"

namespace quivel {
void DownloadedTables::LoadAssetGroup(const std::vector<std::string>& bundles, std::function<void()> loaded) {
    // All at once, because that is faster for so many small files.
    auto* const resources = Toolbox::ResourcesManager.Get();
    // Without a resources manager nothing is loaded, but the callback still runs, so whoever waits
    // for it can go on.
    if (resources)
        resources->StartCoroutine_LoadAssetGroupSync(bundles, std::move(loaded), true);
    else
        loaded();
}
void DownloadedTables::RemoveAssetGroup(const std::vector<std::string>& bundles) { GameAssets::RemoveGroup(bundles); }
std::optional<std::string> DownloadedTables::LoadText(std::string_view path) {
    auto* const text = GameAssets::Load<engine::TextAsset>(path);
    // A missing asset gives nullopt, while an empty one gives an empty text.
    return text ? std::optional(text->text) : std::nullopt;
}
bool DownloadedTables::IsKnown(std::string_view bundle) {
    auto* const resources = Toolbox::ResourcesManager.Get();
    return resources && resources->ExistsAssetBundleManifest(bundle);
}
}  // namespace quivel
