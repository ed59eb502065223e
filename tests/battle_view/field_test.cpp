// The stage: names, how it comes to stand, the camera's flight and shaking.
#include "battle/view/table/field.h"

#include <gtest/gtest.h>

#include "battle/view/table/field_camera.h"
#include "battle/view/table/field_rows.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::GameObject, engine::Vec3;

struct Stage : testing::Test {
    engine::LogSink before = engine::SetLogSink([this](auto level, std::string_view line) {
        if (level != engine::LogLevel::Info) log.emplace_back(line);
    });
    std::vector<std::string> log;
    bool hasFiles = (engine::SetResourceFolder(SOURCE_DIR "/content/app"), true);
    engine::World world;
    GameObject& container = GameObject::Create("3D");
    engine::Camera& camera = GameObject::Create("Camera", &container).AddComponent<engine::Camera>();
    GameObject& eye = camera.gameObject();
    BattleCamera battleCamera;
    std::unique_ptr<BackGroundBase> field = BackGroundBase::Make(9, "7");

    Stage() {
        eye.SetLocalPosition({0, -200, -900});
        eye.SetLocalEuler({-12, 0, 0});
    }
    ~Stage() override { engine::SetLogSink(before); }
    void Load(const char* layout) {
        engine::AddRenderComponents();
        static const engine::TemplateRow rows[] = {{"Bg/3DField09/_Battle3DField09", nullptr}};
        static std::string text;
        text = layout ? layout : "";
        engine::AddTemplateRows(rows);
        engine::SetLayoutSource([](std::string_view path) { return path.ends_with("3DField09") && !text.empty() ? &text : nullptr; });
        field->CreateField(battleCamera, container, nullptr);
        Run(0.2f);
    }
    void Run(float seconds) {
        for (float t = 0; t < seconds - 0.001f; t += 0.05f) world.Step(0.05f);
    }
    bool IsAtRest() const {
        return glm::distance(eye.LocalPosition(), Vec3(0, -200, -900)) < 0.01f && glm::distance(eye.LocalEuler(), Vec3(348, 0, 0)) < 0.01f;
    }
};

TEST_F(Stage, NumbersAreWrittenAsFilesHaveThem) {
    for (auto [id, text] : {std::pair(5, "05"), {99, "99"}, {100, "0100"}, {1004, "1004"}}) EXPECT_EQ(BackGroundBase::GetFieldIdString(id), text);
    for (auto [id, text] : {std::pair("7", "07"), {"1003", "1003"}, {"x7", "x7"}}) EXPECT_EQ(BackGroundBase::GetFieldIdString(std::string_view(id)), text);
    EXPECT_TRUE(log.empty());
    EXPECT_EQ(BackGroundBase::Make(777)->FieldId(), BackGroundBase::SIMPLE_STAGE_ID);
    BackGroundBase::Make(9, "../7");
    EXPECT_EQ(log.size(), 2u);
}

TEST_F(Stage, FliesToTheTableAndIsGoneWithTheBattle) {
    Load(R"({"children": [{"name": "md_bf_arna_root", "children": [{"name": "Particles09", "children": [
        {"name": "opening", "ParticleSystem": {"playOnAwake": false}}]}]}]})");
    ASSERT_TRUE(field->IsLoadDone);
    auto* const sparks = field->_fieldParticleSystemDictionary.Find("opening");
    ASSERT_TRUE(sparks);
    engine::Ref<GameObject> const object = field->Field();
    field->StartFieldOpening();
    EXPECT_EQ(eye.LocalPosition(), Vec3(2700, -880, 300));
    EXPECT_TRUE(sparks->IsPlaying());
    Run(1.9f);
    EXPECT_LT(glm::distance(eye.LocalPosition(), Vec3(-240, -190, -70)), 60);
    Run(2.3f);
    EXPECT_TRUE(IsAtRest());

    // The end of a shaking ends a flight, too.
    field->StartFieldOpening();
    Run(0.5f);
    battleCamera.ShakeCamera({9, 9, 9}, 1, 0)->Play();
    battleCamera.ShakeComplete()->Play();
    EXPECT_TRUE(IsAtRest());

    field->StartFieldOpening();
    field->Dispose();
    eye.SetLocalPosition(Vec3(0));
    engine::tween::Stop(eye);
    Run(3);
    EXPECT_EQ(eye.LocalPosition(), Vec3(0)) << "its opening goes on";
    EXPECT_FALSE(object);
    EXPECT_TRUE(field->_fieldObjDictionary.All().empty());
}

TEST_F(Stage, DoesWithoutMissingParts) {
    Load("{}");
    EXPECT_TRUE(field->IsLoadDone);
    field->StartFieldOpening();
    Run(5);
    EXPECT_TRUE(IsAtRest());
}
}  // namespace battle
