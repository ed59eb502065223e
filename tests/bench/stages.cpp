// Measures the frames of each stage, without drawing, while the camera flies to the table. If the first argument is a
// folder, it also draws twelve pictures of each flight into it, the last one at rest. Further arguments select stages.
// Run it from the project's folder, after node content/pack.mjs.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <sstream>

#include "battle/view/table/battle_parts.h"
#include "battle/view/table/field.h"
#include "battle/view/table/field_camera.h"
#include "battle/view/table/field_rows.h"
#include "engine/assets/bundle.h"
#include "engine/assets/loader.h"
#include "engine/assets/png.h"
#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/ui/layout.h"
#include "game/global/places.h"

using namespace engine;

// Looks up the bundles of a stage and of its scenery by name in the index of the content, and
// opens them by their hash. The caller keeps the result for as long as the stage is shown.
static std::vector<Assets> LoadPictures(int id, int scenery) {
    std::ifstream in("build/content/index.json");
    std::stringstream text;
    text << in.rdbuf();
    std::vector<Assets> all;
    auto const index = Json::Parse(text.str());
    for (auto& file : index["files"].Items())
        for (int stage : {id, scenery})
            if (file["name"].ToText() == "bg_3dfield" + battle::BackGroundBase::GetFieldIdString(stage) + ".pakrel" &&
                stage)
                if (auto bundle = AssetBundle::Open("build/content/files/" + file["hash"].ToText()))
                    all.push_back(bundle->LoadAllAssets());
    return all;
}

constexpr int WIDTH = 640, HEIGHT = 360, ROW = 4, LAST = 270;  // LAST: the number of frames, at 30 per second

// Copies a picture of WIDTH by HEIGHT into the sheet, line by line with four bytes per pixel.
// Places count from left to right and then down: place 5 is the second picture of the second row
// and begins at (360 * 4 + 1) * 640 * 4 bytes. The sheet has three rows, so place must be from 0
// to 11.
static void Put(Image& sheet, const Image& picture, int place) {
    for (int y = 0; y < HEIGHT; ++y) {
        auto const from = picture.pixels.begin() + std::ptrdiff_t(y) * WIDTH * 4;
        std::copy_n(from, WIDTH * 4,
                    sheet.pixels.begin() + (std::ptrdiff_t(place / ROW * HEIGHT + y) * ROW + place % ROW) * WIDTH * 4);
    }
}

int main(int count, char** arguments) {
    std::string const folder = count > 1 ? arguments[1] : "";
    // This setup is done once, before the loop builds the first template.
    SetResourceFolder("build/content/app");
    World world;
    auto const renderer = Renderer::Make({.width = WIDTH, .height = HEIGHT});
    if (!renderer) return 1;
    SetLayerNames(quivel::Global::LayerByName);
    AddUiComponents();
    AddRenderComponents();
    battle::AddBattleParts();
    ConnectTemplatesToAssets();
    for (auto& row : battle::FieldRows()) {
        auto const isWanted = [&](const char* text) { return std::atoi(text) == row.FieldId; };
        // Without a third argument all stages run. To select stages but draw no pictures, pass an
        // empty first argument.
        if (count > 2 && std::none_of(arguments + 2, arguments + count, isWanted)) continue;
        auto const assets = LoadPictures(row.FieldId, row.Scenery);
        auto& container = MakeTemplate("Prefab/Container/_Battle3DContainer");
        container.SetActive(true);
        // Leaves only the camera of the container active, so the table's other parts don't add to
        // the times.
        for (auto* part : container.Children()) part->SetActive(part->name == "Camera");
        battle::BattleCamera camera;
        auto const field = battle::BackGroundBase::Make(row.FieldId);
        field->CreateField(camera, container, nullptr);
        // Lets the stage load for at most 100 steps, which are 5 seconds of the world's time. The
        // flight starts only afterwards, so loading isn't part of the measured frames.
        for (int i = 0; i < 100 && !field->IsLoadDone; ++i) world.Step(0.05f);
        field->StartFieldOpening();
        std::vector<float> times;
        // The sheet is 2560 by 1080 and must have its full size from the start, because Put writes
        // into it and doesn't enlarge it.
        Image sheet{WIDTH * ROW, HEIGHT * 3, std::vector<std::uint8_t>(std::size_t(WIDTH * ROW * HEIGHT * 3 * 4))};
        for (int frame = 0; frame <= LAST; ++frame) {
            renderer->Draw(world);
            times.push_back(renderer->LastFrame().preparation);
            // Takes frames 1, 11, 21 and so on to 101, which dividing by 10 turns into the places
            // 0 to 10. Frame 270 fills place 11.
            if (!folder.empty() && (frame == LAST || (frame <= 101 && frame % 10 == 1)))
                Put(sheet, renderer->ReadPixels(), frame == LAST ? 11 : frame / 10);
            // Stepping after the drawing means that frame 0 shows the stage before the flight has
            // moved.
            world.Step(1 / 30.0f);
        }
        if (!folder.empty())
            std::ofstream(folder + "/" + std::to_string(row.FieldId) + ".png", std::ios::binary) << WritePng(sheet);
        // There are 271 times, so index 135 is the exact median.
        std::ranges::sort(times);
        std::printf("%4d %-22s %5.2f ms, at most %5.2f ms\n", row.FieldId, row.Name.c_str(),
                    double(times[times.size() / 2]), double(times.back()));
        // The field was created inside the container, so it is disposed of while that still
        // exists. Both must be gone before the next stage is built in the same world.
        field->Dispose();
        container.DestroyNow();
    }
}
