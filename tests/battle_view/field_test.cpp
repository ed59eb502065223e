// The stage: its name, how it appears, and the camera's flight and shaking.
#include "battle/view/table/field.h"

#include <gtest/gtest.h>

#include <fstream>
#include <map>

#include "battle/view/scene/stage_tint.h"
#include "battle/view/table/field_camera.h"
#include "battle/view/table/field_rows.h"
#include "engine/assets/container.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "engine/render/animator.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/tween/tween.h"
#include "engine/ui/layout.h"

namespace battle {
using engine::GameObject, engine::Vec3;

// Sets up a world with a camera in a container and a stage that isn't created yet. Tests that need
// a stage with parts call Load, then move time on with Run. The log keeps what isn't mere
// information, so tests can demand silence.
struct Stage : testing::Test {
    engine::LogSink before = engine::SetLogSink([this](auto level, std::string_view line) {
        if (level != engine::LogLevel::Info) log.emplace_back(line);
    });
    std::vector<std::string> log;
    // The comma makes the call part of a member's initializer, so the folder is set before the
    // world and the stage are constructed.
    bool hasFiles = (engine::SetResourceFolder(SOURCE_DIR "/content/app"), true);
    engine::World world;
    GameObject& container = GameObject::Create("3D");
    engine::Camera& camera = GameObject::Create("Camera", &container).AddComponent<engine::Camera>();
    GameObject& eye = camera.gameObject();
    BattleCamera battleCamera;
    std::unique_ptr<BackGroundBase> field = BackGroundBase::Make(9, "7");

    Stage() {
        // This is the place of rest, to which each opening must return; IsAtRest compares with the
        // same numbers.
        eye.SetLocalPosition({0, -200, -900});
        eye.SetLocalEuler({-12, 0, 0});
    }
    ~Stage() override { engine::SetLogSink(before); }
    void Load(const char* layout) {
        engine::AddRenderComponents();
        static const engine::TemplateRow rows[] = {{"Bg/3DField09/_Battle3DField09", nullptr}};
        // The layout source is a lambda without captures and returns a pointer to the text, so the
        // text must be static and outlive this call.
        static std::string text;
        text = layout ? layout : "";
        engine::AddTemplateRows(rows);
        engine::SetLayoutSource(
            [](std::string_view path) { return path.ends_with("3DField09") && !text.empty() ? &text : nullptr; });
        field->CreateField(battleCamera, container, nullptr);
        // Creating a field takes some frames; IsLoadDone is true only afterwards.
        Run(0.2f);
    }
    void Run(float seconds) {
        // The small margin absorbs rounding. Four steps of 0.05 may add up to slightly less than
        // 0.2, and a fifth step would follow without it.
        for (float t = 0; t < seconds - 0.001f; t += 0.05f) world.Step(0.05f);
    }
    bool IsAtRest() const {
        // Angles are read back between 0 and 360, so the tilt of -12 appears as 348.
        return glm::distance(eye.LocalPosition(), Vec3(0, -200, -900)) < 0.01f &&
               glm::distance(eye.LocalEuler(), Vec3(348, 0, 0)) < 0.01f;
    }
};

TEST_F(Stage, NumbersAreWrittenAsFilesHaveThem) {
    // Numbers below 100 get two digits, larger ones four: 5 becomes 05, but 100 becomes 0100.
    for (auto [id, text] : {std::pair(5, "05"), {99, "99"}, {100, "0100"}, {1004, "1004"}})
        EXPECT_EQ(BackGroundBase::GetFieldIdString(id), text);
    // Ids given as text are filled up in the same way if they are numbers. Other text stays as it
    // is, without a complaint in the log.
    for (auto [id, text] : {std::pair("7", "07"), {"1003", "1003"}, {"x7", "x7"}})
        EXPECT_EQ(BackGroundBase::GetFieldIdString(std::string_view(id)), text);
    EXPECT_TRUE(log.empty());
    // An unknown number leads to the simple stage instead of null. This call and the next one,
    // whose text is no plain id, together write the two lines counted below.
    EXPECT_EQ(BackGroundBase::Make(777)->FieldId(), BackGroundBase::SIMPLE_STAGE_ID);
    BackGroundBase::Make(9, "../7");
    EXPECT_EQ(log.size(), 2u);
}

TEST_F(Stage, FliesToTheTableAndIsGoneWithTheBattle) {
    // The particles don't start by themselves, so if they play later, the opening has started
    // them.
    Load(R"({"children": [{"name": "md_bf_arna_root", "children": [{"name": "Particles09", "children": [
        {"name": "opening", "ParticleSystem": {"playOnAwake": false}}]}]}]})");
    ASSERT_TRUE(field->IsLoadDone);
    auto* const sparks = field->_fieldParticleSystemDictionary.Find("opening");
    ASSERT_TRUE(sparks);
    engine::Ref<GameObject> const object = field->Field();
    field->StartFieldOpening();
    EXPECT_EQ(eye.LocalPosition(), Vec3(2700, -880, 300));
    EXPECT_TRUE(sparks->IsPlaying());
    // the player sees through another camera, whose flight is the same for all stages
    auto const* const shown = engine::Camera::All().back();
    // The opening adds a camera, and the last one in the list is the one shown. When the flight
    // ends it must be gone, so that the stage's camera is last again.
    EXPECT_NE(shown, &camera);
    EXPECT_NEAR(shown->gameObject().Position().x, 0, 0.01f);
    Run(1.9f);
    EXPECT_LT(glm::distance(eye.LocalPosition(), Vec3(-240, -190, -70)), 60);
    // Together with the 1.9 seconds above this makes 4.2, the length allowed for an opening.
    Run(2.3f);
    EXPECT_TRUE(IsAtRest());
    EXPECT_EQ(engine::Camera::All().back(), &camera);

    // When a shake ends, the flight ends, too.
    field->StartFieldOpening();
    Run(0.5f);
    battleCamera.ShakeCamera({9, 9, 9}, 1, 0)->Play();
    // The flight is only half a second old here, so without this call the camera would still be
    // far from its place.
    battleCamera.ShakeComplete()->Play();
    EXPECT_TRUE(IsAtRest());

    field->StartFieldOpening();
    field->Dispose();
    // The camera is put elsewhere and its running motion stopped. If it moves again within three
    // seconds, a later step of the disposed stage's opening has done it.
    eye.SetLocalPosition(Vec3(0));
    engine::tween::Stop(eye);
    Run(3);
    EXPECT_EQ(eye.LocalPosition(), Vec3(0)) << "its opening must continue";
    EXPECT_FALSE(object);
    EXPECT_TRUE(field->_fieldObjDictionary.All().empty());
}

// An empty layout has neither particles nor objects to find. Loading must still be reported as
// done, and the camera must still land.
TEST_F(Stage, DoesWithoutMissingParts) {
    Load("{}");
    EXPECT_TRUE(field->IsLoadDone);
    field->StartFieldOpening();
    Run(5);
    EXPECT_TRUE(IsAtRest());
}

// ---- all stages, with the sample's layouts
static std::map<std::string, std::string> LayoutsOfStages() {
    // The index names the files by content; of these, the stage bundles are opened and their
    // templates collected by path.
    std::ifstream in(SOURCE_DIR "/build/content/index.json");
    std::string const text(std::istreambuf_iterator<char>(in), {});
    auto const index = engine::Json::Parse(text);
    std::map<std::string, std::string> layouts;
    for (auto& file : index["files"].Items()) {
        if (!file["name"].ToText().starts_with("bg_3dfield")) continue;
        engine::Container const bundle(SOURCE_DIR "/build/content/files/" + file["hash"].ToText());
        for (auto& entry : bundle.Entries())
            if (entry.kind == "template") layouts[entry.path] = bundle.Read(entry);
    }
    return layouts;
}

TEST_F(Stage, AllOpenShakeAndAnswerTouches) {
    engine::AddUiComponents();
    engine::AddRenderComponents();
    AddFieldComponents();
    AddSceneParts();
    // Static, because the layout source below can't capture and hands out pointers into this map.
    static auto const layouts = LayoutsOfStages();
    static std::vector<engine::TemplateRow> rows;
    for (auto& [path, text] : layouts) rows.push_back({path, nullptr});
    engine::AddTemplateRows(rows);
    engine::SetLayoutSource([](std::string_view path) {
        auto const found = layouts.find(std::string(path));
        return found == layouts.end() ? nullptr : &found->second;
    });
    // Counted before the first stage, so that a root object left behind by one of them shows at
    // the end.
    std::size_t const objects = engine::AllRoots().size();
    EXPECT_EQ(FieldRows().size(), 42u);
    for (auto& row : FieldRows()) {
        SCOPED_TRACE(row.Name);
        field = BackGroundBase::Make(row.FieldId);
        field->CreateField(battleCamera, container, nullptr);
        Run(0.2f);
        ASSERT_TRUE(field->IsLoadDone);
        field->StartFieldOpening();
        Vec3 const start = eye.LocalPosition();
        // The flight must start well away from the place of rest; otherwise the check after it
        // would prove nothing.
        EXPECT_GT(glm::distance(start, Vec3(0, -200, -900)), 100);
        // Stage 3 has the longer opening, so it gets 8.2 seconds instead of 4.2.
        Run(row.FieldId == 3 ? 8.2f : 4.2f);
        EXPECT_TRUE(IsAtRest());

        GameObject& toy = GameObject::Create("toy");
        toy.tag = "FieldGimic1";
        // A reference, so it follows the count through the touches below. It is read before
        // Dispose.
        auto const& touches = field->_gimicCntDictionary.find("FieldGimic1")->second;
        field->StartFieldGimic(toy);
        field->StartFieldShake();
        Run(0.1f);
        // The second touch comes 0.1 seconds after the first, while the answer to it and the shake
        // may still run.
        field->StartFieldGimic(toy);
        Run(10);
        // A toy whose verb is "once" must have set its count back to 0 after ten seconds, or it
        // wouldn't answer again. Other toys may keep counting.
        EXPECT_TRUE(touches == 0 || row.Gimic[0].Verb != "once") << "its toy stays busy";
        // Destroyed at once, so it isn't among the roots that are counted at the end.
        toy.DestroyNow();
        field->Dispose();
    }
    EXPECT_EQ(engine::AllRoots().size(), objects);
    for (auto& line : log)  // pictures and motions aren't loaded in this test
        if (line.find("there is no Bg/") == line.npos && line.find("there is no Images/") == line.npos &&
            line.find("there is no picture") == line.npos && line.find("motions") == line.npos)
            ADD_FAILURE() << line;
}

// The volcano's stone falls at the fifth touch, and comes back.
TEST_F(Stage, CountsTouches) {
    static std::string const text =
        R"({"children": [{"name": "md_bf_vlca_root", "children": [{"name": "Particles03"}, {"name": "md_bf_vlca_01_obj1"}]}]})";
    static engine::TemplateRow const rows[] = {{"Bg/3DField03/_Battle3DField03", nullptr}};
    engine::AddTemplateRows(rows);
    engine::SetLayoutSource([](std::string_view path) { return path.ends_with("3DField03") ? &text : nullptr; });
    field = BackGroundBase::Make(3);
    field->CreateField(battleCamera, container, nullptr);
    Run(0.2f);
    // The object is found by the last part of its name: md_bf_vlca_01_obj1 is listed as obj1.
    auto* const stone = field->_fieldObjDictionary.Find("obj1");
    ASSERT_TRUE(stone);
    GameObject& toy = GameObject::Create("toy");
    toy.tag = "FieldGimic2";
    auto const& touches = field->_gimicCntDictionary.find("FieldGimic1")->second;
    // The count is checked right after the touch; then a second passes, in which the stone can
    // move.
    auto const touch = [&](int expected) {
        field->StartFieldGimic(toy);
        EXPECT_EQ(touches, expected);
        Run(1);
    };
    // The toy has the tag FieldGimic2 here, so the count of FieldGimic1 stays 0.
    touch(0);
    toy.tag = "FieldGimic1";
    for (int i = 1; i <= 4; ++i) touch(i);
    EXPECT_NEAR(stone->LocalPosition().y, 0.53f, 0.01f);
    touch(5);
    EXPECT_NEAR(stone->LocalPosition().y, -1, 0.01f);
    // While the stone is down, a touch isn't counted, so 5 stays 5.
    touch(5);
    // With the two seconds of the last touches, about 8.2 seconds have passed since the fifth. The
    // count and the stone are then back at their start, and the toy can be used again.
    Run(6.2f);
    EXPECT_EQ(touches, 0);
    EXPECT_NEAR(stone->LocalPosition().y, 0.53f, 0.01f);
}
}  // namespace battle
