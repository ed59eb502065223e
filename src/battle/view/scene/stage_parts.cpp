// Components of stage layouts. Each does one simple thing with the values of its layout. Of all parts in this folder,
// our own stages only use TurnLight, AtScreenEdge, SetShaderGlobalColorBG and Audience (audience.cpp).
#include <algorithm>
#include <cmath>
#include <optional>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/core/game_object.h"
#include "engine/core/random.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/scene_renderer.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "game/global/places.h"
#include "stage_tint.h"

namespace battle {
using engine::Binder, engine::Color, engine::Component, engine::Ease, engine::GameObject, engine::LoopType, engine::Ref,
    engine::RenderSettings, engine::Vec2, engine::Vec3;

namespace {
RenderSettings& Shared() { return RenderSettings::Get(); }
void SetShared(std::string_view name, float value) { Shared().globalFloats.insert_or_assign(std::string(name), value); }
double SceneTime() { return engine::World::Get().clock().sceneTime; }

struct SetFog : Component {
    Color fogColor{0, 0, 0, 0};
    float fogStartDistance = 0, fogEndDistance = 1000;
    void fogOnOff(bool on) {
        auto& s = Shared();
        if (on)
            s.globalKeywords.insert("QUIVEL_FOG_ON");
        else
            s.globalKeywords.erase("QUIVEL_FOG_ON");
        s.fog = on;
        s.fogColor = on ? fogColor : Color{0, 0, 0, 0};
        s.fogStartDistance = on ? fogStartDistance : 0;
        s.fogEndDistance = on ? fogEndDistance : 1000;
        s.globalColors.insert_or_assign("_ColorFog", s.fogColor);
        SetShared("_DistFogStart", s.fogStartDistance), SetShared("_DistFogEnd", s.fogEndDistance);
        float const depth = s.fogEndDistance - s.fogStartDistance;
        if (depth == 0) return;
        SetShared("_FogParam0", -1 / depth), SetShared("_FogParam1", s.fogEndDistance / depth);
    }
    void Awake() override { fogOnOff(false); }
    void OnEnable() override { fogOnOff(true); }
    void OnDisable() override { fogOnOff(false); }
    void Fields(Binder& b) override {
        b("fogColor", fogColor), b("fogStartDistance", fogStartDistance), b("fogEndDistance", fogEndDistance);
    }
};

struct SetLighting : Component {
    static constexpr float Dim = 51 / 256.0f;
    Color lightingAmbientColor{Dim, Dim, Dim, 1};
    float lightingIntgensity = 1;
    void ambientOnOff(bool on) {
        Color const c = on ? lightingAmbientColor : Color{Dim, Dim, Dim, 1};
        float const k = on ? lightingIntgensity : 1;
        Shared().ambientLight = {c.r * k, c.g * k, c.b * k, c.a};
    }
    void Awake() override { ambientOnOff(false); }
    void OnEnable() override { ambientOnOff(true); }
    void OnDisable() override { ambientOnOff(false); }
    void Fields(Binder& b) override {
        b("lightingAmbientColor", lightingAmbientColor), b("lightingIntgensity", lightingIntgensity);
    }
};

struct SetLightSettings : Component {
    float fIntensity = 0;
    void Start() override {
        if (auto* light = gameObject().GetComponent<engine::Light>()) light->intensity = fIntensity;
    }
    void Fields(Binder& b) override { b("fIntensity", fIntensity); }
};

struct SetRenderQueue : Component {
    int eRenderQ = 2000, iRenderQPlus = 0;
    bool bAttachAllChild = false;
    void Start() override {
        auto const set = [this](engine::SceneRenderer& r) { r.OwnMaterial().renderQueue = eRenderQ + iRenderQPlus; };
        if (auto* own = gameObject().GetComponent<engine::SceneRenderer>()) set(*own);
        if (bAttachAllChild)
            for (auto* r : gameObject().GetComponentsInChildren<engine::SceneRenderer>()) set(*r);
    }
    void Fields(Binder& b) override {
        b("eRenderQ", eRenderQ), b("iRenderQPlus", iRenderQPlus), b("bAttachAllChild", bAttachAllChild);
    }
};

struct SetShaderGlobalVariables : Component {
    float MinCos = -1, MaxCos = 1;
    void Update() override {
        float const c = std::cos(2 * float(SceneTime())), half = (MaxCos - MinCos) / 2;
        SetShared("_CosTime2", c), SetShared("_CosTime2Ranged", c * half + MinCos + half);
    }
    void Fields(Binder& b) override { b("MinCos", MinCos), b("MaxCos", MaxCos); }
};

struct SetTransformInit : Component {
    Vec3 vecPos{0}, vecRot{0}, vecScl{1};
    void Awake() override {
        gameObject().SetLocalPosition(vecPos), gameObject().SetLocalEuler(vecRot), gameObject().SetLocalScale(vecScl);
    }
    void Fields(Binder& b) override { b("vecPos", vecPos), b("vecRot", vecRot), b("vecScl", vecScl); }
};

// Moves once between two places, then forever back and forth, slower.
struct SetTransformLightTarget : Component {
    bool bFirst = true;
    Vec3 vecPosFrom{0}, vecPosTo{0};
    float fTimeStart = 3, fTimeNext = 12;
    void Start() override { Move(vecPosFrom, vecPosTo, fTimeStart, 0.1f, true); }
    void OnComplete() {
        if (std::exchange(bFirst, false)) Move(vecPosTo, vecPosFrom, fTimeNext, 0, false);
    }
    void Move(Vec3 from, Vec3 to, float time, float delay, bool isTold) {
        std::function<void()> told;
        if (isTold)
            told = [self = Ref(*this)] {
                if (self) self->OnComplete();
            };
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
    void Fields(Binder& b) override {
        b("vecPosFrom", vecPosFrom), b("vecPosTo", vecPosTo), b("fTimeStart", fTimeStart), b("fTimeNext", fTimeNext);
    }
};

struct Rotate : Component {
    float rotateX = 0, rotateY = 0, rotateZ = 0, rotateSpeed = 1;
    void Update() override {
        float const turn = engine::World::Get().clock().deltaTime * rotateSpeed;
        auto const about = [](Vec3 axis, float degrees) { return glm::angleAxis(glm::radians(degrees), axis); };
        gameObject().SetLocalRotation(gameObject().LocalRotation() * about({-1, 0, 0}, rotateX * turn) *
                                      about({0, 1, 0}, rotateY * turn) * about({0, 0, 1}, rotateZ * turn));
    }
    void Fields(Binder& b) override {
        b("rotateX", rotateX), b("rotateY", rotateY), b("rotateZ", rotateZ), b("rotateSpeed", rotateSpeed);
    }
};

struct Field_UVScroll : Component {
    float ScrollSpeed = 0;  // widths of the picture per second
    void Start() override {
        if (auto* r = gameObject().GetComponent<engine::SceneRenderer>())
            r->OwnMaterial().SetFloat("_ScrollSpeed", ScrollSpeed), rend = r;
    }
    void OnEnable() override {
        if (rend) rend->OwnMaterial().SetFloat("_ScrollSpeed", ScrollSpeed);
    }
    void Update() override {
        if (rend)
            rend->OwnMaterial().MainPlacing().offset.x =
                float(std::fmod(SceneTime() * rend->sharedMaterial->GetFloat("_ScrollSpeed"), 1.0));
    }
    void Fields(Binder& b) override { b("ScrollSpeed", ScrollSpeed); }
    Ref<engine::SceneRenderer> rend;
};

struct Field_CircleTreeLight : Component {  // changes its brightness and drifts
    float fMove = 0;
    void Start() override {
        rend = gameObject().GetComponent<engine::SceneRenderer>();
        Vec3 const vecPos = gameObject().Position();
        using namespace engine::tween;
        Vec3 const drift{fMove, fMove, engine::Keep};
        MoveFrom(
            gameObject(),
            {.vector = vecPos * Vec3(1, 1, 0) - drift, .time = 4, .ease = Ease::OutSine, .loop = LoopType::PingPong});
        MoveTo(
            gameObject(),
            {.vector = vecPos * Vec3(1, 1, 0) + drift, .time = 5, .ease = Ease::OutSine, .loop = LoopType::PingPong});
        Swing(0.3f, 0.5f, 1);
    }
    void Swing(float from, float to, float time) {  // random times, so that lights differ
        auto const next = [self = Ref(*this), from, to] {
            if (self) self->Swing(to, from, 1 + 9 * engine::RandomUnit());
        };
        engine::tween::ValueTo(gameObject(), {.from = from,
                                              .to = to,
                                              .time = time,
                                              .ease = Ease::OutSine,
                                              .name = "shine",
                                              .onComplete = next,
                                              .onUpdate = [self = Ref(*this)](float value) {
                                                  if (self) self->getFloatUpdate(value);
                                              }});
    }
    void getFloatUpdate(float value) {
        if (rend) rend->OwnMaterial().SetFloat("_Shininess", value);
    }
    void Fields(Binder& b) override { b("fMove", fMove); }
    Ref<engine::SceneRenderer> rend;
};

// Light on the front of the stage, or around a leader. It is brighter during that side's turn.
struct TurnLight : Component {
    static constexpr float Speed = 3;  // per second
    bool isPlayer = false;             // whose light it is. Ignored around a leader, whose card knows its side
    float rest = 0.2f;                 // how much of the light is left during the other side's turn
    float before = 0.2f;               // and how much of it there is until the first turn
    float now = 0;
    std::optional<float> full;  // the layout's alpha
    void Update() override {
        auto const* battle = ShownBattle::GetIns();
        float* const alpha = Alpha();
        if (!battle || !alpha) return;
        if (!full) full = *alpha, now = before;
        auto const& rules = battle->GetBattle();
        bool const isPlayers = IsPlayers();
        auto const acts = [&](bool player) {
            auto const& side = player ? rules.BattlePlayer : rules.BattleEnemy;
            return side && side->IsSelfTurn;
        };
        float const goal = acts(isPlayers) ? 1 : acts(!isPlayers) ? rest : before;
        now += (goal - now) * std::min(1.0f, Speed * engine::World::Get().clock().deltaTime);
        *alpha = *full * now;
    }
    bool IsPlayers() const {
        auto const* leader = gameObject().GetComponentInParent<CardTemplate>();
        return leader && leader->View ? leader->View->IsPlayer() : isPlayer;
    }
    float* Alpha() const {
        if (auto* paper = gameObject().GetComponent<engine::SpriteRenderer>()) return &paper->color.a;
        auto* sprite = gameObject().GetComponent<engine::Sprite>();
        return sprite ? &sprite->alpha : nullptr;
    }
    void Fields(Binder& b) override { b("isPlayer", isPlayer), b("rest", rest), b("before", before); }
};

// Scenery that stays at the left or right edge of the window. The layout has its place in windows of 16:9.
struct AtScreenEdge : Component {
    float edge = 0;  // x of the edge in such a window, at the distance of this object. The left one is below 0
    std::optional<Vec3> rest;
    void Update() override {
        static constexpr float usual = 16 / 9.0f;
        auto const* battle = ShownBattle::GetIns();
        auto const* camera = battle ? battle->Scene.BattleCamera.Get() : nullptr;
        if (!camera) return;
        if (!rest) rest = gameObject().LocalPosition();
        auto const half = [](float degrees) { return std::tan(glm::radians(degrees / 2)); };
        float const width =
            half(camera->fieldOfView) * camera->Aspect() / (half(quivel::Global::NormalFieldOfView) * usual);
        gameObject().SetLocalPosition(*rest + Vec3(edge * (width - 1), 0, 0));
    }
    void Fields(Binder& b) override { b("edge", edge); }
};

struct DrawBoundingVolume : Component {};
}  // namespace

void AddSceneParts() {
    using engine::TypeOf;
    static const engine::ComponentRow rows[] = {
        {"SetShaderGlobalColorBG", &TypeOf<SetShaderGlobalColorBG>()},
        {"SetFog", &TypeOf<SetFog>()},
        {"SetLighting", &TypeOf<SetLighting>()},
        {"SetLightSettings", &TypeOf<SetLightSettings>()},
        {"SetRenderQueue", &TypeOf<SetRenderQueue>()},
        {"SetShaderGlobalVariables", &TypeOf<SetShaderGlobalVariables>()},
        {"SetTransformInit", &TypeOf<SetTransformInit>()},
        {"SetTransformLightTarget", &TypeOf<SetTransformLightTarget>()},
        {"Rotate", &TypeOf<Rotate>()},
        {"Field_UVScroll", &TypeOf<Field_UVScroll>()},
        {"Field_CircleTreeLight", &TypeOf<Field_CircleTreeLight>()},
        {"TurnLight", &TypeOf<TurnLight>()},
        {"AtScreenEdge", &TypeOf<AtScreenEdge>()},
        {"DrawBoundingVolume", &TypeOf<DrawBoundingVolume>()},
    };
    engine::AddComponentRows(rows);
    AddLightParts();
    AddAudience();
}
}  // namespace battle
