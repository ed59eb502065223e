#include "markup.h"

#include <algorithm>

namespace engine {
namespace {
int Digit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    return c >= 'a' && c <= 'f' ? c - 'a' + 10 : -1;
}

// Reads a hexadecimal number. Returns false if a character isn't a digit.
bool Hex(std::string_view digits, std::uint32_t& value) {
    value = 0;
    for (char c : digits) {
        if (Digit(c) < 0) return false;
        value = value << 4 | std::uint32_t(Digit(c));
    }
    return true;
}
}  // namespace

bool IsFadeTagStart(std::string_view text, std::size_t at) {
    return at + 3 < text.size() && text[at] == '[' && text[at + 3] == ']' && Digit(text[at + 1]) >= 0 &&
           Digit(text[at + 2]) >= 0;
}

bool ParseSymbol(std::string_view text, std::size_t& offset, TextStyle& style, bool readings) {
    if (offset >= text.size()) return false;
    const std::string_view rest = text.substr(offset);
    if (rest.starts_with(">]")) {  // the end of a reading, or without a beginning
        if (readings) style.sub = 4;
        offset += 2;
        return true;
    }
    if (rest.size() < 3 || rest[0] != '[') return false;
    const std::size_t end = rest.find(']');
    if (end == rest.npos && !rest.starts_with("[rub<") && !rest.starts_with("[url=")) return false;
    const std::string_view tag = rest.substr(1, end == rest.npos ? rest.npos : end - 1);
    const auto done = [&](std::size_t length) {
        offset += std::min(length, rest.size());
        return true;
    };

    struct Switch {
        char letter;
        bool TextStyle::*field;
    };
    static constexpr Switch switches[] = {{'b', &TextStyle::bold},
                                          {'i', &TextStyle::italic},
                                          {'u', &TextStyle::underline},
                                          {'s', &TextStyle::strike},
                                          {'c', &TextStyle::ignoreColor}};
    if (tag.size() == 1) {
        if (tag[0] == '-') {
            if (style.colors.size() > 1) style.colors.pop_back();
            return done(3);
        }
        for (auto& s : switches)
            if (tag[0] == s.letter) return style.*s.field = true, done(3);
    }
    std::uint32_t number;
    if (tag.size() == 2) {
        for (auto& s : switches)
            if (tag[0] == '/' && tag[1] == s.letter) return style.*s.field = false, done(4);
        if (Hex(tag, number)) {
            style.alpha = float(number) / 255;
            return done(4);
        }
    }
    if (tag == "sub" || tag == "sup") {
        style.sub = tag == "sub" ? 1 : 2;
        return done(5);
    }
    if (rest.starts_with("[rub<")) {
        const std::size_t close = rest.find(">]", 5);
        style.reading = {};
        style.sub = 0;
        if (close == rest.npos) return done(5);
        if (readings) {
            style.reading = rest.substr(5, close - 5);
            style.sub = 4;
        }
        return done(close + 2);
    }
    if (tag == "/sub" || tag == "/sup" || tag == "/rub") {
        style.sub = 0;
        style.reading = {};
        return done(6);
    }
    if (tag == "/url") {
        style.url = {};
        return done(6);
    }
    if (rest.starts_with("[url=")) {
        style.url = tag.substr(4);
        return done(end == rest.npos ? rest.size() : end + 1);
    }
    if ((tag.size() == 6 || tag.size() == 8) && Hex(tag, number)) {
        Color c = FromRgba(tag.size() == 6 ? number << 8 | 0xFF : number);
        if (style.premultiply && c.a != 1) c = Lerp({0, 0, 0, 0}, c, c.a);
        style.colors.push_back(c);
        return done(tag.size() + 2);
    }
    return false;
}
}  // namespace engine
