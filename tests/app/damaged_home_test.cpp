// Whichever stored file is damaged, the next start leads home, with the same player and all names, texts and pictures.
//     QUIVEL_DAMAGE=all build/test/bin/test_app --gtest_filter='DamagedHome.*'
// takes some minutes: it damages each file in turn, and the card master at 50 places, and restarts after each.
#include <set>

#include "engine/core/files.h"
#include "played_game.h"

namespace quivel {
namespace {
bool const isWhole = std::getenv("QUIVEL_DAMAGE") != nullptr;

// A device with its own server, which stores the players in the same folder.
struct Home {
    FullDevice folder;
    int viewerId = 0;
    std::set<std::string> texts;  // texts on the home screen and the names of the first cards

    struct Start {
        std::unique_ptr<SampleServer> server;
        std::unique_ptr<Played> game;
    };
    Start Begin() const {
        auto server = SampleServer::Start(SOURCE_DIR "/server/main.mjs", SOURCE_DIR "/build/content",
                                          (folder.path / "server").string());
        if (!server) throw std::runtime_error("the server does not start");
        auto game = std::make_unique<Played>(folder.path, server->Address());
        return {std::move(server), std::move(game)};
    }
    static const Home& Get() {
        static Home home;
        if (home.viewerId) return home;
        auto const start = home.Begin();
        EXPECT_EQ(start.game->Play(FirstWayHome), "");
        home.viewerId = Certification::ViewerId();
        home.texts = Texts(*start.game);
        return home;
    }
    static std::set<std::string> Texts(Played& game) {
        std::set<std::string> texts;
        for (auto const way : {"see Bingo\npause 1", "tap footer4\npause 1\ntap cards\nwait CardAllList\npause 1"}) {
            EXPECT_EQ(game.Play(way), "");
            for (auto* label : engine::FindComponents<engine::Label>())
                if (label->FinalAlpha() > 0.5f) texts.insert(label->text);
        }
        return texts;
    }
};

// Reads each dialog and presses its first button until home is up. Returns the texts that were shown.
std::string GoHome(Played& game) {
    std::string read;
    double next = 0;
    bool const isHome = game.Until(
        [&] {
            double const now = game.world.clock().unscaledTime;
            if (IsScreenUp("MyPage")) return true;
            if (now < next) return false;
            next = now + 0.5;
            for (auto const line : {"tap button1", "tap BtnTouchStart"}) {
                Script script(line, {IsScreenUp, {}});
                for (int i = 0; i < 2; ++i) script.Step(now);  // the first step only aims
                if (!script.IsDone()) continue;
                if (line == std::string("tap button1"))
                    for (auto* label : engine::FindComponents<engine::Label>())
                        if (label->FinalAlpha() > 0.5f && label->gameObject().name == "DetailMsg")
                            read += label->text + "\n";
                break;
            }
            return false;
        },
        200);  // real seconds: on a busy machine, downloading everything again takes long
    return isHome ? read : "never came home; the player has read:\n" + read;
}

void ExpectHome(const std::string& what) {
    auto const& home = Home::Get();
    auto const start = home.Begin();
    auto& game = *start.game;
    EXPECT_EQ(GoHome(game), "") << what;
    EXPECT_EQ(Certification::ViewerId(), home.viewerId) << what;
    EXPECT_EQ(Home::Texts(game), home.texts) << what;
    for (auto& line : game.log)
        for (auto const trouble : {"is not loaded", "there is no picture", "is missing", "row "})
            EXPECT_EQ(line.find(trouble), line.npos) << what << ": " << line;
}

void Invert(const fs::path& file, std::size_t at, std::size_t count) {
    auto bytes = engine::ReadFile(file).value();
    for (std::size_t i = at; i < std::min(at + count, bytes.size()); ++i) bytes[i] = char(~bytes[i]);
    ASSERT_TRUE(engine::ReplaceFile(file, bytes));
}

std::vector<fs::path> Downloaded() {
    std::vector<fs::path> files;
    for (auto const folder : {"a", "b", "s", "v", "m", "f"})
        for (auto& file : fs::recursive_directory_iterator(Home::Get().folder.path / folder))
            if (file.is_regular_file()) files.push_back(file.path());
    return files;
}

TEST(DamagedHome, ATruncatedFileLosesNoAccount) {
    auto const& folder = Home::Get().folder.path;
    for (auto const file : {"settings.json", "server/server.db"}) {
        fs::resize_file(folder / file, 100);
        ExpectHome(file);
    }
}

TEST(DamagedHome, AWrongByteLosesNoCard) {
    auto const file = Home::Get().folder.path / "cardmaster/card_master_1";
    std::size_t const places = isWhole ? 50 : 2;
    for (std::size_t i = 0; i < places; ++i) {
        auto bytes = engine::ReadFile(file).value();
        auto& byte = bytes[bytes.size() * (2 * i + 1) / (2 * places)];
        byte = byte == 'A' ? 'B' : 'A';  // stays a character that the file may contain
        engine::ReplaceFile(file, bytes);
        ExpectHome("card master, place " + std::to_string(i));
    }
}

TEST(DamagedHome, DamagedDownloadsAreFetchedAgain) {
    auto const files = Downloaded();
    ASSERT_GT(files.size(), 300u);
    for (auto& file : files) Invert(file, fs::file_size(file) / 2 - 2, 4);
    ExpectHome("everything that was downloaded");

    // The program has opened only some of the files.
    struct Forget {  // resets the current player for the tests that follow
        ~Forget() { Certification::InitializeFileds(); }
    } const forget;
    Game game(Home::Get().folder.path);
    ASSERT_TRUE(game.StartManagers());
    ASSERT_TRUE(game.ReadManifests());
    auto& assets = *Toolbox::AssetManager;
    AssetManager::Names all;
    for (auto& handle : assets.Handles())
        if (handle->assetType != AssetHandle::AssetType::Manifests && !handle->dataHash().empty())
            all.push_back(handle->AssetName);
    ASSERT_EQ(all.size(), files.size());
    std::vector<AssetManager::Names> groups;
    if (isWhole)
        for (auto& name : all) groups.push_back({name});
    else
        groups = {all};
    for (auto& names : groups) {
        if (isWhole)
            for (auto& name : names) {
                assets.UnloadAsset(name);  // open files aren't read again
                auto const file = assets.GetAssetHandle(name)->BuildLocalCachePath();
                Invert(file, fs::file_size(file) / 2 - 2, 4);
            }
        AssetGroup group;
        AssetManager::Names missing;
        group.Load(names, [&](const AssetManager::Names& m) { missing = m; });
        EXPECT_TRUE(game.Until([&] { return group.IsLoaded() && assets.CheckSavedDataAccuracy(names); }, 200))
            << names[0];
        EXPECT_EQ(missing, AssetManager::Names()) << names[0];
        for (auto& name : names) {
            auto const handle = assets.GetAssetHandle(name);
            auto const* const bundle = assets.GetAssetBundleObject(std::string(handle->filename()));
            EXPECT_TRUE(!handle->IsAssetBundle() || (bundle && !bundle->objectArray.empty())) << name;
        }
    }
    EXPECT_TRUE(game.questions.empty());
}
}  // namespace
}  // namespace quivel
