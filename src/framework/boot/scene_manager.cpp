/*
 * Moves the game from scene to scene and runs the states inside a scene. SceneManager notes the
 * target in SceneChangeParameter and loads "_Blank", whose BlankScene releases the assets, loads
 * the target and passes on the wanted state. In the new scene, SceneState collects the StateBase
 * components of its object and calls their Enter, Exec and Exit from Update. A change of state is
 * only noted at first and carried out by a later Update.
 */
#include "framework/boot/scene_manager.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "engine/core/world.h"
#include "framework/assets/asset_manager.h"
#include "framework/boot/boot_system.h"
#include "framework/toolbox.h"

namespace quivel {
using namespace engine;

// Indexed by SceneType, so the order must be that of the enum.
static constexpr std::string_view names[] = {
    "None", "_Splash", "GameTitle", "Title", "Battle", "CardList", "GAMESCENE_TYPE_MAX", "_SoftwareReset", "TYPE_MAX"};
// Catches a missing or extra name, but not two swapped ones.
static_assert(std::size(names) == std::size_t(SceneType::TYPE_MAX) + 1);
std::string_view SceneName(SceneType type) { return names[int(type)]; }

void SceneManager::Start() { Toolbox::SceneManager = this; }

void SceneManager::ChangeScene(SceneType type, std::string_view active_state) {
    // The old scene must be saved before the next line overwrites it. From Title to Battle,
    // BeforeScene is Title and NextScene is Battle.
    SceneChangeParameter.BeforeScene = beforeSceneType = activeSceneType;
    SceneChangeParameter.NextScene = activeSceneType = type;
    SceneChangeParameter.NextState = active_state;
    World::Get().LoadScene("_Blank");
}
void SceneManager::ChangeScene(std::string_view next_scene, std::string_view active_state) {
    for (std::size_t i = 0; i < std::size(names); ++i)
        if (names[i] == next_scene) return ChangeScene(SceneType(i), active_state);
    // Nothing has been changed at this point, so the present scene stays active.
    throw std::invalid_argument("there is no scene of the name " + std::string(next_scene));
}

static Routine GoOn(Ref<BlankScene> self) {
    while (!Toolbox::SceneManager) co_await NextFrame();
    // The reference is tested again after each wait, because a restart can destroy the manager
    // meanwhile.
    Ref<SceneManager> const scenes = Toolbox::SceneManager;
    if (!scenes->SceneChangeParameter.KeepAssets && Toolbox::AssetManager) Toolbox::AssetManager->UnloadAssetAll();
    co_await NextFrame();
    // If the game restarts in the meantime, it loads its own scene.
    if (scenes) co_await World::Get().LoadSceneAsync(SceneName(scenes->SceneChangeParameter.NextScene));
    // Looked up only after the load, since the object belongs to the new scene. A scene without it
    // simply starts with its own first state.
    if (scenes && !scenes->SceneChangeParameter.NextState.empty())
        if (auto* const object = FindObject("StateMachine"))
            if (auto* const states = object->GetComponent<SceneState>())
                states->ChangeState(scenes->SceneChangeParameter.NextState);
    self->gameObject().Destroy();
}
void BlankScene::Start() {
    // The routine runs on this object and must outlive "_Blank" to finish its work; it destroys
    // the object itself at the end.
    gameObject().SurviveSceneLoads();
    StartRoutine(GoOn(this));
}

// ---- states of a scene

void SceneState::Fields(Binder& b) { b("ActiveState", ActiveState); }

template <class Run>
void SceneState::ForStates(std::string_view name, Run run) {
    // Loops over a copy, because a state's code may cause the list to change. A name that no state
    // has runs nothing.
    for (auto& state : std::vector(arrayStateBase))
        if (state && state->StateName() == name) run(*state);
}

// Called in Awake, so that inactive states never start, and again in Start for states that were added later.
void SceneState::Awake() { TakeStates(); }
void SceneState::Start() {
    TakeStates();
    // A ChangeState that came before Start has already set Step::Change and must not be
    // overwritten.
    if (currentState == Step::None) currentState = Step::Initialize;
}
void SceneState::TakeStates() {
    for (auto& component : gameObject().Components())
        if (auto* const state = dynamic_cast<StateBase*>(component.get());
            state && std::find(arrayStateBase.begin(), arrayStateBase.end(), state) == arrayStateBase.end()) {
            // Already known states are skipped above, so a second call doesn't disable the state
            // that is running.
            arrayStateBase.emplace_back(state);
            state->SetEnabled(false);
        }
}
void SceneState::Update() {
    if (!Toolbox::BootSystem && !Toolbox::BootNetwork) return;
    switch (currentState) {
        case Step::None:
            return;
        case Step::Initialize:
            // Makes BeforeState equal to ActiveState, so the first state receives Exit before its
            // first Enter.
            return ChangeState(std::string(ActiveState));
        case Step::Change:
            currentState = Step::Update;  // may change again if entering the state requests another one
            ForStates(BeforeState, [this](StateBase& state) {
                state.Exit(ActiveState);
                state.SetEnabled(false);
            });
            ForStates(ActiveState, [this](StateBase& state) {
                state.SetEnabled(true);
                state.Enter(BeforeState);
            });
            return;
        case Step::Update:
            ForStates(ActiveState, [](StateBase& state) { state.Exec(); });
    }
}
void SceneState::ChangeState(std::string_view strNext) {
    // Copied first, because strNext may point into one of the two strings that are about to
    // change.
    std::string next(strNext);
    BeforeState = std::exchange(ActiveState, std::move(next));
    currentState = Step::Change;
}
void SceneState::FinishState() {
    ForStates(ActiveState, [](StateBase& state) {
        state.Exit("");
        state.SetEnabled(false);
    });
}
void SceneState::ChangeScene(std::string_view scene_name) {
    // The states get their Exit while the old scene still exists. The next line needs a registered
    // SceneManager.
    FinishState();
    Toolbox::SceneManager->ChangeScene(scene_name);
}
}  // namespace quivel
