// Effects with files, from loading to the last particle.
#include "battle/view/loaded_effects.h"

#include <gtest/gtest.h>

#include "battle/show/vfx_mgr.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"

namespace battle {
using engine::GameObject, engine::Vec3;

// Effects whose file is missing are run frame by frame in a bare world, to see when their objects
// appear, follow their target and go. A test hands an effect to the runner, and FramesUntil
// advances the runner and then the world until a condition holds. Effect() knows an effect only as
// the first root that isn't the target, so other roots left in the world would be mistaken for it.
// The log sink is shared with other tests, so the destructor puts the earlier one back.
struct LoadedEffects : testing::Test {
    engine::LogSink before = engine::SetLogSink([](auto, auto) {});  // hides the error about the effect's missing file
    engine::World world;
    VfxMgr runner;
    GameObject& target = GameObject::Create("target");
    ~LoadedEffects() override { engine::SetLogSink(before); }
    GameObject* Effect() const {
        for (auto* root : world.Roots())
            if (root != &target) return root;
        return nullptr;
    }
    // The condition is checked after a frame, not before it, so one that is true from the start
    // still runs exactly one frame and returns 1. After 99 frames it gives up and returns -1.
    int FramesUntil(auto isReached) {
        for (int frame = 1; frame < 100; ++frame) {
            runner.Update(0.1f);
            world.Step(0.1f);
            if (isReached()) return frame;
        }
        return -1;
    }
};

TEST_F(LoadedEffects, AppearFollowAndGo) {
    target.SetPosition({1, 2, 3});
    EffectPlace place(target);
    place.IsFollowAll = true;
    runner.RegisterSequentialVfx(MakeVfx<LoadAndPlayEffectVfx>("no_such_effect", "", place, 0.3f));
    // one frame each to load, prepare, wait and show
    EXPECT_GT(FramesUntil([&] { return Effect() && Effect()->ActiveSelf(); }), 2);
    EXPECT_EQ(Effect()->Position(), Vec3(1, 2, 3));
    target.SetPosition({4, 5, 6});
    // Divided by 1.2 this is (1, 1, 2), the scale expected of the effect below.
    target.SetLocalScale({1.2f, 1.2f, 2.4f});
    FramesUntil([] { return true; });
    EXPECT_EQ(Effect()->Position(), Vec3(4, 5, 6));
    EXPECT_EQ(Effect()->LocalScale(), Vec3(1, 1, 2));
    EXPECT_LE(FramesUntil([&] { return runner.IsEnd(); }), 3);
    EXPECT_TRUE(Effect());  // its particles are still visible
    EXPECT_GT(FramesUntil([&] { return !Effect(); }), 1);
}

TEST_F(LoadedEffects, EndWithTheBattleOrTheirObject) {
    auto const show = [&] {
        runner.RegisterSequentialVfx(MakeVfx<LoadAndPlayEffectVfx>("no_such_effect", "", Vec3(0), 0));
        FramesUntil([&] { return Effect() && Effect()->ActiveSelf(); });
        return Effect();
    };
    // The object is destroyed without telling the runner. The next frame must cope with that, and
    // a second effect must still appear.
    show()->DestroyNow();
    FramesUntil([] { return true; });
    EXPECT_TRUE(show());
    runner.Dispose();
    world.Step(0.1f);
    EXPECT_FALSE(Effect());

    runner.RegisterSequentialVfx(MakeVfx<LoadAndPlayEffectVfx>("no_such_effect", "", Vec3(0), 0));
    // Stops in the first frame in which the object exists. It isn't active yet, so Clear is tested
    // on an effect that has never been shown.
    FramesUntil([&] { return Effect(); });
    EXPECT_FALSE(Effect()->ActiveSelf());
    runner.Clear();
    world.Step(0.1f);
    EXPECT_FALSE(Effect());

    auto& gone = GameObject::Create("gone");  // destroyed before its effect was loaded
    runner.RegisterSequentialVfx(MakeVfx<LoadAndPlayEffectVfx>("no_such_effect", "", gone, 0));
    gone.DestroyNow();
    FramesUntil([&] { return runner.IsEnd(); });
    EXPECT_FALSE(Effect());
}

TEST_F(LoadedEffects, NothingToLoad) {
    EXPECT_FALSE(WaitLoadEffectVfx("", {}).IsVfxNonEmpty());
    // The shared counter shows the order of the callbacks: the empty list calls back in its
    // constructor and gets 1, before there is an Update, and the single path gets 2.
    int order = 0, atOnce = 0, atEnd = 0;
    WaitLoadResourceVfx all(WaitLoadResourceVfx::Paths{}, [&] { atOnce = ++order; });
    WaitLoadResourceVfx one("path", [&] { atEnd = ++order; });
    EXPECT_EQ(atOnce, 1);
    EXPECT_FALSE(one.IsEnd());
    EffectVfxList none;
    one.Update(0, none);
    EXPECT_TRUE(one.IsEnd());
    EXPECT_EQ(atEnd, 2);
}
}  // namespace battle
