/*
 * Lets callers count in UTF-16 units while the text stays in UTF-8. The length and position
 * functions decode from the start of the text on each call through Units, so their cost grows with
 * the position. Folding and lower case convert to an ICU string and back.
 */
#include "unicode.h"

#include <unicode/locid.h>
#include <unicode/normalizer2.h>
#include <unicode/uchar.h>
#include <unicode/unistr.h>
#include <unicode/utf8.h>

namespace engine {
namespace {
std::string ToUtf8(const icu::UnicodeString& text) {
    std::string utf8;
    return text.toUTF8String(utf8), utf8;
}
icu::UnicodeString FromUtf8(std::string_view text) {
    return icu::UnicodeString::fromUTF8({text.data(), int(text.size())});
}

// Returns the number of units in the next character, and moves the offset behind it. An invalid byte counts as one
// unit.
std::size_t Units(std::string_view text, std::size_t& offset) {
    auto at = std::int64_t(offset);
    UChar32 character;
    // U8_NEXT reads a byte before it checks the size, so the offset must be inside the text.
    // Invalid input gives a negative character, hence one unit.
    U8_NEXT(text.data(), at, std::int64_t(text.size()), character);
    offset = std::size_t(at);
    return character > 0xFFFF ? 2 : 1;
}
}  // namespace

std::size_t Utf16Length(std::string_view utf8) {
    std::size_t units = 0;
    for (std::size_t at = 0; at < utf8.size();) units += Units(utf8, at);
    return units;
}

std::size_t Utf16Offset(std::string_view utf8, std::size_t position) {
    for (std::size_t at = 0, units = 0; at < utf8.size();) {
        auto const here = at;
        units += Units(utf8, at);
        // In "a😀b" the sums are 1, 3 and 4. Position 2 is inside the pair and gives byte 1;
        // position 3 gives byte 5.
        if (units > position) return here;
    }
    return utf8.size();
}

std::string_view Utf16Substring(std::string_view utf8, std::size_t position, std::size_t length) {
    auto const rest = utf8.substr(Utf16Offset(utf8, position));
    return length == utf8.npos ? rest : rest.substr(0, Utf16Offset(rest, length));
}

std::size_t Utf16Find(std::string_view utf8, std::string_view find, std::size_t position) {
    auto const at = utf8.find(find, Utf16Offset(utf8, position));
    // The result counts from the start of the text, not from `position`.
    return at == utf8.npos ? at : Utf16Length(utf8.substr(0, at));
}

bool IsSeen(std::string_view utf8) {
    constexpr UChar32 brailleBlank = 0x2800;
    for (std::int64_t at = 0, size = std::int64_t(utf8.size()); at < size;) {
        UChar32 c;
        U8_NEXT(utf8.data(), at, size, c);
        bool const isBlank = u_isUWhiteSpace(c) || u_hasBinaryProperty(c, UCHAR_DEFAULT_IGNORABLE_CODE_POINT);
        // The braille blank has its own check because Unicode doesn't class it as white space.
        if (c >= 0 && !isBlank && !u_iscntrl(c) && c != brailleBlank) return true;
    }
    return false;
}

std::string FoldKana(std::string_view utf8) {
    UErrorCode error = U_ZERO_ERROR;
    // Composes a kana and a separate voicing mark into one character, so both spellings fold
    // alike.
    auto text = icu::Normalizer2::getNFCInstance(error)->normalize(FromUtf8(utf8), error);
    if (U_FAILURE(error)) text = FromUtf8(utf8);
    // Katakana are 0x60 above their hiragana: U+30A2 becomes U+3042. The long vowel mark U+30FC is
    // outside these ranges and stays.
    for (int i = 0; i < text.length(); ++i)
        if (auto const c = text[i]; (c >= 0x30A1 && c <= 0x30F6) || c == 0x30FD || c == 0x30FE)
            text.setCharAt(i, char16_t(c - 0x60));
    return ToUtf8(text);
}

std::string ToLowerCase(std::string_view utf8) { return ToUtf8(FromUtf8(utf8).toLower(icu::Locale::getRoot())); }
}  // namespace engine
