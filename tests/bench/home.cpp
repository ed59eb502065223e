// Measures frames of home without drawing: when it opens, after twenty visits to other screens, and with a background
// that the player has chosen. They should take less than 0.1 ms.
// Run it from the project's folder.
#include "app/left_behind.h"
#include "frame_times.h"

using namespace quivel;

int main() {
    FullDevice const device;
    Played game(device.path);
    auto const play = [&](const std::string& lines) {
        if (auto const problem = game.Play(lines); !problem.empty()) std::printf("%s\n", problem.c_str());
    };
    auto const measure = [&](const char* what) {
        auto const [objects, files] = ObjectsAndFiles();
        MeasureFrames(game, what, 3000, [](int) {});
        std::printf("%42zu objects, %zu files\n", objects, files);
    };
    play(FirstWayHome);
    measure("home as it opens:");
    for (int visit = 1; visit <= 20; ++visit) {
        play(
            "tap footer6\npause 1\ntap informationButton\nsee Welcome\npause 0.5\nkey back\npause 1\n"
            "tap footer4\npause 1\ntap deckPanel\npause 0.7\ntap deckIntroduction\nsee Fill the board\npause 1\n"
            "key back\npause 1\ntap footer0\nwait MyPage\npause 1.5\n");
        if (visit == 1) measure("after one visit:");
    }
    measure("after twenty:");
    play("tap backgroundButton\nsee Home Background\npause 0.7\ntap picture3\npause 0.5\ntap button1\npause 3\n");
    measure("with a background that the player chose:");
    return 0;
}
