// Measures the engine's own part of a frame: 10,000 components that each do a little, 1,000 running tweens, 1,000
// waiting routines, and a user interface of 500 buttons under a moving pointer.
#include <algorithm>
#include <cstdio>

#include "clock.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"

using namespace engine;

namespace {
struct Counter : Component {
    int count = 0;
    void Update() override { ++count; }
};

// Each wait is 1000 seconds long. All three measurements together step 3 * 500 / 60 = 25 seconds,
// so these routines stay asleep throughout.
Routine WaitForEver() {
    for (;;) co_await Seconds(1000);
}
Routine WaitUntilNever() {
    co_await Until([] { return false; });
}

template <class Change>
void Measure(World& world, const char* what, Change change) {
    constexpr int frames = 500;
    std::vector<double> times;
    for (int i = 0; i < frames; ++i) {
        change(i);
        // change(i) runs before the clock starts, so only the step is timed. An event pushed by
        // change is charged to the frame that handles it, not for its creation.
        times.push_back(bench::Milliseconds([&] { world.Step(1 / 60.0f); }));
    }
    std::ranges::sort(times);
    std::printf("%-40s %6.3f ms a frame, the slowest %6.3f ms\n", what, times[frames / 2], times.back());
}
}  // namespace

int main() {
    World world;
    for (int i = 0; i < 1000; ++i) {
        auto& object = GameObject::Create("object");
        for (int k = 0; k < 10; ++k) object.AddComponent<Counter>();
        // One way takes 2 seconds, but a measurement covers more than 8. The loop keeps the tween
        // busy until the end.
        tween::MoveTo(object, {.vector = {1, 2, 3}, .time = 2, .loop = LoopType::PingPong, .isLocal = true});
        auto& host = *object.GetComponent<Counter>();
        // Odd objects wait for a time and even ones for a condition, 500 of each kind.
        host.StartRoutine(i % 2 ? WaitForEver() : WaitUntilNever());
    }
    Measure(world, "components, tweens and routines", [](int) {});

    UiEvents::Get().Install(world);
    auto& eye = GameObject::Create("camera");
    eye.SetLocalPosition({0, 0, -10});
    auto& camera = eye.AddComponent<Camera>();
    camera.orthographic = true, camera.orthographicSize = 1, camera.cullingMask = ~0;
    auto& root = GameObject::Create("root").AddComponent<UiRoot>().gameObject();
    root.AddComponent<Panel>();
    for (int i = 0; i < 500; ++i) {
        auto& object = GameObject::Create("button", &root);
        // Fills 25 columns and 20 rows, from (-540, -300) to (540, 308). The steps of 45 and 32
        // leave gaps between sprites of 40 by 28, so the pointer also crosses empty places.
        object.SetLocalPosition({float(i % 25) * 45 - 540, float(i / 25) * 32 - 300, 0});
        auto& sprite = object.AddComponent<Sprite>();
        sprite.width = 40, sprite.height = 28;
        object.AddComponent<BoxCollider>();
        object.AddComponent<Button>();
    }
    // The 1,000 objects from above are still in the world, so this time includes theirs.
    Measure(world, "with 500 buttons", [](int) {});
    Measure(world, "with 500 buttons and a moving pointer", [](int i) {
        Input::Get().Push({.type = InputEvent::Type::Move, .position = {float(i * 7 % 1280), float(i * 3 % 720)}});
    });
}
