#include "motion.h"

#include <algorithm>
#include <stdexcept>

#include "engine/data/json.h"

namespace engine {
float Motion::Track::At(float time) const {
    if (keys.empty()) return 0;
    if (time <= keys.front().x) return keys.front().y;
    for (std::size_t i = 1; i < keys.size(); ++i) {
        if (time >= keys[i].x) continue;
        const float t = (time - keys[i - 1].x) / std::max(keys[i].x - keys[i - 1].x, 1e-5f);
        return keys[i - 1].y + (keys[i].y - keys[i - 1].y) * t * t * (3 - 2 * t);
    }
    return keys.back().y;
}

const Motion* FindMotion(const Motions& motions, std::string_view name) {
    const auto found = std::find_if(motions.begin(), motions.end(), [&](auto& m) { return m.state.name == name; });
    return found == motions.end() ? nullptr : &*found;
}

// For example: {"idle": {"length": 4, "loop": true, "next": "idle", "parts": {"head": {"turn": [[0, 0], [2, 5]]}}}}
Motions ReadMotions(const Json& json) {
    static constexpr std::string_view names[] = {"x", "y", "z", "turnX", "turnY", "turn", "scaleX", "scaleY", "alpha"};
    static_assert(std::size(names) == Pose::Count);
    Motions motions;
    for (auto& [name, row] : json.Members()) {
        Motion& m = motions.emplace_back();
        m.state.name = name;
        m.state.length = std::max(float(row.Get("length", 0.3)), 0.01f);
        m.state.loop = row.Get("loop", false);
        m.state.next = row.Get("next", "idle");
        m.face = row.Get("face", "");
        const Json* parts = row.Find("parts");
        if (!parts) continue;
        for (auto& [part, tracks] : parts->Members())
            for (auto& [value, keys] : tracks.Members()) {
                const auto at = std::find(std::begin(names), std::end(names), value);
                if (at == std::end(names)) throw std::runtime_error("a part has no value " + value);
                auto& track = m.tracks.emplace_back(Motion::Track{part, Pose::Value(at - std::begin(names)), {}});
                for (auto& key : keys.Items()) track.keys.push_back({key[0].ToFloat(), key[1].ToFloat()});
            }
    }
    return motions;
}
}  // namespace engine
