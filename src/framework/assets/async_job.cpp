/*
 * Runs queued jobs in num_ routines that share one list. A routine takes the first job, waits for
 * its end and then pauses for waitFrames_ frames, which AdaptPace adjusts to the frame rate that
 * MeasureFrames records.
 */
#include "framework/assets/async_job.h"

#include <algorithm>

#include "engine/core/log.h"

namespace quivel {
using namespace engine;

void AsyncJob::Start() {
    for (int i = 0; i < num_; ++i) mono_.StartRoutine(Work(this));
    mono_.StartRoutine(MeasureFrames(this));
}

void AsyncJob::Add(Job action, std::function<void()> cancelAction) {
    jobList_.push_back({std::move(action), std::move(cancelAction)});
}

void AsyncJob::Cancel() {
    if (isCancel_ || jobList_.empty()) return;
    isCancel_ = true;
    // Marks where the cancelling ends. Jobs before it get their cancelAction; later ones run
    // normally, since reaching it clears isCancel_. A job already running isn't stopped here.
    jobList_.push_back({{}, {}, true});
}

Routine AsyncJob::Work(AsyncJob* jobs) {
    for (;;) {
        while (!jobs->jobList_.empty()) {
            Unit unit = std::move(jobs->jobList_.front());
            jobs->jobList_.pop_front();
            if (unit.isTerminator) {
                jobs->isCancel_ = false;
                continue;
            }
            try {
                if (jobs->isCancel_) {
                    if (unit.cancelAction) unit.cancelAction();
                    continue;
                }
                co_await unit.action();
            } catch (const std::exception& e) { LogError(std::string("an asset job: ") + e.what()); }
            jobs->AdaptPace();
            for (int i = 0, count = jobs->waitFrames_.value_or(0); i < count; ++i) co_await NextFrame();
        }
        co_await NextFrame();
    }
}

// Does nothing without a waitFrames_ value. Between 20 and 30 frames per second the pause stays as
// it is, so it doesn't swing back and forth.
void AsyncJob::AdaptPace() {
    auto const fps = framerateProfiler_.Fps();
    if (!waitFrames_ || !fps) return;
    if (*fps < 20)
        *waitFrames_ += WAIT_FRAMES_INCREMENT;
    else if (*fps > 30)
        waitFrames_ = std::max(*waitFrames_ - WAIT_FRAMES_DECREMENT, waitFramesMin_);
    else
        return;
    framerateProfiler_.Init();
}

Routine AsyncJob::MeasureFrames(AsyncJob* jobs) {
    jobs->framerateProfiler_.Init();
    for (;;) {
        jobs->framerateProfiler_.Update();
        co_await NextFrame();
    }
}
}  // namespace quivel
