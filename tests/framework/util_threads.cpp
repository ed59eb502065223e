/*
 * Checks the thread pool, the helpers for calling functions and events, and the shuffle. Jobs run
 * on the pool's threads while the test thread polls their state through WaitFor, so the tests
 * depend on conditions instead of fixed delays. The callback tests pin down what a caller gets
 * from an unset function or an event with several handlers.
 */
#include <gtest/gtest.h>

#include <future>

#include "engine/core/log.h"
#include "framework/util/callbacks.h"
#include "framework/util/lean_thread_pool.h"

using namespace quivel;

namespace {
// Gives up after 20 seconds, so a job that never ends fails the test instead of hanging it. The
// condition is asked once more at the end, which is the result that counts.
void WaitFor(auto done) {
    auto const end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
    while (!done() && std::chrono::steady_clock::now() < end) std::this_thread::yield();
    EXPECT_TRUE(done());
}
// The caller shares ownership of the job and can still ask about it after the pool has let it go.
std::shared_ptr<ParallelJob> Add(LeanThreadPool& pool, std::function<void()> action) {
    auto job = std::make_shared<ParallelJob>(std::move(action));
    pool.AddJob(job);
    return job;
}
}  // namespace

TEST(Threads, JobsRunInOrderAndTellTheirErrors) {
    auto const former = engine::SetLogSink([](engine::LogLevel, std::string_view) {});
    // With a single thread the jobs run one after another, which is what makes the order
    // predictable.
    LeanThreadPool pool(1);
    std::vector<int> order;
    Add(pool, [&] { order.push_back(1); });
    // The exception is kept in the job and must not end the thread, because the next job needs it.
    auto const failing = Add(pool, [&] { throw std::runtime_error("broken"); });
    auto const last = Add(pool, [&] { order.push_back(2); });
    WaitFor([&] { return last->isDone(); });
    // The vector has no lock. It is read once the last job is done, when no job writes to it any
    // more.
    EXPECT_EQ(order, (std::vector{1, 2}));
    EXPECT_TRUE(failing->isDone());
    EXPECT_TRUE(failing->Error());
    // A job that is done does not run its action again.
    last->Run();
    EXPECT_EQ(order.size(), 2u);
    engine::SetLogSink(former);
}

TEST(Threads, QuittingWaitsForWhatRunsAndDropsTheRest) {
    LeanThreadPool pool(2);
    std::promise<void> go;
    // Shared, because two jobs wait for the same signal, and a plain future can be waited on by
    // one owner.
    auto const gate = go.get_future().share();
    std::atomic<int> started = 0;
    auto const wait = [&, gate] { ++started, gate.wait(); };
    auto const running = Add(pool, wait), running2 = Add(pool, wait);
    // Both threads must be busy before the next job is added, or that job could start before Quit.
    WaitFor([&] { return started == 2; });
    auto const waiting = Add(pool, [] {});
    // Quit returns at once. HasQuit turns true after the running jobs have ended, and these are
    // held by the gate until set_value.
    pool.Quit();
    EXPECT_FALSE(pool.HasQuit());
    go.set_value();
    WaitFor([&] { return pool.HasQuit(); });
    EXPECT_TRUE(running->isDone() && running2->isDone());
    EXPECT_FALSE(waiting->isDone());
}

TEST(Callbacks, MayBeUnset) {
    std::function<int(int)> none;
    EXPECT_EQ(Call(none, 5), 0);
    engine::Event<int(int)> event;
    EXPECT_EQ(Call(event, 5), 0);
    EXPECT_TRUE(GetAllFuncCallResults(event, 5).empty());
    for (int factor : {1, 2, 3}) event.Add([=](int n) { return n * factor; });
    // An event answers with the result of its last handler, 5 * 3, not with the sum of 30.
    EXPECT_EQ(Call(event, 5), 15);
    EXPECT_EQ(GetAllFuncCallResults(event, 5), (std::vector{5, 10, 15}));
}

TEST(Callbacks, ShuffleDrawsOncePerStep) {
    std::vector<int> list{1, 2, 3, 4, 5, 6}, expected = list;
    engine::SeedRandom(3);
    FisherYatesShuffle(list);
    // Drawn right after the shuffle. The same number must follow the loop below, which shows that
    // the shuffle took exactly five draws for its six elements.
    int const next = engine::RandomRange(0, 1000);
    engine::SeedRandom(3);
    // The expected steps: swap the last of the first n elements with a random one among them, then
    // shrink n down to 2.
    for (int n = 6; n > 1; --n) std::swap(expected[engine::RandomRange(0, n)], expected[n - 1]);
    EXPECT_EQ(list, expected);
    EXPECT_EQ(engine::RandomRange(0, 1000), next);
}
