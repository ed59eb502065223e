// The pictures of the last series that were looked at. Those that were chosen least often make room for others.
#pragma once
#include <functional>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class SeriesFiles {
public:
    static constexpr std::size_t MAX_SERIES_CACHE_NUM = 4;
    // Calls back once they are there: at once, if they already are.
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
