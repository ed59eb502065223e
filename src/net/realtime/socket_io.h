// The connection to a battle server: events with one binary attachment, their acknowledgements and the server's pings,
// over one line that is opened again whenever it breaks.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/data/json.h"

namespace engine {
class Socket;
}

namespace quivel {
class SocketIo {
public:
    struct Address {
        std::string server;  // "wss://host:port"
        std::vector<std::pair<std::string, std::string>> query;
        engine::Json proof;  // who the player is; only for the server, never part of an address
    };
    // Those of the connection itself are "connect_socket", "reconnect_socket", "disconnect", "heartbeat_ping",
    // "heartbeat_pong", "heartbeat_timeout" and "error"; all others are the server's.
    struct Event {
        std::string name;
        bool isAcknowledgement = false;  // of an event that was sent under this name
        std::string attachment;
        engine::Json arguments;  // a list
        double age = 0;          // seconds since it came
    };
    explicit SocketIo(Address);
    ~SocketIo();  // closes it; what was sent before still goes out

    std::vector<Event> Update(double now);  // in real seconds
    // Nothing goes out while the line isn't open: who needs it sent sends it again.
    void Emit(std::string_view event, std::string attachment, bool wantsAcknowledgement);
    bool IsOpen() const { return isOpen_; }
    const std::string& Id() const { return id_; }  // of the current line; "": none yet

private:
    void Open();
    void Lost(std::string_view why, double age = 0);
    void Raise(std::string name, double age, engine::Json arguments = {});
    void ReadText(std::string_view, double age);
    void ReadPacket(const std::string& text, std::string attachment, double age);
    void ReadHandshake(std::string_view);

    Address address_;
    std::unique_ptr<engine::Socket> socket_;
    std::vector<Event> events_;
    std::string id_, head_;               // head_: a text that waits for its attachment
    std::map<int, std::string> waiting_;  // events to be acknowledged
    int nextId_ = 0, failures_ = 0;
    double now_ = 0, openAgainAt_ = 0, heardAt_ = 0, silence_ = 45;  // silence_: so long may the server say nothing
    bool isOpen_ = false, wasOpen_ = false;
};
}  // namespace quivel
