// A screen with several states, of which one is current. A state can refuse to open or close. The screen's animator
// plays a clip for each change; without an animator, states change at once.
#pragma once
#include <optional>

#include "engine/render/animator.h"
#include "game/ui/ui_base.h"

namespace quivel {
class CadenceStateBase : public engine::Component {
public:
    std::string OpenStateName, CloseStateName;  // names of the clips
    engine::Ref<CadenceStateBase> NextState;    // opens automatically after the opening clip
    bool DontMove = false;

    virtual bool onOpenRequest(CadenceStateBase* /*prev*/, bool /*isBusy*/) { return true; }
    virtual void onOpen() { DontMove = false; }
    virtual void onUpdateOpenAnim() {}
    virtual void onFinishOpenAnim() {}
    virtual bool onCloseRequest(CadenceStateBase* /*next*/, bool /*isBusy*/) { return true; }
    virtual void onClose() { DontMove = true; }
    virtual void onUpdateCloseAnim() {}
    virtual void onFinishCloseAnim() {}
    virtual void onMove() {}
    virtual void onNotify(int /*value*/) {}
    void Fields(engine::Binder& b) override {
        b("openStateName", OpenStateName), b("closeStateName", CloseStateName), b.Optional("autoNextState", NextState);
    }
};

class CadenceSceneBase : public UIBase {
public:
    static constexpr std::string_view SCENE_FIRST_START = "FirstStart", SCENE_OPEN = "Open", SCENE_CLOSE = "Close";
    CadenceStateBase* CurrentState() const { return m_state.Get(); }
    void ChangeState(CadenceStateBase* state, bool skipCloseAnim = false, bool skipOpenAnim = false);
    bool Play(std::string_view state, bool isSkip);
    bool PlayAndCallback(const std::string& state, std::function<void()> update, std::function<void()> callback,
                         bool isSkip);
    void onNotify(int value) {
        if (m_state) m_state->onNotify(value);
    }

    void onFirstStart() override;
    void onOpen() override;
    void onClose() override;
    void Update() override;  // runs every frame, because presses and releases are reported for a single frame
    virtual void onUpdateOpenAnim() {}
    virtual void onFinishOpenAnim() {}
    virtual void onUpdateCloseAnim() {}
    virtual void onFinishCloseAnim() { UIBase::onClose(); }

private:
    void OpenNext(bool skipOpenAnim);
    void EndClip();  // also reports the end to the states
    static engine::Routine WaitForClip(engine::Ref<CadenceSceneBase> scene, std::string state,
                                       std::function<void()> update);
    engine::Ref<engine::Animator> m_animator;
    engine::Ref<CadenceStateBase> m_state, m_nextState;
    std::optional<engine::RunningRoutine> m_waitCoroutine;
    std::function<void()> m_callback;
};

// For a button that changes the state.
class CadenceChangeState : public engine::Component {
public:
    engine::Ref<CadenceSceneBase> m_scene;
    std::vector<engine::Ref<CadenceStateBase>> m_stateTable;
    float m_openIdx = 0;
    bool m_onClick = true, m_onPress = false;
    void Start() override;
    void Fields(engine::Binder&) override;
};
}  // namespace quivel
