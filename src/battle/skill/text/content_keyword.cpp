/*
 * Translates between the words of card texts and their ContentKeyword numbers. Words is made from
 * the same macro list as the enum, so a keyword's number is its index there. Sorted lists these
 * indices by spelling, which lets Str2ContentKeyword search by halves while the enum keeps its own
 * order. Both tables are built at compile time and never change, so threads can read them without
 * a lock.
 */
#include "battle/skill/text/content_keyword.h"

#include <algorithm>
#include <array>

namespace battle {
namespace {
// Count_ stands right after the last word, so its number is the number of words: 470, as chara_id
// is 469.
constexpr int Count = int(ContentKeyword::Count_);

// Gives the spelling in card texts where it differs from the C++ name, such as "class" for _class
// and "<-" for _ref_prev. A new word with an added underscore needs a case here, or texts would
// have to contain the underscore.
constexpr std::string_view Spelling(ContentKeyword keyword, std::string_view name) {
    switch (keyword) {
        case ContentKeyword::_ref_prev:
            return "<-";
        case ContentKeyword::_class:
            return "class";
        case ContentKeyword::_true:
            return "true";
        case ContentKeyword::_false:
            return "false";
        case ContentKeyword::or_:
            return "or";
        default:
            return name;
    }
}
// The order must be that of the enum, because ToStringCustom uses the keyword's number as the
// index.
constexpr std::array<std::string_view, Count> Words = {
#define X(word) Spelling(ContentKeyword::word, #word),
    BATTLE_CONTENT_KEYWORDS(X)
#undef X
};
// Holds indices rather than words, so a hit in the search is already the number of the keyword.
constexpr auto Sorted = [] {
    std::array<std::uint16_t, Count> order{};
    for (int i = 0; i < Count; ++i) order[std::size_t(i)] = std::uint16_t(i);
    std::sort(order.begin(), order.end(), [](auto a, auto b) { return Words[a] < Words[b]; });
    return order;
}();
// Equal words would stand next to each other after sorting, so comparing neighbours is enough.
// With a duplicate, the search could find only one of the two keywords.
static_assert(
    [] {
        for (std::size_t i = 1; i < Sorted.size(); ++i)
            if (Words[Sorted[i - 1]] == Words[Sorted[i]]) return false;
        return true;
    }(),
    "a word occurs twice");
}  // namespace

// The result points to a string literal and stays valid for the whole run. A number without a
// word, such as Count_, makes at() throw std::out_of_range.
std::string_view ToStringCustom(ContentKeyword keyword) { return Words.at(std::size_t(keyword)); }
// Matches the whole word, with upper and lower case distinct. The text "none" gives the same
// result as an unknown word, so a caller that must tell them apart has to compare the text.
ContentKeyword Str2ContentKeyword(std::string_view word) {
    auto const at = std::lower_bound(Sorted.begin(), Sorted.end(), word,
                                     [](auto index, std::string_view w) { return Words[index] < w; });
    // lower_bound gives the first word that isn't smaller, which may be a different word or the
    // end. The end is tested first because it can't be dereferenced.
    return at != Sorted.end() && Words[*at] == word ? ContentKeyword(*at) : ContentKeyword::none;
}
}  // namespace battle
