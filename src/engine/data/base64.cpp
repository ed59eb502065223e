/*
 * Turns bytes into padded Base64 text and back, and escapes text for use in an address. Both
 * directions work on groups of 24 bits: three bytes on one side, four digits on the other. The
 * decoder looks each character up in a table built at compile time and rejects the whole text at
 * the first fault.
 */
#include "base64.h"

#include <array>
#include <cstdint>

namespace engine {
namespace {
constexpr std::string_view digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
enum Other : std::uint8_t { Blank = 64, End, Wrong };
// Gives 0 to 63 for a digit and a larger marker for any other byte, so one lookup classifies a
// character.
constexpr auto valueOf = [] {
    std::array<std::uint8_t, 256> values;
    values.fill(Wrong);
    for (std::size_t i = 0; i < digits.size(); ++i) values[std::size_t(digits[i])] = std::uint8_t(i);
    for (char const c : {' ', '\t', '\r', '\n'}) values[std::size_t(c)] = Blank;
    values['='] = End;
    return values;
}();
}  // namespace

std::string EncodeBase64(std::string_view bytes) {
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    for (std::size_t at = 0; at < bytes.size(); at += 3) {
        std::uint32_t three = 0;
        for (std::size_t i = at; i < at + 3; ++i)
            three = three << 8 | (i < bytes.size() ? static_cast<unsigned char>(bytes[i]) : 0);
        // A group with one byte left keeps two digits: "M" becomes "TQ==".
        for (int i = 0; i < 4; ++i)
            text += at + std::size_t(i) > bytes.size() ? '=' : digits[three >> (18 - 6 * i) & 63];
    }
    return text;
}

std::optional<std::string> DecodeBase64(std::string_view text) {
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3 + 3);
    std::uint32_t bits = 0;
    int count = 0, ends = 0;  // digits in this group of four; "=" signs
    for (char const c : text) {
        auto const value = valueOf[static_cast<unsigned char>(c)];
        if (value == Blank) continue;
        if (value == Wrong || (ends && value != End)) return {};
        ends += value == End;
        bits = bits << 6 | (value == End ? 0 : value);
        if (++count < 4) continue;
        // Each "=" drops one byte: "TQ==" has two, so only shift 16 runs and gives "M".
        for (int shift = 16; shift >= 8 * ends; shift -= 8) bytes += char(bits >> shift & 255);
        bits = 0, count = 0;
        if (ends > 2) return {};
    }
    // An unfinished group is an error, but empty text decodes to empty bytes.
    if (count) return {};
    return bytes;
}

std::string EscapeForUrl(std::string_view text) {
    std::string escaped;
    for (char const c : text) {
        // Unsigned, because a negative char would break the table index below.
        auto const byte = static_cast<unsigned char>(c);
        bool const plain = (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') ||
                           std::string_view("-_.~").find(c) != std::string_view::npos;
        if (plain)
            escaped += c;
        else
            escaped.append({'%', "0123456789ABCDEF"[byte >> 4], "0123456789ABCDEF"[byte & 15]});
    }
    return escaped;
}
}  // namespace engine
