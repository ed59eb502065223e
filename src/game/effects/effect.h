// An effect that is created in advance. It plays, can follow an object, and is free again when its particles are gone.
#pragma once
#include "effect_type.h"
#include "engine/audio/audio_source.h"
#include "engine/core/game_object.h"

namespace engine {
class Camera;
class ParticleSystem;
}  // namespace engine

namespace quivel {
class Effect : public engine::Component {
public:
    using Object = engine::GameObject;
    using Vec3 = engine::Vec3;
    // the effect is stopped and free
    void Init(EffectType type, std::string_view SePath = {}, bool isFollowScale = false);

    // These restart the effect. All play the sound except the last.
    void Play(Vec3 Pos, engine::Quat Rot);
    void Play(Vec3 Pos);
    void Play(Vec3 Pos, Object* obj);   // follows obj, starting in the next frame
    void Play(float PosX, float PosY);  // at the same distance as last time
    void Play();

    // These follow an object at once, without a sound. The effect turns like the object, towards another object, or
    // away from a camera.
    void PlayBuff(Object& obj);
    void StartLookAtEffect(Object& fromObject, Object& toObject);
    void StartLookAtCameraEffect(Object& fromObject, engine::Camera* toCamera);

    void Stop();
    void StopBuff();          // also stops following
    void StopLookAtEffect();  // also stops turning towards the object
    void FadeIn();
    void FadeOut();  // creates no new particles; stays in use until the last one is gone

    void On() { m_Use = true; }
    void Off() { m_Use = false; }
    void Change() { m_Use = !m_Use; }
    bool IsOn() const { return m_Use; }
    bool IsPlay() const;
    EffectType GetEffectType() const { return m_Type; }
    Object& GetGameObjIns() const { return gameObject(); }
    Object* GetChaseObjIns() const { return m_ChaseObjIns.Get(); }
    void ChangeParticleColor(engine::Color);

    void Update() override;

private:
    void Begin(bool hasSound);
    void Follow(Object& obj);
    engine::Quat CalculateRotation() const;
    void UpdatePositionAndRotation();

    EffectType m_Type = EffectType::NONE;
    Vec3 m_Pos{0, 0, -3};
    bool m_Use = false, _buff = false, _isFollowScale = false;
    engine::Ref<engine::ParticleSystem> m_ParticleSystem;
    engine::Ref<engine::AudioSource> m_EffectSeSource;
    engine::Ref<Object> m_ChaseObjIns, m_LookAtObject;
    engine::Ref<engine::Camera> _lookAtCamera;
};
}  // namespace quivel
