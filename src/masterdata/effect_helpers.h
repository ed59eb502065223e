// Particle effects inside the 2D screens, and small tables that several screens share.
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
    std::vector<std::string>* UnloadAssetList = nullptr;  // gets the assets to release with the screen
    bool IsValid() const { return Parent && !EffectName.empty() && UnloadAssetList; }
};

// What such an effect needs of the layers above.
struct IEffect2dServices {
    virtual ~IEffect2dServices() = default;
    virtual engine::GameObject* LoadTemplate(std::string_view effectName) = 0;  // none if it isn't loaded
    virtual float RootScale() = 0;                                              // of all 2D screens
    // Answers the names of assets that it has loaded for the materials.
    virtual std::vector<std::string> SetUIParticleShader(engine::GameObject&, std::function<void()> done) = 0;
};
struct EffectUtility {
    static engine::GameObject* CreateEffect2D(const Effect2dCreateParam&, IEffect2dServices&);  // none: logged
};

// On a child of a shared emitter: the values of the particle that stands there.
struct UniqueParticleParam : engine::Component {
    void Fields(engine::Binder&) override;
    engine::Vec3 axisOfRotation{0}, velocity{0};
    engine::Color color;
    float angularVelocity = 0, rotation = 0, size = 1, lifeTime = 1, startLifeTime = 1;
    int randomSeed = 0;
};

// Beside a particle system: at each emission one particle at the place of each child.
struct SharedParticleEmitter : engine::Component {
    void Start() override;
    void Update() override;
    engine::Ref<engine::ParticleSystem> particleSystem;
    float timer = 0, emissionFrequency = 1;  // seconds to the next emission, and between two
};

struct MaterialDefine {
    static std::unique_ptr<engine::Material> CreateMask(int stencil);  // lets through what has this stencil
};

struct ChapterSelectionAtlasSpriteNameDefine {  // lines get a suffix: LINE_ON or LINE_FRAME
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
