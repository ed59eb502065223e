// A screen in parts: one state at a time is current, and may refuse to come or go. Each has a clip for its coming and
// its going, played by the screen's animator; without one they come and go at once.
#pragma once
#include <optional>

#include "engine/render/animator.h"
#include "game/ui/ui_base.h"

namespace quivel {
class CadenceStateBase : public engine::Component {
public:
    std::string OpenStateName, CloseStateName;  // clips
    engine::Ref<CadenceStateBase> NextState;    // comes by itself when the opening clip has ended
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
    void Update() override;  // once a frame, as what the finger begins and ends is there for one frame
    virtual void onUpdateOpenAnim() {}
    virtual void onFinishOpenAnim() {}
    virtual void onUpdateCloseAnim() {}
    virtual void onFinishCloseAnim() { UIBase::onClose(); }

private:
    void OpenNext(bool skipOpenAnim);
    void EndClip();  // and say so
    static engine::Routine WaitForClip(engine::Ref<CadenceSceneBase> scene, std::string state,
                                       std::function<void()> update);
    engine::Ref<engine::Animator> m_animator;
    engine::Ref<CadenceStateBase> m_state, m_nextState;
    std::optional<engine::RunningRoutine> m_waitCoroutine;
    std::function<void()> m_callback;
};

// On a button: leads to a state.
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
