// The grammar of the card texts: how a declaration falls into pieces and items. No battle is needed here.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "battle/model/battle_types.h"
#include "battle/skill/text/content_keyword.h"

namespace battle {
// What a reader found wrong in a text. The card is built all the same.
struct SkillTextProblem {
    std::string_view column;  // of the card master
    std::string text;         // the piece that nobody understands
    bool disablesSkill;       // a number or brace that cannot be read: the skill does nothing
};
struct SkillTextProblems {
    std::string_view column;
    std::vector<SkillTextProblem> found;
    void Unknown(std::string_view text) { found.push_back({column, std::string(text), false}); }
    void Unreadable(std::string_view text) { found.push_back({column, std::string(text), true}); }
};

// One item: "cost>=3", "inplay", "last_target_2".
struct ContentInfo {
    ContentKeyword Name = ContentKeyword::none;
    std::string Operator;
    ContentKeyword Value = ContentKeyword::none;
    std::string ValueStr;
    std::string CusomValue;  // the number behind last_target_ and its like
};
bool ParseContentInfo(std::string_view text, ContentInfo&);  // false: no item, and the record is the empty one
inline ContentInfo ParseContentInfo(std::string_view text) {
    ContentInfo info;
    ParseContentInfo(text, info);
    return info;
}

// Decimal, sign allowed, nothing else in the text.
std::optional<std::int32_t> ParseInt32(std::string_view);
std::optional<std::int64_t> ParseInt64(std::string_view);

std::vector<std::string_view> Split(std::string_view text, char separator);         // empty pieces count
std::vector<std::string_view> DivideContents(std::string_view text);                // at "&" outside of braces
std::vector<std::string_view> ParenthesisParseContentInfos(std::string_view text);  // at "&" outside of parentheses
std::vector<ContentInfo> ParseContentInfos(std::string_view text);                  // options and preprocesses
std::vector<std::string> SplitBothSkillText(std::string_view text);                 // normal and evolved half
bool IsNewStyle(std::string_view text);

// "me:1": whose turns and which one. None without the ":".
std::optional<TurnPlayerInfo> ParseTurnPlayerInfo(std::string_view text);

// The names of an enumeration of the card master; case does not matter, a decimal number counts too.
int ParseTribe(std::string_view name, int errorVal);
int ParseClan(std::string_view name, int errorVal);
inline constexpr int TribeAll = 0, TribeWhiteRitual = 3, TribeMax = 17, ClanAll = 0;
}  // namespace battle
