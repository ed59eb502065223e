// Measures the time that all cores need to draw the title, home and a battle without a graphics card.
// Run it from the project's folder.
#include <cstdio>

#include "app/played_game.h"
#include "clock.h"
#include "engine/core/random.h"
#include "engine/render/renderer.h"

using namespace quivel;

int main() {
    FullDevice const device;
    Played game(device.path, ServerAddress(), true);
    engine::SeedRandom(9);
    auto const renderer = engine::Renderer::Make({.width = 1366, .height = 747});
    if (!renderer) return 1;
    double drawing = 0;
    bool isDrawn = false;
    game.world.AddPhase(engine::World::Phase::Draw, [&] {
        if (!isDrawn) return;
        drawing += bench::Milliseconds(
            [&] {
                renderer->Draw(game.world);
                renderer->ReadPixels();  // otherwise, the driver would draw later
            },
            bench::ProgramTime);
    });
    struct {
        const char *name, *way;
    } const places[] = {{"title", "wait Title"}, {"home", FirstWayHome}, {"battle", "battle 9 3"}};
    for (auto& [name, way] : places) {
        auto const problem = game.Play(std::string(way) == "battle 9 3" ? IntoBattle() + way : way);
        if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
        isDrawn = true;
        game.Frames(60);
        drawing = 0;
        constexpr int frames = 120;
        game.Frames(frames);
        isDrawn = false;
        std::printf("%-8s %5.1f ms a frame, %d draw calls\n", name, drawing / frames, renderer->LastFrame().drawCalls);
    }
    return 0;
}
