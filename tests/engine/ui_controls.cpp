// What the player's finger and keys do to an interface of 1138 x 640 units on a screen of 1280 x 720.
#include "core_world.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"
#include "engine/ui/lists.h"

namespace engine {
namespace {
struct Interface : WorldTest {
    Interface() {
        SetScreenSize(1280, 720);
        UiEvents::Get().Install(world);
        auto& eye = GameObject::Create("camera");
        eye.SetLocalPosition({0, 0, -10});
        auto& camera = eye.AddComponent<Camera>();
        camera.orthographic = true, camera.orthographicSize = 1, camera.cullingMask = ~0;
        root = GameObject::Create("root").AddComponent<UiRoot>().gameObject();
        root->AddComponent<Panel>();
        Frames(1);
    }
    template <class T> T& Make(const char* name, Vec2 at, int width = 100, int height = 100, int depth = 0,
                               GameObject* parent = nullptr) {
        auto& object = GameObject::Create(name, parent ? parent : root.Get());
        object.SetLocalPosition({at, 0});
        auto& sprite = object.AddComponent<Sprite>();
        sprite.width = width, sprite.height = height, sprite.depth = depth;
        object.AddComponent<BoxCollider>();
        return object.AddComponent<T>();
    }
    static Vec2 Pixels(Vec2 units) { return units * (720 / 640.0f) + Vec2(640, 360); }
    void Put(InputEvent::Type type, Vec2 units) {
        Input::Get().Push({.type = type, .position = Pixels(units)});
        Frames(1);
    }
    void Tap(Vec2 units) {
        Put(InputEvent::Type::Move, units), Put(InputEvent::Type::Down, units), Put(InputEvent::Type::Up, units);
        Frames(1);
    }
    Ref<GameObject> root;
};

TEST_F(Interface, TheTopmostEnabledButtonHears) {
    auto &low = Make<Button>("low", {0, 0}), &high = Make<Button>("high", {30, 0}, 100, 100, 5);
    std::string heard;
    low.onClick.Add([&] { heard += "low "; });
    high.onClick.Add([&] { heard += Button::Current() == &high ? "high " : "?"; });
    high.onClick.Add([&] { heard += "again "; });
    Tap({10, 0});
    high.SetIsEnabled(false);
    Tap({10, 0});
    low.gameObject().SetActive(false);
    Tap({10, 0});
    EXPECT_EQ(heard, "high again low ");
    EXPECT_EQ(Button::Current(), nullptr);
    EXPECT_FALSE(UiEvents::Get().Click(high.gameObject()));
}

TEST_F(Interface, AFingerThatTravelsDoesNotClick) {
    auto& button = Make<Button>("button", {0, 0}, 400, 400);
    auto& listener = EventListener::Get(button.gameObject());
    int clicks = 0, drags = 0;
    button.onClick.Add([&] { ++clicks; });
    listener.onDrag.Add([&](GameObject&, Vec2) { ++drags; });
    Put(InputEvent::Type::Move, {0, 0}), Put(InputEvent::Type::Down, {0, 0});
    Put(InputEvent::Type::Move, {100, 0}), Put(InputEvent::Type::Up, {100, 0});
    EXPECT_EQ(clicks, 0);
    EXPECT_EQ(drags, 1);
}

TEST_F(Interface, TogglesAndSlidersReportTheirFirstStateOnce) {
    auto &a = Make<Toggle>("a", {0, 0}), &b = Make<Toggle>("b", {200, 0});
    auto& slider = Make<Slider>("slider", {0, -200}, 200, 20);
    std::string heard;
    for (auto* t : {&a, &b}) t->group = 3, t->onChange.Add([&heard, t] { heard += t->gameObject().name + (t->Value() ? "+" : "-"); });
    slider.onChange.Add([&] { heard += "s"; });
    b.Set(true);  // before it is shown: only stored
    EXPECT_EQ(heard, "");
    Frames(1);
    EXPECT_EQ(heard, "a-b+s");
    heard.clear();
    Tap({0, 0});
    EXPECT_EQ(heard, "b-a+");  // the others make room first
    Tap({0, 0});  // one of a group stays on
    EXPECT_TRUE(a.Value());
    b.validator = [](bool) { return false; };
    Tap({200, 0});
    EXPECT_FALSE(b.Value());
    Tap({50, -200});
    EXPECT_NEAR(slider.Value(), 0.75f, 0.01f);
}

TEST_F(Interface, TextIsLimitedInSixteenBitUnits) {
    auto& input = Make<TextInput>("input", {0, 0});
    GameObject::Create("label", &input.gameObject()).AddComponent<Label>();
    input.characterLimit = 5;
    int submits = 0;
    input.onSubmit.Add([&] { ++submits; });
    Tap({0, 0});
    Input::Get().Push({.type = InputEvent::Type::Text, .text = "ab\xF0\x9F\x8E\xB4" "cd"});  // a card counts twice
    Frames(1);
    EXPECT_EQ(input.Value(), "ab\xF0\x9F\x8E\xB4" "c");
    for (Key key : {Key::Backspace, Key::Backspace, Key::Enter}) Input::Get().Push({.type = InputEvent::Type::KeyDown, .key = key});
    Frames(1);
    EXPECT_EQ(input.Value(), "ab");
    EXPECT_EQ(submits, 1);
}

TEST_F(Interface, GridsSortByNumbersAndLeaveOutTheHidden) {
    auto& grid = GameObject::Create("grid", root.Get()).AddComponent<Grid>();
    grid.cellWidth = grid.cellHeight = 10, grid.maxPerLine = 2, grid.sorting = Grid::Sorting::Alphabetic;
    for (const char* name : {"10", "2", "1", "3"}) GameObject::Create(name, &grid.gameObject());
    grid.gameObject().Find("3")->SetActive(false);
    grid.gameObject().Find("1")->Destroy();  // at the frame's end, but not laid out any more
    grid.Reposition();
    EXPECT_EQ(Vec2(grid.gameObject().Find("2")->LocalPosition()), Vec2(0, 0));
    EXPECT_EQ(Vec2(grid.gameObject().Find("10")->LocalPosition()), Vec2(10, 0));
}

TEST_F(Interface, LongListsWrapTheirRows) {
    auto& panel = GameObject::Create("view", root.Get()).AddComponent<Panel>();
    panel.clipping = Panel::Clipping::SoftClip, panel.clipSize = {200, 300}, panel.clipSoftness = Vec2(0);
    auto& view = panel.gameObject().AddComponent<ScrollView>();
    view.movement = ScrollView::Movement::Vertical;
    auto& list = GameObject::Create("list", &panel.gameObject()).AddComponent<WrapContent>();
    list.gameObject().SetLocalPosition({0, 100, 0});
    list.itemSize = 100, list.minIndex = 1 - 50, list.maxIndex = 0;
    std::map<std::string, int> rows;
    list.onInitializeItem = [&](GameObject& item, int, int real) { rows[item.name] = -real; };
    for (int i = 0; i < 5; ++i) Make<DragScrollView>(std::to_string(i).c_str(), {0, -100 * i}, 200, 100, 0, &list.gameObject());
    Frames(2);
    EXPECT_EQ(rows["0"], 0);
    view.MoveRelative({0, 1000});  // ten rows down
    Frames(2);
    std::vector<int> shown;
    for (auto& [name, row] : rows) shown.push_back(row);
    std::ranges::sort(shown);
    EXPECT_EQ(shown, (std::vector<int>{9, 10, 11, 12, 13}));
    view.MoveRelative({0, 100000});  // past the end
    Frames(2);
    for (auto& [name, row] : rows) EXPECT_LT(row, 50);
}

TEST_F(Interface, EdgesHangOnTheScreen) {
    auto& object = GameObject::Create("bar", root.Get());
    auto& sprite = object.AddComponent<Sprite>();
    auto& anchor = object.AddComponent<Anchor>();
    anchor.SetAnchor(nullptr, 10, 0, -10, 0);
    EXPECT_NEAR(sprite.width, 1138 - 20, 1);
    EXPECT_EQ(sprite.height, 640);
    SetScreenSize(1600, 720);
    anchor.UpdateAnchors();
    EXPECT_NEAR(sprite.width, 1422 - 20, 1);
}
}  // namespace
}  // namespace engine
