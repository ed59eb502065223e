/*
 * Brings the program up in stages that check once a frame whether the stage before is ready.
 * BootSystem waits for the managers, runs bootAdjust and then puts itself in Toolbox::BootSystem.
 * That assignment is the signal on which BootApp, BootNetwork and the controllers of the splash
 * and title scenes wait. BootApp then leaves the first scene, while BootNetwork separately signs
 * in, if _autoSetup is set, and stores the languages.
 */
#include "framework/boot/boot_system.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "framework/assets/asset_manager.h"
#include "framework/boot/scene_manager.h"
#include "framework/custom_preference.h"
#include "framework/device/adjust_manager.h"
#include "framework/game_link.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
using namespace engine;

// The text is shared, not copied, so the entry includes the steps added during the wait. If it
// ends with "Start DeviceManager SavedataManager", the start hangs at the next slot,
// QualityManager.
static Routine WaitToAccumulateTraceLog(std::string who, std::shared_ptr<std::string> message) {
    co_await Seconds(5);
    LocalLog::AccumulateTraceInquiryLog(who + " " + *message);
}
void BootProgress::Watch(Component& host, std::string_view who) {
    watch_ = host.StartRoutine(WaitToAccumulateTraceLog(std::string(who), message_));
}

// ---- the framework

void BootSystem::Fields(Binder& b) {
    b("_dontVsync", _dontVsync);
    b("_maxFramerate", _maxFramerate);
}

void BootSystem::VisibleBootCamera(bool enable) {
    if (auto* const camera = gameObject().Find("BootCamera")) camera->SetActive(enable);
}

void BootSystem::OnTokenReceived(std::string_view token) { AdjustManager::Service().SetDeviceToken(token); }

void BootSystem::Awake() {
    progress_.Add("Awake");
    // The flag is cleared as it is read, so the surviving camera is removed once and this object's
    // own camera takes over.
    if (std::exchange(isRootBootCamera, false))
        for (auto* const root : AllRoots())
            if (root->name == "BootCamera") root->Destroy();
    VisibleBootCamera(true);
    gameObject().SurviveSceneLoads();
}

void BootSystem::Start() {
    progress_.Watch(*this, "BootSystem");
    progress_.Add(" Start");
    StartRoutine(Boot(this));
}

Routine BootSystem::Boot(Ref<BootSystem> self) {
    struct Slot {
        const char* name;
        bool (*isFilled)();
    };
    // The order here is the order of waiting and of the names in the log. A manager that fills its
    // slot early costs no extra frame, because its turn passes at once.
    static constexpr Slot slots[] = {{" DeviceManager", [] { return bool(Toolbox::DeviceManager); }},
                                     {" SavedataManager", [] { return bool(Toolbox::SavedataManager); }},
                                     {" QualityManager", [] { return bool(Toolbox::QualityManager); }},
                                     {" SceneManager", [] { return bool(Toolbox::SceneManager); }},
                                     {" ResourcesManager", [] { return bool(Toolbox::ResourcesManager); }},
                                     {" AssetManager", [] { return bool(Toolbox::AssetManager); }},
                                     {" AudioManager", [] { return bool(Toolbox::AudioManager); }},
                                     {" MovieManager", [] { return bool(Toolbox::MovieManager); }}};
    for (auto& slot : slots) {
        while (!slot.isFilled()) co_await NextFrame();
        self->progress_.Add(slot.name);
    }
    bootAdjust();
    // Without _dontVsync, _maxFramerate has no effect.
    if (self->_dontVsync) World::Get().SetTargetFrameRate(self->_maxFramerate);
    self->progress_.End();
    // Must stay last: others take it as proof that the slots above are filled, and use
    // Toolbox::SceneManager without checking it.
    Toolbox::BootSystem = self;
}

void BootSystem::bootAdjust() {
    auto const& game = GameLink::Get();
    // Cloud services are optional for the start. A problem reported through the callback or thrown
    // as an exception is only logged, and the start goes on.
    if (game.startCloudServices) try {
            game.startCloudServices([](std::string problem) {
                if (problem.empty()) return;
                LocalLog::AccumulateTraceLog("Could not resolve all Firebase dependencies: " + problem);
            });
        } catch (const std::exception& e) { LocalLog::AccumulateTraceLog(e.what()); }
    QuivelFirebase::OnBootSystem();
    AdjustManager::Service().AddSessionCallbackParameter("viewer_id", std::to_string(game.viewerId()));
}

// ---- leaving the first scene

void BootApp::Start() {
    progress_.Watch(*this, "BootApp");
    progress_.Add("start");
    StartRoutine(Boot(this));
}
Routine BootApp::Boot(Ref<BootApp> self) {
    while (!Toolbox::BootSystem) co_await NextFrame();
    self->progress_.Add("start2");
    // Awaited before the scene changes, so that the next scene starts after the fonts have been
    // changed.
    if (auto const& changeFonts = GameLink::Get().changeFonts) co_await changeFonts();
    self->progress_.Add("start3start4");
    self->progress_.End();
    // BootScene applies to one start. It is emptied when used, so the next start leads to the
    // splash screen again unless it is set anew.
    if (BootScene.empty())
        Toolbox::SceneManager->ChangeScene(SceneType::_Splash);
    else
        Toolbox::SceneManager->ChangeScene(std::exchange(BootScene, {}));
}

// ---- the network

void BootNetwork::Fields(Binder& b) { b("_autoSetup", _autoSetup); }
void BootNetwork::Awake() { gameObject().SurviveSceneLoads(); }
void BootNetwork::Start() { StartRoutine(Boot(this)); }

Routine BootNetwork::Boot(Ref<BootNetwork> self) {
    while (!Toolbox::BootSystem) co_await NextFrame();
    while (!Toolbox::NetworkManager) co_await NextFrame();
    Toolbox::BootNetwork = self;
    // Only starts the sign-in and doesn't wait for it, so the languages may be stored before the
    // server has answered.
    if (self->_autoSetup) self->SetupNetwork();
    // the game's set-up must read the languages first
    while (!CustomPreference::isPreferenceComplete) co_await NextFrame();
    self->SetupNetworkLanguage();
}

void BootNetwork::SetupNetwork() {
    // After a successful sign-in this does nothing, so SetupNetworkCertification can call it even
    // if _autoSetup has already signed in. After a refusal the flag is false, and a new call tries
    // again.
    if (!IsDoneGameStartCheck) StartRoutine(Login(this));
}
Routine BootNetwork::Login(Ref<BootNetwork> self) {
    // The answer may come after the component is gone, so self is checked before the flag is set.
    std::function<void(bool)> const answer = [self](bool isStarted) {
        if (self) self->IsDoneGameStartCheck = isStarted;
    };
    if (auto const& login = GameLink::Get().login) co_await login(answer);
}

void BootNetwork::SetupNetworkLanguage() {
    SavedataManager saved;
    // Files in another language are useless now.
    std::string const before = saved.GetString(SavedataManager::LANGUAGE_KEY);
    // An empty value means that no language was stored yet, so there is nothing to clear. Only the
    // text language counts here: a change of the sound language alone keeps the files.
    if (!before.empty() && before != CustomPreference::GetTextLanguage() && Toolbox::AssetManager) {
        Toolbox::AssetManager->ClearAllAssetFile();
        Toolbox::AssetManager->ClearAssetCacheAssetBundle();
    }
    // Stored after the comparison, because the new value would hide the change.
    saved.SetString(SavedataManager::LANGUAGE_KEY, CustomPreference::GetTextLanguage());
    saved.SetString(SavedataManager::LANGUAGE_SOUND_KEY, CustomPreference::GetSoundMovieLanguage());
    IsDoneLanguageSetting = true;
}

Routine BootNetwork::SetupNetworkCertification() {
    SetupNetwork();
    while (!IsDoneGameStartCheck) co_await NextFrame();
    co_await Toolbox::AssetManager->InitializeManifest({}, !GameLink::Get().isTutorialEnd());
}

// ---- small components of the first scenes

void SceneSeed::Fields(Binder& b) { b("scene", scene); }
static Routine LoadSceneOf(Ref<SceneSeed> self) {
    auto const load = World::Get().LoadSceneAsync(self->scene, true);
    while (!load->isDone) co_await EndOfFrame();
    self->gameObject().Destroy();
}
void SceneSeed::Start() {
    // The check looks for an object with the scene's own name, so the root object of such a scene
    // must be named like the scene. Otherwise it would be loaded a second time.
    if (scene.empty() || FindObject(scene)) return gameObject().Destroy();
    StartRoutine(LoadSceneOf(this));
}

static Routine GoToTitle() {
    while (!Toolbox::BootSystem) co_await NextFrame();
    // Toolbox::SceneManager is filled by now, because BootSystem waits for it before giving its
    // signal.
    Toolbox::SceneManager->ChangeScene(SceneType::GameTitle);
}
void SplashController::Start() { StartRoutine(GoToTitle()); }

static Routine ShowSplashView() {
    while (!Toolbox::BootSystem) co_await NextFrame();
    if (auto const& show = GameLink::Get().showSplashView) show();
}
void GameTitleController::Start() { StartRoutine(ShowSplashView()); }

// Keeps the object alive when ChangeScene replaces the scene it came from.
void GameSystem::Awake() { gameObject().SurviveSceneLoads(); }
}  // namespace quivel
