#include "field_rows.h"

#include "engine/core/log.h"
#include "field.h"

namespace battle {
using quivel::EffectType;
using engine::Vec3;

static constexpr std::string_view arenaParticles[] = {"opening"};
static constexpr Vec3 arenaCurve[] = {{1700, -550, -220}, {700, -200, 20}, {-240, -190, -70}};

static constexpr FieldRow fieldRows[] = {
    {.Name = "ArenaField",
     .FieldId = 9,
     .FieldEffectId = 9,
     .Model = "md_bf_arna_root",
     .Particles = "Particles09",
     .Objects = {},
     .ParticleSystems = arenaParticles,
     .OpeningParticles = "opening",
     .Set = EffectType::CMN_FIELD_SET_9,
     .Tap = {EffectType::CMN_FIELD_TAP_9_1, EffectType::CMN_FIELD_TAP_9_1},
     .Opening = {.Start = {2700, -880, 300}, .StartRot = {-19, -90, 90}, .Curve = arenaCurve,
                 .EndRot = {-37, -117, 107}, .TurnDelay = 1, .HasZoomOutSe = true}},
};

const FieldRow& FieldRowOf(int fieldId) {
    const FieldRow* simple = fieldRows;
    for (auto& row : fieldRows) {
        if (row.FieldId == fieldId) return row;
        if (row.FieldId == BackGroundBase::SIMPLE_STAGE_ID) simple = &row;
    }
    engine::LogWarning("there is no stage " + std::to_string(fieldId) + ": the simple one stands in");
    return *simple;
}
}  // namespace battle
