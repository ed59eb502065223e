// The light of the stage.
#include "battle/view/scene/stage_tint.h"
#include "engine/render/material.h"
#include "game/game_world.h"

namespace battle {
// The stage's light is a global shader colour, read here by its red part, while the world runs at
// 60 frames a second. A fade has to start from its own first value, whatever the light was before.
struct StageLight : quivel::GameTest {
    void Frames(int count) {
        while (count-- > 0) world.Step(1 / 60.0f);
    }
    static float Light() { return engine::RenderSettings::Get().globalColors.at("_ColorBG").r; }
};
TEST_F(StageLight, FadesFromItsOwnStartEachTime) {
    constexpr float dark = 90 / 255.0f;
    auto& tint = engine::GameObject::Create("tint").AddComponent<SetShaderGlobalColorBG>();
    EXPECT_EQ(Light(), 1);
    tint.ChangeGlobalShaderColorFadeIn();
    // Ten frames are a sixth of a second, still within the fade; the 20 frames used below are
    // enough to finish one.
    Frames(10);
    EXPECT_TRUE(tint.IsFadeIn);
    EXPECT_GT(Light(), dark);
    tint.ChangeGlobalShaderColorFadeOut();
    EXPECT_EQ(Light(), dark) << "from the dark at once";
    Frames(20);
    EXPECT_EQ(Light(), 1);
    tint.ChangeGlobalShaderColorFadeIn();
    Frames(20);
    EXPECT_EQ(Light(), dark);
    // The last stage was left dark, and a new one must reset the light as soon as it's added.
    auto& next = engine::GameObject::Create("next stage").AddComponent<SetShaderGlobalColorBG>();
    EXPECT_FALSE(next.IsFadeIn);
    EXPECT_EQ(Light(), 1);
}
}  // namespace battle
