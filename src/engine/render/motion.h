// Animations by keyframes: how each named part moves in a state of an animator. Values are added to the part's normal
// position (scale and alpha are multiplied), so that a motion fits parts in different places.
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
    std::string next = "idle";  // the next state; "": stays in this one
    std::string clip;           // "": the same name as the state
    float frameRate = 30;
};

struct Pose {
    enum Value : unsigned char { X, Y, Z, TurnX, TurnY, Turn, ScaleX, ScaleY, Alpha, Count };
    float values[Count] = {0, 0, 0, 0, 0, 0, 1, 1, 1};
    Vec3 Move() const { return {values[X], values[Y], values[Z]}; }
    Vec3 Angles() const { return {values[TurnX], values[TurnY], values[Turn]}; }  // in degrees
};

struct Motion {
    struct Track {
        std::string part;
        Pose::Value value;
        std::vector<Vec2> keys;  // time and value, with smooth changes between them
        float At(float time) const;
    };
    AnimatorState state;
    std::string face;  // a figure's face during the motion
    std::vector<Track> tracks;
};
using Motions = std::vector<Motion>;
const Motion* FindMotion(const Motions&, std::string_view name);
Motions ReadMotions(const Json&);  // throws if it is malformed

struct MotionsAsset : Asset {
    using Asset::Asset;
    Motions motions;
};
}  // namespace engine
