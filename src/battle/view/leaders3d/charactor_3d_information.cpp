/*
 * Keeps a 3D leader's materials, bones and effects in step with its animation. Start collects the
 * materials and gives them their basic values, and InitializeMesh supplies the callback and the
 * post effect used by the motion "extra". In each frame Update passes the eye lights to the eye
 * material; LateUpdate then reacts to the current clip, turns the shading with the head and lets
 * the separate parts follow the body. Empty objects in the model serve as animated parameters:
 * their positions, rotations and scales are written into the materials.
 */
#include "charactor_3d_information.h"

#include <algorithm>
#include <cmath>

namespace battle {
using engine::Color, engine::Material, engine::Vec3, engine::Vec4;
using ModelInfo = Charactor3dInformation;

// The part of the camera's picture that the table shows.
static constexpr engine::Rect FILMED{0.35f, 0.39f, 0.3f, 0.3f};
// While this clip plays, the prop is visible, the diffusion fades and the model counts as being in
// front.
static constexpr std::string_view IN_FRONT = "extra";

void ModelInfo::InitializeMesh(std::function<void(bool)> showInFront, Class3dPostImageEffect* postEffect) {
    _enableEvolve = std::move(showInFront);
    _postEffect = postEffect;
    if (!Quad) return;
    // A narrow picture shows a narrower part.
    float const part = std::min(float(Quad->width) / float(std::max(Quad->height, 1)), 1.0f);
    // The part is cut equally from both sides. A picture of 300 x 400 gives part = 0.75, hence a
    // width of 0.3 * 0.75 = 0.225 and a left edge of 0.35 + 0.3 * 0.25 / 2 = 0.3875.
    Quad->uvRect = {FILMED.x + FILMED.width * (1 - part) / 2, FILMED.y, FILMED.width * part, FILMED.height};
    Quad->MarkAsChanged();
}

void ModelInfo::Start() {
    _characterId = gameObject().name;
    // Leaves the bare number that OrderBody compares: "chr3603(Clone)" becomes "3603".
    for (std::string_view more : {"chr", "(Clone)"})
        for (std::size_t at; (at = _characterId.find(more)) != std::string::npos;) _characterId.erase(at, more.size());
    // Must come before InitializeMaterials, which writes to the materials collected here.
    PickMaterials();
    InitializeMaterials();
    EffectInfo = gameObject().GetComponent<Effect3dInformation>();
    if (Prop) Prop->SetActive(false);
}

// ---- materials
void ModelInfo::PickMaterials() {
    auto renderers = gameObject().GetComponentsInChildren<engine::MeshRenderer>(true);
    auto const isOfProp = [this](auto* r) { return Prop && r->gameObject().IsChildOf(*Prop); };
    auto* const prop = Prop ? Prop->GetComponentInChildren<engine::MeshRenderer>(true) : nullptr;
    // The prop's renderers are left out of the search by name, so its material can't be taken for
    // a face or a body. It joins Materials at the end and gets just the common values.
    std::erase_if(renderers, isOfProp);
    for (auto* renderer : renderers) {
        if (!renderer->sharedMaterial) continue;
        auto& material = renderer->OwnMaterial();
        Materials.push_back(material);
        auto const is = [&material](std::string_view part) { return material.path.find(part) != std::string::npos; };
        // The first match decides: a path with both "face" and "eye" counts as the face. If
        // several materials match the same part, the last one is kept, though all of them stay in
        // Materials.
        if (is("face"))
            FaceSkinMaterial = material;
        else if (is("hair"))
            HairMaterial = material;
        else if (is("eye"))
            EyeMaterial = material;
        else if (is("bdy"))
            BodyMaterial = material;
    }
    if (prop && prop->sharedMaterial) Materials.push_back(prop->OwnMaterial());
}

template <class F>
void ModelInfo::EachMaterial(F f) const {
    for (auto const& material : Materials)
        if (material) f(*material);
}

static void SetVector(Material& m, std::string_view name, Vec4 value) {
    m.vectors.insert_or_assign(std::string(name), value);
}

void ModelInfo::InitializeMaterials() {
    static constexpr Color WHITE{1, 1, 1, 1};
    EachMaterial([](Material& m) {
        for (auto name : {"_GlobalToonColor", "_GlobalRimColor", "_LightColorQuivel"}) m.SetColor(name, WHITE);
        m.SetColor("_Global_FogColor", {0.76f, 1, 1, 1});
        for (auto [name, value] : {std::pair("_GlobalOutlineWidth", 1.0f),
                                   {"_GlobalOutlineOffset", 1},
                                   {"_Global_MaxDensity", 1},
                                   {"_Global_MaxHeight", 100},
                                   {"_RimStep", 0.5f},
                                   {"_RimStep2", 0.1f},
                                   {"_RimSpecRate", 0.5f}})
            m.SetFloat(name, value);
        SetVector(m, "_Global_FogMinDistance", Vec4(0)), SetVector(m, "_Global_FogLength", Vec4(1000));
        SetVector(m, "_Global_FogWorld_Origin", Vec4(0));
    });
}
void ModelInfo::OnApplicationFocus(bool focused) {
    // Writes the basic values again when the application regains focus. Values that follow the
    // animation, such as _RimStep, are replaced in the next LateUpdate if their marker exists.
    if (focused) InitializeMaterials();
}

void ModelInfo::Update() {
    if (!EyeMaterial) return;
    auto const light = [this](std::string_view name, auto const& markers) {
        // Each marker fills one element of a shader array, such as "_HighParam1[0]": its position
        // goes to x, y and z, its scale to w. An empty marker keeps its index, so the others don't
        // move up.
        for (std::size_t i = 0; i < markers.size(); ++i)
            if (markers[i])
                SetVector(*EyeMaterial, std::string(name) + "[" + std::to_string(i) + "]",
                          Vec4(markers[i]->LocalPosition(), markers[i]->LocalScale().x));
    };
    light("_HighParam1", LeftEyeInfoObject), light("_HighParam2", RightEyeInfoObject);
}

// ---- once a frame
void ModelInfo::LateUpdate() {
    if (!Animators.empty() && Animators.front()) ShowMotion(*Animators.front());
    TurnFace();
    auto const follow = [](const Pair& part) {
        if (!part.body || !part.own) return;
        part.own->SetPosition(part.body->Position());
        part.own->SetLocalRotation(part.body->Rotation());
    };
    follow(Neck);
    if (Head.body && Head.own) {
        Head.own->SetLocalPosition(Head.body->LocalPosition());
        Head.own->SetLocalRotation(Head.body->LocalRotation());
    }
    follow(Hip);
    // A hidden prop needn't follow. ShowMotion has run before, so a prop switched on in this frame
    // is already placed.
    if (Prop && Prop->ActiveSelf()) follow(PropBone);
}

void ModelInfo::ShowMotion(const engine::Animator& animator) {
    auto const& state = animator.CurrentClip();
    // Falls back to the state's name if the clip has none, so the comparisons below still have a
    // name to work with.
    std::string const& clip = state.clip.empty() ? state.name : state.clip;
    if (auto const motion = Effect3dInformation::ReportOf(clip); motion && EffectInfo) EffectInfo->UpdateInfo(*motion);
    if (HeadAttach) {
        // The scale of HeadAttach is read as a colour and its upward axis as the direction of the
        // light. Without rotation, the light is (0, 1, 0).
        auto const color = HeadAttach->LocalScale(), light = HeadAttach->LocalRotation() * Vec3(0, 1, 0);
        EachMaterial([&](Material& m) {
            m.SetColor("_CharaColor", {color.x, color.y, color.z, 1});
            SetVector(m, "_WorldSpaceLightPosQuivel", Vec4(light, 0));
        });
    }
    bool const isInFront = clip == IN_FRONT, wasInFront = _oldMotion == IN_FRONT;
    // Called only on entering or leaving "extra", not in every frame of it.
    if (isInFront != wasInFront && _enableEvolve) _enableEvolve(isInFront);
    if (isInFront) FadeDiffusion(animator);
    if (clip == _oldMotion) return;
    OrderBody(clip);
    if (isInFront != wasInFront && Prop) Prop->SetActive(isInFront);
    // Set last, because the steps above compare the new clip with the old one.
    _oldMotion = clip;
}

void ModelInfo::FadeDiffusion(const engine::Animator& animator) {
    if (!_postEffect) return;
    constexpr float lastFrame = 85;  // of the motion "extra"
    auto& p = _postEffect->_param;
    // Frames count from 1: halfway through the motion, int(0.5 * 85) + 1 = 43.
    int const frame = int(animator.CurrentState().normalizedTime * lastFrame) + 1,
              frames = p.FadeOutEndFrame - p.FadeOutStartFrame;
    if (frame >= p.FadeOutEndFrame)
        p.DiffusionThreshold = p.EndDiffusionThreshold;
    else if (frame < p.FadeOutStartFrame)
        p.DiffusionThreshold = p.DefaultDiffusionThreshold;
    else
        p.DiffusionThreshold =
            std::lerp(p.DiffusionThreshold, p.EndDiffusionThreshold, frames < 1 ? 0 : 1 / float(frames));
}

// In some motions of some models, the body must be drawn after the other parts. "nagative" is the name of the clip.
void ModelInfo::OrderBody(std::string_view clip) {
    if (!BodyMaterial) return;
    auto const has = [clip](std::string_view part) { return clip.find(part) != clip.npos; };
    // Clips that match neither test keep the order of the clip before, so a 2001 set below lasts
    // until the next idle.
    if (has("idle")) BodyMaterial->renderQueue = 1999;
    if ((_characterId == "3606" && has("extra_2")) || (_characterId == "3617" && has("nagative_2_a")) ||
        (_characterId == "3603" && (has("extra_2") || has("shock") || clip == "positive")))
        BodyMaterial->renderQueue = 2001;
}

void ModelInfo::TurnFace() {
    if (!HeadCenterOffset || !FaceSkinMaterial || !Head.body) return;
    Vec3 const at = Head.body->Position(), forward = Head.body->Rotation() * Vec3(0, 0, 1),
               up = Head.body->Rotation() * Vec3(0, 1, 0);
    auto const turn = [&](const Ref<Material>& material, Vec3 center) {
        if (!material) return;
        SetVector(*material, "_FaceCenterPos", Vec4(center, 1));
        SetVector(*material, "_FaceUp", Vec4(up, 0)), SetVector(*material, "_FaceForward", Vec4(forward, 0));
    };
    // The centre lies on the head's forward axis, at the distance given by the marker's z, or at
    // the head bone itself without a marker. Eyes share it with the face, while hair has its own
    // centre.
    Vec3 const face = at + forward * (HeadTubeCenterOffset ? HeadTubeCenterOffset->LocalPosition().z : 0);
    Vec3 const hair = HeadCenterOffset->LocalPosition();
    turn(FaceSkinMaterial, face), turn(EyeMaterial, face), turn(HairMaterial, at + up * hair.y + forward * hair.z);
    if (!HeadAttachR) return;
    // The position of this marker isn't a place: it holds three numbers for the rim light. The
    // scales of both markers hold colours.
    Vec3 const rim = HeadAttachR->LocalPosition(), color = HeadAttachR->LocalScale();
    Vec3 const dark = HeadAttachL ? HeadAttachL->LocalScale() : Vec3(0);
    EachMaterial([&](Material& m) {
        m.SetFloat("_RimStep", rim.x), m.SetFloat("_RimFeather", rim.y), m.SetFloat("_RimSpecRate", rim.z);
        // Keeps the material's own alpha, because the marker has no fourth value.
        if (m.Has("_RimColor")) m.SetColor("_RimColor", {color.x, color.y, color.z, m.GetColor("_RimColor").a});
        m.SetColor("_ToonDarkColor", {dark.x, dark.y, dark.z, 0});
    });
}

void ModelInfo::Destroy() {
    // Afterwards ShowMotion finds neither callback nor post effect and skips both.
    _enableEvolve = {};
    Materials.clear();  // the renderers own them
    if (Quad) Quad->gameObject().Destroy();
    Quad = {}, _postEffect = {};
}

void ModelInfo::Fields(engine::Binder& b) {
    b("Animators", Animators, 1), b("Quad", Quad), b.Optional("Prop", Prop);
    b("LeftEyeInfoObject", LeftEyeInfoObject, 0), b("RightEyeInfoObject", RightEyeInfoObject, 0);
    // In each pair, body is the bone that leads and own the part that follows. Both are optional,
    // and LateUpdate skips a pair that isn't complete.
    b.Optional("BodyNeck", Neck.body), b.Optional("FaceNeck", Neck.own), b.Optional("BodyHead", Head.body),
        b.Optional("FaceHead", Head.own);
    b.Optional("BodyHip", Hip.body), b.Optional("TailHip", Hip.own), b.Optional("BodyProp", PropBone.body),
        b.Optional("PropProp", PropBone.own);
    b.Optional("HeadAttach", HeadAttach), b.Optional("HeadCenterOffset", HeadCenterOffset);
    b.Optional("HeadTubeCenterOffset", HeadTubeCenterOffset);
    b.Optional("HeadAttachR", HeadAttachR), b.Optional("HeadAttachL", HeadAttachL);
}
}  // namespace battle
