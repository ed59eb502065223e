// The grammar of card texts: splits a declaration into parts and items. Needs no battle.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "battle/model/battle_types.h"
#include "battle/skill/text/content_keyword.h"

namespace battle {
// An error in a card text. The card is created anyway.
struct SkillTextProblem {
    std::string_view column;  // in the card master
    std::string text;         // the part that can't be read
    bool disablesSkill;       // for unreadable numbers or braces: the skill does nothing
};
struct SkillTextProblems {
    std::string_view column;
    std::vector<SkillTextProblem> found;
    void Unknown(std::string_view text) { found.push_back({column, std::string(text), false}); }
    void Unreadable(std::string_view text) { found.push_back({column, std::string(text), true}); }
};

// One item, for example "cost>=3", "inplay" or "last_target_2".
struct ContentInfo {
    ContentKeyword Name = ContentKeyword::none;
    std::string Operator;
    ContentKeyword Value = ContentKeyword::none;
    std::string ValueStr;
    std::string CusomValue;  // the number after last_target_ and similar words
};
bool ParseContentInfo(std::string_view text, ContentInfo&);  // false: no item, and the result is empty
inline ContentInfo ParseContentInfo(std::string_view text) {
    ContentInfo info;
    ParseContentInfo(text, info);
    return info;
}

// Decimal numbers, optionally with a sign. The whole text must be the number.
std::optional<std::int32_t> ParseInt32(std::string_view);
std::optional<std::int64_t> ParseInt64(std::string_view);

std::vector<std::string_view> Split(std::string_view text, char separator);         // keeps empty parts
std::vector<std::string_view> DivideContents(std::string_view text);                // at "&" outside of braces
std::vector<std::string_view> ParenthesisParseContentInfos(std::string_view text);  // at "&" outside of parentheses
std::vector<ContentInfo> ParseContentInfos(std::string_view text);                  // options and preprocesses
std::vector<std::string> SplitBothSkillText(std::string_view text);                 // normal and evolved half
bool IsNewStyle(std::string_view text);

// Parses "me:1": whose turns, and which one. Returns nothing without ":".
std::optional<TurnPlayerInfo> ParseTurnPlayerInfo(std::string_view text);

// Names in the card master, in upper or lower case, or decimal numbers.
int ParseTribe(std::string_view name, int errorVal);
int ParseClan(std::string_view name, int errorVal);
inline constexpr int TribeAll = 0, TribeWhiteRitual = 3, TribeMax = 17, ClanAll = 0;
}  // namespace battle
