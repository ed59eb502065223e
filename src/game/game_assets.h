// Short functions for downloaded assets, for the game's managers. Without a ResourcesManager, loads finish at once
// without a result.
#pragma once
#include <cstdint>
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/asset.h"

namespace quivel {
struct GameAssets {
    // Calls back when all assets were loaded or have failed, possibly before it returns.
    static void LoadGroup(std::vector<std::string> names, std::function<void()> loaded, bool isProgress = false);
    static void RemoveGroup(std::span<const std::string> names);
    template <class T>
    static T* Load(std::string_view path);  // a texture, atlas or text; null if it isn't loaded
    template <class T>
    static T* Find(std::string_view path);  // a layout or material, loaded or built in; null if there is none
    static std::int64_t GetExistingSleeveId(std::int64_t);  // returns the default sleeve if pictures are missing
};
}  // namespace quivel
