// A world with the request engine, and a fake user interface that records which dialogs open.
#pragma once
#include <gtest/gtest.h>

#include <thread>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "engine/device/fake_device.h"
#include "engine/net/fake_transport.h"
#include "framework/custom_preference.h"
#include "framework/device/device_manager.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/time_util.h"
#include "framework/util/utility.h"
#include "net/account/certification.h"
#include "net/cipher/crypt_aes.h"
#include "net/engine/network_manager.h"
#include "net/engine/network_ui.h"
#include "net/requests/data.h"

namespace quivel {
// Stands in for the user interface of NetworkManager. Each call is noted under a short name, and
// nothing is shown or answered, so a test decides by itself how the player reacts, for instance
// through `request`.
struct Screen : INetworkUI {
    std::vector<std::string> opened;
    Request request;  // the request of the last dialog
    // Goes up with each start and down with each stop. After a finished request it is 0 if the
    // calls were balanced; a negative value means one stop too many.
    int loading = 0;
    // Replaces the request even when none is given, so `request` never belongs to an older dialog
    // than the last one.
    void Open(std::string what, const Request& about = nullptr) {
        opened.push_back(std::move(what));
        request = about;
    }
    // Joins the names with blanks, for example "timeOut home". Because the list is emptied, the
    // next call returns just what has opened since.
    std::string Take() {  // returns and clears the list of dialogs
        std::string all;
        for (auto& name : std::exchange(opened, {})) all += (all.empty() ? "" : " ") + name;
        return all;
    }
    void StartLoading(std::string_view) override { ++loading; }
    void StopLoading() override { --loading; }
    // Changes of scene go into the same list as the dialogs, so a test also sees their order.
    void GoToMypage() override { Open("home"); }
    void SoftwareRest() override { Open("restart"); }
    void OpenRetryAndToTitleErrorPopUp(const Request& r, std::string_view, std::string_view,
                                       std::string_view) override {
        Open("retryOrTitle", r);
    }
    void OpenGoToMypageErrorPopUp(std::string_view, std::string_view, std::string_view) override { Open("toHome"); }
    void OpenGoToTitleErrorPopUp(std::string_view, std::string_view, std::string_view) override { Open("toTitle"); }
    void OpenGotoStoreErrorPopup(const Request& r) override { Open("store", r); }
    void OpenRetryFailErrorPopup() override { Open("retryFailed"); }
    void OpenTimeOutErrorPopUp(const Request& r) override { Open("timeOut", r); }
    void OpenHttpStatusErrorPopUp(const Request& r) override { Open("communication", r); }
    void OpenResourceVersionUpPopUp(const Request& r) override { Open("newResources", r); }
    void OpenSessionErrorPopUp(const Request& r) override { Open("session", r); }
    // Puts one code into the group, so tests can reach this branch with 1553 and the ordinary one
    // with other codes.
    bool isCloseDialogGroupError(int code) override { return code == 1553; }
    void OpenCloseOnlyErrorPopUp(const Request& r, int) override { Open("closeOnly", r); }
    void OpenStrictServerErrorPopUp(const Request& r, int) override { Open("strict", r); }
    void OpenAccountBlockErrorPopUp(const Request& r, int) override { Open("blocked", r); }
    // The end of the block becomes part of the name, so a test that compares names also checks the
    // time that was passed on. Maintenance works in the same way.
    void OpenAccountLimitedBlockErrorPopUp(const Request& r, int, std::string_view end) override {
        Open("blockedUntil:" + std::string(end), r);
    }
    void OpenAllMaintenancePopUp(const Request& r, int, std::string_view end) override {
        Open("maintenance:" + std::string(end), r);
    }
    void OpenEachFunctionMaintenancePopUp(const Request& r, int) override { Open("featureClosed", r); }
    void OpenOtherServerErrorPopUp(const Request& r, int) override { Open("other", r); }
    void OpenSocialServiceNoResponseErrorPopup() override { Open("social"); }
};

// Sets up the real NetworkManager with a fake device and the recording screen. It doesn't choose
// an HTTP transport; that is left to the test or to a derived fixture, and the destructor removes
// it.
struct NetworkTest : testing::Test {
    NetworkTest() {
        engine::Device::Set(std::make_unique<engine::FakeDevice>());
        SavedataManager::UseStore(&store);
        // Collects the log in `log`. The former sink is kept, because the new one captures this
        // fixture and must be replaced before it ends.
        formerSink =
            engine::SetLogSink([this](engine::LogLevel, std::string_view line) { log += std::string(line) + "\n"; });
        NetworkManager::SetUI(&screen);
        // These flags are static and would otherwise carry over from an earlier test.
        NetworkManager::isTimeOut = NetworkManager::isError = false;
        Certification::InitializeFileds();
        auto& object = engine::GameObject::Create("NetworkManager");
        object.AddComponent<DeviceManager>();
        object.AddComponent<NetworkManager>();
        certification = object.AddComponent<Certification>();
        caller = object.AddComponent<Caller>();
        // Gives the new components one frame before the test begins.
        world.Step(0.01f);
    }
    // Takes back the process-wide settings while the members still exist. Screen, store and log
    // sink are reached through pointers or captures, which would otherwise outlive them.
    ~NetworkTest() override {
        Data::Clear();
        Certification::InitializeFileds();
        NetworkManager::SetUI(nullptr);
        engine::SetLogSink(formerSink);
        SavedataManager::UseStore(nullptr);
        engine::Device::Set(nullptr);
        engine::SetHttpTransport(nullptr);
        CustomPreference::Reset();
        TimeUtil::SetUptime(nullptr);
    }
    // Runs frames in real time until `holds` returns true. Returns false after some seconds.
    template <class Condition>
    bool Until(Condition holds) {
        // The world moves on by up to 50 seconds (3000 / 60), while the pauses add up to at least
        // 6 real seconds. The condition is checked before the first frame, so one that already
        // holds costs no frame.
        for (int i = 0; i < 3000; ++i) {
            if (holds()) return true;
            world.Step(1 / 60.0f);
            std::this_thread::sleep_for(std::chrono::milliseconds(2));
        }
        return false;
    }
    // Has no behaviour of its own. It exists because a routine needs a component to run on.
    struct Caller : engine::Component {};
    // Sends a request and waits for its end. Returns what the callbacks reported: "ok", "failed N" or "code N".
    std::string Send(const TaskPtr& task, ConnectOptions options = {}) {
        // Starts with an empty report, so the result belongs to this request alone. If the request
        // doesn't end in time, the expectation fails and the report so far is returned.
        told.clear();
        auto const running = Start(task, options);
        EXPECT_TRUE(Until([&] { return running.IsDone(); })) << "the request never ends";
        return told;
    }
    // Returns at once and doesn't clear `told`. Several requests can thus run together, with their
    // results in one report in the order in which they end.
    engine::RunningRoutine Start(const TaskPtr& task, ConnectOptions options = {}) {
        return caller->StartRoutine(NetworkManager::Connect(
            task, [this](auto) { Tell("ok"); }, [this](auto code) { Tell("failed " + std::to_string(int(code))); },
            [this](int code) { Tell("code " + std::to_string(code)); }, options));
    }
    // Separates the entries with commas, so a callback that runs twice shows up as "ok, ok".
    void Tell(const std::string& what) { told += (told.empty() ? "" : ", ") + what; }

    // Declared first and therefore destroyed last, after the screen and the log. That is why the
    // destructor has to detach those two beforehand.
    engine::World world;
    engine::SettingsStore store;
    Screen screen;
    engine::Ref<Certification> certification;
    engine::Ref<engine::Component> caller;
    std::string told, log;
    engine::LogSink formerSink;
};
}  // namespace quivel
