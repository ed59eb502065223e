// A connection on which the program and a server can both send at any time (WebSocket). One thread runs all
// connections. Received messages wait until the owner takes them on its own thread.
#pragma once
#include <cstddef>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
struct SocketAddress {
    std::string url;                  // "wss://host:port/path?query"; "ws://" only for servers on this device
    std::size_t mostBytes = 1 << 20;  // limit for a message; a longer one ends the connection
};

class Socket {
public:
    // Returns at once. Opened or Closed follows within about 20 seconds. Closed is always the last event.
    static std::unique_ptr<Socket> Open(SocketAddress);
    virtual ~Socket() = default;  // sends what is left, then closes the connection

    struct Told {
        enum What { Opened, Text, Bytes, Closed } what;
        std::string data;  // for Closed: the reason
        double age = 0;    // seconds since it arrived
    };
    virtual std::vector<Told> Take() = 0;
    virtual void Send(std::string data, bool isText) = 0;
};

// Sleeps until a connection receives something or the time is up. For programs without frames.
void WaitForSockets(double seconds);

// Replaces the network for new connections; null restores it.
void SetSockets(std::function<std::unique_ptr<Socket>(const SocketAddress&)>);

bool IsOnThisDevice(std::string_view url);  // true if the server runs on this device, where a proxy couldn't reach it
// True for encrypted connections and for servers on this device. Only send data that identifies the player to such an
// address.
bool IsSafeAddress(std::string_view url);
}  // namespace engine
