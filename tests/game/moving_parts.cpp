// Layout parts that move by themselves.
#include "game/widgets/moving_parts.h"

#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "game/widgets/trail_renderer.h"

namespace quivel {
using engine::GameObject;

struct MovingParts : testing::Test {
    // Adding 0.5 rounds to the nearest number of 0.02 s frames, so a product just below 45 still
    // gives 45 steps.
    void Wait(float seconds) {
        for (int i = int(seconds * 50 + 0.5f); i > 0; --i) world.Step(0.02f);
    }
    // Take hands its parts, in order, to the reference fields that Fields visits. The order must
    // match theirs, because the parts are kept as plain Referable pointers and a wrong order would
    // still compile. Fields beyond the last part are left alone.
    template <class T>
    struct Bound : T {  // binds the parts that a layout would name
        template <class... Parts>
        void Take(Parts&... parts) {
            struct Names : engine::Binder {
                std::vector<engine::Referable*> parts;
                std::size_t next = 0;
                void Reference(const engine::ReferenceField& field) override {
                    if (next < parts.size()) field.set(field.field, parts[next++]);
                }
            } names;
            names.parts = {&parts...};
            this->Fields(names);
        }
    };
    engine::World world;
};

TEST_F(MovingParts, ATrailFollowsAndFadesWhereItsObjectStands) {
    auto& object = GameObject::Create("star");
    object.SetLocalPosition({100, 0, 0});
    auto& trail = object.AddComponent<TrailRendererCustom>();
    trail.time = 0.5f;
    trail.ResetPosition();
    Wait(0.1f);
    auto const& line = *object.GetComponent<engine::LineRenderer>();
    EXPECT_TRUE(line.positions.empty()) << "no points before the object has moved";
    for (int x = 101; x <= 110; ++x) {
        object.SetLocalPosition({float(x), 0, 0});
        Wait(0.02f);
    }
    ASSERT_FALSE(line.positions.empty());
    // The newest point comes first. The ten moves took 0.2 s, less than the trail's 0.5 s, so the
    // oldest point is still there at the other end.
    EXPECT_NEAR(line.positions.front().x, 109, 0.001f) << "one frame behind";
    EXPECT_NEAR(line.positions.back().x, 101, 1);
    auto const drawn = line.positions.size();
    Wait(0.1f);
    EXPECT_GE(line.positions.size(), drawn) << "it stays";
    // After this, 0.7 s have passed since the last move, longer than `time`.
    Wait(0.6f);
    EXPECT_TRUE(line.positions.empty());
}

TEST_F(MovingParts, TweensEndTogetherAndTellIt) {
    auto& object = GameObject::Create("group");
    auto& group = object.AddComponent<TweenAnimationGroup>();
    int ended = 0;
    group.Play([&] { ++ended; });
    EXPECT_EQ(ended, 1) << "nothing is left to wait for";
    auto& part = GameObject::Create("part", &object);
    part.AddComponent<engine::Widget>();
    auto& tween = part.AddComponent<engine::AlphaTween>();
    tween.delay = 0.3f;
    part.AddComponent<TweenAnimation>();
    group.Play([&] { ++ended; });
    // Delay and duration make one second, 0.3 + 0.7, so the callback is due between the checks at
    // 0.9 s and 1.1 s.
    EXPECT_FLOAT_EQ(tween.duration, 0.7f);
    Wait(0.9f);
    EXPECT_EQ(ended, 1);
    Wait(0.2f);
    EXPECT_EQ(ended, 2);
    group.Play([&] { ++ended; });
    // A part destroyed while it plays must not keep the group waiting for ever.
    part.Destroy();
    Wait(0.1f);
    EXPECT_EQ(ended, 3);
}

TEST_F(MovingParts, OnlyTextsThatAreTooLongRun) {
    auto& window = GameObject::Create("window");
    auto& panel = window.AddComponent<engine::Panel>();
    panel.clipping = engine::Panel::Clipping::SoftClip, panel.clipSize = {200, 40};
    auto& text = GameObject::Create("text", &window).AddComponent<engine::Widget>();
    auto& marquee = window.AddComponent<Bound<UIMarquee>>();
    marquee.Take(panel, text);
    using State = UIMarquee::State;
    text.SetSize(200, 30);
    marquee.StartMarquee();
    EXPECT_EQ(marquee.GetState(), State::Stop);
    text.SetSize(300, 30);
    marquee.StartMarquee();
    // The text starts half the clip width to the left and then runs on by what doesn't fit, 300 -
    // 200 = 100, to -200.
    EXPECT_FLOAT_EQ(text.gameObject().LocalPosition().x, -100);
    Wait(2.5f);
    EXPECT_NEAR(text.gameObject().LocalPosition().x, -200, 5);
    Wait(2.2f);
    EXPECT_EQ(marquee.GetState(), State::Reappear);
    Wait(1.6f);
    EXPECT_EQ(marquee.GetState(), State::WaitForMove);
    EXPECT_FLOAT_EQ(panel.alpha, 1);
}

TEST_F(MovingParts, BannersTakeTurns) {
    auto& object = GameObject::Create("banners");
    for (auto* const name : {"a", "b", "c"}) GameObject::Create(name, &object);
    auto& banners = object.AddComponent<ScrollBanner>();
    banners.Init();
    std::string turns;
    // Notes the banner, then waits for the next turn. The first number is left out of the
    // comparison; the others show 1, 2 and the return to 0.
    for (int i = 0; i < 4; ++i, Wait(7)) turns += std::to_string(banners.CurrentBannerNum);
    EXPECT_EQ(turns.substr(1), "120");
}

TEST_F(MovingParts, GroupsKeepToTheMiddle) {
    auto& object = GameObject::Create("parent");
    auto& offset = GameObject::Create("offset", &object);
    // The parts are 40 wide and reach from -20 to 120, so their middle is 50 and the offset
    // becomes -50. Their y of 30 has no effect.
    for (float const x : {0.f, 100.f}) {
        auto& widget = GameObject::Create("part", &offset).AddComponent<engine::Widget>();
        widget.gameObject().SetLocalPosition({x, 30, 0});
        widget.SetSize(40, 20);
    }
    auto& centring = object.AddComponent<Bound<CenteringUIWidget>>();
    centring.Take(offset);
    centring.Reposition();
    EXPECT_EQ(offset.LocalPosition(), engine::Vec3(-50, 0, 0));
}
}  // namespace quivel
