#include "framework/util/sample_server.h"

#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/core/log.h"

extern char** environ;

namespace quivel {
std::unique_ptr<SampleServer> SampleServer::Start(const std::string& script, const std::string& content,
                                                  const std::string& data, int port) {
    int in[2], out[2];
    if (pipe2(in, O_CLOEXEC) != 0 || pipe2(out, O_CLOEXEC) != 0) return nullptr;
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, in[0], 0);
    posix_spawn_file_actions_adddup2(&files, out[1], 1);
    std::string arguments[] = {"node", script, "--port", std::to_string(port), "--content", content, "--data", data};
    std::vector<char*> pointers;
    for (auto& argument : arguments) pointers.push_back(argument.data());
    pointers.push_back(nullptr);
    std::unique_ptr<SampleServer> server(new SampleServer);
    bool const isStarted = posix_spawnp(&server->process_, "node", &files, nullptr, pointers.data(), environ) == 0;
    posix_spawn_file_actions_destroy(&files);
    close(in[0]);
    close(out[1]);
    server->input_ = in[1];
    std::string said;
    constexpr std::string_view word = "listening ";
    while (isStarted && said.find('\n') == said.npos) {
        pollfd ready{out[0], POLLIN, 0};
        char buffer[256];
        if (poll(&ready, 1, 15000) <= 0) break;
        auto const count = read(out[0], buffer, sizeof buffer);
        if (count <= 0) break;
        said.append(buffer, std::size_t(count));
    }
    close(out[0]);
    if (!isStarted) server->process_ = -1;
    if (!said.starts_with(word) || said.find('\n') == said.npos) {
        engine::LogError("The sample server did not start");
        return nullptr;
    }
    server->address_ = "http://127.0.0.1:" + said.substr(word.size(), said.find('\n') - word.size()) + "/";
    return server;
}
SampleServer::~SampleServer() {
    if (input_ >= 0) close(input_);
    if (process_ <= 0) return;
    for (int i = 0; i < 100; ++i) {
        if (waitpid(process_, nullptr, WNOHANG) != 0) return;
        usleep(20000);
    }
    kill(process_, SIGKILL);
    waitpid(process_, nullptr, 0);
}
}  // namespace quivel
