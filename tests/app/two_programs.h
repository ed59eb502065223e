// Two programs, as players start them, and one server between them.
#pragma once
#include <cstdlib>

#include "framework/util/sample_server.h"
#include "played_game.h"

namespace quivel {
struct TwoPrograms : testing::Test {
    std::string Program(const fs::path& data, const std::string& lines) {
        auto const script = data / ("script" + std::to_string(++scripts));
        std::ofstream(script) << lines;
        return (fs::read_symlink("/proc/self/exe").parent_path() / "quivel").string() +
               " --headless --language Eng --speed 5 --server " + server->Address() + " --data " + data.string() +
               " --input " + script.string();
    }
    // Both at once; true: each has seen what he waited for. again: the first one's program was ended, and started anew.
    bool Play(const std::string& one, const std::string& other, const std::string& again = "") {
        auto const &own = devices[0].path, &his = devices[1].path;
        auto const first =
            again.empty() ? Program(own, one) : "(" + Program(own, one) + " && " + Program(own, again) + ")";
        return std::system((first + " & " + Program(his, other) + " && wait $!").c_str()) == 0;
    }
    std::string Admin(const std::string& path, const std::string& body = "") const {
        auto const file = (folder.path / "answer").string();
        auto const options = body.empty() ? "" : ", {method: 'POST', body: JSON.stringify(" + body + ")}";
        auto const fetch = "fetch('" + server->Address() + "admin/" + path + "'" + options + ")";
        EXPECT_EQ(std::system(("node -e \"" + fetch + ".then((a) => a.text()).then(console.log)\" > " + file).c_str()),
                  0);
        std::ifstream in(file);
        return {std::istreambuf_iterator<char>(in), {}};
    }
    Folder folder;
    FullDevice devices[2];
    int scripts = 0;
    std::unique_ptr<SampleServer> server =
        SampleServer::Start(std::string(SOURCE_DIR) + "/server/main.mjs", std::string(SOURCE_DIR) + "/build/content",
                            (folder.path / "server").string(), 0, 5);
};
}  // namespace quivel
