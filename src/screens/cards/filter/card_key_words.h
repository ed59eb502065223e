// The words that are highlighted in card texts: keywords, and names of other cards. Each card's texts are read only
// once.
#pragma once
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "masterdata/cards/card_master.h"

namespace quivel {
class CardKeyWordCache {
public:
    enum class Option {
        None,                  // all words
        OnlyCardNames,         // only words that a card explains
        OnlyCardNamesHiranaga  // the reading of the other words
    };
    const std::vector<std::string>& Get(const CardParameter&);
    std::vector<std::string> Get(const CardParameter&, Option);

private:
    const std::vector<int>& GetCardListFromKeyWord(std::string_view keyWord, std::string_view explanation);
    std::unordered_map<int, std::vector<std::string>> _keyWordCache;          // by card id
    std::unordered_map<std::string, std::vector<int>> _keywordCardListCache;  // cards that explain a word
};
std::string WithoutMarkup(std::string_view text);
}  // namespace quivel
