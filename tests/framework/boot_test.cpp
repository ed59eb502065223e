// From the first scene to the title, and back to the start.
#include "booted_game.h"
#include "engine/audio/audio.h"
#include "engine/core/files.h"
#include "framework/boot/boot_system.h"
#include "framework/boot/scene_manager.h"
#include "framework/boot/software_reset.h"
#include "framework/util/local_log.h"

namespace quivel {
namespace {
bool IsAtTitle(Game& game) {
    return game.Until([&] { return game.world.ActiveScene() == "Title"; });
}

TEST(Boot, FetchesOnlyWhatHasChanged) {
    Folder const folder;
    ASSERT_FALSE(ServerAddress().empty());
    std::size_t files = 0;
    {
        Game game(folder.path);
        game.Requests();
        game.world.LoadScene("_Boot");
        std::vector<float> progress;
        ASSERT_TRUE(game.Until([] { return bool(Toolbox::ResourcesManager); }));
        auto const token =
            Toolbox::ResourcesManager->onDownloadProgress.Follow([&](float percent) { progress.push_back(percent); });
        ASSERT_TRUE(IsAtTitle(game));
        EXPECT_EQ(Toolbox::SceneManager->ActiveSceneType(), SceneType::Title);
        EXPECT_TRUE(std::is_sorted(progress.begin() + 1, progress.end()));
        EXPECT_GT(progress.size(), 20u);
        EXPECT_EQ(progress.back(), 100);
        files = game.Requests().size();
        EXPECT_GT(files, 300u);
        std::vector<std::string> names;
        for (auto& handle : Toolbox::AssetManager->Handles()) names.push_back(handle->AssetName);
        EXPECT_TRUE(Toolbox::AssetManager->CheckSavedDataAccuracy({"master_rank_data.pakrel", "s/se_battle.acb"}));
        EXPECT_TRUE(game.questions.empty());
        EXPECT_EQ(game.log, std::vector<std::string>());
    }
    for (bool const isChanged : {false, true}) {
        Game game(folder.path);
        if (isChanged) game.Admin("change", R"({"name": "master_rank_data.pakrel"})");
        game.Requests();
        game.world.LoadScene("_Boot");
        ASSERT_TRUE(IsAtTitle(game));
        auto const asked = game.Requests();
        ASSERT_EQ(asked.size(), isChanged ? 3u : 1u);
        EXPECT_EQ(asked[0], "manifest_assetmanifest");
        if (!isChanged) continue;
        EXPECT_EQ(asked[1], "master_assetmanifest");
        EXPECT_EQ(asked[2], Toolbox::AssetManager->GetAssetHandle("master_rank_data.pakrel")->manifestDataHash);
    }
}

TEST(Boot, StartsAnewWithFreshManagers) {
    FullDevice const device;
    Game game(device.path);
    game.world.LoadScene("_Boot");
    ASSERT_TRUE(IsAtTitle(game));
    engine::Ref<BootSystem> const before = Toolbox::BootSystem;
    std::string order;
    SoftwareReset::On(ResetStep::Music, [&] { order += "music "; });
    SoftwareReset::On(ResetStep::DataStore, [&] { order += "data "; });
    SoftwareReset::On(ResetStep::DataStore, [&] { order += "too "; });
    auto& audio = engine::Audio::Get();
    ASSERT_TRUE(audio.AddCueSheet("old", "preinstall.acb"));
    game.world.SetTimeScale(0);
    SoftwareReset::exec("Title");
    SoftwareReset::exec();  // a second call during the fade changes nothing
    EXPECT_EQ(order, "music ");
    ASSERT_TRUE(game.Until([&] { return !before; }));
    ASSERT_TRUE(game.Until([] { return bool(Toolbox::BootSystem); }));
    ASSERT_TRUE(IsAtTitle(game));
    EXPECT_EQ(order, "music data too ");
    EXPECT_FALSE(audio.FindCueSheet("old")) << "the new content may have replaced its file";
    EXPECT_EQ(game.world.clock().timeScale, 1);
    EXPECT_FALSE(SoftwareResetBase::IsSoftwareReset());
    int cameras = 0;
    for (auto* root : engine::AllRoots()) cameras += root->name == "BootCamera";
    game.Frames(2);
    EXPECT_EQ(cameras, 0);
    EXPECT_EQ(engine::FindComponents<BootSystem>().size(), 1u);
    SoftwareReset::ForgetSteps();
}

TEST(Boot, ASampleServerThatDiesIsStartedAgain) {
    Folder const folder;
    std::string const script = (folder.path / "dies.mjs").string();
    engine::ReplaceFile(script, R"(import { createServer } from 'node:http';
        const server = createServer((request, response) => response.end('bye', () => process.exit()));
        server.listen(Number(process.argv[3]), '127.0.0.1', () => console.log(`listening ${server.address().port}`));)");
    auto const server = SampleServer::Start(script, "", "");
    ASSERT_TRUE(server);
    Game game(folder.path, server->Address());
    auto const answers = [&] {
        std::optional<engine::HttpAnswer> answer;
        engine::SendHttp({.url = server->Address()}, [&](engine::HttpAnswer a) { answer = std::move(a); });
        game.Until([&] { return answer.has_value(); }, 10);
        return answer && answer->body == "bye";
    };
    EXPECT_TRUE(answers());
    EXPECT_FALSE(answers());
    EXPECT_TRUE(game.Until([&] { return server->KeepAlive(), answers(); }, 20));

    auto const moves = SampleServer::Start(script, "", "");
    std::string const former = moves->Address();
    engine::SendHttp({.url = former}, [](auto) {});  // the server exits, and another one must replace it
    std::unique_ptr<SampleServer> other;
    EXPECT_TRUE(game.Until(
        [&] {
            if (!other) other = SampleServer::Start(script, "", "", std::stoi(former.substr(former.rfind(':') + 1)));
            return other && moves->KeepAlive();
        },
        20));
    EXPECT_NE(moves->Address(), former);
    Framework::UseServer(moves->Address());
    EXPECT_TRUE(CustomPreference::GetSoundResourceURL().starts_with(moves->Address()))
        << "downloads must use the new address";
}

TEST(Boot, ToolboxSlotsReadEmptyOnceTheirObjectsAreGone) {
    Folder const folder;
    Game game(folder.path);
    ASSERT_TRUE(game.StartManagers());
    EXPECT_TRUE(Toolbox::MovieManager);
    EXPECT_FALSE(Toolbox::isFrameWorkLoaded());  // the network hasn't started yet
    engine::FindObject("_System")->DestroyNow();
    EXPECT_FALSE(Toolbox::MovieManager);
    EXPECT_THROW(Toolbox::AssetManager->Handles(), engine::NoneError);
}

// ---- scenes

struct State : StateBase {
    std::string name;
    static inline std::string diary;
    std::string_view StateName() const override { return name; }
    void Enter(const std::string& before) override { diary += name + "<" + before + " "; }
    void Exec() override { diary += "."; }
    void Exit(const std::string& next) override { diary += name + ">" + next + " "; }
};

TEST(Scenes, ChangeThroughTheBlankOneAndIntoAState) {
    Folder const folder;
    Game game(folder.path);
    ASSERT_TRUE(game.StartManagers());
    game.world.AddScenes({{"CardList", [] {
                               auto& machine = engine::GameObject::Create("StateMachine");
                               machine.AddComponent<SceneState>().ActiveState = "A";
                               machine.AddComponent<State>().name = "A";
                               machine.AddComponent<State>().name = "B";
                           }}});
    auto& scenes = *Toolbox::SceneManager;
    EXPECT_THROW(scenes.ChangeScene("cardlist"), std::invalid_argument);
    State::diary.clear();
    scenes.ChangeScene("CardList");
    ASSERT_TRUE(game.Until([] { return State::diary.ends_with(".."); }));
    EXPECT_EQ(State::diary, "A>A A<A ..");
    State::diary.clear();
    scenes.ChangeScene(SceneType::Title);
    scenes.ChangeScene(SceneType::CardList, "B");  // the last call counts
    ASSERT_TRUE(game.Until([] { return State::diary.find("B<A .") != std::string::npos; }));
    EXPECT_TRUE(State::diary.ends_with("A>B B<A .")) << State::diary;
    EXPECT_EQ(scenes.BeforeSceneType(), SceneType::Title);
    game.Frames(3);
    EXPECT_FALSE(engine::FindObject("BlankScene"));
}
}  // namespace
}  // namespace quivel
