// Measures how many moves per second the AI simulates on one core, including copies and values, and what a copy of its
// field costs. Each side has three to five followers.
#include <cstdio>
#include <random>

#include "battle/ai/moves/ai_tokens.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/board.h"
#include "clock.h"

using namespace battle;
using namespace battle::ai;

// Random boards are built, and each is searched by two kinds of AI, whose times and simulated
// moves are added up. Then a field is copied many times over to get the cost of one copy. The
// context and the field live for one board only, so nothing carries over to the next.
int main() {
    // The fixed seed gives the same boards in every run, so that results can be compared.
    std::minstd_rand chance(7);
    auto const upTo = [&](int most) { return 1 + int(chance() % unsigned(most)); };
    struct Search {
        const char* name;
        std::unique_ptr<IBattleSimulationAI> (*make)(AIContext&);
        double time = 0, longest = 0;
        long moves = 0;
    } searches[] = {{"every sequence", MakeFullSimulationAI}, {"fixed orders", MakeBestInPlayMoveAI}};
    double copying = 0;
    long bytes = 0;
    constexpr int positions = 60, copies = 20000;
    for (int i = 0; i < positions; ++i) {
        Board board;
        board.Me().Class().BaseLife = board.Foe().Class().BaseLife = 20;
        for (int n = 2 + upTo(3); n > 0; --n) board.Mine({Follower(upTo(5), upTo(6))});
        for (int n = 2 + upTo(3); n > 0; --n) board.Foes({Follower(upTo(5), upTo(6))});
        board.Hand({Follower(2, 2), Follower(3, 3), Spell()}).Deck(10);
        // Every third board has a guard. There are at least three foes, so the one at index 1
        // exists.
        if (i % 3 == 0) Give(board.Their(1), Ability::Guard);
        AIContext ai;
        ai.See(board.State(), true);
        AIFieldState const field(ai, EmptyPlayPtn);
        // The context keeps a bare pointer, so the field must stay alive during the searches.
        ai.CurrentVirtualField = &*field;
        for (auto& search : searches) {
            ai.SimulatedMoves = 0;
            double const time = bench::Milliseconds([&] { search.make(ai)->Simulate(field, i % 2, {}, nullptr); });
            search.time += time;
            search.longest = std::max(search.longest, time);
            search.moves += ai.SimulatedMoves;
            // Without clearing both tables, the second search could reuse values found by the
            // first and seem faster than it is.
            ai.FieldHashAndValueTable.clear();
            ai.FieldHashAndThreatenTable.clear();
        }
        // Made before the clock starts, so only repeated assignment to an existing copy is
        // measured.
        AIFieldState copy(field);
        copying += bench::Milliseconds([&] {
            for (int n = 0; n < copies; ++n) copy.Assign(field);
        });
        bytes += field.Memory().Used();
    }
    for (auto const& search : searches)
        std::printf("%s: %.0f moves a second; %ld in all, the longest search %.0f ms\n", search.name,
                    double(search.moves) / search.time * 1000, search.moves, search.longest);
    // The time is in milliseconds for 60 * 20000 = 1.2 million copies, so 1200 ms in all would be
    // 1 us each.
    std::printf("a copy of a field: %.2f us, %ld KB\n", copying / positions / copies * 1000, bytes / positions / 1024);
}
