// Measures the program's memory after one battle and after many. It shouldn't grow.
// Usage: bench_battles 100, from the project's folder
#include <cstdio>
#include <fstream>

#include "app/played_game.h"

using namespace quivel;

static long Megabytes() {
    long all = 0, held = 0;
    std::ifstream("/proc/self/statm") >> all >> held;
    return held * sysconf(_SC_PAGESIZE) / 1000000;
}

int main(int count, char** arguments) {
    GiveBackMemory();
    int const battles = count > 1 ? std::atoi(arguments[1]) : 25;
    FullDevice const device;
    Played game(device.path, ServerAddress(), true);
    auto problem = game.Play(FirstWayHome);
    std::printf("home: %ld MB\n", Megabytes());
    for (int i = 1; i <= battles && problem.empty(); ++i) {
        problem = game.Play(IntoBattle() + "battle " + std::to_string(i) + "\nwait MyPage\npause 1\n");
        if (i == 1 || i % 5 == 0) std::printf("battle %d: %ld MB\n", i, Megabytes());
        std::fflush(stdout);
    }
    std::printf("%s\n", problem.c_str());
    return !problem.empty();
}
