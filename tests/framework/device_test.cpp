// Properties of the device, and what reaches the game from outside: pages and push messages.
#include "booted_game.h"
#include "engine/core/files.h"
#include "engine/device/fake_device.h"
#include "engine/render/camera.h"
#include "framework/boot/quality_manager.h"
#include "framework/device/adjust_manager.h"
#include "framework/device/device_manager.h"
#include "framework/device/pella_impl.h"
#include "framework/device/pella_plugin.h"
#include "framework/device/web_view_manager.h"
#include "framework/game_link.h"
#include "framework/util/local_log.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
namespace {
struct Devices : testing::Test {
    Devices() {
        auto made = std::make_unique<engine::FakeDevice>();
        device = made.get();
        engine::Device::Set(std::move(made));
    }
    ~Devices() override {
        GameLink::Get() = {};
        engine::Device::Set(nullptr);
    }
    engine::FakeDevice* device;
    Folder folder;
};

TEST_F(Devices, AreDescribedToServers) {
    Game game(folder.path, "http://127.0.0.1:9/");
    ASSERT_TRUE(game.StartManagers());
    auto& manager = *Toolbox::DeviceManager;
    EXPECT_EQ(manager.GetAppVersionName(), "1.0.0");  // comes from the file beside the program
    device->version = "1.2.0";
    manager.SetVersionName();
    EXPECT_EQ(manager.GetAppVersionName(), "1.2.0");  // the installed program's version has priority
    EXPECT_EQ(manager.GetDeviceUniqueIdentifier(), Utility::CreateHash("device-id"));
    device->id.clear();
    EXPECT_EQ(manager.GetDeviceUniqueIdentifier(), "");
    EXPECT_EQ(manager.GetIpAddress(), "192.0.2.7");
    device->addresses.clear();
    EXPECT_EQ(manager.GetIpAddress(), "192.0.2.7");
    manager.ClearIpAddress();
    EXPECT_EQ(manager.GetIpAddress(), "");
    EXPECT_EQ(manager.GetGraphicsDeviceName(true), "[ETC2=0][ASTC=0]");
}

TEST_F(Devices, AreJudgedByTheirGraphicsAndMemory) {
    using Level = GPUQualityLevel;
    for (auto [name, level] : std::initializer_list<std::pair<const char*, Level>>{{"Adreno (TM) 540", Level::Level_4},
                                                                                   {"Adreno (TM) 305", Level::Level_3},
                                                                                   {"Adreno 220", Level::Level_1},
                                                                                   {"Mali-T628", Level::Level_3},
                                                                                   {"Mali-400 MP", Level::Level_2},
                                                                                   {"NVIDIA Tegra 3", Level::Level_2},
                                                                                   {"NVIDIA GeForce", Level::Level_4},
                                                                                   {"PowerVR Rogue", Level::Level_1},
                                                                                   {"llvmpipe", Level::Level_4}})
        EXPECT_EQ(QualityManager::JudgeGraphics(name), level) << name;
    EXPECT_EQ(QualityManager::GetAssetQualityLevel(), AssetQualityLevel::Level_1);
    for (std::int64_t const megabytes : {512, 513}) {
        device->systemMemory = {0, megabytes << 20};
        engine::SetScreenSize(1920, 1080);
        Game game(folder.path, "http://127.0.0.1:9/");
        ASSERT_TRUE(game.StartManagers());
        EXPECT_EQ(QualityManager::GetMemoryQualityLevel(),
                  megabytes > 512 ? MemoryQualityLevel::Level_2 : MemoryQualityLevel::Level_1);
        EXPECT_EQ(Toolbox::QualityManager->gameResolution(), engine::Vec2(1280, 720));
    }
}

TEST_F(Devices, PagesSteerTheGameOnlyFromItsOwnServer) {
    Game game(folder.path, "http://127.0.0.1:9/");
    ASSERT_TRUE(game.StartManagers());
    CustomPreference::SetApplicationServerURL("game.example/");
    auto& web = engine::GameObject::Create("web").AddComponent<WebViewManager>();
    auto* const view = web.gameObject().GetComponentInChildren<engine::WebView>();
    ASSERT_TRUE(view);
    web.frame = [] { return WebViewManager::Frame{640, 480, 0, 1}; };
    web.OpenWeb("http://game.example/news");
    game.Frames(2);
    for (auto const message :
         {"openWeb?url=https://a.example/x", "openWeb?url=file:///etc/passwd", "openWeb", "openWeb?url",
          "openWeb?url=https://b.example?url=https://c.example", "move?url=https://d.example"})
        view->ReceiveMessage(message);
    EXPECT_EQ(device->opened, std::vector<std::string>{"https://a.example/x"});
    web.LoadWeb("https://elsewhere.example/");
    game.Frames(2);
    view->ReceiveMessage("openWeb?url=https://a.example/y");
    EXPECT_EQ(device->opened.size(), 1u);
    web.UnloadWebView();
    EXPECT_FALSE(view->IsVisible());
    EXPECT_TRUE(web.gameObject().GetComponentInChildren<engine::WebView>());
}

struct PushService : engine::Component, IPushService {
    std::string told;
    void UpdateCountry(const std::string& country) override { told += country + " "; }
    void RequestNotificationPermission() override { told += "permission "; }
    void SendConversion(const std::string& udid) override { told += "conversion-" + udid + " "; }
    void SendSession(const std::string& viewer, const std::string& udid) override {
        told += "session-" + viewer + udid + " ";
    }
};

TEST_F(Devices, PushedMessagesAreShownByHowTheyBegin) {
    Game game(folder.path, "http://127.0.0.1:9/");
    auto& object = engine::GameObject::Create("PellaPlugin");
    auto& service = object.AddComponent<PushService>();
    object.AddComponent<PellaImpl>();
    EXPECT_EQ(service.told, "JP permission ");
    std::string home;
    GameLink::Get().receivedInvite = [&] { home += "invite "; };
    GameLink::Get().receivedGathering = [&] { home += "gathering "; };
    for (auto const message : {"【招待】a", "Player Tournament b", "A Player Tournament", "[초대]"})
        service.onMessageInForeground(message);
    EXPECT_EQ(home, "invite gathering invite ");
    EXPECT_EQ(device->toasts.size(), 3u);
}

TEST_F(Devices, RemindersOutliveTheProgram) {
    {
        Game game(folder.path, "http://127.0.0.1:9/");
        auto& service = engine::GameObject::Create("reminders").AddComponent<PellaPlugin>();
        service.ScheduleNotification("soon", "It begins", 1);
        service.ScheduleNotification("one day", "It ends", std::int64_t(1) << 40);
        SavedataManager().Save();
    }
    Game game(folder.path, "http://127.0.0.1:9/");
    ASSERT_TRUE(game.StartManagers());
    auto& service = engine::GameObject::Create("reminders").AddComponent<PellaPlugin>();
    game.Frames(2);
    EXPECT_EQ(device->toasts.size(), 0u) << "the game's time isn't known yet";
    service.now = [] { return std::int64_t(1); };
    game.Frames(2);
    EXPECT_EQ(device->toasts, std::vector<std::string>{"It begins"});
    EXPECT_TRUE(service.IsScheduled("one day") && !service.IsScheduled("soon"));
    service.CancelAllLocalNotification();
}

TEST_F(Devices, MilestonesAreReported) {
    AdjustManager::SetService(nullptr);
    GameLink::Get().viewerId = [] { return std::int64_t(42); };
    AdjustManager::ViewerIDEvent();
    AdjustManager::PaymentEvent(1.5, "JPY", "order", "Crystals", "c1");
    auto& service = AdjustManager::Service();
    EXPECT_EQ(service.session.back().second, "42");
    ASSERT_EQ(service.events.size(), 2u);
    EXPECT_EQ(service.events[1].parameters[0].first, "product_id");
    EXPECT_EQ(service.events[1].transactionId, "order");

    QuivelFirebase::SetEnable(false);  // the player has declined tracking
    AdjustManager::TutorialCompleteEvent();
    EXPECT_EQ(service.events.size(), 2u);
    EXPECT_FALSE(service.isCollecting);
    QuivelFirebase::SetEnable(true);
    EXPECT_TRUE(service.isCollecting);
}

// ---- the log for support requests

struct Diary : Devices {
    Diary() {
        AppFolders::persistentData = folder.path.string();
        LocalLog::Restart();
        former = engine::SetLogSink([this](engine::LogLevel, std::string_view text) { log.emplace_back(text); });
    }
    ~Diary() override {
        LocalLog::SetSource({});
        engine::SetLogSink(former);
    }
    engine::LogSink former;
    std::vector<std::string> log;
    std::string Without(std::string text) {  // removes time stamps
        std::string rest;
        for (std::size_t i = 0; i < text.size(); ++i) {
            int length = 0, day, hour, minute, second, part;
            if (text[i] >= '0' && text[i] <= '9' &&
                std::sscanf(text.c_str() + i, "%2d/%2d:%2d:%2d:%3d:%n", &day, &hour, &minute, &second, &part,
                            &length) == 5 &&
                length) {
                rest += "T:";
                i += std::size_t(length) - 1;
            } else {
                rest += text[i];
            }
        }
        return rest;
    }
};

TEST_F(Diary, LinesStayFromTheFirstReadOnAndUpToABound) {
    LocalLog::AccumulateTraceLog("lost");
    EXPECT_EQ(LocalLog::Read(LocalLog::TRACE_ALL_LOG).trace, "");
    LocalLog::AccumulateTraceLog("a");
    LocalLog::SetSource([] { return LocalLogSource{true, -1, 5, "socket"}; });
    LocalLog::AccumulateTraceLog("b");
    EXPECT_EQ(Without(LocalLog::Read(LocalLog::TRACE_LOG).trace), "T:a\nT:[bid  vid 5]b\n");
    auto const sent = LocalLog::Read(LocalLog::TRACE_LOG);
    LocalLog::AccumulateTraceLog("meanwhile");
    LocalLog::Remove(LocalLog::TRACE_LOG, sent);
    EXPECT_EQ(Without(LocalLog::Read(LocalLog::TRACE_LOG).trace), "\nT:[bid  vid 5]meanwhile\n");

    EXPECT_FALSE(LocalLog::ExistResourceLoadErrorInNetWorkBattle());
    LocalLog::SetSceneName("Battle");
    LocalLog::RecordResouseLoadError(16);
    EXPECT_TRUE(LocalLog::ExistResourceLoadErrorInNetWorkBattle());
    fs::resize_file(folder.path / "accumulate_log", 500 << 10);
    for (int i = 0; i < 2; ++i) LocalLog::AccumulateTraceLog("last");  // the first line fills the file
    auto const full = LocalLog::Read(LocalLog::TRACE_LOG).trace;
    EXPECT_TRUE(full.ends_with("last\n"));
    EXPECT_EQ(full.find("last"), full.rfind("last"));
    for (int i = 0; i < 30; ++i) LocalLog::AccumulateTraceInquiryLog(std::string(300, char('a' + i % 26)));
    EXPECT_LT(LocalLog::Read(LocalLog::TRACE_INQUIRY_LOG).inquiry.size(), 6000u);
}

TEST_F(Diary, KeepsTheLastTwoTurns) {
    LocalLog::Read(LocalLog::TRACE_ALL_LOG);
    for (int turn : {1, 2, 3, 3}) {
        LocalLog::SetLastTraceLogTurn(turn);
        LocalLog::AccumulateLastTraceLog("step");
        LocalLog::AccumulateLastTraceLog("next");
        LocalLog::SubmitAccumulateLastTraceLog();
    }
    EXPECT_EQ(Without(LocalLog::Read(LocalLog::TRACE_LAST_LOG).lastTurns),
              "\nTurn2 ====\n\nT:\nstep\nnext\n\nTurn3 ====\n\nT:\nstep\nnext\nT:\nstep\nnext\n");
    auto const sent = LocalLog::Read(LocalLog::TRACE_LAST_LOG);
    LocalLog::AccumulateLastTraceLog("meanwhile");
    LocalLog::SubmitAccumulateLastTraceLog();
    LocalLog::Remove(LocalLog::TRACE_LAST_LOG, sent);
    EXPECT_EQ(Without(LocalLog::Read(LocalLog::TRACE_LAST_LOG).lastTurns), "\n\nT:\nmeanwhile\n");
    device->programMemory = {900 << 20, 0};
    device->systemMemory = {500 << 20, 500 << 20};
    LocalLog::AccumulateLastTraceLog("full");
    EXPECT_NE(LocalLog::Read(LocalLog::TRACE_LAST_LOG).lastTurns.find("fullアプリ総使用メモリ(mb):900(90%)"),
              std::string::npos);
}

TEST_F(Diary, AWriteThatKeepsFailingIsToldOnce) {
    LocalLog::Read(LocalLog::TRACE_ALL_LOG);
    engine::SetLogSink([this](engine::LogLevel, std::string_view text) {
        log.emplace_back(text);
        LocalLog::AccumulateTraceLog(text);  // as the program's log does
    });
    fs::remove(folder.path / "accumulate_log");
    fs::create_directory(folder.path / "accumulate_log");  // a folder can't be written to
    LocalLog::AccumulateTraceLog("x");
    EXPECT_EQ(log.size(), 1u);
    EXPECT_NE(LocalLog::Read(LocalLog::TRACE_LOG).failures.find("x\n"), std::string::npos);
}

TEST_F(Diary, RepeatedErrorsAreCounted) {
    using Type = ExceptionHandler::LogType;
    // ends the series of repeated errors from another test
    ExceptionHandler::LogCallbackHandler("before", "", Type::Exception);
    LocalLog::Read(LocalLog::TRACE_ALL_LOG);
    for (int i = 0; i < 30; ++i) ExceptionHandler::LogCallbackHandler("same", "stack", Type::Exception);
    ExceptionHandler::LogCallbackHandler("ignored", "", Type::Warning);
    ExceptionHandler::LogCallbackHandler("other", "", Type::Assert);
    EXPECT_EQ(Without(LocalLog::Read(LocalLog::TRACE_LOG).trace),
              "T:Exception\nsame stack stack\nT:same log : 29\nAssert\nother stack \n");
    LocalLog::AddRoomCreateLog("room");
    LocalLog::AccumulateTraceLogAddRoomCreateLog();
    LocalLog::AccumulateTraceLogAddRoomCreateLog();
    auto const trace = LocalLog::Read(LocalLog::TRACE_LOG).trace;
    EXPECT_EQ(trace.find("#696951 "), trace.rfind("#696951 "));
}
}  // namespace
}  // namespace quivel
