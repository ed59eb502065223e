// Data of effects for cards: movement and type. Battles play them.
#pragma once
#include "engine/audio/audio_source.h"
#include "engine/core/game_object.h"
#include "engine/render/animator.h"
#include "masterdata/cards/effect_types.h"

namespace quivel {
struct EffectIdx : engine::Component {};

class EffectBattle : public EffectIdx {
public:
    void Start() override;
    void Fields(engine::Binder&) override;
    void PlaySummon(engine::Vec3 p0);

    EffectMoveType moveType = EffectMoveType::NONE;
    EffectEngineType engineType = EffectEngineType::NONE;
    engine::Ref<engine::AudioSource> ESoundSource;  // its cue is the sound of the effect
    engine::Vec3 FromPos{0};
    engine::Ref<engine::Animation> AnimationObj;  // only for SOLID effects
};
}  // namespace quivel
