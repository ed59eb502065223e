// The position of each glyph of a label, in the label's coordinates.
#pragma once
#include <cstdint>
#include <string>
#include <tuple>
#include <utility>
#include <vector>

#include "engine/ui/widget.h"

namespace engine {
// The label's fields that move its glyphs. If you add one to Label, add it here. Otherwise the label keeps its old layout.
inline auto LayoutFields(const Label& l) {
    return std::tie(l.text, l.fontSize, l.width, l.height, l.spacingX, l.spacingY, l.maxLineCount, l.overflow,
                    l.alignment, l.pivot, l.supportEncoding, l.m_bQuivelRuby, l.m_bQuivelDot, l.m_QuivelRubyScale,
                    l.m_QuivelRubyMargin, l.m_QuivelDotScale, l.m_QuivelDotMargin, l.font);
}
template <class... T>
std::tuple<T...> CopyOf(const std::tuple<const T&...>& fields) {
    return fields;
}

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

    // What this layout was made from.
    decltype(CopyOf(LayoutFields(std::declval<const Label&>()))) source;
    unsigned fonts = 0;  // version of the fonts
};

// Distance between two lines. The last line only needs the font's size.
float LineHeight(int fontSize, int spacingY);
// Returns the width of a text without its tags, for a font size of 1.
float MeasureText(std::string_view text, std::string_view font = {});
}  // namespace engine
