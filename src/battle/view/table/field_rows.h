// What stages differ in: the file Json/BattleStages has a row for each, and the drawing of their pictures reads it,
// too. What a stage does at its opening, when its toy is touched and when it shakes is a list of steps
// (field_steps.cpp):
//     "se appear_1; eye 7 -650 -699 -74 -179 179; fly 2 InOutQuad 0 -871 -736 -139; wait 2"
// "like" takes over all that a row doesn't say itself. Poses are local positions and angles in degrees.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/tween/tween.h"
#include "game/effects/effect_type.h"

namespace battle {
struct FieldStep {
    std::string Verb;
    int Draw = 0, Below = 0;  // "2: …": only when 2 was drawn; "below 4: …": only with fewer touches than that
    std::vector<std::string> Words;  // names of parts and what else is no number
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
    int FieldEffectId = 0;         // whose effects, sounds and music it has
    int Scenery = 0;               // whose pictures it stands in, in another light; 0: its own
    bool HasOwnMusic = false;      // whatever the battle asks for
    std::string Model, Particles;  // "": it has none
    struct Part {
        std::string Key, Path;
    };
    std::vector<Part> Objects;          // below the model
    std::vector<Part> ParticleSystems;  // below the particles; with folders in its path: below the model
    std::vector<std::string> Whims;     // what moves by itself now and then
    std::string Picture;                // one in the player's language, for the parts that show it
    std::vector<std::string> Shows;
    quivel::EffectType Set = quivel::EffectType::NONE;
    std::vector<quivel::EffectType> Taps[2];  // of both areas
    FieldSteps Build, Opening, Gimic, Shake;
};

const std::vector<FieldRow>& FieldRows();
const FieldRow& FieldRowOf(int fieldId);           // an unknown one is logged, and the simple stage stands in
FieldSteps ReadFieldSteps(std::string_view text);  // what can't be read is logged and left out
bool IsFieldVerb(std::string_view verb);
}  // namespace battle
