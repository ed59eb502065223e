// Sends all requests of a chat, and polls for new messages. The server sets the interval.
#pragma once
#include "engine/core/component.h"
#include "net/engine/network_task.h"

namespace quivel {
class ChatConnectController : public engine::Component {
public:
    static constexpr int DEFAULT_POLLING_TIME = 3, INVALID_POLLING_TIME = 0;
    static constexpr int ERROR_CODE_NOT_STOP_POLLING[] = {207};

    // onConnectResultError: called when the server refuses a request.
    void Init(std::function<void()> eventOnPolling, std::function<void()> onConnectResultError);
    void Close();  // answers that arrive later are ignored

    // Awaited: the player waits, with an indicator. Beside: runs in the background, but errors are shown. Polling:
    // errors in the connection aren't shown. onFailure: called when the player saw an error and didn't retry.
    enum class Kind { Awaited, Beside, Polling };
    void StartConnectCommon(TaskPtr, std::function<void()> callbackOnSuccess, Kind = Kind::Awaited,
                            std::function<void()> onFailure = {});

    void StopPolling() { UpdatePollingInterval(INVALID_POLLING_TIME), ResetPolling(); }
    void ResetPolling() { isPausePolling_ = false, pollingIntervalCount_ = 0; }
    void PausePolling() { isPausePolling_ = true; }
    void ResumePolling() { isPausePolling_ = false; }
    void UpdatePollingInterval(int seconds) { PollingInterval = seconds; }
    int PollingInterval = DEFAULT_POLLING_TIME;  // in seconds; 0 or less stops polling

    void Update() override;
    void OnDestroy() override { Close(); }

private:
    void StopAsking();
    TaskPtr polling_;  // the request under way
    bool isOpenChat_ = false, isPausePolling_ = false;
    float pollingIntervalCount_ = 0;
    std::function<void()> eventOnPolling_, onConnectResultError_;
};
}  // namespace quivel
