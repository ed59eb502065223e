// An effect that is kept ready: it is played, follows an object, and is free again when its particles are gone.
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
    void Init(EffectType type, std::string_view SePath = {}, bool isFollowScale = false);  // stopped, and free

    // Each begins anew. With a sound, but for the one without a place.
    void Play(Vec3 Pos, engine::Quat Rot);
    void Play(Vec3 Pos);
    void Play(Vec3 Pos, Object* obj);   // follows obj from the next frame on
    void Play(float PosX, float PosY);  // as far away as the last time
    void Play();

    // Follow an object at once, without a sound: turned as it is, towards another one, or away from a camera.
    void PlayBuff(Object& obj);
    void StartLookAtEffect(Object& fromObject, Object& toObject);
    void StartLookAtCameraEffect(Object& fromObject, engine::Camera* toCamera);

    void Stop();
    void StopBuff();          // and follows nothing more
    void StopLookAtEffect();  // and turns towards nothing more
    void FadeIn();
    void FadeOut();  // no new particles; in use until the last one has gone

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
