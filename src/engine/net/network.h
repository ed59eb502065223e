// The real network. One thread runs all requests.
#pragma once
#include <mutex>
#include <thread>

#include "http.h"

namespace engine {
class Network : public HttpTransport {
public:
    static Network& Get();
    ~Network() override;
    void Send(HttpRequest, std::shared_ptr<HttpCall>, std::function<void(HttpAnswer)> answer) override;

private:
    struct Transfer;
    Network();
    void Work();
    void Begin(std::unique_ptr<Transfer>);
    void* multi_;
    std::mutex lock_;
    std::vector<std::unique_ptr<Transfer>> fresh_;
    std::vector<std::unique_ptr<Transfer>> running_;  // only used by the thread
    bool quit_ = false;
    std::thread thread_;
};
}  // namespace engine
