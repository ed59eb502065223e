/*
 * Checks which music, effects and volumes are heard as screens and settings change. The fixture
 * connects an AudioManager to audio sources; its tests then command a SoundMgr or change screens
 * through `ui`, let time pass with Wait, and look at the playing cues and the volumes of the
 * categories. The last two tests need no game world: one measures the volume curve in decibels,
 * the other compares the music lists of screens, which depend on the global PlayerState.
 */
#include <cmath>

#include "engine/audio/audio.h"
#include "framework/media/audio_manager.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/savedata_manager.h"
#include "game/sound/bgm_manager.h"
#include "game/sound/loudness.h"
#include "game/sound/sound_mgr.h"
#include "game_world.h"

namespace quivel {
namespace {
struct Sounds : GameTest {
    Sounds() {
        engine::Audio::Get().SetPackageFolder(SOURCE_DIR "/build/content/package");
        auto& object = engine::GameObject::Create("audio");
        // Inactive until the three sets of sources are assigned, so that the manager doesn't start
        // without them. SetCueInfo follows after it has run for a moment.
        object.SetActive(false);
        auto const sources = [&](int count) -> engine::GameObject& {
            auto& set = engine::GameObject::Create("set", &object);
            for (int i = 0; i < count; ++i)
                engine::GameObject::Create("source", &set).AddComponent<engine::AudioSource>();
            return set;
        };
        manager = &object.AddComponent<AudioManager>();
        manager->_bgmParent = sources(2), manager->_seParent = sources(4), manager->_voiceParent = sources(3);
        object.SetActive(true);
        Wait(0.1f);
        game->GetSoundMgr().SetCueInfo();
    }
    // A count rather than a yes or no, so that the same music playing twice is noticed.
    int Playing(std::string_view cue) {
        int count = 0;
        for (auto* source : engine::FindComponents<engine::AudioSource>())
            count += source->cueName == cue && source->IsPlaying();
        return count;
    }
    AudioManager* manager;
};
}  // namespace

TEST_F(Sounds, MusicFollowsTheScreens) {
    auto& sound = game->GetSoundMgr();
    ui->ChangeViewScene(ViewScene::Title);
    Wait(3);
    EXPECT_TRUE(sound.IsPlayBGM(BgmType::TITLE));
    EXPECT_EQ(Playing("bgm_ttl_main"), 1);
    sound.PlayBGM(BgmType::BATTLE);
    sound.PlayBGM("unknown");
    EXPECT_TRUE(sound.IsPlayBGM(BgmType::TITLE)) << "music that couldn't start doesn't count";

    ui->ChangeViewScene(ViewScene::MyPage);
    Wait(1.5f);
    EXPECT_TRUE(ui->IsLocked()) << "locked until the old music has faded";
    Wait(2);
    EXPECT_EQ(Playing("bgm_ttl_main"), 0);
    EXPECT_EQ(ui->GetCurrentScene(), ViewScene::MyPage);
    EXPECT_FALSE(ui->isFading());

    bool isPlaying = false;
    sound.Stop_Play_BGM(
        BgmType::TITLE, [&] { isPlaying = true; }, 0.5f);
    Wait(0.7f);
    EXPECT_TRUE(isPlaying);
    EXPECT_EQ(Playing("bgm_ttl_main"), 1);
}

TEST_F(Sounds, MusicComesBackWhenTheScreenStaysAfterAll) {
    auto& sound = game->GetSoundMgr();
    ui->ChangeViewScene(ViewScene::Title);
    Wait(3);
    ui->ChangeViewScene(ViewScene::MyPage);
    Wait(0.3f);
    EXPECT_FALSE(sound.IsPlayBGM(BgmType::TITLE));
    ui->ChangeViewScene(ViewScene::Title);
    Wait(3);
    EXPECT_EQ(Playing("bgm_ttl_main"), 1);

    // Unlike PlayBGM with an unknown name, which leaves the current music on, a cross-fade ends
    // it.
    sound.PlayCrossFadeBGM("unknown", 0.5f, 0.5f);
    Wait(1);
    EXPECT_FALSE(sound.IsPlayBGM(BgmType::TITLE)) << "the music must end, even without a successor";
}

TEST_F(Sounds, EffectsNeverFailAndDontPileUp) {
    auto& sound = game->GetSoundMgr();
    log.clear();
    sound.PlaySe(SeType::NONE);
    sound.PlaySe(SeType::SYS_TURN_END);  // its sheet isn't loaded
    EXPECT_TRUE(log.empty());
    sound.PlaySe(SeType::SE_BATTLE_MIN);
    EXPECT_EQ(log, std::vector<std::string>{"SE ERR SE_BATTLE_MIN"});
    EXPECT_EQ(Se::SheetOf(SeType::SYS_JINGLE_WIN), "bgm_btl_jingle");
    EXPECT_EQ(Se::SheetOf(SeType::SYS_BOX_OPEN_SP), "preinstall");
    EXPECT_EQ(Se::SheetOf(SeType::SE_BATTLE_MIN), "se_battle");
    sound.PlaySe(SeType::SYS_BTN_DECIDE);
    EXPECT_EQ(Playing("se_sys_button"), 1);
}

TEST_F(Sounds, VolumesAreThoseOfTheSettings) {
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::BGM_VOLUME, 0.25f);
    PlayerPrefsWrapper::SetBool(PlayerPrefsWrapper::SOUND_MUTE, true);
    // The settings are read while this object is built, so they must be written before this line,
    // and its values stay after DeleteAll. GetBgmVolume gives the setting itself, 0.25, while the
    // audio category gets it converted by Loudness.
    SoundMgr later;
    SavedataManager().DeleteAll();
    EXPECT_EQ(later.GetBgmVolume(), 0.25f);
    EXPECT_EQ(engine::Audio::Get().GetCategory("BGM").volume, Loudness(0.25f));
    EXPECT_TRUE(engine::Audio::Get().GetCategory("SE").muted);
    later.AllMute(false);
    EXPECT_FALSE(later.IsVoiceMuted() || later.IsMovieMuted());

    game->GetSoundMgr().FadeBgmVolume(0, 1);
    Wait(1.1f);
    EXPECT_EQ(game->GetSoundMgr().GetBgmVolume(), 0);
}

TEST(Volumes, RiseInEvenStepsThatCanBeHeard) {
    auto const decibels = [](float volume) { return 20 * std::log10(Loudness(volume)); };
    // Silence is a case of its own: the even steps alone would lead to -15 dB at 0, not to
    // nothing.
    EXPECT_EQ(Loudness(0), 0);
    EXPECT_EQ(Loudness(1), 1);
    EXPECT_GT(decibels(0.1f), -15);
    // From 0.1 to 1 there are nine differences of 1.5 dB, so 0.1 lies at about -13.5 dB, above the
    // limit of -15.
    for (int step = 2; step <= 10; ++step)
        EXPECT_NEAR(decibels(float(step) / 10) - decibels(float(step - 1) / 10), 1.5f, 0.01f) << step;
    // For 0.5 the curve gives -7.5 dB, against 20 * log10(0.5) = -6.02 dB, which is within the 2
    // dB allowed.
    for (float const stored : {0.3f, 0.5f, 0.8f})  // nearly as loud as in earlier versions, which used it as it is
        EXPECT_NEAR(decibels(stored), 20 * std::log10(stored), 2) << stored;
}

TEST(Music, IsSharedByScreensOfOneList) {
    using enum ViewScene;
    // Compares addresses, so equal means the very same list and not just equal entries; null means
    // that the screen has no list.
    auto const list = [](ViewScene scene) { return BGMManager::GetBgmList(scene).data(); };
    PlayerState::Current() = {};
    EXPECT_EQ(list(MyPage), list(DeckList));
    EXPECT_EQ(list(Colosseum), list(TwoPick));
    EXPECT_FALSE(list(Scenario));
    PlayerState::Current().colosseum = {true, true};
    EXPECT_EQ(BGMManager::GetBgmList(Colosseum)[0], BgmType::GRANDPRIX_SPECIAL_FINAL);
    // The state is global and would otherwise reach later tests.
    PlayerState::Current() = {};
}
}  // namespace quivel
