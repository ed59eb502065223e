// Caches the pictures of series that the player has looked at. The series that were opened least often are removed
// first.
#pragma once
#include <functional>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class SeriesFiles {
public:
    static constexpr std::size_t MAX_SERIES_CACHE_NUM = 4;
    // Calls `loaded` when the files are loaded, or at once if they already are.
    void Load(int seriesId, AssetGroup::Names, std::function<void()> loaded);
    void Clear() { held_.clear(); }
    std::vector<int> SeriesIds() const;

private:
    struct Held {
        int seriesId, chosen = 0;
        AssetGroup::Names names = {};
        AssetGroup files = {};
    };
    std::vector<Held> held_;
};
}  // namespace quivel
