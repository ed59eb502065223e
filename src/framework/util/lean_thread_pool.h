// Work beside the main thread: one worker for each processor, jobs in the order they came. The engine's RunInBackground
// does the same for all that answers on the main thread: files, sums, pictures.
//     auto job = ParallelJob::Dispatch([=] { … });   then look at job->isDone() once a frame
#pragma once
#include <atomic>
#include <condition_variable>
#include <deque>
#include <exception>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/core/routine.h"

namespace quivel {
class LeanThreadPool;

class ParallelJob {
public:
    explicit ParallelJob(std::function<void()> action) : action_(std::move(action)) {}
    static std::shared_ptr<ParallelJob> Dispatch(std::function<void()> action);

    void Run();  // once; a job that throws is done too
    bool isDone() const { return isDone_.load(std::memory_order_acquire); }
    std::exception_ptr Error() const { return isDone() ? error_ : nullptr; }  // what the job threw

private:
    std::function<void()> action_;
    std::exception_ptr error_;
    std::atomic<bool> isDone_ = false;
};

class LeanThreadPool {
public:
    explicit LeanThreadPool(int threads);
    ~LeanThreadPool();
    static LeanThreadPool& Instance();

    void AddJob(std::shared_ptr<ParallelJob>);
    int ThreadsCount() const { return static_cast<int>(threads_.size()); }

    // Drops the jobs that wait; those that run go on to their end. Jobs that come later never run.
    void Quit();
    bool HasQuit() const { return convergeCount_ == ThreadsCount(); }  // every worker has left
    engine::Routine KillAll(std::function<void()> callback);  // quits, and calls back once every worker has left

private:
    void Work();
    std::mutex jobsLock_;
    std::condition_variable wake_;
    std::deque<std::shared_ptr<ParallelJob>> jobs_;
    bool quit_ = false;
    std::atomic<int> convergeCount_ = 0;
    std::vector<std::thread> threads_;
};
}  // namespace quivel
