// Measures what frames of the whole game cost the main thread, without drawing.
#pragma once

#include <algorithm>
#include <cstdio>
#include <vector>

#include "app/played_game.h"
#include "clock.h"

namespace quivel {
// move(i) performs the player's actions in frame i.
template <class Move>
void MeasureFrames(Played& game, const char* what, int frames, Move&& move) {
    std::vector<double> times;
    for (int i = 0; i < frames; ++i)
        times.push_back(bench::Milliseconds([&] {
            move(i);
            game.world.Step(1 / 60.0f);
        }));
    std::ranges::sort(times);
    auto const at = [&](double share) { return times[std::size_t(share * double(times.size() - 1))]; };
    std::printf("%-28s %6.3f ms a frame (median), 10%% over %6.3f ms, 1%% over %6.3f ms, longest %6.3f ms\n", what,
                at(0.5), at(0.9), at(0.99), times.back());
}
}  // namespace quivel
