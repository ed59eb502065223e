// What the game's managers ask of the downloaded assets, in the fewest words. While there is no resources manager every
// load ends at once, with nothing.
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
    // Calls back once all are there, or have failed; perhaps inside this call.
    static void LoadGroup(std::vector<std::string> names, std::function<void()> loaded, bool isProgress = false);
    static void RemoveGroup(std::span<const std::string> names);
    template <class T>
    static T* Load(std::string_view path);  // a texture, atlas or text; none: it isn't loaded
    template <class T>
    static T* Find(std::string_view path);                  // a layout or material, loaded or built in; else none
    static std::int64_t GetExistingSleeveId(std::int64_t);  // the default one where its pictures are missing
};
}  // namespace quivel
