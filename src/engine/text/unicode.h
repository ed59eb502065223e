// Lengths and positions in UTF-16 units, and comparisons for players' texts.
#pragma once
#include <cstddef>
#include <string>
#include <string_view>

namespace engine {
std::size_t Utf16Length(std::string_view utf8);
// Returns the offset in bytes of this UTF-16 position. If the text is shorter, returns its end. In the middle of a
// pair, returns its start.
std::size_t Utf16Offset(std::string_view utf8, std::size_t position);
std::string_view Utf16Substring(std::string_view utf8, std::size_t position,
                                std::size_t length = std::string_view::npos);
std::size_t Utf16Find(std::string_view utf8, std::string_view find, std::size_t position = 0);  // npos if there is none

bool IsSeen(std::string_view utf8);  // false if the text only has blanks and invisible characters

// Makes hiragana and katakana equal. Case and width still matter.
std::string FoldKana(std::string_view utf8);
std::string ToLowerCase(std::string_view utf8);  // the same in every language
}  // namespace engine
