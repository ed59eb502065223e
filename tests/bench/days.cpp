// Many days of one player, each with a new start of the program: his stamp, missions, gifts, a lost battle and a pack. The
// last days have to start as fast as the first, and home always opens. `bench_days 100`; run it from the project's folder.
#include "app/way_home.h"

using namespace quivel;

static double CpuSeconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

int main(int count, char** arguments) {
    int const days = count > 1 ? std::atoi(arguments[1]) : 100;
    FullDevice const device;
    int failures = 0;
    for (int day = 1; day <= days; ++day) {
        double const begun = CpuSeconds();
        WayHome game(device.path);
        auto const fail = [&](const char* what, const std::string& why) {
            ++failures;
            std::printf("day %d, %s: %s\n%s\n", day, what, why.c_str(), WayHome::Screen().c_str());
        };
        if (day == 1) game.Admin("missions", R"({"rest": false})");
        if (!game.GoHome(120)) {
            fail("start", "home doesn't open");
            break;
        }
        double const started = CpuSeconds() - begun, seconds = game.world.clock().unscaledTime;
        const std::pair<const char*, std::string> deeds[] = {
            {"missions", "tap entry1\nwait Mission\npause 1\ntap achievementTab\npause 1\n"},
            {"gifts", "tap entry0\nwait Mail\npause 1\n"},
            {"battle", IntoBattle() + "battle 1 1\npause 1\ntap BattleMenuBtn\ntap retireButton\nsee Give up this\n"
                                      "pause 0.5\ntap button1\nsee Defeat\n"},
            {"pack",
             "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\npause 1\ntap buyRupy\nsee How "
             "Many\npause 0.5\ntap buyButton\nsee Buy 1\npause 0.5\ntap button1\ntap SkipBtn\nsee Your New "
             "Cards\npause 0.5\ntap CloseButton\nwait Gacha\npause 0.5\n"}};
        for (auto& [what, lines] : deeds) {
            if (auto const problem = game.Play("pause 0.7\n" + lines); !problem.empty()) fail(what, problem);
            if (!game.GoHome(120)) fail(what, "no way home");
        }
        std::printf("day %3d: home after %.2f s of work, %.1f s by its clock; %d rupies\n", day, started, seconds,
                    PlayerStaticData::UserRupyCount());
        std::fflush(stdout);
        game.Admin("clock", R"({"days": 1})");
    }
    return failures != 0;
}
