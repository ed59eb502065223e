#include "engine/device/fake_device.h"
#include "engine/tween/tweener.h"
#include "engine/ui/text_input.h"
#include "ui_screen.h"

namespace engine {
namespace {
using Controls = Interface;

TEST_F(Controls, TheTopmostEnabledButtonHears) {
    auto &low = Make<Button>("low", {0, 0}), &high = Make<Button>("high", {30, 0}, 100, 100, 5);
    std::string heard;
    low.onClick.Add([&] { heard += "low "; });
    high.onClick.Add([&] { heard += Button::Current() == &high ? "high " : "?"; });
    high.onClick.Add([&] { heard += "again "; });
    Tap({10, 0});
    high.SetIsEnabled(false);
    Tap({10, 0});
    high.SetIsEnabled(true);
    high.gameObject().GetComponent<Sprite>()->alpha = 0;  // an invisible button blocks nothing
    Tap({10, 0});
    EXPECT_EQ(heard, "high again low low ");
    EXPECT_EQ(Button::Current(), nullptr);
    low.gameObject().SetActive(false);
    EXPECT_FALSE(UiEvents::Get().Click(low.gameObject()));
    EXPECT_TRUE(UiEvents::Get().Click(high.gameObject()));
}

TEST_F(Controls, AMereNameThatCodeListensToCanBeTouched) {  // like a part of a template without a layout
    auto& start = GameObject::Create("BtnStart", root.Get());
    int clicks = 0;
    EventListener::Get(start).onClick.Add([&](auto&) { ++clicks; });
    Frames(1);
    Tap(start.LocalPosition());
    EXPECT_EQ(clicks, 1);
}

TEST_F(Controls, ButtonsLookAsTheyAreTouched) {
    auto& button = Make<Button>("button", {0, 0}, 200, 60);
    auto& sprite = *button.gameObject().GetComponent<Sprite>();
    sprite.spriteName = "off";
    button.pressedSprite = "on", button.pressed = Color{1, 0, 0, 1};
    int clicks = 0;
    button.onClick.Add([&] { ++clicks; });
    Press({0, 0});
    Frames(10);
    EXPECT_EQ(sprite.spriteName, "on");
    EXPECT_EQ(sprite.color, (Color{1, 0, 0, 1}));
    Pull({300, 0});
    EXPECT_EQ(sprite.spriteName, "off");
    Release({300, 0});
    EXPECT_EQ(clicks, 0);
    Press({0, 0}), Pull({50, 0}), Release({50, 0});  // the finger stays on the button
    EXPECT_EQ(clicks, 1);
    button.pressedScale = 0.95f;
    Press({98, 0});
    Frames(20);
    Release({98, 0});  // the pressed button has shrunk, but the finger still counts as on it
    EXPECT_EQ(clicks, 2);
    for (int taps = 0; taps < 20; ++taps) Press({0, 0}), Frames(4), Release({0, 0}), Frames(3);
    Frames(20);
    EXPECT_EQ(button.gameObject().LocalScale(), Vec3(1)) << "quick taps must not shrink the button";
    auto stops = button.onClick.Follow([&] { tween::Stop(button.gameObject()); });
    Press({0, 0}), Frames(20), Release({0, 0}), Frames(20);
    EXPECT_EQ(button.gameObject().LocalScale(), Vec3(1)) << "the animation must not leave the button small";
    stops.Leave();
    EXPECT_EQ(button.gameObject().GetComponent<ScaleTween>(), nullptr)
        << "screens play the animations of their layouts";
    clicks = 2;

    // A button that its own click turns gray must stay gray, even while its color is still changing.
    button.onClick.Add([&] {
        const Color grey{0.3f, 0.3f, 0.3f, 1};
        sprite.color = grey, button.normal = grey, button.disabledColor = grey;
        for (auto* t : button.gameObject().GetComponentsInChildren<ColorTween>(true)) t->from = t->to = grey;
        button.gameObject().GetComponent<BoxCollider>()->SetEnabled(false);
    });
    Tap({0, 0});
    Frames(20);
    EXPECT_EQ(sprite.color, (Color{0.3f, 0.3f, 0.3f, 1}));
}

TEST_F(Controls, ObjectsHearWhatHappensToThemInOrder) {
    std::string heard;
    auto& card = Make<Button>("card", {0, 0});
    auto& place = Make<Button>("place", {200, 0});
    for (auto* b : {&card, &place}) {
        auto& l = EventListener::Get(b->gameObject());
        const std::string n = b->gameObject().name;
        l.onPress.Add([&, n](GameObject&, bool on) { heard += n + (on ? " down, " : " up, "); });
        l.onClick.Add([&, n](GameObject&) { heard += n + " click, "; });
        l.onDragStart.Add([&, n](GameObject&) { heard += n + " start, "; });
        l.onDragEnd.Add([&, n](GameObject&) { heard += n + " end, "; });
        l.onDragOver.Add([&, n](GameObject&, GameObject& d) { heard += d.name + " over " + n + ", "; });
        l.onDragOut.Add([&, n](GameObject&, GameObject& d) { heard += d.name + " out of " + n + ", "; });
        l.onDrop.Add([&, n](GameObject&, GameObject& d) { heard += d.name + " on " + n + ", "; });
    }
    Press({0, 0}), Pull({20, 0}), Pull({200, 0}), Release({200, 0});
    EXPECT_EQ(heard,
              "card down, card start, card over card, card out of card, card over place, card out of place, "
              "card on place, card end, card up, ");
    heard.clear();
    // replaces the earlier callbacks
    EventListener::Get(card.gameObject()).onPress.Set([&](GameObject&, bool) { heard += "new "; });
    Tap({0, 0});
    EXPECT_EQ(heard, "new new card click, ");

    heard.clear();
    EventListener::Get(card.gameObject()).onDrag.Add([](GameObject&, Vec2) {});
    Press({-45, 0}), Pull({45, 0}), Release({45, 0});  // a swipe across the card isn't a click
    EXPECT_EQ(heard.find("click"), heard.npos);
    Press({0, 0});
    heard.clear();
    Input::Get().Cancel();  // as when the window loses the focus
    Frames(1);
    EXPECT_EQ(heard, "new ");
    EXPECT_FALSE(Input::Get().isDown);

    std::vector<float> notches;  // a page needs a whole notch, but touchpads send fractions
    EventListener::Get(card.gameObject()).onScroll.Add([&](GameObject&, float by) { notches.push_back(by); });
    for (float const wheel : {0.4f, 0.4f, 0.4f, -0.9f, -0.2f, 2.f}) {
        Input::Get().Push({.type = InputEvent::Type::Wheel, .wheel = wheel});
        Frames(1);
    }
    EXPECT_EQ(notches, (std::vector<float>{1, -1, 2}));
}

TEST_F(Controls, TogglesAndSlidersReportTheirFirstStateOnce) {
    auto &a = Make<Toggle>("a", {0, 0}), &b = Make<Toggle>("b", {200, 0});
    auto& slider = Make<Slider>("slider", {0, -200}, 200, 20);
    a.activeSprite = a.gameObject().GetComponent<Sprite>();  // an invisible sprite can still be touched
    std::string heard;
    for (auto* t : {&a, &b})
        t->group = 3, t->onChange.Add([&heard, t] { heard += t->gameObject().name + (t->Value() ? "+" : "-"); });
    slider.onChange.Add([&] { heard += "s"; });
    b.Set(true);  // before the toggle is shown, the value is only stored
    slider.SetValue(0.5f);
    a.validator = [](bool) { return false; };  // isn't called for the initial value
    EXPECT_EQ(heard, "");
    Frames(1);
    EXPECT_EQ(heard, "a-b+s");
    EXPECT_EQ(slider.Value(), 0.5f);
    heard.clear();
    Tap({0, 0});
    EXPECT_FALSE(a.Value());
    a.validator = nullptr;
    Tap({0, 0});
    EXPECT_EQ(heard, "b-a+");  // the others are switched off first
    Tap({0, 0});               // one toggle of a group always stays on
    EXPECT_TRUE(a.Value());
    EXPECT_EQ(Toggle::GetActiveToggle(3), &a);

    heard.clear();  // a copy starts with the original's value and has no callbacks
    auto& copy = Instantiate(slider, root.Get());
    copy.onChange.Add([&] { heard += "copy" + std::to_string(copy.Value()); });
    Frames(1);
    EXPECT_EQ(heard, "copy0.500000");
}

TEST_F(Controls, SlidersFollowTheFingerAndEndTheirDragOnce) {
    auto& slider = Make<Slider>("slider", {0, 0}, 200, 20);
    slider.numberOfSteps = 5;
    int changes = 0, ends = 0;
    slider.onDragFinished.Add([&] { ++ends; });
    Frames(1);
    slider.onChange.Add([&] { ++changes; });
    Press({55, 0}), Pull({60, 0}), Pull({90, 0}), Pull({300, 0}), Release({300, 0});
    EXPECT_EQ(slider.Value(), 1);
    EXPECT_EQ(changes, 2);  // for 0.75 and 1
    EXPECT_EQ(ends, 1);
}

struct TextFields : Controls {
    TextInput& input = Make<TextInput>("input", {0, 0}, 300, 40);
    Label& label = GameObject::Create("label", &input.gameObject()).AddComponent<Label>();
    int changes = 0, submits = 0;
    TextFields() {
        Device::Set(std::make_unique<FakeDevice>());
        label.text = "your name";
        input.characterLimit = 5;
        input.onSubmit.Add([&] { submits += TextInput::Current() == &input; });
        input.onChange.Add([&] { ++changes; });
        Frames(1);
    }
    ~TextFields() override { Device::Set(nullptr); }
    void Write(const char* text) {
        Input::Get().Write(text);
        Frames(1);
    }
};
TEST_F(TextFields, CountSixteenBitUnits) {
    EXPECT_EQ(label.text, "your name");
    Tap({0, 0});
    EXPECT_EQ(label.text, "");
    Write(
        "ab\U0001F3B4"
        "cd");  // the card symbol counts as two characters
    EXPECT_EQ(input.Value(),
              "ab\U0001F3B4"
              "c");
    Type({Key::Backspace, Key::Backspace, Key::Enter});
    EXPECT_EQ(input.Value(), "ab");
    EXPECT_EQ(submits, 1);
    input.SetValue("\u00e9\u00e9\u00e9\u00e9\u00e9\u00e9\u00e9");  // seven characters of two bytes each
    EXPECT_EQ(input.Value(), "\u00e9\u00e9\u00e9\u00e9\u00e9");
}
TEST_F(TextFields, SelectCutAndPaste) {
    Tap({0, 0});
    Write("ab");
    changes = 0;
    Input::Get().Push({.type = InputEvent::Type::KeyDown, .key = Key::Shift});
    Type({Key::Left});
    EXPECT_EQ(input.SelectedText(), "b");
    Type({Key::Cut});
    Input::Get().Push({.type = InputEvent::Type::KeyUp, .key = Key::Shift});
    Type({Key::Home, Key::Paste, Key::Paste});
    EXPECT_EQ(input.Value(), "bba");
    Type({Key::SelectAll, Key::Delete, Key::Paste});
    EXPECT_EQ(input.Value(), "b");
    EXPECT_EQ(changes, 5);
    Device::Get().SetClipboard(" \tab\r\ncd\n");  // becomes a single line without the extra spaces
    Type({Key::SelectAll, Key::Paste});
    EXPECT_EQ(input.Value(), "ab cd");
    Device::Get().SetClipboard("");  // as after copying a picture
    Type({Key::SelectAll, Key::Paste});
    EXPECT_EQ(input.Value(), "ab cd");
}
// Digits with spaces and in full width, as an input method may write them.
TEST_F(TextFields, TakeOnlyDigitsForNumbers) {
    input.validation = TextInput::Validation::Integer;
    Tap({0, 0});
    Write("\uff11\uff12 \uff193a\uff41");
    EXPECT_EQ(input.Value(), "1293");
    Type({Key::SelectAll});
    Write("x");  // without a valid character, the selection stays
    EXPECT_EQ(input.Value(), "1293");
}
TEST_F(TextFields, HidePasswordsAndForgetWhatIsHidden) {
    input.inputType = TextInput::InputType::Password;
    Tap({0, 0});
    Write("abcde");
    Type({Key::End, Key::Copy});
    EXPECT_EQ(label.text, "*****");
    Tap({0, 200});  // leaving the field doesn't submit it
    EXPECT_FALSE(input.IsSelected());
    EXPECT_EQ(submits, 0);

    input.SetValue("");
    Tap({0, 0});
    EXPECT_EQ(label.text, "");
    input.gameObject().SetActive(false);  // hidden while the player is typing
    input.gameObject().SetActive(true);
    Frames(1);
    EXPECT_EQ(label.text, "your name");
}

TEST_F(Controls, TheCaretStandsWhereTheTextIsTouched) {
    auto& input = Make<TextInput>("input", {0, 0}, 300, 40);
    auto& label = GameObject::Create("label", &input.gameObject()).AddComponent<Label>();
    label.width = 300, label.height = 30, label.alignment = Label::Alignment::Left;
    input.selectAllTextOnFocus = false;
    Frames(1);
    input.SetValue("iiiiWWWW");
    Tap({-149, 0});  // gives the field the focus
    Frames(30);      // otherwise it would be a double click
    Tap({-149, 0});
    Input::Get().Write("<");
    Frames(30);
    Tap({149, 0});
    Input::Get().Write(">");
    Frames(1);
    EXPECT_EQ(input.Value(), "<iiiiWWWW>");
    Press({-149, 0}), Pull({149, 0}), Release({149, 0});
    EXPECT_EQ(input.SelectedText(), "<iiiiWWWW>");
    Input::Get().Write("W");
    Frames(1);
    EXPECT_EQ(input.Value(), "W");

    // while typing, the end of the text stays visible
    label.overflow = Label::Overflow::ClampContent, label.width = 60;
    Input::Get().Write("eave a long name [b][i][u]ZZ");
    Frames(1);
    EXPECT_TRUE(label.text.ends_with("ZZ"));
    EXPECT_LT(label.text.size(), input.Value().size());
    EXPECT_EQ(label.ProcessedText(), label.text);

    label.width = 300;
    input.SetValue("one two");
    Frames(30);
    Tap({-149, 0}), Tap({-149, 0});
    EXPECT_EQ(input.SelectedText(), "one");
}

TEST_F(Controls, ObjectsAreDraggedAndReturn) {
    auto& item = Make<DragDropItem>("card", {0, 0});
    auto& place = Make<Button>("place", {200, 0});
    GameObject* surface = nullptr;
    int clicks = 0;
    item.onDragDropRelease.Add([&](GameObject* s) { surface = s; });
    EventListener::Get(item.gameObject()).onClick.Add([&](GameObject&) { ++clicks; });
    Press({10, 0}), Pull({110, 20});
    EXPECT_NEAR(item.gameObject().LocalPosition().x, 100, 0.01f);
    EXPECT_NEAR(item.gameObject().LocalPosition().y, 20, 0.01f);
    Pull({210, 0}), Release({210, 0});
    EXPECT_EQ(surface, &place.gameObject());
    EXPECT_EQ(item.gameObject().LocalPosition(), Vec3(0));
    EXPECT_EQ(clicks, 0);
    Tap({0, 0});
    EXPECT_EQ(clicks, 1);
}
}  // namespace
}  // namespace engine
