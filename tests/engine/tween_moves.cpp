#include "core_world.h"
#include "engine/tween/tweener.h"
#include "engine/ui/widget.h"

namespace engine {
namespace {
struct Moves : WorldTest {
    GameObject& object = GameObject::Create("thing");
    float X() const { return object.LocalPosition().x; }
};

TEST_F(Moves, StartEndAndCallBack) {
    std::string heard;
    auto say = [&](const char* word) { return [&heard, word] { heard += word; }; };
    tween::MoveTo(object, {.vector = {10, 0, 0}, .time = 0.5f, .delay = 0.25f, .ease = Ease::Linear, .isLocal = true,
                           .onStart = say("start "), .onComplete = say("end")});
    Frames(12);
    EXPECT_EQ(X(), 0);
    Frames(18);
    EXPECT_NEAR(X(), 5, 0.5f);
    EXPECT_EQ(heard, "start ");
    Frames(20);
    EXPECT_EQ(X(), 10);
    EXPECT_EQ(heard, "start end");
    EXPECT_EQ(tween::Count(object), 0);
}

TEST_F(Moves, FromBeginsAtOnceAndEndsWhereItStood) {
    object.SetLocalPosition({3, 0, 0});
    tween::MoveFrom(object, {.vector = {10, 0, 0}, .time = 0.1f, .isLocal = true});
    EXPECT_EQ(X(), 10);
    Frames(10);
    EXPECT_EQ(X(), 3);
    tween::MoveTo(object, {.vector = {8, 0, 0}, .time = 0, .isLocal = true});  // jumps
    Frames(1);
    EXPECT_EQ(X(), 8);
}

TEST_F(Moves, StandStillWhileTimeOrTheObjectDoes) {
    tween::MoveTo(object, {.vector = {10, 0, 0}, .time = 1, .ease = Ease::Linear, .isLocal = true});
    world.SetTimeScale(0);
    Frames(30);
    EXPECT_EQ(X(), 0);
    world.SetTimeScale(1);
    object.SetActive(false);
    Frames(30);
    object.SetActive(true);
    Frames(30);
    EXPECT_NEAR(X(), 5, 0.5f);
    tween::Stop(object, TweenKind::Rotate);
    EXPECT_EQ(tween::Count(object), 1);
    tween::StopAll();
    Frames(60);
    EXPECT_LT(X(), 6);
    tween::ScaleTo(object, {.vector = Vec3(2), .loop = LoopType::Loop});
    EXPECT_EQ(tween::Count(object, false), 0);
}

TEST_F(Moves, PartsOfALayoutPlayForthAndBack) {
    auto& sprite = object.AddComponent<Sprite>();
    auto& fade = object.AddComponent<AlphaTween>();
    fade.from = 0, fade.to = 1, fade.duration = 0.5f;
    int finished = 0;
    fade.onFinished.Add([&] { ++finished; });
    fade.ResetToBeginning();
    EXPECT_EQ(sprite.alpha, 0);
    Frames(40);
    EXPECT_EQ(sprite.alpha, 1);
    fade.PlayReverse();
    Frames(15);
    EXPECT_NEAR(sprite.alpha, 0.5f, 0.05f);
    fade.Finish();
    EXPECT_EQ(sprite.alpha, 0);
    EXPECT_EQ(finished, 2);
}

TEST(Eases, BeginAndEndWhereTheyShould) {
    for (int e = 0; e <= int(Ease::Spring); ++e) {
        EXPECT_NEAR(Evaluate(Ease(e), 0), 0, 1e-3f) << e;
        EXPECT_NEAR(Evaluate(Ease(e), 1), 1, 1e-3f) << e;
    }
    EXPECT_GT(Evaluate(Ease::OutExpo, 0.5f), 0.9f);
    EXPECT_LT(Evaluate(Ease::InCubic, 0.5f), 0.2f);
}
}  // namespace
}  // namespace engine
