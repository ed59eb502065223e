#include "http.h"

#include <algorithm>

#include "engine/assets/background.h"
#include "network.h"

namespace engine {
namespace {
std::shared_ptr<HttpTransport>& Replaced() {
    static std::shared_ptr<HttpTransport> transport;
    return transport;
}
bool SameLetters(std::string_view a, std::string_view b) {
    auto const lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; };
    return std::equal(a.begin(), a.end(), b.begin(), b.end(), [&](char x, char y) { return lower(x) == lower(y); });
}
}  // namespace

void SetHttpTransport(std::shared_ptr<HttpTransport> transport) { Replaced() = std::move(transport); }

std::shared_ptr<HttpCall> SendHttp(HttpRequest request, HttpThen then) {
    auto call = std::make_shared<HttpCall>();
    auto pending = std::make_shared<PendingResult>();
    auto answer = [call, pending, then = std::make_shared<HttpThen>(std::move(then))](HttpAnswer a) mutable {
        // Moves `then`, so that everything it holds is destroyed on the main thread.
        pending->Deliver([call, then = std::move(then), a = std::make_shared<HttpAnswer>(std::move(a))] {
            call->done = true;
            if (*then) (*then)(std::move(*a));
        });
    };
    bool const known = SameLetters(std::string_view(request.url).substr(0, 8), "https://") ||
                       SameLetters(std::string_view(request.url).substr(0, 7), "http://");
    if (!known) {
        HttpAnswer refused;
        refused.error = HttpError::BadAddress;
        refused.errorText = "neither http nor https";
        answer(std::move(refused));
    } else if (auto transport = Replaced()) {
        transport->Send(std::move(request), call, std::move(answer));
    } else {
        Network::Get().Send(std::move(request), call, std::move(answer));
    }
    return call;
}

std::string_view ToText(HttpError error) {
    static constexpr std::string_view names[] = {"none",       "bad address", "unreachable", "certificate",
                                                 "timeout",    "broken",      "status",      "too large",
                                                 "wrong hash", "no space",    "can't write", "canceled"};
    static_assert(std::size(names) == std::size_t(HttpError::Canceled) + 1);
    return names[int(error)];
}

std::string_view HttpAnswer::Header(std::string_view name) const {
    for (auto& [key, value] : headers)
        if (SameLetters(key, name)) return value;
    return {};
}
}  // namespace engine
