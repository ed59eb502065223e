// The 3D model of a leader: when it moves to the front, and which parts move with it.
#include "battle/view/leaders3d/charactor_3d_information.h"
#include "game/game_world.h"

namespace battle {
using engine::GameObject;

// Builds a small model by hand: an animator with two motions, a prop and a picture. The motion
// extra takes 1 second, extra_2 half a second.
struct LeaderWithDepth : quivel::GameTest {
    LeaderWithDepth() : model(GameObject::Create("chr1(Clone)")) {
        info = model.AddComponent<Charactor3dInformation>();
        animator = GameObject::Create("Model", &model).AddComponent<engine::Animator>();
        for (auto [name, length] : {std::pair("extra", 1.0f), {"extra_2", 0.5f}})
            animator->states.push_back({.name = name, .length = length});
        info->Animators = {*animator};
        info->Prop = GameObject::Create("Prop", &model);
        info->Quad = GameObject::Create("Quad", &model).AddComponent<engine::Picture>();
    }
    // Frames are a sixtieth of a second, so 60 of them make one second.
    void Frames(int count) {
        while (count-- > 0) world.Step(1 / 60.0f);
    }
    GameObject& model;
    engine::Ref<Charactor3dInformation> info;
    engine::Ref<engine::Animator> animator;
};

TEST_F(LeaderWithDepth, StepsForwardOnlyForTheSpecialMotion) {
    // The calls are collected in order, so a missing, repeated or early one changes the text.
    std::string seen;
    info->InitializeMesh([&](bool isInFront) { seen += isInFront ? "forward " : "back "; }, nullptr);
    Frames(3);
    EXPECT_FALSE(info->Prop->ActiveSelf());
    // A name that merely begins with "extra" must not bring the model forward.
    animator->SetTrigger("extra_2");
    Frames(3);
    EXPECT_EQ(seen, "");
    animator->SetTrigger("extra");
    Frames(3);
    EXPECT_EQ(seen, "forward ");
    EXPECT_TRUE(info->Prop->ActiveSelf());
    // 90 frames are 1.5 seconds, longer than the motion of 1 second, so the model has gone back
    // and the prop is hidden again.
    Frames(90);
    EXPECT_EQ(seen, "forward back ");
    EXPECT_FALSE(info->Prop->ActiveSelf());
    animator->SetTrigger("extra");
    // the second call must be harmless, because the model exists until the end of the frame
    info->Destroy(), info->Destroy();
    Frames(3);
    // The motion was started just before Destroy, yet the callback must not be called any more.
    EXPECT_EQ(seen, "forward back ");
}

TEST_F(LeaderWithDepth, EffectsFindThePartsTheyAreTiedTo) {
    auto& hip = GameObject::Create("Bip_Hip", &GameObject::Create("Body", &model));
    auto& top = GameObject::Create("Top_Root", info->Prop.Get());
    auto& effects = model.AddComponent<Effect3dInformation>();
    // The two roots are set before the frames run. The hip lies below the model's root, the other
    // bone below the prop's.
    effects.ModelRoot = model.Find("Body"), effects.PropRoot = info->Prop.Get();
    Frames(2);
    using enum Effect3dInformation::ModelBone;
    EXPECT_EQ(effects.BoneOf(Hip), &hip);
    EXPECT_EQ(effects.BoneOf(Prop_Top_Root), &top);
    // No object for Head was made, and None names no bone. Both give the model's root, so an
    // effect has a place in either case.
    for (auto missing : {Head, None}) EXPECT_EQ(effects.BoneOf(missing), effects.ModelRoot.Get());
    using M = Effect3dInformation::MotionType;
    // Clip names needn't equal the motion: extra_2 counts as extra, and z_idle as idle. A clip
    // that fits no motion gives an empty result.
    for (auto [clip, motion] : {std::pair("extra_2", M::extra), {"z_idle", M::idle}, {"greet", M::greet}})
        EXPECT_EQ(Effect3dInformation::ReportOf(clip), motion);
    EXPECT_FALSE(Effect3dInformation::ReportOf("sleep"));
}
}  // namespace battle
