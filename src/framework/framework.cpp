/*
 * Builds the framework's scenes in code instead of loading them from files. Begin stores the
 * folders and registers a function for each scene name, and loading "_Boot" then leads to the
 * others through its seeds. The Make functions create the objects with their components and fill
 * in values that the components read later. UseServer is separate and can also redirect a running
 * game.
 */
#include "framework/framework.h"

#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "framework/assets/bg_download_info.h"
#include "framework/assets/resources_manager.h"
#include "framework/boot/boot_system.h"
#include "framework/boot/quality_manager.h"
#include "framework/boot/scene_manager.h"
#include "framework/boot/set_up.h"
#include "framework/boot/software_reset.h"
#include "framework/custom_preference.h"
#include "framework/device/device_manager.h"
#include "framework/media/audio_cri_setting.h"
#include "framework/media/audio_manager.h"
#include "framework/media/movie_manager.h"
#include "framework/media/other_app_bgm_interlocking.h"
#include "framework/savedata_holder.h"
#include "framework/util/local_log.h"

namespace quivel {
using namespace engine;

namespace {
template <class T>
void MakeObject(std::string_view name) {
    GameObject::Create(name).AddComponent<T>();
}

// Each seed carries the name of a scene. These names must match the ones that Begin registers, so
// rename them in both places.
void MakeBoot() {
    MakeObject<BootApp>("BootApp");
    for (auto const scene : {"_System", "_Network", "_Game"})
        GameObject::Create(std::string("seed") + scene).AddComponent<SceneSeed>().scene = scene;
}

// Creates a group with numbered children: "bgm" and 4 give bgm0 to bgm3 below an object "bgm".
// AudioManager later collects the sources from the returned group.
GameObject& MakeSources(GameObject& parent, std::string_view name, int count) {
    auto& set = GameObject::Create(name, &parent);
    for (int i = 0; i < count; ++i)
        GameObject::Create(std::string(name) + std::to_string(i), &set).AddComponent<AudioSource>();
    return set;
}

void MakeSystem() {
    auto& system = GameObject::Create("_System");
    auto& eye = GameObject::Create("BootCamera", &system);
    auto& camera = eye.AddComponent<Camera>();
    camera.depth = -100;
    // An opaque black background, so something defined is on the screen before other cameras
    // exist.
    camera.clearFlags = Camera::Clear::SolidColor, camera.backgroundColor = {0, 0, 0, 1};
    system.AddComponent<BootSystem>();
    system.AddComponent<SavedataHolder>();
    system.AddComponent<SceneManager>();
    system.AddComponent<QualityManager>();
    system.AddComponent<DeviceManager>();
    // Most files are small, so many parallel downloads are faster.
    system.AddComponent<ResourcesManager>()._preferredParallelDownloadTasks = 16;
    system.AddComponent<AssetManager>();
    system.AddComponent<MovieManager>();
    system.AddComponent<AudioServer>();
    system.AddComponent<AudioCriSetting>();
    system.AddComponent<OtherAppBgmInterlocking>();
    // The parents can be set after the component is added because AudioManager reads them only in
    // Start.
    auto& audio = system.AddComponent<AudioManager>();
    // These counts are the limits for sounds at the same time, and the ids used by AudioManager
    // are positions in the groups: voices, for example, go from 0 to 7. With 32 effects playing, a
    // request for another one returns -1.
    audio._bgmParent = MakeSources(system, "bgm", 4);
    audio._seParent = MakeSources(system, "se", 32);
    audio._voiceParent = MakeSources(system, "voice", 8);
}

void MakeGame() {
    auto& game = GameObject::Create("_Game");
    game.AddComponent<GameSystem>();
    game.AddComponent<SetUp>();
}
}  // namespace

void Framework::Begin(World& world, const std::string& persistentData, const std::string& package) {
    // The folders must be set before a scene loads: AudioCriSetting reads its file from
    // persistentData as soon as it awakes in "_System".
    AppFolders::persistentData = persistentData;
    AppFolders::package = package;
    Audio::Get().SetPackageFolder(package);
    SoftwareReset::ForgetSteps();
    ExceptionHandler::Init();
    static const TemplateRow templates[] = {{BgDownloadInfo::path, &TypeOf<BgDownloadInfo>()}};
    AddTemplateRows(templates);
    // The names are what other code uses to load a scene. Libraries above also look for the
    // objects "_Network" and "_Game", so the object names in these functions matter as well.
    world.AddScenes({{"_Boot", MakeBoot},
                     {"_System", MakeSystem},
                     {"_Network", [] { MakeObject<BootNetwork>("_Network"); }},
                     {"_Game", MakeGame},
                     {"_Blank", [] { MakeObject<BlankScene>("BlankScene"); }},
                     {"_SoftwareReset", [] { MakeObject<SoftwareResetScene>("SoftwareResetScene"); }},
                     {"_Splash", [] { MakeObject<SplashController>("SplashController"); }},
                     {"GameTitle", [] { MakeObject<GameTitleController>("GameTitleController"); }}});
}

void Framework::UseServer(std::string_view address) {
    // This has to be read before the next step cuts off the scheme. Anything that doesn't start
    // with the http scheme, including a bare host, turns https on for both the servers and the
    // downloads.
    bool const isHttp = address.starts_with(CustomPreference::httpScheme);
    if (auto const scheme = address.find("://"); scheme != address.npos) address.remove_prefix(scheme + 3);
    SystemDefine::_isHttps = SystemDefine::_isHttpsCDN = !isHttp;
    std::string const server(address);
    SystemDefine::_resourceServerUrl = server;
    SystemDefine::_applicationServerUrl = server + "vantrel/";
    SystemDefine::_deckBuilderUrl = server + "api/v1/game_api/";
    // A new start reads the values above. These calls change the addresses of a running game.
    CustomPreference::SetApplicationServerURL(SystemDefine::_applicationServerUrl);
    CustomPreference::SetResourceServerURL(SystemDefine::_resourceServerUrl);
    CustomPreference::SetDeckBuilderServerURL(SystemDefine::_deckBuilderUrl);
    // Comes last, when all three addresses have their new values.
    CustomPreference::createResourcePath();
}
}  // namespace quivel
