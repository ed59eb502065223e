// Measures what recording costs: a move with its records, and a frame that hands a replay over to be written.
#include <cstdio>

#include "app/played_game.h"
#include "battle/view/manager/battle_contents.h"
#include "battle/view/recorder/record_files.h"
#include "battle_view/recorded_battle.h"
#include "clock.h"

using namespace battle;

int main() {
    quivel::FullDevice const device;
    quivel::Played game(device.path);  // loads the texts of cards, because their numbers are recorded, too
    if (auto const fault = game.Play(quivel::FirstWayHome); !fault.empty()) return std::puts(fault.c_str()), 1;
    SampleCards const sample("build/content");
    auto const contents = StandardBattleContents({.Seed = 1});
    double times[2] = {}, worst = 0;
    int moves = 0;
    for (std::size_t pair = 0; pair < 64; ++pair)
        for (bool const isRecorded : {false, true}) {
            RecordedBattle battle(*contents.Cards, sample.Decks[pair / 8], sample.Decks[pair % 8], int(pair),
                                  isRecorded);
            times[isRecorded] += bench::Milliseconds([&] { battle.Play(); });
            if (!isRecorded) continue;
            moves += battle.moves;
            worst = std::max(worst, bench::Milliseconds([&] { battle.Write(int(pair) + 1); }));
        }
    RecordFiles::Flush();
    std::printf(
        "%d moves: %.3f ms each, recording adds %.3f ms; storing a replay blocks the game for %.3f ms at most\n", moves,
        times[false] / moves, (times[true] - times[false]) / moves, worst);
}
