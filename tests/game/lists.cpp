// Long lists, and labels that take the colours of the screen of quests.
#include <set>

#include "engine/ui/controls.h"
#include "game/game_components.h"
#include "game/ui/label_define.h"
#include "game/widgets/all_label_color_changer.h"
#include "game/widgets/simple_scroll_view.h"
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

TEST_F(Lists, LabelsOfQuestsChangeTheirColoursOnce) {
    auto& root = engine::GameObject::Create("root");
    auto const make = [](engine::GameObject& parent, engine::Color color) -> engine::Label& {
        auto& label = engine::GameObject::Create("label", &parent).AddComponent<engine::Label>();
        label.color = color;
        return label;
    };
    auto& button = engine::GameObject::Create("button", &root);
    button.AddComponent<engine::Button>();
    auto &plain = make(root, LabelDefine::TEXT_COLOR_NORMAL), &onButton = make(button, LabelDefine::TEXT_COLOR_NORMAL),
         &grey = make(button, LabelDefine::TEXT_COLOR_BUTTON_DISABLE), &other = make(root, {0, 1, 0, 1}),
         &kept = make(root, LabelDefine::TEXT_COLOR_NORMAL);
    kept.gameObject().AddComponent<ColorOverwrite>().ColorChange = ColorOverwrite::Change::No;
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
