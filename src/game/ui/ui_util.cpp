/*
 * Stateless helpers that screens call to place objects, to turn enum values into localized text or
 * sprite names, and to measure, check and build strings. Names come from SystemText by key, so
 * each helper first maps its enum to a key: a switch for battle types, the table formatRows for
 * formats, and arithmetic on the key's number for classes. A value without a key gives an empty
 * view; battle types and classes also log an error, formats don't.
 */
#include "ui_util.h"

#include <algorithm>
#include <utility>

#include "engine/core/game_object.h"
#include "engine/core/log.h"
#include "engine/text/unicode.h"
#include "engine/ui/widget.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "masterdata/cards/card_base_prm.h"

namespace quivel {
void UIDestroyUtility::RemoveChildren(engine::GameObject& o) {
    for (auto* const child : o.Children()) child->Destroy();
}

void UIUtil::SetPositionX(engine::GameObject& o, float x) { o.SetLocalPosition({x, o.LocalPosition().y, 0}); }
void UIUtil::SetPositionY(engine::GameObject& o, float y) { o.SetLocalPosition({o.LocalPosition().x, y, 0}); }
void UIUtil::AddPositionY(engine::GameObject& o, float addY) { SetPositionY(o, o.LocalPosition().y + addY); }
void UIUtil::SetLocalPositionY(engine::GameObject& o, float y) {
    o.SetLocalPosition({o.LocalPosition().x, y, o.LocalPosition().z});
}

// ---- names

std::string_view UIUtil::GetBattleTypeName(NetworkDefine::ServerBattleType type) {
    using enum NetworkDefine::ServerBattleType;
    auto const text = [](std::string_view key) { return SystemText::Current().Get(key); };
    switch (type) {
        case Free:
            return text("Battle_0001");
        case Rank:
            return text("Battle_0002");
        case OpenRoom:
        case RoomTwoPick:
        case Gathering:
        case OfflineEvent:
            return text("Battle_0003");
        case TwoPick:
            return text("Battle_0004");
        case Colosseum:
        case ColosseumTwoPick:
            return text("Colosseum_0001");
        case Sealed:
            return text("BattleName_Sealed");
        case Competition:
            return text("Competition_0006");
        default:
            break;
    }
    engine::LogError("unsupported BattleType : " + std::to_string(int(type)));
    return {};
}

// The member name holds a text key, not the text itself. An empty sprite, as for Hof and Windfall,
// reaches the caller as an empty name.
static constexpr struct FormatRow {
    Format format;
    std::string_view name, sprite;
} formatRows[] = {
    {Format::Rotation, "Common_0154", "icon_rotation_s"},       {Format::Unlimited, "Common_0155", "icon_unlimited_s"},
    {Format::PreRotation, "Common_0163", "icon_prerotation_s"}, {Format::Sealed, "BattleName_Sealed", "icon_sealed_s"},
    {Format::MyRotation, "Common_0178", "icon_myrotation_s"},   {Format::Hof, "Colosseum_0108", ""},
    {Format::Crossover, "Common_0166", "icon_crossover_s"},     {Format::Windfall, "Colosseum_0115", ""},
};
static FormatRow RowOf(Format format) {
    auto const* row = std::ranges::find(formatRows, format, &FormatRow::format);
    // An unlisted format gets a row with empty strings, so both getters below return "" for it
    // without a check for a missing row.
    return row == std::end(formatRows) ? FormatRow{format, "", ""} : *row;
}
std::string_view UIUtil::GetFormatName(Format format) {
    auto const key = RowOf(format).name;
    return key.empty() ? key : SystemText::Current().Get(key);
}
std::string_view UIUtil::GetFormatSmallSpriteName(Format format) { return RowOf(format).sprite; }

// Returns a text for a class. The keys have the same order as the classes.
static std::string_view ClassText(ClanType clan, int firstKey) {
    // With firstKey 170, eight classes use the numbers 170 to 177. A ninth would ask for
    // Common_0178, which formatRows already uses for MyRotation.
    static_assert(ClassCount == 8, "the keys behind theirs are taken: a further class needs others");
    if (!CardBasePrm::ClanTypeIsUseable(clan)) {
        engine::LogError("unsupported clan type : " + std::to_string(int(clan)));
        return {};
    }
    // The number is firstKey plus the distance from ELF, so ELF with 170 gives Common_0170. The
    // prefix already holds the leading zero, so the sum must keep three digits.
    return SystemText::Current().Get("Common_0" + std::to_string(firstKey + int(clan) - int(ClanType::ELF)));
}
std::string_view UIUtil::GetShortClassName(ClanType clan) { return ClassText(clan, 170); }
std::string_view UIUtil::GetMyRotationDefaultDeckClassName(ClanType clan) { return ClassText(clan, 179); }

// ---- texts

int UIUtil::BalancedWidth(engine::Label& label) {
    // Narrows the real label in steps of 8 until its text prints differently, then restores it. If
    // a label of width 300 first differs at 236, the result is 244, the last width that passed.
    constexpr int step = 8;
    int const width = label.width, narrowest = std::min(100, width / 2);
    int const size = label.PrintedFontSize();
    float const height = label.PrintedSize().y;
    // The font size is compared as well as the height, because a label that prints smaller to fit
    // could keep its height while the text shrinks.
    auto const isSame = [&] { return label.PrintedFontSize() == size && label.PrintedSize().y <= height; };
    while (label.width > narrowest && isSame()) label.width -= step;
    // The exchange restores the old width and yields the narrowed one, which is one step too far.
    // The minimum covers a loop that never ran, where adding a step would exceed the original
    // width.
    return std::min(std::exchange(label.width, width) + step, width);
}
bool UIUtil::IsValidIdDigits(std::string_view idString, int numOfDigits) {
    auto const number = ParseInt(idString);
    // The length counts UTF-16 units of the whole text, sign included. A text such as -12345678
    // has nine, but fails the last test even if it parses.
    return int(engine::Utf16Length(idString)) == numOfDigits && number && *number >= 0;
}

std::string UIUtil::CreateListText(std::span<const std::string> list, std::string_view separator,
                                   std::string_view header, std::string_view footer) {
    std::string text(header);
    for (auto const& item : list) {
        // The first item is recognized by its address, not its value, so {"a", "a"} with ", "
        // becomes "a, a". An empty list gives just header and footer.
        if (&item != list.data()) text += separator;
        text += item;
    }
    return text += footer;
}

// Filters single bytes. Those of non-ASCII UTF-8 characters fall outside the ranges of both
// callers, whether char is signed or not, so such characters vanish whole.
template <class Keep>
static std::string Only(std::string_view text, Keep keep) {
    std::string kept;
    std::ranges::copy_if(text, std::back_inserter(kept), keep);
    return kept;
}
std::string UIUtil::ExtractStringAlphabet(std::string_view text) {
    return Only(text, [](char c) { return c >= 'A' && c <= 'z'; });
}
int UIUtil::ExtractStringNumber(std::string_view text) {
    // Digits from separate places are joined and a minus sign is dropped: "a1b23" gives 123 and
    // "-5" gives 5.
    return ToNumber(Only(text, [](char c) { return c >= '0' && c <= '9'; }));
}

void UIUtil::SetCountryTexture(engine::Picture& picture, std::string_view countryCode) {
    // Set in both directions, so a picture hidden by an empty code shows again with the next real
    // one.
    picture.gameObject().SetActive(!countryCode.empty());
    picture.mainTexture = GameAssets::Load<engine::Texture>(
        countryCode.empty() ? std::string() : GetAssetTypePath(countryCode, AssetLoadPathType::Country_M, true));
}
}  // namespace quivel
