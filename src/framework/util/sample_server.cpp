#include "framework/util/sample_server.h"

#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <vector>

#include "engine/core/log.h"

extern char** environ;

namespace quivel {
bool SampleServer::Launch(int port, int output) {
    int in[2];
    if (pipe2(in, O_CLOEXEC) != 0) return false;
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, in[0], 0);
    if (output >= 0)
        posix_spawn_file_actions_adddup2(&files, output, 1);
    else
        posix_spawn_file_actions_addopen(&files, 1, "/dev/null", O_WRONLY, 0);
    std::vector<std::string> arguments = {"node",      script_,  "--port", std::to_string(port),
                                          "--content", content_, "--data", data_};
    if (speed_ > 1) arguments.insert(arguments.end(), {"--speed", std::to_string(speed_)});
    if (hasPrologue_) arguments.push_back("--prologue");
    std::vector<char*> pointers;
    for (auto& argument : arguments) pointers.push_back(argument.data());
    pointers.push_back(nullptr);
    bool const isStarted = posix_spawnp(&process_, "node", &files, nullptr, pointers.data(), environ) == 0;
    posix_spawn_file_actions_destroy(&files);
    close(in[0]);
    if (input_ >= 0) close(input_);
    input_ = in[1];
    if (!isStarted) process_ = -1;
    return isStarted;
}

void SampleServer::KeepAlive() {
    auto const now = std::chrono::steady_clock::now();
    if (now < next_) return;
    next_ = now + std::chrono::seconds(1);
    if (process_ > 0 && waitpid(process_, nullptr, WNOHANG) == 0) return;
    engine::LogWarning("The sample server has ended; it is started again");
    next_ = now + (pause_ = std::min(pause_ * 2, std::chrono::seconds(60)));
    Launch(std::stoi(address_.substr(address_.rfind(':') + 1)), -1);
}

std::unique_ptr<SampleServer> SampleServer::Start(const std::string& script, const std::string& content,
                                                  const std::string& data, int port, int speed, bool hasPrologue) {
    int out[2];
    if (pipe2(out, O_CLOEXEC) != 0) return nullptr;
    std::unique_ptr<SampleServer> server(new SampleServer);
    server->script_ = script, server->content_ = content, server->data_ = data, server->speed_ = speed;
    server->hasPrologue_ = hasPrologue;
    bool const isStarted = server->Launch(port, out[1]);
    close(out[1]);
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
