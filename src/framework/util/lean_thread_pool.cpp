#include "framework/util/lean_thread_pool.h"

#include <openssl/crypto.h>

#include "engine/core/log.h"

namespace quivel {
std::shared_ptr<ParallelJob> ParallelJob::Dispatch(std::function<void()> action) {
    auto job = std::make_shared<ParallelJob>(std::move(action));
    LeanThreadPool::Instance().AddJob(job);
    return job;
}

void ParallelJob::Run() {
    if (isDone()) return;
    try {
        if (action_) action_();
        action_ = nullptr;
    } catch (const std::exception& error) {
        error_ = std::current_exception();
        engine::LogError(std::string("a worker's job failed: ") + error.what());
    } catch (...) {
        error_ = std::current_exception();
        engine::LogError("a worker's job failed");
    }
    isDone_.store(true, std::memory_order_release);
}

LeanThreadPool::LeanThreadPool(int threads) {
    for (int i = 0; i < threads; ++i) threads_.emplace_back([this] { Work(); });
}

LeanThreadPool::~LeanThreadPool() {
    Quit();
    for (auto& thread : threads_) thread.join();
}

LeanThreadPool& LeanThreadPool::Instance() {
    // initialised before the threads, so that they end before OpenSSL cleans up
    static bool const isReady = OPENSSL_init_crypto(0, nullptr);
    static_cast<void>(isReady);
    static LeanThreadPool pool(std::max(1, static_cast<int>(std::thread::hardware_concurrency())));
    return pool;
}

void LeanThreadPool::AddJob(std::shared_ptr<ParallelJob> job) {
    {
        std::lock_guard const lock(jobsLock_);
        jobs_.push_back(std::move(job));
    }
    wake_.notify_one();
}

void LeanThreadPool::Quit() {
    {
        std::lock_guard const lock(jobsLock_);
        quit_ = true;
        jobs_.clear();
    }
    wake_.notify_all();
}

engine::Routine LeanThreadPool::KillAll(std::function<void()> callback) {
    Quit();
    while (!HasQuit()) co_await engine::NextFrame();
    if (callback) callback();
}

void LeanThreadPool::Work() {
    for (;;) {
        std::shared_ptr<ParallelJob> job;
        {
            std::unique_lock lock(jobsLock_);
            wake_.wait(lock, [this] { return quit_ || !jobs_.empty(); });
            if (quit_) break;
            job = std::move(jobs_.front());
            jobs_.pop_front();
        }
        job->Run();
    }
    ++convergeCount_;
}
}  // namespace quivel
