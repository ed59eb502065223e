// The small server that comes with the sample content, for as long as this object lives.
#pragma once
#include <chrono>
#include <memory>
#include <string>

namespace quivel {
class SampleServer {
public:
    // None and a log line if it does not come up within some seconds. port: 0 takes a free one. speed: how much faster
    // than others its clock goes. hasPrologue: new players begin with it, and not at home.
    static std::unique_ptr<SampleServer> Start(const std::string& script, const std::string& content,
                                               const std::string& data, int port = 0, int speed = 1,
                                               bool hasPrologue = false);
    ~SampleServer();                                         // it ends when its input does
    const std::string& Address() const { return address_; }  // "http://127.0.0.1:PORT/"

    // Starts it again where it was if it has died, or elsewhere if that place is taken by then. true: it has another
    // address. Ask now and then; it costs next to nothing.
    bool KeepAlive();

private:
    SampleServer() = default;
    bool Launch(int port);
    bool TakePort(int wait);  // once it has said it; wait: milliseconds
    std::string script_, content_, data_, address_;
    std::string said_;
    int input_ = -1, output_ = -1, process_ = -1, speed_ = 1;
    bool isTried_ = false;  // to start it again, and it has not been seen alive since
    bool hasPrologue_ = false;
    std::chrono::steady_clock::time_point next_{}, again_{};  // it is looked at, and started again
    std::chrono::seconds pause_{1};                           // before it is started again; longer each time
};
}  // namespace quivel
