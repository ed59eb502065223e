// Where a number of quest points stands on the way from reward to reward.
#pragma once
#include <algorithm>
#include <vector>

namespace battle {
struct QuestPlace {
    int level = 0;
    int now = 0, need = 0;  // points within the level, of so many; 0: nothing comes after it
    int Rest() const { return std::max(0, need - now); }
    float Filled() const { return need < 1 ? 1 : std::clamp(float(now) / float(need), 0.0f, 1.0f); }
};
// necessary: what each level needs; the last one needs -1.
inline QuestPlace QuestPlaceOf(int points, const std::vector<int>& necessary) {
    QuestPlace place{0, points, 0};
    for (int const need : necessary) {
        ++place.level;
        place.need = std::max(0, need);
        if (need < 0 || place.now < need) break;
        if (place.level < int(necessary.size())) place.now -= need;
    }
    return place;
}
}  // namespace battle
