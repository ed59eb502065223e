// How long a frame takes, without drawing, while a list of 1,000 people with 300 pictures that come late is scrolled,
// and when it rests. More than 0.5 ms are too much for a phone. Run it from the project's folder.
#include <algorithm>
#include <cstdio>
#include <ctime>

#include "app/many_people.h"

using namespace quivel;

static double Now() {
    timespec now;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) * 1e-6;
}

int main() {
    FullDevice const device;
    Played game(device.path);
    auto const problem = game.Play(FirstWayHome);
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto const measure = [&](const char* what, auto&& move) {
        std::vector<double> times;
        for (int i = 0; i < 600; ++i) {
            double const start = Now();
            move(i);
            game.world.Step(1 / 60.0f);
            times.push_back(Now() - start);
        }
        std::ranges::sort(times);
        std::printf("%-28s %6.3f ms a frame, one in ten %6.3f ms, one in a hundred %6.3f ms\n", what, times[300],
                    times[540], times[594]);
    };
    measure("home, without a list:", [](int) {});
    ManyPeople const people(game);
    int wrong = 0;
    measure("pictures come, scrolled:", [&](int) {
        people.list->ScrollView().MoveRelative({0, 60});
        wrong += people.Look().wrong;
    });
    game.Frames(600);
    measure("all are there, scrolled:", [&](int i) {
        people.list->ScrollView().MoveRelative({0, i % 200 < 100 ? 60 : -60});
    });
    measure("all are there, at rest:", [](int) {});
    std::printf("%d wrong pictures\n", wrong);
    return 0;
}
