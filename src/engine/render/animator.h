// State machines of animations, and the older kind of animation that plays one clip. Names are data: a state that
// nobody has described lasts 0.3 seconds and goes back to "idle", so that no wait is left hanging.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/component.h"
#include "engine/core/event.h"
#include "motion.h"

namespace engine {
class Skeleton;

// It moves the joints of a figure on its object or below, or else objects below it by their names or paths. What moves
// them are the figure's own motions or the asset named here; rows of `states` come first.
class Animator : public Component {
public:
    static constexpr std::string_view Idle = "idle";

    // A trigger leads to the state of its name, unless a row here says otherwise.
    std::vector<AnimatorState> states;
    Ref<MotionsAsset> motions;
    std::map<std::string, std::string, std::less<>> triggers;
    float speed = 1;

    void SetTrigger(std::string_view name);    // takes effect at the next update
    void ResetTrigger(std::string_view name);  // takes back one that hasn't
    void SetBool(std::string_view name, bool value) { SetFloat(name, value); }
    bool GetBool(std::string_view name) const { return GetFloat(name) != 0; }
    void SetFloat(std::string_view name, float value);
    float GetFloat(std::string_view name) const;

    // Without a time a state that already plays goes on; otherwise it starts there (1: at its end).
    void Play(std::string_view state, int layer = 0, float normalizedTime = -1);
    void CrossFade(std::string_view state, float seconds, int layer = 0, float normalizedTime = -1);
    void Evaluate(float seconds);  // now instead of at the next update; 0 only lets what was asked for take effect

    struct StateInfo {
        std::string name;
        float length = 0, normalizedTime = 0;
        bool loop = false;
        bool IsName(std::string_view state) const;  // "Base Layer.idle" is "idle"
    };
    StateInfo CurrentState(int layer = 0) const;
    const AnimatorState& CurrentClip(int layer = 0) const;  // its clip's name, length and frame rate
    bool HasState(std::string_view name) const;

    Event<void(const std::string&state)> onStateEnter, onStateExit;

    void OnEnable() override;  // begins anew
    void OnDisable() override;
    void Update() override;
    void Fields(Binder&) override;

private:
    struct Layer {
        AnimatorState state;
        double time = 0;  // a loop may go on for weeks
        bool begun = false;
    };
    struct Request {
        std::string state, trigger;
        int layer;
        float normalizedTime;
    };
    AnimatorState Describe(std::string_view name) const;
    Layer& LayerAt(int index);
    void Enter(int layer, std::string_view state, float normalizedTime);
    const Motions* FindMotions() const;
    void Move(float passed);
    void MovePart(const Motion::Track&, float value);
    std::vector<Layer> layers_;
    std::vector<Request> requests_;
    std::map<std::string, float, std::less<>> values_;
    std::string statesText_;
    struct Rest {
        std::string name;
        Ref<GameObject> object;
        Vec3 position, angles, scale;
        float alpha;
        Pose pose;
    };
    std::vector<Rest> rests_;  // of parts that have been moved
    mutable Ref<Skeleton> figure_;
};

class Animation : public Component {
public:
    std::string clip;
    float length = 0.3f, speed = 1;
    bool loop = false, playAutomatically = true;

    bool Play(std::string_view name = {});
    void Stop();
    bool IsPlaying(std::string_view name = {}) const;
    float Time() const { return time_; }

    void OnEnable() override;
    void OnDisable() override { Stop(); }
    void Update() override;
    void Fields(Binder&) override;

private:
    float time_ = 0;
    bool playing_ = false;
};
}  // namespace engine
