// One frame of a full screen without its drawing: 10,000 active components, 1,000 running tweens, 1,000 waiting routines.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <vector>

#include "engine/core/world.h"
#include "engine/tween/tween.h"

using namespace engine;

namespace {
struct Worker : Component {
    float turn = 0;
    void Update() override { turn += World::Get().clock().deltaTime; }
};
Routine GoOn(Ref<Worker> worker, int kind) {
    for (;;) {
        if (kind == 0) co_await NextFrame();
        else if (kind == 1) co_await Seconds(0.05f);
        else co_await Until([worker] { return worker->turn < 0; });
    }
}
}  // namespace

int main() {
    World world;
    std::vector<Worker*> workers;
    for (int i = 0; i < 100; ++i) {
        auto& group = GameObject::Create("group");
        for (int k = 0; k < 100; ++k) workers.push_back(&GameObject::Create("object", &group).AddComponent<Worker>());
    }
    for (int i = 0; i < 1000; ++i) {
        auto& object = workers[std::size_t(i) * 10]->gameObject();
        TweenArgs const args{.vector = Vec3(100), .time = 2, .ease = Ease::OutExpo, .loop = LoopType::PingPong, .isLocal = true};
        if (i % 3 == 0) tween::MoveTo(object, args);
        else if (i % 3 == 1) tween::RotateTo(object, args);
        else tween::ScaleTo(object, args);
        workers[std::size_t(i) * 10 + 5]->StartRoutine(GoOn(workers[std::size_t(i)], i % 3));
    }
    std::vector<double> times;
    for (int i = 0; i < 2000; ++i) {
        auto const start = std::chrono::steady_clock::now();
        world.Step(1 / 60.0f);
        times.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
    }
    std::ranges::sort(times);
    std::printf("a frame takes %.3f ms, one in a hundred more than %.3f ms\n", times[1000], times[1980]);
}
