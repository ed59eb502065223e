// Runs jobs in order on several workers. Everything happens on the main thread.
#pragma once
#include <deque>
#include <functional>
#include <optional>

#include "engine/core/component.h"
#include "framework/util/framerate_profiler.h"

namespace quivel {
class AsyncJob {
public:
    static constexpr int WAIT_FRAMES_INCREMENT = 5, WAIT_FRAMES_DECREMENT = 1;

    AsyncJob(engine::Component& mono, int num) : mono_(mono), num_(num) {}
    AsyncJob(const AsyncJob&) = delete;
    void Start();  // the workers end with their component

    using Job = std::function<engine::Routine()>;
    void Add(Job, std::function<void()> cancelAction = {});
    void Cancel();  // waiting jobs get their cancelAction instead; running jobs continue
    bool IsIdle() const { return !isCancel_ && jobList_.empty(); }

    // Frames to wait after each job, more on a slow device. None: no wait.
    void SetWantedWaitFramesBetweenJobs(std::optional<int> frames) {
        waitFrames_ = frames;
        waitFramesMin_ = frames.value_or(0);
    }

private:
    struct Unit {
        Job action;
        std::function<void()> cancelAction;
        bool isTerminator = false;  // marks the end of a cancellation
    };
    static engine::Routine Work(AsyncJob*);
    static engine::Routine MeasureFrames(AsyncJob*);
    void AdaptPace();
    engine::Component& mono_;
    int num_;
    std::deque<Unit> jobList_;
    bool isCancel_ = false;
    std::optional<int> waitFrames_;
    int waitFramesMin_ = 0;
    FramerateProfiler framerateProfiler_;
};
}  // namespace quivel
