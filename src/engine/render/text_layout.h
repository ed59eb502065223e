// Where each glyph of a label stands, in the label's own space.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/ui/widget.h"

namespace engine {
struct TextLayout {
    struct Glyph {
        std::int16_t face = -1;
        bool bold = false, italic = false, ignoreColor = false;
        std::uint32_t index = 0;
        Vec2 pen{0};         // on the baseline
        float baseline = 0;  // of its line
        float size = 0;      // of the font
        Color color;
    };
    struct Bar {
        Rect rect;
        float baseline;
        Color color;
        bool ignoreColor;
    };  // underlined or struck out
    struct Box {
        Rect rect;
        std::uint32_t offset;
        std::int16_t line, url;
    };  // of each character of the text
    std::vector<Glyph> glyphs;
    std::vector<Bar> bars;
    std::vector<Box> boxes;
    std::vector<std::string> urls;
    std::string processed;
    Vec2 size{0};
    int fontSize = 0, lineCount = 0;
    bool fits = true;
    unsigned serial = 0;  // no two layouts have the same

    // What it was made from.
    struct Source {
        std::string text, font;
        int fontSize, width, height, spacingX, spacingY, maxLineCount;
        unsigned fonts;
        Label::Overflow overflow;
        Label::Alignment alignment;
        Pivot pivot;
        bool encoding, ruby, dot;
        float rubyScale, rubyMargin, dotScale, dotMargin;
        bool operator==(const Source&) const = default;
    } source;
};

// From one line to the next; the last one takes only the font's size.
float LineHeight(int fontSize, int spacingY);
// How far a text reaches in units of the font's size, tags left out.
float MeasureText(std::string_view text, std::string_view font = {});
}  // namespace engine
