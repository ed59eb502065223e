/*
 * Recolours the labels of an object tree with tables that map a label's present colour to new font
 * and frame colours and an effect. ChangeAllLabel picks the starting table, Walk descends and lets
 * components on the way switch tables, and Recolor applies the first matching row. A label whose
 * colour has no row stays as it is.
 */
#include "game/widgets/all_label_color_changer.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/controls.h"
#include "game/ui/label_define.h"

namespace quivel {
using engine::Color;
using engine::Label;
using Changer = AllLabelColorChanger;
using Colors = LabelDefine;

// clang-format off
static constexpr Color White = Rgba(255, 255, 255), Rose = Rgba(216, 104, 131), Clear = Rgba(255, 255, 255, 0), Dark = Rgba(93, 45, 56), Ash = Rgba(109, 108, 108), Cream = Rgba(255, 255, 241);
static constexpr auto None = Label::Effect::None, Outline = Label::Effect::Outline8;
// Values follow the order of ColorSet's members, and those left out take its defaults: a row of
// three colours means no effect, zero distance and no separate colour for buttons.
static constexpr Changer::ColorSet
    normal[] = {{Colors::TEXT_COLOR_NORMAL, Rose, White, None, {2, 2}},
                {Colors::TEXT_COLOR_CREAM, Rose, Clear},
                {Colors::TEXT_COLOR_BUTTON_DISABLE, Rgba(180, 163, 167), Ash, None, {2, 2}, Dark},
                {Colors::TEXT_COLOR_KEYWORD, Rgba(210, 159, 2), White},
                {Colors::TEXT_COLOR_ORANGE, White, White}},
    detail[] = {{Colors::TEXT_COLOR_NORMAL, Rose, White, None, {2, 2}},
                {Colors::TEXT_COLOR_CREAM, Rgba(181, 119, 134), Clear},
                {Colors::TEXT_COLOR_BUTTON_DISABLE, Dark, Ash, Outline, {2, 2}}},
    deckFormats[] = {{Colors::TEXT_COLOR_NORMAL, White, White, None, {2, 2}}},
    decks[] = {{Colors::TEXT_COLOR_NORMAL, White, Rose, None, {2, 2}},
               {Colors::TEXT_COLOR_ORANGE, White, White}},
    questButton[] = {{Colors::TEXT_COLOR_NORMAL, Cream, Cream, None, {0, 0}, {0, 0, 0, 0}, true},
                     {Colors::TEXT_COLOR_ORANGE, White, White}};
// clang-format on
const Changer::Table Changer::COLOR_TABLE = normal, Changer::COLOR_TABLE_DETAIL = detail,
                     Changer::COLOR_TABLE_DECK_SELECTION = decks,
                     Changer::COLOR_TABLE_DECK_SELECTION_ROTATION_UNLIMITED = deckFormats,
                     Changer::COLOR_TABLE_QUEST_BUTTON = questButton;

static bool IsSame(const Color& a, const Color& b) {
    // Compares in steps of 1/255, so rounding errors don't matter: 0.847 and 0.8471 both become
    // 216. Alpha counts too, so colours that differ only in transparency don't match.
    auto const isNear = [](float x, float y) { return std::lround(x * 255) == std::lround(y * 255); };
    return isNear(a.r, b.r) && isNear(a.g, b.g) && isNear(a.b, b.b) && isNear(a.a, b.a);
}
static void Recolor(Label& label, Changer::Table table, const ColorOverwrite& how) {
    auto const to = std::ranges::find_if(table, [&](auto& set) { return IsSame(set.from, label.color); });
    if (to == table.end()) return;
    // Must be worked out before the next statement overwrites the label's colour. Only labels in
    // one of these two source colours get the treatment for buttons.
    bool const isOnButton =
        (IsSame(label.color, Colors::TEXT_COLOR_NORMAL) || IsSame(label.color, Colors::TEXT_COLOR_BUTTON_DISABLE)) &&
        label.gameObject().GetComponentInParent<engine::Button>();
    label.color = isOnButton && to->ButtonFontColor.a > 0 ? to->ButtonFontColor : to->FontColor;
    // Leaves before any effect is touched, so such a row keeps even a button label's own outline.
    if (to->DontChangeEffect) return;
    label.effectColor = to->FrameColor;
    if (!how.DontChangeEffectStyle) label.effect = to->Effect;
    if (!how.DontChangeEffectDistance) label.effectDistance = to->EffectDistance;
    // Comes last so that the outline on buttons wins over both the row's effect and
    // DontChangeEffectStyle.
    if (isOnButton) label.effect = Outline;
}
static void Walk(engine::GameObject& root, Changer::Table table) {
    // The choice holds for this object and everything below it, until a deeper one replaces it.
    // Siblings are unaffected, because the table is passed by value.
    if (auto const* const choice = root.GetComponent<ColorTableChoice>())
        table = choice->table == ColorTableChoice::Of::QuestButton  ? Changer::COLOR_TABLE_QUEST_BUTTON
                : choice->table == ColorTableChoice::Of::CardDetail ? Changer::COLOR_TABLE_DETAIL
                                                                    : Changer::COLOR_TABLE_DECK_SELECTION;
    // The table is recognized by the address of its rows. The return skips the whole subtree, not
    // just this object.
    if (table.data() == detail && (root.name == "CardTexture" || root.name == "CardText")) return;
    if (auto* const label = root.GetComponent<Label>()) {
        // Stands in for labels without a ColorOverwrite. It is never deleted, so no destructor
        // runs for it at exit.
        static const ColorOverwrite& plain = *new ColorOverwrite;
        auto const* const own = root.GetComponent<ColorOverwrite>();
        auto const& how = own ? *own : plain;
        // The new table also reaches the label's children through the loop below. Change::No, in
        // contrast, spares only this label, and its children are still visited.
        if (how.ColorChange == ColorOverwrite::Change::UseDeckColorSet) table = Changer::COLOR_TABLE_DECK_SELECTION;
        if (how.ColorChange != ColorOverwrite::Change::No) Recolor(*label, table, how);
    }
    for (auto* const child : root.Children()) Walk(*child, table);
}
// The search comes before the walk, because Walk would meet the choice only after recolouring the
// labels above it. A deck selection anywhere below replaces even the caller's table, while other
// choices still win within their own parts.
void Changer::ChangeAllLabel(engine::GameObject& root, Table table) {
    // The parent of a deck selection gets the same colours.
    for (auto* const choice : root.GetComponentsInChildren<ColorTableChoice>(true))
        if (choice->table == ColorTableChoice::Of::DeckSelection) table = COLOR_TABLE_DECK_SELECTION;
    Walk(root, table);
}

void ColorOverwrite::Fields(engine::Binder& b) {
    b("change", ColorChange, {"No", "Yes", "UseDeckColorSet"});
    b("dontChangeEffectDistance", DontChangeEffectDistance), b("dontChangeEffectStyle", DontChangeEffectStyle);
}
}  // namespace quivel
