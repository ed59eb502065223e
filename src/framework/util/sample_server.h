// The small server for the sample content. It runs as long as this object exists.
#pragma once
#include <chrono>
#include <memory>
#include <string>

namespace quivel {
class SampleServer {
public:
    // Returns none and logs a line if the server isn't ready within a minute. port: 0 chooses a free one. speed: how
    // much faster its clock runs. hasPrologue: new players begin with the prologue, not at home.
    static std::unique_ptr<SampleServer> Start(const std::string& script, const std::string& content,
                                               const std::string& data, int port = 0, int speed = 1,
                                               bool hasPrologue = false);
    ~SampleServer();                                         // the server ends when its input is closed
    const std::string& Address() const { return address_; }  // "http://127.0.0.1:PORT/"

    // Restarts the server if it has died, at the same port or, if that fails, at another. Returns true if the address
    // has changed. Call it regularly; it is fast.
    bool KeepAlive();

private:
    SampleServer() = default;
    bool Launch(int port);
    bool TakePort(int wait);  // reads the port from the server's output; wait: in milliseconds
    std::string script_, content_, data_, address_;
    std::string said_;
    int input_ = -1, output_ = -1, process_ = -1, speed_ = 1;
    bool isTried_ = false;  // it was restarted, and hasn't been seen running since
    bool hasPrologue_ = false;
    std::chrono::steady_clock::time_point next_{}, again_{};  // time of the next check; earliest time for a restart
    std::chrono::seconds pause_{1};                           // delay before a restart, longer each time
};
}  // namespace quivel
