// Movements described by keys: what each named part does while a state of an animator plays. Values add to how the part
// rests (scales and alphas multiply it), so that one movement suits parts in different places.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/asset.h"

namespace engine {
class Json;

struct AnimatorState {
    std::string name;
    float length = 0.3f;
    bool loop = false;
    std::string next = "idle";  // after its end; "": stays
    std::string clip;           // "": named like the state
    float frameRate = 30;
};

struct Pose {
    enum Value : unsigned char { X, Y, Z, TurnX, TurnY, Turn, ScaleX, ScaleY, Alpha, Count };
    float values[Count] = {0, 0, 0, 0, 0, 0, 1, 1, 1};
    Vec3 Move() const { return {values[X], values[Y], values[Z]}; }
    Vec3 Angles() const { return {values[TurnX], values[TurnY], values[Turn]}; }  // degrees
};

struct Motion {
    struct Track {
        std::string part;
        Pose::Value value;
        std::vector<Vec2> keys;  // time and value; smooth from one to the next
        float At(float time) const;
    };
    AnimatorState state;
    std::string face;  // of a figure meanwhile
    std::vector<Track> tracks;
};
using Motions = std::vector<Motion>;
const Motion* FindMotion(const Motions&, std::string_view name);
Motions ReadMotions(const Json&);  // throws where it is malformed

struct MotionsAsset : Asset {
    using Asset::Asset;
    Motions motions;
};
}  // namespace engine
