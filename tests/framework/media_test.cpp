// Sounds, films, and music of other programs.
#include "booted_game.h"
#include "engine/core/files.h"
#include "engine/device/fake_device.h"
#include "framework/media/audio_cri_setting.h"
#include "framework/media/audio_manager.h"
#include "framework/media/movie_manager.h"
#include "framework/media/other_app_bgm_interlocking.h"

namespace quivel {
namespace {
struct Media : testing::Test {
    void SetUp() override {
        ASSERT_TRUE(game.StartManagers());
        auto const index = engine::Json::Parse(*engine::ReadFile(SOURCE_DIR "/build/content/index.json"));
        // The built content is stored under hashes, so it's copied to the names the game asks for.
        // Entries without a folder in their name are left out.
        for (auto& file : index["files"].Items())
            if (std::string const name = file["name"].ToText(); name.find('/') != name.npos) {
                fs::create_directories((folder.path / name).parent_path());
                fs::copy_file(SOURCE_DIR "/build/content/files/" + file["hash"].ToText(), folder.path / name);
            }
    }
    // Counts 1/60 second for each frame, so one second takes about 60 frames.
    void Pass(double seconds) {
        for (double t = 0; t < seconds; t += 1 / 60.0) { game.Frames(1); }
    }
    AudioManager& audio() { return *Toolbox::AudioManager; }
    // Must stand before the game, which uses its path: members are made in this order and
    // destroyed in reverse.
    Folder folder;
    Game game{folder.path, "http://127.0.0.1:9/"};
};

TEST_F(Media, CueSheetsAreKnownByNamesWithoutFolderAndEnding) {
    EXPECT_TRUE(audio().AddCueSheet("preinstall", "preinstall.acb", "", "preinstall.awb"));  // part of the application
    EXPECT_TRUE(audio().AddCueSheet("se_battle.acb", "se_battle.acb", "s/", ""));
    EXPECT_TRUE(audio().IsAvailableCueSheet("se_battle"));
    EXPECT_TRUE(audio().AddCueSheet("se_battle", "nowhere.acb", "s/", ""));  // the first registration is kept
    // Two successful additions are followed by two removals, and the sheet goes only with the
    // second one.
    audio().RemoveCueSheet("v/se_battle.awb");
    EXPECT_TRUE(audio().IsAvailableCueSheet("se_battle"));
    audio().RemoveCueSheet("s/se_battle.awb");
    EXPECT_FALSE(audio().IsAvailableCueSheet("se_battle"));
    EXPECT_FALSE(audio().AddCueSheet("missing", "missing.acb", "s/", ""));
    EXPECT_EQ(audio().GetMusicLength("missing"), -1);
    EXPECT_GT(audio().GetMusicLength("preinstall"), 0);
}

TEST_F(Media, MusicPlaysOnceAndEffectsTakeFreeSources) {
    auto& a = audio();
    auto const play = [&](int id) {
        return a.PlayBgmFromName("bgm_btl_jingle", "bgm_btl_jingle_win", "bgm_btl_jingle", "bgm_btl_jingle", id, true,
                                 0, 0, 0);
    };
    EXPECT_EQ(play(0), 0);
    EXPECT_TRUE(a.IsPlayBgm(0));
    EXPECT_EQ(play(1), -1);  // it's already playing
    a.PauseAllBgm(true);
    EXPECT_TRUE(a.GetBgmSource(0).IsPaused());
    a.PauseAllBgm(false);
    EXPECT_FALSE(a.GetBgmSource(0).IsPaused());
    // No frame runs before the next call, so music that is still fading out must already count as
    // stopped.
    a.StopFadeBgm(0, 0.5f);
    EXPECT_EQ(play(1), 0);

    ASSERT_TRUE(a.AddCueSheet("se_battle", "se_battle.acb", "s/", ""));
    auto* const cue = engine::Audio::Get().FindCueSheet("se_battle")->Find(0);
    EXPECT_EQ(a.PlaySeFromName("unknown", cue->name, false), -1);
    // Each effect takes the lowest free channel, so the results are 0 to 31.
    for (int i = 0; i < 32; ++i) EXPECT_EQ(a.PlaySeFromName("se_battle", cue->name, false), i);
    EXPECT_EQ(a.PlaySeFromId({"se_battle", cue->name, 0}, false), -1);  // all 32 channels are in use
    // After the cue's length and a small reserve the channels are free again, so the next effect
    // gets 0.
    Pass(cue->length + 0.2);
    EXPECT_EQ(a.PlaySeFromId("se_battle", 0, false), 0);
    a.StopSe(99, 0);
}

TEST_F(Media, AFilmTellsItsBeginningAndItsEndOnce) {
    std::string const film = R"({"framerateN": 29970, "totalFrames": 900})";
    std::string const index = R"({"entries": [{"path": "movie", "kind": "movie", "offset": 0, "size": )" +
                              std::to_string(film.size()) + "}]}";
    // The film is packed by hand: four letters and three numbers of four bytes make 16 bytes, then
    // come the index and the film's data. Offset 0 in the index means the first byte after the
    // index.
    std::string file = "QPAK";
    for (std::uint32_t const number : {1u, std::uint32_t(index.size()), 0u})
        for (int shift = 0; shift < 32; shift += 8) file += char(number >> shift);
    engine::ReplaceFile((folder.path / "m/a.usm").string(), file + index + film);

    auto& movies = *Toolbox::MovieManager;
    EXPECT_TRUE(movies.IsError());
    EXPECT_FALSE(movies.IsReady());
    movies.Load("m/a.usm");
    int begun = 0, ended = 0;
    movies.SetCallbackStart([&] { ++begun; });
    movies.SetCallbackEnd([&] { ++ended; });
    ASSERT_TRUE(game.Until([&] { return movies.IsReady(); }));
    // 900 frames at 29.97 per second last 30.03 seconds, and the expected value is the next full
    // second.
    EXPECT_EQ(movies.GetDuration(), 31000);
    movies.Play();
    Pass(1);
    EXPECT_EQ(begun, 1);
    movies.Pause();
    EXPECT_TRUE(movies.IsPaused());
    movies.Play();
    EXPECT_TRUE(movies.IsPlaying());
    // About one second of film remains from here, so three seconds of frames reach its end.
    movies.SeekTo(29000);
    game.Frames(60 * 3);
    // begun was already 1, so the sum leaves room for one more call: going on after the pause must
    // not tell a second beginning.
    EXPECT_EQ(begun + ended, 2);
    movies.Unload();
    EXPECT_TRUE(movies.IsError());
    movies.Load("m/missing.usm");
    movies.SetCallbackEnd([&] { ++ended; });
    EXPECT_TRUE(game.Until([&] { return movies.IsError(); }));
    game.Frames(5);
    EXPECT_EQ(ended, 2) << "an error must end the film, too";
    movies.Load("m/../../a.usm");  // paths must not leave the program's folder
    EXPECT_TRUE(movies.IsError());
}

TEST(SoundBuffer, FollowsTheDeviceOrTheValuesThatAreTriedOut) {
    EXPECT_EQ(AudioCriSetting::FindSoundBufferSize("201F")->bufferSize, 200);
    EXPECT_FALSE(AudioCriSetting::FindSoundBufferSize("201f"));
    Folder const folder;
    AppFolders::persistentData = folder.path.string();
    struct Row {
        const char* text;
        int startTime, bufferSize;
        bool isUsed;
    };
    // The first line is the start time and the second the buffer size. In the first row "many" is
    // no number, so the size reads 160 and the values aren't used, although a number follows. The
    // second row also has Windows line ends.
    for (auto& row : {Row{"80\nmany\n90", 80, 160, false}, Row{"70\r\n300\r\n", 70, 300, true}}) {
        engine::ReplaceFile((folder.path / "criAndroidConfig").string(), row.text);
        AudioCriSetting::LoadAndroidConfig();
        EXPECT_EQ(AudioCriSetting::TestSndStartTime, row.startTime);
        EXPECT_EQ(AudioCriSetting::TestSndBufferSize, row.bufferSize);
        EXPECT_EQ(AudioCriSetting::UseTestValue, row.isUsed);
    }
    // The flag is shared by the whole program, so later tests would otherwise go on with the tried
    // values.
    AudioCriSetting::UseTestValue = false;
}

TEST(OtherMusic, TheGamesOwnGivesWayOrTakesTheFocus) {
    auto device = std::make_unique<engine::FakeDevice>();
    // Set takes over the pointer, so the reference must be taken before the move.
    auto& fake = *device;
    fake.otherAudio = true;
    engine::Device::Set(std::move(device));
    {
        // The inner block ends the game before its device is taken away.
        Folder const folder;
        Game game(folder.path, "http://127.0.0.1:9/");
        ASSERT_TRUE(game.StartManagers());
        game.Frames(3);
        auto const isPaused = [] { return engine::Audio::Get().GetCategory("BGM").paused; };
        EXPECT_TRUE(isPaused());
        // Simulates a stay in the background: time passes and the other music changes while the
        // game is paused, so it can react only on its return.
        auto const leave = [&](double seconds, bool otherAudio) {
            game.world.Pause(true);
            fake.upTime += seconds;
            fake.otherAudio = otherAudio;
            game.world.Pause(false);
        };
        leave(0.3, false);  // too short to check again
        EXPECT_TRUE(isPaused());
        leave(10, false);
        EXPECT_FALSE(isPaused());
        leave(10, true);
        EXPECT_TRUE(isPaused());
        // The other program still plays here, so only this switch can bring the music back. The
        // focus is then held until the game is paused.
        OtherAppBgmInterlocking::instance->SetEnableOtherAppBgmInterlock(false);
        EXPECT_FALSE(isPaused());
        EXPECT_TRUE(fake.audioFocus);
        game.world.Pause(true);
        EXPECT_FALSE(fake.audioFocus);
    }
    engine::Device::Set(nullptr);
}
}  // namespace
}  // namespace quivel
