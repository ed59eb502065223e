// Finds the system's fonts and chooses glyphs for texts. If a font lacks a character, the next font is tried. Sizes are
// relative to the font's size, so that lines break at the same places at every scale.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine::fonts {
// "Jpn", "Eng", "Kor", "Chs", "Cht" …: decides the shapes of characters that several languages share.
void SetTextLanguage(std::string_view language);
std::string_view TextLanguage();
// Adds a font from the content, for labels with this name. Unknown names and empty bytes stand for the default font.
void Add(std::string_view name, std::string bytes);
unsigned Version();  // changes whenever texts may look different

struct Glyph {
    std::int16_t face = -1;       // -1: no font has the character
    std::uint32_t index = 0;      // of the glyph in the face
    std::uint32_t character = 0;  // index of its character in the text
    float advance = 0, x = 0, y = 0;
};
std::vector<Glyph> Shape(std::u32string_view text, std::string_view font = {});

// A glyph's picture, with the coverage of each pixel, top row first.
struct Bitmap {
    int width = 0, height = 0;
    int left = 0, top = 0;  // top left corner, measured from the pen, y up
    std::vector<std::uint8_t> coverage;
};
// outline: draws only a line along the glyph's edge, that many quarters of a pixel wide to each side. 0: the glyph.
Bitmap Draw(int face, std::uint32_t glyph, int pixels, bool embolden, int outline = 0);

std::u32string Decode(std::string_view utf8);  // invalid bytes become U+FFFD
// Returns the character at the offset, and moves the offset behind it.
char32_t Next(std::string_view utf8, std::size_t& offset);
}  // namespace engine::fonts
