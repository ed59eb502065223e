// Work of other threads, and how its outcome comes back to the main thread.
#pragma once
#include <functional>
#include <memory>

namespace engine {
// Something that another thread owes the main thread: while it is open, frames run in real time. What is given runs
// at a frame's start, unless the world that asked for it is gone. Made on the main thread, given from any one.
class Owed {
public:
    Owed();
    ~Owed() { Give({}); }  // dropped without an answer: nothing is awaited any more
    Owed(const Owed&) = delete;
    void Give(std::function<void()> run);  // the first one counts

private:
    std::weak_ptr<void> world_;
    bool open_ = true;
};

// The job runs on a worker thread; what it answers runs on the main thread. Jobs must not touch assets or objects.
void RunInBackground(std::function<std::function<void()>()> job);

// The outcome of a background job; routines wait until it is done.
template <class T>
struct Pending {
    bool isDone = false;
    T result{};
};
}  // namespace engine
