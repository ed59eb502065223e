// Measures frames with 2,000 sprites and 200 labels: at rest, with one change, and with everything moving.
#include <cstdio>

#include "clock.h"
#include "engine/core/world.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/ui/widget.h"

using namespace engine;

int main() {
    World world;
    const auto renderer = Renderer::Make({1280, 720, "", false});
    if (!renderer) return 1;
    auto& camera = GameObject::Create("camera").AddComponent<Camera>();
    camera.cullingMask = 1;
    camera.orthographic = true;
    // Half of the height of 720, so one unit is one pixel.
    camera.orthographicSize = 360;
    auto& panel = GameObject::Create("panel");
    panel.AddComponent<Panel>();

    std::vector<std::uint8_t> pixels(256 * 256 * 4, 200);
    Texture texture("atlas", 256, 256, pixels);
    Atlas atlas("atlas");
    atlas.texture = texture;
    // Cuts the texture into a grid of 4 by 4 squares of 64 pixels: s5 lies at (64, 64).
    for (int i = 0; i < 16; ++i)
        atlas.entries["s" + std::to_string(i)].rect = {float(i % 4) * 64, float(i / 4) * 64, 64, 64};
    Widget* last = nullptr;
    for (int i = 0; i < 2200; ++i) {
        auto& object = GameObject::Create("widget", &panel);
        // Every eleventh widget is a label: 200 of 2200. The last index, 2199, leaves a remainder
        // of 10, so last ends up as a sprite.
        if (i % 11) {
            auto& s = object.AddComponent<Sprite>();
            s.atlas = atlas;
            s.spriteName = "s" + std::to_string(i % 16);
            s.width = s.height = 24;
            last = &s;
        } else {
            auto& l = object.AddComponent<Label>();
            l.text = "Label 文字 " + std::to_string(i);
            l.fontSize = 16;
            last = &l;
        }
        // Spreads sprites and labels over the depths 0 to 6, so both kinds occur at each depth.
        last->depth = i % 7;
        // Makes 50 columns and 44 rows. The rows are only 16 apart while sprites are 24 high, so
        // neighbours overlap.
        object.SetLocalPosition({float(i % 50) * 25 - 612, float(i / 50) * 16 - 340, 0});
    }

    const auto measure = [&](const char* what, auto change) {
        constexpr int frames = 100;
        float preparation = 0;
        const auto draw = [&] {
            for (int i = 0; i < frames; ++i) {
                change(i);
                // The world is never stepped here, so the time is that of drawing alone, plus the
                // small change.
                renderer->Draw(world);
                preparation += renderer->LastFrame().preparation;
            }
            // The pixels can't be read before the last frame is finished, so the measured time
            // includes the drawing itself and not just handing it over.
            renderer->ReadPixels();
        };
        const double all = bench::Milliseconds(draw, bench::RealTime);
        std::printf("%-12s %6.2f ms a frame, %5.2f ms of it before drawing, %d draw calls\n", what, all / frames,
                    double(preparation) / frames, renderer->LastFrame().drawCalls);
    };
    // This and the next line do the same, but only the first run pays for what is prepared once,
    // such as the letters of the labels.
    measure("first", [](int) {});
    measure("still", [](int) {});
    measure("one changes", [&](int i) { last->color.r = float(i) / 100; });
    // Moves the parent, which shifts all 2,200 widgets at once.
    measure("all move", [&](int i) { panel.SetLocalPosition({float(i % 9), 0, 0}); });
}
