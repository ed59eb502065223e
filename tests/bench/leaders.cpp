// Draws all leaders as battles show them into one picture: at rest, and in the middle of five motions.
// Usage: bench_leaders PICTURE, from the project's folder
#include <cstdio>
#include <fstream>

#include "app/played_game.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/assets/png.h"
#include "engine/core/templates.h"
#include "engine/render/renderer.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"

using namespace quivel;
using battle::IClassCharacter, battle::ShownBattle, engine::GameObject;

constexpr int LEADERS[] = {1, 2, 3, 4, 5, 6, 7, 8, 500008, 500011}, COUNT = std::size(LEADERS);
// Each leader gets a cell of 260 by 290 pixels, so a row of ten is 2600 wide. The layer sets the
// cards apart from the battle that is still in the world.
constexpr int PLACE = 260, WIDTH = COUNT * PLACE, HEIGHT = 290, LAYER = 9;

struct Leader {
    std::unique_ptr<battle::PlayerClassCharacter> character;
    engine::Ref<GameObject> card;
};

// Builds one leader in the given column of the sheet. The id reaches the character through the
// enemy's CharaId in the battle's settings, as no later call here takes it, so it must be set
// before the character is made.
static Leader Make(ShownBattle& battle, GameObject& sheet, int id, int place) {
    battle.Contents.SetUp.Enemy.CharaId = id;
    auto& card = engine::MakeTemplate("Prefab/Card/ClassCard");
    card.SetParent(&sheet, false);
    card.SetLocalScale(engine::Vec3(0.5f));
    // Centres the row around 0: with ten leaders, place 0 is at -4.5 * 260 = -1170 and place 9 at
    // 1170.
    card.SetLocalPosition({(place - (COUNT - 1) / 2.0f) * PLACE, 0, 0});
    card.SetLayer(LAYER, true);
    card.SetActive(true);
    UIManager::GetInstance()->AttachAtlas(card, true);
    Leader leader{std::make_unique<battle::PlayerClassCharacter>(false), card};
    leader.character->_class().SetUp(card);
    leader.character->_class().SetAnimationEnable(true);
    // The loading only starts here. The caller has to run frames until VfxMgr is at its end before
    // it uses the leader.
    battle.VfxMgr->RegisterSequentialVfx(leader.character->_class().CreateLoadResouceVfx());
    return leader;
}

int main(int count, char** arguments) {
    if (count < 2) return std::fprintf(stderr, "Usage: bench_leaders PICTURE\n"), 1;
    FullDevice const device;
    Played game(device.path, ServerAddress(), true);
    // Plays into a battle first, because ShownBattle::GetIns() is dereferenced below and the
    // leaders need its settings and effects.
    if (auto const problem = game.Play(FirstBattle + "battle 9 1"); !problem.empty())
        return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto const renderer = engine::Renderer::Make({.width = 1280, .height = 720});
    if (!renderer) return 1;
    auto& battle = *ShownBattle::GetIns();
    auto& sheet = GameObject::Create("Sheet");
    auto& camera = GameObject::Create("Eye", &sheet).AddComponent<engine::Camera>();
    // The size is half of the visible height, so one unit is one pixel in a picture of 290 lines.
    // The mask lets through nothing but the cards' layer.
    camera.orthographic = true, camera.orthographicSize = HEIGHT / 2.0f, camera.cullingMask = 1 << LAYER;
    camera.nearClipPlane = -1000, camera.farClipPlane = 1000, camera.clearFlags = engine::Camera::Clear::SolidColor;
    camera.backgroundColor = {0.11f, 0.15f, 0.28f, 1};
    camera.gameObject().SetLocalPosition({0, 12, -100});
    std::vector<Leader> leaders;
    for (int id : LEADERS) {
        leaders.push_back(Make(battle, sheet, id, int(leaders.size())));
        // Waits for each leader's loading before the next Make overwrites the shared CharaId.
        game.Until([&] { return battle.VfxMgr->IsEnd(); }, 60);
    }
    game.Frames(120);

    using enum IClassCharacter::MotionType;
    struct {
        IClassCharacter::MotionType motion;
        // How far into the motion the picture is taken, in frames.
        int frames;
    } const rows[] = {{idle, 30}, {greet, 40}, {damage, 8}, {extra_2, 60}, {positive_2, 50}, {negative_2, 70}};
    // Starts without pixels and grows by one picture per motion. This works because each picture
    // has the full width of the sheet, so its lines can simply follow the previous ones. After six
    // rows there are 6 * 290 = 1740 lines, as the height says.
    engine::Image all{WIDTH, HEIGHT * int(std::size(rows)), {}};
    for (auto const& row : rows) {
        // All leaders start in the same frame, so the picture shows them at the same point of the
        // motion.
        for (auto& leader : leaders) leader.character->_class().PlayMotion(row.motion);
        game.Frames(row.frames);
        renderer->Draw(game.world);  // 3D leaders are first drawn into a texture
        auto const picture = renderer->Photograph(game.world, camera, WIDTH, HEIGHT);
        all.pixels.insert(all.pixels.end(), picture.pixels.begin(), picture.pixels.end());
        // Leaves the motion 240 more frames before the next one starts.
        game.Frames(240);
    }
    std::ofstream(arguments[1], std::ios::binary) << engine::WritePng(all);
    leaders.clear();
    return 0;
}
