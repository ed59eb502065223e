// The explained words of card texts: how they are marked there, and what explains them.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "masterdata/cards/card_master.h"

namespace quivel::keywords {
std::vector<std::string> GetKeywords(std::string_view skillDescription);  // all that are marked, each once
std::vector<std::string> GetKeywords(const CardParameter&);               // of both its forms
bool HasKeyword(const CardParameter&);                                    // one that is explained

struct Explanation {
    std::string title, text;
};
// Explanations may stand for cards: then they are what those cards do. None: nobody explains the word.
std::optional<Explanation> GetKeywordData(std::string_view word, CardMaster::CardMasterId);
std::vector<int> GetCardIdsInDesc(std::string_view desc);  // each once
std::string GetCardDescText(const CardParameter&);
std::string ConvertKeywordsInText(std::string_view skillText);  // plain

// ---- marks in a text: underlined where letters are not spaced, else bold
struct Range {
    std::size_t from = 0, to = 0;  // tags included
    bool operator==(const Range&) const = default;
};
bool IsKeyWordUnderLine();
std::vector<Range> GetKeyWordIndexList(std::string_view text);   // of words that are explained
std::vector<std::string> GetKeyWordList(std::string_view text);  // these words, without marks
std::string Marked(std::string_view word, bool isPressed);
std::string WithColour(std::string_view text, bool isPressed);  // all of them
}  // namespace quivel::keywords
