// The connection's log, and helpers for elapsed time.
#pragma once
#include <chrono>
#include <deque>
#include <mutex>
#include <stdexcept>
#include <string>
#include <string_view>

namespace quivel {
struct NetworkLog {
    enum class LogLevel { Info, Warning, Error };
    LogLevel Level;
    std::string Message;
    std::chrono::system_clock::time_point Time = std::chrono::system_clock::now();
    std::string ToString() const;  // "TIME:[Level]message"
};

struct INetworkLogger {
    virtual ~INetworkLogger() = default;
    virtual void LogInfo(std::string_view) = 0;
    virtual void LogWarning(std::string_view) = 0;
    virtual void LogError(std::string_view) = 0;
    virtual void ClearLog() = 0;
};
struct NetworkNullLogger : INetworkLogger {
    void LogInfo(std::string_view) override {}
    void LogWarning(std::string_view) override {}
    void LogError(std::string_view) override {}
    void ClearLog() override {}
};

// Keeps the newest entries. Safe to use from any thread.
template <class T>
class FixedSizedQueue {
public:
    static constexpr int MIN_LIMIT = 1;
    explicit FixedSizedQueue(int limit) : _limit(limit) {
        if (limit < MIN_LIMIT) throw std::out_of_range("limit is not a positive value");
    }
    void Enqueue(T item) {
        std::lock_guard hold(lock_);
        items_.push_back(std::move(item));
        if (int(items_.size()) > _limit) items_.pop_front();
    }
    void Clear() {
        std::lock_guard hold(lock_);
        items_.clear();
    }
    std::deque<T> Items() const {
        std::lock_guard hold(lock_);
        return items_;
    }

private:
    mutable std::mutex lock_;
    std::deque<T> items_;
    int _limit;
};

// For debugging in the console and in tests.
struct RecentNetworkLogger : INetworkLogger {
    explicit RecentNetworkLogger(int limit = 200) : entries(limit) {}
    void LogInfo(std::string_view text) override { Add(NetworkLog::LogLevel::Info, text); }
    void LogWarning(std::string_view text) override { Add(NetworkLog::LogLevel::Warning, text); }
    void LogError(std::string_view text) override { Add(NetworkLog::LogLevel::Error, text); }
    void ClearLog() override { entries.Clear(); }
    FixedSizedQueue<NetworkLog> entries;

private:
    void Add(NetworkLog::LogLevel level, std::string_view text) { entries.Enqueue({level, std::string(text)}); }
};

// Times are seconds of the agent's clock. 0: not set.
struct NetworkUtility {
    static int GetTimeSpanSecond(double oldTimer, double now) { return oldTimer == 0 ? 0 : int(now - oldTimer); }
    static float GetTimeSpanMilliSecond(double oldTimer, double now) {  // in seconds, with fraction, despite its name
        return oldTimer == 0 ? 0 : float(now - oldTimer);
    }
};
}  // namespace quivel
