// Values put into a text.
#pragma once
#include <concepts>
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace quivel {
// A value for a place in a text: a text, a number, or nothing, which leaves the place as it is written.
class TextValue {
public:
    TextValue(std::nullopt_t) {}
    TextValue(std::string text) : text_(std::move(text)) {}
    TextValue(std::string_view text) : text_(text) {}
    TextValue(const char* text) : text_(text) {}
    template <std::integral T>
    TextValue(T number) : text_(std::to_string(number)) {}
    const std::optional<std::string>& Text() const { return text_; }

private:
    std::optional<std::string> text_;
};
using TextValues = std::span<const TextValue>;

// "{0}" becomes the first value, "{+0}" the same after a plus sign, "{0@card@cards}" "1 card" or "2 cards",
// "{-0@card@cards}" the word alone.
std::string FillText(std::string_view text, TextValues values);
}  // namespace quivel
