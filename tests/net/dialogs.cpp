// What the player sees when a request to a real sample server fails. Each problem has its own dialog, and each dialog
// has a way on.
#include "engine/assets/loader.h"
#include "engine/device/fake_device.h"
#include "engine/ui/events.h"
#include "engine/ui/layout.h"
#include "framework/booted_game.h"
#include "framework/util/local_log.h"
#include "framework/util/time_util.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/dialog_base.h"
#include "game/game_components.h"
#include "game/game_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/account/certification.h"
#include "net/ask_server.h"
#include "net/engine/network_manager.h"
#include "net/game_network.h"
#include "net/network_dialogs.h"
#include "net/requests/account/user_tasks.h"

using namespace quivel;

namespace {
// A whole game with a fake device, started from its first scene. Much of what it sets up is
// static, so only one may exist at a time, and the destructor takes the static parts back.
struct Player : Game {
    explicit Player(const fs::path& folder) : Game(folder) {
        auto fake = std::make_unique<engine::FakeDevice>();
        // The device moves into the static slot below. This plain pointer lets tests look at it
        // and is valid until the destructor clears the slot.
        device = fake.get();
        engine::Device::Set(std::move(fake));
        engine::ConnectTemplatesToAssets();
        engine::AddUiComponents();
        AddGameComponents();
        // Account fields are static and could still hold those of an earlier player. The
        // destructor clears them again for the next one.
        Certification::InitializeFileds();
        // Network and UI events join the world before the scene loads, so they are there from its
        // first frame.
        network.Install(world);
        engine::UiEvents::Get().Install(world);
        EXPECT_TRUE(world.LoadScene("_Boot"));
    }
    ~Player() override {
        engine::Device::Set(nullptr);
        NetworkManager::SetUI(nullptr);
        // A test that stops early may leave a changed clock behind, so the real one is restored
        // here too.
        TimeUtil::SetUptime(nullptr);
        Certification::InitializeFileds();
    }
    // Called at the start and after each return to the title.
    bool SignIn() {
        // BootNetwork is null for a while during a restart, so it has to be awaited before it is
        // used.
        if (!Until([] { return Toolbox::BootNetwork && CustomPreference::isPreferenceComplete; })) return false;
        Toolbox::BootNetwork->SetupNetwork();
        // The game may replace its objects while it starts, so each pointer is checked anew in
        // every round. The wait also lasts until no request is running, or the next one could get
        // mixed up with those of the start.
        return Until([] {
            return Toolbox::BootNetwork && Toolbox::BootNetwork->IsDoneGameStartCheck && GameMgr::GetIns() &&
                   GameMgr::GetIns()->IsReady() && !NetworkManager::isConnect();
        });
    }
    void Send() {
        // The task is kept as a member so that a test can look at its result after a retry.
        task = NameUpdateTask("Maelin");
        Toolbox::NetworkManager->StartRoutine(NetworkManager::Connect(task));
    }
    bool IsShown(const std::string& text) {
        auto const isShown = [&] {
            auto* const dialog = UIManager::GetInstance()->NowOpenDialog();
            // The beginning of the text is enough, as more may follow it. A dialog counts as shown
            // only once it has fully faded in.
            return dialog && dialog->DetailMsg->text.starts_with(text) && dialog->PanelAlpha() == 1;
        };
        return Until(isShown, 20);
    }
    // Needs an open dialog. Any number other than 1 presses the second button.
    void Press(int button) {
        auto* const dialog = UIManager::GetInstance()->NowOpenDialog();
        ASSERT_TRUE(
            engine::UiEvents::Get().Click(*(button == 1 ? dialog->Btn1GameObject() : dialog->Btn2GameObject())));
    }
    engine::FakeDevice* device;
    GameNetwork network;
    std::shared_ptr<NetworkTask> task;
};
}  // namespace

TEST(RequestDialogs, EachFailureHasItsDialogAndAWayOn) {
    Folder const folder;
    Player player(folder.path);
    ASSERT_TRUE(player.SignIn());
    // Sets the time zone to nine hours east of UTC, where POSIX writes the sign the other way
    // round. The end of maintenance at 18:30 on January 31 then shows as 3:30 on February 1. The
    // destructor restores the default even if an assertion leaves the test early.
    struct Tokyo {
        Tokyo() { setenv("TZ", "JST-9", 1), tzset(); }
        ~Tokyo() { unsetenv("TZ"), tzset(); }
    } const clock;
    // Where the button leads: the request succeeds on a retry, the game restarts at the title, the
    // home screen opens, or the dialog merely closes.
    enum class To { Success, Title, Home, Away };
    struct {
        // The value is what the dialog fills into its text, such as a code or a time. An end time
        // that can't be read appears as it was sent.
        const char *path, *trouble, *text, *value;
        int button;
        To to;
    } const cases[] = {
        {"faults", R"({"match": "update_name", "kind": "status", "status": 503})", "Error_COMMUNICATION", "", 1,
         To::Success},
        {"faults", R"({"match": "update_name", "kind": "cut"})", "Error_COMMUNICATION", "", 2, To::Title},
        {"faults", R"({"match": "update_name", "kind": "stall"})", "Error_TIMEOUT", "", 1, To::Success},
        {"result", R"({"match": "update_name", "code": 207})", "Error_0207", "", 1, To::Away},
        {"result", R"({"match": "update_name", "code": 101, "data": {"maintenance_end_time": "2030-01-31 18:30:00"}})",
         "Error_0101", "2030年2月1日 3:30", 1, To::Title},
        {"result", R"({"match": "update_name", "code": 101})", "Error_URGENCY_MAINTENANCE", "", 1, To::Title},
        {"result", R"({"match": "update_name", "code": 201})", "Error_0201", "", 1, To::Title},
        {"result", R"({"match": "update_name", "code": 203})", "Error_0203", "203", 1, To::Title},
        {"result", R"({"match": "update_name", "code": 204, "headers": {"store_url": "https://store.example/app"}})",
         "System_0015", "", 1, To::Title},
        {"result", R"({"match": "update_name", "code": 217, "data": {"account_block_end_time": "soon"}})", "Error_0217",
         "soon", 1, To::Title},
        {"result", R"({"match": "update_name", "code": 2012})", "Error_MAINTENANCE", "", 1, To::Home},
        {"result", R"({"match": "update_name", "code": 4711})", "Error_DEFAULT", "4711", 1, To::Title},
        {"resource_version", R"({"version": "2"})", "Error_RES_VERSION_UP", "", 1, To::Title},
    };
    for (auto& c : cases) {
        SCOPED_TRACE(c.trouble);
        // this player doesn't have the files for the home screen
        UIManager::GetInstance()->SetIsAssetErrorDialogUse(false);
        player.Admin(c.path, c.trouble);
        player.Send();
        // Instead of waiting for the real limit, the test moves the clock 31 seconds ahead once
        // the request is under way. The clock then stands still, because the lambda returns a
        // value computed once.
        if (std::string_view(c.text) == "Error_TIMEOUT") {
            player.Frames(5);
            std::this_thread::sleep_for(std::chrono::milliseconds(500));  // gives the request time to reach the server
            TimeUtil::SetUptime([now = TimeUtil::Uptime() + 31] { return now; });
        }
        ASSERT_TRUE(player.IsShown(SystemText::Current().Get(c.text, {c.value})));
        // The real clock must be back before the button is pressed, so that a retry is timed
        // normally.
        TimeUtil::SetUptime(nullptr);
        // The dialog that leads to the store isn't counted among the error dialogs.
        EXPECT_EQ(NetworkUI::GetInstance().IsOpenErrorDialog(), std::string_view(c.text) != "System_0015");
        // This reference turns false when its object is destroyed, which proves the restart. It
        // must be taken before the press, as the new game has a BootNetwork of its own.
        auto const former = Toolbox::BootNetwork;
        player.Press(c.button);
        if (c.to == To::Success) {
            EXPECT_TRUE(player.Until([&] { return player.task->IsResultSuccess(); }));
        } else if (c.to == To::Title) {
            ASSERT_TRUE(player.Until([&] { return !former; })) << "the game must restart";
            // The restart ends the session, so the next case needs a new sign-in.
            ASSERT_TRUE(player.SignIn());
        } else if (c.to == To::Home) {
            auto& ui = *UIManager::GetInstance();
            EXPECT_TRUE(player.Until([&] { return ui.IsCurrentScene(ViewScene::MyPage) && !ui.IsLocked(); }));
        }
        EXPECT_TRUE(player.Until([&] { return !UIManager::GetInstance()->NowOpenDialog(); }));
        EXPECT_FALSE(NetworkUI::GetInstance().IsOpenErrorDialog());
    }
    // The last case raised the version on the server, so the old one is put back.
    player.Admin("resource_version", R"({"version": "1"})");
    // Exactly one page was opened over all cases, by the answer that carries a store_url.
    EXPECT_EQ(player.device->opened, std::vector<std::string>{"https://store.example/app"});
}

// The caller gets exactly one result: when the request succeeds, or when its last dialog is closed without a retry.
TEST(RequestDialogs, GiveTheCallerOneResult) {
    Folder const folder;
    Player player(folder.path);
    ASSERT_TRUE(player.SignIn());
    std::string told;
    auto const ask = [&](int failures) {
        told.clear();
        // The server fails this many times and then answers normally.
        player.Admin("faults", R"({"match": "update_name", "kind": "status", "status": 503, "times": )" +
                                   std::to_string(failures) + "}");
        // The callbacks append to the text, so a second result would show up as a longer string.
        AskServer(
            NameUpdateTask("Maelin"), [&] { told += "done"; }, [&] { told += "given up"; });
        for (int i = 0; i < failures; ++i) {
            ASSERT_TRUE(player.IsShown(std::string(SystemText::Current().Get("Error_COMMUNICATION"))));
            // Leaves time for a result that comes too early.
            player.Frames(60);
            EXPECT_EQ(told, "") << "the player can still retry";
            // The next failure opens a dialog of its own, so the wait below must watch this very
            // one and not whether some dialog is open.
            engine::Ref<DialogBase> const dialog = UIManager::GetInstance()->NowOpenDialog();
            // The first two dialogs are answered with a retry and the third is closed. With two
            // failures the third request succeeds, while with three the caller hears that it was
            // given up.
            if (i < 2)
                player.Press(1);
            else
                dialog->Close();
            ASSERT_TRUE(player.Until([&] { return !dialog; }));
        }
        EXPECT_TRUE(player.Until([&] { return !told.empty(); }));
        // Sixty more frames would reveal a second result.
        player.Frames(60);
    };
    ask(2);
    EXPECT_EQ(told, "done");
    ask(3);
    EXPECT_EQ(told, "given up");
}

// Asking for support opens its page, whether or not the log could be sent to the server.
TEST(RequestDialogs, SupportGetsTheLog) {
    Folder const folder;
    Player player(folder.path);
    ASSERT_TRUE(player.SignIn());
    // Looks for the line in the stored log, which shows whether the log was cleared.
    auto const isKept = [] {
        return LocalLog::Read(LocalLog::TRACE_ALL_LOG).inquiry.find("the lamp went out") != std::string::npos;
    };
    EXPECT_FALSE(isKept());
    LocalLog::AccumulateTraceInquiryLog("the lamp went out");
    // The failing attempt comes first because it keeps the log. The second attempt then sends the
    // same line, and only this success removes it.
    for (bool const fails : {true, false}) {
        if (fails) player.Admin("faults", R"({"match": "add_all_client_log", "kind": "status", "status": 503})");
        bool isOver = false;
        DialogActions::Get().sendLog([&] { isOver = true; });
        // The callback has to come in both cases, or the player would wait for a page that doesn't
        // open.
        EXPECT_TRUE(player.Until([&] { return isOver; }));
        EXPECT_EQ(isKept(), fails);
        EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog());
    }
}

// An interrupted download asks before it continues, and no other dialog opens meanwhile.
TEST(RequestDialogs, AnInterruptedDownloadAsks) {
    Folder const folder;
    Player player(folder.path);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Until([&] { return player.world.ActiveScene() == "Title"; })) << "all files must be there";
    std::string const file = "master_rank_data.pakrel";
    // Both the recorded hash and the file on disk must go, so that the game has no reason to think
    // it still has the file.
    Toolbox::AssetManager->DeleteLocalDatahash(file);  // forces the file to be downloaded again
    for (auto& entry : fs::recursive_directory_iterator(folder.path))
        if (entry.path().filename() == file) fs::remove(entry.path());
    // The download fails on the server's side, which leads to the question whether to continue.
    player.Admin("faults", R"({"match": "dl/Resource", "kind": "status", "status": 500})");
    bool isDone = false;
    std::function<void()> const done = [&] { isDone = true; };
    Toolbox::BootSystem->StartRoutine(Toolbox::ResourcesManager->DownloadAssetGroup({file}, done));
    ASSERT_TRUE(player.IsShown(std::string(SystemText::Current().Get("System_0005"))));
    // While the question is open, a request for another dialog gives null.
    EXPECT_FALSE(UIManager::GetInstance()->CreateConfirmationDialog("Hello"));
    // A failed attempt must not be reported as finished while the player hasn't answered.
    EXPECT_FALSE(isDone);
    player.Press(1);
    EXPECT_TRUE(player.Until([&] { return isDone; }));
    // With the question answered, dialogs can open again.
    EXPECT_TRUE(UIManager::GetInstance()->CreateConfirmationDialog("Hello"));
}
