// Animator plays animations by states. States are names in data. An unknown state lasts 0.3 seconds and returns to
// "idle", so that nothing waits forever.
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

// Moves the joints of a figure on its object or below, or objects below it, by name or path. The motions come from the
// figure or from `motions`; rows in `states` have priority.
class Animator : public Component {
public:
    static constexpr std::string_view Idle = "idle";

    // `triggers` maps a trigger to a state. Without an entry, a trigger starts the state with its own name.
    std::vector<AnimatorState> states;
    Ref<MotionsAsset> motions;
    std::map<std::string, std::string, std::less<>> triggers;
    float speed = 1;

    void SetTrigger(std::string_view name);    // takes effect at the next update
    void ResetTrigger(std::string_view name);  // cancels a trigger that hasn't taken effect yet
    // Values for the code that reads them. No state depends on them.
    void SetBool(std::string_view name, bool value) { SetFloat(name, value); }
    bool GetBool(std::string_view name) const { return GetFloat(name) != 0; }
    void SetFloat(std::string_view name, float value);
    float GetFloat(std::string_view name) const;

    // Without normalizedTime, a state that already plays continues. With it, the state starts there; 1 is its end.
    void Play(std::string_view state, int layer = 0, float normalizedTime = -1);
    // The same as Play, whatever the seconds: a figure always blends into its next motion.
    void CrossFade(std::string_view state, float seconds, int layer = 0, float normalizedTime = -1);
    void Evaluate(float seconds);  // at once instead of at the next update; 0 seconds: only applies requests

    struct StateInfo {
        std::string name;
        float length = 0, normalizedTime = 0;
        bool loop = false;
        bool IsName(std::string_view state) const;  // "Base Layer.idle" is "idle"
    };
    StateInfo CurrentState(int layer = 0) const;
    const AnimatorState& CurrentClip(int layer = 0) const;  // name, length and frame rate of its clip
    bool HasState(std::string_view name) const;

    Event<void(const std::string&state)> onStateEnter, onStateExit;

    void OnEnable() override;  // starts again
    void OnDisable() override;
    void Update() override;
    void Fields(Binder&) override;

private:
    struct Layer {
        AnimatorState state;
        double time = 0;  // a double, because loops may run for weeks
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
    std::vector<Rest> rests_;  // original values of the parts that were moved
    mutable Ref<Skeleton> figure_;
};

// Only counts the time of a clip, and moves nothing. Effects with models wait until it is over.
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
