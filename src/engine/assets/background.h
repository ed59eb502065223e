// Runs work on other threads and returns the results to the main thread.
#pragma once
#include <functional>
#include <memory>

namespace engine {
// A result that another thread will deliver. While it is pending, frames run in real time. The function passed to
// Deliver() runs at the start of a frame, unless the world that asked for it is gone. Create this on the main thread;
// Deliver() works on any thread.
class PendingResult {
public:
    PendingResult();
    ~PendingResult() { Deliver({}); }  // if there was no result, nothing waits any longer
    PendingResult(const PendingResult&) = delete;
    void Deliver(std::function<void()> run);  // only the first call counts

private:
    std::weak_ptr<void> world_;
    bool isPending_ = true;
};

// Runs the job on a worker thread, and the function that it returns on the main thread. Jobs must not use assets or
// objects.
void RunInBackground(std::function<std::function<void()>()> job);

// The result of a background job. Routines can wait for it.
template <class T>
struct Pending {
    bool isDone = false;
    T result{};
};
}  // namespace engine
