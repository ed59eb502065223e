/*
 * Runs one reusable effect: particles, an optional sound and an optional object to follow. Init
 * has to come first, because it fetches the particle system that playing and stopping use. The
 * play methods mark the effect as in use through Begin, and Update moves it while _buff is set.
 * Nothing here reacts to the end of the particles: EffectMgr::Update asks IsPlay and calls Off.
 */
#include "effect.h"

#include "effect_battle.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "motion_utils.h"

namespace quivel {
using engine::Quat, engine::Vec3;

void Effect::Init(EffectType type, std::string_view SePath, bool isFollowScale) {
    m_Type = type;
    m_EffectSeSource = nullptr;
    if (!SePath.empty()) {
        m_EffectSeSource = gameObject().NeedComponent<engine::AudioSource>();
        m_EffectSeSource->cueName = SePath;
    }
    m_ParticleSystem = gameObject().NeedComponent<engine::ParticleSystem>();
    m_ParticleSystem->sortingOrder = 4;
    m_ParticleSystem->Stop();
    _isFollowScale = isFollowScale;
    m_Use = _buff = false;  // a copy is free, even if the original is in use
    m_ChaseObjIns = m_LookAtObject = nullptr;
    _lookAtCamera = nullptr;
}

// ---- playing
void Effect::Begin(bool hasSound) {
    m_Use = true;
    gameObject().SetActive(true);
    m_ParticleSystem->Play();
    if (hasSound && m_EffectSeSource) m_EffectSeSource->Play();
}
// The rotation lasts because Play(Pos) clears the followed object, so Update doesn't overwrite it.
void Effect::Play(Vec3 Pos, Quat Rot) {
    gameObject().SetRotation(Rot);
    Play(Pos);
}
void Effect::Play(Vec3 Pos) { Play(Pos, nullptr); }
void Effect::Play(Vec3 Pos, Object* obj) {
    m_ChaseObjIns = obj;
    _buff = obj != nullptr;  // forget the object that it followed before
    m_Pos = Pos;
    gameObject().SetPosition(Pos);
    Begin(true);
}
// The distance is the z in m_Pos: while that still has its initial value, Play(1, 2) goes to (1,
// 2, -3).
void Effect::Play(float PosX, float PosY) { Play(Vec3(PosX, PosY, m_Pos.z)); }
void Effect::Play() { Begin(false); }

void Effect::Follow(Object& obj) {
    m_ChaseObjIns = obj;
    m_Pos = obj.Position();
    _buff = true;
    UpdatePositionAndRotation();
    Begin(false);
}
void Effect::PlayBuff(Object& obj) { Follow(obj); }
void Effect::StartLookAtEffect(Object& fromObject, Object& toObject) {
    // Has to be set before Follow, which works out the rotation at once.
    m_LookAtObject = toObject;
    Follow(fromObject);
}
void Effect::StartLookAtCameraEffect(Object& fromObject, engine::Camera* toCamera) {
    _lookAtCamera = toCamera;
    Follow(fromObject);
}

// Frees the effect at once, without waiting for its last particles. The followed object stays set;
// StopBuff clears that too.
void Effect::Stop() {
    m_Use = false;
    gameObject().SetActive(false);
    m_ParticleSystem->Stop();
}
void Effect::StopBuff() {
    m_ChaseObjIns = nullptr;
    _buff = false;
    Stop();
}
void Effect::StopLookAtEffect() {
    m_LookAtObject = nullptr;
    StopBuff();
}
void Effect::FadeOut() { m_ParticleSystem->Stop(); }
void Effect::FadeIn() {
    m_Use = true;
    m_ParticleSystem->Play();
}
// A paused effect counts as playing, so that a pause doesn't free it.
bool Effect::IsPlay() const {
    auto const* particles = m_ParticleSystem.Get();
    return particles && (particles->IsPlaying() || particles->IsPaused() || particles->IsAlive());
}
void Effect::ChangeParticleColor(engine::Color color) { MotionUtils::ChangeParticleSystemColor(gameObject(), color); }

// ---- following
Quat Effect::CalculateRotation() const {
    Vec3 const from = m_ChaseObjIns->Position();
    if (m_LookAtObject) return engine::FromEuler({0, 0, MotionUtils::GetAim(from, m_LookAtObject->Position())});
    // The vector runs from the camera to the followed object: with the camera at (0, 0, -10) and
    // the object at (0, 0, 0) it is (0, 0, 10).
    if (_lookAtCamera) return MotionUtils::Turn({0, 0, 1}, from - _lookAtCamera->gameObject().Position());
    return m_ChaseObjIns->Rotation();
}
void Effect::UpdatePositionAndRotation() {
    gameObject().SetPosition(m_ChaseObjIns->Position());
    gameObject().SetRotation(CalculateRotation());
}
void Effect::Update() {
    if (!_buff) return;
    // The followed object was destroyed, and the lines below would use it.
    if (!m_ChaseObjIns) return StopBuff();
    if (_isFollowScale) gameObject().SetLocalScale(m_ChaseObjIns->LocalScale());
    UpdatePositionAndRotation();
}

// ---- effects for cards
void EffectBattle::Start() {
    if (engineType == EffectEngineType::SOLID && !AnimationObj)
        AnimationObj = gameObject().GetComponentInChildren<engine::Animation>();
}
void EffectBattle::Fields(engine::Binder& b) {
    b.Optional("ESoundSource", ESoundSource);  // each copy has its own
    b.Optional("AnimationObj", AnimationObj);
}
// Places the effect and remembers where it starts; no particles are started here.
void EffectBattle::PlaySummon(Vec3 p0) {
    FromPos = p0;
    gameObject().SetPosition(p0);
}
}  // namespace quivel
