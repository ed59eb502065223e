// Measures frames while a list of a thousand gifts is scrolled and loads page after page. Players would notice more
// than 0.5 ms.
// Run it from the project's folder.
#include "app/played_game.h"
#include "frame_times.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/requests/home/home_tasks.h"

using namespace quivel;

int main() {
    FullDevice const device;
    Played game(device.path);
    auto problem = game.Play(FirstWayHome);
    game.Admin("gifts", "{\"number\": 1000, \"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    if (problem.empty())
        problem = game.Play(
            "tap entry1\nwait Mission\npause 1\ntap BackButton\nwait MyPage\npause 1\ntap entry0\n"
            "wait Mail\npause 1\n");
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto* const list = engine::FindComponents<SimpleScrollViewUI>().front();
    auto* const view = list->gameObject().GetComponentInChildren<engine::ScrollView>(true);
    if (!view) return std::fprintf(stderr, "The list of gifts was not found.\n"), 1;
    MeasureFrames(game, "at rest:", 300, [](int) {});
    MeasureFrames(game, "scrolled:", 3000, [&](int) { view->MoveRelative({0, 60}); });
    std::printf("%zu gifts were loaded\n", Data::MailTop->mail_data_list.size());
    return 0;
}
