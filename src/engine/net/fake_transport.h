// Answers requests in tests, without a network.
#pragma once
#include <deque>

#include "body.h"

namespace engine {
class FakeTransport : public HttpTransport {
public:
    struct Row {
        std::string in;  // a part of the address
        HttpAnswer answer;
        int times = -1;     // -1: always
        bool held = false;  // waits for Release()
    };
    std::vector<Row> rows;  // the first match counts
    std::vector<HttpRequest> requests;

    void Add(std::string in, std::string body, int status = 200) {
        Row row{std::move(in), {}};
        row.answer.body = std::move(body);
        row.answer.status = status;
        if (status >= 400) row.answer.error = HttpError::Status;
        rows.push_back(std::move(row));
    }
    void Fail(std::string in, HttpError error, int times = -1) {
        Row row{std::move(in), {}, times};
        row.answer.error = error;
        rows.push_back(std::move(row));
    }
    void Release() {
        for (auto& go : std::exchange(held_, {})) go();
    }

    void Send(HttpRequest request, std::shared_ptr<HttpCall> call, std::function<void(HttpAnswer)> answer) override {
        requests.push_back(request);
        for (auto& row : rows) {
            if (!row.times || request.url.find(row.in) == request.url.npos) continue;
            if (row.times > 0) --row.times;
            auto go = [request, call, answer, given = row.answer]() mutable {
                Deliver(request, *call, given);
                answer(std::move(given));
            };
            if (row.held)
                held_.push_back(std::move(go));
            else
                go();
            return;
        }
        HttpAnswer none;
        none.error = HttpError::Unreachable;
        answer(std::move(none));
    }

private:
    // Uses the same limits, hashes and files as the real network.
    static void Deliver(const HttpRequest& request, HttpCall& call, HttpAnswer& given) {
        if (call.canceled) given.error = HttpError::Canceled;
        if (given.error != HttpError::None) return;
        call.total = call.received = std::int64_t(given.body.size());
        HttpBody body(request);
        body.Take(std::exchange(given.body, {}));
        given.error = body.Finish(given);
        given.errorText = body.ErrorText();
    }
    std::deque<std::function<void()>> held_;
};
}  // namespace engine
