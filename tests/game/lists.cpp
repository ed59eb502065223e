// Long lists, and labels that use the colors of the quest screen.
#include <map>
#include <set>

#include "engine/ui/controls.h"
#include "game/game_components.h"
#include "game/ui/label_define.h"
#include "game/widgets/all_label_color_changer.h"
#include "game/widgets/simple_scroll_view.h"
#include "game/widgets/variable_list.h"
#include "game_world.h"

namespace quivel {
using Lists = GameTest;

TEST_F(Lists, MakeAFewPlatesAndMoveToAny) {
    engine::AddUiComponents();
    AddGameComponents();
    auto& content = engine::MakeTemplate("UI/Common/ticketCounts");
    content.SetActive(true);
    auto& list = *content.GetComponentInChildren<SimpleScrollViewUI>(true);
    auto& view = list.ScrollView();
    // Rows are 100 high and 500 remain between the soft edges, so five rows fill the view. A list
    // of 40 therefore gets 6 plates, one more for positions between two rows.
    view.gameObject().GetComponentInChildren<engine::WrapList>(true)->itemSize = 100;
    view.GetPanel().clipSize.y = 500 + 2 * view.GetPanel().clipSoftness.y;
    std::set<int> filled;
    auto const create = [&](int count) {
        filled.clear();
        list.CreateScrollView(count, [&](int row, engine::GameObject&) { filled.insert(row); });
        return list.ActivePlateList().size();
    };
    using enum SimpleScrollViewUI::VerticalMovement;
    for (auto const& [count, plates] : {std::pair(0, 0u), {3, 3u}, {40, 6u}}) {
        EXPECT_EQ(create(count), plates) << count;
        EXPECT_EQ(filled.size(), plates) << count;
    }
    // `way` is how far the view travels from where creation left it. Twenty rows make 2000, so
    // 2000 - 500 = 1500 is the furthest without a margin; with one, row 18 reaches the top at
    // 1800. Row 2 at the bottom needs 300 - 500 = -200, which becomes 0 without a margin. Row 10
    // in the centre gives 1050 - 250 = 800. Three rows are shorter than the view, so nothing
    // moves.
    struct {
        int count, index;
        SimpleScrollViewUI::VerticalMovement move;
        bool allowMargin;
        float way;
    } const cases[] = {{20, 18, Top, false, 1500},  {20, 18, Top, true, 1800},    {20, 2, Bottom, false, 0},
                       {20, 2, Bottom, true, -200}, {20, 10, Center, false, 800}, {20, 7, Bottom, false, 300},
                       {3, 2, Top, false, 0},       {3, 2, Center, false, 0}};
    for (auto const& c : cases) {
        create(c.count);
        float const start = view.gameObject().LocalPosition().y;
        list.MovePlateByIndex(c.index, c.move, c.allowMargin);
        EXPECT_NEAR(view.gameObject().LocalPosition().y - start, c.way, 0.5f) << c.count << ": " << c.index;
        EXPECT_TRUE(filled.contains(c.index));
        list.MovePlateByIndex(c.count, Top, true);
        EXPECT_NEAR(view.gameObject().LocalPosition().y - start, c.way, 0.5f) << "there is no such row";
    }
}

// A list with items of different heights in a clipped scroll view. Members are built in the order
// of their declaration and later ones use earlier ones, so that order must stay. `root` is
// inactive until the constructor has set the fields and callbacks.
struct VariableLists : GameTest {
    using GameObject = engine::GameObject;
    static GameObject& CreateHidden(std::string_view name) {  // its components wait until they are connected
        auto& object = GameObject::Create(name);
        object.SetActive(false);
        return object;
    }
    GameObject& root = CreateHidden("root");
    GameObject& space = GameObject::Create("scrollView", &root);
    engine::Panel& panel = space.AddComponent<engine::Panel>();
    engine::ScrollView& view = space.AddComponent<engine::ScrollView>();
    UIWrapVariableContentVertical& list =
        GameObject::Create("list", &space).AddComponent<UIWrapVariableContentVertical>();
    std::map<GameObject*, int> shown;  // the index of the item that each object shows
    int next = 1, made = 0;

    VariableLists() {
        panel.clipping = engine::Panel::Clipping::SoftClip, panel.clipSize = {400, 560}, panel.clipSoftness = {0, 0};
        view.movement = engine::ScrollView::Movement::Vertical, view.contentPivot = engine::Pivot::Top;
        GameObject::Create("length", &list.gameObject()).AddComponent<engine::Widget>().pivot = engine::Pivot::Top;
        engine::BindFields(list);
        list.Init([&]() -> GameObject& { return ++made, GameObject::Create("item", &list.gameObject()); },
                  [&](GameObject& object, int index) { shown[&object] = index; });
        root.SetActive(true);
    }
    // `next` runs on between calls, so the heights keep varying from 30 to 179; the first three
    // are 67, 104 and 141.
    std::vector<int> Heights(int count) {
        std::vector<int> all;
        for (int i = 0; i < count; ++i) all.push_back(30 + next++ * 37 % 150);
        return all;
    }
    // The upper edge as seen on the screen: it changes when the view scrolls and when the item
    // moves inside the list.
    float PlaceOf(int index) const {
        return view.gameObject().LocalPosition().y + list.ItemParamList()[std::size_t(index)].Position;
    }
    // The view must be full, and each item must appear once.
    void Check() const {
        // Items go down from high to low y, and Position is the upper edge. The list must not be
        // empty here; step 0 adds an item before the first check.
        auto const& items = list.ItemParamList();
        auto const clip = panel.ClipRect();
        // Sizes are at least 20, so two different items can't share an upper edge, and a key that
        // is already taken means a repeated item.
        std::map<float, int> places;  // items by their upper edges
        for (auto const& [object, index] : shown)
            if (object->ActiveSelf()) {
                EXPECT_EQ(object->LocalPosition().y, items[std::size_t(index)].Position);
                EXPECT_TRUE(places.emplace(object->LocalPosition().y, index).second) << "twice";
            }
        // Walks from the top down. `at` is the edge that the next item must reach: after an item
        // at 0 with size 67 it is -67, and an edge at -70 would leave a gap.
        float at = std::min(clip.y + clip.height, items[0].Position);
        for (auto i = places.rbegin(); i != places.rend(); ++i) {
            EXPECT_GE(i->first, at) << "a gap";
            at = i->first - float(items[std::size_t(i->second)].Size);
        }
        // The lowest item shown must reach the view's lower edge, or the end of the list if that
        // lies higher.
        EXPECT_LE(at, std::max(clip.y, items.back().Position - float(items.back().Size)));
    }
    // Adds items, changes the size of one, or scrolls. Only touches may move items on the screen.
    void Change(int step) {
        int const count = int(list.ItemParamList().size()), looked = count / 2;
        float const before = count ? PlaceOf(looked) : 0;
        if (step % 5 == 0) {
            int const more = 1 + step % 7;
            bool const isBottom = step % 2;
            // Items added in front renumber the others: with 4 more, item 3 becomes item 7. This
            // comes before AddItemList, because numbers reported during that call are new already
            // and must not be shifted.
            for (auto& [object, index] : shown) index += isBottom ? 0 : more;
            list.AddItemList(Heights(more), isBottom);
            if (count) { EXPECT_NEAR(PlaceOf(looked + (isBottom ? 0 : more)), before, 0.1f); }
        } else if (step % 5 == 1) {
            // With a single item, as in step 1, this passes -1, and item 0 must still keep its
            // place.
            list.UpdateItemSize(looked - 1, 20 + step % 90);
            EXPECT_NEAR(PlaceOf(looked), before, 0.1f) << "items below must not move";
        } else {
            view.MoveRelative({0, float(step * 131 % 900 - 450)});
            view.RestrictWithinBounds(true);
        }
    }
};
TEST_F(VariableLists, FillTheViewWithoutGaps) {
    EXPECT_TRUE(list.IsBottom());
    for (int step = 0; step < 400; ++step) {
        SCOPED_TRACE(step);
        Change(step);
        Check();
    }
    // By now 80 of the steps have added 319 items, so the objects must have been used again.
    EXPECT_LT(made, 24) << "a few objects must be enough for all items";
    list.ResetScrollPositionByIndex(int(list.ItemParamList().size()) - 1);
    EXPECT_TRUE(list.IsBottom());
    list.ResetScrollPositionByIndex(0);
    EXPECT_FALSE(list.IsBottom());
    Check();
}

TEST_F(Lists, LabelsOfQuestsChangeTheirColoursOnce) {
    auto& root = engine::GameObject::Create("root");
    auto const make = [](engine::GameObject& parent, engine::Color color) -> engine::Label& {
        auto& label = engine::GameObject::Create("label", &parent).AddComponent<engine::Label>();
        label.color = color;
        return label;
    };
    auto& button = engine::GameObject::Create("button", &root);
    button.AddComponent<engine::Button>();
    // The same colour outside and inside a button, then the colour of disabled buttons, a colour
    // that must stay as it is, and a label that opts out below.
    auto &plain = make(root, LabelDefine::TEXT_COLOR_NORMAL), &onButton = make(button, LabelDefine::TEXT_COLOR_NORMAL),
         &grey = make(button, LabelDefine::TEXT_COLOR_BUTTON_DISABLE), &other = make(root, {0, 1, 0, 1}),
         &kept = make(root, LabelDefine::TEXT_COLOR_NORMAL);
    kept.gameObject().AddComponent<ColorOverwrite>().ColorChange = ColorOverwrite::Change::No;
    // The second round meets colours that are already replaced and must leave them as they are.
    for (int round = 0; round < 2; ++round) {
        AllLabelColorChanger::ChangeAllLabel(root);
        EXPECT_EQ(plain.color, Rgba(216, 104, 131));
        EXPECT_EQ(plain.effect, engine::Label::Effect::None);
        EXPECT_EQ(onButton.effect, engine::Label::Effect::Outline8);
        EXPECT_EQ(grey.color, Rgba(93, 45, 56));
        EXPECT_EQ(other.color, (engine::Color{0, 1, 0, 1}));
        EXPECT_EQ(kept.color, LabelDefine::TEXT_COLOR_NORMAL);
    }
}
}  // namespace quivel
