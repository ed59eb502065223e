#include "screens/chat/chat_connect_controller.h"

#include <algorithm>

#include "engine/core/world.h"
#include "game/dialog/error_dialog.h"
#include "game/widgets/center_loading.h"
#include "net/engine/network_manager.h"
#include "net/network_dialogs.h"

namespace quivel {
void ChatConnectController::Init(std::function<void()> eventOnPolling, std::function<void()> onConnectResultError) {
    eventOnPolling_ = std::move(eventOnPolling);
    onConnectResultError_ = std::move(onConnectResultError);
    isOpenChat_ = true;
    UpdatePollingInterval(DEFAULT_POLLING_TIME);
    ResetPolling();
}
void ChatConnectController::Close() {
    isOpenChat_ = false;
    StopPolling();
    StopAsking();
}
// Stops the current poll, because the player doesn't wait for it.
void ChatConnectController::StopAsking() {
    if (auto const task = std::exchange(polling_, nullptr)) NetworkManager::StopConnectRoutine(task);
}
void ChatConnectController::Update() {
    if (PollingInterval <= INVALID_POLLING_TIME || isPausePolling_ || !isOpenChat_) return;
    pollingIntervalCount_ += engine::World::Get().clock().deltaTime;
    if (pollingIntervalCount_ < float(PollingInterval)) return;
    if (NetworkManager::isConnect() || NetworkUI::GetInstance().IsOpenErrorDialog()) return ResetPolling();
    eventOnPolling_();
}

void ChatConnectController::StartConnectCommon(TaskPtr task, std::function<void()> callbackOnSuccess, Kind kind,
                                               std::function<void()> onFailure) {
    auto const engine = NetworkManager::Current();
    if (!engine) return;
    StopAsking();
    bool const isPolling = kind == Kind::Polling;
    // The indicator blocks touches at once, even while the request is still queued. So the player can't post twice.
    auto const loading = std::make_shared<std::shared_ptr<void>>(kind == Kind::Awaited ? ShowCenterLoading() : nullptr);
    if (isPolling) {
        task->SkipAllNetworkChecks();
        polling_ = task;
    }
    auto const open = [self = engine::Ref(*this)] { return self && self->isOpenChat_ ? self.Get() : nullptr; };
    if (onFailure)
        task->OnGivenUp.Once([open, onFailure = std::move(onFailure)] {
            if (open()) onFailure();
        });
    auto succeeded = [open, isPolling, loading, done = std::move(callbackOnSuccess)](auto) {
        *loading = nullptr;
        auto* const self = open();
        if (self && isPolling) self->polling_ = nullptr;
        if (self) done();
    };
    auto failed = [open, isPolling, loading](auto) {
        *loading = nullptr;
        auto* const self = open();
        if (self && isPolling) self->polling_ = nullptr, self->ResetPolling();
    };
    auto refused = [open, isPolling](int code) {
        auto* const self = open();
        if (!self) return;
        if (isPolling) {
            self->polling_ = nullptr;
            ErrorDialog::Dialog::Create(code);
        }
        if (isPolling || !std::ranges::count(ERROR_CODE_NOT_STOP_POLLING, code)) self->StopPolling();
        if (self->onConnectResultError_) self->onConnectResultError_();
    };
    engine->StartRoutine(
        NetworkManager::Connect(std::move(task), std::move(succeeded), std::move(failed), std::move(refused),
                                {.showLoadingIcon = kind == Kind::Awaited, .showErrorDialog = !isPolling}));
}
}  // namespace quivel
