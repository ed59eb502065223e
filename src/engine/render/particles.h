// Many small pictures that live for a short time. A system starts whenever its object is activated. It ends when its
// duration is over and the last particle has disappeared.
#pragma once
#include <vector>

#include "scene_renderer.h"

namespace engine {
struct Particle {
    Vec3 position{0}, velocity{0};
    Color startColor;
    float startSize = 1, startLifetime = 1;
    float remainingLifetime = 1;
    float rotation = 0, angularVelocity = 0;  // in degrees
    Vec3 axisOfRotation{0, 0, 1};
    std::uint32_t randomSeed = 0;
};

// A particle system that also draws its particles.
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
    float emissionRate = 0;           // a second
    int burst = 8;                    // number of particles at the start of each round
    float radius = 10;                // distance from the centre where particles start
    float endSize = 1, endAlpha = 0;  // factors for size and alpha at the end of a particle's life
    float fadeIn = 0;                 // part of its life in which a particle appears
    bool growsAtOnce = false;         // size changes quickly at first, then slowly
    Vec3 direction{0};                // particles fly there, within an angle of `spread` degrees; 0: they fly outwards
    float spread = 0;
    float drag = 0;  // part of the speed that is lost in a second, roughly
    float spin = 0;  // degrees a second, in either direction
    // starts with a random rotation; keeps its top in the direction of flight
    bool randomRotation = false, alongWay = false;
    float variety = 0;               // how much lifetimes and sizes differ, 0 to 1
    int frames = 1, startFrame = 0;  // the texture is a row of `frames` pictures, of which startFrame is shown
    Ref<Texture> texture;            // null: the material's texture, or a soft dot
    Ref<Material> trailMaterial;     // only stored, because trails aren't drawn

    void Play(bool withChildren = true);
    void Pause(bool withChildren = true);
    void Stop(bool withChildren = true);  // creates no more particles; the existing ones finish
    void Clear(bool withChildren = true);
    bool IsPlaying() const { return state_ == State::Playing; }
    bool IsPaused() const { return state_ == State::Paused; }
    bool IsStopped() const { return state_ == State::Stopped; }
    bool IsAlive(bool withChildren = true) const;
    float Time() const { return time_; }
    void Simulate(float seconds);

    void Emit(int count);
    void Emit(const Particle&);
    std::vector<Particle> particles;  // the existing particles; any code may change them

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
    Vec3 before_{0};  // where the object was in the last frame
    std::uint32_t seed_ = 1;
};

// Creates the object of an effect, inactive, with a particle system on it. Without a template, it is a burst of half a
// second, and a line is logged.
GameObject& MakeEffect(std::string_view path, GameObject* parent = nullptr);
}  // namespace engine
