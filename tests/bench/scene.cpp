// Measures frames of a story's scene without drawing. It has five characters, two kinds of snow (one in 3D, with a
// moving camera) and a text that is being typed. More than 2 ms is too much for a phone.
// Run it from the project's folder.
#include "engine/render/renderer.h"
#include "frame_times.h"
#include "game/scenario/scene_files.h"
#include "screens/scenario/player/scene_stage.h"

using namespace quivel;

int main() {
    FullDevice const device;
    Played game(device.path, ServerAddress(), true);
    auto problem = game.Play(std::string(FirstWayHome) +
                             "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 1\ntap section20\nwait "
                             "StoryChapterSelectionFlowChart\npause 2.5\ntap panel\npause 0.7\ntap button1\nwait "
                             "Scenario2\npause 3\n");
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto const measure = [&](const char* what) {
        game.Play("tap tap\n");  // shows the next text
        MeasureFrames(game, what, 300, [](int) {});
    };
    measure("a scene:");
    auto scene = SceneScript::Read(
        "type\n5,1,hill,bg_scene_hill,-,-\n6,5,a,chara_500008,g,b,chara_500022,g,c,chara_500025,g,d,chara_500028,g,e,"
        "chara_1,g\n7,0,1,snow,scn_weather_snow,1\n15,1,deep,scn_depth_snow,1\n11,10,0,hill\n11,11,0,a,1,0,4,-1\n"
        "11,11,0,b,1,0,4,-0.5\n11,11,0,c,1,0\n11,11,0,d,1,0,4,0.5\n11,11,0,e,1,0,4,1\n11,12,0,0,1,snow,2,0\n"
        "11,28,0,0\n11,29,0,deep,1,0,5,900\n",
        "", "");
    auto& stage = *engine::FindObject("scene")->GetComponent<SceneStage>();
    AssetGroup files;
    AssetGroup::Names names;
    for (auto const& command : scene.commands) SceneFiles::Add(command, scene, names);
    files.Load(names);
    game.Until([&] { return files.IsLoaded(); });
    stage.Begin(scene, {});
    for (auto const& command : scene.commands) stage.Execute(command, false);
    game.Frames(300);
    measure("five people, and snow:");
    MeasureFrames(game, "and the camera flies:", 300, [&](int frame) {
        stage.Execute({SceneCommand::Camera3d, {{3, std::to_string(frame)}}}, false);
    });
    // The same thread also prepares the drawing.
    auto const renderer = engine::Renderer::Make({.width = 1280, .height = 720});
    if (!renderer) return 1;
    std::vector<float> preparations;
    for (int frame = 0; frame < 120; ++frame) {
        game.Frames(1);
        renderer->Draw(game.world);
        preparations.push_back(renderer->LastFrame().preparation);
    }
    std::ranges::sort(preparations);
    std::printf("preparing the drawing:       %6.3f ms a frame (median), longest %6.3f ms\n", double(preparations[60]),
                double(preparations.back()));
    return 0;
}
