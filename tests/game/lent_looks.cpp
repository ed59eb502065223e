// Temporary changes that screens make: fades, easings, styles of labels and sprites, queued loads.
#include "engine/tween/tweener.h"
#include "game/game_components.h"
#include "game/panels/banner_dialog.h"
#include "game/widgets/color_overlay_button.h"
#include "game/widgets/custom_easing.h"
#include "game/widgets/fade_utility.h"
#include "game/widgets/load_queue.h"
#include "game/widgets/parameter_overwriters.h"
#include "game/widgets/wrap_contents.h"
#include "game_world.h"

namespace quivel {
using engine::GameObject;
using engine::Label;
using engine::Ref;

// The object must have a widget by now. The fade test adds none itself, so it relies on the fade
// to have done so.
static float AlphaOf(const GameObject& object) { return object.GetComponent<engine::Widget>()->alpha; }

// A bare world without the game's managers, which is enough for widgets that work on their own.
struct LentLooks : testing::Test {
    void Wait(float seconds) {
        // Steps of 0.01 s, rounded to the nearest count, so 0.15 s makes 15 steps.
        for (int i = int(seconds * 100 + 0.5f); i > 0; --i) world.Step(0.01f);
    }
    engine::World world;
};

TEST_F(LentLooks, FadesEndOneAnother) {
    auto& object = GameObject::Create("panel");
    std::string told;
    FadeUtility::FadeOutGameObject(object, [&] { told += "out "; });
    EXPECT_FLOAT_EQ(AlphaOf(object), 1);
    Wait(0.15f);
    // Half of the opacity is gone after 0.15 s, so a whole fade takes about 0.3 s.
    EXPECT_NEAR(AlphaOf(object), 0.5f, 0.05f);
    // Starting a fade finishes the running one first: its callback is called during this call, and
    // the opacity jumps to the old fade's end, 0, where the new one begins.
    FadeUtility::FadeInGameObject(object, [&] { told += "in "; });
    EXPECT_EQ(told, "out ");
    EXPECT_FLOAT_EQ(AlphaOf(object), 0);
    Wait(0.32f);
    EXPECT_EQ(told, "out in ");
    EXPECT_FLOAT_EQ(AlphaOf(object), 1);

    // At the end of this fade-out, the object is hidden, so the fade-in never ends.
    FadeUtility::FadeOutObjectAndNonActive(object);
    FadeUtility::FadeInGameObject(object, [&] { told += "never "; });
    Wait(0.4f);
    EXPECT_FALSE(object.ActiveSelf());
    EXPECT_EQ(told, "out in ");
    // Shows the object fully opaque at once, without a frame in between, although a fade had left
    // it hidden.
    FadeUtility::ShowSoon(object);
    EXPECT_TRUE(object.ActiveSelf());
    EXPECT_FLOAT_EQ(AlphaOf(object), 1);

    // A fade stops while the game's time is stopped.
    FadeUtility::FadeOutGameObject(object);
    world.SetTimeScale(0);
    // One second of steps would complete the fade, but with a time scale of 0 the opacity doesn't
    // move at all.
    Wait(1);
    EXPECT_FLOAT_EQ(AlphaOf(object), 1);
}

TEST(CustomEasing, FollowsItsCurveAndEndsExactly) {
    using E = CustomEasing;
    struct Case {
        E::eType type;
        float at, value;
    };
    // At 0.5, the second of the bounce's arcs applies. Its middle is at 1.5 / 2.75 = 0.54545456
    // and its lowest value is 0.75, so the result is 0.765625.
    float const bounce = 7.5625f * (0.5f - 0.54545456f) * (0.5f - 0.54545456f) + 0.75f;
    // The expected values are worked out by hand. For example, inOutCubic at 0.25 is 4 * 0.25 *
    // 0.25 * 0.25 = 0.0625, and inCirc at 0.6 is 1 - sqrt(1 - 0.36) = 0.2. At 0, inExpo must be
    // exactly 0, where the plain power 2^-10 would leave about 0.001.
    for (auto const& [type, at, value] : {Case{E::linear, 0.25f, 0.25f},
                                          {E::inQuad, 0.5f, 0.25f},
                                          {E::outQuad, 0.5f, 0.75f},
                                          {E::inOutCubic, 0.25f, 0.0625f},
                                          {E::outQuart, 0.5f, 0.9375f},
                                          {E::inSine, 0.5f, 1 - 0.70710677f},
                                          {E::outExpo, 0.5f, 1 - 1 / 32.f},
                                          {E::inExpo, 0, 0},
                                          {E::inOutExpo, 0.25f, 1 / 64.f},
                                          {E::outBounce, 0.5f, bounce},
                                          {E::inOutBounce, 0.5f, 0.5f},
                                          {E::inCirc, 0.6f, 0.2f},
                                          {E::inBack, 0.5f, 0.25f * (2.70158f * 0.5f - 1.70158f)},
                                          {E::inOutBack, 0.25f, 0.125f * (3.5949094f * 0.5f - 2.5949094f)},
                                          {E::outElastic, 0.15f, 1 + 0.35355338f},
                                          {E::outElastic, 0, 0},
                                          {E::inOutElastic, 0.75f, 1 - 0.015625f * 0.76604444f}})
        EXPECT_NEAR(E::Shape(type, at), value, 1e-4f) << type << " at " << at;
    for (int type = E::linear; type <= E::inOutBounce; ++type) {
        // The tolerance leaves room for exponential curves, which may stop about 0.001 short of 1.
        EXPECT_NEAR(E::Shape(E::eType(type), 1), 1, 2e-3f) << type;
        E way(E::eType(type), 10, 30, 0.5f);
        // GetCurVal takes the time since the last call and adds it up: 0.3 and 0.2 reach the
        // duration of 0.5. The value must then be exactly 30, whatever the curve itself gives at
        // its end.
        way.GetCurVal(0.3f);
        EXPECT_TRUE(way.IsMoving);
        EXPECT_EQ(way.GetCurVal(0.2f), 30);
        EXPECT_FALSE(way.IsMoving);
    }
    E beyond(E::linear, 0, 10, 1);
    // With true, the curve goes on past its end: after 2 s of a 1 s way from 0 to 10 it is at 20,
    // and it still counts as moving.
    EXPECT_FLOAT_EQ(beyond.GetCurVal(2, true), 20);
    EXPECT_TRUE(beyond.IsMoving);
    // A way without duration is at its end at once, even with no time passed.
    EXPECT_EQ(E(E::outBack, 1, 5, 0).GetCurVal(0), 5);
}

TEST_F(LentLooks, LabelsGetTheirLooksBack) {
    // One colour per line, as a name and a hexadecimal value.
    ColorCode::BuildData("QuestFooterOutline:#0000ff\nGP_SP_MATCH_COLOR:#00ff00");
    auto& object = GameObject::Create("label");
    auto& label = object.AddComponent<Label>();
    // This is the look that must come back at the end, so each value differs from what the
    // overwriters set.
    label.color = {1, 1, 1, 1}, label.effect = Label::Effect::Shadow, label.effectDistance = {1, 1};
    auto& color = object.AddComponent<UILabelColorOverwriter>();
    auto& effect = object.AddComponent<UILabelEffectOverwriter>();
    color.SetColorId(ColorCode::eColorCodeId::GP_SP_MATCH_COLOR);
    effect.SetEffectStyle(Label::Effect::Outline8);
    effect.SetEffectDistance({2, 3});
    // Hidden before the first step, so the overwriters have had no chance to work yet.
    object.SetActive(false);
    world.Step(0.01f);
    EXPECT_EQ(label.color, engine::Color(1, 1, 1, 1));  // applied when the label becomes visible
    object.SetActive(true);
    world.Step(0.01f);
    EXPECT_EQ(label.color, engine::Color(0, 1, 0, 1));
    EXPECT_EQ(label.effect, Label::Effect::Outline8);  // applies even without an outline color
    // A change made while the overwriter is already at work shows after the next step.
    effect.SetEffectColorId(ColorCode::eColorCodeId::QuestFooterOutline);
    world.Step(0.01f);
    EXPECT_EQ(label.effectColor, engine::Color(0, 0, 1, 1));
    // Disabling restores the label immediately, so no step is needed before the checks.
    color.SetEnabled(false), effect.SetEnabled(false);
    EXPECT_EQ(label.color, engine::Color(1, 1, 1, 1));
    EXPECT_EQ(label.effect, Label::Effect::Shadow);
    EXPECT_EQ(label.effectDistance, engine::Vec2(1, 1));
}

TEST_F(LentLooks, SpritesTakeTheirPicturesFromAnotherAtlas) {
    engine::Atlas plain("plain"), first("first"), second("second");
    // Naming an entry with square brackets creates it, and its presence is all that matters here.
    // Only the second atlas has an icon.
    first.entries["frame"], second.entries["frame"], second.entries["icon"];
    auto& root = GameObject::Create("root");
    auto const add = [&](GameObject& parent, std::string name) -> engine::Sprite& {
        auto& sprite = GameObject::Create(name, &parent).AddComponent<engine::Sprite>();
        sprite.atlas = plain, sprite.spriteName = name;
        return sprite;
    };
    // The sprite called kept lies below frame and has the same name, so it would change too if it
    // weren't made an exception.
    auto &frame = add(root, "frame"), &icon = add(root, "icon"), &kept = add(frame.gameObject(), "frame");
    auto& themed = GameObject::Create("theme").AddComponent<UISpriteAtlasOverwriter>();
    themed.Init(first, {{root}});
    themed.AddExceptionObjects({{kept.gameObject()}});
    world.Step(0.01f);
    EXPECT_EQ(frame.atlas, Ref(first));
    EXPECT_EQ(icon.atlas, Ref(plain));  // the new atlas doesn't have this sprite
    EXPECT_EQ(kept.atlas, Ref(plain));
    // A second Init first gives the sprites their own atlas back, which shows before the next
    // step. Otherwise the first theme's atlas would be remembered as the original.
    themed.Init(second, {{root}});
    EXPECT_EQ(frame.atlas, Ref(plain));
    // This sprite is added after Init and still gets the new atlas at the next step.
    auto& late = add(root, "icon");
    world.Step(0.01f);
    EXPECT_EQ(late.atlas, Ref(second));
    themed.SetEnabled(false);
    // All four are back on their own atlas right after disabling, including the one that was added
    // late.
    for (auto const* const sprite : {&frame, &icon, &kept, &late}) EXPECT_EQ(sprite->atlas, Ref(plain));
}

TEST_F(LentLooks, ButtonsLightUpOnlyWhileTheyCanBePressed) {
    auto& object = GameObject::Create("button");
    auto& sprite = object.AddComponent<engine::Sprite>();
    auto& box = object.AddComponent<engine::BoxCollider>();
    auto& button = object.AddComponent<UIColorOverlayButton>();
    world.Step(0.01f);
    button.OnPress(true);
    world.Step(0.01f);
    EXPECT_FLOAT_EQ(sprite.overlayRatio, 0.3f);
    // The overlay needs a shader of its own, which the button gives to the sprite.
    EXPECT_NE(sprite.shader, "");
    button.OnPress(false);
    world.Step(0.01f);
    EXPECT_FLOAT_EQ(sprite.overlayRatio, 0);
    // A button without an enabled collider can't be pressed, so it gives the shader back.
    box.SetEnabled(false);
    world.Step(0.01f);
    EXPECT_EQ(sprite.shader, "");
}

// Without a resources manager, each load ends immediately, so only the order matters.
TEST_F(LentLooks, QueuedLoadsKeepTheirOrder) {
    LoadQueue queue;
    std::string told;
    auto const start = [&](const std::string& id) { told += "<" + id; };
    auto const end = [&](const std::string& id, AssetGroup) { told += id + "> "; };
    queue.AddToLast("a", {"x"}, start, end);
    // Empty asset names and an empty list of assets must still lead to both callbacks, or the
    // queue would stop there.
    queue.AddToLast("b", {"", ""}, start, end);
    queue.AddToLast("c", {}, start, end);
    // The id is queued already. It moves to the front and is loaded once, not twice.
    queue.AddToFirst("c", {}, start, end);
    EXPECT_FALSE(queue.Remove(""));
    EXPECT_FALSE(queue.Remove("d"));
    // Adding only queues. Nothing starts before StartLoad.
    EXPECT_EQ(told, "");
    queue.StartLoad();
    EXPECT_EQ(told, "<cc> <aa> <bb> ");
    EXPECT_TRUE(queue.IsEmpty());

    told.clear();
    // Pausing from inside a start callback lets that load end, but the next one has to wait for
    // another StartLoad.
    queue.AddToLast(
        "pause", {}, [&](auto&) { queue.PauseLoad(); }, end);
    queue.AddToLast("later", {}, start, end);
    queue.StartLoad();
    EXPECT_EQ(told, "pause> ");
    EXPECT_FALSE(queue.IsEmpty());
    // Goes ahead of the load that is still waiting. Clearing the queue from its start callback
    // drops both, so neither this end callback nor the later load is heard of.
    queue.AddToFirst(
        "clear", {}, [&](auto&) { queue.Clear(); }, end);
    queue.StartLoad();
    EXPECT_EQ(told, "pause> ");
    EXPECT_TRUE(queue.IsEmpty());

    auto dying = std::make_unique<LoadQueue>();
    // The end callback destroys the queue while its StartLoad is still running. After a callback,
    // the queue must check that it still exists before it touches its members or starts the next
    // load.
    dying->AddToLast("end", {}, {}, [&](auto&, AssetGroup) { dying.reset(); });
    dying->AddToLast("never", {}, start, end);
    dying->StartLoad();
    EXPECT_EQ(told, "pause> ");
}

// The scroll bar knows the length of the whole list. Dragging it moves the existing rows along.
TEST_F(LentLooks, BarsReachTheEndOfLongLists) {
    auto& panel = GameObject::Create("view");
    panel.AddComponent<engine::Panel>().clipping = engine::Panel::Clipping::SoftClip;
    auto& view = panel.AddComponent<engine::ScrollView>();
    view.movement = engine::ScrollView::Movement::Vertical;
    auto& bar = GameObject::Create("bar").AddComponent<engine::ScrollBar>();
    bar.direction = engine::Slider::Direction::TopToBottom;
    view.verticalScrollBar = bar;
    auto& start = GameObject::Create("start", &panel);
    auto& list = GameObject::Create("list", &start).AddComponent<engine::WrapList>();
    // Rows go downwards, so their indexes run from 0 to -49: fifty rows of 100, 5000 in all.
    list.itemSize = 100, list.noLimit = false, list.minIndex = -49, list.maxIndex = 0;
    std::array<int, 4> shown{};
    // Notes which row of the long list each of the four objects shows at present, as a positive
    // number.
    list.onInitializeItem = [&](GameObject&, int place, int real) { shown.at(std::size_t(place)) = -real; };
    for (int i = 0; i < 4; ++i)
        GameObject::Create(std::to_string(i), &list.gameObject()).AddComponent<engine::Widget>().SetSize(300, 100);
    // A derived type can set wrapContent directly, so the test needs no template.
    struct Length : WrapContentsScrollBarSize {
        void Take(engine::WrapList& its) { wrapContent = its; }
    };
    auto& length = GameObject::Create("length", &start).AddComponent<Length>();
    length.Take(list);
    world.Step(0.01f);
    EXPECT_EQ(length.gameObject().GetComponent<engine::Widget>()->height, 5000);
    // The first row is centred on 0 and is 100 high, so the list's upper edge lies at 50.
    EXPECT_FLOAT_EQ(length.gameObject().LocalPosition().y, 50);
    view.ResetPosition();
    world.Step(0.01f);
    bar.SetValue(1);
    world.Step(0.01f);
    // At the end of the bar, one of the four objects must show the last row, 49.
    EXPECT_EQ(*std::ranges::max_element(shown), 49);
    bar.SetValue(0.5f);
    world.Step(0.01f);
    // Halfway, the first visible row is near 23. Measured by the four existing rows alone, the bar
    // could not get that far.
    EXPECT_NEAR(*std::ranges::min_element(shown), 23, 1);
}

struct Banners : GameTest {
    // The components have to be known before a template that uses them is made.
    Banners() {
        engine::AddUiComponents();
        AddGameComponents();
    }
};
TEST_F(Banners, TurnByThemselvesAndByHand) {
    // They are declared before the dialogs and live until the end of the test, as the dialogs show
    // them throughout.
    engine::Texture pictures[] = {{"a", 1, 1, {9, 9, 9, 9}}, {"b", 1, 1, {9, 9, 9, 9}}, {"c", 1, 1, {9, 9, 9, 9}}};
    auto& object = engine::MakeTemplate("UI/Common/bannerDialog");
    object.SetActive(true);
    auto& banners = *object.GetComponent<BannerDialog>();
    banners.Init({pictures[0], pictures[1], pictures[2]});
    Wait(0.1f);
    auto const shown = [&] {  // the picture in the middle
        // A picture counts as shown within 5 units of the dialog's middle, so during a turn the
        // answer can be "none".
        for (auto* const picture : object.GetComponentsInChildren<engine::Picture>())
            if (std::abs(object.InverseTransformPoint(picture->gameObject().Position()).x) < 5)
                return picture->mainTexture->Name();
        return std::string("none");
    };
    EXPECT_EQ(shown(), "a");
    // Going left from the first picture leads round to the last one.
    engine::UiEvents::Get().Click(*object.Find("leftButton"));
    Wait(1.5f);
    EXPECT_EQ(shown(), "c");
    // Nobody touches the dialog now, so it turns by itself, and after the last picture comes the
    // first again.
    Wait(5.5f);
    EXPECT_EQ(shown(), "a");
    auto& flicked = engine::EventListener::Get(*object.Find("flickCollider"));
    // Dragging to the left brings the next picture. Two drags without a pause must turn one page,
    // to b, and not two, to c.
    flicked.onDrag(*object.Find("flickCollider"), {-80, 0});
    flicked.onDrag(*object.Find("flickCollider"), {-80, 0});  // part of the same flick
    Wait(1.5f);
    EXPECT_EQ(shown(), "b");
    EXPECT_EQ(object.Find("dots")->ChildCount(), 3);

    auto& alone = engine::MakeTemplate("UI/Common/bannerDialog");
    alone.SetActive(true);
    alone.GetComponent<BannerDialog>()->Init({pictures[0]});
    // Longer than the wait above in which three pictures turned by themselves. A single picture
    // has nowhere to go, so its dots and arrows stay hidden.
    Wait(6);
    EXPECT_FALSE(alone.Find("dots")->ActiveSelf());
    EXPECT_FALSE(alone.Find("rightButton")->ActiveSelf());
}
}  // namespace quivel
