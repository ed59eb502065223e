// Plays many days of one player, each with a new program start. Home must always open, and the last starts must be as
// fast as the first.
// Usage: bench_days 100, from the project's folder
#include "app/day_of_a_player.h"
#include "clock.h"

using namespace quivel;

int main(int count, char** arguments) {
    int const days = count > 1 ? std::atoi(arguments[1]) : 100;
    FullDevice const device;
    int failures = 0;
    std::map<std::string, int> said;  // messages in the log, and the first day of each
    for (int day = 1; day <= days; ++day) {
        double const begun = bench::Now();
        DayOfAPlayer game(device.path);
        double started = 0, seconds = 0;
        game.whenHome = [&] {
            started = (bench::Now() - begun) / 1000;
            seconds = game.world.clock().unscaledTime;
        };
        for (auto& problem : game.Live(day - 1)) {
            ++failures;
            std::printf("day %d: %s\n", day, problem.c_str());
        }
        std::printf("day %3d: home appeared after %.2f s of CPU time, %.1f s of game time; %d rupies\n", day, started,
                    seconds, PlayerStaticData::UserRupyCount());
        for (auto& line : game.log)
            if (said.emplace(line, day).second) std::printf("  log: %s\n", line.c_str());
        std::fflush(stdout);
        game.Admin("clock", R"({"days": 1})");
    }
    return failures != 0;
}
