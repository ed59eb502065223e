// Keywords in card texts: their marks and explanations.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "masterdata/cards/card_master.h"

namespace quivel::keywords {
std::vector<std::string> GetKeywords(std::string_view skillDescription);  // all marked words, without duplicates
std::vector<std::string> GetKeywords(const CardParameter&);               // from the texts of both forms
bool HasKeyword(const CardParameter&);  // returns true if there is a keyword with an explanation

struct Explanation {
    std::string title, text;
};
// An explanation can refer to cards. Then it is the text of these cards. Returns none if the word has no explanation.
std::optional<Explanation> GetKeywordData(std::string_view word, CardMaster::CardMasterId);
std::vector<int> GetCardIdsInDesc(std::string_view desc);  // without duplicates
std::string GetCardDescText(const CardParameter&);
std::string ConvertKeywordsInText(std::string_view skillText);  // without marks

// ---- marks in a text: underlined in languages without spaces between words, otherwise bold
struct Range {
    std::size_t from = 0, to = 0;  // includes the tags
    bool operator==(const Range&) const = default;
};
bool IsKeyWordUnderLine();
std::vector<Range> GetKeyWordIndexList(std::string_view text);   // only words with explanations
std::vector<std::string> GetKeyWordList(std::string_view text);  // the same words, without marks
std::string Marked(std::string_view word, bool isPressed);
std::string WithColour(std::string_view text, bool isPressed);  // colours all of them
}  // namespace quivel::keywords
