// Measures a card master of 12,000 generated cards: loading time, memory, and how fast a card is found.
#include "masterdata/cards/card_master.h"

#include <malloc.h>

#include <algorithm>
#include <cstdio>
#include <random>

#include "clock.h"
#include "masterdata/card_rows.h"
#include "masterdata/cards/card_rules.h"

namespace {
// Generates the text of a card table, builds masters from it and looks cards up in the last one.
// Five masters are built only for their time and thrown away; the sixth stays, so that its memory
// can be counted and its cards searched. The memory is the difference between two calls of
// KeptMegabytes, one before any master exists and one while the sixth is alive.
double KeptMegabytes() {
    // Large blocks are mapped separately by malloc and are missing from uordblks, so hblkhd has to
    // be added.
    auto const info = mallinfo2();
    return double(info.uordblks + info.hblkhd) / (1 << 20);
}
}  // namespace

int main() {
    constexpr int cards = 12000;
    std::mt19937 random(7);
    std::string csv;
    std::vector<int> ids;
    for (int i = 0; i < cards; ++i) {
        // The parts can't overlap, because i / 2 * 1000 stays below 6,000,000. With i = 5 and a
        // random digit of 3, the id is 100000000 + 2000 + 1 + 30000000 = 130002001. The random
        // digit also keeps the ids from being in ascending order.
        int const id = 100000000 + i / 2 * 1000 + i % 2 + int(random() % 8) * 10000000;
        std::string const n = std::to_string(id);
        if (std::find(ids.begin(), ids.end(), id) != ids.end()) continue;
        ids.push_back(id);
        CardRow row(
            id, {{CardRow::CardNameId, "CN_" + n},
                 {CardRow::path, "card_" + n},
                 {CardRow::tribe, "LORD,MACHINE"},
                 {CardRow::SkillDescriptionId, "SD_" + n},
                 {CardRow::EvoSkillDescriptionId, "SDE_" + n},
                 {CardRow::skill, "damage,draw,powerup//damage,heal"},
                 {CardRow::skill_timing, "when_play,when_destroy,self_turn_end//when_evolve,when_attack"},
                 {CardRow::skill_condition, "character=me&{me.inplay.unit.count}>2,character=me,turn=self//none,none"},
                 {CardRow::skill_target, "character=op&target=inplay&card_type=unit&select_count=1,none,self//op,me"},
                 {CardRow::skill_option, "damage=3,draw=1,add_offense=1&add_life=1//damage=2,healing=2"},
                 {CardRow::skill_effect_target_type, "single,area_self,single//area_all,single"},
                 {CardRow::skill_move_type, "DIRECT,LINEAR,CENTER_TARGET_ALL"}});
        // The id in each value makes it different for each card, so equal texts can't make the
        // table look smaller than it is.
        for (int column : {27, 28, 32, 33, 37, 38, 43, 44, 50, 51, 54, 55, 56, 57, 58, 59, 60, 61, 74})
            row.cells[column] = "asset_" + std::to_string(column) + "_" + n;
        for (int column : {31, 41, 47, 53, 66, 67, 68, 69, 70, 71, 72, 73}) row.cells[column] = "0.75";
        csv += row.Line();
    }
    double const textSize = double(csv.size()) / (1 << 20), before = KeptMegabytes();

    double best = 1e9;
    for (int i = 0; i < 5; ++i) {
        std::string text = csv;
        // The copy of the text is made before the clock starts. The master is a temporary, so the
        // time includes its destruction. The shortest of the five runs is the one least disturbed.
        best = std::min(best, bench::Milliseconds([&] { quivel::CardMaster(std::move(text), {}); }));
    }
    quivel::CardMaster const master(csv, {});
    std::printf("%zu cards, %.1f MB of text: ready in %.1f ms, %.1f MB kept\n", master.GetAllParameters().size(),
                textSize, best, KeptMegabytes() - before);

    constexpr int lookUps = 20000000;
    // The size is a power of two, so that a bitwise and with size - 1 keeps the index in range
    // without a division.
    std::vector<int> asked(1 << 16);
    for (int& id : asked) id = ids[random() % ids.size()];
    std::size_t sum = 0;
    double const ms = bench::Milliseconds([&] {
        for (int i = 0; i < lookUps; ++i) {
            // Each look-up depends on the previous one, as in a search.
            sum += reinterpret_cast<std::size_t>(
                master.GetCardParameterFromId(asked[(i ^ (sum & 1)) & (asked.size() - 1)]));
        }
    });
    // Printing a part of sum keeps the compiler from removing the loop. 600 ms would give 600 *
    // 1e6 / 20,000,000 = 30 ns.
    std::printf("a look-up by id takes %.1f ns (%zu)\n", ms * 1e6 / lookUps, sum & 1);
}
