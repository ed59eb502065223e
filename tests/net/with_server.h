// A real sample server and a new device.
#pragma once
#include <unistd.h>

#include <filesystem>

#include "framework/util/sample_server.h"
#include "network_test.h"

namespace quivel {
// Each test suite has its own server.
struct WithServer : NetworkTest {
    static void SetUpTestSuite() {
        folder = (std::filesystem::temp_directory_path() / ("net_test_" + std::to_string(getpid()))).string();
        std::filesystem::remove_all(folder);  // left by a process that was killed
        server = SampleServer::Start(root + "server/main.mjs", root + "build/content", folder);
    }
    static void TearDownTestSuite() {
        server = nullptr;
        std::filesystem::remove_all(folder);
    }
    void SetUp() override {
        ASSERT_TRUE(server);
        ASSERT_TRUE(Cryptographer::UseFile(root + "build/content/package/server.json"));
        CustomPreference::SetApplicationServerURL(server->Address().substr(7) + "vantrel/");
        SavedataManager().SetResourceVersion("1");
    }
    void Admin(const std::string& path, const std::string& body) {
        engine::HttpRequest request{.url = server->Address() + "admin/" + path, .post = true, .body = body};
        std::optional<int> status;
        engine::SendHttp(std::move(request), [&](engine::HttpAnswer answer) { status = answer.status; });
        ASSERT_TRUE(Until([&] { return status.has_value(); }));
        ASSERT_EQ(*status, 200);
    }
    bool SignIn() {
        auto const login = certification->Login();
        return Until([&] { return login.IsDone(); }) && Certification::IsDoneGameStartCheck();
    }
    static inline std::string const root = SOURCE_DIR "/";
    static inline std::string folder;
    static inline std::unique_ptr<SampleServer> server;
};
}  // namespace quivel
