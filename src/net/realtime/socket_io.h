// A Socket.IO connection to a battle server: events with one binary attachment, acknowledgements and pings. It
// reconnects automatically.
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
        std::string server;  // like "wss://host:port"
        std::vector<std::pair<std::string, std::string>> query;
        engine::Json proof;  // credentials; sent after connecting, never as part of the address
    };
    // The names "connect_socket", "reconnect_socket", "disconnect", "heartbeat_ping", "heartbeat_pong",
    // "heartbeat_timeout" and "error" are events of the connection itself. All others come from the server.
    struct Event {
        std::string name;
        bool isAcknowledgement = false;  // it acknowledges an event that was sent with this name
        std::string attachment;
        engine::Json arguments;  // an array
        double age = 0;          // seconds since it arrived
    };
    explicit SocketIo(Address);
    ~SocketIo();  // closes the connection after sending what is left

    std::vector<Event> Update(double now);  // now: in real seconds
    // Does nothing while the connection is closed. Callers must repeat important events themselves.
    void Emit(std::string_view event, std::string attachment, bool wantsAcknowledgement);
    bool IsOpen() const { return isOpen_; }
    const std::string& Id() const { return id_; }  // id of the current connection; empty: none yet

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
    std::map<int, std::string> waiting_;  // events that wait for an acknowledgement
    int nextId_ = 0, failures_ = 0;
    // silence_: seconds without any data after which the connection counts as lost
    double now_ = 0, openAgainAt_ = 0, heardAt_ = 0, silence_ = 45;
    bool isOpen_ = false, wasOpen_ = false;
};
}  // namespace quivel
