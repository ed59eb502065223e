// Particle effects in 2D screens, and small tables that several screens share.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/component.h"
#include "masterdata/items.h"

namespace engine {
class GameObject;
class Material;
class ParticleSystem;
}  // namespace engine

namespace quivel {
struct Effect2dCreateParam {
    engine::GameObject* Parent = nullptr;
    std::string EffectName;
    std::optional<quivel::ColorCode::eColorCodeId> ColorCode;
    bool InitActive = false;
    std::function<void()> MaterialSetEndCallback;
    std::vector<std::string>* UnloadAssetList = nullptr;  // receives the assets to release with the screen
    bool IsValid() const { return Parent && !EffectName.empty() && UnloadAssetList; }
};

// What these effects need from higher layers.
struct IEffect2dServices {
    virtual ~IEffect2dServices() = default;
    virtual engine::GameObject* LoadTemplate(std::string_view effectName) = 0;  // none if it isn't loaded
    virtual float RootScale() = 0;                                              // scale of all 2D screens
    // Returns the names of the assets that it loaded for the materials.
    virtual std::vector<std::string> SetUIParticleShader(engine::GameObject&, std::function<void()> done) = 0;
};
struct EffectUtility {
    // returns none and logs a line if it fails
    static engine::GameObject* CreateEffect2D(const Effect2dCreateParam&, IEffect2dServices&);
};

// Values for the particle of one child of a SharedParticleEmitter.
struct UniqueParticleParam : engine::Component {
    void Fields(engine::Binder&) override;
    engine::Vec3 axisOfRotation{0}, velocity{0};
    engine::Color color;
    float angularVelocity = 0, rotation = 0, size = 1, lifeTime = 1, startLifeTime = 1;
    int randomSeed = 0;
};

// Sits on the object of a particle system. Each emission creates one particle at the position of each child.
struct SharedParticleEmitter : engine::Component {
    void Start() override;
    void Update() override;
    engine::Ref<engine::ParticleSystem> particleSystem;
    float timer = 0, emissionFrequency = 1;  // seconds until the next emission; seconds between two
};

struct MaterialDefine {
    static std::unique_ptr<engine::Material> CreateMask(int stencil);  // drawing ignores stencils
};

struct ChapterSelectionAtlasSpriteNameDefine {  // add LINE_ON or LINE_FRAME to the names of lines
    static constexpr std::string_view CHAPTER_ICON = "btn_chapter_on", LOCKED_CHAPTER_ICON = "btn_chapter_off",
                                      CONNECTION_LINE_I = "line_chapter_I_",
                                      CONNECTION_LINE_LEFT_CORNER = "line_chapter_leftcorner_",
                                      CONNECTION_LINE_RIGHT_CORNER = "line_chapter_rightcorner_",
                                      CONNECTION_LINE_CROSS = "line_chapter_X_", LINE_ON = "on", LINE_FRAME = "frame";
};
struct SortingLayerNameDefine {
    static constexpr std::string_view ScenarioFilter = "Scenario_Filter";
};
}  // namespace quivel
