// Measures frames without drawing while eight legendary cards from one pack are turned over at once, and afterwards.
// More than 2 ms is too much for a phone.
// Run it from the project's folder.
#include "frame_times.h"
#include "screens/shop/opening/card_pack_manager.h"

using namespace quivel;

int main() {
    FullDevice const device;
    Played game(device.path);
    auto problem = game.Play(FirstWayHome);
    auto const measure = [&](const char* what, int frames) { MeasureFrames(game, what, frames, [](int) {}); };
    measure("home:", 600);
    PackShow show{.pack = std::make_shared<PackConfig>(), .onEnd = [](bool) {}};
    for (int i = 0; i < 8; ++i) show.opened.pack_list.push_back({.card_id = 101041010});
    CardPackManager::Start(std::move(show));
    problem += game.Play("see Tap to open\ntap 640 360\nsee 1/1\ndrag packCard0 to packCard7");
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    measure("eight legends turn:", 80);
    game.Play("see OK\ntap packCard0\nkey back");
    measure("they lie in rows:", 300);
    return 0;
}
