/*
 * Drives components, scenes and queued callbacks through one frame after another, for the single
 * world that World::Get returns. A component first waits in a start queue; RunStarts calls its
 * Start and then enters it in the hook lists that Step runs. Destruction comes late in the frame,
 * before scenes are loaded, and buried objects are freed last. The queues for starts, posted
 * calls, frame-end calls, destruction and loads are swapped out before they are worked through, so
 * the code they call can add new entries.
 */
#include "world.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "hooks.h"
#include "log.h"
#include "world_inside.h"

namespace engine {
namespace {
// Set at the end of the constructor and cleared at the end of the destructor, so code that runs
// while objects are destroyed can still call World::Get.
World* running = nullptr;

// Calls code outside components: a phase, a posted call or a scene.
template <class Run>
void GuardedCall(std::string_view where, Run&& run) {
    // An exception ends only this call; the rest of the frame goes on.
    try {
        run();
    } catch (const std::exception& e) { LogNowAndThen(std::string(where) + ": " + e.what()); } catch (...) {
        LogNowAndThen(std::string(where) + ": something unknown was thrown");
    }
}

}  // namespace

// ---- components with per-frame hooks

void HookLists::Join(Component& c) {
    // A component that hasn't started goes to the start queue, and queued_ keeps it from being
    // entered twice. RunStarts calls Join again once Start has run.
    if (!c.started_) {
        if (c.queued_) return;
        c.queued_ = true;
        World::Get().inside().toStart.push_back(&c);
        return;
    }
    static constexpr unsigned hooks[] = {ComponentType::FixedUpdate, ComponentType::Update, ComponentType::LateUpdate};
    for (int i = 0; i < Count; ++i)
        if (c.type_->hooks & hooks[i] && c.places_[i] < 0) {
            // The place in the list lets Leave find the entry without a search. -1 means that the
            // component isn't in that list, so joining again adds no duplicate.
            c.places_[i] = int(lists_[i].size());
            lists_[i].push_back(&c);
        }
}

void HookLists::Leave(Component& c) {
    for (int i = 0; i < Count; ++i)
        if (int const at = std::exchange(c.places_[i], -1); at >= 0) {
            // The entry is cleared, not erased, because Run may be going through this list and the
            // other components' places must stay valid.
            lists_[i][std::size_t(at)] = nullptr;
            ++holes_[i];
        }
}

void HookLists::Run(List which) {
    auto& list = lists_[which];
    // Closes the gaps once they exceed a quarter of the list: 3 holes in 8 entries do, 2 don't.
    // The places must then be numbered anew, or Leave would clear the wrong entries.
    if (holes_[which] * 4 > int(list.size())) {
        std::erase(list, nullptr);
        for (std::size_t i = 0; i < list.size(); ++i) list[i]->places_[which] = int(i);
        holes_[which] = 0;
    }
    static constexpr std::string_view names[] = {"FixedUpdate", "Update", "LateUpdate"};
    // The count is taken once, so components that join during the run wait for the next one. Since
    // i advances before the call, the outer loop resumes after an exception with the next
    // component.
    for (std::size_t i = 0, count = list.size(); i < count;) try {
            while (i < count)
                if (auto* c = list[i++]) switch (which) {
                        case Fixed:
                            c->FixedUpdate();
                            break;
                        case Update:
                            c->Update();
                            break;
                        default:
                            c->LateUpdate();
                    }
        } catch (const std::exception& e) {
            // The component may have left the list before it threw; then only the hook's name can
            // be logged.
            if (auto* c = list[i - 1])
                LogFailure(*c, names[which], e.what());
            else
                LogError(std::string(names[which]) + ": " + e.what());
        } catch (...) { LogError(std::string(names[which]) + ": something unknown was thrown"); }
}

void World::Inside::RunStarts() {
    // Repeats because a Start can create components that need a start themselves.
    while (!toStart.empty())
        for (auto& ref : std::exchange(toStart, {})) {
            auto* c = ref.Get();
            if (!c) continue;
            // Reset even if the component isn't running, so that a later Join can queue it again.
            c->queued_ = false;
            if (!c->running_) continue;
            // Set before Start, so that a Join from now on goes to the hook lists and not back to
            // the queue.
            c->started_ = true;
            Guarded(*c, "Start", [c] { c->Start(); });
            if (c->running_) hooks.Join(*c);
        }
}

void World::Inside::RunCalls(const Clock& clock) {
    // Goes by index up to the initial count, because an operation can add calls, which may move
    // the entries in memory. For the same reason the name is copied before the call.
    for (std::size_t i = 0, count = calls.size(); i < count; ++i) {
        if (calls[i].frame == clock.frameCount || clock.time < calls[i].due) continue;
        auto* c = calls[i].component.Get();
        if (!c) continue;
        std::string const name = calls[i].name;
        // The next time counts from the due time, not from now, which keeps the rhythm: due at 1.0
        // with repeat 0.5 and run at 1.2, the call is next due at 1.5. It runs at most once per
        // frame. A single call loses its component and is erased below.
        if (calls[i].repeat > 0)
            calls[i].due += double(calls[i].repeat);
        else
            calls[i].component = nullptr;
        Guarded(*c, name, [&] {
            if (!c->SendMessage(name)) LogWarning(Describe(*c) + " has no operation " + name);
        });
    }
    std::erase_if(calls, [](auto& call) { return !call.component; });
}

template <class Call>
void World::Inside::TellAll(ComponentType::Hook hook, std::string_view where, Call call) {
    std::vector<Ref<Component>> all;  // references, because components may destroy each other
    for (auto* c : FindComponents<Component>(true))
        if (c->type_->hooks & hook && c->awake_) all.emplace_back(c);
    for (auto& ref : all)
        if (auto* c = ref.Get()) Guarded(*c, where, [&] { call(*c); });
}

void World::Inside::Destroy() {
    // Destroying something can doom more, so this goes on until both queues are empty.
    while (!doomed.empty() || !doomedComponents.empty()) {
        for (auto& c : std::exchange(doomedComponents, {}))
            if (c) c->Remove();
        for (auto& o : std::exchange(doomed, {}))
            if (o) o->DestroyNow();
    }
}

void World::Inside::Free() {
    // Destructors may bury further objects; these land in the emptied lists and are freed in the
    // next round.
    while (!buried.empty() || !buriedComponents.empty()) {
        std::exchange(buried, {}).clear();
        std::exchange(buriedComponents, {}).clear();
    }
}

// ---- the world

World::World() {
    if (running) throw std::logic_error("there is a world already");
    inside_ = std::make_unique<Inside>(clock_);
    running = this;
}

World::~World() {
    // Components hear of the end while the objects still exist.
    inside_->TellAll(ComponentType::Quit, "OnApplicationQuit", [](Component& c) { c.OnApplicationQuit(); });
    // Objects that are created during this are destroyed, too. The limit prevents an endless loop.
    for (int round = 0; round < 10 && !inside_->roots.empty(); ++round) {
        // References, because destroying one root can destroy others and changes the list of
        // roots.
        std::vector<Ref<GameObject>> all;  // including those that would be destroyed at the end of the frame
        for (auto& root : inside_->roots) all.emplace_back(root.get());
        for (auto& root : all)
            if (root) root->DestroyNow();
    }
    inside_->Free();
    inside_ = nullptr;
    running = nullptr;
}

World& World::Get() {
    if (!running) throw std::logic_error("there is no world");
    return *running;
}

// Negative scales become 0, which stops scaled time while unscaled time runs on.
void World::SetTimeScale(float scale) { clock_.timeScale = std::max(scale, 0.0f); }
void World::SetTargetFrameRate(int rate) { clock_.targetFrameRate = rate; }

void World::AddPhase(Phase phase, std::function<void()> run) { inside_->phases[int(phase)].push_back(std::move(run)); }

void World::Step(float seconds, float most) {
    auto& in = *inside_;
    auto run = [&in](Phase phase) {
        auto& steps = in.phases[int(phase)];
        for (std::size_t i = 0; i < steps.size(); ++i) GuardedCall("frame", steps[i]);
    };

    ++clock_.frameCount;
    clock_.unscaledDeltaTime = std::min(seconds, most);
    clock_.deltaTime = clock_.unscaledDeltaTime * clock_.timeScale;
    // A single long frame, for example while something loads, doesn't mean that the machine is slow.
    const float longest = 2 * std::max(clock_.smoothDeltaTime, 1 / 60.0f);
    // Moves a fifth of the way to the new value. From 1/60 s, a frame of 1 s counts as 1/30 s and
    // raises the average only to 0.02 s.
    clock_.smoothDeltaTime += (std::min(clock_.deltaTime, longest) - clock_.smoothDeltaTime) * 0.2f;
    clock_.unscaledTime += double(seconds);
    clock_.time += double(clock_.deltaTime);
    clock_.sceneTime += double(clock_.deltaTime);

    std::vector<std::function<void()>> posted;
    {
        // The lock is held only for the swap, so a posted call can itself call Post without a
        // deadlock; the new call runs in the next frame.
        std::lock_guard hold(in.postedLock);
        posted.swap(in.posted);
    }
    for (auto& call : posted) GuardedCall("posted call", call);

    in.RunStarts();
    // After a long pause, most missed steps are skipped.
    in.fixedRest = std::min(in.fixedRest + double(clock_.deltaTime), 0.34);
    // What is left below one step is kept for the next frame: 0.05 s gives two steps of 0.02 s and
    // leaves 0.01 s. The cap above allows 17 default steps per frame.
    while (in.fixedRest >= double(clock_.fixedStep)) {
        in.fixedRest -= double(clock_.fixedStep);
        in.hooks.Run(HookLists::Fixed);
        in.routines.Run(Wait::Kind::FixedStep);
    }
    run(Phase::Input);
    // Again, so that components created in fixed steps or by input get their Start before this
    // frame's updates.
    in.RunStarts();
    in.RunCalls(clock_);
    in.hooks.Run(HookLists::Update);
    run(Phase::Tweens);
    in.routines.Run();
    in.hooks.Run(HookLists::Late);
    run(Phase::Layout);
    run(Phase::Draw);
    in.routines.Run(Wait::Kind::EndOfFrame);
    for (auto& call : std::exchange(in.atFrameEnd, {})) GuardedCall("end of frame", call);
    in.Destroy();
    for (auto& load : std::exchange(in.loads, {})) {
        // A load that may not activate yet goes back into the queue and is looked at again in the
        // next frame.
        if (load.load && !load.load->allowActivation) {
            load.load->progress = 0.9f;
            in.loads.push_back(load);
            continue;
        }
        RunScene(load.name, load.additive);
        if (load.load) {
            load.load->progress = 1;
            load.load->isDone = true;
        }
    }
    in.Free();
}

// ---- scenes

void World::AddScenes(std::vector<SceneRow> scenes) {
    inside_->scenes.insert(inside_->scenes.end(), scenes.begin(), scenes.end());
}

bool World::LoadScene(std::string_view name, bool additive) {
    auto& scenes = inside_->scenes;
    if (std::none_of(scenes.begin(), scenes.end(), [name](auto& row) { return row.name == name; })) {
        LogError("there is no scene " + std::string(name));
        return false;
    }
    // Only queued here; Step makes the scene at the end of the frame, when no component of the old
    // one is being updated.
    inside_->loads.push_back({std::string(name), additive, nullptr});
    return true;
}

std::shared_ptr<World::SceneLoad> World::LoadSceneAsync(std::string_view name, bool additive) {
    auto load = std::make_shared<SceneLoad>();
    // LoadScene has just added its entry at the back, so that is the one to receive the handle.
    if (LoadScene(name, additive))
        inside_->loads.back().load = load;
    else
        load->isDone = true;  // unknown scene: don't let the caller wait
    return load;
}

void World::RunScene(std::string_view name, bool additive) {
    auto& in = *inside_;
    if (!additive) {
        // Runs before the new objects are made, so it can't hit them. The Ref skips roots that
        // have gone along with an earlier one.
        for (auto* root : Roots())
            if (Ref<GameObject> const still = root; still && !root->survives_) root->DestroyNow();
        in.loadedScenes.clear();
        activeScene_ = name;
        clock_.sceneTime = 0;
    }
    // Entered before the scene is made, so IsSceneLoaded is already true for the code that makes
    // it.
    in.loadedScenes.emplace_back(name);
    for (auto& row : in.scenes)
        if (row.name == name) {
            GuardedCall("scene " + std::string(name), row.make);
            break;
        }
    GuardedCall("scene " + std::string(name), [&] { onSceneLoaded(std::string(name)); });
}

bool World::IsSceneLoaded(std::string_view name) const {
    auto& loaded = inside_->loadedScenes;
    return std::find(loaded.begin(), loaded.end(), name) != loaded.end();
}

std::vector<GameObject*> World::Roots() const {
    std::vector<GameObject*> roots;
    roots.reserve(inside_->roots.size());
    for (auto& root : inside_->roots)
        if (!root->doomed_) roots.push_back(root.get());
    return roots;
}

// Takes no lock, unlike Post, so it is for the main thread only.
void World::RunAtFrameEnd(std::function<void()> call) { inside_->atFrameEnd.push_back(std::move(call)); }
void World::Post(std::function<void()> call) {
    std::lock_guard hold(inside_->postedLock);
    inside_->posted.push_back(std::move(call));
}

// ---- the program as a whole

void World::Pause(bool paused) {
    // The new value is stored before components are told, so IsPaused already agrees with what
    // they receive.
    if (std::exchange(isPaused_, paused) == paused) return;
    inside_->TellAll(ComponentType::Pause, "OnApplicationPause", [=](Component& c) { c.OnApplicationPause(paused); });
}

void World::Focus(bool focused) {
    inside_->TellAll(ComponentType::Focus, "OnApplicationFocus", [=](Component& c) { c.OnApplicationFocus(focused); });
}

bool World::RequestQuit() {
    auto const answers = onWantsToQuit();
    // Without subscribers there is no refusal, so quitting is granted. Once granted, it stays so,
    // even if a later request is refused.
    quit_ = quit_ || std::find(answers.begin(), answers.end(), false) == answers.end();
    return quit_;
}
}  // namespace engine
