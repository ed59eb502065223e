// All scenes and the frame loop. Each frame: fixed steps, input, starts, updates, routines, late updates, layout and
// drawing, routines at the frame's end, destruction.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "event.h"
#include "game_object.h"

namespace engine {
// Seconds, unless they say otherwise.
struct Clock {
    double time = 0, unscaledTime = 0, sceneTime = 0;  // since the start; since the last single scene load
    float deltaTime = 0, unscaledDeltaTime = 0, smoothDeltaTime = 1 / 60.0f;
    float timeScale = 1;
    float fixedStep = 0.02f;
    int frameCount = 0;
    int targetFrameRate = 60;
};

class World {
public:
    World();
    ~World();
    static World& Get();  // the one that runs; throws without one

    const Clock& clock() const { return clock_; }
    void SetTimeScale(float);
    void SetTargetFrameRate(int);
    // One frame. After a longer pause than `most` all that moves goes on from where it was; real time has passed.
    void Step(float seconds, float most = 1e9f);

    // Steps of the frame that other modules take part in; in the order they were added.
    enum class Phase { Input, Tweens, Layout, Draw, Count };
    void AddPhase(Phase, std::function<void()>);

    // ---- scenes: a name and a function that makes its objects
    struct SceneRow {
        std::string_view name;
        void (*make)();
    };
    void AddScenes(std::vector<SceneRow>);
    bool LoadScene(std::string_view name, bool additive = false);  // at the end of the frame; false: unknown
    struct SceneLoad {
        float progress = 0;
        bool isDone = false, allowActivation = true;
    };
    std::shared_ptr<SceneLoad> LoadSceneAsync(std::string_view name, bool additive = false);
    const std::string& ActiveScene() const { return activeScene_; }
    bool IsSceneLoaded(std::string_view name) const;
    Event<void(const std::string&)> onSceneLoaded;

    std::vector<GameObject*> Roots() const;
    void RunAtFrameEnd(std::function<void()>);  // for what may be asked for from inside itself
    void Post(std::function<void()>);           // from any thread: runs on this one at the next frame's start

    // ---- the program's window was hidden, left or closed
    void Pause(bool);  // only changes are told
    void Focus(bool);
    bool RequestQuit();  // asks everyone who may hold it back; false: somebody did
    Event<bool()> onWantsToQuit;
    bool ShouldQuit() const { return quit_; }
    void Quit() { quit_ = true; }

    // Frames run in real time while something outside is awaited.
    void AddOpenWork(int more) { openWork_ += more; }
    bool HasOpenWork() const { return openWork_ > 0; }

    struct Inside;
    Inside& inside() { return *inside_; }  // for the core itself

private:
    void RunScene(std::string_view name, bool additive);
    std::unique_ptr<Inside> inside_;
    Clock clock_;
    std::string activeScene_;
    int openWork_ = 0;
    bool quit_ = false, isPaused_ = false;
};
}  // namespace engine
