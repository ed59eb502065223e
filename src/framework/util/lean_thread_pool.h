// Runs jobs in order on one worker thread for each processor. For files, checksums and pictures, whose results go to
// the main thread, use the engine's RunInBackground instead.
//     auto job = ParallelJob::Dispatch([=] { … });  // then check job->isDone() once a frame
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

    void Run();  // only once; a job that throws also counts as done
    bool isDone() const { return isDone_.load(std::memory_order_acquire); }
    std::exception_ptr Error() const { return isDone() ? error_ : nullptr; }  // the exception of the job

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

    // Drops waiting jobs and lets running ones finish. Later jobs never run.
    void Quit();
    bool HasQuit() const { return convergeCount_ == ThreadsCount(); }  // true when all workers have ended
    engine::Routine KillAll(std::function<void()> callback);  // quits, then calls back when all workers have ended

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
