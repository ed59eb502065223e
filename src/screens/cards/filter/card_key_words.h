// The words that card texts mark: keywords, and names of other cards. Each card's texts are read once.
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
        None,                  // all of them
        OnlyCardNames,         // without those that explain no card
        OnlyCardNamesHiranaga  // and how the others are read
    };
    const std::vector<std::string>& Get(const CardParameter&);
    std::vector<std::string> Get(const CardParameter&, Option);

private:
    const std::vector<int>& GetCardListFromKeyWord(std::string_view keyWord, std::string_view explanation);
    std::unordered_map<int, std::vector<std::string>> _keyWordCache;          // by card id
    std::unordered_map<std::string, std::vector<int>> _keywordCardListCache;  // the cards that explain a word
};
std::string WithoutMarkup(std::string_view text);
}  // namespace quivel
