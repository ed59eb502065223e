// The small server that comes with the sample content, for as long as this object lives.
#pragma once
#include <memory>
#include <string>

namespace quivel {
class SampleServer {
public:
    // None and a log line if it does not come up within some seconds. port: 0 takes a free one.
    static std::unique_ptr<SampleServer> Start(const std::string& script, const std::string& content,
                                               const std::string& data, int port = 0);
    ~SampleServer();                                         // it ends when its input does
    const std::string& Address() const { return address_; }  // "http://127.0.0.1:PORT/"

private:
    SampleServer() = default;
    std::string address_;
    int input_ = -1, process_ = -1;
};
}  // namespace quivel
