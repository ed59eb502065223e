// Counts what a screen may leave behind: objects and loaded files.
#pragma once
#include "played_game.h"

namespace quivel {
inline std::size_t CountObjects(const engine::GameObject& from) {
    std::size_t count = 1;
    for (auto* child : from.Children()) count += CountObjects(*child);
    return count;
}
inline std::pair<std::size_t, std::size_t> ObjectsAndFiles() {
    std::size_t objects = 0, files = 0;
    for (auto* root : engine::AllRoots()) objects += CountObjects(*root);
    for (auto& handle : Toolbox::AssetManager->Handles())
        files += Toolbox::ResourcesManager->IsLoadedAssetBundle(handle->AssetName);
    return {objects, files};
}
}  // namespace quivel
