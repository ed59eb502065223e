// Manifests, downloads, bundles and asset groups on a real server, with everything that can go wrong.
#include <sys/resource.h>

#include <csignal>
#include <random>

#include "booted_game.h"
#include "engine/core/files.h"
#include "engine/core/templates.h"
#include "engine/device/fake_device.h"
#include "engine/text/unicode.h"
#include "engine/ui/widget.h"
#include "framework/assets/stored_files.h"
#include "framework/boot/software_reset.h"
#include "framework/game_link.h"
#include "framework/media/audio_manager.h"
#include "framework/util/system_text.h"
#include "framework/util/utility.h"

namespace quivel {
namespace {
using Names = ResourcesManager::Names;

// Fixture for tests against a running server. Managers have to be started before the manifests are
// read, and the accessors below dereference Toolbox pointers, so a failure in SetUp ends the test
// before its body runs.
struct Assets : testing::Test {
    void SetUp() override {
        ASSERT_FALSE(ServerAddress().empty());
        ASSERT_TRUE(game.StartManagers());
        ASSERT_TRUE(game.ReadManifests());
    }
    AssetManager& manager() { return *Toolbox::AssetManager; }
    ResourcesManager& resources() { return *Toolbox::ResourcesManager; }
    // Returns false if the callback was never called.
    bool Download(const Names& names) {
        bool isDone = false;
        std::function<void()> const done = [&] { isDone = true; };
        return game.Run(resources().DownloadAssetGroup(names, done)) && isDone;
    }
    // Starts the routine on the manager itself and runs frames until the callback comes. Names
    // that can't be loaded don't make this false, only a callback that stays away does.
    bool Load(const Names& names) {
        bool isDone = false;
        resources().StartCoroutine_LoadAssetGroupAsync(names, [&] { isDone = true; });
        return game.Until([&] { return isDone; });
    }
    int References(const std::string& name) { return manager().GetAssetHandle(name)->reference; }
    // Tells the server to spoil answers to requests that match. The text in more is put straight
    // behind the kind, so it must start with a comma: "wrong" with R"(, "times": 2)" ends as
    // "kind": "wrong", "times": 2}.
    void Fault(const std::string& match, const std::string& kind, const std::string& more = "") {
        game.Admin("faults", R"({"match": ")" + match + R"(", "kind": ")" + kind + "\"" + more + "}");
    }
    // Works only for names that have a handle with a hash from the manifest, because both are
    // dereferenced unchecked.
    std::string HashOf(const std::string& name) { return *manager().GetAssetHandle(name)->manifestDataHash; }
    std::string FileOf(const std::string& name) { return manager().GetAssetHandle(name)->BuildLocalCachePath(); }
    // Declared before game, so the folder is destroyed after it and exists as long as the game
    // runs.
    Folder folder;
    Game game{folder.path};
    const std::string rank = "master_rank_data.pakrel", item = "master_item_master.pakrel";
};

TEST_F(Assets, AGroupIsDownloadedLoadedSharedAndReleased) {
    auto const name = ResourcesManager::GetAssetTypePath("rank_data", AssetLoadPathType::Master);
    ASSERT_EQ(name, rank);
    ASSERT_TRUE(Download({rank, item, rank, "unknown.pakrel"}));
    // Each mention of a name takes a reference of its own, so rank gets two. Unknown and empty
    // names are passed over and don't keep the group from ending.
    Names const group{rank, rank, item, "unknown.pakrel", ""};
    ASSERT_TRUE(Load(group));
    EXPECT_EQ(References(rank), 2);
    auto* const table = resources().LoadObject<engine::TextAsset>("Master/rank/rank_data", true);
    ASSERT_TRUE(table);
    // A Ref turns false when its object is destroyed, which shows below when the bundle is really
    // unloaded.
    engine::Ref<engine::TextAsset> const text = table;
    // the asset exists, but has another type
    EXPECT_FALSE(resources().LoadObject<engine::Texture>("Master/rank/rank_data", true));

    bool isNow = false;  // if everything is loaded, the callback runs before the call returns
    // The counts start again from zero, so the two numbers below cover this group alone.
    resources().ClearLoadCount();
    resources().StartCoroutine_LoadAssetGroupAsync(Names{rank, item}, [&] { isNow = true; });
    EXPECT_TRUE(isNow);
    EXPECT_EQ(resources().GetLoadingMax(), 2);
    EXPECT_EQ(resources().GetLoadingCompleted(), 2);
    EXPECT_EQ(References(rank), 3);
    // The same list gives back what it took: rank goes from 3 to 1, and the text stays alive
    // because of that last reference.
    resources().RemoveAssetGroup(group);
    EXPECT_EQ(References(rank), 1);
    EXPECT_TRUE(text);
    // Item is named twice but held only once by now. The surplus release leaves its count at 0 and
    // not below.
    resources().RemoveAssetGroup({rank, item, item});
    EXPECT_FALSE(text);
    EXPECT_EQ(References(item), 0);
    EXPECT_FALSE(resources().IsLoadedAssetBundle(rank));
    // Built-in assets are found by the same call.
    EXPECT_TRUE(resources().LoadObject<engine::TextAsset>("Json/Text/systemtext", true));
}

TEST_F(Assets, WrongBytesAreAskedForAgainAndNeverKept) {
    Fault(HashOf(rank), "wrong", R"(, "times": 2)");
    // Discards the requests recorded so far, so that the next call returns only those of this
    // download.
    game.Requests();
    ASSERT_TRUE(Download({rank}));
    // Two spoiled answers and the good third one, all without a question.
    EXPECT_EQ(game.Requests().size(), 3u);
    EXPECT_TRUE(manager().CheckSavedDataAccuracy({rank}));
    EXPECT_TRUE(game.questions.empty());

    Fault(HashOf(item), "wrong", R"(, "times": 6)");  // the first attempt and five quick retries
    // Runs while the question is open. At that moment neither the wrong bytes nor a hash for them
    // may be on record, or a restart at this point would take the file for complete.
    game.whenAsked = [&] {
        EXPECT_FALSE(fs::exists(FileOf(item)));
        EXPECT_EQ(manager().GetLocalDatahash(item), "");
    };
    // The six faults are used up when the question comes, so the request after this answer
    // succeeds.
    game.answers = {PlayerAnswer::Retry};
    ASSERT_TRUE(Download({item}));
    ASSERT_EQ(game.questions.size(), 1u);
    EXPECT_EQ(game.questions[0].title, SystemText::Current().Get("System_0003"));
    EXPECT_FALSE(game.questions[0].retry.empty());
    EXPECT_TRUE(manager().CheckSavedDataAccuracy({item}));
}

TEST_F(Assets, AFileThatStaysGoneLeadsToTheTitleAlone) {
    // A 404 isn't retried quietly: each of the two leads to a question at once. The second
    // question has an empty retry text, which means that the player isn't offered another try.
    Fault(HashOf(item), "status", R"(, "status": 404, "times": 2)");
    game.answers = {PlayerAnswer::Retry, PlayerAnswer::Retry};
    ASSERT_TRUE(Download({item}));
    ASSERT_EQ(game.questions.size(), 2u);
    EXPECT_FALSE(game.questions[0].retry.empty());
    EXPECT_TRUE(game.questions[1].retry.empty());
}

TEST_F(Assets, OneRetryCountsForAllMissingFiles) {
    Fault(HashOf(item), "status", R"(, "status": 404)");
    // The second file fails half a second later, so its failure can't be part of the first
    // question. Its question still offers no retry, because the one retry is counted for the whole
    // download and not for each file.
    Fault(HashOf(rank), "status", R"(, "status": 404, "seconds": 0.5)");  // after the player has answered the dialog
    game.answers = {PlayerAnswer::Retry, PlayerAnswer::Retry};
    ASSERT_TRUE(Download({item, rank}));
    ASSERT_EQ(game.questions.size(), 2u);
    EXPECT_FALSE(game.questions[0].retry.empty());
    EXPECT_TRUE(game.questions[1].retry.empty());
}

TEST_F(Assets, OneQuestionForAllThatFailTogether) {
    Names group;
    // Six files at most, enough for several to fail at the same time.
    for (auto& handle : manager().Handles())
        if (handle->AssetName.starts_with("master_") && group.size() < 6) group.push_back(handle->AssetName);
    for (auto const kind : {"cut", "drop"}) Fault("dl/Resource", kind, R"(, "times": 2)");  // retried without a dialog
    for (auto const status : {"500", "503", "404"})
        Fault("dl/Resource", "status", R"(, "status": )" + std::string(status));
    // Keeps the answers instead of giving them, so a question stays open while other files go on
    // failing. Returning true tells the caller that the question was taken.
    struct Later : IAskPlayer {
        std::vector<std::function<void(PlayerAnswer)>> waiting;
        bool Ask(const PlayerQuestion&, std::function<void(PlayerAnswer)> answer) override {
            waiting.push_back(std::move(answer));
            return true;
        }
    } player;
    IAskPlayer::Set(&player);
    bool isDone = false;
    resources().StartRoutine(resources().DownloadAssetGroup(group, std::function<void()>([&] { isDone = true; })));
    ASSERT_TRUE(game.Until([&] { return !player.waiting.empty(); }));
    // Frames go on for 300 ms with the question unanswered. Failures that arrive meanwhile have to
    // join it, so there is still just one.
    for (auto const end = std::chrono::steady_clock::now() + std::chrono::milliseconds(300);
         std::chrono::steady_clock::now() < end;)
        game.Frames(1);
    EXPECT_EQ(player.waiting.size(), 1u);
    EXPECT_FALSE(isDone);
    // Answers one question after another with Retry, up to five. In round i it waits for the end
    // or for question i + 1, and the size check covers the case that this wait ran out without a
    // new question.
    for (std::size_t i = 0; i < 5 && !isDone; ++i) {
        if (i < player.waiting.size()) player.waiting[i](PlayerAnswer::Retry);
        game.Until([&] { return isDone || player.waiting.size() > i + 1; });
    }
    EXPECT_TRUE(isDone);
    EXPECT_TRUE(manager().CheckSavedDataAccuracy(group));
}

TEST_F(Assets, RequestsWhileAJobRunsAreAllAnswered) {
    std::string order;
    // Makes a request whose callback appends its label and the reference count at that time, such
    // as "load1 ". The label is captured by value because the callback runs long after this lambda
    // has returned.
    auto const tell = [&](std::string what) {
        auto context = std::make_shared<AssetRequestContext>();
        context->callback = [&order, what](AssetHandle* handle) {
            order += what + std::to_string(handle->reference) + " ";
        };
        return context;
    };
    auto const handle = manager().GetAssetHandle(rank);
    handle->Download(tell("download"));
    handle->Load(tell("load"));  // while the download is running
    handle->Load(tell("load"));
    // Two loads and one unload leave one reference. If the unload ran at once, it would find a
    // count of 0 and the loads would end with 2.
    handle->Unload();  // takes effect when both loads have ended
    // The expected text has 10 + 6 + 6 = 22 characters, so more than 21 means that all three
    // callbacks have run. The unload has no callback, which is why the idle phase is awaited too.
    ASSERT_TRUE(game.Until([&] { return order.size() > 21 && handle->phase() == AssetHandle::Phase::Idle; }));
    EXPECT_EQ(order, "download0 load1 load2 ");
    EXPECT_EQ(handle->reference, 1);
    // Gives back the last reference, and with it the loaded objects go.
    handle->Unload();
    EXPECT_FALSE(manager().HasObjectList(rank));
}

// The size stays the same, so only a look at the contents reveals the damage. In a file of 100
// bytes, those at 48 to 51 change. The file needs at least four bytes, or the index would fall
// below zero.
static void Invert(const std::string& file) {  // inverts four bytes in the middle of the file
    auto bytes = engine::ReadFile(file).value();
    for (std::size_t i = 0; i < 4; ++i) bytes[bytes.size() / 2 - 2 + i] = char(~bytes[bytes.size() / 2 - 2 + i]);
    engine::ReplaceFile(file, bytes);
}

TEST_F(Assets, ADamagedBundleIsFetchedAgainWhenItIsLoaded) {
    ASSERT_TRUE(Download({rank, item}));
    int errors = 0;
    SetAssetFileErrorDialog([&] { ++errors; });
    // Three kinds of damage: a bundle with changed bytes, a file that is no bundle at all, and an
    // intact bundle that belongs to another asset. The last one can be opened, so it takes more
    // than a successful read to notice it.
    for (int kind = 0; kind < 3; ++kind) {
        if (kind == 0) Invert(FileOf(rank));
        if (kind == 1) engine::ReplaceFile(FileOf(rank), "no bundle");
        if (kind == 2) fs::copy_file(FileOf(item), FileOf(rank), fs::copy_options::overwrite_existing);
        ASSERT_TRUE(Load({rank, item}));
        EXPECT_TRUE(resources().LoadObject<engine::TextAsset>("Master/rank/rank_data", true)) << kind;
        EXPECT_TRUE(manager().CheckSavedDataAccuracy({rank}));
        // Without this the next round would find the bundle still in memory and never read the
        // damaged file.
        resources().RemoveAssetGroup({rank, item});
    }
    EXPECT_EQ(errors, 0);

    // If the file can't be downloaded, loading still ends, and the player sees a message.
    Invert(FileOf(rank));
    // A single failed request is enough here, because a load doesn't go on asking as a download
    // does.
    Fault("dl/Resource", "status", R"(, "status": 500, "times": 1)");
    AssetGroup broken, whole;
    Names missing;
    // The group counts as loaded although a file is missing. The callback gets the names that
    // failed, and item is held all the same.
    broken.Load({rank, item}, [&](const Names& names) { missing = names; });
    ASSERT_TRUE(game.Until([&] { return broken.IsLoaded(); }));
    EXPECT_EQ(missing, Names{rank});
    EXPECT_EQ(errors, 1);
    // A load that failed leaves no reference behind.
    EXPECT_EQ(References(rank), 0);
    ASSERT_TRUE(Download({rank}));
    whole.Load({rank});
    ASSERT_TRUE(game.Until([&] { return whole.IsLoaded(); }));
    // If this released rank as well, it would take away the reference that belongs to the other
    // group.
    broken.Release();  // releases only what it has loaded
    EXPECT_EQ(References(rank), 1);
    EXPECT_TRUE(resources().LoadObject<engine::TextAsset>("Master/rank/rank_data", true));
    EXPECT_TRUE(game.questions.empty());
    // The dialog refers to a local variable of this test and must not outlive it.
    SetAssetFileErrorDialog({});
}

TEST_F(Assets, ADamagedSoundIsFetchedAgainOnceItIsLoaded) {
    std::string const sound = "s/se_battle.acb";
    ASSERT_TRUE(Download({sound}));
    Invert(FileOf(sound));
    ASSERT_TRUE(Load({sound}));
    // The load may end before the sound has been replaced, so the hash and then the cue sheet are
    // waited for.
    EXPECT_TRUE(game.Until([&] { return manager().CheckSavedDataAccuracy({sound}); }, 20));
    EXPECT_TRUE(game.Until([&] { return Toolbox::AudioManager->IsAvailableCueSheet("se_battle"); }, 20));
}

// Groups are created and released at any time, in any state of loading.
TEST_F(Assets, OwnersGiveBackWhatTheyHoldAtAnyTime) {
    Names all;
    // Takes up to twelve bundles that have no stored hash yet.
    for (auto& handle : manager().Handles())
        if (handle->IsAssetBundle() && handle->dataHash().empty() && all.size() < 12) all.push_back(handle->AssetName);
    ASSERT_TRUE(Download(all));
    // The fixed seed gives the same sequence of loads and releases in each run, so a failure can
    // be repeated.
    std::mt19937 random(7);
    auto const draw = [&](std::size_t below) { return std::size_t(random() % below); };
    std::vector<std::pair<AssetGroup, Names>> groups(6);
    for (int turn = 0; turn < 400; ++turn) {
        auto& [group, names] = groups[draw(groups.size())];
        // About one turn in three releases a group, even one that is still loading or was never
        // loaded. The other turns load a new list into a group that may still hold an old one.
        if (draw(3) == 0) {
            group.Release();
        } else {
            names.clear();
            for (std::size_t i = 0, count = 1 + draw(5); i < count; ++i) names.push_back(all[draw(all.size())]);
            // The callback keeps a reference to the names. That works because the vector keeps its
            // six elements in place until the turns are over. Names can repeat within a list, and
            // each repetition counts.
            group.Load(names, [&names = names](const Names& missing) { EXPECT_EQ(missing, Names()) << names[0]; });
        }
        // Between none and two frames pass, so the next turn meets the groups in different stages
        // of loading.
        game.Frames(int(draw(3)));
        // The rule that must hold after every turn: while a group says it is loaded, the objects
        // of all its names are there, whatever other groups have released.
        for (auto& [held, of] : groups)
            for (auto& name : of) EXPECT_TRUE(!held.IsLoaded() || manager().HasObjectList(name)) << name << " " << turn;
    }
    // Destroying a group releases it, also in the middle of a load.
    groups.clear();
    // Unloading takes some frames. The count goes down to 1 and not to 0, because one bundle
    // remains that these groups don't hold.
    ASSERT_TRUE(game.Until([&] { return manager().assetbundleListCount() == 1; }, 10))
        << manager().assetbundleListCount();
    for (auto& name : all) EXPECT_EQ(References(name), 0) << name;
}

TEST_F(Assets, WhatHasComeBeforeTheProgramDiedIsNotFetchedAgain) {
    ASSERT_TRUE(Download({rank, item}));
    // Leaves the files but forgets their hashes, as if the program had died between writing a file
    // and recording it.
    manager().DeleteLocalDatahash(Names{rank, item});
    Invert(FileOf(item));
    game.Requests();
    ASSERT_TRUE(Download({rank, item}));
    // Rank is recognised by its contents and gets its hash back without a request. Item has the
    // wrong contents, so it alone is fetched.
    EXPECT_EQ(game.Requests(), Names{HashOf(item)});
    EXPECT_TRUE(manager().CheckSavedDataAccuracy({rank, item}));
}

TEST_F(Assets, ValidFilesNeedNoDatabase) {
    ASSERT_TRUE(Download({rank, item}));
    manager().DeleteLocalDatahash(Names{rank, item});
    engine::ReplaceFile(FileOf(item), "damaged");
    // Works out from the contents which files are valid and records them. Rank then needs no
    // download, while the damaged item still does.
    ASSERT_TRUE(game.Run(RegisterStoredFiles(manager())));
    EXPECT_FALSE(manager().GetAssetHandle(rank)->isReDownloadAsset(true));
    EXPECT_TRUE(manager().GetAssetHandle(item)->isReDownloadAsset(true));
}

TEST_F(Assets, FilesLostInAPowerCutAreDownloadedAgain) {
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    // Writing beyond the size limit normally kills the process with SIGXFSZ. With the signal
    // ignored, the write just fails with an error, which is what a full disk looks like to the
    // code under test.
    auto const former = std::signal(SIGXFSZ, SIG_IGN);
    for (std::string const how : {"emptied", "taken", "taken, and the disk is full", "damaged, and the disk is full"}) {
        // Repairs what the round before has broken, so each case starts with two valid files.
        ASSERT_TRUE(Download({rank, item}));
        bool const isDamaged = how.starts_with("damaged");
        if (isDamaged)
            Invert(FileOf(item));
        else
            how == "emptied" ? fs::resize_file(FileOf(item), 0) : void(fs::remove(FileOf(item)));
        // Only the soft limit becomes 0. The hard limit stays, because a process without
        // privileges couldn't raise it again afterwards.
        rlimit const full{0, usual.rlim_max};  // as if the disk were full
        if (how.ends_with("full")) setrlimit(RLIMIT_FSIZE, &full);
        if (isDamaged) {  // damage is noticed when the file is loaded; the next start only knows what is on the disk
            // The load finds the damage but can't store a new copy. It must still come to an end.
            EXPECT_TRUE(Load({item}));
            // Drops the open database, so that the check below has to go by what has reached the
            // disk.
            manager().UnloadManifestHashDB();
        }
        EXPECT_TRUE(game.Run(RegisterStoredFiles(manager())));
        // The limit applies to the whole process, so it is lifted before the next round has to
        // write its downloads.
        setrlimit(RLIMIT_FSIZE, &usual);
        EXPECT_FALSE(manager().GetAssetHandle(rank)->isReDownloadAsset(true));
        // Even when nothing can be written, the lost file must not pass for a valid one because of
        // an old hash.
        EXPECT_TRUE(manager().GetAssetHandle(item)->isReDownloadAsset(true)) << how;
    }
    std::signal(SIGXFSZ, former);
    ASSERT_TRUE(Download({item}));
    EXPECT_TRUE(manager().CheckSavedDataAccuracy({rank, item}));
}

TEST_F(Assets, ALockGoesWithTheRoutineThatHeldIt) {
    ASSERT_TRUE(Download({rank, item}));
    auto& host = engine::GameObject::Create("screen").AddComponent<engine::Component>();
    host.StartRoutine(resources().LoadAssetGroup({rank}));
    // Destroys the owner while its routine is still under way. A lock left behind by that routine
    // would keep the load below waiting until the time runs out.
    host.gameObject().DestroyNow();
    EXPECT_TRUE(Load({item}));
}

TEST_F(Assets, ABackgroundDownloadGivesWayAndStopsForFilms) {
    // Takes all bundles, so there is still work left when the download is interrupted.
    Names everything;
    for (auto& handle : manager().Handles())
        if (handle->IsAssetBundle()) everything.push_back(handle->AssetName);
    auto& r = resources();
    EXPECT_TRUE(r.CanStartBgDownload());
    manager().SetDownloadAsBg(true);
    // Empty until the callback has run, which lets the waits below tell "not yet ended" from any
    // of the results.
    std::optional<ResourcesManager::StopResult> result;
    std::function<void()> const stop = [&] { result = r.Stop(); };
    r.StartRoutine(r.DownloadAssetGroupBackground(everything, stop));  // ignored, because the download wasn't prepared
    EXPECT_TRUE(r.CanStartDownload());
    // The state has to be Init before each background download. It is set again for the second
    // one, because the first has used it up.
    r.BgDownloadState = ResourcesManager::BackgroundDownloadState::Init;
    r.StartRoutine(r.DownloadAssetGroupBackground(everything, stop));
    game.Frames(20);
    EXPECT_FALSE(r.CanStartDownload());
    // The download the player waits for goes through although the background has work left, and
    // the background download then ends as Stopped.
    ASSERT_TRUE(Download({rank}));
    EXPECT_TRUE(manager().CheckSavedDataAccuracy({rank}));
    ASSERT_TRUE(game.Until([&] { return result.has_value(); }));
    EXPECT_EQ(*result, ResourcesManager::StopResult::Stopped);
    EXPECT_GT(manager().GetNeedDownloadSize(true, false), 0);  // the rest is downloaded next time

    result.reset();
    r.BgDownloadState = ResourcesManager::BackgroundDownloadState::Init;
    r.StartRoutine(r.DownloadAssetGroupBackground(everything, stop));
    game.Frames(5);
    // Asks for a pause, and the result differs accordingly: Paused here, where giving way to a
    // download gave Stopped.
    r.RequestDownloadStopForMovie();
    EXPECT_TRUE(Load({rank}));  // assets can be loaded meanwhile
    EXPECT_TRUE(resources().IsLoadedAssetBundle(rank));
    ASSERT_TRUE(game.Until([&] { return result.has_value(); }));
    EXPECT_EQ(*result, ResourcesManager::StopResult::Paused);
}

// ---- background downloads never delay what the player waits for

struct InBackground : Assets {
    void SetUp() override {
        Assets::SetUp();
        // Up to twenty bundles that aren't stored yet. Rank is left out because the tests use it
        // as the file the player waits for.
        for (auto& handle : manager().Handles())
            if (handle->IsAssetBundle() && files.size() < 20 && handle->AssetName != rank && handle->dataHash().empty())
                files.push_back(handle->AssetName);
    }
    // Faults stay on the server until they are used up or called off, so the next test could run
    // into them.
    void TearDown() override { game.Admin("calm", "{}"); }
    // Starts a background download of these names and returns while it is running. When it ends,
    // the callback stops it and takes back the background mode. The five frames give it time to
    // get going.
    void Begin(const Names& names) {
        manager().SetDownloadAsBg(true);
        resources().BgDownloadState = ResourcesManager::BackgroundDownloadState::Init;
        ResourcesManager::Callback const ended = [this] { resources().Stop(), manager().SetDownloadAsBg(false); };
        resources().StartRoutine(resources().DownloadAssetGroupBackground(names, ended));
        game.Frames(5);
    }
    Names files;
};

TEST_F(InBackground, FailingFilesDontHoldUpADownload) {
    // Once with a few files and once with all of them, so that the stalled requests are few in one
    // round and many in the other.
    for (std::size_t const count : {3u, 20u}) {
        game.Admin("faults", R"({"match": "dl/Resource", "kind": "stall", "times": "always"})");
        Begin({files.begin(), files.begin() + std::ptrdiff_t(count)});
        // The condition is never true, so this just runs frames until the time is up, while the
        // requests hang.
        game.Until([] { return false; }, 0.3);
        // New requests are answered normally from here on. Those that already hang must not keep
        // rank waiting.
        game.Admin("calm", "{}");
        bool isDone = false;
        resources().StartRoutine(resources().DownloadAssetGroup({rank}, [&] { isDone = true; }));
        EXPECT_TRUE(game.Until([&] { return isDone; }, 10)) << count;
        // Rank has to be missing again in the second round, or there would be nothing to download.
        manager().DeleteLocalDatahash(rank);
        fs::remove(FileOf(rank));
    }
    EXPECT_TRUE(game.questions.empty());
}

TEST_F(InBackground, ALoadFetchesWhatIsStillToComeAndAsksWhereThatFails) {
    ASSERT_TRUE(Download({rank}));
    // One file from the start of the list and one from further back, each failing twice, so that
    // the load meets files at different stages of the background download.
    for (auto& file : {files[0], files[15]})
        game.Admin("faults", R"({"match": ")" + HashOf(file) + R"(", "kind": "status", "status": 500, "times": 2})");
    Begin(files);
    // This file is already stored, so loading it doesn't depend on the background download.
    ASSERT_TRUE(Load({rank})) << "the file must be loaded";
    // Two files with two faults each can't lead to more than four questions.
    game.answers.assign(4, PlayerAnswer::Retry);
    ASSERT_TRUE(Load({files[15], files[0]}));
    EXPECT_FALSE(game.questions.empty());
    // The background download takes no references, so each file has just the one from the load.
    for (auto& file : {files[0], files[15]}) EXPECT_EQ(References(file), 1);
}

TEST_F(InBackground, MusicIsThereWhenItIsLoaded) {
    std::string music;
    for (auto& handle : manager().Handles())
        if (handle->AssetName.starts_with("b/") && handle->AssetName.ends_with(".acb")) music = handle->AssetName;
    game.Admin("faults", R"({"match": "dl/Resource", "kind": "stall", "times": 20})");
    auto names = files;
    // The music comes last in the list, behind files whose requests hang, so it is unlikely to be
    // there when the load asks for it.
    names.push_back(music);
    Begin(names);
    game.Admin("calm", "{}");
    ASSERT_TRUE(Load({music}));
    EXPECT_TRUE(fs::exists(FileOf(music)));
}

// ---- storage

TEST_F(Assets, AFullDiskIsReportedAndOffersARestart) {
    // Simulates a full disk: each write fails.
    std::string const file = FileOf(rank);
    // Answers each request at once, from within Send, with the error for a full disk. Nothing goes
    // over the network.
    struct FullDisk : engine::HttpTransport {
        void Send(engine::HttpRequest, std::shared_ptr<engine::HttpCall>,
                  std::function<void(engine::HttpAnswer)> answer) override {
            engine::HttpAnswer full;
            full.error = engine::HttpError::NoSpace;
            full.errorText = "No space left on device";
            answer(std::move(full));
        }
    };
    engine::SetHttpTransport(std::make_shared<FullDisk>());
    game.answers = {PlayerAnswer::Reset};
    bool hasCalledBack = false;
    std::function<void()> const done = [&] { hasCalledBack = true; };
    // Turns false when the boot system is destroyed, which is how the tests notice a restart.
    engine::Ref<BootSystem> const before = Toolbox::BootSystem;
    resources().StartRoutine(resources().DownloadAssetGroup({rank}, done));
    EXPECT_TRUE(game.Until([&] { return !before; }));  // the game restarts
    engine::SetHttpTransport(nullptr);
    ASSERT_EQ(game.questions.size(), 1u);
    EXPECT_EQ(game.questions[0].title, SystemText::Current().Get("System_0020"));
    // Another try would fail in the same way, so the question has no text for a retry.
    EXPECT_EQ(game.questions[0].retry, "");
    // The restart abandons the download, and code that waits for it must not go on as if it had
    // ended.
    EXPECT_FALSE(hasCalledBack);
    EXPECT_FALSE(fs::exists(file));
}

TEST_F(Assets, MissingDiskSpaceIsReportedBeforeADownload) {
    auto device = std::make_unique<engine::FakeDevice>();
    // Too little for the two files. The lack of space has to be noticed from the sizes alone,
    // before any request goes out.
    device->freeStorage = 100;
    engine::Device::Set(std::move(device));
    game.Requests();
    game.answers = {PlayerAnswer::Reset};
    engine::Ref<BootSystem> const before = Toolbox::BootSystem;
    resources().StartRoutine(resources().DownloadAssetGroup({rank, item}));
    EXPECT_TRUE(game.Until([&] { return !before; }));
    ASSERT_EQ(game.questions.size(), 1u);
    EXPECT_EQ(game.questions[0].title, SystemText::Current().Get("System_0020"));
    EXPECT_EQ(game.Requests(), Names());
    // Removes the fake device, so later tests don't see its small storage.
    engine::Device::Set(nullptr);
}

TEST(Storage, AFileInPlaceOfTheFolderIsReported) {
    Folder const folder;
    // A plain file takes the name of a folder that is needed to store the manifests, so that
    // folder can't be created.
    std::string const inTheWay = (folder.path / "a").string();
    engine::ReplaceFile(inTheWay, "a file");
    Game game(folder.path);
    ASSERT_TRUE(game.StartManagers());
    // Clears the way while the question is open, so the retry succeeds and the manifests are read
    // to the end.
    game.whenAsked = [&] { fs::remove(inTheWay); };
    game.answers = {PlayerAnswer::Retry};
    ASSERT_TRUE(game.ReadManifests());
    ASSERT_EQ(game.questions.size(), 1u);
    EXPECT_EQ(game.questions[0].text, SystemText::Current().Get("System_0021"));
    EXPECT_GT(Toolbox::AssetManager->Handles().size(), 300u);
}

TEST(Storage, ARestartIsOnlyOfferedOnce) {
    Folder const folder;
    Game game(folder.path);
    ASSERT_TRUE(game.StartManagers());
    game.answers = {PlayerAnswer::Reset};
    engine::Ref<BootSystem> const before = Toolbox::BootSystem;
    CustomPreference::SetResourceServerURL("127.0.0.1:9/");  // no server uses this address
    CustomPreference::createResourcePath();
    // The result isn't checked, because the restart can cut this routine off before it ends.
    game.Run(Toolbox::AssetManager->InitializeManifest());
    EXPECT_TRUE(game.Until([&] { return !before; }));
    // The manifests can't be fetched at all, yet the player is asked just once before the restart.
    EXPECT_EQ(game.questions.size(), 1u);
}

TEST(Storage, ADamagedDatabaseOfHashesIsReplaced) {
    Folder const folder;
    // Written before the game starts, so the managers find a file that is no database.
    engine::ReplaceFile((folder.path / "manifest.db").string(), std::string(5000, 'x'));
    Game game(folder.path);
    ASSERT_TRUE(game.StartManagers());
    auto& manager = *Toolbox::AssetManager;
    EXPECT_EQ(manager.GetLocalDatahash("x"), "");
    // The second look-up gives an empty hash again but must not raise a second question.
    EXPECT_EQ(manager.GetLocalDatahash("x"), "");
    EXPECT_TRUE(manager.IsResourceDataBaseError);
    EXPECT_EQ(game.questions.size(), 1u);
    EXPECT_FALSE(fs::exists(folder.path / "manifest.db"));
}

// ---- names, types and lists, without a server

struct Registry : testing::Test {
    void SetUp() override {
        // Has to be there before the managers start, because the start clears away what it finds
        // in this folder.
        fs::create_directories(folder.path / "t/left");
        ASSERT_TRUE(game.StartManagers());
    }
    AssetManager& manager() { return *Toolbox::AssetManager; }
    // Gives "none" for a handle without a hash. The name itself must be registered, since the
    // handle isn't checked.
    std::string HashOf(const std::string& name) {
        return manager().GetAssetHandle(name)->manifestDataHash.value_or("none");
    }
    Folder folder;
    Game game{folder.path, "http://127.0.0.1:9/"};
};

TEST_F(Registry, RowsOfManifestsBecomeHandles) {
    // Nine rows, of which four become handles. Those that would leave the folder ("../up.pakrel",
    // "/root.pakrel", "a\\b.pakrel") are dropped, as are the OTF font and the card master. Both
    // kinds of line ends occur, and trailing fields may be empty or absent.
    manager().RegistManifestRows(
        "ui/a/b.pakrel,aa,common,1.5,bb,0.5\r\nv/t/x.acb,cc,common,,,\nx.TTF,dd,other,many\n../up.pakrel,ee,common,1\n"
        "/root.pakrel,ee,common,1\na\\b.pakrel,ee,common,1\nx.OTF,ee,common,1\nmaster_card_master.pakrel,ff,common,"
        "1\nv/vo.acb,gg,tutorial,2,,\n",
        "test");
    struct Row {
        std::string name;
        AssetHandle::AssetType type;
        std::string path;
        float size;
    };
    using Type = AssetHandle::AssetType;
    // An empty size counts as 0, but one that isn't a number, such as "many", becomes 0.1. The
    // first part "ui/" isn't in the path on the disk, while "v/" is.
    for (auto& row : {Row{"ui/a/b.pakrel", Type::AssetBundle, "a/b.pakrel", 1.5f},
                      Row{"v/t/x.acb", Type::TemporarySound, "v/t/x.acb", 0}, Row{"x.TTF", Type::Font, "x.TTF", 0.1f},
                      Row{"v/vo.acb", Type::Sound, "v/vo.acb", 2}}) {
        auto const handle = manager().GetAssetHandle(row.name);
        ASSERT_TRUE(handle) << row.name;
        EXPECT_EQ(handle->assetType, row.type) << row.name;
        EXPECT_EQ(handle->BuildLocalCachePath(), (folder.path / row.path).string());
        EXPECT_FLOAT_EQ(handle->GetSize(true), row.size);
    }
    EXPECT_EQ(manager().Handles().size(), 4u);
    EXPECT_TRUE(manager().IsTemporaryVoice("x"));
    EXPECT_TRUE(manager().GetAssetHandle("v/vo.acb")->IsSoundVoice());
    EXPECT_EQ(manager().GetTutorialDownloadList(true), Names{"v/vo.acb"});
    // 1.5 + 0 + 2 = 3.5. The font with its 0.1 isn't included.
    EXPECT_FLOAT_EQ(manager().GetNeedDownloadSize(true, false), 3.5f);
    // The hash equals the one in the manifest, so the file counts as stored and its 1.5 is taken
    // off.
    manager().SaveLocalDatahash("ui/a/b.pakrel", "aa");
    EXPECT_FLOAT_EQ(manager().GetNeedDownloadSize(true, false), 2);
    manager().PreDownloadListCoroutine(
        [](Names normal, Names small, float normalSize, float smallSize) {
            // The stored hash "aa" is that of the normal version of ui/a/b.pakrel. It is therefore
            // missing from the normal list, but is still needed in its small version "bb" of size
            // 0.5. The tutorial voice is in neither list.
            EXPECT_EQ(normal, Names{"v/t/x.acb"});
            EXPECT_EQ(small, (Names{"ui/a/b.pakrel", "v/t/x.acb"}));
            EXPECT_FLOAT_EQ(normalSize, 0);
            EXPECT_FLOAT_EQ(smallSize, 0.5f);
        },
        false);
    // The first registration counts, unless its handle allows several.
    auto const other = [&] { return std::make_shared<AssetHandle>(manager(), "x.TTF", "new"); };
    EXPECT_FALSE(manager().RegistHandle("x.TTF", other()));
    manager().GetAssetHandle("x.TTF")->isMultipleHandleIgnorAsset = true;
    EXPECT_TRUE(manager().RegistHandle("x.TTF", other()));
    EXPECT_EQ(manager().GetAssetHandle("x.TTF")->manifestDataHash, "new");
    // The new handle takes the place of the old one and starts without references.
    EXPECT_EQ(manager().GetAssetHandle("x.TTF")->reference, 0);
    // Removes the two handles below "v" along with their files, which leaves the bundle and the
    // font.
    manager().ClearLocalCache("v");
    EXPECT_EQ(manager().Handles().size(), 2u);
}

// The player sees no standstill, even if a disk needs a minute to delete thousands of files.
TEST_F(Registry, DeletedFilesAreGoneAtOnceAndLeaveTheDiskLater) {
    ASSERT_TRUE(game.Until([&] { return !fs::exists(folder.path / "t/left"); })) << "the start deletes what was left";
    for (auto const name : {"v/t", "t/0/a"}) fs::create_directories(folder.path / name);
    std::ofstream(folder.path / "v/vo.acb") << "voice";
    // The folder must be out of sight when this returns, even though its files are deleted in the
    // background.
    manager().ClearLocalCache("v");
    EXPECT_FALSE(fs::exists(folder.path / "v"));
    // The checks below only make sense after the background work has ended, because a folder may
    // still be there until then.
    ASSERT_TRUE(game.Until([] { return !AreFilesBeingDeleted(); }));
    EXPECT_FALSE(fs::exists(folder.path / "t/1"));
    EXPECT_TRUE(fs::exists(folder.path / "t/0")) << "the last run of the program was killed while it deleted this";
    // Deletes before it returns, so the folder can be checked at once.
    DeleteRemainingFiles(folder.path.string() + "/");
    EXPECT_TRUE(fs::is_empty(folder.path / "t"));

    fs::remove(folder.path / "t");
    // A plain file now stands where the folder for deleted files should be. Nothing can be set
    // aside there, but the cleared folder must still be gone when the call returns.
    std::ofstream(folder.path / "t") << "no folder, as on a full disk";
    fs::create_directory(folder.path / "v");
    manager().ClearLocalCache("v");
    EXPECT_FALSE(fs::exists(folder.path / "v"));
}

TEST_F(Registry, SoundsAndFilmsFollowTheLanguageThatIsHeard) {
    struct Row {
        const char *voices, *inVoices;  // inVoices: the list in the voices' language; null: same as the texts' language
        std::string sounds, films;
    };
    // With Japanese voices both film manifests count, with English ones only the English. The
    // sounds come from the list in the voices' language, but if that has no row for them, as in
    // the third case, the first list's "s1" stays.
    for (auto& row : {Row{"Jpn", nullptr, "s1", "jpn eng "},
                      Row{"Eng", "soundmanifest,s2,x,3\ncard_assetmanifest,c2,x,3\n", "s2", "eng "},
                      Row{"Eng", "card_assetmanifest,c2,x,3\n", "s1", "eng "}}) {
        // Drops the handles of the round before. A name that is already registered would keep its
        // old hash.
        manager().ClearAssetCacheAssetBundle();
        CustomPreference::SetSoundLanguage(row.voices);
        manager().ClearManifestOfManifests();
        // The row that leads out of the folder and the one with too few fields are ignored.
        manager().KeepManifestOfManifests(
            "card_assetmanifest,c1,x\nsoundmanifest,s1,x\nmoviemanifest_jpn,m,x\nmoviemanifest_eng,m,x\n../"
            "up,u,x\nshort\n",
            false);
        if (row.inVoices) manager().KeepManifestOfManifests(row.inVoices, true);
        manager().ReadManifest({manager(), AssetManager::manifestOfManifestName, {}, {}, {}, {}, {}, true});
        std::string films;
        for (auto const language : {"jpn", "eng"})
            if (manager().IsEnableAssetName(std::string("moviemanifest_") + language))
                films += std::string(language) + " ";
        EXPECT_EQ(films, row.films);
        EXPECT_EQ(HashOf("soundmanifest"), row.sounds);
        // The second list also has a row for the cards, but that must not replace the texts of the
        // chosen language.
        EXPECT_EQ(HashOf("card_assetmanifest"), "c1");
        // Each language adds four characters to films, such as "eng ", so the length divided by 4
        // is the number of film manifests. The sound and card manifests make the other two: "jpn
        // eng " gives 2 + 8 / 4 = 4.
        EXPECT_EQ(manager().Handles().size(), 2 + films.size() / 4);
    }
}

TEST_F(Registry, ObjectsAreFoundByWholePartsOfTheirPathsFirst) {
    for (auto const path : {"x/bigcard", "x/card", "y/Other"}) {
        std::vector<AssetObject> objects;
        // Objects are listed under their path in lower case with an extension, while the asset
        // itself keeps the path as written. That is why a search can ignore case and still show
        // "y/Other".
        objects.push_back({engine::ToLowerCase(path) + ".any", std::make_unique<engine::TextAsset>(path)});
        // No real bundle is needed, because the objects are handed over directly in the next step.
        manager().SetAssetBundle(path, nullptr, false);
        manager().SetObjectList(path, std::move(objects));
    }
    auto const find = [&](std::string_view name) {
        auto* found = manager().LoadObject<engine::TextAsset>(name);
        return found ? found->path : "";
    };
    // "x/bigcard" was registered first and also ends in "card", but a whole part of the path wins
    // over a partial match.
    EXPECT_EQ(find("Card"), "x/card");
    EXPECT_EQ(find("X/Card"), "x/card");
    EXPECT_EQ(find("igcard"), "x/bigcard");  // a partial match, if there is no better one
    EXPECT_EQ(find("other"), "y/Other");
    // A folder in the name has to match as well. The right file name alone isn't enough.
    EXPECT_EQ(find("z/card"), "");
    manager().UnloadAssetBundle("x/card");
    // With the better match unloaded, the same search falls back on the partial one.
    EXPECT_EQ(find("Card"), "x/bigcard");
}

TEST_F(Registry, TextsOfALoadedFileInOneLanguage) {
    auto file = std::make_unique<engine::TextAsset>("master/etc/old");
    // The key has spaces around it and one value is a number. The look-ups below find the key
    // without spaces and the number as the text "5".
    file->text = R"({"old": {"Eng": {" a ": "A", "n": 5}, "Jpn": {"a": "あ"}}})";
    std::vector<AssetObject> objects;
    objects.push_back({"master/etc/old.any", std::move(file)});
    manager().SetAssetBundle("x", nullptr, false);
    manager().SetObjectList("x", std::move(objects));
    TextMap texts;
    LocalizeJson::LegacyParse(texts, "Eng", "Master/etc/old", true);
    EXPECT_EQ(texts.Get("a"), "A");
    EXPECT_EQ(texts.Get("n"), "5");
    // A language or a file that isn't there throws, and doesn't just leave the texts empty.
    EXPECT_THROW(LocalizeJson::LegacyParse(texts, "Kor", "Master/etc/old"), LocalizeJson::Error);
    EXPECT_THROW(LocalizeJson::LegacyParse(texts, "Eng", "Master/etc/none"), LocalizeJson::Error);
}

TEST_F(Registry, TheGaugeOfABackgroundDownloadGoesOnceThatIsDone) {
    // The total was added up in another order, so its last digits differ.
    auto const size = std::exchange(GameLink::Get().backgroundDownloadSize, [] { return 10.00001f; });
    engine::Ref<engine::GameObject> const gauge = engine::MakeTemplate("UI/layoutParts/BgDownloadInfo");
    gauge->SetActive(true);
    // After 5 of 10.00001 the gauge shows 50.0%, and after 10 it shows 100.0%, as 99.9999 is
    // rounded. The sum never quite reaches the total, so the gauge must allow for a small
    // difference to notice the end and remove itself.
    for (auto const text : {"50.0%", "100.0%"}) {
        manager().AddDownloadCompletedSize(5);
        game.Frames(2);
        EXPECT_EQ(gauge->GetComponentInChildren<engine::Label>()->text, text);
    }
    EXPECT_TRUE(game.Until([&] { return !gauge; }, 10));
    GameLink::Get().backgroundDownloadSize = size;
}

TEST(AssetNames, FollowFromKindAndShortName) {
    // Stands in for the part of the game that knows sleeves and emblems. Only sleeve 2 has a mask,
    // so the table can check both outcomes.
    struct Paths : ICosmeticPaths {
        Sleeve GetSleeve(std::int64_t id) const override { return {id, "sleeve_" + std::to_string(id), id == 2}; }
        std::string GetEmblemPath(std::int64_t id) const override { return "emblem_" + std::to_string(id); }
        std::string GetDegreePath(std::int32_t) const override { return "degree"; }
        std::string GetDegreeMaskPath(std::int32_t) const override { return "mask"; }
    } const paths;
    ICosmeticPaths::Set(&paths);
    using Type = AssetLoadPathType;
    struct Row {
        std::string_view name;
        Type type;
        std::string_view inside, bundle;
    };
    // Each row has the path inside the bundle and the name of the bundle, which is in lower case
    // with a prefix. Numbers of classes get two digits ("3" becomes "03"), words such as "neutral"
    // stay as they are, and an empty name or a sleeve without a mask gives two empty strings.
    for (auto& row :
         {Row{"", Type::Master, "", ""},
          Row{"Card_Master", Type::Master, "Master/Card_Master", "master_card_master.pakrel"},
          Row{"3", Type::ClassCharaBase, "Ui/ClassChar/Textures/Base/class_03_base", "ui_class_03_base.pakrel"},
          Row{"neutral", Type::ClassCharaBase, "Ui/ClassChar/Textures/Base/class_neutral_base",
              "ui_class_neutral_base.pakrel"},
          Row{"123", Type::DeckListTexture, "Ui/TextureAtlas/DeckListTextureAtlas/btn_deck_123",
              "ui_btn_deck_123.pakrel"},
          Row{"1000110101_M", Type::UnitCardMaterial, "Card/Field/Materials/1000110101_M", "card_1000110101_m0.pakrel"},
          Row{"1", Type::SleeveMaterial, "Sleeve/Materials/sleeve_1_M", "card_sleeve_1_m.pakrel"},
          Row{"1", Type::SleeveTextureMask, "", ""},
          Row{"2", Type::SleeveTextureMask, "Sleeve/Masks/sleeve_mask_2", "card_sleeve_mask_2.pakrel"},
          Row{"7", Type::Emblem_M, "Ui/Emblem/M/emblem_7_m", "ui_emblem_7_m.pakrel"},
          Row{"Jpn", Type::Country_S, "Ui/Country/S/country_Jpn_s", "ui_country_jpn_s.pakrel"},
          Row{"x", Type::QuestAtlas, "Ui/TextureAtlas/Quest/Quest", "ui_quest.pakrel"},
          Row{"12", Type::ClassChara3D, "Ui/Class3dChar/Prehab/12/chr12", "ui_chr12.pakrel"}}) {
        EXPECT_EQ(GetAssetTypePath(row.name, row.type, true), row.inside);
        EXPECT_EQ(GetAssetTypePath(row.name, row.type, false), row.bundle);
    }
    // The sizes of emblems have to stay next to each other in this order.
    EXPECT_EQ(int(Type::Emblem_M), int(Type::Emblem_S) + 1);
    // Count is the number of kinds and no kind itself, so it gives an empty name.
    EXPECT_EQ(GetAssetTypePath("x", Type::Count, true), "");
    // The paths are a local object, so the global pointer to them has to go before the test ends.
    ICosmeticPaths::Set(nullptr);
    // Sizes are in megabytes: 0.5 is 0.5 x 1024 = 512.0KB, and 2048 / 1024 is 2.0GB. A half is
    // rounded up, so 1.25 gives 1.3, where printf would round the exact tie to the even digit and
    // give 1.2.
    for (auto [size, text] : std::initializer_list<std::pair<float, const char*>>{
             {0, "0.0KB"}, {0.5f, "512.0KB"}, {1, "1.0MB"}, {1.25f, "1.3MB"}, {1023.9f, "1023.9MB"}, {2048, "2.0GB"}})
        EXPECT_EQ(AssetManager::GetSuffixByDigit(size), text);
}
}  // namespace
}  // namespace quivel
