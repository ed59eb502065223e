/*
 * Counts how often each series is chosen and holds its files, loading them again when the list of
 * names changes.
 */
#include "screens/shop/series/series_files.h"

#include <algorithm>

namespace quivel {
void SeriesFiles::Load(int seriesId, AssetGroup::Names names, std::function<void()> loaded) {
    auto at = std::ranges::find(held_, seriesId, &Held::seriesId);
    if (at == held_.end()) {
        // Makes room before inserting. With counts 3, 1, 1, 2 the second entry goes, because
        // min_element returns the first minimum.
        if (held_.size() >= MAX_SERIES_CACHE_NUM) held_.erase(std::ranges::min_element(held_, {}, &Held::chosen));
        at = held_.insert(held_.end(), Held{seriesId});
    }
    ++at->chosen;
    if (at->files.IsLoaded() && at->names == names) return loaded();
    at->names = names;
    at->files.Load(std::move(names), std::move(loaded));
}
std::vector<int> SeriesFiles::SeriesIds() const {
    std::vector<int> ids;
    for (auto const& held : held_) ids.push_back(held.seriesId);
    return ids;
}
}  // namespace quivel
