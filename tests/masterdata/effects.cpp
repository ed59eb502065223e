/*
 * Checks how 2D effects are created from a template and how an emitter places one particle on each
 * child. The fixture itself plays the services that CreateEffect2D asks for, so the tests know the
 * template, the root scale and the shader in advance. Time passes only through World::Step, which
 * makes the particle counts repeatable.
 */
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "engine/render/material.h"
#include "engine/render/particles.h"
#include "masterdata/effect_helpers.h"

using namespace quivel;

namespace {
struct Effects : testing::Test, IEffect2dServices {
    engine::GameObject* LoadTemplate(std::string_view name) override { return name == "fire" ? &original : nullptr; }
    float RootScale() override { return 0.5f; }
    std::vector<std::string> SetUIParticleShader(engine::GameObject&, std::function<void()> done) override {
        // Called before returning, so the test can count the callback right after CreateEffect2D.
        done();
        return {"shader"};
    }
    // Declared before original, so that it exists when GameObject::Create runs.
    engine::World world;
    engine::GameObject& original = engine::GameObject::Create("fire");
};
}  // namespace

TEST_F(Effects, KeepTheirSizeAndTakeTheirColour) {
    original.AddComponent<engine::ParticleSystem>();
    int done = 0;
    std::vector<std::string> assets;
    Effect2dCreateParam param{.Parent = &engine::GameObject::Create("parent"),
                              .EffectName = "fire",
                              .ColorCode = ColorCode::eColorCodeId::WIN_ORB_EFFECT_COLOR,
                              .MaterialSetEndCallback = [&] { ++done; }};
    // refused, because nothing would release its assets
    EXPECT_EQ(EffectUtility::CreateEffect2D(param, *this), nullptr);
    param.UnloadAssetList = &assets;
    auto* const effect = EffectUtility::CreateEffect2D(param, *this);
    ASSERT_TRUE(effect);
    // The root scale of 0.5 is compensated: 1 / 0.5 = 2.
    EXPECT_FLOAT_EQ(effect->LocalScale().x, 2);
    EXPECT_EQ(effect->GetComponent<engine::ParticleSystem>()->startColor, (engine::Color{1, 0, 0, 1}));
    // The effect is handed over inactive, and the caller has to activate it.
    EXPECT_FALSE(effect->ActiveSelf());
    EXPECT_EQ(done, 1);
    EXPECT_EQ(assets, std::vector<std::string>{"shader"});
    param.EffectName = "unknown";
    EXPECT_EQ(EffectUtility::CreateEffect2D(param, *this), nullptr);
    EXPECT_EQ(MaterialDefine::CreateMask(3)->GetInt("_StencilMask"), 3);
}

TEST_F(Effects, OneParticleForEachChild) {
    auto& system = original.AddComponent<engine::ParticleSystem>();
    // Without a burst of its own, the system holds only what the emitter adds.
    system.burst = 0;
    system.startDelay = 0.1f;
    system.startLifetime = 100;
    original.AddComponent<SharedParticleEmitter>();
    for (float x : {1.0f, 2.0f, 3.0f}) engine::GameObject::Create("place", &original).SetLocalPosition({x, 0, 0});
    original.Child(1).AddComponent<UniqueParticleParam>().size = 7;
    original.Child(1).GetComponent<UniqueParticleParam>()->lifeTime = 100;
    // Ten steps make 0.3 s, well past the delay of 0.1 s, while the lifetime of 100 keeps all
    // particles countable.
    for (int i = 0; i < 10; ++i) world.Step(0.03f);
    ASSERT_EQ(system.particles.size(), 3u);  // only once, because it doesn't loop
    EXPECT_EQ(system.particles[1].startSize, 7);
    EXPECT_EQ(system.particles[2].startSize, system.startSize);
}
