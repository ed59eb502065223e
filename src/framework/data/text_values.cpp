/*
 * Fills values into places such as {0} in a text. FillText goes from one closing brace to the next
 * and lets ReadPlace take apart what stands between the braces. Places that can't be read, or have
 * no value, stay in the text with their braces.
 */
#include "framework/data/text_values.h"

#include <algorithm>

#include "framework/data/numbers.h"

namespace quivel {
namespace {
// The text between two braces: prefix, index, suffix, and the two forms of a word if it has them.
struct Place {
    std::string_view before, after, singular, plural;
    std::size_t index = 0;
    // A minus directly before the index hides the value, which then only chooses the form of the
    // word.
    bool isHidden = false;
};
std::optional<Place> ReadPlace(std::string_view inside) {
    Place place;
    if (auto const at = inside.find('@'); at != inside.npos) {
        auto const forms = inside.substr(at + 1);
        auto const second = forms.find('@');
        // Needs exactly two forms, neither empty.
        if (second == forms.npos) return {};
        place.singular = forms.substr(0, second);
        place.plural = forms.substr(second + 1);
        if (place.singular.empty() || place.plural.empty() || place.plural.find('@') != place.plural.npos) return {};
        inside = inside.substr(0, at);
    }
    constexpr std::string_view digits = "0123456789";
    auto const first = inside.find_first_of(digits);
    if (first == inside.npos) return {};
    // If the digits reach the end, the search returns npos, which min turns into the size.
    auto const end = std::min(inside.find_first_not_of(digits, first), inside.size());
    place.isHidden = first > 0 && inside[first - 1] == '-';
    place.before = inside.substr(0, first - place.isHidden);
    place.after = inside.substr(end);
    auto const index = ParseInt(inside.substr(first, end - first));
    // The index is too large for an int.
    if (!index) return {};
    place.index = *index;
    return place;
}
}  // namespace

std::string FillText(std::string_view text, TextValues values) {
    std::string out;
    // A single pass, so that braces in inserted values have no effect.
    while (!text.empty()) {
        auto const close = text.find('}');
        // Takes the nearest opening brace, so in "{a{0}" the part "{a" stays as text.
        auto const open = close == text.npos ? close : text.substr(0, close).rfind('{');
        if (close == text.npos) {
            out += text;
            break;
        }
        auto const place = open == text.npos ? std::nullopt : ReadPlace(text.substr(open + 1, close - open - 1));
        auto* const value = place && place->index < values.size() ? &values[place->index].Text() : nullptr;
        if (value && *value) {
            out.append(text.substr(0, open)).append(place->before);
            if (!place->isHidden) out += **value;
            out += place->after;
            if (!place->singular.empty()) {
                if (!place->isHidden) out += ' ';
                // "{0@coin@coins}" gives "1 coin" for 1 and "3 coins" for 3, and "{-0@coin@coins}"
                // gives just "coins" for 3. Values that aren't whole numbers take the plural.
                out += ParseInt(**value) == 1 ? place->singular : place->plural;
            }
        } else {
            out += text.substr(0, close + 1);
        }
        text.remove_prefix(close + 1);
    }
    return out;
}
}  // namespace quivel
