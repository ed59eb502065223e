/*
 * Creates particle effects for 2D screens from templates, and lets one particle system emit for
 * several child objects. CreateEffect2D puts a loaded template under a parent, corrects its scale
 * and colour, sets up its materials and records the assets that must be released with the screen.
 * A SharedParticleEmitter switches the emission of its system off and counts down a timer in
 * Update instead, where the UniqueParticleParam of a child overrides the values of the system.
 */
#include "masterdata/effect_helpers.h"

#include "engine/core/game_object.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/render/material.h"
#include "engine/render/particles.h"

namespace quivel {
engine::GameObject* EffectUtility::CreateEffect2D(const Effect2dCreateParam& param, IEffect2dServices& services) {
    // Invalid parameters skip the load, so the parent and the asset list are known to be set where
    // they are dereferenced below.
    auto* const original = param.IsValid() ? services.LoadTemplate(param.EffectName) : nullptr;
    if (!original) {
        engine::LogError("the effect " + param.EffectName + " can't be shown");
        return nullptr;
    }
    auto& effect = engine::AddChild(*param.Parent, *original);
    // Undoes the scale of the screens, because particles need their original size.
    if (float const scale = services.RootScale(); scale != 0) effect.SetLocalScale(effect.LocalScale() / scale);
    if (param.ColorCode) {
        auto const [r, g, b, a] = ColorCode::Get(*param.ColorCode);
        for (auto* system : effect.GetComponentsInChildren<engine::ParticleSystem>(true)) {
            system->startColor = {r, g, b, a};
            // Existing particles carry a start colour of their own, so changing the system alone
            // would leave them in the old one.
            for (auto& particle : system->particles) particle.startColor = system->startColor;
        }
    }
    auto const assets = services.SetUIParticleShader(effect, param.MaterialSetEndCallback);
    param.UnloadAssetList->insert(param.UnloadAssetList->end(), assets.begin(), assets.end());
    effect.SetActive(param.InitActive);
    return &effect;
}

void UniqueParticleParam::Fields(engine::Binder& b) {
    b("angularVelocity", angularVelocity);
    b("axisOfRotation", axisOfRotation);
    b("color", color);
    b("lifeTime", lifeTime);
    b("randomSeed", randomSeed);
    b("rotation", rotation);
    b("size", size);
    b("startLifeTime", startLifeTime);
    b("velocity", velocity);
}

void SharedParticleEmitter::Start() {
    particleSystem = gameObject().GetComponent<engine::ParticleSystem>();
    if (!particleSystem) return Destroy();
    particleSystem->emission = false;
    timer = particleSystem->startDelay;
    // A rate of 4 gives 0.25 seconds between two emissions. A rate of 0 keeps the default of 1
    // second and avoids a division by zero.
    if (particleSystem->emissionRate > 0) emissionFrequency = 1 / particleSystem->emissionRate;
}

void SharedParticleEmitter::Update() {
    if (!particleSystem) return;
    timer -= engine::World::Get().clock().deltaTime;
    if (timer > 0) return;
    auto& system = *particleSystem;
    for (auto* child : gameObject().Children()) {
        engine::Particle particle{.position = child->LocalPosition(),
                                  .startColor = system.startColor,
                                  .startSize = system.startSize,
                                  .startLifetime = system.startLifetime,
                                  .remainingLifetime = system.startLifetime,
                                  .rotation = system.startRotation};
        if (auto* unique = child->GetComponent<UniqueParticleParam>()) {
            particle.velocity = unique->velocity;
            particle.startColor = unique->color;
            particle.startSize = unique->size;
            particle.startLifetime = unique->startLifeTime;
            particle.remainingLifetime = unique->lifeTime;
            particle.rotation = unique->rotation;
            particle.angularVelocity = unique->angularVelocity;
            particle.axisOfRotation = unique->axisOfRotation;
            // A negative seed wraps around, so -1 becomes 4294967295.
            particle.randomSeed = static_cast<std::uint32_t>(unique->randomSeed);
        }
        system.Emit(particle);
    }
    // The timer restarts at the full interval and drops any overshoot: with 0.25 and frames of 0.1
    // seconds, the next emission comes after three frames.
    if (system.loop)
        timer = emissionFrequency;
    else
        SetEnabled(false);  // it emits only once
}

std::unique_ptr<engine::Material> MaterialDefine::CreateMask(int stencil) {
    auto material = std::make_unique<engine::Material>("UIMask", "/Unlit/UIMask");
    material->SetInt("_StencilMask", stencil);
    return material;
}
}  // namespace quivel
