// Connections for tests, without a network. Tests read what was sent, and set what arrives.
#pragma once
#include <utility>

#include "socket/socket.h"

namespace engine {
struct FakeLine {
    SocketAddress address;
    std::vector<std::pair<std::string, bool>> sent;  // true: text
    std::vector<Socket::Told> coming;
    bool isOpen = true;  // false: closed by either side

    void Say(std::string text) { coming.push_back({Socket::Told::Text, std::move(text)}); }
    void SayBytes(std::string bytes) { coming.push_back({Socket::Told::Bytes, std::move(bytes)}); }
    void Cut() {
        if (std::exchange(isOpen, false)) coming.push_back({Socket::Told::Closed, "cut"});
    }
};

// While this exists, new connections are fake.
struct FakeSockets {
    std::vector<std::shared_ptr<FakeLine>> lines;
    bool isReachable = true;

    FakeSockets() {
        SetSockets([this](const SocketAddress& address) {
            auto const line = lines.emplace_back(std::make_shared<FakeLine>());
            line->address = address;
            line->coming.push_back({isReachable ? Socket::Told::Opened : Socket::Told::Closed});
            line->isOpen = isReachable;
            return std::make_unique<End>(line);
        });
    }
    ~FakeSockets() { SetSockets(nullptr); }
    FakeSockets(const FakeSockets&) = delete;
    FakeLine& Last() { return *lines.at(lines.size() - 1); }

private:
    struct End : Socket {
        explicit End(std::shared_ptr<FakeLine> to) : line(std::move(to)) {}
        ~End() override { line->isOpen = false; }
        std::vector<Told> Take() override { return std::exchange(line->coming, {}); }
        void Send(std::string data, bool isText) override {
            if (line->isOpen) line->sent.emplace_back(std::move(data), isText);
        }
        std::shared_ptr<FakeLine> line;
    };
};
}  // namespace engine
