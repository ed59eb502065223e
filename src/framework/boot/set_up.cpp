/*
 * Leads the game from the running framework to the player's first screen. Begin, a routine started
 * by Start, applies the settings, loads the texts and has the game's IGameStart create its data
 * and managers; from then on, Update drives these managers each frame. InitGameSetting begins a
 * second chain: music, effects, resident cards, then the player's cards and deck, ending in
 * OnLoadComplete. The steps depend on each other, so their order matters.
 */
#include "framework/boot/set_up.h"

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "framework/assets/asset_manager.h"
#include "framework/boot/quality_manager.h"
#include "framework/boot/scene_manager.h"
#include "framework/custom_preference.h"
#include "framework/device/device_manager.h"
#include "framework/game_link.h"
#include "framework/media/other_app_bgm_interlocking.h"
#include "framework/toolbox.h"
#include "framework/util/language.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/system_text.h"

namespace quivel {
using namespace engine;
using Prefs = PlayerPrefsWrapper;

static IGameStart* game = nullptr;
// Until Set is called, or after Set(nullptr), callers get an object with the empty default methods
// and need no null check.
IGameStart& IGameStart::Get() {
    static IGameStart nothing;
    return game ? *game : nothing;
}
void IGameStart::Set(IGameStart* start) { game = start; }

// Uses the text language, so it must run after InitFrameWorkSettings has set it. A missing file is
// reported to SystemText as nullopt.
static void LoadTexts() {
    SystemText::SetCurrent(std::make_unique<SystemText>(CustomPreference::GetTextLanguage(), [](std::string_view path) {
        auto* const text = LoadResource<TextAsset>(path);
        return text ? std::optional(text->text) : std::nullopt;
    }));
    SystemText::Current().Initialize();
}

void SetUp::Start() {
    // The managers are created on this object and must outlive the changes of scene.
    gameObject().SurviveSceneLoads();
    ToolboxGame::SetUp = this;
    StartRoutine(Begin(this));
}

Routine SetUp::Begin(Ref<SetUp> self) {
    // This must wait for the framework.
    while (!Toolbox::BootSystem) co_await NextFrame();
    // Comes before InitFrameWorkSettings, which reads the saved language.
    IGameStart::Get().SetLanguageData();
    self->InitFrameWorkSettings();
    LoadTexts();
    IGameStart::Get().CreateDataStore();
    IGameStart::Get().LoadDialogTable();
    while (!ToolboxGame::UIManager) co_await NextFrame();
    // Runs only once the UIManager exists.
    IGameStart::Get().CreateManagers(self->gameObject());
    // Set after CreateManagers has returned: if that throws, Update never touches half-created
    // managers.
    self->hasManagers_ = true;
    // From here on, BlankScene no longer unloads all assets at a change of scene.
    Toolbox::SceneManager->SceneChangeParameter.KeepAssets = true;
    if (auto const interlocking = OtherAppBgmInterlocking::instance)
        interlocking->SetEnableOtherAppBgmInterlock(Prefs::GetBool(Prefs::BGM_STOP_WITH_OTHER_APPLICATION));
}

void SetUp::Update() {
    if (hasManagers_) IGameStart::Get().UpdateManagers();
}

void SetUp::InitFrameWorkSettings() {
    using Scheme = CustomPreference::eSchemeType;
    CustomPreference::SetScemeMode(SystemDefine::_isHttps ? Scheme::Https : Scheme::Http);
    CustomPreference::SetScemeModeCDN(SystemDefine::_isHttpsCDN ? Scheme::Https : Scheme::Http);
    CustomPreference::SetOptionalNodeSceme();
    CustomPreference::SetSignature(SystemDefine::_signature);
    CustomPreference::SetApplicationServerURL(SystemDefine::_applicationServerUrl);
    CustomPreference::SetResourceServerURL(SystemDefine::_resourceServerUrl);
    CustomPreference::SetDeckBuilderServerURL(SystemDefine::_deckBuilderUrl);
    CustomPreference::SetLocale(SystemDefine::_localePref);
    // 60 if the player has switched the preference on, otherwise 30.
    int const rate = Prefs::GetBool(Prefs::FRAMERATE) ? SystemDefine::_maxFrameRate : SystemDefine::_defaultFrameRate;
    // Both places need the rate: the engine uses it now, and FullFrameRate takes it from the
    // QualityManager when loading ends.
    Toolbox::QualityManager->SetFrameRate(rate);
    World::Get().SetTargetFrameRate(rate);
    Toolbox::DeviceManager->SetVersionName();
    for (auto const group : {"card_shader_common", "card_foil", "effect_md_eff"})
        Toolbox::AssetManager->AddNoUnloadAssetGroupName(group);
    SavedataManager const saved;
    std::string const language = saved.GetString(SavedataManager::LANGUAGE_KEY, SystemDefine::_languagePref);
    // Without a saved voice language, the default follows from the text language just read, so the
    // two lines can't be swapped.
    std::string const voices = saved.GetString(SavedataManager::LANGUAGE_SOUND_KEY, DefaultVoiceLanguage(language));
    CustomPreference::isPreferenceComplete = true;
    CustomPreference::SetTextLanguage(language);
    CustomPreference::SetSoundLanguage(voices);
    CustomPreference::createResourcePath();
    IGameStart::Get().ConnectNetwork();
}

// ---- the first assets

void SetUp::InitGameSetting() {
    // The music may finish loading after this component is gone, so the callback holds a reference
    // and tests it.
    Ref<SetUp> const self = this;
    IGameStart::Get().LoadHomeMusic([self] {
        if (self) self->StartRoutine(LoadAssetBundles(self));
    });
}
Routine SetUp::LoadAssetBundles(Ref<SetUp> self) {
    IGameStart::Get().LoadEffectData();
    // The first screen is built only when the resident cards are there.
    co_await IGameStart::Get().LoadResidentCards();
    self->BuildFirstScene();
}

void SetUp::BuildFirstScene() {
    auto& start = IGameStart::Get();
    start.LoadPlayerTextures();
    std::map<int, int> owned;
    // try_emplace keeps the first entry of an id: cards {7, 2} and {7, 5} give a count of 2 for id
    // 7.
    for (auto const& card : start.UserCards()) owned.try_emplace(card.id, card.count);
    start.SetUserOwnCardData(std::move(owned));
    // After the tutorial, OnLoadComplete is left to TakeDeck, so it comes only when RequestDecks
    // delivers the decks. Before that, a fixed character is set and no deck is needed.
    if (GameLink::Get().isTutorialEnd()) return start.RequestDecks(TakeDeck);
    start.SetPlayerCharaId(500008);
    start.OnLoadComplete();
}

void SetUp::TakeDeck(const std::vector<IGameStart::Deck>& decks) {
    auto& start = IGameStart::Get();
    // Finds the first deck of the wanted kind. Custom slots without cards are passed over, but a
    // default deck is accepted even without a list.
    auto const first = [&decks](bool isCustom) -> const IGameStart::Deck* {
        for (auto& deck : decks)
            if (deck.isCustom == isCustom && (!isCustom || deck.cardIds)) return &deck;
        return nullptr;
    };
    // The player's own deck goes first. With one empty custom slot and a default deck of class 3,
    // the default deck is taken and the character follows from class 3. The list can be
    // dereferenced here because first(true) has checked it.
    if (auto* const own = first(true)) {
        start.SetPlayerCharaIdBySkinId(own->skinId);
        start.SetCurrentDeck(*own->cardIds);
    } else if (auto* const given = first(false)) {
        start.SetPlayerCharaIdByClassId(given->classId);
        start.SetCurrentDeck(given->cardIds.value_or(std::vector<int>()));
    }
    // Also reached if no deck was found; character and deck then stay as they were.
    start.OnLoadComplete();
}

Routine SetUp::CreateRealTimeNetworkBattleAgent(bool isAINetwork, std::function<void()> onCreated) {
    MakeTemplate(isAINetwork ? "TurnBase/_AINetworkBaseManager" : "TurnBase/_TurnBaseManager",
                 ToolboxGame::GameTransform())
        .SetActive(true);  // it registers itself
    // Gives the new object a frame to register itself before onCreated may look for it.
    co_await NextFrame();
    if (onCreated) onCreated();
}
}  // namespace quivel
