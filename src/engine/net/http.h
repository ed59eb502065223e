// Requests to servers. They run in the background. Each gets exactly one answer, on the main thread, whatever happens.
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
    std::string url;  // https or http
    std::vector<std::pair<std::string, std::string>> headers;
    bool post = false;
    std::string body;  // for a post

    // File for the answer's body; "": it stays in memory. The file is only replaced when the body is complete and the
    // hash is right.
    std::string file;
    std::string md5;                    // expected hash, in lower case; "": any
    std::int64_t mostBytes = 64 << 20;  // limit for the body

    // In seconds; 0: no limit.
    double connectTimeout = 15, stallTimeout = 30, timeout = 0;
};

enum class HttpError {  // ToText lists their names in this order
    None,
    BadAddress,   // not an http or https address
    Unreachable,  // no network, unknown host, or connection refused
    Certificate,  // the server's certificate is invalid
    Timeout,
    Broken,  // the connection was lost, or the answer is invalid
    Status,  // 400 or higher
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
    int status = 0;                                            // 0: no answer
    std::vector<std::pair<std::string, std::string>> headers;  // with names in lower case
    std::string body;
    std::int64_t size = 0;  // of the body
    std::string md5;        // of the body

    explicit operator bool() const { return error == HttpError::None; }
    std::string_view Header(std::string_view name) const;  // ignores case; "": none
};

// A running request. Destroying this object doesn't cancel it.
class HttpCall {
public:
    // the answer still comes, with the error Canceled unless it was already complete
    void Cancel() { canceled = true; }
    std::int64_t Received() const { return received; }
    std::int64_t Total() const { return total; }  // 0: not known yet
    float Progress() const { return total > 0 ? float(double(received) / double(total)) : 0; }
    bool IsDone() const { return done; }

    // Set by the transport.
    std::atomic<std::int64_t> received = 0, total = 0;
    std::atomic<bool> canceled = false, done = false;
};

using HttpThen = std::function<void(HttpAnswer)>;
std::shared_ptr<HttpCall> SendHttp(HttpRequest, HttpThen then);

// Sends requests instead of the network; null restores the network.
class HttpTransport {
public:
    virtual ~HttpTransport() = default;
    // answer: can be called from any thread
    virtual void Send(HttpRequest, std::shared_ptr<HttpCall>, std::function<void(HttpAnswer)> answer) = 0;
};
void SetHttpTransport(std::shared_ptr<HttpTransport>);
}  // namespace engine
