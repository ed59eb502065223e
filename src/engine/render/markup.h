// The tags in a label's text: [RRGGBB] and [RRGGBBAA] with [-], [AA] for the alpha, [b] [i] [u] [s] [c] with their
// closers, [sub] [sup], [url=…] and readings: [rub<reading>]base[/rub].
#pragma once
#include <string_view>
#include <vector>

#include "engine/core/values.h"

namespace engine {
struct TextStyle {
    std::vector<Color> colors = std::vector<Color>(1);  // the last one counts
    float alpha = 1;
    int sub = 0;  // 1 below, 2 above, 3 a reading, 4 the base under one
    bool bold = false, italic = false, underline = false, strike = false, ignoreColor = false;
    bool premultiply = false;  // colours blend from nothing by their alpha
    std::string_view url;      // where the text leads
    std::string_view reading;  // of the base that follows
};

// Reads one tag at the offset and moves behind it; false and unmoved: no tag. With readings a base's reading is left
// in the style; without them readings are skipped.
bool ParseSymbol(std::string_view text, std::size_t& offset, TextStyle&, bool readings = false);
bool IsFadeTagStart(std::string_view text, std::size_t offset);  // [AA]
}  // namespace engine
