// The fonts that texts are set with: found on the machine, one fallback after the other until a character is known.
// Everything is measured in units of the font's size, so that lines break alike at every scale.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine::fonts {
// "Jpn", "Eng", "Kor", "Chs", "Cht" …: whose shapes the characters take that several languages share.
void SetTextLanguage(std::string_view language);
// A font that came with the content. Labels name it; unknown names and empty bytes mean the program's own font.
void Add(std::string_view name, std::string bytes);
unsigned Version();  // changes whenever texts may be set differently

struct Glyph {
    std::int16_t face = -1;       // -1: no font knows the character
    std::uint32_t index = 0;      // of the glyph in its face
    std::uint32_t character = 0;  // which one of the text it stands for
    float advance = 0, x = 0, y = 0;
};
std::vector<Glyph> Shape(std::u32string_view text, std::string_view font = {});

// A glyph's picture: how much of each pixel it covers, the first row at the top.
struct Bitmap {
    int width = 0, height = 0;
    int left = 0, top = 0;  // of its top left corner, from the pen; y up
    std::vector<std::uint8_t> coverage;
};
// outline: draws only a line along the glyph's edge, that many quarters of a pixel wide to each side. 0: the glyph.
Bitmap Draw(int face, std::uint32_t glyph, int pixels, bool embolden, int outline = 0);

std::u32string Decode(std::string_view utf8);  // broken bytes become U+FFFD
// The character at an offset, which moves behind it.
char32_t Next(std::string_view utf8, std::size_t& offset);
}  // namespace engine::fonts
