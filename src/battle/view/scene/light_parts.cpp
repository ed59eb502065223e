// Components of stage layouts: moving lights, surfaces that glow and fade, and markers that move a texture. Our own
// stages use none of them.
#include <algorithm>
#include <array>
#include <cmath>

#include "engine/core/game_object.h"
#include "engine/core/random.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/scene_renderer.h"
#include "engine/tween/tween.h"
#include "stage_tint.h"

namespace battle {
using engine::Binder, engine::Color, engine::Component, engine::Ease, engine::GameObject, engine::LoopType,
    engine::Material, engine::Ref, engine::SceneRenderer, engine::Vec2, engine::Vec3;

namespace {
double SceneSeconds() { return engine::World::Get().clock().sceneTime; }

// The level of detail, and whether lights may start moving. There is one in each scene, under this name.
struct ShaderLevelMgr : Component {
    static constexpr std::string_view Name = "_ShaderLevelMgr";
    enum class EShaderLevel { None = -1, Low, Middle, High } ShaderLevel = EShaderLevel::Middle;
    bool bStartScene = false;
    void StartScene(bool flag) { bStartScene = flag; }
    void Fields(Binder& b) override { b("bStartScene", bStartScene); }

    static ShaderLevelMgr* Find() {
        // Looks at each root itself and then below it. The first object with the name decides: if
        // it lacks the component, the result is null and no further root is searched.
        for (auto* root : engine::World::Get().Roots())
            if (auto* found = root->name == Name ? root : root->Find(Name))
                return found->GetComponent<ShaderLevelMgr>();
        return nullptr;
    }
    // Moving lights call this in Start, which overrides a bStartScene that the layout has set to
    // true.
    static ShaderLevelMgr* FindAndHold() {  // stops the lights. So far nothing starts them again
        auto* const found = Find();
        if (found) found->bStartScene = false;
        return found;
    }
};

struct SetResetShader : Component {
    std::vector<Ref<Material>> matResetMaterials;
    int iMode = 0;  // 1: finds shaders of sleeves by their pictures
    void OnUpdate(bool reset) {
        if (!reset || iMode != 1) return;  // in other modes the materials know their shaders
        for (auto const& material : matResetMaterials) {
            auto const* picture = material ? material->MainTexture() : nullptr;
            if (!picture) continue;
            // Takes the part after the last slash. Without a slash, rfind gives npos, and adding 1
            // wraps to 0, so the whole path is the name.
            auto const name = std::string_view(picture->path).substr(picture->path.rfind('/') + 1);
            for (std::string_view sleeve : {"sleeve_2", "sleeve_3", "sleeve_4", "sleeve_5", "sleeve_6"})
                if (name == sleeve) material->shader = engine::Shader::Find("Custom/Card/Unlit Diffuse");
        }
    }
    void Start() override { OnUpdate(true); }
    void Fields(Binder& b) override { b("matResetMaterials", matResetMaterials, 0), b("iMode", iMode); }
};

// Reads the settings of each light once, in Start, and then writes two shared shader values per
// light in each frame. Later changes to the material's settings have no effect.
struct SetShaderGlobalVariablesForLightMulti : Component {  // three moving lights
    Ref<Material> MaterialLightMulti;
    struct Sway {
        Vec2 way{0};
        float speed = 0, amplitude = 0;
    };
    std::array<Sway, 3> sways;
    void Start() override {
        // Disabling the component keeps Update from writing factors made of zeros.
        if (!MaterialLightMulti) return SetEnabled(false);
        for (std::size_t i = 0; i < sways.size(); ++i) {
            auto const value = [&](const char* name) {
                // The material numbers its lights from 1, so the first one reads _Speed1.
                return MaterialLightMulti->GetFloat(name + std::to_string(i + 1));
            };
            // An angle in radians, measured from the y axis: 0 gives the way (0, 1).
            float const direction = value("_Direction");
            sways[i] = {{std::sin(direction), std::cos(direction)}, value("_Speed"), value("_Amplitude")};
        }
    }
    void Update() override {
        auto const t = float(SceneSeconds());
        // A tiny tremble of at most 0.001, the same for all lights and both axes.
        float const noise = std::sin(0.5f * t) * std::sin(5 * t) * 0.001f;
        auto& shared = engine::RenderSettings::Get().globalFloats;
        for (std::size_t i = 0; i < sways.size(); ++i) {
            Vec2 const factor = noise + std::cos(t * sways[i].speed) * sways[i].way * sways[i].amplitude;
            // Each light owns a pair of numbers, x before y: index 1 writes factors 3 and 4.
            shared.insert_or_assign("_LightMulti_Factor" + std::to_string(2 * i + 1), factor.x);
            shared.insert_or_assign("_LightMulti_Factor" + std::to_string(2 * i + 2), factor.y);
        }
    }
    void Fields(Binder& b) override { b("MaterialLightMulti", MaterialLightMulti); }
};

// A target takes precedence: Update then aims the light, and FixedUpdate does nothing. Without a
// target, iMode 0 turns it continuously and iMode 1 swings it; other modes just hold vecRot.
struct SetDirLight : Component {  // rotates a light: towards a target, continuously, or back and forth
    Ref<GameObject> golightDir, goTargetlightDir;
    int iMode = 0, iCount = 0;
    Vec3 fDir{0}, vecRot{0}, vecRotSpeed{0}, vecLimitRotS{0}, vecLimitRotE{0};
    Ref<ShaderLevelMgr> level;
    void Start() override { level = ShaderLevelMgr::FindAndHold(); }
    void Update() override {
        if (!golightDir || !goTargetlightDir) return;
        Vec3 const way = goTargetlightDir->Position() - golightDir->Position();
        // Two objects at the same place give no direction, and normalizing a zero vector would
        // spoil the rotation.
        if (glm::length(way) > 1e-6f) golightDir->SetRotation(glm::quatLookAtLH(glm::normalize(way), Vec3(0, 1, 0)));
    }
    void FixedUpdate() override {
        if (!golightDir || goTargetlightDir) return;
        // The speed is in degrees per fixed step, not per second. Its z part is ignored.
        if (iMode == 0) vecRot += Vec3(vecRotSpeed.x, vecRotSpeed.y, 0);
        if (iMode == 1) {
            // Until the scene starts, the light keeps the rotation of its layout, as vecRot is not
            // applied either.
            if (!level || !level->bStartScene) return;
            // The layout's speed and end limits hold for iCount steps. After that these fixed
            // values replace them on x and y; the start limits stay.
            if (iCount > 0)
                --iCount;
            else
                vecRotSpeed = {0.2f, 0.2f, vecRotSpeed.z}, vecLimitRotE = {50, 160, 0};
            for (int axis : {0, 1}) Swing(axis);
        }
        golightDir->SetLocalEuler(vecRot);
    }
    // Moves one axis a step and turns round at a limit. A nonzero fDir means the way back to the
    // start limit. This needs positive speeds and a start limit below the end limit, or the angle
    // would jump between them.
    void Swing(int axis) {
        float& angle = vecRot[axis];
        bool const isBack = fDir[axis] != 0;
        float const limit = isBack ? vecLimitRotS[axis] : vecLimitRotE[axis];
        angle += isBack ? -vecRotSpeed[axis] : vecRotSpeed[axis];
        if (isBack ? angle > limit : angle < limit) return;
        // Overshoot is cut off, so it can't add up: with a limit of 50 and a speed of 0.2, 49.9
        // becomes 50.1, then 50, and the next step gives 49.8.
        angle = limit;
        fDir[axis] = !isBack;
    }
    void Fields(Binder& b) override {
        b.Optional("golightDir", golightDir), b.Optional("goTargetlightDir", goTargetlightDir);
        b("iMode", iMode), b("iCount", iCount), b("fDir", fDir), b("vecRot", vecRot), b("vecRotSpeed", vecRotSpeed);
        b("vecLimitRotS", vecLimitRotS), b("vecLimitRotE", vecLimitRotE);
    }
};

// moves between two places after the scene has started; slower after the first time
struct SetTransformLight : Component {
    Vec3 vecPosFrom{0}, vecPosTo{0};
    // Also the state: 0 waits for the start, 1 is the first movement, 2 the slow one. A layout
    // that sets another value than 0 keeps the movement from starting.
    int iCount = 0;
    Ref<ShaderLevelMgr> level;
    void Start() override { level = ShaderLevelMgr::FindAndHold(); }
    void Update() override {
        if (iCount || !level || !level->bStartScene) return;
        // The tween may outlast this component, so its callback checks a Ref.
        Move(vecPosFrom, vecPosTo, 2.3f, 0.1f, [self = Ref(*this)] {
            if (self) self->OnComplete();
        });
        iCount = 1;
    }
    void OnComplete() {
        // Both tweens of the first movement carry this callback. The exchange lets only the first
        // call start the slow movement, which has no callback itself.
        if (std::exchange(iCount, 2) == 1) Move(vecPosTo, vecPosFrom, 10, 0, {});
    }
    // Starts two endless tweens in local space, one from each given place. The delay applies to
    // the second only.
    void Move(Vec3 from, Vec3 to, float time, float delay, const std::function<void()>& told) {
        engine::TweenArgs args{.vector = from,
                               .time = time,
                               .ease = Ease::Linear,
                               .loop = LoopType::PingPong,
                               .isLocal = true,
                               .onComplete = told};
        engine::tween::MoveFrom(gameObject(), args);
        args.vector = to, args.delay = delay;
        engine::tween::MoveTo(gameObject(), args);
    }
    void Fields(Binder& b) override { b("vecPosFrom", vecPosFrom), b("vecPosTo", vecPosTo), b("iCount", iCount); }
};

struct SetBloom : Component {  // fades in from the dark, then one surface glows again and again
    Ref<GameObject> Root;
    std::array<Ref<Material>, 4> shared;  // of the box, the sphere, the floor and the light plane
    // Copies of the shared materials, so that fading here leaves other users of those materials
    // unchanged.
    std::array<std::shared_ptr<Material>, 4> own;
    Ref<engine::Light> lightMain;
    bool bFirst = true;
    float fBloomIntensityAdd = 0.02f, fIntensity = -0.25f, fBloomIntensity = 0;
    static constexpr float fBloomIntensityAdd2 = 0.01f;
    // Starts the fade again each time the object is enabled. The materials are not copied again,
    // as that happens in Start.
    void OnEnable() override { bFirst = true, fBloomIntensityAdd = 0.02f, fIntensity = -0.25f, fBloomIntensity = 0; }
    void Start() override {
        for (std::size_t i = 0; i < shared.size(); ++i)
            if (shared[i]) own[i] = shared[i]->Copy();
        if (!Root) return;
        for (auto* renderer : Root->GetComponentsInChildren<SceneRenderer>(true))
            for (std::size_t i = 0; i < shared.size(); ++i)
                if (own[i] && renderer->sharedMaterial.Get() == shared[i].Get()) {
                    renderer->SetMaterial(own[i]);
                    break;
                }
    }
    void FixedUpdate() override {
        // fIntensity starts at -0.25 and grows by 0.008 a step, so clamping keeps everything black
        // for about 31 steps. Full brightness comes after about 157.
        float const g = std::clamp(fIntensity, 0.0f, 1.0f);
        Color const grey{g, g, g, 1};
        if (own[0]) own[0]->SetMainColor(grey), own[0]->SetColor("_ReflectColor", grey);
        if (own[2]) own[2]->SetMainColor(grey);
        if (lightMain) lightMain->color = grey;
        if (fIntensity < 1) fIntensity += 0.008f;
        fBloomIntensity += fBloomIntensityAdd;
        if (own[3]) own[3]->SetFloat("_Shininess", fBloomIntensity);
        // The glow first rises by 0.02 a step to 1.5, then falls quickly by 0.05. Later falls take
        // 0.018 a step, because bFirst is cleared at the first peak.
        if (fBloomIntensity >= 1.5f)
            fBloomIntensityAdd = fBloomIntensityAdd2 * (std::exchange(bFirst, false) ? -5 : -1.8f);
        // Turns the fall into a slower rise of 0.0075 a step. Without the test of bFirst, this
        // would also slow the first rise, which begins below 0.3.
        if (fBloomIntensity <= 0.3f && !bFirst) fBloomIntensityAdd = fBloomIntensityAdd2 * 0.75f;
    }
    void Fields(Binder& b) override {
        b.Optional("Root", Root), b.Optional("lightMain", lightMain);
        // The order must match the indices in FixedUpdate: 0 is the box, 2 the floor and 3 the
        // light plane.
        b("sharedMaterialBox", shared[0]), b("sharedMaterialSphere", shared[1]), b("sharedMaterialFloor", shared[2]);
        b("sharedMaterialPlaneLight", shared[3]);
    }
};

struct SetMaterialShaderManager : Component {  // moves surfaces from one lighting to another, and back after a pause
    Ref<SetShaderGlobalColorBG> sSetShaderGlobalColorBG;
    Ref<GameObject> goLightmapTop;
    bool bUseLightmap = false, bUpdateSetMaterials = false;
    float fChangeLightmap = 0, fChangeLightmapAdd = 0.01f, fChangeLightmapB = 0;
    Color colChangeLightmapColorSource, colChangeLightmapColorDest;
    int iChangeLightmap = 0;
    Ref<ShaderLevelMgr> level;
    ShaderLevelMgr::EShaderLevel sEShaderLevel = ShaderLevelMgr::EShaderLevel::None;
    // Uses Find and not FindAndHold, so this component doesn't stop the moving lights.
    void Start() override { level = ShaderLevelMgr::Find(); }
    void FixedUpdate() override {
        constexpr int rest = 241;
        // The first 240 steps only count. From the 241st on, the blend moves in each step until it
        // reaches an end, which sets the counter back for the next pause.
        if (!bUseLightmap || ++iChangeLightmap < rest) return;
        // The direction changes only at the ends; in between the rate is kept. At 0.01 a step, one
        // passage takes about 100 steps.
        if (fChangeLightmap <= 0)
            fChangeLightmapAdd = 0.01f;
        else if (fChangeLightmap >= 1)
            fChangeLightmapAdd = -0.01f;
        fChangeLightmap += fChangeLightmapAdd;
        if (fChangeLightmap <= 0 || fChangeLightmap >= 1) iChangeLightmap = 0;
    }
    void Update() override {
        // The exchange remembers the blend last written, so the materials are touched only after a
        // change. It runs only if there is a goLightmapTop.
        if (bUseLightmap && goLightmapTop && std::exchange(fChangeLightmapB, fChangeLightmap) != fChangeLightmap)
            for (auto* renderer : goLightmapTop->GetComponentsInChildren<SceneRenderer>()) {
                auto& material = renderer->OwnMaterial();
                material.SetFloat("_ChangeLightMap", fChangeLightmap);
                material.SetColor("_ChangeLightMapColor",
                                  Lerp(colChangeLightmapColorSource, colChangeLightmapColorDest, fChangeLightmap));
            }
        // sEShaderLevel begins as None, so the first Update with a usual level already counts as a
        // change.
        if (level && level->ShaderLevel != sEShaderLevel) bUpdateSetMaterials = true;
        // The request is cleared even when no level was found, so it isn't kept for later.
        if (!std::exchange(bUpdateSetMaterials, false) || !level) return;
        sEShaderLevel = level->ShaderLevel;
        if (sSetShaderGlobalColorBG) sSetShaderGlobalColorBG->Awake();
    }
    void Fields(Binder& b) override {
        b.Optional("sSetShaderGlobalColorBG", sSetShaderGlobalColorBG), b.Optional("goLightmapTop", goLightmapTop);
        b("bUseLightmap", bUseLightmap), b("fChangeLightmap", fChangeLightmap),
            b("fChangeLightmapAdd", fChangeLightmapAdd);
        b("colChangeLightmapColorSource", colChangeLightmapColorSource),
            b("colChangeLightmapColorDest", colChangeLightmapColorDest);
        b("bUpdateSetMaterials", bUpdateSetMaterials);
    }
};

// A marker at the position of a texture's offset. Dragging the marker moves the texture.
class CardShaderMaterialOffsetSetter : public Component {
public:
    void SetMaterial(Material& material, std::string_view fieldName, bool isFrame) {
        _previewMaterial = material;
        // The field name is only the middle part: "Main" gives "_MainTex".
        texture_ = "_" + std::string(fieldName) + "Tex";
        // Must come before the centre is worked out, which uses scale_.
        SetScale(isFrame);
        auto const& placing = material.placings[texture_];
        // A scale of 0 can't be divided by, so the marker stays where it is.
        if (placing.scale.x == 0 || placing.scale.y == 0) return;
        // The inverse of the sum in Update; change both together. For y with offset 0.5, scale 2
        // and scale_ 1.2, the centre is -0.3, and Update turns -0.3 back into 0.5.
        _centerPoint = -placing.offset / placing.scale * scale_;
        gameObject().SetLocalPosition(Vec3(_centerPoint, -0.1f));
    }
    void Update() override {
        Vec3 const at = gameObject().LocalPosition();
        // SetMaterial stores the same centre that it gives the marker, so only a later move gets
        // past this test.
        if (!_previewMaterial || Vec2(at) == _centerPoint) return;
        _centerPoint = at;
        auto& placing = _previewMaterial->placings[texture_];
        placing.offset = -_centerPoint / scale_ * placing.scale;
        DrawCross(at);
    }

protected:
    virtual void SetScale(bool isFrame) { scale_ = isFrame ? Vec2(0.812903f) : Vec2(1, 1.2f); }
    virtual void DrawCross(Vec3 at) {
        bool isFirst = true;
        for (auto* line : gameObject().GetComponentsInChildren<engine::LineRenderer>()) {
            // The first line becomes the upright stroke, and any further ones the level stroke,
            // each 0.04 long.
            Vec3 const half = std::exchange(isFirst, false) ? Vec3(0, 0.02f, 0) : Vec3(-0.02f, 0, 0);
            line->positions = {at - half, at + half};
        }
    }
    Vec2 scale_{1, 1.2f};

private:
    Ref<Material> _previewMaterial;
    std::string texture_;
    Vec2 _centerPoint{0};
};
// Here the size of the character sets the scale, and no cross is drawn. Call SetCharacterSize
// before SetMaterial, which places the marker by that scale. The size must not be 0, since Update
// divides by it.
class MypageShaderMaterialOffsetSetter : public CardShaderMaterialOffsetSetter {
public:
    MypageShaderMaterialOffsetSetter() { scale_ = Vec2(1); }
    void SetCharacterSize(float size) { scale_ = Vec2(size); }

protected:
    // Empty, so that SetMaterial doesn't replace the size with a card's scale.
    void SetScale(bool) override {}
    void DrawCross(Vec3) override {}
};
}  // namespace

// Registers each component under the name of its type. The rows are static, so they remain after
// the call.
void AddLightParts() {
    using engine::TypeOf;
    static const engine::ComponentRow rows[] = {
        {"ShaderLevelMgr", &TypeOf<ShaderLevelMgr>()},
        {"SetResetShader", &TypeOf<SetResetShader>()},
        {"SetShaderGlobalVariablesForLightMulti", &TypeOf<SetShaderGlobalVariablesForLightMulti>()},
        {"SetDirLight", &TypeOf<SetDirLight>()},
        {"SetTransformLight", &TypeOf<SetTransformLight>()},
        {"SetBloom", &TypeOf<SetBloom>()},
        {"SetMaterialShaderManager", &TypeOf<SetMaterialShaderManager>()},
        {"CardShaderMaterialOffsetSetter", &TypeOf<CardShaderMaterialOffsetSetter>()},
        {"MypageShaderMaterialOffsetSetter", &TypeOf<MypageShaderMaterialOffsetSetter>()},
    };
    engine::AddComponentRows(rows);
}
}  // namespace battle
