/*
 * Restarts the game without ending the program. Other code registers callbacks for the steps of a
 * reset; exec runs the early ones at once, waits for the music to fade and then calls
 * SoftwareReset, which runs the rest and loads "_SoftwareReset". That scene clears the caches,
 * destroys the framework's objects and loads "_Boot".
 */
#include "framework/boot/software_reset.h"

#include <array>

#include "engine/audio/audio.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "framework/assets/asset_manager.h"
#include "framework/boot/boot_system.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_cache.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
using namespace engine;

namespace {
std::array<std::vector<std::function<void()>>, int(ResetStep::Count)> steps;
// Compared in exec to ignore repeated requests for the same start; a new BootSystem can be reset
// again.
Ref<BootSystem> leaving;  // the start that is now ending

// The step "to" is not included, so two calls that share a border run no step twice.
void Run(ResetStep from, ResetStep to) {
    for (int i = int(from); i < int(to); ++i) {
        // These objects go before the callbacks of the same step run.
        if (ResetStep(i) == ResetStep::GameObjects)
            for (auto const name : {"_GameMgr", "_Game"})
                if (auto* const object = FindObject(name)) object->DestroyNow();
        // Works on a copy, so a callback may register or forget steps. One that fails is logged,
        // and the others still run.
        for (auto& run : std::vector(steps[std::size_t(i)])) try {
                run();
            } catch (const std::exception& e) { LogError("reset step " + std::to_string(i) + ": " + e.what()); }
    }
}

// Takes the scene's name by value, because the routine outlives the argument of exec.
Routine BgmFadeEndCallBack(std::string scene, bool isFromUserDelete) {
    co_await RealSeconds(SoftwareReset::BGM_FADE_OUT_TIME);
    if (isFromUserDelete) ToolboxGame::ClearUIManager();
    // At the end of the frame, because this also destroys the routine's own object.
    World::Get().RunAtFrameEnd([scene] { SoftwareResetBase::SoftwareReset(scene); });
}
}  // namespace

// Callbacks stay registered after a reset until ForgetSteps is called.
void SoftwareReset::On(ResetStep step, std::function<void()> run) {
    steps.at(std::size_t(step)).push_back(std::move(run));
}
void SoftwareReset::ForgetSteps() { steps = {}; }

bool SoftwareReset::IsComing() { return bool(leaving); }

void SoftwareReset::exec(const std::string& sceneName, bool isFromUserDelete) {
    if (!Toolbox::BootSystem)  // nothing has started yet, so there is nothing to fade
        return World::Get().RunAtFrameEnd([sceneName] {
            // Tested at the end of the frame, so that two requests in one frame cause one reset.
            if (!SoftwareResetBase::IsSoftwareReset()) SoftwareResetBase::SoftwareReset(sceneName);
        });
    // During the fade, the first request and its scene name stand.
    if (leaving == Toolbox::BootSystem) return;
    leaving = Toolbox::BootSystem;
    Run(ResetStep::BattleRecoveryFlag, ResetStep::DataStore);
    leaving->StartRoutine(BgmFadeEndCallBack(sceneName, isFromUserDelete));
}

void SoftwareResetBase::SoftwareReset(const std::string& sceneName) {
    isSoftwareReset = true;
    PlayerPrefsCache::OnSoftwareReset();
    Run(ResetStep::DataStore, ResetStep::Count);
    if (auto* const push = FindObject("PellaPlugin")) push->Destroy();
    if (Toolbox::BootSystem) Toolbox::BootSystem->VisibleBootCamera(true);
    if (auto* const camera = FindObject("BootCamera")) {
        // Freed from its parent, the camera remains when the parent is destroyed, and keeps
        // showing a picture between the scenes.
        camera->SetParent(nullptr);
        camera->SurviveSceneLoads();
        BootSystem::isRootBootCamera = true;
    }
    BootApp::BootScene = sceneName;
    World::Get().LoadScene("_SoftwareReset");
}

// Resets everything that doesn't belong to an object.
static void ResetEngine() {
    Audio::Get().Reset();
    // Otherwise a scale set by the game would carry over into the next start.
    World::Get().SetTimeScale(1);
}

void SoftwareResetScene::Start() {
    // The caches must be cleared while the AssetManager can still be reached, before
    // Toolbox::Clear.
    if (Toolbox::AssetManager) {
        Toolbox::AssetManager->ClearAssetCacheAssetBundle();
        SavedataManager saved;
        if (!saved.GetString(SavedataManager::LANGUAGE_CHANGE).empty()) {
            // The mark is deleted so that voices and movies are cleared once for each change of
            // language.
            saved.DeleteKey(SavedataManager::LANGUAGE_CHANGE);
            Toolbox::AssetManager->ClearSoundFileVoice();
            Toolbox::AssetManager->ClearMovieAll();
        }
    }
    for (auto const name : {"_Network", "_System"})
        if (auto* const object = FindObject(name)) object->DestroyNow();
    // Comes after the objects are destroyed, so that their OnDestroy can still use Toolbox.
    Toolbox::Clear();
    ResetEngine();
    SoftwareResetBase::isSoftwareReset = false;
    World::Get().LoadScene("_Boot");
}
}  // namespace quivel
