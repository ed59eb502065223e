/*
 * Speaks the Socket.IO protocol over a WebSocket and turns what arrives into a list of events.
 * Update drives it: it opens the socket when the pause is over, reads what has come, checks for
 * silence and hands over the events. A connection is usable only after two steps: the server's
 * handshake is answered with the credentials, and the server then confirms with a packet of type
 * 0. Each way of losing the connection ends in Lost, which clears the state of the old socket and
 * plans the next attempt.
 */
#include "net/realtime/socket_io.h"

#include <algorithm>
#include <charconv>

#include "engine/data/base64.h"
#include "engine/net/socket/socket.h"

namespace quivel {
namespace {
constexpr double firstPause = 1, longestPause = 5, handshakeSeconds = 20;
}  // namespace

SocketIo::SocketIo(Address address) : address_(std::move(address)) {}
SocketIo::~SocketIo() = default;

void SocketIo::Open() {
    auto url = address_.server;
    if (!url.ends_with('/')) url += '/';
    url += "socket.io/?EIO=4&transport=websocket";
    for (auto& [key, value] : address_.query) url += "&" + key + "=" + engine::EscapeForUrl(value);
    socket_ = engine::Socket::Open({std::move(url)});
    // The silence is measured from the attempt itself, so a server that never answers is given up
    // after handshakeSeconds. ReadHandshake then sets the server's own limit.
    heardAt_ = now_;
    silence_ = handshakeSeconds;
}

// Acknowledgements and half-read events belong to the old connection, so they are dropped. nextId_
// goes on counting, so a number isn't used again on the new one.
void SocketIo::Lost(std::string_view why, double age) {
    socket_ = nullptr;
    head_.clear();
    waiting_.clear();
    bool const wasOpen = std::exchange(isOpen_, false);
    // The pauses are 1, 2, 4, 5 and 5 seconds. The exponent stops at 4 to keep the shift in range,
    // and a confirmed connection sets failures_ back to 0.
    openAgainAt_ = now_ + std::min(longestPause, firstPause * (1 << std::min(failures_++, 4)));
    Raise(wasOpen ? "disconnect" : "error", age, engine::Json::Array{engine::Json(why)});
}

void SocketIo::Raise(std::string name, double age, engine::Json arguments) {
    events_.push_back({std::move(name), false, {}, std::move(arguments), age});
}

std::vector<SocketIo::Event> SocketIo::Update(double now) {
    now_ = now;
    if (!socket_ && now >= openAgainAt_) Open();
    if (socket_) {
        using Told = engine::Socket::Told;
        for (auto& told : socket_->Take()) {
            // Data of any kind proves that the server is there, not only a ping.
            heardAt_ = now;
            if (told.what == Told::Closed) {
                Lost(told.data, told.age);
                break;
            }
            if (told.what == Told::Text) ReadText(told.data, told.age);
            // Bytes without a waiting text are ignored, as they belong to no event.
            if (told.what == Told::Bytes && !head_.empty())
                ReadPacket(std::exchange(head_, {}), std::move(told.data), told.age);
            if (!socket_) break;  // the server has refused the connection
        }
    }
    if (socket_ && now - heardAt_ > silence_) {
        if (isOpen_) Raise("heartbeat_timeout", 0);
        Lost("the server says nothing");
    }
    return std::exchange(events_, {});
}

// Unreadable text is ignored. Its sender will notice that the message is missing.
void SocketIo::ReadText(std::string_view text, double age) {
    // An attachment must follow its text directly. If another text comes first, the unfinished
    // event is dropped, so it can't get the wrong bytes.
    head_.clear();
    switch (text.empty() ? ' ' : text[0]) {
        case '0':
            return ReadHandshake(text.substr(1));
        case '1':
            return Lost("the server has ended the connection", age);
        case '2':
            Raise("heartbeat_ping", age);
            socket_->Send("3", true);
            return Raise("heartbeat_pong", age);
        case '4':
            text.remove_prefix(1);
            // The count of attachments is cut out, so ReadPacket sees one form for both kinds:
            // 451-7["a"] is kept as 57["a"] until the bytes arrive.
            if (text.starts_with("51-") || text.starts_with("61-"))  // one attachment follows
                head_ = std::string(text.substr(0, 1)) + std::string(text.substr(3));
            else
                ReadPacket(std::string(text), {}, age);
            return;
        default:
            return;
    }
}

void SocketIo::ReadHandshake(std::string_view text) {
    auto const told = engine::Json::TryParse(text);
    if (told && told->IsObject())
        silence_ = std::clamp((told->Get("pingInterval", 25e3) + told->Get("pingTimeout", 20e3)) / 1000, 1.0, 120.0);
    socket_->Send("40" + (address_.proof.IsNull() ? std::string() : address_.proof.Dump()), true);
}

// Example: 57["synchronize",{...}] is an event with an attachment (5) that wants acknowledgement 7.
void SocketIo::ReadPacket(const std::string& text, std::string attachment, double age) {
    if (text.empty()) return;
    // Without digits from_chars leaves id at -1, and the body starts right after the type.
    // Unreadable JSON becomes null, which the cases for events and acknowledgements ignore.
    int id = -1;
    auto const* const end = text.data() + text.size();
    auto const* const body = std::from_chars(text.data() + 1, end, id).ptr;
    auto arguments = engine::Json::TryParse({body, std::size_t(end - body)}).value_or(engine::Json());
    switch (text[0]) {
        case '0': {
            bool const isFirst = !std::exchange(wasOpen_, true);
            isOpen_ = true;
            failures_ = 0;
            auto const* const sid = arguments.Find("sid");
            id_ = sid && sid->IsText() ? sid->ToText() : "";
            return Raise(isFirst ? "connect_socket" : "reconnect_socket", age);
        }
        case '1':
        case '4':
            return Lost(text[0] == '4' ? "the server refuses this player" : "the server has ended the connection", age);
        case '2':
        case '5': {
            if (!arguments.IsArray() || !arguments.Size() || !arguments[0].IsText()) return;
            static constexpr std::string_view ours[] = {"connect_socket", "reconnect_socket", "disconnect",
                                                        "heartbeat_ping", "heartbeat_pong",   "heartbeat_timeout",
                                                        "error"};
            auto name = arguments[0].ToText();
            // The server can't raise events under the names of the connection's own, so listeners
            // can tell them apart.
            if (std::find(std::begin(ours), std::end(ours), name) != std::end(ours)) return;
            events_.push_back({std::move(name), false, std::move(attachment), std::move(arguments), age});
            return;
        }
        case '3':
        case '6':
            // Taking the entry out makes a second acknowledgement with the same number do nothing.
            // Numbers start at 0, so -1 never matches.
            if (auto const sent = waiting_.extract(id); sent && arguments.IsArray())
                events_.push_back({sent.mapped(), true, std::move(attachment), std::move(arguments), age});
            return;
        default:
            return;
    }
}

// Example: 451-7["msg",{...}] is a message (4) with an event and one attachment (51-) that wants acknowledgement 7.
void SocketIo::Emit(std::string_view event, std::string attachment, bool wantsAcknowledgement) {
    if (!isOpen_) return;
    std::string id;
    if (wantsAcknowledgement) {
        id = std::to_string(nextId_);
        waiting_[nextId_++] = event;
        // The map is sorted by number, so the first entry is the oldest.
        if (waiting_.size() > 1000) waiting_.erase(waiting_.begin());  // the server never acknowledges
    }
    engine::Json place, arguments;
    place.Set("_placeholder", true);
    place.Set("num", 0);
    arguments.Add(event);
    arguments.Add(std::move(place));
    // The text goes first, because the receiver takes the next bytes as the attachment for the
    // placeholder with num 0.
    socket_->Send("451-" + id + arguments.Dump(), true);
    socket_->Send(std::move(attachment), false);
}
}  // namespace quivel
