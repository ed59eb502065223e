// Card effects without a server. Their files are in a folder of the test.
#include "battle/view/effects/effect_playback.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "battle/show/vfx_mgr.h"
#include "engine/assets/loader.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "framework/booted_game.h"
#include "game/effects/effect_battle.h"

namespace battle {
namespace {
using engine::GameObject, engine::Vec3;
using quivel::EffectBattle, quivel::EffectEngineType;
using Move = quivel::EffectMoveType;

// Gives each test a world, a runner for the effects and a resource manager that loads from a
// folder written by the constructor. A test registers an effect with the runner, lets some frames
// pass and looks at what became of the object.
struct EffectPlayback : testing::Test {
    std::filesystem::path const folder = std::filesystem::temp_directory_path() / "effect_playback_test";
    // Members are destroyed in reverse order, so the world outlives the runner and the resources.
    engine::World world;
    VfxMgr runner;
    BattleResourceMgr resources;
    std::vector<std::string> log;
    engine::LogSink former;

    EffectPlayback() {
        // The sink writes to a member of this object, so the former one is kept and must be put
        // back before the object goes.
        former = engine::SetLogSink([this](engine::LogLevel, std::string_view text) { log.emplace_back(text); });
        std::filesystem::create_directories(folder / "Effect/Effects");
        // The stream is a temporary that closes at the end of the statement, so the file is
        // complete before anything loads it. The child's particles last 0.8 seconds at most (0.4
        // of duration and 0.4 of lifetime), less than the flight of one second in Play.
        std::ofstream(folder / "Effect/Effects/bolt.template.json")
            << R"({"ParticleSystem": {"burst": 0}, "children": [{"name": "ef_bolt", "ParticleSystem": {"duration": 0.4, "startLifetime": 0.4}}]})";
        engine::SetResourceFolder(folder);
        engine::ConnectTemplatesToAssets();
        engine::AddRenderComponents();
    }
    ~EffectPlayback() override {
        // The runner ends its effects first, while the log and the resources still exist.
        runner.Dispose();
        engine::SetLogSink(former);
        std::filesystem::remove_all(folder);
    }
    // A frame lasts 0.1 seconds, so 10 frames are one second. The world moves before the runner in
    // each.
    void Frames(int count) {
        for (; count > 0; --count) {
            world.Step(0.1f);
            runner.Update(0.1f);
        }
    }
    // Loading ends some frames after the call, and the callback then hands over the effect. The
    // result is null if nothing was made within three frames.
    EffectBattle* Load(const char* name) {
        engine::Ref<EffectBattle> made;
        runner.RegisterSequentialVfx(resources.LoadAndCreateEffectBattleInstance(
            name, EffectEngineType::SHURIKEN, "", [&](EffectBattle* effect) { made = effect; }));
        Frames(3);
        return made.Get();
    }
    // The way leads 100 units along x and takes one second, so positions in the tests can be read
    // as parts of that way.
    EffectPlay Play(EffectBattle* effect, Move move, bool isPlayer = true) {
        return {.Effect = effect,
                .ResourceMgr = &resources,
                .StartPosition = [] { return Vec3(0); },
                .GetTargetPosition = [] { return Vec3(100, 0, 0); },
                .AnimationTime = 1,
                .IsPlayer = isPlayer,
                .MoveType = move};
    }
};

TEST_F(EffectPlayback, FliesToItsTargetAndGoesWhenItsParticlesHaveGone) {
    engine::Ref<EffectBattle> effect;
    runner.RegisterSequentialVfx(
        MakeVfx<BattleEffectPlaybackVfx>(resources, "bolt", EffectEngineType::SHURIKEN, "", [&](EffectBattle* made) {
            // The reference doesn't keep the effect alive: it turns false once the object is
            // destroyed, which the end of the test relies on.
            effect = made;
            return MakeVfx<SkillEffectBattleVfx>(Play(made, Move::LINEAR));
        }));
    // The number of frames that loading takes isn't fixed, so the test waits for the object to
    // become active, but for nine frames at most.
    for (int i = 0; i < 9 && !(effect && effect->gameObject().ActiveSelf()); ++i) Frames(1);
    ASSERT_TRUE(effect && effect->gameObject().ActiveSelf());
    auto& object = effect->gameObject();
    // The effect may already have flown a little when it is first seen, so only the side is
    // checked.
    EXPECT_GE(object.Position().x, 0);
    // 13 frames are 1.3 seconds, longer than the flight. The runner is free by then; the object
    // itself gets two more frames to disappear.
    Frames(13);
    EXPECT_TRUE(runner.IsEnd());
    Frames(2);
    EXPECT_FALSE(effect) << "the effect must be released";
}

TEST_F(EffectPlayback, EveryWayLeadsWhereItShould) {
    struct Case {
        Move move;
        Vec3 first, last;  // position after the first step and at the end
        float turn = 0;
    };
    float const unit = EffectPlay::TableUnit;
    // The effects belong to the opponent here. A turn of -90 degrees about z brings the up axis to
    // +x, the direction of the target. Move(99) has no name in this table and must leave the
    // effect where it starts.
    for (auto const& [move, first, last, turn] :
         std::initializer_list<Case>{{Move::NONE, {0, 0, 0}, {0, 0, 0}},
                                     {Move::DIRECT_REF, {100, 0, 0}, {100, 0, 0}, 180},
                                     {Move::SKIP, {0, 0, 0}, {100, 0, 0}},
                                     {Move::SKIP_LOOK, {0, 0, 0}, {100, 0, 0}, -90},
                                     {Move::SKIP_LOOK_ZERO, {0, 0, 0}, {100, 0, 0}},
                                     {Move::ARC, {0, 0, 0}, {100, 0, 0}},
                                     {Move::HOMING_WAIT, {0, 0, 0}, {100, 0, 0}},
                                     {Move::REVERSE, {100, 0, 0}, {0, 0, 0}},
                                     {Move::CENTER_SELF_ALL, {0, unit / 2, 0}, {0, unit / 2, 0}},
                                     {Move::DIRECT_CENTER_DIRECT, {0, 0, 0}, {100, 0, 0}},
                                     {Move::DIRECT_DECK, {0, 0, 0}, {0, 0, 0}},  // the place of the deck isn't set
                                     {Move(99), {0, 0, 0}, {0, 0, 0}}}) {
        SCOPED_TRACE(int(move));
        auto* effect = Load("bolt");
        ASSERT_TRUE(effect);
        auto& object = effect->gameObject();
        runner.RegisterSequentialVfx(MakeVfx<SkillEffectBattleVfx>(Play(effect, move, false)));
        // Updates of zero seconds bring the effect through its loading steps without moving it, so
        // the first position is seen before any of the way is covered.
        for (int i = 0; i < 20 && !object.ActiveSelf(); ++i) runner.Update(0);
        EXPECT_LT(glm::length(object.Position() - first), 1);
        engine::Ref<EffectBattle> const alive = effect;
        // The loop stops if the effect disappears, so the object isn't touched after its
        // destruction; the assertion below then reports it.
        for (int i = 0; i < 13 && alive; ++i) {
            object.NeedComponent<engine::ParticleSystem>();
            object.Child(0).GetComponent<engine::ParticleSystem>()->loop = true;  // keeps the effect alive
            Frames(1);
        }
        ASSERT_TRUE(alive);
        EXPECT_LT(glm::length(object.Position() - last), 1);
        // The remainder brings the difference into the range from -180 to 180. An angle read as
        // 270 matches a turn of -90: the difference is 360, and its remainder is 0.
        EXPECT_NEAR(std::remainder(object.LocalEuler().z - turn, 360), 0, 0.1f);
        // Another 11 seconds pass. The particles still loop, so it takes the time limit to end the
        // effect.
        Frames(110);
        EXPECT_FALSE(alive) << "no effect may take longer than ten seconds";
    }
}

// An effect that can't be loaded must still call back, with null, and then end. Otherwise the
// runner would wait for it and never be at its end.
TEST_F(EffectPlayback, WhatIsWaitedForEnds) {
    for (auto const* name : {"no_such_effect", "NONE", ""}) {
        bool isAsked = false;
        runner.RegisterSequentialVfx(
            MakeVfx<BattleEffectPlaybackVfx>(resources, name, EffectEngineType::SHURIKEN, "", [&](EffectBattle* made) {
                // Stays false if the callback isn't called, and also if it gets an effect.
                isAsked = !made;
                return MakeVfx<SkillEffectBattleVfx>(Play(made, Move::LINEAR));
            }));
        Frames(5);
        EXPECT_TRUE(isAsked && runner.IsEnd()) << name;
    }
    // A manager that does nothing and a callback that returns an empty Vfx must not block the
    // runner, either.
    runner.RegisterSequentialVfx(MakeVfx<BattleEffectPlaybackVfx>(
        IBattleResourceMgr::Null(), "bolt", EffectEngineType::SHURIKEN, "", [](auto*) { return Vfx(); }));
    Frames(6);
    EXPECT_TRUE(runner.IsEnd());
}

TEST_F(EffectPlayback, TemplatesAreCounted) {
    auto const path = "Effect/Effects/bolt";
    // -1 means that the template isn't loaded, unlike 0, which means loaded but not in use.
    EXPECT_EQ(resources.EffectRefCount("bolt"), -1);
    PlayToEnd(resources.LoadEffectBattle(path, "bolt", ""));
    // A second load has nothing to wait for and returns an empty Vfx, yet it counts as a use: the
    // count goes from 1 to 2.
    EXPECT_FALSE(resources.LoadEffectBattle(path, "bolt", "")) << "it is there";
    EXPECT_EQ(resources.EffectRefCount("bolt"), 2);
    // Templates in use survive this call: the count is still 2, so the first decrement below
    // leaves 1. The third decrement must not go below 0.
    resources.UnloadEffectBattle();
    for (int left : {1, 0, 0}) {
        PlayToEnd(resources.DecrementEffectBattleRefCount("bolt"));
        EXPECT_EQ(resources.EffectRefCount("bolt"), left);
    }
    // Now the count is 0, so the same call removes the template.
    resources.UnloadEffectBattle();
    EXPECT_EQ(resources.EffectRefCount("bolt"), -1);
    resources.Dispose();
}

// When a battle ends, an effect may still be loading, and the next battle may already use the same file.
TEST(BattleResources, ABattleThatEndsReleasesEachFileOnce) {
    quivel::Folder const folder;
    quivel::Game game(folder.path, "http://127.0.0.1:9/");
    ASSERT_TRUE(game.StartManagers());
    auto& manager = *quivel::Toolbox::AssetManager;
    auto const file = quivel::GetAssetTypePath("bolt", quivel::AssetLoadPathType::Effect2D, false);
    manager.RegistManifestRows(file + ",hash,common,1\n", "test");
    auto& handle = *manager.GetAssetHandle(file);
    // The file is entered by hand as a bundle without contents, so the sound is all that is left
    // to load.
    manager.SetAssetBundle(std::string(handle.filename()), nullptr, false);
    manager.SetObjectList(std::string(handle.filename()), {});
    handle.AddReference();  // the next battle's

    BattleResourceMgr ending;
    Vfx const loading = ending.LoadEffectBattle("", "bolt", "sound");
    EXPECT_EQ(handle.reference, 2);
    EXPECT_FALSE(loading->IsEnd()) << "its sound is still loading";
    ending.Dispose();
    // Dispose doesn't cut off the loading, so the game must run until it ends. The count went from
    // 1 to 2 by the load and must return to 1. If both Dispose and the end of the loading released
    // the file, it would be 0, and the next battle would lose it.
    ASSERT_TRUE(game.Until([&] { return loading->IsEnd(); }));
    EXPECT_EQ(handle.reference, 1);
}
}  // namespace
}  // namespace battle
