// Small short-lived pictures. A system plays by itself whenever its object is activated, and lives until its duration
// is over and the last particle has gone.
#pragma once
#include <vector>

#include "scene_renderer.h"

namespace engine {
struct Particle {
    Vec3 position{0}, velocity{0};
    Color startColor;
    float startSize = 1, startLifetime = 1;
    float remainingLifetime = 1;
    float rotation = 0, angularVelocity = 0;  // degrees
    Vec3 axisOfRotation{0, 0, 1};
    std::uint32_t randomSeed = 0;
};

// It is its own renderer.
class ParticleSystem : public SceneRenderer {
public:
    float duration = 0.5f;
    bool loop = false;
    bool playOnAwake = true;
    float startDelay = 0;
    float startLifetime = 0.5f, startSize = 20, startSpeed = 60, startRotation = 0;
    Color startColor;
    float simulationSpeed = 1;
    float gravityModifier = 0;
    int maxParticles = 1000;
    bool worldSpace = false;  // particles stay behind when the object moves
    bool emission = true;
    float emissionRate = 0;           // per second
    int burst = 8;                    // at once, at the start of each round
    float radius = 10;                // they begin within this distance
    float endSize = 1, endAlpha = 0;  // factors reached at the end of a particle's life
    float fadeIn = 0;                 // part of its life in which it appears
    bool growsAtOnce = false;         // quickly at first, then slower
    Vec3 direction{0};                // they all fly there, within so many degrees; 0: outwards
    float spread = 0;
    float drag = 0;                                 // part of their speed that they lose in a second, about
    float spin = 0;                                 // degrees per second, either way
    bool randomRotation = false, alongWay = false;  // turned by chance; turned so that up is where they fly
    float variety = 0;                              // by how much lives and sizes differ, 0 to 1
    int frames = 1, startFrame = 0;                 // the picture is a row of so many, and one of them is shown
    Ref<Texture> texture;                           // none: the material's, else a soft dot
    Ref<Material> trailMaterial;

    void Play(bool withChildren = true);
    void Pause(bool withChildren = true);
    void Stop(bool withChildren = true);  // no more new ones; those alive finish
    void Clear(bool withChildren = true);
    bool IsPlaying() const { return state_ == State::Playing; }
    bool IsPaused() const { return state_ == State::Paused; }
    bool IsStopped() const { return state_ == State::Stopped; }
    bool IsAlive(bool withChildren = true) const;
    float Time() const { return time_; }
    void Simulate(float seconds);

    void Emit(int count);
    void Emit(const Particle&);
    std::vector<Particle> particles;  // the live ones, free to be read and written

    void OnEnable() override;
    void OnDisable() override;
    void Update() override;
    void Fields(Binder&) override;

private:
    enum class State : unsigned char { Stopped, Playing, Paused };
    template <class F>
    void ForAll(bool withChildren, F f);
    float Chance();
    State state_ = State::Stopped;
    bool wanted_ = false, begun_ = false;
    float time_ = 0, delay_ = 0, owed_ = 0;
    std::uint32_t seed_ = 1;
};

// An effect's object, inactive, with particles at its top: from its template, or for want of one a burst of half a
// second and one line in the log.
GameObject& MakeEffect(std::string_view path, GameObject* parent = nullptr);
}  // namespace engine
