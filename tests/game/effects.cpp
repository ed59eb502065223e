// Preloaded effects, from the test's own lists and from those of the sample.
#include <climits>
#include <filesystem>
#include <fstream>

#include "engine/render/particles.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/effect_set_up.h"
#include "game/effects/motion_utils.h"
#include "game/effects/ui_particle_effects.h"
#include "game_world.h"

namespace quivel {
namespace {
using engine::GameObject;
using engine::Vec3;
using enum EffectType;

// Creates a resource folder with lists and effects, so that nothing is downloaded.
struct Effects : GameTest {
    std::filesystem::path const folder = std::filesystem::temp_directory_path() / "effects_test";
    // The base class sets game in its constructor, which runs before this reference is bound.
    EffectMgr& effects = game->GetEffectMgr();

    Effects() {
        // Files that an aborted run left behind would otherwise be found by the tests, so the
        // folder is emptied here as well as in the destructor.
        std::filesystem::remove_all(folder);
        // The base constructor pointed the engine at the built content. From here on, it reads the
        // test's folder.
        engine::SetResourceFolder(folder);
        // A spark emits for 0.2 s and its particles live for 0.2 s, so it is over after about 0.4
        // s. The aura below loops, so it stays on until something stops it.
        Write("Effect/Effects/spark.template.json", R"({"ParticleSystem": {"duration": 0.2, "startLifetime": 0.2}})");
        Write("Effect/Effects/aura.template.json", R"({"ParticleSystem": {"loop": true}})");
    }
    ~Effects() override { std::filesystem::remove_all(folder); }
    // The name may contain subfolders. They are created first, because an ofstream creates only
    // the file and would silently write nothing without them.
    void Write(const std::string& name, std::string_view text) const {
        std::filesystem::create_directories((folder / name).parent_path());
        std::ofstream(folder / name) << text;
    }
    // Loads one list and expects the callback to run before InitCommonEffect returns. No frame
    // passes in between, and the callback writes to a local variable, so it must not come later.
    void Load(std::string_view list, EffectListUse use = {}) {
        bool isReady = false;
        Write("Json/Test.json", list);
        engine::SetResourceFolder(folder);  // makes the engine read the list again
        effects.InitCommonEffect("Json/Test", use, [&] { isReady = true; });
        EXPECT_TRUE(isReady);
    }
};

TEST_F(Effects, ArePlayedAndFreeAgain) {
    // NUM comes as a string or as a number. The last two entries, one without a type and one that
    // isn't an object, must not keep the others from loading.
    Load(
        R"([{"TYPE": "CMN_CARD_LANDING_1", "PATH": "spark", "NUM": "2"}, {"TYPE": "CMN_CARD_SET_1", "PATH": "spark", "NUM": 0},
             {"TYPE": "CMN_CARD_SET_2", "PATH": "no_such_effect", "NUM": 3}, {"NUM": "x"}, 7])");
    auto* first = effects.Start(CMN_CARD_LANDING_1, Vec3(1, 2, 3));
    auto* second = effects.Start(CMN_CARD_LANDING_1, Vec3(0));
    ASSERT_TRUE(first && second && first != second);
    // The copy is placed where Start was told to put it, and it is switched on without waiting for
    // a frame.
    EXPECT_EQ(first->gameObject().Position(), Vec3(1, 2, 3));
    EXPECT_TRUE(first->gameObject().ActiveInHierarchy());
    // NUM was 2 and both copies are playing, so the third call gets null instead of a new copy.
    EXPECT_FALSE(effects.Start(CMN_CARD_LANDING_1)) << "both copies are in use";
    EXPECT_TRUE(effects.Start(CMN_CARD_SET_1)) << "one copy is always ready";
    EXPECT_FALSE(effects.Start(CMN_CARD_SET_2)) << "the effect is missing";
    // This overload takes two numbers instead of a position. It hands out the first copy although
    // that one is still playing, where the overload above returned null.
    EXPECT_EQ(effects.Start(CMN_CARD_LANDING_1, 5, 6), first) << "a touch reuses the first copy";
    // One second outlasts the spark's 0.4 s, so both copies end by themselves and are free again.
    Wait(1);
    EXPECT_FALSE(first->IsOn());
    EXPECT_FALSE(first->gameObject().ActiveSelf());
    EXPECT_EQ(effects.Start(CMN_CARD_LANDING_1), first);
    // DestroyNow takes effect at once, so the next search meets a copy that no longer exists. The
    // variable first must not be used after this.
    first->gameObject().DestroyNow();
    EXPECT_EQ(effects.Start(CMN_CARD_LANDING_1), second) << "a destroyed copy is skipped";
}

TEST_F(Effects, FollowWhatTheyBelongTo) {
    // Only the guard has SCALE_FOLLOW, and the scale is checked on the guard alone.
    Load(
        R"([{"TYPE": "STT_LOOP_GUARD_1", "PATH": "aura", "NUM": 1, "SCALE_FOLLOW": "1"}, {"TYPE": "STT_LOOP_UP_1", "PATH": "aura", "NUM": 1}])");
    auto& card = GameObject::Create("card");
    auto& other = GameObject::Create("other");
    other.SetPosition({0, 10, 0});
    // The effect belongs to the card and is turned towards the other object, which starts straight
    // above it.
    auto* guard = effects.StartBuffLookAt(STT_LOOP_GUARD_1, card, other);
    ASSERT_TRUE(guard);
    EXPECT_EQ(effects.CheckPlayBuff(STT_LOOP_GUARD_1, &card), guard);
    // Now the other object, at (0, 10), lies to the left of the card, at (10, 10). Turning from up
    // to left is a quarter turn counterclockwise, hence the 90 degrees below.
    card.SetPosition({10, 10, 0});
    card.SetLocalScale(Vec3(2));
    Wait(0.1f);
    EXPECT_EQ(guard->gameObject().Position(), card.Position());
    EXPECT_EQ(guard->gameObject().LocalScale(), Vec3(2));
    EXPECT_NEAR(guard->gameObject().LocalEuler().z, 90, 0.01f);

    // The other object is only what the guard looks at. A buff is found by its type and its owner,
    // so this call stops nothing and returns null.
    EXPECT_FALSE(effects.StopBuff(STT_LOOP_GUARD_1, &other));
    EXPECT_EQ(effects.StopBuff(STT_LOOP_GUARD_1, &card), guard);
    EXPECT_FALSE(guard->IsOn());
    auto* up = effects.StartBuff(STT_LOOP_UP_1, card);
    // The effect isn't destroyed along with its card. It is switched off, and the pointer can
    // still be asked about it.
    card.Destroy();
    Wait(0.1f);
    EXPECT_FALSE(up->IsOn()) << "its card was destroyed";
}

TEST_F(Effects, OfABattleGoWithIt) {
    Load(R"([{"TYPE": "CMN_CARD_SET_1", "PATH": "spark", "NUM": 3}])");
    // The same spark is loaded under another type and marked as belonging to the battle, so the
    // two lists can be told apart when one of them is cleared.
    Load(R"([{"TYPE": "CMN_CARD_SET_2", "PATH": "spark", "NUM": 3}])", {.isBattle = true, .isBattleEffect = true});
    EXPECT_TRUE(effects.IsFieldEffectReady && effects.IsBattleUIEffectReady);
    effects.ClearBattleFeildEffect();
    effects.RestUnneededEffect();
    Wait(0.1f);
    // The battle's list is gone, while the effect from the first list can still be started.
    EXPECT_FALSE(effects.Start(CMN_CARD_SET_2));
    EXPECT_TRUE(effects.Start(CMN_CARD_SET_1));
    // This takes away the effects of the first list too, which the clearing of the battle had
    // spared.
    effects.DisposeLatestMadeEffects();
    Wait(0.1f);
    EXPECT_FALSE(effects.Start(CMN_CARD_SET_1));
}

TEST_F(Effects, TakeTheMaterialsThatTheirPartsAreNamedAfter) {
    Write("Effect/Images/Materials/ef_fire.material.json", R"({"shader": "Effect/Additive"})");
    Write("Effect/Images/Materials/sp_tail.material.json", R"({"shader": "Effect/Plain"})");
    // The materials were written after the constructor had set the folder, so it is set again.
    engine::SetResourceFolder(folder);
    auto& effect = GameObject::Create("effect");
    // The name holds two materials, joined by an ampersand: ef_fire goes to the particles and
    // sp_tail to their trails. The suffix "(Clone)" must not become part of the second name.
    auto& both = GameObject::Create("ef_fire&sp_tail(Clone)", &effect).AddComponent<engine::ParticleSystem>();
    auto& plain = GameObject::Create("smoke", &effect).AddComponent<engine::ParticleSystem>();
    bool isReady = false;
    // Each material found in a name adds one group, in the order of the name. The part called
    // smoke adds none and keeps its empty material.
    auto const groups = effects.SetUIParticleShader(&effect, [&] { isReady = true; });
    EXPECT_EQ(*groups, (std::vector<std::string>{"effect_ef_fire.pakrel", "effect_sp_tail.pakrel"}));
    EXPECT_TRUE(isReady);
    // SetUIParticleShader leaves the effect switched off, so whoever wants to show it has to
    // switch it on.
    EXPECT_FALSE(effect.ActiveSelf());
    ASSERT_TRUE(both.sharedMaterial && both.trailMaterial);
    EXPECT_EQ(both.sharedMaterial->Name(), "ef_fire");
    EXPECT_EQ(both.trailMaterial->Name(), "sp_tail");
    EXPECT_FALSE(plain.sharedMaterial);
    // The mask value goes into the material, and the shader is exchanged for the one with "(Mask)"
    // added to its path.
    EffectMgr::ChangeMaskShader(effect, 3);
    EXPECT_EQ(both.sharedMaterial->GetInt("_StencilMask"), 3);
    EXPECT_EQ(both.sharedMaterial->shader->path, "Effect/Additive(Mask)");
}

TEST_F(Effects, OfScreensAreLoadedByName) {
    // Replaces the spark from the constructor by one with a child, whose name asks for a material
    // of its own.
    Write("Effect/Effects/spark.template.json",
          R"({"ParticleSystem": {}, "children": [{"name": "ef_fire", "ParticleSystem": {}}]})");
    engine::SetResourceFolder(folder);
    auto& host = GameObject::Create("screen").AddComponent<EffectField>();
    Effects2d::Names groups;
    Effects2d::Objects made;
    // Copies both lists, so that they can be examined after the coroutine has moved on.
    std::function<void(const Effects2d::Objects&, const Effects2d::Names&)> const finish = [&](auto& objects,
                                                                                               auto& names) {
        made = objects;
        groups = names;
    };
    host.StartRoutine(Effects2d::LoadAndInstantiate2dEffectsCoroutine({"no_such_effect", "spark"}, finish));
    Wait(0.1f);
    // The groups of the requested effects come first, in the order of the request, even for the
    // missing one. The material found inside the spark follows.
    EXPECT_EQ(groups,
              (Effects2d::Names{"effect_no_such_effect.pakrel", "effect_spark.pakrel", "effect_ef_fire.pakrel"}));
    // A missing effect leaves an empty entry, so the results keep the same indexes as the names:
    // entry 1 is the spark.
    ASSERT_EQ(made.size(), 2u);
    EXPECT_FALSE(made[0]);
    auto& inLayout = *made[1];
    auto& setUp = inLayout.AddComponent<EffectSetUp>();
    inLayout.SetActive(true);
    Wait(0.1f);
    EXPECT_TRUE(setUp.isFinished);
}

TEST(MotionUtils, CurvesBeginAndEndWhereTheyShould) {
    // The loop walks through the curves by number, so the enumerators must stay consecutive.
    for (int e = MotionUtils::linear; e <= MotionUtils::easeInOutElastic; ++e) {
        auto const at = [e](float t) { return MotionUtils::GetEase(t, MotionUtils::EaseType(e)); };
        EXPECT_NEAR(at(0), 0, 0.001f) << e;
        EXPECT_NEAR(at(1), 1, 0.001f) << e;
        if (e >= MotionUtils::easeInOutSine) { EXPECT_NEAR(at(0.5f), 0.5f, 0.001f) << e; }
        // Each of these curves has its mirrored partner 9 places further on. At 0.3, the value
        // must equal 1 minus the partner's value at 0.7, so reordering the enumerators breaks this
        // check.
        if (e >= MotionUtils::easeInSine && e <= MotionUtils::easeInElastic) {
            EXPECT_NEAR(at(0.3f), 1 - MotionUtils::GetEase(0.7f, MotionUtils::EaseType(e + 9)), 1e-5f) << e;
        }
    }
    // The time isn't clamped to the range from 0 to 1: 2 squared is 4.
    EXPECT_EQ(MotionUtils::GetEase(2, MotionUtils::easeInQuad), 4);
    // The number 28 gives the time back unchanged, as a linear curve would.
    EXPECT_EQ(MotionUtils::GetEase(0.3f, MotionUtils::EaseType(28)), 0.3f);
    // Just before the middle, the first half of the curve applies: 4 * 0.49 * 0.49 * 0.49 is about
    // 0.4706.
    EXPECT_NEAR(MotionUtils::GetEase(0.49f, MotionUtils::easeInOutCubic), 0.4706f, 1e-4f);

    Vec3 const points[] = {{0, 0, 0}, {1, 2, 0}, {4, 0, 0}};
    // Three points make two sections of 4 steps, and the last point is added: 2 * 4 + 1 = 9. Index
    // 4 is where the second section begins. Closing the curve adds a section back to the start,
    // which gives 13.
    auto const open = MotionUtils::GetCatmullRomSpline(points, 4, false);
    ASSERT_EQ(open.size(), 9u);
    EXPECT_EQ(open[4], points[1]);
    EXPECT_EQ(open.back(), points[2]);
    auto const closed = MotionUtils::GetCatmullRomSpline(points, 4, true);
    EXPECT_EQ(closed.size(), 13u);
    EXPECT_EQ(closed.back(), points[0]);
    EXPECT_TRUE(MotionUtils::GetCatmullRomSpline({}, 4, false).empty());
    // The last argument is the number of points, both ends included. With 2 only the ends remain,
    // and with 1 only the start.
    EXPECT_EQ(MotionUtils::GetBezierQuad(points[0], points[1], points[2], 2), (std::vector{points[0], points[2]}));
    EXPECT_EQ(MotionUtils::GetBezierCubic(points[0], points[1], points[1], points[2], 1), (std::vector{points[0]}));

    // Zero counts as one digit and the sign isn't counted. INT_MIN is included because its
    // positive counterpart doesn't fit into an int.
    for (auto [value, digits] : {std::pair(0, 1), {9, 1}, {10, 2}, {-12345, 5}, {9999999, 7}, {INT_MIN, 10}})
        EXPECT_EQ(MotionUtils::GetDigit(value), digits) << value;
    // Angles are measured from straight up, and clockwise is negative, so a target to the right
    // gives -90.
    EXPECT_EQ(MotionUtils::GetAim({0, 0}, {0, 1}), 0);
    EXPECT_EQ(MotionUtils::GetAim({0, 0}, {1, 0}), -90);
    // Straight down is the opposite of up, where many axes give a valid half turn. So the test
    // compares the rotated vector and not the rotation itself.
    EXPECT_NEAR(glm::length(MotionUtils::GetAimRotation({0, 0, 0}, {0, -3, 0}) * Vec3(0, 1, 0) - Vec3(0, -1, 0)), 0,
                1e-5f);
}
}  // namespace

TEST_F(GameTest, ParticlesOfScreensAreFilmedFarFromEachOther) {
    // The base class chose a smaller screen. The frames after this let the interface adapt before
    // its sizes are read.
    engine::SetScreenSize(1920, 1080);
    Wait(0.1f);
    auto& picture = ui->GetLayer(UiHost::Layer::Front).AddComponent<engine::Picture>();
    auto& films = UIParticleEffectManager::Instance();
    auto const x = [](auto& group) { return group.gameObject().LocalPosition().x; };
    auto& first = films.CreateNewGroup(picture);
    // Each new group is put 4000 further to the right, so that no group's camera sees the
    // particles of another.
    EXPECT_EQ(x(first), 4000);
    EXPECT_EQ(x(films.CreateNewGroup(picture)), 8000);
    // The film has the proportions of the screen: 1024 * 1080 / 1920 = 576.
    EXPECT_EQ(first.Film()->width, 1024);
    EXPECT_EQ(first.Film()->height, 576);
    EXPECT_NEAR(picture.width, 1138, 1) << "as wide as the screen";
    // Removing a group also takes its film from the picture. Its place isn't given out again, so
    // the next group goes to 12000 and not back to 4000.
    films.Remove(&first);
    EXPECT_FALSE(picture.mainTexture);
    EXPECT_EQ(x(films.CreateNewGroup(picture)), 12000);
    ui->onClearScreen();
    EXPECT_EQ(x(films.CreateNewGroup(picture)), 4000) << "another screen";

    auto& card = engine::GameObject::Create("card", &engine::GameObject::Create("row", &picture.gameObject()));
    card.SetLocalPosition({10, 2, 0});
    card.Parent()->SetLocalPosition({100, 0, 0});
    // The position is relative to the picture that holds the row, so the offsets of card and row
    // add up: 10 + 100 = 110.
    EXPECT_EQ(UIParticleEffectGroup::DecideEffectLocalPosition(&card), engine::Vec3(110, 2, 0));
}
}  // namespace quivel
