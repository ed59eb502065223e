// A chat's one door to the server, and the clock by which it asks for what is new. The server says how often.
#pragma once
#include "engine/core/component.h"
#include "net/engine/network_task.h"

namespace quivel {
class ChatConnectController : public engine::Component {
public:
    static constexpr int DEFAULT_POLLING_TIME = 3, INVALID_POLLING_TIME = 0;
    static constexpr int ERROR_CODE_NOT_STOP_POLLING[] = {207};

    // onResultError: the server has refused something.
    void Init(std::function<void()> eventOnPolling, std::function<void()> onConnectResultError);
    void Close();  // nobody hears of what is still on its way

    // isPolling: silently. Else the player waits for it and is told how it fails; then givenUp comes, unless he has
    // tried again.
    void StartConnectCommon(TaskPtr, std::function<void()> callbackOnSuccess, bool isPolling = false,
                            std::function<void()> givenUp = {});

    void StopPolling() { UpdatePollingInterval(INVALID_POLLING_TIME), ResetPolling(); }
    void ResetPolling() { isPausePolling_ = false, pollingIntervalCount_ = 0; }
    void PausePolling() { isPausePolling_ = true; }
    void ResumePolling() { isPausePolling_ = false; }
    void UpdatePollingInterval(int seconds) { PollingInterval = seconds; }
    int PollingInterval = DEFAULT_POLLING_TIME;  // below 1: it doesn't ask

    void Update() override;
    void OnDestroy() override { Close(); }

private:
    void StopAsking();
    TaskPtr polling_;  // on its way
    bool isOpenChat_ = false, isPausePolling_ = false;
    float pollingIntervalCount_ = 0;
    std::function<void()> eventOnPolling_, onConnectResultError_;
};
}  // namespace quivel
