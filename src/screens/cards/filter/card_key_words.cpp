/*
 * Finds the highlighted words of a card and keeps them by card id, so that the work is done once
 * for each card. The variant with an Option filters a copy of that list with the help of the
 * keyword dictionary and of the cards named in its explanations. Nothing here clears the caches,
 * so the owner must replace the whole object when texts change, as CardIndex::Of does.
 */
#include "screens/cards/filter/card_key_words.h"

#include <algorithm>

#include "game/keywords/keyword_texts.h"
#include "masterdata/master_texts.h"

namespace quivel {
const std::vector<std::string>& CardKeyWordCache::Get(const CardParameter& card) {
    auto const [at, isNew] = _keyWordCache.try_emplace(card.CardId);
    if (isNew) at->second = keywords::GetKeywords(card);
    return at->second;
}
const std::vector<int>& CardKeyWordCache::GetCardListFromKeyWord(std::string_view keyWord,
                                                                 std::string_view explanation) {
    auto const [at, isNew] = _keywordCardListCache.try_emplace(std::string(keyWord));
    if (isNew) at->second = keywords::GetCardIdsInDesc(explanation);
    return at->second;
}
// Words without an explanation are kept by each option. OnlyCardNames drops words whose
// explanation names no cards. OnlyCardNamesHiranaga drops all explained words, and adds the
// reading where a listed card bears the word as its name.
std::vector<std::string> CardKeyWordCache::Get(const CardParameter& card, Option option) {
    auto words = Get(card);
    if (option == Option::None) return words;
    std::vector<std::string> readings;
    std::erase_if(words, [&](const std::string& word) {
        auto const* const explanation = MasterTexts::Current().BattleKeyWordDic.Find(word);
        if (!explanation) return false;
        auto const& cards = GetCardListFromKeyWord(word, *explanation);
        if (cards.empty() || option == Option::OnlyCardNames) return cards.empty();
        auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
        for (int const id : cards)
            if (auto const* named = master ? master->GetCardParameterFromId(id) : nullptr;
                named && WithoutMarkup(named->CardName()) == word) {
                readings.push_back(named->CardHiragana());
                break;
            }
        return true;
    });
    words.insert(words.end(), readings.begin(), readings.end());
    return words;
}

// Removes "[b]", "[ffcd45]", "[-]", "[/u]" and "[rub<reading>]".
std::string WithoutMarkup(std::string_view text) {
    std::string plain;
    auto const isTag = [](char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '/' || c == '-'; };
    for (std::size_t at = 0; at < text.size();) {
        auto const open = std::min(text.find('[', at), text.size());
        plain += text.substr(at, open - at);
        auto end = open + 1;
        while (end < text.size() && isTag(text[end])) ++end;
        // A reading may contain characters that isTag refuses, so the loop jumps behind its '>'.
        // In "[rub<a>rub<b>]" the step of 3 then lands on the second '<', and the loop runs again.
        // Without a '>', end becomes the size and the bracket counts as plain text.
        while (end < text.size() && text[end] == '<' && text.substr(0, end).ends_with("rub")) {
            end = std::min(text.find('>', end), text.size() - 1) + 1;
            if (text.substr(end).starts_with("rub<")) end += 3;
        }
        bool const isClosed = end < text.size() && text[end] == ']';
        if (!isClosed && open < text.size()) plain += '[';
        at = isClosed ? end + 1 : open + 1;
    }
    return plain;
}
}  // namespace quivel
