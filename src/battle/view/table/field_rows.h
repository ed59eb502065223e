// The differences between stages: Json/BattleStages has a row for each. The scripts that draw the stages read it, too.
// A list of steps (field_steps.cpp) describes the opening, a touch and the shaking:
//   "se appear_1; eye 7 -650 -699 -74 -179 179; fly 2 InOutQuad 0 -871 -736 -139; wait 2"
// "like" copies all that a row doesn't set itself. Poses are local positions and angles in degrees.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/tween/tween.h"
#include "game/effects/effect_type.h"

namespace battle {
struct FieldStep {
    std::string Verb;
    int Draw = 0, Below = 0;  // "2: …" runs only if 2 was drawn; "below 4: …" runs only after fewer than 4 touches
    std::vector<std::string> Words;  // names of parts and other texts
    std::vector<float> Numbers;
    engine::Ease Easing = engine::Ease::OutExpo;

    float Number(std::size_t index) const { return index < Numbers.size() ? Numbers[index] : 0; }
    std::string_view Word(std::size_t index) const {
        return index < Words.size() ? std::string_view(Words[index]) : std::string_view();
    }
    engine::Vec3 Vector(std::size_t index) const { return {Number(index), Number(index + 1), Number(index + 2)}; }
};
using FieldSteps = std::vector<FieldStep>;

struct FieldRow {
    std::string Name;
    int FieldId = 0;
    int FieldEffectId = 0;         // the stage whose effects, sounds and music are used
    int Scenery = 0;               // the stage whose pictures are used with other lighting; 0: its own
    bool HasOwnMusic = false;      // overrides the battle's music
    std::string Model, Particles;  // empty: it has none
    struct Part {
        std::string Key, Path;
    };
    std::vector<Part> Objects;          // below the model
    std::vector<Part> ParticleSystems;  // below the particles, or below the model if the path has folders
    std::vector<std::string> Whims;     // idle animations
    std::string Picture;                // a picture with text in the player's language, for the parts in Shows
    std::vector<std::string> Shows;
    quivel::EffectType Set = quivel::EffectType::NONE;
    std::vector<quivel::EffectType> Taps[2];  // effects of touching each of the two areas
    FieldSteps Build, Opening, Gimic, Shake;
};

const std::vector<FieldRow>& FieldRows();
const FieldRow& FieldRowOf(int fieldId);           // an unknown id is logged and returns the simple stage
FieldSteps ReadFieldSteps(std::string_view text);  // unreadable steps are logged and skipped
bool IsFieldVerb(std::string_view verb);
}  // namespace battle
