// The whole program without a display.
#include "app/program.h"

#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/file.h>

#include <filesystem>
#include <fstream>

#include "app/script.h"
#include "engine/core/settings_store.h"
#include "engine/input/picking.h"
#include "engine/ui/widget.h"
#include "framework/booted_game.h"
#include "framework/util/sample_server.h"
#include "game/game_world.h"

namespace quivel {
namespace {
namespace fs = std::filesystem;
// Checks the program from its command line to its exit code: reading options, whole runs, scripted
// drags, and the start of the sample server. Most runs call RunProgram inside the test process,
// where 0 means that the script or the awaited screen was reached and 1 that something prevented
// it. Runs that share a data folder also share its settings and lock, so each of them depends on
// what the earlier ones left there.
TEST(Options, AreReadOrRefused) {
    std::string problem;
    auto const options = Options::Read(
        {"--headless", "--size", "1600x720", "--until", "Title", "--server", "http://127.0.0.1:80"}, problem);
    ASSERT_TRUE(options);
    EXPECT_TRUE(options->headless);
    EXPECT_EQ(options->width, 1600);
    EXPECT_EQ(options->until, "Title");
    // The address was given without a slash at its end, and reading adds one.
    EXPECT_EQ(options->server, "http://127.0.0.1:80/");
    // Each list is a whole command line that must be refused, be it for an unknown option, a
    // missing value or one out of range. The message has to name the option at fault, which is the
    // first entry.
    for (std::vector<std::string> const& wrong : std::vector<std::vector<std::string>>{{"--size", "16x"},
                                                                                       {"--size", "99999x99999"},
                                                                                       {"--frames", "-1"},
                                                                                       {"--frames"},
                                                                                       {"--speed", "20"},
                                                                                       {"--fast"},
                                                                                       {"--server", "localhost:80"},
                                                                                       {"--until", "Nowhere"},
                                                                                       {"--language", "Elvish"}}) {
        EXPECT_FALSE(Options::Read(wrong, problem)) << wrong[0];
        EXPECT_NE(problem.find(wrong[0]), problem.npos);
    }
}

TEST(Program, ShowsItsFirstScreenAndAnswersAScript) {
    Folder const folder;
    Options options;
    options.headless = true;
    options.data = (folder.path / "data").string();
    options.content = SOURCE_DIR "/build/content";
    options.input = (folder.path / "script").string();
    options.language = "Eng";
    // The stream is a temporary, so the script is written out and closed before the program reads
    // it. The options are captured by reference, so later changes to them count as well.
    auto const play = [&](const char* script) {
        std::ofstream(options.input) << script;
        return RunProgram(options);
    };
    auto const picture = (folder.path / "a.png").string();
    EXPECT_EQ(
        play(("wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button1\nwait MyPage\nkey back\ncapture " +
              picture + "\n")
                 .c_str()),
        0);
    // A picture of a single colour would compress to far less.
    EXPECT_GT(fs::file_size(picture), 10000u);
    // A screen that doesn't exist and a command that doesn't exist must both end the run with a
    // failure instead of waiting forever.
    EXPECT_EQ(play("wait Nowhere\n"), 1);
    EXPECT_EQ(play("dance\n"), 1);
    options.input.clear();
    // Options::Read refuses this name, but here it is set directly, so RunProgram has to notice it
    // itself.
    options.until = "Nowhere";
    EXPECT_EQ(RunProgram(options), 1);
    options.until = "Title", options.frames = 3;  // ends before the title is up
    EXPECT_EQ(RunProgram(options), 1);
    // Takes the limit of three frames away again, so the title can be reached.
    options.frames = -1, options.language = "Jpn";
    EXPECT_EQ(RunProgram(options), 0);
    // A language given as an option is also stored for later runs.
    EXPECT_EQ(engine::SettingsStore(options.data + "/settings.json").GetString("LANG_SETTING"), "Jpn");
    options.language.clear();
    engine::SettingsStore(options.data + "/settings.json").SetString("LANG_SETTING", "Jpm");  // a damaged setting
    // With no option and no usable setting, the language comes from the environment, and the
    // damaged setting is replaced by it.
    setenv("LC_ALL", "ja_JP.UTF-8", 1);
    EXPECT_EQ(RunProgram(options), 0);
    EXPECT_EQ(engine::SettingsStore(options.data + "/settings.json").GetString("LANG_SETTING"), "Jpn");
    options.language = "Kor";  // the content has no Korean texts
    EXPECT_EQ(RunProgram(options), 1);
    // Without this, the runs below would fail because of the language, and the lock and the
    // folders would prove nothing.
    options.language.clear();
    // The file exists since the earlier runs, so it is opened without being created. A lock by
    // flock belongs to the opened file and not to the process, so it also shuts out RunProgram
    // within this same process until it is closed.
    int const other = open((options.data + "/lock").c_str(), O_RDWR);
    flock(other, LOCK_EX);  // as if another program were running
    EXPECT_EQ(RunProgram(options), 1);
    close(other);
    // folders in place of the files: unreadable, as if they belonged to another user
    for (auto const stored : {"/settings.json", "/settings.json.copy"}) {
        // Removing a file that isn't there is no error, so this works whether or not a copy has
        // been written.
        fs::remove(options.data + stored);
        fs::create_directory(options.data + stored);
    }
    EXPECT_EQ(RunProgram(options), 1);
    // The program must not put fresh settings in the place of those it couldn't read, or the
    // player would be lost.
    EXPECT_TRUE(fs::is_directory(options.data + "/settings.json"));
    fs::remove(options.data + "/settings.json");  // the copy may still know the player, but it can't be read either
    EXPECT_EQ(RunProgram(options), 1);
    // The assignment happens inside the call, so the new data path names a plain file, and no
    // folder can be made there.
    std::ofstream(options.data = (folder.path / "file").string()) << "in the way";
    EXPECT_EQ(RunProgram(options), 1);
}

struct Scripts : GameTest {};
TEST_F(Scripts, DragAsAFingerDoes) {
    auto& root = ui->GetLayer(UiHost::Layer::View);
    // Puts a touchable object at the given height of zero and the given x, and returns its
    // listener, so each caller adds just the event it cares about.
    auto const place = [&](const char* name, float x) -> engine::EventListener& {
        auto& object = engine::GameObject::Create(name, &root);
        object.layer = root.layer;
        object.SetLocalPosition({x, 0, 0});
        object.AddComponent<engine::Widget>();
        object.AddComponent<engine::BoxCollider>();
        return engine::EventListener::Get(object);
    };
    int moves = 0;
    std::string dropped;
    place("card", -200).onDrag.Add([&](auto&, auto) { ++moves; });
    place("field", 200).onDrop.Add([&](auto&, auto& what) { dropped = what.name; });
    Wait(0.1f);
    Script script("drag card to field", {});
    // The script's clock and the game advance by the same sixtieth of a second, so the drag runs
    // at its natural speed. After 60 steps, one second, the loop gives up, and the checks below
    // tell what is missing.
    for (int i = 0; i < 60 && !script.IsDone(); ++i) {
        script.Step(i / 60.0);
        Wait(1 / 60.0f);
    }
    // Gives the game a moment to deliver the drop after the script's last step.
    Wait(0.1f);
    EXPECT_EQ(dropped, "card");
    // A finger passes through many places on its way. A jump from the card to the field would give
    // only a move or two.
    EXPECT_GT(moves, 10);
    EXPECT_EQ(script.Problem(), "");
}

TEST(Program, LeadsHomeWithoutAnyLayoutOrPicture) {
    Folder const folder;
    // The path must be absolute, because the target of a symbolic link is otherwise looked up from
    // the folder that holds the link.
    fs::path const content = fs::absolute(SOURCE_DIR "/build/content"), bare = folder.path / "content";
    fs::create_directories(bare / "app");
    // Everything but the app folder is linked whole. Of that folder only the texts are copied, so
    // layouts and pictures are missing.
    for (auto* part : {"index.json", "files", "package", "api"}) fs::create_symlink(content / part, bare / part);
    fs::copy(content / "app/Json", bare / "app/Json", fs::copy_options::recursive);  // the texts
    Options options;
    options.headless = true;
    options.data = (folder.path / "data").string();
    options.content = bare.string();
    options.input = (folder.path / "script").string();
    options.language = "Eng";
    std::ofstream(options.input)
        << "wait Title\ntap BtnTouchStart\nsee light set\ntap button1\nwait MyPage\npause 10\n";
    EXPECT_EQ(RunProgram(options), 0);
}

// If a player's disk is small, the build folder may be a link to another disk.
TEST(Program, FindsItsServerWhereItsBuildFolderIsALink) {
    Folder const folder;
    // The built program is expected in the same folder as the running test.
    auto const own = fs::read_symlink("/proc/self/exe").parent_path() / "quivel", disk = folder.path / "disk",
               game = folder.path / "game";
    fs::create_directories(disk / "release");
    fs::create_directory(game);
    std::error_code elsewhere;  // a hard link, because a symbolic one would lead back to the sources
    // A hard link can't reach into another file system. The error code keeps that from throwing,
    // and the next line makes a copy instead.
    fs::create_hard_link(own, disk / "release/quivel", elsewhere);
    if (elsewhere) fs::copy_file(own, disk / "release/quivel");
    fs::create_directory_symlink(disk, game / "build");
    fs::create_directory_symlink(fs::absolute(SOURCE_DIR "/server"), game / "server");
    // The program's file really lies under disk, which has no server folder beside it. The server
    // is found only from the folder game, through which the program is called here. No address is
    // given, so the run can't lean on a server that is already up.
    EXPECT_EQ(
        std::system(((game / "build/release/quivel").string() + " --headless --until Title --content " +
                     fs::absolute(SOURCE_DIR "/build/content").string() + " --data " + (folder.path / "data").string())
                        .c_str()),
        0);
}

TEST(Program, StartsAndStopsTheSampleServer) {
    Folder const folder;
    auto server = SampleServer::Start(SOURCE_DIR "/server/main.mjs", SOURCE_DIR "/build/content", folder.path.string());
    ASSERT_TRUE(server);
    EXPECT_TRUE(server->Address().starts_with("http://127.0.0.1:"));
    // A script that doesn't exist must give an empty result.
    EXPECT_FALSE(SampleServer::Start(SOURCE_DIR "/server/nothing.mjs", "", ""));
}
}  // namespace
}  // namespace quivel
