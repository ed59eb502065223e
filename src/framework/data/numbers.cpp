/*
 * Trims texts, reads floats with commas between the digits, and writes numbers with one decimal.
 */
#include "framework/data/numbers.h"

#include <cmath>
#include <iterator>

namespace quivel {
std::string_view Trim(std::string_view text) {
    constexpr std::string_view blanks = " \t\n\v\f\r";
    auto const first = text.find_first_not_of(blanks);
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(blanks) + 1 - first);
}

std::optional<float> ParseFloat(std::string_view text) {
    text = Trim(text);
    std::string plain;
    if (auto const comma = text.find(','); comma != text.npos && comma > 0) {
        // Commas may only stand before the point or exponent: "1,234.5" is read as 1234.5, but
        // "1.5,0" is refused. A leading comma skips this block and fails in ParseNumber.
        auto const whole = text.substr(0, text.find_first_of(".eE"));
        if (text.find(',', whole.size()) != text.npos) return {};
        for (char c : text)
            if (c != ',') plain += c;
        text = plain;
    }
    // from_chars also accepts "inf" and "nan", which are refused here.
    auto const value = ParseNumber<float>(text);
    return value && std::isfinite(*value) ? value : std::nullopt;
}

std::string ToOneDecimal(double value) {
    char text[40];
    // 0.25 becomes 2.5, then 3, then "0.3". A result longer than the buffer gives an empty text.
    auto const end = std::to_chars(text, std::end(text), std::round(value * 10) / 10, std::chars_format::fixed, 1);
    return end.ec == std::errc() ? std::string(text, end.ptr) : "";
}

float ToFloat(std::string_view text) {
    if (auto value = ParseFloat(text)) return *value;
    throw FormatError("not a number: \"" + std::string(text.substr(0, 40)) + "\"");
}
}  // namespace quivel
