#include "core_world.h"

namespace engine {
namespace {
struct Host : Component {};

struct Routines : WorldTest {
    Routines() { life.clear(); }
    Host& host = GameObject::Create("host").AddComponent<Host>();
};

void Say(std::string_view what) { life += what; }
Routine Steps(Wait wait) {
    Say("1");
    co_await std::move(wait);
    Say("2");
}

TEST_F(Routines, WaitAsLongAsTheyAreTold) {
    struct Case {
        const char* name;
        Wait wait;
        int frames;
        float scale = 1;
    };
    bool open = false;
    Case const cases[] = {
        {"a frame", NextFrame(), 1},
        {"no time at all", Seconds(0), 1},
        {"half a second", Seconds(0.5f), 30},
        {"half a second at double speed", Seconds(0.5f), 15, 2},
        {"half a real second while time stands still", RealSeconds(0.5f), 30, 0},
        {"the frame's end", EndOfFrame(), 1},
        {"a condition", Until([&open, n = 0]() mutable { return open = ++n == 3; }), 3},
    };
    for (auto& c : cases) {
        life.clear();
        world.SetTimeScale(c.scale);
        auto const running = host.StartRoutine(Steps(c.wait));
        EXPECT_EQ(life, "1") << c.name;
        Frames(c.frames - 1);
        EXPECT_EQ(life, "1") << c.name;
        EXPECT_FALSE(running.IsDone()) << c.name;
        Frames(1);
        EXPECT_EQ(life, "12") << c.name;
        EXPECT_TRUE(running.IsDone()) << c.name;
    }
    life.clear();
    world.SetTimeScale(0);
    host.StartRoutine(Steps(Seconds(0.1f)));
    Frames(100);
    EXPECT_EQ(life, "1");
}

struct Held {
    Held() = default;
    Held(Held&& other) noexcept : live(std::exchange(other.live, false)) {}
    ~Held() {
        if (live) Say("released");
    }
    bool live = true;
};
Routine Hold(Held) {
    for (;;) co_await NextFrame();
}
Routine Outer(Held held) { co_await Hold(std::move(held)); }

TEST_F(Routines, EndWithTheirHost) {
    auto& object = host.gameObject();
    struct Case {
        const char* name;
        std::function<void()> end;
    } const cases[] = {
        {"host off and on", [&] { object.SetActive(false), object.SetActive(true); }},
        {"parent off and on", [&] { object.Parent()->SetActive(false), object.Parent()->SetActive(true); }},
        {"all stopped", [&] { host.StopAllRoutines(); }},
        {"destroyed", [&] { object.DestroyNow(); }},
    };
    object.SetParent(&GameObject::Create("parent"));
    for (auto& c : cases) {
        life.clear();
        auto const running = host.StartRoutine(Outer({}));
        Frames(2);
        c.end();
        EXPECT_EQ(life, "released") << c.name;
        EXPECT_TRUE(running.IsDone());
        running.Stop();
        Frames(2);
    }
}

Routine StopsItself(Ref<Host> host, Held) {
    host->StopAllRoutines();
    Say("still ");
    co_await NextFrame();
    Say("never");
}
TEST_F(Routines, MayStopThemselves) {
    host.StartRoutine(StopsItself(host, {}));
    Frames(2);
    EXPECT_EQ(life, "still released");
}

Routine Nested() {
    Say("a");
    co_await NextFrame();
    Say("b");
    throw std::runtime_error("broken");
}
Routine Catches() {
    try {
        co_await Nested();
    } catch (const std::exception& e) { Say(e.what()); }
    for (int i = 0; i < 100000; ++i) co_await Routine();  // must use neither frames nor the stack
    co_await Nested();
    Say("never");
}
TEST_F(Routines, FailuresArriveWhereTheyAreAwaited) {
    host.StartRoutine(Catches());
    Frames(3);
    EXPECT_EQ(life, "abbrokenab");
    EXPECT_EQ(log, std::vector<std::string>{"host (Host), routine: broken"});
}

Routine Quick() { co_return; }
Routine Deep() {
    for (int i = 0; i < 20000; ++i) co_await Quick();
    Say("done");
}
Routine WaitsFor(RunningRoutine other) {
    co_await other;
    Say("after");
}
TEST_F(Routines, WaitForOthers) {
    host.StartRoutine(Deep());
    EXPECT_EQ(life, "done");
    life.clear();
    auto& second = GameObject::Create("second").AddComponent<Host>();
    host.StartRoutine(WaitsFor(second.StartRoutine(Steps(NextFrame()))));
    host.StartRoutine(WaitsFor(second.StartRoutine(Quick())));
    EXPECT_EQ(life, "1after");
    Frames(1);
    EXPECT_EQ(life, "1after2after");  // both in the same frame
    life.clear();
    host.StartRoutine(WaitsFor(second.StartRoutine(Hold({}))));
    second.gameObject().DestroyNow();
    Frames(1);
    EXPECT_EQ(life, "releasedafter");  // waiting for a routine ends, too, when that routine is stopped
}

TEST_F(Routines, NeedAnActiveHost) {
    host.gameObject().SetActive(false);
    EXPECT_TRUE(host.StartRoutine(Steps(NextFrame())).IsDone());
    EXPECT_EQ(life, "");
    EXPECT_EQ(log.size(), 1u);
}

Routine Loads(std::shared_ptr<World::SceneLoad> load) {
    co_await load;
    Say("loaded");
}
TEST_F(Routines, WaitForScenes) {
    world.AddScenes({{"Next", [] {}}});
    host.gameObject().SurviveSceneLoads();
    host.StartRoutine(Loads(world.LoadSceneAsync("Next")));
    Frames(2);
    EXPECT_EQ(life, "loaded");
}

TEST_F(Routines, ADeadReferenceInAConditionEndsTheWait) {
    auto& other = GameObject::Create("other");
    host.StartRoutine(Steps(Until([ref = Ref<GameObject>(other)] { return ref->name.empty(); })));
    other.DestroyNow();
    Frames(2);
    EXPECT_EQ(life, "1");
    EXPECT_EQ(log.size(), 1u);
}
}  // namespace
}  // namespace engine
