// Reads and writes numbers in texts, independent of the locale. White space around a number and a sign are allowed,
// nothing else.
#pragma once
#include <charconv>
#include <cstdint>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

namespace quivel {
struct FormatError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

std::string_view Trim(std::string_view text);  // removes white space at both ends

template <class T>
std::optional<T> ParseNumber(std::string_view text) {
    while (!text.empty() && (text.front() == ' ' || (text.front() >= '\t' && text.front() <= '\r')))
        text.remove_prefix(1);
    while (!text.empty() && (text.back() == ' ' || (text.back() >= '\t' && text.back() <= '\r'))) text.remove_suffix(1);
    if (text.size() > 1 && text.front() == '+' && text[1] != '-') text.remove_prefix(1);
    T value{};
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return value;
}
inline std::optional<int> ParseInt(std::string_view text) { return ParseNumber<int>(text); }
std::optional<float> ParseFloat(std::string_view text);  // allows commas between the digits before the point

// For names of files: 7 gives "07".
inline std::string TwoDigits(std::int64_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }

template <class T = int>
T ToNumber(std::string_view text) {
    if (auto value = ParseNumber<T>(text)) return *value;
    throw FormatError("not a number: \"" + std::string(text.substr(0, 40)) + "\"");
}
float ToFloat(std::string_view text);

// With one decimal. Halves are rounded away from zero.
std::string ToOneDecimal(double value);

// Calls `take` for each piece between the separators, including empty ones. An empty text has one empty piece.
template <class Take>
void ForEachPiece(std::string_view text, std::string_view separator, Take take) {
    for (;;) {
        auto const at = text.find(separator);
        take(text.substr(0, at));
        if (at == text.npos) return;
        text.remove_prefix(at + separator.size());
    }
}
}  // namespace quivel
