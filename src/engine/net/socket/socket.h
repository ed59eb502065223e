// A line on which this program and a server speak whenever they like (WebSocket). One thread carries all lines; what
// has come waits until the owner takes it, on his own thread.
#pragma once
#include <cstddef>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
struct SocketAddress {
    std::string url;                  // "wss://host:port/path?query"; "ws://" reaches only this device
    std::size_t mostBytes = 1 << 20;  // of a message; a longer one ends the line
};

class Socket {
public:
    // Answers at once. Opened or Closed follows within some twenty seconds, and Closed is always the last.
    static std::unique_ptr<Socket> Open(SocketAddress);
    virtual ~Socket() = default;  // ends the line; what was sent before still goes out

    struct Told {
        enum What { Opened, Text, Bytes, Closed } what;
        std::string data;  // of a closed line: why
        double age = 0;    // seconds since it came
    };
    virtual std::vector<Told> Take() = 0;
    virtual void Send(std::string data, bool isText) = 0;
};

// Sleeps until something has come on any line, or the time is up: for programs without frames.
void WaitForSockets(double seconds);

// Makes lines in place of the network; none: the network again.
void SetSockets(std::function<std::unique_ptr<Socket>(const SocketAddress&)>);

bool IsOnThisDevice(std::string_view url);  // the server; a proxy that the player's system may have doesn't know it
// Enciphered, or to a server on this device: only there may an address go that carries who the player is.
bool IsSafeAddress(std::string_view url);
}  // namespace engine
