// Changes the engine's scenes. Each change goes through the almost empty scene "_Blank", which releases the old scene's
// assets. Screens in the game are changed by UIManager.
#pragma once
#include <string>
#include <string_view>

#include "engine/core/component.h"

namespace quivel {
// clang-format off
enum class SceneType { None, _Splash, GameTitle, Title, Battle, CardList, GAMESCENE_TYPE_MAX, _SoftwareReset, TYPE_MAX };
// clang-format on
std::string_view SceneName(SceneType);

class SceneManager : public engine::Component {
public:
    void Start() override;

    void ChangeScene(SceneType type, std::string_view active_state = {});
    // throws if there is no such scene
    void ChangeScene(std::string_view next_scene, std::string_view active_state = {});

    struct Parameter {
        SceneType BeforeScene = SceneType::None, NextScene = SceneType::None;
        std::string NextState;    // "": the scene's first state
        bool KeepAssets = false;  // true after the game's set-up; then groups release their assets
    } SceneChangeParameter;
    SceneType ActiveSceneType() const { return activeSceneType; }
    SceneType BeforeSceneType() const { return beforeSceneType; }

private:
    SceneType beforeSceneType = SceneType::None, activeSceneType = SceneType::None;
};

class BlankScene : public engine::Component {
public:
    void Start() override;
};

// A state of a scene. States are on the same object as their SceneState, which enables one at a time.
class StateBase : public engine::Component {
public:
    virtual std::string_view StateName() const = 0;
    virtual void Enter(const std::string& before) = 0;
    virtual void Exec() = 0;
    virtual void Exit(const std::string& next) = 0;
};

class SceneState : public engine::Component {
public:
    void Awake() override;
    void Start() override;
    void Update() override;
    void Fields(engine::Binder&) override;
    void ChangeState(std::string_view strNext);  // in the next frame
    void ChangeScene(std::string_view scene_name);
    void FinishState();
    std::string BeforeState, ActiveState;  // ActiveState: initially, the scene's first state

private:
    enum class Step { None, Initialize, Change, Update } currentState = Step::None;
    void TakeStates();
    template <class Run>
    void ForStates(std::string_view name, Run run);
    std::vector<engine::Ref<StateBase>> arrayStateBase;
};
}  // namespace quivel
