// Figures made of parts, and objects that animators move by keyframes.
#include "core_world.h"
#include "engine/data/json.h"
#include "engine/render/animator.h"
#include "engine/render/figure.h"

namespace engine {
namespace {
const char* const MOVES = R"({
  "idle": {"length": 2, "loop": true, "parts": {"head": {"turn": [[0, 0], [1, 10], [2, 0]]}}},
  "nod": {"length": 1, "face": "glad", "parts": {"body": {"x": [[0, 4], [1, 4]], "scaleY": [[0, 2], [1, 2]]}}}})";

struct Figures : WorldTest {
    FigureAsset asset{"figure"};
    Skeleton& figure = GameObject::Create("figure").AddComponent<Skeleton>();
    Animator& animator = figure.gameObject().AddComponent<Animator>();
    Figures() {
        asset.joints = {{"body", -1, {0, 10, 0}}, {"head", 0, {0, 20, 0}}};
        asset.parts = {{"coat", 0, {-5, 0, 10, 10}, {}, false},
                       {"calm", 1, {0, 0, 1, 1}, {}, true},
                       {"glad", 1, {0, 0, 1, 1}, {0.5f, 0, 1, 1}, true}};
        asset.faces = {{"skin_01", {"calm"}}, {"glad", {"glad"}}, {"sad", {}}};
        asset.motions = ReadMotions(Json::Parse(MOVES));
        figure.figure = asset;
    }
};
}  // namespace

TEST_F(Figures, MovePartsWithTheirJointsAndChangeFaces) {
    animator.Evaluate(1);
    EXPECT_NEAR(figure.BonePosition("head").y, 30, 0.01f);
    EXPECT_NEAR(ToEuler(figure.BoneRotation("head")).z, 10, 0.1f);
    animator.SetTrigger("nod");
    animator.Evaluate(0);
    EXPECT_NEAR(figure.BonePosition("head").x, 0, 0.01f) << "a motion begins at the previous pose";
    animator.Evaluate(0.5f);
    EXPECT_NEAR(figure.BonePosition("head").x, 4, 0.01f);
    EXPECT_NEAR(figure.BonePosition("head").y, 50, 0.01f);
    ASSERT_EQ(figure.Shape().size(), 2u);
    EXPECT_EQ(figure.Shape()[1].uv.x, 0.5f) << "the face of the motion";
    figure.calmFace = "sad";
    EXPECT_EQ(figure.Shape().size(), 2u) << "only replaces the plain face";
    EXPECT_TRUE(figure.SetSkin("sad"));
    EXPECT_EQ(figure.Shape().size(), 1u) << "a requested face has priority";
    EXPECT_FALSE(figure.SetSkin("nobody's"));
    animator.Evaluate(0.6f);
    EXPECT_TRUE(animator.CurrentState().IsName("idle"));
    EXPECT_TRUE(figure.SetSkin(Skeleton::Plain));
    EXPECT_EQ(figure.Shape().size(), 1u) << "the sad one, while calm";
    figure.calmFace = "unknown";
    EXPECT_EQ(figure.Shape().size(), 2u);
    figure.isMirrored = true;
    EXPECT_EQ(figure.Shape()[0].at[0].x, 5);
}

TEST_F(Figures, BreatheForWeeks) {
    animator.Evaluate(20 * 86400);
    for (int i = 0; i < 60; ++i) animator.Evaluate(1 / 60.0f);
    EXPECT_NEAR(ToEuler(figure.BoneRotation("head")).z, 10, 0.1f);
}

TEST_F(Figures, ObjectsMoveFromWhereTheyRest) {
    MotionsAsset motions{"motions"};
    motions.motions = ReadMotions(Json::Parse(MOVES));
    auto& stage = GameObject::Create("stage");
    auto& body = GameObject::Create("body", &stage);
    body.SetLocalPosition({100, 0, 0});
    body.SetLocalScale({1, 3, 1});
    auto& mover = stage.AddComponent<Animator>();
    mover.motions = motions;
    mover.Play("nod");
    for (int i = 0; i < 3; ++i) mover.Evaluate(0.1f);
    EXPECT_EQ(body.LocalPosition().x, 104);
    EXPECT_EQ(body.LocalScale().y, 6);
}

TEST(Motions, MalformedOnesAreRefused) {
    EXPECT_THROW(ReadMotions(Json::Parse(R"({"idle": {"parts": {"head": {"colour": [[0, 0]]}}}})")),
                 std::runtime_error);
    EXPECT_ANY_THROW(ReadMotions(Json::Parse(R"({"idle": {"parts": {"head": {"turn": [[0]]}}}})")));
}
}  // namespace engine
