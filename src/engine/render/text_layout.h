// The position of each glyph of a label, in the label's coordinates.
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
    };  // lines under or through text
    struct Box {
        Rect rect;
        std::uint32_t offset;
        std::int16_t line, url;
    };  // one for each character
    std::vector<Glyph> glyphs;
    std::vector<Bar> bars;
    std::vector<Box> boxes;
    std::vector<std::string> urls;
    std::string processed;
    Vec2 size{0};
    int fontSize = 0, lineCount = 0;
    bool fits = true;
    unsigned serial = 0;  // unique for each layout

    // The values that this layout was made from. If you add a field to Label that moves its glyphs, add it here, in
    // SourceOf and in IsUpToDate. Otherwise the label keeps its old layout.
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

// Distance between two lines. The last line only needs the font's size.
float LineHeight(int fontSize, int spacingY);
// Returns the width of a text without its tags, for a font size of 1.
float MeasureText(std::string_view text, std::string_view font = {});
}  // namespace engine
