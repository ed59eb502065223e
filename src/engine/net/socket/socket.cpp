#include "socket.h"

#include <libwebsockets.h>
#include <netdb.h>

#include <algorithm>
#include <charconv>
#include <chrono>
#include <condition_variable>
#include <cstring>
#include <deque>
#include <list>
#include <mutex>
#include <optional>
#include <system_error>
#include <thread>
#include <utility>

#include "engine/core/log.h"

namespace engine {
namespace {
using SocketClock = std::chrono::steady_clock;
constexpr unsigned connectSeconds = 10, closeSeconds = 5;
constexpr std::size_t mostWaiting = 10000;  // unread messages of a connection

struct SocketPlace {
    std::string host, path;
    int port = 0;
    bool isSecure = true, isOnThisDevice = false;  // isOnThisDevice: the server runs on this device
};
std::optional<SocketPlace> ReadSocketPlace(std::string_view url) {
    SocketPlace place;
    place.isOnThisDevice = IsOnThisDevice(url);
    place.isSecure = url.starts_with("wss://");
    if (!place.isSecure && !url.starts_with("ws://")) return {};
    url.remove_prefix(url.find("//") + 2);
    auto const end = std::min(url.find_first_of("/?"), url.size());
    auto host = url.substr(0, end);
    place.path = url.substr(end);
    if (!place.path.starts_with('/')) place.path.insert(0, "/");
    place.port = place.isSecure ? 443 : 80;
    if (auto const colon = host.rfind(':'); colon != host.npos && host.find(']', colon) == host.npos) {
        auto const* const last = host.data() + host.size();
        if (std::from_chars(host.data() + colon + 1, last, place.port).ptr != last) return {};
        host = host.substr(0, colon);
    }
    if (host.starts_with('[') && host.ends_with(']')) host = host.substr(1, host.size() - 2);
    place.host = host;
    if (host.empty() || place.port < 1 || place.port > 65535) return {};
    return place;
}

// A connection, shared by its owner and the network thread.
struct Connection : std::enable_shared_from_this<Connection> {
    SocketPlace place;
    std::size_t mostBytes = 0;
    std::mutex lock;
    std::vector<std::pair<Socket::Told, SocketClock::time_point>> told;
    std::deque<std::pair<std::string, bool>> out;
    bool isClosedByOwner = false;  // the owner has dropped the connection
    // addresses of the host that are still to be tried; none: not looked up yet
    std::optional<std::deque<std::string>> addresses;

    // ---- only used by the network thread
    lws* line = nullptr;
    bool hasLookupBegun = false, isOver = false;
    std::string in, why;
};

// Looks up hosts on separate threads. A silent name server may take longer than the program runs, so unfinished lookups
// are abandoned at exit.
class Lookups {
public:
    using Then = std::function<void(std::deque<std::string> addresses)>;
    ~Lookups() {
        for (auto& [thread, shared] : all_) {
            std::unique_lock hold(shared->lock);
            shared->then = nullptr;
            bool const isDone = shared->isDone;
            hold.unlock();
            isDone ? thread.join() : thread.detach();
        }
    }
    void Begin(std::string host, Then then) {
        std::erase_if(all_, [](auto& lookup) {
            std::lock_guard hold(lookup.second->lock);
            if (lookup.second->isDone) lookup.first.join();
            return lookup.second->isDone;
        });
        auto shared = std::make_shared<Shared>();
        shared->then = std::move(then);
        auto const look = [host = std::move(host), shared] {
            auto addresses = AddressesOf(host);
            std::lock_guard hold(shared->lock);
            if (auto const then = std::exchange(shared->then, nullptr)) then(std::move(addresses));
            shared->isDone = true;
        };
        try {
            all_.emplace_back(std::thread(look), shared);
        } catch (const std::system_error&) { look(); }  // the system can't start a thread now
    }

private:
    struct Shared {
        std::mutex lock;
        Then then;  // null: nobody waits any more
        bool isDone = false;
    };
    static std::deque<std::string> AddressesOf(const std::string& host) {
        addrinfo wanted{}, *found = nullptr;
        wanted.ai_socktype = SOCK_STREAM;
        std::deque<std::string> addresses;
        if (getaddrinfo(host.c_str(), nullptr, &wanted, &found) != 0) return addresses;
        char text[NI_MAXHOST];
        for (auto* one = found; one; one = one->ai_next)
            if (getnameinfo(one->ai_addr, one->ai_addrlen, text, sizeof text, nullptr, 0, NI_NUMERICHOST) == 0)
                addresses.emplace_back(text);
        freeaddrinfo(found);
        return addresses;
    }
    std::list<std::pair<std::thread, std::shared_ptr<Shared>>> all_;
};

class SocketThread {
public:
    static SocketThread& Get() {
        static SocketThread thread;
        return thread;
    }
    void Wake(std::shared_ptr<Connection> about) {
        {
            std::lock_guard hold(lock_);
            changed_.push_back(std::move(about));
        }
        lws_cancel_service(context_);
    }
    bool Works() const { return context_; }
    void Wait(double seconds) {
        std::unique_lock hold(lock_);
        news_.wait_for(hold, std::chrono::duration<double>(seconds), [this] { return hasNews_; });
        hasNews_ = false;
    }

private:
    SocketThread() {
        lws_set_log_level(LLL_ERR, [](int, const char* text) { LogWarning("sockets: " + std::string(text)); });
        static lws_protocols const protocols[] = {{"", Called, 0, 65536, 0, nullptr, 0}, {}};
        lws_context_creation_info info{};
        info.port = CONTEXT_PORT_NO_LISTEN;
        info.protocols = protocols;
        info.user = this;
        info.options = LWS_SERVER_OPTION_DO_SSL_GLOBAL_INIT;
        info.connect_timeout_secs = info.timeout_secs = connectSeconds;
        context_ = lws_create_context(&info);  // reads the system's certificates, so it is only done once
        if (!context_) return;
        info.vhost_name = "near";
        info.http_proxy_address = ":0";  // no proxy, whatever the environment says
        near_ = lws_create_vhost(context_, &info);
        thread_ = std::thread([this] { Work(); });
    }
    ~SocketThread() {
        if (!context_) return;
        {
            std::lock_guard hold(lock_);
            quit_ = true;
        }
        lws_cancel_service(context_);
        thread_.join();
        lookups_.reset();
        lws_context_destroy(context_);
    }
    void Work() {
        for (;;) {
            {
                std::lock_guard hold(lock_);
                if (quit_) return;
            }
            // Sleeps until something happens, despite the timeout of 0. Other threads wake it by lws_cancel_service.
            // They may call no other function of the library.
            if (lws_service(context_, 0) < 0) return;
        }
    }

    void LookAtChanged() {
        std::vector<std::shared_ptr<Connection>> changed;
        {
            std::lock_guard hold(lock_);
            changed.swap(changed_);
        }
        for (auto& line : changed) {
            std::unique_lock hold(line->lock);
            bool const isClosedByOwner = line->isClosedByOwner, isFound = bool(line->addresses);
            hold.unlock();
            if (!line->hasLookupBegun && !isClosedByOwner) Ask(line);
            if (isFound && !line->line && !line->isOver) isClosedByOwner ? End(*line) : Connect(*line);
            if (!line->line) continue;
            if (isClosedByOwner) lws_set_timeout(line->line, PENDING_TIMEOUT_CLOSE_SEND, closeSeconds);
            lws_callback_on_writable(line->line);
        }
    }
    void Ask(const std::shared_ptr<Connection>& line) {
        line->hasLookupBegun = true;
        running_.push_back(line);
        lookups_->Begin(line->place.host, [this, line](std::deque<std::string> addresses) {
            {
                std::lock_guard hold(line->lock);
                line->addresses = std::move(addresses);
            }
            Wake(line);
        });
    }
    // Tries the next address. The certificate is still checked against the host's name.
    void Connect(Connection& line) {
        std::unique_lock hold(line.lock);
        if (line.addresses->empty()) {
            hold.unlock();
            if (line.why.empty()) line.why = "nobody knows " + line.place.host;
            return End(line);
        }
        auto const address = std::move(line.addresses->front());
        line.addresses->pop_front();
        hold.unlock();
        lws_client_connect_info info{};
        info.context = context_;
        info.vhost = line.place.isOnThisDevice ? near_ : nullptr;
        info.address = address.c_str();
        info.host = info.origin = line.place.host.c_str();
        info.port = line.place.port;
        info.path = line.place.path.c_str();
        info.ssl_connection = line.place.isSecure ? LCCSCF_USE_SSL | LCCSCF_HTTP_NO_FOLLOW_REDIRECT : 0;
        info.pwsi = &line.line;
        info.opaque_user_data = &line;
        if (!lws_client_connect_via_info(&info)) line.line = nullptr, Wake(line.shared_from_this());
    }
    void Tell(Connection& line, Socket::Told::What what, std::string data = {}) {
        {
            std::lock_guard hold(line.lock);
            line.told.push_back({{what, std::move(data)}, SocketClock::now()});
        }
        std::lock_guard hold(lock_);
        hasNews_ = true;
        news_.notify_all();
    }
    void End(Connection& line) {
        if (std::exchange(line.isOver, true)) return;
        line.line = nullptr;
        Tell(line, Socket::Told::Closed, line.why.empty() ? "the connection has ended" : line.why);
        std::erase_if(running_, [&line](auto& other) { return other.get() == &line; });
    }

    // If the result isn't 0, the library closes the connection and reports that.
    int Receive(Connection& line, lws* wsi, std::string_view bytes) {
        if (lws_is_first_fragment(wsi)) line.in.clear();
        if (line.in.size() + bytes.size() > line.mostBytes) return line.why = "a message is too long", -1;
        line.in += bytes;
        if (!lws_is_final_fragment(wsi) || lws_remaining_packet_payload(wsi)) return 0;
        std::unique_lock hold(line.lock);
        if (line.told.size() >= mostWaiting) return line.why = "too many messages", -1;
        hold.unlock();
        Tell(line, lws_frame_is_binary(wsi) ? Socket::Told::Bytes : Socket::Told::Text, std::exchange(line.in, {}));
        return 0;
    }
    static int Write(Connection& line, lws* wsi) {
        std::unique_lock hold(line.lock);
        if (line.out.empty()) return line.isClosedByOwner ? -1 : 0;
        auto const [data, isText] = std::move(line.out.front());
        line.out.pop_front();
        bool const isMore = !line.out.empty() || line.isClosedByOwner;
        hold.unlock();
        std::vector<unsigned char> bytes(LWS_PRE + data.size());  // space for the library's header
        std::memcpy(bytes.data() + LWS_PRE, data.data(), data.size());
        if (lws_write(wsi, bytes.data() + LWS_PRE, data.size(), isText ? LWS_WRITE_TEXT : LWS_WRITE_BINARY) < 0)
            return -1;
        if (isMore) lws_callback_on_writable(wsi);
        return 0;
    }
    static int Called(lws* wsi, lws_callback_reasons reason, void*, void* in, std::size_t size) {
        auto* const self = static_cast<SocketThread*>(lws_context_user(lws_get_context(wsi)));
        if (reason == LWS_CALLBACK_EVENT_WAIT_CANCELLED) return self->LookAtChanged(), 0;
        auto* const line = static_cast<Connection*>(lws_get_opaque_user_data(wsi));
        if (!line) return 0;
        switch (reason) {
            case LWS_CALLBACK_CLIENT_ESTABLISHED:
                self->Tell(*line, Socket::Told::Opened);
                lws_callback_on_writable(wsi);
                return 0;
            case LWS_CALLBACK_CLIENT_CONNECTION_ERROR:
            // the only event if the server closes the connection before it says anything
            case LWS_CALLBACK_WSI_DESTROY:
                if (in) line->why.assign(static_cast<const char*>(in), size);
                lws_set_opaque_user_data(wsi, nullptr);
                line->line = nullptr;
                self->Wake(line->shared_from_this());
                return 0;
            case LWS_CALLBACK_CLIENT_CLOSED:
                lws_set_opaque_user_data(wsi, nullptr);
                self->End(*line);
                return 0;
            case LWS_CALLBACK_CLIENT_RECEIVE:
                return self->Receive(*line, wsi, {static_cast<const char*>(in), size});
            case LWS_CALLBACK_CLIENT_WRITEABLE:
                return Write(*line, wsi);
            default:
                return 0;
        }
    }

    std::mutex lock_;
    std::vector<std::shared_ptr<Connection>> changed_;
    std::condition_variable news_;
    bool hasNews_ = false, quit_ = false;
    std::vector<std::shared_ptr<Connection>> running_;                // only used by the thread
    std::unique_ptr<Lookups> lookups_ = std::make_unique<Lookups>();  // only used by the thread
    lws_context* context_ = nullptr;
    lws_vhost* near_ = nullptr;  // for servers on this device
    std::thread thread_;
};

class NetworkSocket : public Socket {
public:
    explicit NetworkSocket(const SocketAddress& address) : line_(std::make_shared<Connection>()) {
        auto const place = IsSafeAddress(address.url) ? ReadSocketPlace(address.url) : std::nullopt;
        if (!place || !SocketThread::Get().Works()) {
            isRefused_ = true;
            line_->told.push_back(
                {{Told::Closed, place ? "there are no sockets" : "an address that can't be used"}, SocketClock::now()});
            return;
        }
        line_->place = *place;
        line_->mostBytes = address.mostBytes;
        SocketThread::Get().Wake(line_);
    }
    ~NetworkSocket() override {
        {
            std::lock_guard hold(line_->lock);
            line_->isClosedByOwner = true;
        }
        if (!isRefused_) SocketThread::Get().Wake(line_);
    }
    std::vector<Told> Take() override {
        std::vector<Told> all;
        auto const now = SocketClock::now();
        std::lock_guard hold(line_->lock);
        for (auto& [told, at] : line_->told) {
            told.age = std::chrono::duration<double>(now - at).count();
            all.push_back(std::move(told));
        }
        line_->told.clear();
        return all;
    }
    void Send(std::string data, bool isText) override {
        if (isRefused_) return;
        {
            std::lock_guard hold(line_->lock);
            line_->out.emplace_back(std::move(data), isText);
        }
        SocketThread::Get().Wake(line_);
    }

private:
    std::shared_ptr<Connection> line_;
    bool isRefused_ = false;
};

std::function<std::unique_ptr<Socket>(const SocketAddress&)>& ReplacedSockets() {
    static std::function<std::unique_ptr<Socket>(const SocketAddress&)> make;
    return make;
}
}  // namespace

std::unique_ptr<Socket> Socket::Open(SocketAddress address) {
    if (auto& make = ReplacedSockets()) return make(address);
    return std::make_unique<NetworkSocket>(address);
}
void SetSockets(std::function<std::unique_ptr<Socket>(const SocketAddress&)> make) {
    ReplacedSockets() = std::move(make);
}
void WaitForSockets(double seconds) { SocketThread::Get().Wait(seconds); }

bool IsSafeAddress(std::string_view url) {
    if (url.starts_with("https://") || url.starts_with("wss://")) return true;
    return (url.starts_with("http://") || url.starts_with("ws://")) && IsOnThisDevice(url);
}
bool IsOnThisDevice(std::string_view url) {
    auto const scheme = url.find("://");
    if (scheme == url.npos) return false;
    url.remove_prefix(scheme + 3);
    for (std::string_view local : {"127.0.0.1", "localhost", "[::1]"})
        if (url.starts_with(local) && url.size() > local.size() &&
            (url[local.size()] == ':' || url[local.size()] == '/'))
            return true;
    return false;
}
}  // namespace engine
