/*
 * Builds rows of master tables for items, gifts, countries and shop products, and keeps the table
 * of named colours. The row constructors read cells from a CsvColumns one after another, so the
 * order of their statements is the order of the columns. Item lookups search the item list of the
 * current Master. Colours live in one static table shared by the ColorCode methods: BuildData
 * fills it, Get reads it, and an enum value is the index into both that table and the names.
 */
#include "masterdata/items.h"

#include <algorithm>
#include <iterator>

#include "engine/core/log.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/csv_columns.h"
#include "masterdata/master.h"

namespace quivel {
Item::Item(CsvColumns& columns, const MasterTexts& texts) {
    // The cell is also kept as text, because the key of the name is built from it: the cell 1000
    // gives IT_1000.
    auto const id = columns.NextValue();
    UserGoodsId = ToNumber(id);
    type = Type(columns.Int());
    thumbnail = columns.Text();
    name = texts.GetItemText("IT_" + std::string(id));
    // Types outside 1 to 7 keep their name and thumbnail but get no unit and no unit format.
    if (type < Type::TwoPickTicket || type > Type::LeaderSkinTicket) return;
    bool const isOrb = type == Type::Orb || type == Type::OrbPiece;
    unit = SystemText::Current().Get(isOrb ? "Common_0116" : "Common_0117");
    unitFormat = SystemText::Current().Get(isOrb ? "Mail_0040" : "Mail_0041");
}

const Item* Item::GetItemData(int userGoodsType, std::int64_t userGoodsId) {
    // The result points into the list of the current Master, so it must not be kept beyond a
    // change of that list or Master.
    if (userGoodsType != goodsType) return nullptr;
    for (auto& item : Master::Current()->ItemList)
        if (item.UserGoodsId == userGoodsId) return &item;
    return nullptr;
}
Item::Type Item::GetItemType(int userGoodsType, std::int64_t userGoodsId) {
    auto* const item = GetItemData(userGoodsType, userGoodsId);
    return item ? item->type : Type{};
}
// Decides by id without a lookup, so an id in the range counts even if no item has it. The range
// 10001 to 99999 also covers the deck and skin tickets, while the orbs 1000 and 1001 are outside.
bool Item::IsTicket(int userGoodsType, std::int64_t id) {
    return userGoodsType == goodsType &&
           (id == ID_CHALLENGE_TICKET || id == ID_COLOSSEUM_TICKET || id == BINGO_TICKET || id == BINGO_TICKET_2 ||
            (id >= ID_CARD_PACK_TICKET_MIN && id <= ID_TICKET_MAX));
}

GiftTransition::GiftTransition(CsvColumns& columns) {
    columns.Skip();
    rewardType = columns.Int();
    rewardDetailId = ParseInt(columns.NextValue()).value_or(0);
    while (!columns.AtEnd()) {  // groups of three cells; an incomplete group ends the list
        auto const text = columns.NextValue();
        // Seven remaining cells give two buttons: the seventh is a text with nothing after it and
        // is dropped. An empty text ends the list too, so later groups aren't read.
        if (text.empty() || columns.AtEnd()) break;
        auto const transition = columns.NextValue();
        if (columns.AtEnd()) break;
        buttons.push_back({std::string(text), std::string(transition), ParseInt(columns.NextValue())});
    }
}

Country::Country(CsvColumns& columns, const TextMap& texts) {
    countryId = columns.Text();
    auto* const text = texts.Find(columns.NextValue());
    if (!text) throw FormatError("country " + countryId + " has no text");
    categoryText = text->text;
}

namespace {
// clang-format off
constexpr std::string_view colorNames[] = {
    "CARD_PANEL_QUEST_TITLE_OUTLINE", "CARD_PANEL_QUEST_TITLE_GRAD_TOP", "CARD_PANEL_QUEST_TITLE_GRAD_BOTTOM",
    "QuestBackButtonGradientTop", "QuestBackButtonGradientBottom", "QuestFooterOutline",
    "QuestFooterGradientTop", "QuestFooterGradientBottom", "QuestPeriodColor", "QuestSelectButtonTextColor",
    "QuestSelectButtonOnEffectColor", "QuestSelectButtonRippleEffectColor",
    "CARD_PANEL_GP_SP_LINE_SPRITE_COLOR", "CARD_PANEL_GP_SP_TITLE_OUTLINE", "CARD_PANEL_GP_SP_TITLE_GRAD_TOP",
    "CARD_PANEL_GP_SP_TITLE_GRAD_BOTTOM", "CARD_PANEL_GP_SP_ROUND_INFO_OUTLINE", "GP_SP_BACK_BTN_GRAD_TOP",
    "GP_SP_BACK_BTN_GRAD_BOTTOM", "GP_SP_FOOTER_OUTLINE", "GP_SP_FOOTER_GRAD_TOP", "GP_SP_FOOTER_GRAD_BOTTOM",
    "GP_SP_WIN_NUM_OUTLINE", "GP_SP_WIN_NUM_GRAD_TOP", "GP_SP_WIN_NUM_GRAD_BOTTOM",
    "GP_SP_WIN_NUM_UNIT_OUTLINE", "GP_SP_WIN_NUM_UNIT_GRAD_TOP", "GP_SP_WIN_NUM_UNIT_GRAD_BOTTOM",
    "GP_SP_WIN_OUTLINE", "GP_SP_WIN_GRAD_TOP", "GP_SP_WIN_GRAD_BOTTOM", "GP_SP_LOSE_OUTLINE",
    "GP_SP_LOSE_GRAD_TOP", "GP_SP_LOSE_GRAD_BOTTOM", "GP_SP_MATCH_COLOR", "GP_SP_DECISION_BTN_2_COLOR",
    "CARD_PANEL_GP_LINE_SPRITE_COLOR", "CARD_PANEL_GP_TITLE_OUTLINE", "CARD_PANEL_GP_TITLE_GRAD_TOP",
    "CARD_PANEL_GP_TITLE_GRAD_BOTTOM", "COMPETITION_DECISION_BUTTON_EFFECT_COLOR", "WIN_ORB_EFFECT_COLOR",
    "LOSE_ORB_EFFECT_COLOR", "DECISION_BTN_2_COLOR", "CLASS_ELF_OUTLINE", "CLASS_ROYAL_OUTLINE",
    "CLASS_WITCH_OUTLINE", "CLASS_DRAGON_OUTLINE", "CLASS_NECROMANCER_OUTLINE", "CLASS_VANPIRE_OUTLINE",
    "CLASS_BISHOP_OUTLINE", "CLASS_NEMESIS_OUTLINE", "CLASS_SHADOW_OUTLINE", "SEALED_CLASS_ELF_EFFECT_COLOR",
    "SEALED_CLASS_ROYAL_EFFECT_COLOR", "SEALED_CLASS_WITCH_EFFECT_COLOR", "SEALED_CLASS_DRAGON_EFFECT_COLOR",
    "SEALED_CLASS_NECRO_EFFECT_COLOR", "SEALED_CLASS_VAMPIRE_EFFECT_COLOR", "SEALED_CLASS_BISHOP_EFFECT_COLOR",
    "SEALED_CLASS_NEMESIS_EFFECT_COLOR"};
// clang-format on
static_assert(std::size(colorNames) == int(ColorCode::eColorCodeId::MAX));

// An empty slot is a colour that no text has defined yet. The static_assert above compares just
// the counts, so a new colour must go to the same position in the enum and in colorNames.
auto& Colors() {
    static std::array<std::optional<ColorCode::Value>, std::size(colorNames)> colors;
    return colors;
}
struct NamedColor {
    std::string_view name, code;
};
constexpr NamedColor namedColors[] = {
    {"red", "#ff0000"},       {"cyan", "#00ffff"},   {"blue", "#0000ff"},   {"darkblue", "#0000a0"},
    {"lightblue", "#add8e6"}, {"purple", "#800080"}, {"yellow", "#ffff00"}, {"lime", "#00ff00"},
    {"fuchsia", "#ff00ff"},   {"white", "#ffffff"},  {"silver", "#c0c0c0"}, {"grey", "#808080"},
    {"black", "#000000"},     {"orange", "#ffa500"}, {"brown", "#a52a2a"},  {"maroon", "#800000"},
    {"green", "#008000"},     {"olive", "#808000"},  {"navy", "#000080"},   {"teal", "#008080"},
    {"aqua", "#00ffff"},      {"magenta", "#ff00ff"}};
}  // namespace

std::optional<ColorCode::Value> ParseHtmlColor(std::string_view text) {
    text = Trim(text);
    // A name is replaced by its code and takes the same path as a code from here on. The match is
    // case-sensitive, so Red isn't found.
    for (auto& color : namedColors)
        if (color.name == text) text = color.code;
    if (!text.starts_with('#')) return {};
    text.remove_prefix(1);
    bool const isShort = text.size() == 3 || text.size() == 4;
    if (!isShort && text.size() != 6 && text.size() != 8) return {};
    float parts[4] = {0, 0, 0, 1};
    std::size_t const width = isShort ? 1 : 2;
    for (std::size_t i = 0; i * width < text.size(); ++i) {
        int value = 0;
        auto const* const end = text.data() + (i + 1) * width;
        // The whole part must be consumed, which rejects 1g. For an int, from_chars accepts a
        // minus sign, so -f would otherwise pass as -15.
        if (std::from_chars(text.data() + i * width, end, value, 16).ptr != end || value < 0) return {};
        // The factor 17 doubles a short digit: 8 becomes 136, the same as 88 in the long form.
        parts[i] = static_cast<float>(isShort ? value * 17 : value) / 255.0f;
    }
    return ColorCode::Value{parts[0], parts[1], parts[2], parts[3]};
}

void ColorCode::BuildData(std::string_view text) {
    ForEachPiece(Trim(text), "\n", [](std::string_view line) {
        auto const colon = line.find(':');
        if (colon == line.npos) return;
        for (std::size_t i = 0; i < std::size(colorNames); ++i) {
            if (colorNames[i] != line.substr(0, colon)) continue;
            // A second colon ends the code, so NAME:#fff:note reads #fff. An unreadable code
            // leaves the earlier colour in place.
            auto const code = line.substr(colon + 1);
            if (auto color = ParseHtmlColor(code.substr(0, code.find(':'))))
                Colors()[i] = *color;
            else
                engine::LogWarning("color_code: " + std::string(line) + " is no colour");
        }
    });
}
ColorCode::Value ColorCode::Get(eColorCodeId id) {
    // A negative id becomes a huge index in the cast, so one comparison guards both ends.
    auto const i = static_cast<std::size_t>(id);
    return i < Colors().size() && Colors()[i] ? *Colors()[i] : Value{};
}
std::string_view ColorCode::NameOf(eColorCodeId id) {
    auto const i = static_cast<std::size_t>(id);
    return i < std::size(colorNames) ? colorNames[i] : std::string_view();
}
std::optional<ColorCode::eColorCodeId> ColorCode::Parse(std::string_view name) {
    auto const* const found = std::find(std::begin(colorNames), std::end(colorNames), name);
    if (found == std::end(colorNames)) return {};
    return static_cast<eColorCodeId>(found - std::begin(colorNames));
}

Mastershop::Shop::Shop(CsvColumns& columns) {
    id = columns.Int();
    for (auto* value : {&store_product_id, &name, &text}) *value = columns.Text();
    for (auto* value : {&price, &charge_jewel, &free_jewel}) *value = columns.Int();
}
Mastershop::Mastershop(std::vector<Shop> rows) {
    for (auto& row : rows) {
        // Copied before the row is moved into the dictionary. This list keeps the order of the
        // rows, while the dictionary sorts by id.
        ProductIdList.push_back(row.store_product_id);
        int const id = row.id;
        if (!dictionary_.emplace(id, std::move(row)).second)
            throw FormatError("the shop lists " + std::to_string(id) + " twice");
    }
}
const Mastershop::Shop* Mastershop::Get(int id) const {
    auto const shop = dictionary_.find(id);
    return shop == dictionary_.end() ? nullptr : &shop->second;
}
}  // namespace quivel
