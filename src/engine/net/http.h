// Requests to servers. They run beside the game; the answer comes on the main thread, exactly once, whatever happens.
#pragma once
#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/data/base64.h"  // EscapeForUrl

namespace engine {
struct HttpRequest {
    std::string url;  // https, or http where the address says so
    std::vector<std::pair<std::string, std::string>> headers;
    bool post = false;
    std::string body;  // of a post

    // Where the answer's body goes; "": into the answer. It is written beside it and takes its place when all of it has
    // come and the hash is right; else the old file stands.
    std::string file;
    std::string md5;                    // wanted, in lower case; "": any
    std::int64_t mostBytes = 64 << 20;  // a longer body is refused

    // Seconds; 0: no limit.
    double connectTimeout = 15, stallTimeout = 30, timeout = 0;
};

enum class HttpError {
    None,
    BadAddress,   // no http or https, or no address at all
    Unreachable,  // no network, unknown name, refused
    Certificate,  // the server can't prove who it is
    Timeout,
    Broken,  // the line broke, or no proper answer
    Status,  // 400 and above
    TooLarge,
    WrongHash,
    NoSpace,
    CantWrite,
    Canceled
};
std::string_view ToText(HttpError);

struct HttpAnswer {
    HttpError error = HttpError::None;
    std::string errorText;                                     // for the log
    int status = 0;                                            // 0: none came
    std::vector<std::pair<std::string, std::string>> headers;  // names in lower case
    std::string body;
    std::int64_t size = 0;  // of the body
    std::string md5;        // of the body

    explicit operator bool() const { return error == HttpError::None; }
    std::string_view Header(std::string_view name) const;  // any letter case; "": none
};

// A request on its way. Letting go of it changes nothing.
class HttpCall {
public:
    void Cancel() { canceled = true; }  // the answer still comes: Canceled, if it is not on its way already
    std::int64_t Received() const { return received; }
    std::int64_t Total() const { return total; }  // 0: not known yet
    float Progress() const { return total > 0 ? float(double(received) / double(total)) : 0; }
    bool IsDone() const { return done; }

    // Set by whoever carries the request out.
    std::atomic<std::int64_t> received = 0, total = 0;
    std::atomic<bool> canceled = false, done = false;
};

using HttpThen = std::function<void(HttpAnswer)>;
std::shared_ptr<HttpCall> SendHttp(HttpRequest, HttpThen then);

// Carries requests out in place of the network; none: the network again.
class HttpTransport {
public:
    virtual ~HttpTransport() = default;
    virtual void Send(HttpRequest, std::shared_ptr<HttpCall>,
                      std::function<void(HttpAnswer)> answer) = 0;  // from any thread
};
void SetHttpTransport(std::shared_ptr<HttpTransport>);
}  // namespace engine
