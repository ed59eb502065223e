// From the title to home on a real sample server, with and without failures.
#include "screens/title/title.h"

#include "battle/view/recorder/replay_files.h"
#include "engine/core/files.h"
#include "framework/assets/resources_manager.h"
#include "framework/device/pella_plugin.h"
#include "game/decks/deck_groups.h"
#include "game/ui/fade_manager.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/user_tasks.h"
#include "net/requests/home/home_tasks.h"
#include "played_game.h"
#include "screens/account/social_service.h"
#include "screens/loading/small_resource_select_dialog.h"
#include "screens/shared/account_transfer_helper.h"
#include "screens/title/resource_downloader.h"
#include "screens/title/title_ui.h"

namespace quivel {
namespace {
// The three scripts differ in what they expect between the title and home: a question about the
// size of the download, the choice of a set of files, or nothing at all. None of them taps away a
// dialog that it doesn't name, so an unexpected one makes the script fail.
constexpr auto firstStart =  // for a player who has already chosen a set of files
    "wait Title\ntap BtnTouchStart\nsee Additional data\ntap button1\nsee Downloading\nwait MyPage\n";
constexpr auto signUp =
    "wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button1\nsee Downloading\nwait MyPage\n";
constexpr auto start = "wait Title\ntap BtnTouchStart\nwait MyPage\n";

// Both statics are made once, at the first call, and in this order, because the preparation plays
// in the folder of the device. Tests that call this share the folder, so what one of them stores
// or damages is there for the next. A test that needs an untouched device makes its own.
const fs::path& Device() {  // one player for several tests, with everything downloaded
    static FullDevice const device;
    // Play() returns an empty text when each step worked, so empty means that the player has
    // reached home.
    static bool const isReady = Played(device.path).Play(FirstWayHome).empty();
    // Checked at each call and not just the first, so each test that relies on a failed
    // preparation reports it.
    EXPECT_TRUE(isReady);
    return device.path;
}
}  // namespace

TEST(Title, ANewPlayerSignsUpAndComesBack) {
    Folder const folder;
    int viewerId = 0;
    {
        // The block ends this game before the second one opens the same folder. What the second
        // one knows of the player then comes from the stored files and the server.
        Played game(folder.path);
        Prefs::SetValue(Prefs::CURRENT_REGION_CODE, "JPN");
        EXPECT_EQ(game.Play(signUp), "");
        EXPECT_EQ(game.Play("see Traveler\nsee 3,000\nsee Battle Points"), "");
        EXPECT_EQ(Prefs::GetValue(Prefs::INSTALL_REGION_CODE), "JPN") << "reported";
        auto const& decks = DeckListUtility::DeckGroupDataBase();
        ASSERT_FALSE(decks.empty());
        // Only decks of class 2 are checked. For any other class the first half of the condition
        // is already true.
        for (auto const& deck : decks[0].DeckDataList)
            EXPECT_TRUE(deck->GetDeckClassID() != 2 || deck->GetDeckSleeveID() == 3000102)
                << "has the sleeve of its class";
        viewerId = Certification::ViewerId();
        EXPECT_NE(viewerId, 0);
        // Set in the sound manager and in the settings. The second game must read the stored value
        // and apply it. 0.25 has an exact float form, so it can be compared with EXPECT_EQ below.
        GameMgr::GetIns()->GetSoundMgr().SetBgmVolume(0.25f);
        Prefs::SetValue(Prefs::BGM_VOLUME, 0.25f);
    }
    Played game(folder.path);
    // button2 declines to quit, so the title stays usable for the next steps. At the end of the
    // test button1 accepts the same question.
    EXPECT_EQ(game.Play("wait Title\nkey back\nsee Do you want to quit\ntap button2\ntap showId\nsee ID: "), "");
    EXPECT_TRUE(GameMgr::GetIns()->GetSoundMgr().IsPlayBGM(BgmType::TITLE));
    EXPECT_EQ(GameMgr::GetIns()->GetSoundMgr().GetBgmVolume(), 0.25f);
    // The script has no step for a download question, so it would get stuck if the files from the
    // first game weren't found.
    EXPECT_EQ(game.Play(start), "") << "without a download";
    EXPECT_EQ(Certification::ViewerId(), viewerId);
    EXPECT_TRUE(game.Until([] { return GameMgr::GetIns()->GetSoundMgr().IsPlayBGM(BgmType::HOME); }, 5));
    EXPECT_EQ(game.Play("tap footer4\npause 1\ntap cards\nwait CardAllList\npause 1\nkey back\nwait MyPage\npause "
                        "1\ntap footer0\npause 1\nkey back\nsee Do you want to quit\ntap button1"),
              "");
    EXPECT_TRUE(game.Until([&] { return game.world.ShouldQuit(); }, 5));
}

TEST(Title, StaysBlackUntilItHasStarted) {
    Played game(Device());
    // Returns as soon as the title's component exists, and the curtain is checked with no pause
    // after it. Waiting for the finished title would miss the moment in question.
    ASSERT_TRUE(game.Until([] { return engine::FindComponent<TitleUI>(); }));
    EXPECT_EQ(engine::FindComponent<FadeManager>()->feadSprite->alpha, 1) << "its buttons are seen before its picture";
}

TEST(Title, IgnoresTheBackKeyOnTheWayHome) {
    Played game(Device());
    ASSERT_EQ(game.Play("wait Title\npause 1\ntap BtnTouchStart\n"), "");
    auto& ui = *UIManager::GetInstance();
    // Catches the short time in which the curtain moves but the loading display isn't open yet.
    // The back key has to arrive just then, and the tap on the footer afterwards shows that home
    // still responds.
    ASSERT_TRUE(game.Until([&] { return ui.isFading() && !ui.isOpenLoading(); }, 10)) << "the curtain must close";
    EXPECT_EQ(game.Play("key back\nwait MyPage\npause 1\ntap footer4"), "");
}

TEST(Title, EachFailureHasItsDialogAndAWayOut) {
    Played game(Device());
    struct {
        // The command for the sample server and its JSON body, a part of the text that the dialog
        // must show, and the steps that lead out of it. "faults" disturbs the transfer itself,
        // while "result" makes the server answer with a given code or data.
        const char *admin, *what, *dialog, *then;
    } const cases[] = {
        {"faults", R"({"match": "load/index", "kind": "status", "status": 503})", "Connection Error",
         "tap button1\nwait MyPage"},
        {"faults", R"({"match": "load/index", "kind": "cut"})", "Connection Error", "tap button1\nwait MyPage"},
        {"faults", R"({"match": "check/game_start", "kind": "status", "status": 500})", "Connection Error",
         "tap button1\nwait MyPage"},
        {"result", R"({"match": "load/index", "code": 101, "data": {"maintenance_end_time": "2030-01-01"}})",
         "Maintenance", "tap button1\nwait Title"},
        {"result", R"({"match": "check/game_start", "code": 101, "data": {"maintenance_end_time": "2030-01-01"}})",
         "Maintenance", "tap button1\nwait Title"},
        {"result", R"({"match": "load/index", "code": 207})", "words that cannot be used",
         "tap button1\npause 1\ntap BtnTouchStart\nwait MyPage"},
        {"result", R"({"match": "load/index", "code": 1, "data": {"account_delete_reservation_status": 1,
                       "account_delete_reservation_cancelable_deadline": "2040-01-01 00:00:00"}})",
         "marked for deletion", "tap button1\nwait MyPage"},
        {"result", R"({"match": "load/index", "code": 201})", "Session Error", "tap button1\nwait Title"},
        {"result", R"({"match": "load/index", "code": 1, "headers": {"required_res_ver": "2"}})", "New Data",
         "tap button1\nwait Title\ntap BtnTouchStart\nwait MyPage"},
        {"result", R"({"match": "card_master", "code": 1, "data": {"card_master": "no cards"}})", "An error occurred",
         "tap button1\nwait Title"},
        {"result", R"({"match": "card_master", "code": 207})", "words that cannot be used",
         "tap button1\npause 1\ntap BtnTouchStart\nwait MyPage"},
        // the dialog's button leads to the title, because home isn't open yet
        {"result", R"({"match": "card_master", "code": 2001})", "under maintenance",
         "tap button1\npause 3\nwait Title\nsee Tap to Start"},
        {"result", R"({"match": "deck/info", "code": 207})", "words that cannot be used",
         "tap button1\npause 3\nwait Title"},
    };
    // Each round starts at the title and must also end there, because all cases share one game.
    // The message c.what tells which case failed.
    for (auto& c : cases) {
        ASSERT_EQ(game.Play("wait Title"), "") << c.what;
        game.Admin(c.admin, c.what);
        EXPECT_EQ(game.Play("tap BtnTouchStart\nsee " + std::string(c.dialog) + "\n" + c.then), "") << c.what;
        // With the stored folder gone, the next start has to request card_master again. The cases
        // that match this request depend on it.
        fs::remove_all(game.folder / "cardmaster");
        // Cases that end at home need a restart to get back to the title. Those that already ended
        // there are left as they are.
        if (IsScreenUp("MyPage")) SoftwareReset::exec();
        // The restart doesn't take effect at once. Without this wait the next round could begin
        // while home is still up.
        ASSERT_TRUE(game.Until([] { return !IsScreenUp("MyPage"); }));
    }
}

TEST(Title, ABrokenDownloadAsksThePlayer) {
    FullDevice const device(true);
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee Use the light set\ntap useSmallResource"), "");
    // Many failures in a row, so that some are left after the player has gone back to the title
    // and started again. The loop below uses them up.
    game.Admin("faults", R"({"match": "dl/Resource", "kind": "status", "status": 500, "times": 40})");
    EXPECT_EQ(game.Play("tap button1\nsee during the download\ntap button2\nwait Title"), "") << "leads to the title";
    // Hits the request before the download. This gives the Connection Error that is seen after the
    // choice is confirmed.
    game.Admin("faults", R"({"match": "download_time/start", "kind": "drop"})");
    EXPECT_EQ(game.Play("tap BtnTouchStart\nsee Additional data\nsee MB, Light"), "") << "shows the player's choice";
    EXPECT_EQ(game.Play("tap button1\nsee Connection Error\ntap button1"), "");
    // Each pass sees the dialog and asks for another try. The loop ends when the dialog no longer
    // appears, because Play() then returns a problem. That last failure is expected, so the number
    // of repeats needn't be known.
    while (game.Play("see during the download\ntap button1").empty()) {}
    EXPECT_EQ(game.Play("wait MyPage"), "") << "repeated until it worked";
}

// A player who declines the new terms stays at the title and is asked again. After agreeing, there is no further
// dialog.
TEST(Title, NewTermsAreAskedAbout) {
    Played game(Device());
    game.Admin("documents", R"({"tos": 2, "policy": 2})");
    // This fault and the next are each met once, and the attempt after it succeeds.
    game.Admin("faults", R"({"match": "information/tos", "kind": "status", "status": 500})");
    game.Admin("faults", R"({"match": "accept_agreement", "kind": "status", "status": 500})");
    // One attempt to start that ends at the question about the terms. The script below uses it
    // three times, once for each way to answer.
    std::string const tap = "tap BtnTouchStart\n", terms = tap + "see New Terms of Service\npause 1\n";
    // The first tap meets the failed page and returns to the title. The next attempts decline with
    // button2, decline with the back key, and agree. Agreeing meets the second fault, is repeated
    // from the error dialog, and only then does the privacy policy follow.
    EXPECT_EQ(
        game.Play("wait Title\n" + tap + "see could not be opened\npause 0.5\ntap button1\npause 1\n" + terms +
                  "tap button2\npause 1\n" + terms + "key back\npause 1\n" + terms +
                  "tap button1\nsee Connection Error\npause 0.5\ntap button1\nsee New Privacy Policy\npause 1\ntap "
                  "button1\nwait MyPage\n"),
        "");
    // The same player starts again with a script that has no step for a dialog, so a second
    // question about the terms would fail it.
    SoftwareReset::exec();
    EXPECT_EQ(game.Play("pause 3\n" + std::string(start)), "");
    game.Admin("documents", R"({"tos": 1, "policy": 1})");
}

// The permission is given in the system's settings, where the player can also decline it.
TEST(Title, RemindersAtTheMinuteNeedAPermission) {
    Played game(Device());
    // Looked up at each use and not kept, because the restarts below can replace the component.
    auto const service = [] { return engine::FindComponent<PellaPlugin>(); };
    auto const begin = [&](const char* then) {
        EXPECT_EQ(game.Play("pause 1\nwait Title\n"), "");
        // Set after the title is up and before the tap, and again in each begin(), since a restart
        // can bring a new component with its own value.
        service()->canScheduleExactAlarms = false;
        EXPECT_EQ(game.Play("tap BtnTouchStart\n" + std::string(then)), "");
    };
    begin("see To get reminders\npause 0.5\ntap button1\npause 1\n");
    EXPECT_EQ(service()->settingsOpened, 1);
    // Stands for the return from the system's settings. The game checks the permission at this
    // moment: the first time it's still missing and the question comes back, the second time it's
    // there and the way home continues.
    game.world.Focus(true);
    EXPECT_EQ(game.Play("pause 1\nsee To get reminders\n"), "") << "the player has come back without the permission";
    service()->canScheduleExactAlarms = true;
    game.world.Focus(true);
    EXPECT_EQ(game.Play("wait MyPage\n"), "");
    SoftwareReset::exec();
    // The back key only leaves the question, so the next tap asks again. button2 is a real
    // refusal: it leads home and is stored, as the next check shows.
    begin(
        "see To get reminders\npause 0.5\nkey back\npause 1\ntap BtnTouchStart\nsee To get reminders\npause 0.5\ntap "
        "button2\nwait MyPage\n");
    EXPECT_FALSE(Prefs::GetBool(Prefs::ANDROID_ALARM_REMINDER_ENABLE));
    SoftwareReset::exec();
    begin("wait MyPage\n");  // doesn't ask again, because the player doesn't want reminders
}

// The server never responds to a request.
TEST(Title, AStalledRequestTimesOut) {
    Played game(Device());
    EXPECT_EQ(game.Play("wait Title"), "");
    game.Admin("faults", R"({"match": "load/index", "kind": "stall"})");
    EXPECT_EQ(game.Play("tap BtnTouchStart"), "");
    // Waits until the first check is done and a request is running, so that the clock is moved
    // during the stalled request and not before it.
    ASSERT_TRUE(game.Until([] { return NetworkManager::isConnect() && Certification::IsDoneGameStartCheck(); }));
    // The condition is never true, so this just lets the game run for the given time. The result
    // is ignored for that reason.
    game.Until([] { return false; }, 0.5);
    // Skips the wait for the timeout. The uptime is read once, when the lambda is made, so the
    // clock stands still afterwards: if it was 10, each call returns 41.
    TimeUtil::SetUptime([before = TimeUtil::Uptime()] { return before + 31; });
    EXPECT_EQ(game.Play("see Timed Out"), "");
    // Must come before the request is repeated, because the clock set above doesn't advance.
    TimeUtil::SetUptime(nullptr);
    EXPECT_EQ(game.Play("tap button1\nwait MyPage"), "");
}

TEST(Title, TheMenuClearsWhatIsStored) {
    Played game(Device());
    EXPECT_EQ(
        game.Play("wait Title\ntap ButtonMenu\npause 0.5\ntap BtnNewInfo\nsee Welcome\npause 0.5\nkey back\npause "
                  "1\nkey back\npause 1\n"),
        "");
    auto const replay = fs::path(battle::ReplayFolder()) / "1";
    // An empty folder is enough, since the test only looks at whether it survives.
    fs::create_directories(replay);
    EXPECT_EQ(game.Play("wait Title\ntap ButtonMenu\ntap BtnCacheClear\nsee replays on this device will be lost\ntap "
                        "button1\nsee has been deleted\ntap button1"),
              "");
    EXPECT_FALSE(fs::exists(replay));
    // This script expects the question and the download, so it fails if the files were still
    // there.
    EXPECT_EQ(game.Play(firstStart), "") << "everything is downloaded again";
    // After a stored file was unreadable, the game repairs itself and continues.
    fs::create_directories(replay);
    // Stands for what the game stores after an unreadable file. The script after the restart taps
    // nothing, so the download must begin without a question.
    Prefs::SetBool(Prefs::AUTO_CACHE_CLEAR_FLAG, true);
    SoftwareReset::exec();
    EXPECT_EQ(game.Play("see Downloading\nwait MyPage"), "");
    EXPECT_TRUE(fs::exists(replay)) << "replays are kept, because no dialog has announced their deletion";
}

TEST(Title, ADamagedTableThatCannotBeFetchedAtOnceIsTold) {
    auto const tables = Device() / "a";
    // Two kinds of damage: first a readable table with the content of another one, then a file
    // that isn't a table at all. The first can't be noticed by whether the file opens.
    for (bool const isWhole : {true, false}) {
        ASSERT_TRUE(
            engine::ReplaceFile(tables / "master_color_code.pakrel",
                                isWhole ? engine::ReadFile(tables / "master_rank_data.pakrel").value() : "no table"));
        // Made after the file was replaced, so that the game meets the damage from its start.
        Played game(Device());
        // Fails one download, so the first start ends with the dialog. The second start fetches
        // the table and reaches home, which also repairs the shared device for the next round and
        // for other tests.
        game.Admin("faults", R"({"match": "dl/Resource", "kind": "status", "status": 500})");
        EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee Some data could not be read\ntap button1"), "")
            << isWhole;
        EXPECT_EQ(game.Play("pause 3\nwait Title\ntap BtnTouchStart\nwait MyPage"), "")
            << "such a small download needs no question, " << isWhole;
    }
}

// The server has lost its data, or it's another server.
TEST(Title, APlayerWhomTheServerDoesNotKnowCanBeginAnew) {
    Played game(Device());
    // Any number will do that differs from the player's own and that the server doesn't know.
    int const stranger = Certification::ViewerId() + 1;
    Certification::SetViewerId(stranger);
    std::string const unknown = "see can't find this device's player\n";
    // button1 tries again and gets the same answer. button2 offers a new beginning but warns
    // first, and declining the warning returns to the first question.
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\n" + unknown + "tap button1\npause 1\n" + unknown +
                        "tap button2\nsee can't return to your old player\ntap button2\npause 1\n" + unknown),
              "");
    // Nothing may be given up before the warning is accepted. The old number must still be there
    // to return to.
    EXPECT_EQ(Certification::ViewerId(), stranger);
    EXPECT_EQ(game.Play("tap button2\nsee can't return to your old player\ntap button1\npause 3\nwait Title\ntap "
                        "BtnTouchStart\nsee Use the light set\ntap button1\nwait MyPage"),
              "");
    // The device in the shared folder now belongs to a new player, which later tests then use.
    EXPECT_NE(Certification::ViewerId(), stranger);
}

// Otherwise the account would be lost when the program ends, with all progress and purchases.
TEST(Title, NoAccountIsMadeOnAFullDisk) {
    // A device of its own, because the blocked settings would disturb other tests.
    FullDevice const device;
    // a folder with this name blocks each write of the settings, like a full disk
    fs::create_directories(device.path / "settings.json.new");
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee Not Enough Storage\npause 1\n"), "");
    // 0 means that no player has been created.
    EXPECT_EQ(Certification::ViewerId(), 0);
    fs::remove(device.path / "settings.json.new");
    EXPECT_EQ(game.Play("tap button1\npause 2\n" + std::string(FirstWayHome)), "");
    // Reads the file itself. The number in memory would be right even if it had never been
    // written.
    EXPECT_EQ(engine::SettingsStore((device.path / "settings.json").string()).GetInt("VIEWER_ID"),
              Certification::ViewerId());
}

TEST(Title, ADeletedPlayerBeginsAnew) {
    Folder const folder;
    Played game(folder.path);
    // Creates the account but declines the download with button2, which is all that the deletion
    // needs.
    std::string const signUpOnly = "wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button2\n",
                      remove =
                          "tap ButtonMenu\ntap deleteUserDataButton\nsee from this device\ntap button1\nsee cannot "
                          "be restored\ntap button1\n";
    EXPECT_EQ(game.Play(signUpOnly + remove + "see Your player data has been deleted\ntap button1"), "");
    EXPECT_EQ(Certification::ViewerId(), 0);
    // The server has deleted the account, but its response is lost.
    EXPECT_EQ(game.Play("pause 3\n" + signUpOnly), "");
    int const former = Certification::ViewerId();
    // The server deletes the account, but the device doesn't learn of it and keeps the number. The
    // next start is told that the player no longer exists, and then signs up again.
    game.Admin("faults", R"({"match": "delete_user_data", "kind": "cut"})");
    EXPECT_EQ(game.Play(remove +
                        "see Connection Error\ntap button2\npause 3\nwait Title\ntap BtnTouchStart\nsee no "
                        "longer exists\ntap button1\npause 3\n" +
                        signUpOnly),
              "");
    EXPECT_NE(Certification::ViewerId(), 0);
    // Both checks are needed: 0 would also differ from the former number.
    EXPECT_NE(Certification::ViewerId(), former);
}

// Goes to the lessons with only the files that they need. A new player is asked once, and gets the rest in the
// background. A player who has begun earlier can postpone the rest.
static std::string BeginInTutorial(Played& game, bool isNew) {
    // Declining the download comes after the sign-up, so the player's number is known for the next
    // command.
    auto const problem = game.Play("wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button2");
    game.Admin("tutorial", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) +
                               ", \"step\": " + std::to_string(UserTutorial::TUTORIAL_STEP1) + "}");
    // A stored choice marks a player who has begun earlier. It has to be set before the restart,
    // since the next start decides by it which questions to ask.
    if (!isNew) SmallResourceSelectDialog::DecideResourceType(false);
    SoftwareReset::exec();
    std::string const answers = isNew ? "see Use the light set\ntap button1\n"
                                      : "see needed to begin\ntap button1\nsee while you play\ntap button2\n";
    // Joins the problems of both scripts, so the result is empty only if both worked.
    return problem + game.Play("pause 3\nwait Title\ntap BtnTouchStart\n" + answers + "wait AreaSelect");
}

// The tutorial doesn't need all files. The others are downloaded in the background, and pause during films.
TEST(Title, APlayerInTheTutorialDownloadsInTheBackground) {
    FullDevice const device(true);
    Played game(device.path);
    // The request before the second download fails. It's repeated without a dialog.
    game.Admin("faults", R"({"match": "download_time/start", "kind": "status", "status": 500, "after": 1})");
    EXPECT_EQ(BeginInTutorial(game, true), "");
    // Slows down 20 transfers by 0.2 seconds each, so the download lasts long enough to be caught
    // while it runs.
    game.Admin("faults", R"({"match": "dl/Resource", "kind": "slow", "seconds": 0.2, "times": 20})");
    using enum ResourcesManager::BackgroundDownloadState;
    auto& resources = *Toolbox::ResourcesManager;
    // The state alone could be seen before anything has arrived, so some bytes are required too.
    auto const isLoading = [&] {
        return resources.BgDownloadState == Download && resources.GetDownloadCompletedSize() > 0;
    };
    ASSERT_TRUE(game.Until(isLoading, 20));
    resources.RequestDownloadStopForMovie();
    // The state is also None during the pause, so it can't tell a pause from the end. The size
    // that is checked last shows that nothing is left.
    ASSERT_TRUE(game.Until([&] { return resources.BgDownloadState == None; }, 10));
    // The test makes no call to resume. The download must go on by itself.
    ASSERT_TRUE(game.Until(isLoading, 10)) << "continues after the film";
    ASSERT_TRUE(game.Until([&] { return resources.BgDownloadState == None; }, 60));
    EXPECT_EQ(Toolbox::AssetManager->GetNeedDownloadSize(true, false), 0);
}

TEST(Title, TheRestIsDownloadedAtTheTutorialsEnd) {
    FullDevice const device(true);
    Played game(device.path);
    EXPECT_EQ(BeginInTutorial(game, false), "");
    // Makes sure that there is something left to download. Otherwise the rest of the test would
    // prove nothing.
    EXPECT_GT(Toolbox::AssetManager->GetNeedDownloadSize(true, false), 0);
    UIManager::GetInstance()->CreatFadeClose();  // the dialog must appear above the closed curtain
    EXPECT_EQ(game.Play("pause 1"), "");
    // Has to live until the download is over. The callback below refers to this variable, so it
    // must not leave scope earlier.
    auto const rest = std::make_unique<ResourceDownloader>(*UIManager::GetInstance());
    // The list must be complete before the download starts, so the second call is made from the
    // callback of the first. The view given there is the one that opens at the end.
    rest->CalculatePredownloadList([&](auto&, auto&) { rest->DownloadAssetList(ViewScene::CardAllList); });
    EXPECT_EQ(game.Play("see Additional data\ntap button1\nsee Downloading\nwait CardAllList"), "");
    EXPECT_EQ(Toolbox::AssetManager->GetNeedDownloadSize(true, false), 0);
}

TEST(Title, APlayerWithoutALinkedAccountIsAskedToLinkIt) {
    using Helper = AccountTransferHelper;
    std::vector<Helper::DisplayType> opened;
    // Makes the account service available without a real one. SignIn never calls Done, so no
    // sign-in ever completes.
    struct Service : SocialService {
        void SignIn(OndriNetworkDefine::ACCOUNT_TYPE, Done) override {}
        void SignOut(OndriNetworkDefine::ACCOUNT_TYPE) override {}
    };
    SocialService::Now = std::make_shared<Service>();
    Played game(Device());
    // The function is shared by the whole program, so the usual one is kept and put back at the
    // end. The replacement refers to the local list and must not outlive this test.
    auto const usual = Helper::CreateAccountTransferDialog;
    // Only notes which kind of dialog was asked for and opens none, so the script can go on at the
    // title.
    Helper::CreateAccountTransferDialog = [&](auto type, auto, auto) {
        opened.push_back(type);
        return nullptr;
    };
    // The empty transition_account_data is what makes the player count as not linked. The answer
    // must hold for each start in this test, and "calm" ends it.
    game.Admin("result", R"({"match": "check/game_start", "code": 1, "times": "always", "data": {
        "tos_state": 0, "policy_state": 0, "kor_authority_state": 0, "tos_id": 1, "policy_id": 1, "kor_authority_id": 1,
        "now_tutorial_step": 100, "transition_account_data": []}})");
    EXPECT_EQ(game.Play("wait Title\ntap ButtonTransfer\nsee Move data from another device\ntap button1\npause 1\ntap "
                        "BtnTouchStart\nsee keep playing on another device\ntap button1\npause 1"),
              "");
    // The first comes from the transfer button, the second from the question after the tap to
    // start.
    EXPECT_EQ(opened, (std::vector{Helper::DisplayType::TITLE, Helper::DisplayType::ACCOUNT_LINK}));
    EXPECT_EQ(game.Play("tap BtnTouchStart\nsee keep playing on another device\ntap button2\nwait MyPage"), "");
    Helper::CreateAccountTransferDialog = usual;
    SocialService::Now = nullptr;
    game.Admin("calm", "{}");
}

TEST(Title, APlayerWithoutANameIsAskedForOne) {
    Played game(Device());
    EXPECT_EQ(game.Play(start), "");
    // Takes the name away on the server only. The restart makes the game load the player again and
    // notice it.
    game.Admin("tutorial",
               R"({"step": 100, "name": "", "viewer_id": )" + std::to_string(Certification::ViewerId()) + "}");
    SoftwareReset::exec();
    EXPECT_EQ(
        game.Play(
            "wait Title\ntap BtnTouchStart\nsee Enter Your Name\ntap button1\nsee Please enter a name\ntap button1\n"
            "see Up to 12 characters\ntap input"),
        "");
    // 23 characters, of which the field must keep the first 12: "Maelin-of-th". The same short
    // name is then expected in the dialogs and at home.
    engine::Input::Get().Write("Maelin-of-the-Long-Road");
    EXPECT_EQ(game.Play("see Maelin-of-th\ntap button1\nsee Welcome, Maelin-of-th.\ntap button1\nwait "
                        "MyPage\nsee Maelin-of-th"),
              "");
}

TEST(Title, GoesOnWhenTheServerIsBack) {
    FullDevice const device(true);
    // Keeps the server's data in the device's folder, so a server started later still knows what
    // an earlier one stored.
    auto const serve = [&](int port) {
        return SampleServer::Start(SOURCE_DIR "/server/main.mjs", SOURCE_DIR "/build/content",
                                   (device.path / "server").string(), port);
    };
    // Port 0 lets the system choose a free one.
    auto server = serve(0);
    ASSERT_TRUE(server);
    std::string const address = server->Address();
    // Takes what follows the last colon, since the address can contain others. For an address that
    // ends in ":40123" the port is 40123.
    int const port = std::stoi(address.substr(address.rfind(':') + 1));
    Played game(device.path, address);
    EXPECT_EQ(game.Play("wait Title"), "");
    // Stops the server while the game is at the title.
    server = nullptr;
    EXPECT_EQ(game.Play("tap BtnTouchStart\nsee Connection Error\ntap button1\npause 1\nsee Connection Error"), "");
    // The same port is needed, because the running game keeps the address that it was given.
    server = serve(port);
    ASSERT_TRUE(server);
    EXPECT_EQ(game.Play("tap button1\nsee Use the light set\ntap button1\nsee Downloading"), "");
    // Two restarts in a row. Operations that were running end with the old screens.
    for (int i = 0; i < 2; ++i) {
        // A reference that becomes empty when the object is destroyed. Waiting for that makes sure
        // that the title seen next belongs to the new screens, because the old title is still up
        // when the restart is requested.
        engine::Ref<UIManager> const old = UIManager::GetInstance();
        SoftwareReset::exec();
        ASSERT_TRUE(game.Until([&] { return !old; }));
        EXPECT_EQ(game.Play("wait Title"), "");
    }
    // The set of files was chosen before the restarts, so only the question about the size is
    // left. The whole way home must still work after the interrupted download.
    EXPECT_EQ(game.Play(firstStart), "");
}
}  // namespace quivel
