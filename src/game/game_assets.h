// What the game's managers ask of the downloaded assets, in the fewest words. Before there is a resources manager, and
// for names that nobody lists, every load ends at once with nothing.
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
    static void LoadGroup(std::vector<std::string> names, std::function<void()> loaded);
    static void RemoveGroup(std::span<const std::string> names);
    static std::int64_t GetExistingSleeveId(std::int64_t);  // the default one where its pictures are missing
    template <class T> static T* Load(std::string_view path) { return dynamic_cast<T*>(Find(path, typeid(T))); }

private:
    static engine::Asset* Find(std::string_view path, const std::type_info&);
};
}  // namespace quivel
