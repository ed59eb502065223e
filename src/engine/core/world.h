// All scenes and the frame loop. Each frame runs, in this order: posted calls, starts, fixed steps, input, updates,
// tweens, routines, late updates, layout, drawing, calls for the frame's end, destruction, new scenes.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "event.h"
#include "game_object.h"

namespace engine {
// In seconds, unless noted otherwise.
struct Clock {
    double time = 0, unscaledTime = 0, sceneTime = 0;  // sceneTime: since the last scene that wasn't loaded additively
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
    static World& Get();  // the running world; throws if there is none

    const Clock& clock() const { return clock_; }
    void SetTimeScale(float);
    void SetTargetFrameRate(int);
    // Runs one frame. Movement advances by at most `most` seconds, unscaledTime always by the full time.
    void Step(float seconds, float most = 1e9f);

    // Steps of the frame to which other modules can add code. It runs in the order in which it was added.
    enum class Phase { Input, Tweens, Layout, Draw, Count };
    void AddPhase(Phase, std::function<void()>);

    // ---- scenes: a name and a function that makes its objects
    struct SceneRow {
        std::string_view name;
        void (*make)();
    };
    void AddScenes(std::vector<SceneRow>);
    // at the end of the frame; returns false for an unknown scene
    bool LoadScene(std::string_view name, bool additive = false);
    struct SceneLoad {
        float progress = 0;
        bool isDone = false, allowActivation = true;
    };
    std::shared_ptr<SceneLoad> LoadSceneAsync(std::string_view name, bool additive = false);
    const std::string& ActiveScene() const { return activeScene_; }
    bool IsSceneLoaded(std::string_view name) const;
    Event<void(const std::string&)> onSceneLoaded;

    std::vector<GameObject*> Roots() const;
    void RunAtFrameEnd(std::function<void()>);  // for actions that may be called from inside themselves
    void Post(std::function<void()>);  // from any thread; runs on the main thread at the start of the next frame

    // ---- events of the program's window
    void Pause(bool);  // ignores a repeated value
    bool IsPaused() const { return isPaused_; }
    void Focus(bool);
    bool RequestQuit();  // asks the subscribers of onWantsToQuit; returns false if one refuses
    Event<bool()> onWantsToQuit;
    bool ShouldQuit() const { return quit_; }
    void Quit() { quit_ = true; }

    // While work outside is pending, frames run in real time.
    void AddOpenWork(int more) { openWork_ += more; }
    bool HasOpenWork() const { return openWork_ > 0; }

    struct Inside;
    Inside& inside() { return *inside_; }  // only for the engine's core

private:
    void RunScene(std::string_view name, bool additive);
    std::unique_ptr<Inside> inside_;
    Clock clock_;
    std::string activeScene_;
    int openWork_ = 0;
    bool quit_ = false, isPaused_ = false;
};
}  // namespace engine
