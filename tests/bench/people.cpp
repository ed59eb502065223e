// Measures frames without drawing: scrolling a ranking of 120 players, scrolling a list of 1,000 players with 300
// pictures that load late, and the list at rest. More than 0.5 ms is too much for a phone.
// Run it from the project's folder.
#include "app/many_people.h"
#include "frame_times.h"

using namespace quivel;

int main() {
    FullDevice const device;
    Played game(device.path);
    auto const problem = game.Play(FirstWayHome);
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto const measure = [&](const char* what, auto&& move) { MeasureFrames(game, what, 600, move); };
    measure("home, without a list:", [](int) {});
    constexpr int longestRanking = 6;
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::RANKING_START_TYPE, longestRanking);
    game.Play("tap footer6\npause 1\ntap btnRanking\nwait Ranking\npause 1");
    auto* const ranking = engine::FindComponents<SimpleScrollViewUI>().at(0);
    measure("a ranking, scrolled:", [&](int i) { ranking->ScrollView().MoveRelative({0, i % 240 < 120 ? 60 : -60}); });
    measure("a ranking, at rest:", [](int) {});
    game.Play("tap footer0\nwait MyPage\npause 1");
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
