// Lengths and positions counted in 16-bit units, and texts compared as players do.
#pragma once
#include <cstddef>
#include <string>
#include <string_view>

namespace engine {
std::size_t Utf16Length(std::string_view utf8);
// Where the unit at this position begins in the text; the text's end if it is shorter. Inside of a pair: before it.
std::size_t Utf16Offset(std::string_view utf8, std::size_t position);
std::string_view Utf16Substring(std::string_view utf8, std::size_t position,
                                std::size_t length = std::string_view::npos);
std::size_t Utf16Find(std::string_view utf8, std::string_view find, std::size_t position = 0);  // npos: not in it

bool IsSeen(std::string_view utf8);  // not if there is nothing but blanks and characters that take no room

// Hiragana and katakana become one; letter case and width still count.
std::string FoldKana(std::string_view utf8);
std::string ToLowerCase(std::string_view utf8);  // alike in every language
}  // namespace engine
