#include "engine/ui/lists.h"
#include "ui_screen.h"

namespace engine {
namespace {
struct Lists : Interface {
    // A view of 300 units height, whose upper edge is at y = 150. Rows are 100 x 100.
    ScrollView& View(ScrollView::Movement movement = ScrollView::Movement::Vertical) {
        auto& panel = GameObject::Create("view", root.Get()).AddComponent<Panel>();
        panel.clipping = Panel::Clipping::SoftClip, panel.clipSize = {300, 300}, panel.clipSoftness = Vec2(0);
        auto& view = panel.gameObject().AddComponent<ScrollView>();
        view.movement = movement;
        return view;
    }
    void Rows(GameObject& parent, int count, Vec2 step = {0, -100}) {
        for (int i = 0; i < count; ++i)
            Make<DragScrollView>(std::to_string(i), Vec2(0, 100) + step * float(i), 100, 100, 0, &parent);
    }
    static float Y(const ScrollView& view) { return view.gameObject().LocalPosition().y; }
};

TEST_F(Lists, GridsSortByNumbersAndLeaveOutTheHidden) {
    auto& grid = GameObject::Create("grid", root.Get()).AddComponent<Grid>();
    grid.cellWidth = 10, grid.cellHeight = 20, grid.maxPerLine = 2, grid.sorting = Grid::Sorting::Alphabetic;
    for (const char* name : {"10", "2", "1", "3", "30"}) GameObject::Create(name, &grid.gameObject());
    grid.gameObject().Find("3")->SetActive(false);
    grid.gameObject().Find("1")->Destroy();  // destroyed at the end of the frame, but already left out of the layout
    struct Case {
        Grid::Arrangement arrangement;
        Pivot pivot;
        Vec2 of2, of10, of30;
    } cases[] = {
        {Grid::Arrangement::Horizontal, Pivot::TopLeft, {0, 0}, {10, 0}, {0, -20}},
        {Grid::Arrangement::Vertical, Pivot::TopLeft, {0, 0}, {0, -20}, {10, 0}},
        {Grid::Arrangement::Horizontal, Pivot::Center, {-5, 10}, {5, 10}, {-5, -10}},
        {Grid::Arrangement::Vertical, Pivot::BottomRight, {-10, 20}, {-10, 0}, {0, 20}},
    };
    for (auto& c : cases) {
        grid.arrangement = c.arrangement, grid.pivot = c.pivot;
        grid.Reposition();
        EXPECT_EQ(Vec2(grid.gameObject().Find("2")->LocalPosition()), c.of2);
        EXPECT_EQ(Vec2(grid.gameObject().Find("10")->LocalPosition()), c.of10);
        EXPECT_EQ(Vec2(grid.gameObject().Find("30")->LocalPosition()), c.of30);
    }
    grid.sorting = Grid::Sorting::Custom;
    grid.onCustomSort = [](const GameObject& a, const GameObject& b) {
        return int(b.name.size()) - int(a.name.size());
    };
    EXPECT_EQ(grid.GetChildList().back()->name, "2");
}

TEST_F(Lists, TablesTakeTheSizesOfTheirCells) {
    auto& table = GameObject::Create("table", root.Get()).AddComponent<Table>();
    table.columns = 1, table.padding = {0, 5};
    for (int height : {20, 60, 40}) Make<Button>(std::to_string(height), {7, 7}, 50, height, 0, &table.gameObject());
    GameObject::Create("nothing", &table.gameObject());
    const auto y = [&](const char* name) { return table.gameObject().Find(name)->LocalPosition().y; };
    for (int again = 0; again < 2; ++again) {
        table.Reposition();
        EXPECT_EQ(y("20"), -15);
        EXPECT_EQ(y("60"), -65);
        EXPECT_EQ(y("40"), -125);
        EXPECT_EQ(y("nothing"), -155);
    }
    table.direction = Table::Direction::Up, table.pivot = Pivot::BottomLeft;
    table.Reposition();
    EXPECT_EQ(y("20"), 15);
    EXPECT_EQ(y("60"), 65);
    table.columns = std::numeric_limits<int>::max();  // layouts may contain anything
    table.Reposition();
    EXPECT_EQ(y("60"), 35) << "all are in one row";
}

TEST_F(Lists, ContentFollowsTheFingerGlidesAndSpringsBack) {
    auto& view = View();
    Rows(view.gameObject(), 10);
    Frames(1);
    int clicks = 0;
    EventListener::Get(*view.gameObject().Find("0")).onClick.Add([&](GameObject&) { ++clicks; });
    Press({0, 100}), Pull({0, 130}), Pull({0, 140});
    EXPECT_NEAR(Y(view), 40, 0.01f);
    EXPECT_EQ(view.GetPanel().clipOffset.y, -Y(view));  // the visible area stays in place
    Release({0, 140});
    EXPECT_EQ(clicks, 0);
    const float let = Y(view);
    Frames(120);
    EXPECT_GT(Y(view), let + 20);  // continued to scroll
    Press({0, 0});
    for (int i = 1; i <= 12; ++i) Pull({0, float(-100 * i)});
    EXPECT_LT(Y(view), 0);
    Release({0, -1200});
    Frames(120);
    EXPECT_NEAR(Y(view), 0, 0.5f);  // returned to the start

    view.SetDragAmount(0, 1);
    EXPECT_NEAR(Y(view), 700, 0.01f);
    EXPECT_NEAR(view.DragAmount().y, 1, 0.001f);
    view.ResetPosition();
    EXPECT_NEAR(Y(view), 0, 0.01f);
    Input::Get().Push({.type = InputEvent::Type::Move, .position = Pixels({0, 0})});
    Input::Get().Push({.type = InputEvent::Type::Wheel, .wheel = -1});
    Frames(60);
    EXPECT_GT(Y(view), 50);
}

TEST_F(Lists, ADragEndsEvenIfTheTouchedItemIsGone) {
    for (const bool isRemoved : {false, true}) {
        auto& view = View();
        Rows(view.gameObject(), 10);
        Frames(1);
        auto& held = *view.gameObject().Find("1");
        Press({0, 0}), Pull({0, -50}), Pull({0, -90});
        EXPECT_TRUE(view.IsDragging());
        isRemoved ? held.Destroy() : held.SetActive(false);
        Release({0, -90});
        EXPECT_FALSE(view.IsDragging());
        Frames(120);
        EXPECT_NEAR(Y(view), 0, 0.5f);  // returned to the start
        Input::Get().Push({.type = InputEvent::Type::Move, .position = Pixels({0, 100})});
        Input::Get().Push({.type = InputEvent::Type::Wheel, .wheel = -1});
        Frames(60);
        EXPECT_GT(Y(view), 50);
        view.gameObject().DestroyNow();
    }
}

TEST_F(Lists, ShortContentStandsWhereItsPivotSays) {
    struct Case {
        Pivot pivot;
        float y;
    };
    for (const Case c : {Case{Pivot::Top, 0}, {Pivot::Center, -100}, {Pivot::Bottom, -200}}) {
        auto& view = View();
        Rows(view.gameObject(), 1);
        view.contentPivot = c.pivot;
        view.ResetPosition();
        EXPECT_NEAR(Y(view), c.y, 0.01f);
        view.gameObject().DestroyNow();
    }
}

TEST_F(Lists, BarsShowAndSetThePlace) {
    auto& view = View();
    Rows(view.gameObject(), 10);
    auto& bar = Make<ScrollBar>("bar", {200, 0}, 20, 300);
    auto& thumb = GameObject::Create("thumb", &bar.gameObject()).AddComponent<Sprite>();
    bar.foreground = thumb, bar.direction = Slider::Direction::TopToBottom;
    Frames(1);
    view.verticalScrollBar = bar;  // set later, as dialogs do
    Frames(1);
    EXPECT_EQ(thumb.height, 90);
    view.MoveRelative({0, 350});
    EXPECT_NEAR(bar.Value(), 0.5f, 0.001f);
    bar.SetValue(0);
    EXPECT_NEAR(Y(view), 0, 0.01f);
    Press({200, 110}), Pull({200, 5}), Release({200, 5});  // drags the thumb half of its way
    EXPECT_NEAR(Y(view), 350, 1);
    for (auto* child : view.gameObject().Children())
        if (child->name > "2") child->SetActive(false);
    view.UpdateScrollbars();
    EXPECT_EQ(bar.gameObject().GetComponent<Sprite>()->alpha, 0);  // hidden, because there is nothing to scroll
}

TEST_F(Lists, LongListsWrapTheirRows) {
    auto& view = View();
    auto& list = GameObject::Create("list", &view.gameObject()).AddComponent<WrapList>();
    list.gameObject().SetLocalPosition({0, 100, 0});
    list.itemSize = 100, list.minIndex = 1 - 50, list.maxIndex = 0;
    std::map<std::string, int> rows;
    list.onInitializeItem = [&](GameObject& item, int, int real) { rows[item.name] = -real; };
    Rows(list.gameObject(), 5);
    Frames(2);
    EXPECT_EQ(rows["0"], 0);
    const auto shown = [&] {
        std::vector<int> all;
        for (auto* child : list.gameObject().Children())
            if (child->ActiveSelf()) all.push_back(rows[child->name]);
        std::ranges::sort(all);
        return all;
    };
    view.MoveRelative({0, 1000});  // jumps ten rows down
    EXPECT_EQ(shown(), (std::vector<int>{9, 10, 11, 12, 13}));
    view.MoveRelative({0, 3720});  // beyond the last row, which is row 49
    EXPECT_EQ(shown().back(), 49);
    EXPECT_TRUE(view.restrictWithinPanel);
    EXPECT_TRUE(view.RestrictWithinBounds(true));
    EXPECT_NEAR(Y(view), 4700, 0.01f);
    list.SortBasedOnScrollMovement();  // arranges the rows again from the start
    view.ResetPosition();
    EXPECT_EQ(shown(), (std::vector<int>{0, 1, 2, 3}));
    EXPECT_NEAR(Y(view), 0, 0.01f);

    auto& copy = Instantiate(view, root.Get());  // the copy has its own rows
    Frames(1);
    copy.MoveRelative({0, 1000});
    EXPECT_EQ(shown(), (std::vector<int>{0, 1, 2, 3}));
    EXPECT_EQ(copy.gameObject().Child(0).Find("0")->LocalPosition().y, -1000);
}

TEST_F(Lists, PagesComeToTheMiddle) {
    auto& view = View(ScrollView::Movement::Horizontal);
    auto& pages = GameObject::Create("pages", &view.gameObject()).AddComponent<CenterOnChild>();
    Rows(pages.gameObject(), 5, {300, 0});
    for (auto* page : pages.gameObject().Children()) page->SetLocalPosition({page->LocalPosition().x, 0, 0});
    std::string centered;
    int finished = 0;
    pages.onCenter.Add([&](GameObject& page) { centered += page.name; });
    pages.onFinished.Add([&] { ++finished; });
    Frames(1);
    EXPECT_EQ(centered, "0");
    pages.springStrength = 100;
    pages.CenterOn(*pages.gameObject().Find("3"));
    EXPECT_EQ(view.gameObject().LocalPosition().x, -900);  // immediately in place
    EXPECT_GE(finished, 1);
    pages.springStrength = 8;
    Press({0, 0});
    for (int i = 1; i <= 10; ++i) Pull({float(20 * i), 0});
    Frames(20);  // the finger rests, so this isn't a flick
    Release({200, 0});
    Frames(100);
    EXPECT_EQ(centered, "032");
    EXPECT_NEAR(view.gameObject().LocalPosition().x, -600, 0.5f);
}
}  // namespace
}  // namespace engine
