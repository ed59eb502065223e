/*
 * Cuts card texts into parts and items and turns names and numbers into values. Three splitters
 * share SplitOutside and differ only in the brackets they respect; their results are views, so the
 * caller's text must outlive them. ParseContentInfos chooses a splitter and gives each part to
 * ParseContentInfo, which tries numbered words first, then single words, then name, operator and
 * value. Unreadable input is reported by an empty optional, false or the caller's error value.
 */
#include "battle/skill/text/skill_text.h"

#include <algorithm>
#include <charconv>
#include <span>
#include <tuple>
#include <utility>

namespace battle {
namespace {
// Brackets and braces are not name characters, so ParseContentInfo finds no item in a part that
// begins with one.
constexpr bool IsNameChar(char c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '_' || c == '-';
}
constexpr std::string_view OperatorChars = "<>!:=";

template <class Int>
std::optional<Int> ParseWhole(std::string_view text) {
    while (text.starts_with(' ')) text.remove_prefix(1);
    while (text.ends_with(' ')) text.remove_suffix(1);
    // from_chars accepts a minus but no plus, so one plus is removed here. "+-5" keeps its plus
    // and therefore fails.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Int value = 0;
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The number must reach the end of the text: "12a" gives nothing. Neither does an empty text
    // or a number too large for Int, such as 3000000000 for 32 bits.
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return value;
}

// Words that can end with a number, tried in this order.
constexpr ContentKeyword SuffixStems[] = {ContentKeyword::destroyed_last_target, ContentKeyword::inplay_last_target,
                                          ContentKeyword::banished_last_target, ContentKeyword::last_target,
                                          ContentKeyword::fixed_generic_value_initial};

std::pair<std::string_view, int> ParseSuffixX(std::string_view target) {
    // The longer words must come before last_target, which they contain. Otherwise
    // "destroyed_last_target_2" would match the short word, be cut at the wrong place and lose its
    // number.
    for (auto const keyword : SuffixStems) {
        auto const stem = ToStringCustom(keyword);
        if (target.size() <= stem.size() || target.find(stem) == target.npos) continue;
        // Skips the stem and the one character after it: for "last_target_2" that is 11 + 1, which
        // leaves "2". If the remainder is no number, the search ends with the whole text and 0.
        if (auto const number = ParseInt32(target.substr(stem.size() + 1))) return {stem, *number};
        return {target, 0};
    }
    return {target, 0};
}
bool ContainsStem(std::string_view name, ContentKeyword keyword) {
    auto const at = name.find(ToStringCustom(keyword));
    // The underscore must follow directly, so a bare "last_target" is not a numbered word and is
    // looked up like other names.
    return at != name.npos && name.substr(at + ToStringCustom(keyword).size()).starts_with('_');
}

// Splits at separators, but only where depth() adds up to 0.
template <class Depth>
std::vector<std::string_view> SplitOutside(std::string_view text, char separator, Depth&& depth) {
    std::vector<std::string_view> parts;
    std::size_t from = 0;
    int level = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // The level changes before the separator is tested, so a separator right after a closing
        // bracket splits again. An unmatched closing bracket takes the level below 0 and stops
        // splitting until an opening one evens it out.
        level += depth(text[i]);
        if (text[i] != separator || level != 0) continue;
        parts.push_back(text.substr(from, i - from));
        from = i + 1;
    }
    // The remainder is added even if it is empty, so the result has at least one part, also for an
    // empty text.
    parts.push_back(text.substr(from));
    return parts;
}

struct EnumName {
    std::string_view name;
    int value;
};
int ParseEnum(std::span<const EnumName> names, std::string_view text, int errorVal) {
    if (text.empty()) return errorVal;
    // A number is returned as it is, without checking that the table contains it.
    if (auto const number = ParseInt32(text)) return *number;
    // Only the searched text is converted to upper case, so the names in the tables must be in
    // upper case.
    auto const upper = [](char c) { return c >= 'a' && c <= 'z' ? char(c - 'a' + 'A') : c; };
    for (auto const& [name, value] : names)
        if (std::ranges::equal(name, text, {}, {}, upper)) return value;
    return errorVal;
}
// MAX and NONE are the same value here, unlike in Clans, where they are 9 and 10.
constexpr EnumName Tribes[] = {
    {"ALL", TribeAll}, {"LORD", 1},       {"LEGION", 2},     {"WHITE_RITUAL", TribeWhiteRitual},
    {"TESSARO", 4},    {"ARTIFACT", 5},   {"LOOTING", 6},    {"MACHINE", 7},
    {"FOOD", 8},       {"LEVIN", 9},      {"NATURE", 10},    {"BANQUET", 11},
    {"HERO", 12},      {"ARMED", 13},     {"CHESS", 14},     {"HELLBOUND", 15},
    {"SCHOOL", 16},    {"MAX", TribeMax}, {"NONE", TribeMax}};
constexpr EnumName Clans[] = {{"ALL", ClanAll}, {"MIN", 1},   {"ELF", 1},     {"ROYAL", 2},  {"WITCH", 3},
                              {"DRAGON", 4},    {"NECRO", 5}, {"VAMPIRE", 6}, {"BISHOP", 7}, {"NEMESIS", 8},
                              {"MAX", 9},       {"NONE", 10}, {"SHADOW", 99}};
}  // namespace

std::optional<std::int32_t> ParseInt32(std::string_view text) { return ParseWhole<std::int32_t>(text); }
std::optional<std::int64_t> ParseInt64(std::string_view text) { return ParseWhole<std::int64_t>(text); }

bool ParseContentInfo(std::string_view text, ContentInfo& info) {
    info = {};
    // A leading "<" is stepped over while looking for the end of the name, but it remains part of
    // the name. "<" alone gives no item.
    std::size_t end = text.starts_with('<') ? 1 : 0;
    std::size_t const first = end;
    while (end < text.size() && IsNameChar(text[end])) ++end;
    if (end == first) return false;
    auto const name = text.substr(0, end), rest = text.substr(end);

    // Comes before the other forms because this word may carry a value that contains "=" itself.
    if (ContainsStem(name, ContentKeyword::fixed_generic_value_initial)) {
        info.Name = ContentKeyword::fixed_generic_value_initial;
        // "fixed_generic_value_initial_2=x=3" gives the value "x=3" and the number "2". Anything
        // after a third "=" is dropped, and Operator stays empty.
        auto const pieces = Split(text, '=');
        if (pieces.size() > 1) info.ValueStr = pieces[1];
        if (pieces.size() > 2) info.ValueStr.append("=").append(pieces[2]);
        info.CusomValue = std::to_string(ParseSuffixX(name).second);
        return true;
    }
    if (rest.empty()) {
        // last_target must stay at the end here too, because ContainsStem also finds it inside the
        // longer words.
        for (auto const keyword : {ContentKeyword::destroyed_last_target, ContentKeyword::inplay_last_target,
                                   ContentKeyword::banished_last_target, ContentKeyword::last_target})
            if (ContainsStem(name, keyword)) {
                // "last_target_2" gives the value "last_target" and the number "2". With no
                // readable number, the value is the whole name and the number "0".
                auto const [stem, number] = ParseSuffixX(name);
                info.Name = keyword;
                info.ValueStr = stem;
                info.CusomValue = std::to_string(number);
                return true;
            }
        info.Name = Str2ContentKeyword(name);
        return true;
    }
    auto const at = rest.find_first_of(OperatorChars);
    if (at == rest.npos) return false;
    // Takes the whole run of operator characters, so "cost>=3" has the operator ">=" and not ">".
    // The min covers a text that ends with its operator.
    auto const op = rest.substr(at, std::min(rest.find_first_not_of(OperatorChars, at), rest.size()) - at);
    auto value = rest.substr(op.size());
    int number = 0;
    // A value with a brace is kept whole, with the number 0. Other values may end with a number:
    // "x=last_target_2" gives "last_target" and "2".
    if (value.find('{') == value.npos) std::tie(value, number) = ParseSuffixX(value);
    info.Name = Str2ContentKeyword(name);
    info.Operator = op;
    info.Value = Str2ContentKeyword(value);
    info.ValueStr = value;
    info.CusomValue = std::to_string(number);
    return true;
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
    return SplitOutside(text, separator, [](char) { return 0; });
}
std::vector<std::string_view> DivideContents(std::string_view text) {
    // "a&{b&c}" gives "a" and "{b&c}".
    return SplitOutside(text, '&', [](char c) { return c == '{' ? 1 : c == '}' ? -1 : 0; });
}
std::vector<std::string_view> ParenthesisParseContentInfos(std::string_view text) {
    return SplitOutside(text, '&', [](char c) { return c == '(' ? 1 : c == ')' ? -1 : 0; });
}
std::vector<ContentInfo> ParseContentInfos(std::string_view text) {
    // needs at least one character between the parentheses
    auto const open = text.find('(');
    bool const enclosed = open != text.npos && text.size() > open + 2 && text.find(')', open + 2) != text.npos;
    // Without a closing parenthesis the level would never return to 0 and the rest would become
    // one part, so such a text is split at each "&", unless it contains the preprocess_condition
    // word.
    auto const parts = enclosed || text.find(ToStringCustom(ContentKeyword::preprocess_condition)) != text.npos
                           ? ParenthesisParseContentInfos(text)
                           : Split(text, '&');
    std::vector<ContentInfo> infos;
    infos.reserve(parts.size());
    // A part that can't be read stays as an empty item, so items and parts have the same
    // positions.
    for (auto const part : parts) infos.push_back(ParseContentInfo(part));
    return infos;
}
std::vector<std::string> SplitBothSkillText(std::string_view text) {
    std::string packed(text);
    std::erase(packed, ' ');
    std::vector<std::string> halves;
    // Empty halves are left out, so "a//" gives just "a". After the last half, from lies 2 past
    // the end, which stops the loop.
    for (std::size_t from = 0; from <= packed.size();) {
        auto const to = std::min(packed.find("//", from), packed.size());
        if (to > from) halves.push_back(packed.substr(from, to - from));
        from = to + 2;
    }
    // Callers can rely on at least one entry, even for an empty text.
    if (halves.empty()) halves.emplace_back("none");
    return halves;
}
bool IsNewStyle(std::string_view text) {
    if (text.starts_with('{')) return true;
    // Only the word before the first dot decides. A text without a dot is new style only if it
    // starts with a brace.
    auto const dot = text.find('.');
    if (dot == text.npos) return false;
    switch (Str2ContentKeyword(text.substr(0, dot))) {
        case ContentKeyword::now:
        case ContentKeyword::past:
        case ContentKeyword::me:
        case ContentKeyword::op:
        case ContentKeyword::both:
        case ContentKeyword::self:
        case ContentKeyword::attacker:
        case ContentKeyword::be_attacked:
        case ContentKeyword::summoned_card:
        case ContentKeyword::played_card:
        case ContentKeyword::skill_drew_card:
        case ContentKeyword::skill_update_deck_card:
        case ContentKeyword::last_target:
        case ContentKeyword::in_hand:
            return true;
        default:
            return false;
    }
}

std::optional<TurnPlayerInfo> ParseTurnPlayerInfo(std::string_view text) {
    auto const parts = Split(text, ':');
    if (parts.size() < 2) return {};
    TurnPlayerInfo info;
    using enum TurnPlayerInfo::Player;
    // "me:1" gives Me with offset 1. Any other player word gives None, and parts after the second
    // are ignored.
    info.TargetPlayer = parts[0] == "me" ? Me : parts[0] == "op" ? Op : parts[0] == "other" ? Other : None;
    info.IsAllTurn = parts[1] == "all";
    // An unreadable turn becomes -1. For "all" the offset keeps its initial value.
    if (!info.IsAllTurn) info.TurnOffset = ParseInt32(parts[1]).value_or(-1);
    return info;
}

int ParseTribe(std::string_view name, int errorVal) { return ParseEnum(Tribes, name, errorVal); }
int ParseClan(std::string_view name, int errorVal) { return ParseEnum(Clans, name, errorVal); }
}  // namespace battle
