#include "game/decks/deck_util.h"

#include <algorithm>

#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/decks/class_chara_prm.h"
#include "game/ui/ui_util.h"

namespace quivel {
std::string DeckUtil::CreateBaseDeckName(const ClassSet& classes, bool useSubClass, Format format,
                                         const MyRotationInfo* rotation) {
    if (format == Format::MyRotation)
        return SystemText::Current().Get("MyRotation_ID_02",
                                         {UIUtil::GetMyRotationDefaultDeckClassName(ClanType(classes.mainClass)),
                                          rotation ? rotation->LastPackText() : ""});
    if (!useSubClass) return std::string(ClassCharaPrm::GetNameText(classes.mainClass));
    return std::string(UIUtil::GetShortClassName(ClanType(classes.mainClass))) + '/' +
           std::string(UIUtil::GetShortClassName(ClanType(classes.subClass)));
}
std::string DeckUtil::CreateUniqueDeckName(const std::string& baseName, std::span<const std::string> otherDeckNames) {
    std::string name = baseName;
    for (int n = 2; std::ranges::count(otherDeckNames, name); ++n) name = baseName + " (" + std::to_string(n) + ')';
    return name;
}
bool DeckUtil::IsDefaultDeckName(const ClassSet& classes, bool useSubClass, std::string_view deckName, Format format,
                                 const MyRotationInfo* rotation) {
    auto const base = CreateBaseDeckName(classes, useSubClass, format, rotation);
    if (!deckName.starts_with(base)) return false;
    auto rest = deckName.substr(base.size());
    if (rest.empty()) return true;
    if (!rest.starts_with(" (") || !rest.ends_with(')')) return false;
    rest = rest.substr(2, rest.size() - 3);
    auto const isDigit = [](char c) { return c >= '0' && c <= '9'; };
    auto const number = std::ranges::all_of(rest, isDigit) ? ParseInt(rest) : std::nullopt;
    return number && *number > 1;
}
}  // namespace quivel
