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

namespace {
// Tags of one letter, such as [b], and their ends, such as [/b].
struct Switch {
    char letter;
    bool TextStyle::*field;
};
constexpr Switch switches[] = {{'b', &TextStyle::bold},
                               {'i', &TextStyle::italic},
                               {'u', &TextStyle::underline},
                               {'s', &TextStyle::strike},
                               {'c', &TextStyle::ignoreColor}};

bool ReadSwitch(std::string_view tag, TextStyle& style) {
    const bool isEnd = tag.size() == 2 && tag[0] == '/';
    if (tag.size() != 1 && !isEnd) return false;
    for (auto& s : switches)
        if (tag.back() == s.letter) return style.*s.field = !isEnd, true;
    return false;
}

// [RRGGBB] and [RRGGBBAA] begin a colour, [-] returns to the one before, [AA] sets how opaque the text is.
bool ReadColor(std::string_view tag, TextStyle& style) {
    std::uint32_t number;
    if (tag == "-") {
        if (style.colors.size() > 1) style.colors.pop_back();
        return true;
    }
    if (tag.size() == 2 && Hex(tag, number)) {
        style.alpha = float(number) / 255;
        return true;
    }
    if ((tag.size() != 6 && tag.size() != 8) || !Hex(tag, number)) return false;
    Color c = FromRgba(tag.size() == 6 ? number << 8 | 0xFF : number);
    if (style.premultiply && c.a != 1) c = Lerp({0, 0, 0, 0}, c, c.a);
    style.colors.push_back(c);
    return true;
}

// [rub<READING>] stands before the text that it explains. Returns the tag's length.
std::size_t ReadReading(std::string_view rest, TextStyle& style, bool readings) {
    const std::size_t close = rest.find(">]", 5);
    style.reading = {};
    style.script = TextStyle::Script::Normal;
    if (close == rest.npos) return 5;
    if (readings) style.reading = rest.substr(5, close - 5);
    return close + 2;
}
}  // namespace

bool ParseSymbol(std::string_view text, std::size_t& offset, TextStyle& style, bool readings) {
    if (offset >= text.size()) return false;
    const std::string_view rest = text.substr(offset);
    if (rest.starts_with(">]")) {  // the end of a reading, or without a beginning
        if (readings) style.script = TextStyle::Script::Normal;
        offset += 2;
        return true;
    }
    if (rest.size() < 3 || rest[0] != '[') return false;
    if (rest.starts_with("[rub<")) {
        offset += ReadReading(rest, style, readings);
        return true;
    }
    const std::size_t end = rest.find(']');
    const std::string_view tag = rest.substr(1, end == rest.npos ? rest.npos : end - 1);
    if (rest.starts_with("[url=")) {  // a link without an end covers the whole rest
        style.url = tag.substr(4);
    } else if (end == rest.npos) {
        return false;
    } else if (tag == "/url") {
        style.url = {};
    } else if (tag == "sub" || tag == "sup") {
        style.script = tag == "sub" ? TextStyle::Script::Sub : TextStyle::Script::Sup;
    } else if (tag == "/sub" || tag == "/sup" || tag == "/rub") {
        style.script = TextStyle::Script::Normal;
        style.reading = {};
    } else if (!ReadSwitch(tag, style) && !ReadColor(tag, style)) {
        return false;
    }
    offset += end == rest.npos ? rest.size() : end + 1;
    return true;
}
}  // namespace engine
