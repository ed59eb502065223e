// Inserts values into texts.
#pragma once
#include <concepts>
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace quivel {
// A text, a number, or nothing, which leaves the placeholder unchanged.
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

// "{0}" becomes the first value. "{+0}" adds a plus sign. "{0@card@cards}" gives "1 card" or "2 cards", and
// "{-0@card@cards}" only the word.
std::string FillText(std::string_view text, TextValues values);
}  // namespace quivel
