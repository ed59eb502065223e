#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/device/fake_device.h"
#include "engine/device/linux_device.h"
#include "engine/device/web_view.h"
#include "engine/net/fake_transport.h"

namespace engine {
namespace {
struct Listener : Component {
    std::vector<std::string> heard;
    std::span<const Call> Calls() const override {
        static constexpr Call calls[] = {{"Hear", [](Component& c, const std::any& text) {
                                              static_cast<Listener&>(c).heard.push_back(
                                                  std::any_cast<std::string>(text));
                                          }}};
        return calls;
    }
};

struct Devices : testing::Test {
    int lines = 0;
    LogSink sink = SetLogSink([this](auto, auto) { ++lines; });
    World world;
    Listener& listener = GameObject::Create("Listener").AddComponent<Listener>();
    FakeDevice& device = *new FakeDevice;
    Devices() { Device::Set(std::unique_ptr<Device>(&device)); }
    ~Devices() override {
        Device::Set(nullptr);
        SetLogSink(sink);
    }
};

TEST_F(Devices, OpenOnlyWebAddresses) {
    for (auto* url : {"https://example.com/a?b=1", "HTTP://example.com"})
        EXPECT_TRUE(Device::Get().OpenAddress(url)) << url;
    for (auto* url : {"", "http://", "file:///etc/passwd", "javascript:alert(1)", "-version", "https://a b",
                      "https://a\n--x", " https://a"})
        EXPECT_FALSE(Device::Get().OpenAddress(url)) << url;
    EXPECT_EQ(device.opened.size(), 2u);
}

TEST_F(Devices, AnswersReachNamedObjects) {
    device.grants = {"CAMERA"};
    Device::Get().RequestPermission("CAMERA", "Listener", "Hear");
    Device::Get().RequestPermission("CONTACTS", "Listener", "Hear");
    EXPECT_TRUE(listener.heard.empty());  // must not be called immediately
    world.Step(0.01f);
    EXPECT_EQ(listener.heard, (std::vector<std::string>{"1", "0"}));
    Device::Answer("Nobody", "Hear", "");
    world.Step(0.01f);
    EXPECT_EQ(lines, 1);
}

TEST_F(Devices, TheBatteryIsWatched) {
    device.battery = {BatteryState::Charging, 57, 100};
    Device::Get().WatchBattery("Listener", "Hear");
    auto const wait = [&] { device.upTime += 6, world.Step(0.01f), world.Step(0.01f); };
    wait();
    wait();
    device.battery.state = BatteryState::Full;
    wait();
    Device::Get().StopWatchingBattery();
    device.battery.level = 1;
    wait();
    EXPECT_EQ(listener.heard, (std::vector<std::string>{"100/57/2", "100/57/5"}));
}

TEST_F(Devices, AWebViewAnswersEveryPage) {
    auto const server = std::make_shared<FakeTransport>();
    server->Add("https://a/", "<p>page</p>");
    SetHttpTransport(server);
    auto& view = GameObject::Create("view").AddComponent<WebView>();
    std::vector<std::string> told;
    view.Init({.message = [&](auto& m) { told.push_back("message " + m); },
               .error = [&](auto& e) { told.push_back("error " + e); },
               .loaded = [&](auto& url) { told.push_back("loaded " + url); }});
    view.ReceiveMessage("openWeb?url=x");  // no page is open yet
    view.LoadURL("https://a/1");
    view.LoadURL("https://a/2");
    view.LoadURL("file:///etc/passwd");
    EXPECT_TRUE(view.CanGoBack());
    view.GoBack();
    view.ReceiveMessage("move");
    world.Step(0.01f);
    EXPECT_EQ(told, (std::vector<std::string>{"message move", "loaded https://a/1", "error no web address"}));
    view.Follow("https://a/2#/part?x=1");
    view.Follow("ex_url:https://b/");
    view.Follow("https://b/");
    view.LoadURL("https://gone/");
    world.Step(0.01f);
    EXPECT_EQ(server->requests[3].url, "https://a/2/part?x=1") << "the part after # is sent to the server";
    EXPECT_EQ(told[3], "message ex_url:https://b/");
    EXPECT_TRUE(told.back().starts_with("error"));
    view.GoBack(), view.GoBack();
    device.opened.clear();
    view.ShowInBrowser();
    EXPECT_EQ(device.opened, std::vector<std::string>{"https://a/1"});
    view.LoadURL("https://a/3");
    view.gameObject().DestroyNow();
    world.Step(0.01f);  // the response arrives after the view was destroyed
    SetHttpTransport(nullptr);
}

TEST(LinuxDevices, KnowTheirMachine) {
    LinuxDevice device;
    EXPECT_FALSE(device.ModelName().empty());
    EXPECT_TRUE(device.SystemVersion().starts_with("Linux "));
    EXPECT_GT(device.SystemMemory().free, 0);
    EXPECT_GT(device.ProgramMemory().used, 1'000'000);
    EXPECT_GT(device.FreeStorage("/tmp"), 0);
    for (auto const folder : {"/none", "/proc"}) EXPECT_EQ(device.FreeStorage(folder), -1) << folder;
    auto const up = device.UpTime();
    EXPECT_GT(up, 0);
    EXPECT_GE(device.UpTime(), up);
    EXPECT_LE(device.GetBattery().level, 100);
    device.SetClipboard("copied");
    EXPECT_EQ(device.Clipboard(), "copied");
}
}  // namespace
}  // namespace engine
