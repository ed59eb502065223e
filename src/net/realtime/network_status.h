// Whether one side of a battle is connected.
#pragma once
#include "engine/core/event.h"

namespace quivel {
struct NetworkStatus {
    enum class Status { None, Alive, Disconnect, OffLine, TimeOut };
    Status Current = Status::None;
    bool IsAlive() const { return Current == Status::Alive; }

    // Each event is raised before the status changes, and also if it stays the same.
    engine::Event<void()> OnAlive, OnDisconnect, OnOffLine, OnTimeOut;
    void ToKeepAlive() { Turn(OnAlive, Status::Alive); }
    void ToDisconnect() { Turn(OnDisconnect, Status::Disconnect); }
    void ToOffLine() { Turn(OnOffLine, Status::OffLine); }
    void ToTimeOut() { Turn(OnTimeOut, Status::TimeOut); }
    void Dispose() {
        for (auto* event : {&OnAlive, &OnDisconnect, &OnOffLine, &OnTimeOut}) event->Clear();
    }

private:
    void Turn(const engine::Event<void()>& event, Status to) {
        event();
        Current = to;
    }
};
}  // namespace quivel
