/*
 * Runs the sample server as a child process in node and keeps it running. Launch connects two
 * pipes to it: one that it reads from, whose closing tells it to end, and one on which it prints
 * its port. TakePort turns that port into the address and then closes the output. KeepAlive has to
 * be called again and again, as one call restarts a dead server and a later one picks up the new
 * port.
 */
#include "framework/util/sample_server.h"

#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/core/log.h"

extern char** environ;

namespace quivel {
bool SampleServer::Launch(int port) {
    int in[2], out[2];
    if (pipe2(in, O_CLOEXEC) != 0) return false;
    if (pipe2(out, O_CLOEXEC) != 0) return close(in[0]), close(in[1]), false;
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    // The copies made by dup2 stay open in the child, while O_CLOEXEC closes the other pipe ends
    // there. If the child held in[1], it would never see its input end.
    posix_spawn_file_actions_adddup2(&files, in[0], 0);
    posix_spawn_file_actions_adddup2(&files, out[1], 1);
    std::vector<std::string> arguments = {"node",      script_,  "--port", std::to_string(port),
                                          "--content", content_, "--data", data_};
    if (speed_ > 1) arguments.insert(arguments.end(), {"--speed", std::to_string(speed_)});
    if (hasPrologue_) arguments.push_back("--prologue");
    std::vector<char*> pointers;
    // Only now, as adding to arguments could move the strings.
    for (auto& argument : arguments) pointers.push_back(argument.data());
    pointers.push_back(nullptr);
    bool const isStarted = posix_spawnp(&process_, "node", &files, nullptr, pointers.data(), environ) == 0;
    posix_spawn_file_actions_destroy(&files);
    close(in[0]), close(out[1]);
    for (int old : {input_, output_})
        if (old >= 0) close(old);
    input_ = in[1], output_ = out[0];
    said_.clear();
    if (!isStarted) process_ = -1;
    return isStarted;
}

bool SampleServer::TakePort(int wait) {
    constexpr std::string_view word = "listening ";  // printed by server/main.mjs, with the port
    // The line can come in parts. After a timeout, said_ keeps what has been read for the next
    // call.
    while (output_ >= 0 && said_.find('\n') == said_.npos) {
        pollfd ready{output_, POLLIN, 0};
        char buffer[256];
        if (poll(&ready, 1, wait) <= 0) return false;
        auto const count = read(output_, buffer, sizeof buffer);
        if (count <= 0) return false;
        said_.append(buffer, std::size_t(count));
    }
    if (output_ < 0) return false;
    close(std::exchange(output_, -1));
    if (!said_.starts_with(word)) return false;
    address_ = "http://127.0.0.1:" + said_.substr(word.size(), said_.find('\n') - word.size()) + "/";
    return true;
}

bool SampleServer::KeepAlive() {
    auto const now = std::chrono::steady_clock::now();
    if (now < next_) return false;
    next_ = now + std::chrono::seconds(1);
    // waitpid with -1 would wait for any child of the program, hence the first test.
    if (process_ > 0 && waitpid(process_, nullptr, WNOHANG) == 0) {
        auto const former = address_;
        if (TakePort(0)) isTried_ = false;
        return address_ != former;
    }
    if (now < again_) return false;
    engine::LogWarning("The sample server has ended; it is started again");
    // The pauses are 2, 4, 8, 16, 32 and then 60 seconds.
    again_ = now + (pause_ = std::min(pause_ * 2, std::chrono::seconds(60)));
    // The first try keeps the port. If no port has been read since, the next passes 0.
    Launch(std::exchange(isTried_, true) ? 0 : std::stoi(address_.substr(address_.rfind(':') + 1)));
    return false;
}

std::unique_ptr<SampleServer> SampleServer::Start(const std::string& script, const std::string& content,
                                                  const std::string& data, int port, int speed, bool hasPrologue) {
    std::unique_ptr<SampleServer> server(new SampleServer);
    server->script_ = script, server->content_ = content, server->data_ = data, server->speed_ = speed;
    server->hasPrologue_ = hasPrologue;
    // milliseconds; disks can be slow and machines busy
    if (server->Launch(port) && server->TakePort(60000)) return server;
    engine::LogError("The sample server did not start");
    return nullptr;
}
SampleServer::~SampleServer() {
    for (int file : {input_, output_})
        if (file >= 0) close(file);
    if (process_ <= 0) return;
    // Gives the server about 2 seconds, 100 times 20 ms, to end by itself.
    for (int i = 0; i < 100; ++i) {
        if (waitpid(process_, nullptr, WNOHANG) != 0) return;
        usleep(20000);
    }
    kill(process_, SIGKILL);
    waitpid(process_, nullptr, 0);
}
}  // namespace quivel
