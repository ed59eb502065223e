/*
 * Plugs the game into the framework and passes the framework's start-up calls on to GameMgr and
 * its managers. Install registers the adapters for pictures and names, the text converter, the
 * reset steps and the creation of the UI. CreateManagers has to run before the functions that load
 * music and effects or set the player's data, since these use GameMgr at once. OnLoadComplete ends
 * the loading, and the reset steps later undo this state.
 */
#include "game_start.h"

#include "battle/skill/text/skill_description.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "framework/assets/asset_paths.h"
#include "framework/boot/software_reset.h"
#include "framework/device/video_hosting.h"
#include "framework/game_link.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_manager.h"
#include "game/dialog/error_dialog.h"
#include "game/player/data_mgr.h"
#include "game/player/player_state.h"
#include "game/sound/bgm_manager.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/movie_subtitles.h"
#include "game_assets.h"
#include "game_mgr.h"
#include "global/places.h"
#include "global/rules.h"
#include "global/texts.h"
#include "masterdata/master_texts.h"
#include "masterdata/player_static_data.h"

namespace quivel {
namespace {
// Downloaded pictures of the player's emblem, rank and country.
struct PlayerPictures : IPlayerPictures {
    // Adds size to the small variant's enum value, so the larger variants of a picture must
    // directly follow its _S entry in AssetLoadPathType. Size 0 gives the small one; kind 1 with
    // size 2 gives the entry two after RankIcon_S. The order of the array must match Kind.
    std::string PathOf(Kind kind, int size, std::string_view name, bool isFetch) override {
        static constexpr AssetLoadPathType small[] = {AssetLoadPathType::Emblem_S, AssetLoadPathType::RankIcon_S,
                                                      AssetLoadPathType::Country_S};
        return GetAssetTypePath(name, AssetLoadPathType(int(small[int(kind)]) + size), isFetch);
    }
    void LoadAssetGroup(const std::vector<std::string>& paths, std::function<void()> loaded) override {
        GameAssets::LoadGroup(paths, std::move(loaded));
    }
    void RemoveAssetGroup(const std::vector<std::string>& paths) override { GameAssets::RemoveGroup(paths); }
    engine::Ref<engine::Texture> LoadTexture(std::string_view path) override {
        return GameAssets::Load<engine::Texture>(path);
    }
};

// Converts the ids of sleeves, emblems and titles to the names of their pictures.
struct CosmeticPaths : ICosmeticPaths {
    // An unknown id gives the fallback id with an empty path, so the caller has no null to handle.
    Sleeve GetSleeve(std::int64_t id) const override {
        auto* sleeve = Master::Current()->SleeveMgr.Get(id);
        return sleeve ? Sleeve{sleeve->Id, sleeve->Path, sleeve->IsPremiumSleeve}
                      : Sleeve{quivel::Sleeve::FallbackId(), "", false};
    }
    std::string GetEmblemPath(std::int64_t id) const override {
        return std::string(Master::Current()->EmblemMgr.GetResourcePath(id));
    }
    std::string GetDegreePath(std::int32_t id) const override {
        return std::string(Master::Current()->DegreeMgr.GetResourcePath(id));
    }
    std::string GetDegreeMaskPath(std::int32_t id) const override {
        return Master::Current()->DegreeMgr.GetMaskTexturePath(id);
    }
};

// Registers what the game does at each step of a software reset. The callbacks look up GameMgr and
// UIManager when they run and test for null, because a reset can come while either does not exist.
void JoinReset() {
    SoftwareReset::On(ResetStep::BattleRecoveryFlag, [] {
        if (auto* ui = UIManager::GetInstance()) ui->isBattleRecovery = false;
    });
    SoftwareReset::On(ResetStep::Music, [] {
        if (auto* game = GameMgr::GetIns()) game->GetSoundMgr().StopBGM({}, SoftwareReset::BGM_FADE_OUT_TIME);
    });
    SoftwareReset::On(ResetStep::Sounds, [] {
        auto* game = GameMgr::GetIns();
        if (!game) return;
        game->GetSoundMgr().StopSeAll(0);
        game->GetSoundMgr().PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
    });
    SoftwareReset::On(ResetStep::ScreenFade, [] {
        if (auto* ui = UIManager::GetInstance()) ui->CreatFadeClose();
    });
    SoftwareReset::On(ResetStep::VideoRecording, VideoHostingUtil::OnSoftwareReset);
    // From this step on GameMgr::GetIns returns null until CreateManagers runs again.
    SoftwareReset::On(ResetStep::GameObjects, GameMgr::Destroy);
    SoftwareReset::On(ResetStep::MusicManager, BGMManager::Dispose);
    SoftwareReset::On(ResetStep::GameFont, [] { Global::GAME_FONT.clear(); });
    SoftwareReset::On(ResetStep::LoadFlags, [] { Global::IS_LOAD_ALLDONE = false; });
}
}  // namespace

void GameStart::Install(engine::World& world) {
    // Both are static because the framework is given their addresses and uses them after Install
    // has returned.
    static PlayerPictures pictures;
    static CosmeticPaths cosmetics;
    PlayerStaticData::UsePictures(&pictures);
    ICosmeticPaths::Set(&cosmetics);
    MasterTexts::SetSkillDescConverter([](std::string_view text) {
        // SystemText::Current is looked up at each conversion, so a description uses the texts
        // that are current then and not those at Install.
        auto const fill = [](std::string_view t, TextValues values) {
            return SystemText::Current().Convert(t, values);
        };
        return battle::ConvertSkillDescriptionText(text, {.FillText = fill});
    });
    engine::SetLayerNames(Global::LayerByName);
    GameLink::Get().isTutorialEnd = [] { return !PlayerState::Current().IsInTutorial(); };
    MovieSubtitles::Install();
    IGameStart::Set(this);
    JoinReset();
    world.onSceneLoaded.Add([](const std::string& scene) {
        // Acts only on the "_Game" scene, and a UIManager that still exists is kept, so loading
        // the scene again does not create a second one.
        if (scene != "_Game" || UIManager::GetInstance()) return;
        auto& object = engine::GameObject::Create("_UIManager", engine::FindObject("_Game"));
        object.AddComponent<UIManager>().UseDialogs(std::make_unique<DialogManager>());
        ErrorDialog::Dialog::Initialize();
    });
}

// Chooses the languages for text, voice and font once; a saved language makes it return at once.
// The start value is _languagePref. If the device's language is supported, its type is tried first
// and "Eng" second, and the first that SystemText has wins. With "Kor" from the device but only
// English texts present, "Eng" is saved. If neither is present, or the device's language is not
// supported, _languagePref stays.
void GameStart::SetLanguageData() {
    SavedataManager saved;
    if (!saved.GetString(SavedataManager::LANGUAGE_KEY).empty()) return;
    std::string language(SystemDefine::_languagePref);
    if (auto const device = Global::GetSystemLanguage(); Global::IsSupportedSystemLanguage(device))
        for (std::string_view const read : {Global::GetLanguageType(device), std::string_view("Eng")})
            if (SystemText::Current().HasLanguage(read)) {
                language = read;
                break;
            }
    // This key is the one tested at the top, so writing it stops later calls from choosing again.
    saved.SetString(SavedataManager::LANGUAGE_KEY, language);
    saved.SetString(SavedataManager::LANGUAGE_SOUND_KEY, DefaultVoiceLanguage(language));
    saved.SetString(SavedataManager::LANGUAGE_FONT_KEY, Global::GetFontLangType(language));
}

void GameStart::CreateManagers(engine::GameObject& root) {
    auto& game = GameMgr::CreateIns();
    // GetSoundMgr throws until this has created the managers, so the cue info comes after it.
    game.CreateMgrIns(root);
    game.GetSoundMgr().SetCueInfo();
}
void GameStart::UpdateManagers() {
    // Frames can pass while no GameMgr exists, such as after the reset step that destroys it.
    if (auto* game = GameMgr::GetIns()) game->Update();
}

// Needs CreateManagers to have run: the pointer is used without a test, and GetDataMgr throws
// without its manager.
static DataMgr& Data() { return GameMgr::GetIns()->GetDataMgr(); }
void GameStart::LoadHomeMusic(std::function<void()> loaded) {
    GameMgr::GetIns()->GetSoundMgr().LoadBGM(BgmType::HOME, std::move(loaded));
}
// Init gets no callback here, so the caller is not told when the effects are loaded.
void GameStart::LoadEffectData() { GameMgr::GetIns()->Init(); }
void GameStart::LoadPlayerTextures() {
    PlayerStaticData::UserEmblemTexture().LoadTexture();
    PlayerStaticData::UserCountryTexture().LoadTexture();
}
void GameStart::SetUserOwnCardData(std::map<int, int> countById) {
    DataMgr::Holdings().SetUserOwnCardData(std::move(countById));
}
// The id is narrowed from 64 bits to int, so it must fit into an int.
void GameStart::SetPlayerCharaIdBySkinId(std::int64_t id) { Data().SetPlayerCharaIdBySkinId(int(id)); }
void GameStart::SetPlayerCharaIdByClassId(int id) { Data().SetPlayerCharaIdByClassId(id, true); }
void GameStart::SetPlayerCharaId(int id) { Data().SetPlayerCharaId(id); }
void GameStart::SetCurrentDeck(std::vector<int> cardIds) { Data().Next.Player.Deck = std::move(cardIds); }
void GameStart::OnLoadComplete() {
    // Comes before the flag, because IS_LOAD_ALLDONE promises other code that the deck data is
    // loaded.
    GameMgr::GetIns()->BuildDeckData();
    Global::IS_LOAD_ALLDONE = true;
}
}  // namespace quivel
