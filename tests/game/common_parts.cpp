// Timers and small helpers that screens share.
#include "engine/device/fake_device.h"
#include "engine/ui/layout.h"
#include "framework/data/numbers.h"
#include "game/timer.h"
#include "game/ui/small_widgets.h"
#include "game/ui/text_line_creater.h"
#include "game/ui/ui_util.h"
#include "game/ui/window_resize.h"
#include "game_world.h"

namespace quivel {
using Common = GameTest;

// The timers see time only when their Update runs after a world step. After step two 1.2 seconds
// have passed, so both fire. The repeat then counts afresh and fires on steps four and six, and
// its Cancel call from inside the event doesn't prevent that.
TEST_F(Common, TimersFireWhenTheirTimeIsUp) {
    std::string fired;
    Timer once(1, [&] { fired += 'o'; });
    RepeatTimer again(1, [&] {
        fired += 'r';
        again.Cancel();  // it doesn't stop by itself
    });
    // Each round ends with a space, so the string tells in which step something fired: nothing,
    // "or", nothing, "r", nothing, "r".
    for (int i = 0; i < 6; ++i) {
        world.Step(0.6f);
        once.Update();
        again.Update();
        fired += ' ';
    }
    EXPECT_EQ(fired, " or  r  r ");
    again.Cancel();
    // Timers follow the scaled time: with a scale of 0, a whole second of steps must not fire a
    // timer of 0.1 seconds.
    world.SetTimeScale(0);
    Timer still(0.1f, [&] { fired = "moved"; });
    world.Step(1);
    still.Update();
    EXPECT_NE(fired, "moved");
}

TEST_F(Common, AListOfTimersStandsWhatTheirEventsDo) {
    TimerMgr list;
    std::string fired;
    // The name is copied into the event because the parameter is gone by the time the timer fires.
    auto const make = [&](float time, char name) {
        return std::make_shared<Timer>(time, [&fired, name] { fired += name; });
    };
    // The timers are added in the order 3, 1, 2, so "123" can only come from sorting them by their
    // time.
    auto const three = make(3, '3'), one = make(1, '1'), two = make(2, '2');
    for (auto& timer : {three, one, two}) list.Add(timer);
    one->Cancel();
    list.Flush();
    EXPECT_EQ(fired, "123") << "including canceled ones";
    EXPECT_TRUE(list.timerList.empty());

    fired.clear();
    // Both timers are due in the same Update. The second one removes the first before it has run,
    // since no 'a' may appear, and what it adds meanwhile waits for the next Update. So the list
    // has to bear being changed while it is being worked through.
    auto const lone = make(0, 'a');
    auto const killer = std::make_shared<Timer>(0.0f, [&] {
        list.Remove(lone);
        list.Add(make(0, 'n'));
    });
    list.Add(lone);
    list.Add(killer);
    list.Update();
    EXPECT_EQ(fired, "");
    list.Update();
    EXPECT_EQ(fired, "n");
    EXPECT_TRUE(list.timerList.empty());
}

TEST_F(Common, TextsOfIdsAndLists) {
    struct Row {
        std::string_view id;
        bool isValid;
    };
    // An id has nine characters. A leading plus counts as one of them and is accepted, a minus
    // isn't.
    for (auto [id, isValid] : {Row{"123456789", true},
                               {"12345678", false},
                               {"1234567890", false},
                               {"12345678a", false},
                               {"+12345678", true},
                               {"-12345678", false}})
        EXPECT_EQ(UIUtil::IsValidViewerId(id), isValid) << id;
    std::vector<std::string> const list{"a", "b"};
    EXPECT_EQ(UIUtil::CreateListText(list, ", ", "<", ">"), "<a, b>");
    EXPECT_EQ(UIUtil::CreateListText({}, ", ", "<", ">"), "<>");
    EXPECT_EQ(UIUtil::ExtractStringAlphabet("a1_B é"), "a_B");
    // Reading must go on past the first group of digits, or the answer would be 0.
    EXPECT_EQ(UIUtil::ExtractStringNumber("no. 0 42"), 42);
    EXPECT_THROW(UIUtil::ExtractStringNumber("none"), FormatError);
    // The number is larger than 2147483647, the limit of a 32-bit int, and must be refused instead
    // of wrapping around.
    EXPECT_THROW(UIUtil::ExtractStringNumber("99999999999"), FormatError);
    EXPECT_EQ(UIUtil::GetFormatSmallSpriteName(Format::Hof), "");
}

TEST_F(Common, TheViewFollowsTheWindow) {
    auto& object = engine::GameObject::Create("eye");
    auto& camera = object.AddComponent<engine::Camera>();
    object.AddComponent<AspectCameraPerspective>();
    Wait(0.1f);
    // The vertical angle depends on the shape of the window: 2 * atan(9 / 16) is 58.72 degrees for
    // 16:9, and 2 * atan(1) is 90 degrees for the square window below. In both cases the
    // horizontal angle is 90 degrees.
    EXPECT_NEAR(camera.fieldOfView, 58.72f, 0.01f);
    engine::SetScreenSize(2000, 1000);
    Wait(0.1f);
    EXPECT_NEAR(AspectCamera::SafeAreaRate, 0.933f, 0.001f) << "round corners";
    engine::SetScreenSize(800, 800);
    Wait(0.1f);
    EXPECT_NEAR(camera.fieldOfView, 90, 0.01f);
    EXPECT_EQ(AspectCamera::SafeAreaRate, 1);
    EXPECT_EQ(game->ScreenAspect, 1);

    // ---- parts that become visible after the window's size has changed
    auto& part = engine::GameObject::Create("part", ui->MyPageUICameraObj.Get());
    // The edge check looks up the camera by this layer, so the part needs the layer of the camera
    // it hangs under.
    part.layer = ui->MyPageUICameraObj->layer;
    auto& widget = part.AddComponent<engine::Widget>();
    widget.SetSize(100, 80);
    auto& anchor = part.AddComponent<engine::Anchor>();
    anchor.bottom.Set(nullptr, 0, 0);
    anchor.UpdateAnchors();
    // In the first round the camera is off while the window goes from 800 x 800 to 1600 x 1000. In
    // the second it is on, but the size stays as it is, so the anchor has to catch up without a
    // new change.
    for (bool const isSeen : {false, true}) {
        ui->MyPageUICameraObj->SetActive(isSeen);
        engine::SetScreenSize(1600, 1000);
        Wait(0.1f);
    }
    auto const expectAtTheEdge = [&] {
        // The part is 80 units high and stands on the lower edge, so its centre is 40 units up.
        // With 1000 pixels for 711 units that makes about 56 pixels.
        EXPECT_NEAR(engine::Camera::ForLayer(part.layer)->WorldToScreenPoint(part.Position()).y, 40 * 1000 / 711.0f, 1);
    };
    expectAtTheEdge();
    // Going to 900 first makes the return to 1000 a real change, which happens while the part is
    // inactive.
    engine::SetScreenSize(1600, 900);
    Wait(0.1f);
    part.SetActive(false);
    engine::SetScreenSize(1600, 1000);
    part.SetActive(true);  // before the cameras know the new size
    Wait(0.1f);
    expectAtTheEdge();

    // The third number of a size is its ratio, kept between 4:3 and 16:9. A window that is too
    // narrow loses height (800 / 1.333 = 600), one that is too wide loses width (800 * 16 / 9 =
    // 1422.2, cut to 1422). Tiny windows are enlarged.
    struct {
        engine::Vec2 wanted;
        engine::Vec3 size;
    } const sizes[] = {{{100, 50}, {100, 72, 100 / 72.0f}},
                       {{800, 800}, {800, 600, 1.333f}},
                       {{100, 100}, {128, 96, 1.333f}},
                       {{2000, 800}, {1422, 800, 1.7777778f}}};
    for (auto& c : sizes) EXPECT_EQ(WindowResize::getFixedSize(c.wanted.x, c.wanted.y), c.size) << c.wanted.x;
}

TEST_F(Common, TheBatteryShowsWhatIsLeft) {
    engine::Device::Set(std::make_unique<engine::FakeDevice>());
    auto& object = engine::GameObject::Create("battery");
    auto& sprite = object.AddComponent<engine::Sprite>();
    auto& battery = object.AddComponent<UIBattery>();
    battery.BatteryLevelLabel = object.AddComponent<engine::Label>();
    battery.ChargingSprite = engine::GameObject::Create("bolt").AddComponent<engine::Sprite>();
    Wait(0.1f);
    EXPECT_EQ(battery.BatteryLevelLabel->text, "100") << "before the device has reported its battery";
    // The second part of a report is the level, the third tells whether the battery is charging,
    // which only 2 does here. A fourth part is ignored. A missing third part, a first part of 0 or
    // one that is no number gives level 0 without the charging sign.
    struct {
        std::string_view report, sprite, text;
        bool isCharging;
    } const cases[] = {{"100/80/2", "icon_battery_06", "80", true},  {"100/79/5", "icon_battery_05", "79", false},
                       {"100/9/3/7", "icon_battery_01", "9", false}, {"0/0/2", "icon_battery_01", "0", false},
                       {"100/57/2", "icon_battery_05", "57", true},  {"100/57", "icon_battery_01", "0", false},
                       {"x/57/2", "icon_battery_01", "0", false}};
    for (auto& c : cases) {
        SCOPED_TRACE(c.report);
        engine::Device::Answer("QuivelNative", "onCallBack", std::string(c.report));
        Wait(0.1f);
        EXPECT_EQ(sprite.spriteName, c.sprite);
        EXPECT_EQ(battery.BatteryLevelLabel->text, c.text);
        EXPECT_EQ(battery.ChargingSprite->gameObject().ActiveSelf(), c.isCharging);
    }
    // The device is shared by the whole process, so the fake one must not stay behind for other
    // tests.
    engine::Device::Set(nullptr);
}

TEST_F(Common, AButtonTellsOfPressAndRelease) {
    std::string told;
    auto& button = engine::GameObject::Create("button").AddComponent<QuivelUIButton>();
    button.onPress.Add([&] { told += "down "; });
    button.onRelease.Add([&] { told += "up "; });
    button.OnPress(true);
    button.OnPress(false);
    EXPECT_EQ(told, "down up ");
    // If the nested press got through, a second "down " would be added to the text.
    button.onClick.Add([&] { button.OnPress(true); });  // ignored while callbacks run
    button.OnClick();
    EXPECT_EQ(told, "down up ");
}

TEST_F(Common, RuledLinesAreKept) {
    auto& object = engine::GameObject::Create("lines");
    auto& lines = object.AddComponent<TextLineCreater>();
    engine::BindFields(lines);
    lines.ShowLines(5, true);
    lines.ShowLines(2, false);
    // Asking for fewer lines hides the surplus instead of destroying it: all five children remain,
    // and adding up their active flags gives two.
    int shown = 0;
    auto* grid = object.GetComponentInChildren<engine::Grid>();
    for (auto* line : grid->gameObject().Children()) shown += line->ActiveSelf();
    EXPECT_EQ(grid->gameObject().ChildCount(), 5);
    EXPECT_EQ(shown, 2);
}
}  // namespace quivel
