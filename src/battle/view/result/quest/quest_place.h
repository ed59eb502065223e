// Calculates the quest level and its progress from a number of points.
#pragma once
#include <algorithm>
#include <vector>

namespace battle {
struct QuestPlace {
    int level = 0;
    int now = 0, need = 0;  // points within the level, and points that the level needs; need is 0 after the last level
    int Rest() const { return std::max(0, need - now); }
    float Filled() const { return need < 1 ? 1 : std::clamp(float(now) / float(need), 0.0f, 1.0f); }
};
// necessary: points that each level needs; -1 for the last one.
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
