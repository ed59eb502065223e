/*
 * Switches a screen between its states and waits for the animation clips in between. ChangeState
 * asks both states, closes the current one and leaves the opening to OpenNext. Both go through
 * PlayAndCallback, which stores what must happen after the clip. WaitForClip counts the clip's
 * time, then EndClip runs the stored callback. There is room for one callback, so Play completes
 * an interrupted clip before it starts another.
 */
#include "screens/deck_editor/areas/cadence_scene.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/ui/events.h"

namespace quivel {
using engine::Ref;

void CadenceSceneBase::EndClip() {
    // The callback is taken out of m_callback before it runs, because it may start the next clip
    // and store a new callback there.
    m_waitCoroutine.reset();
    if (auto const done = std::exchange(m_callback, nullptr)) done();
}
bool CadenceSceneBase::Play(std::string_view state, bool isSkip) {
    if (!m_animator) return false;
    if (m_waitCoroutine) {
        // An interrupted clip jumps to its end and its callback still runs, so a half-done change
        // is completed before the new clip starts.
        m_waitCoroutine->Stop();
        m_animator->Play(m_animator->CurrentState().name, 0, 1);
        EndClip();
    }
    if (state.empty()) return false;
    m_animator->Play(state, 0, isSkip ? 1.0f : 0.0f);
    return true;
}
bool CadenceSceneBase::PlayAndCallback(const std::string& state, std::function<void()> update,
                                       std::function<void()> callback, bool isSkip) {
    bool const isPlaying = Play(state, isSkip);
    // With no clip to wait for, the callback runs inside this call, before the caller's next line.
    if (!isPlaying || isSkip) {
        if (callback) callback();
        return isPlaying;
    }
    m_callback = std::move(callback);
    m_waitCoroutine = StartRoutine(WaitForClip(Ref(this), state, std::move(update)));
    return true;
}
engine::Routine CadenceSceneBase::WaitForClip(Ref<CadenceSceneBase> scene, std::string state,
                                              std::function<void()> update) {
    // If the clip doesn't start within ten frames, this uses the length of the current one.
    for (int frames = 0; frames < 10 && scene->m_animator && !scene->m_animator->CurrentState().IsName(state); ++frames)
        co_await engine::NextFrame();
    float const length = scene->m_animator ? scene->m_animator->CurrentState().length : 0;
    // A clip of 0.5 s at 0.125 s a frame gets four updates, at 0, 0.125, 0.25 and 0.375. A length
    // of 0 ends at once, without an update.
    for (float elapsed = 0; elapsed < length; elapsed += engine::World::Get().clock().deltaTime) {
        if (update) update();
        co_await engine::NextFrame();
    }
    scene->EndClip();
}

void CadenceSceneBase::ChangeState(CadenceStateBase* state, bool skipCloseAnim, bool skipOpenAnim) {
    // A refusal by either state returns before anything has changed. A null state only closes the
    // current one.
    if (state && !state->onOpenRequest(m_state.Get(), bool(m_callback))) return;
    if (m_state && !m_state->onCloseRequest(state, bool(m_callback))) return;
    auto const next = state ? Ref(state) : Ref<CadenceStateBase>();
    if (!m_state) {
        m_nextState = next;
        return OpenNext(skipOpenAnim);
    }
    // Must be set before the clip starts. If this interrupts an opening clip, that clip's callback
    // compares m_nextState with its own state, and so doesn't go on to NextState.
    m_nextState = next;
    auto const old = m_state;
    old->onClose();
    PlayAndCallback(
        old->CloseStateName,
        [old] {
            if (old) old->onUpdateCloseAnim();
        },
        [this, old, skipOpenAnim] {
            if (!old) return;
            old->onFinishCloseAnim();
            OpenNext(skipOpenAnim);
        },
        skipCloseAnim);
}
void CadenceSceneBase::OpenNext(bool skipOpenAnim) {
    m_state = m_nextState;
    if (!m_state) return;
    auto const now = m_state;
    now->onOpen();
    PlayAndCallback(
        now->OpenStateName,
        [now] {
            if (now) now->onUpdateOpenAnim();
        },
        [this, now] {
            if (!now) return;
            now->onFinishOpenAnim();
            bool const isWanted = m_nextState.Get() == now.Get();  // false if the player chose another state since
            if (now->NextState && isWanted) ChangeState(now->NextState.Get());
        },
        skipOpenAnim);
}

void CadenceSceneBase::onFirstStart() {
    UIBase::onFirstStart();  // this opens the screen before it has an animator
    if (auto* const animator = gameObject().GetComponent<engine::Animator>()) m_animator = *animator;
    // Started without a callback, so states that are asked to open or close during this clip
    // aren't told that the scene is busy.
    Play(SCENE_FIRST_START, false);
}
void CadenceSceneBase::onOpen() {
    UIBase::onOpen();
    PlayAndCallback(
        std::string(SCENE_OPEN), [this] { onUpdateOpenAnim(); }, [this] { onFinishOpenAnim(); }, false);
}
void CadenceSceneBase::onClose() {
    m_state = {};
    PlayAndCallback(
        std::string(SCENE_CLOSE), [this] { onUpdateCloseAnim(); }, [this] { onFinishCloseAnim(); }, false);
}
void CadenceSceneBase::Update() {
    if (m_state && !m_state->DontMove) m_state->onMove();
}

void CadenceChangeState::Start() {
    if (!m_scene) return engine::LogError("CadenceSceneBaseをセットしてください");
    auto const change = [this] {
        // The index is cut to a whole number, 1.9 to 1. An index past the end of the table does
        // nothing.
        if (auto const i = std::size_t(m_openIdx); i < m_stateTable.size()) m_scene->ChangeState(m_stateTable[i].Get());
    };
    auto& heard = engine::EventListener::Get(gameObject());
    if (m_onClick) heard.onClick.Add([change](engine::GameObject&) { change(); });
    if (m_onPress) heard.onPress.Add([change](engine::GameObject&, bool) { change(); });
}
void CadenceChangeState::Fields(engine::Binder& b) {
    b("scene", m_scene), b("stateTable", m_stateTable, int(m_stateTable.size())), b("openIdx", m_openIdx),
        b("onClick", m_onClick), b("onPress", m_onPress);
}
}  // namespace quivel
