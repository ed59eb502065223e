// What the world stores for objects and components. Only for the engine's core.
#pragma once
#include <deque>
#include <map>
#include <mutex>

#include "routine_list.h"
#include "world.h"

namespace engine {
// Components with a per-frame hook, in the order in which they joined.
struct HookLists {
    enum List { Fixed, Update, Late, Count };
    void Join(Component&);
    void Leave(Component&);
    void Run(List);

private:
    std::vector<Component*> lists_[Count];
    int holes_[Count] = {};
};

struct DelayedCall {
    Ref<Component> component;
    std::string name;
    double due;
    float repeat;
    int frame;
};

struct World::Inside {
    explicit Inside(const Clock& clock) : routines(clock) {}
    std::vector<std::unique_ptr<GameObject>> roots;
    int doomedRoots = 0;
    HookLists hooks;
    std::vector<Ref<Component>> toStart;
    std::vector<DelayedCall> calls;
    RoutineList routines;

    std::vector<Ref<GameObject>> doomed;
    std::vector<Ref<Component>> doomedComponents;
    // Destroyed objects stay in memory until the end of the frame, because their own code may still run.
    std::vector<std::unique_ptr<GameObject>> buried;
    std::vector<std::unique_ptr<Component>> buriedComponents;

    std::deque<std::function<void()>> phases[int(Phase::Count)];  // a deque, because code may add more while it runs
    std::vector<std::function<void()>> atFrameEnd;
    std::mutex postedLock;
    std::vector<std::function<void()>> posted;

    std::vector<SceneRow> scenes;
    struct Load {
        std::string name;
        bool additive;
        std::shared_ptr<SceneLoad> load;
    };
    std::vector<Load> loads;
    std::vector<std::string> loadedScenes;
    double fixedRest = 0;

    void RunStarts();
    template <class Call>
    static void TellAll(ComponentType::Hook, std::string_view where, Call);  // only to awake components
    void RunCalls(const Clock&);
    void Destroy();
    void Free();
};
}  // namespace engine
