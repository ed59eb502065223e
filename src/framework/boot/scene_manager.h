// Changes engine scenes: always through the almost empty scene "_Blank", which lets go of the old scene's assets.
// Screens inside the game change through the game's own manager.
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
    void ChangeScene(std::string_view next_scene, std::string_view active_state = {});  // throws for no such name

    struct Parameter {
        SceneType BeforeScene = SceneType::None, NextScene = SceneType::None;
        std::string NextState;    // "": the scene's own first one
        bool KeepAssets = false;  // set for good once the game is set up: from then on groups release their assets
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

// One state of a scene. States sit beside their SceneState and are switched on one at a time.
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
    std::string BeforeState, ActiveState;  // ActiveState: at first, where the scene begins

private:
    enum class Step { None, Initialize, Change, Update } currentState = Step::None;
    void TakeStates();
    template <class Run>
    void ForStates(std::string_view name, Run run);
    std::vector<engine::Ref<StateBase>> arrayStateBase;
};
}  // namespace quivel
