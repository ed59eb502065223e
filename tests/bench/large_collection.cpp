// Plays through the screens that show cards, and lists the longest frames of each part, without drawing. With 8,000
// kinds of cards, no frame should take more than 100 ms. Prepare a folder with generated cards, and run it from there:
//     node tests/bench/large_collection.mjs 8000 /tmp/many && (cd /tmp/many && …/bench_large_collection)
#include <algorithm>
#include <cstdio>

#include "app/played_game.h"
#include "clock.h"

using namespace quivel;

// Like Played::Play, but measures each frame.
static bool Measure(Played& game, const char* what, const std::string& lines) {
    // One frame: its time in milliseconds, and the line of the script that was current during it.
    struct Frame {
        double time;
        std::string line;
    };
    std::vector<Frame> frames;
    Script script(lines, {IsScreenUp, [](auto&) { return true; }});
    double const start = bench::Now();
    double before = start;
    // The condition also serves as the probe. What passes between two calls is the frame's own
    // work, and it is measured as now - before.
    game.Until(
        [&] {
            double const now = bench::Now();
            // Read before Step, which may move on to the next line, so that a frame is listed
            // under the line that was current when it ran. The last frame has no line left and
            // gets an empty name.
            bool const isOver = script.IsDone() || !script.Problem().empty();
            frames.push_back({now - before, isOver ? "" : script.Line()});
            script.Step(game.world.clock().unscaledTime);
            before = bench::Now();
            // Adds the time of the script's own step, because a tap can do its work right there.
            // As before is set after the step, the next frame doesn't count it again.
            frames.back().time += before - now;
            return isOver;
        },
        600);
    std::printf("%-20s %6.2f s", what, (bench::Now() - start) / 1000);
    // Puts the longest first. The order in time is lost here, which is why each frame carries its
    // line. The min below keeps first() within range when a part took fewer than three frames.
    std::ranges::sort(frames, std::greater(), &Frame::time);
    for (auto const& frame : std::span(frames).first(std::min<std::size_t>(3, frames.size())))
        std::printf("   %5.0f ms \"%s\"", frame.time, frame.line.c_str());
    std::printf("\n");
    std::fflush(stdout);
    if (!script.Problem().empty()) std::printf("%s\n", script.Problem().c_str());
    return script.Problem().empty();
}

int main() {
    FullDevice const device;
    // Building blocks for the parts: home returns to MyPage, decks opens a screen from the footer,
    // and editor goes on from there to the list of decks.
    std::string const home = "key back\nwait MyPage\npause 1\n", decks = "tap footer4\npause 1\n",
                      editor = decks + "tap deckPanel\npause 1\ntap decks\nwait DeckList\npause 1\n";
    struct {
        const char* what;
        // The order matters, because each part starts on the screen where the one before it ended.
        // "pages", "filter" and "surplus" stay in the list that "list of cards" opened, and "cards
        // to destroy" leaves it through home. A new part must end where the next one expects to
        // begin.
        std::string lines;
    } const parts[] = {
        {"home", FirstWayHome},
        {"list of cards", decks + "tap cards\nwait CardAllList\npause 1\n"},
        {"pages", "tap BtnNextPage\npause 1\ntap BtnNextPage\npause 1\n"},
        {"filter",
         "tap CardSortingButton\npause 1\ntap 660 398\npause 0.1\ntap button1\npause 1\ntap "
         "CardSortingButton\npause 1\ntap ResetBtn\ntap button1\npause 1\n"},
        {"surplus",
         "tap BtnSellAll\npause 0.5\ntap btnAutoDestructMode\npause 1\ntap button1\nsee The surplus is "
         "now\npause 0.5\ntap button1\npause 1\n"},
        {"cards to destroy",
         "tap BtnSellAll\npause 0.5\ntap btnCardSelectMode\nwait CardDestruct\npause 1\nkey "
         "back\nwait CardAllList\npause 1\n" +
             home},
        {"deck editor", editor +
                            "tap 0\nsee View Cards\npause 0.5\ntap button1\nwait DeckCardEdit\npause 1\nkey "
                            "back\nwait DeckList\npause 1\n" +
                            home},
        {"ten packs",
         "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\npause 1\ntap "
         "buyRupy\nsee How Many\npause 0.5\ntap maxButton\npause 0.3\ntap buyButton\nsee Buy 10\npause "
         "0.5\ntap button1\ntap SkipBtn\nsee Your New Cards\npause 0.5\ntap CloseButton\npause 1\n" +
             home},
        {"battle", IntoBattle() + "battle 3 3\n"},
    };
    Played game(device.path);
    // Stops at the first problem, since the later parts would start from the wrong screen.
    for (auto const& [what, lines] : parts)
        if (!Measure(game, what, lines)) return 1;
    return 0;
}
