// Tags in texts of labels: [RRGGBB] and [RRGGBBAA], closed by [-]; [AA] for alpha; [b] [i] [u] [s] [c] with their
// closing tags; [sub] [sup]; [url=…]; and readings: [rub<reading>]base[/rub].
#pragma once
#include <string_view>
#include <vector>

#include "engine/core/values.h"

namespace engine {
struct TextStyle {
    std::vector<Color> colors = std::vector<Color>(1);  // the last one is active
    float alpha = 1;
    enum class Script { Normal, Sub, Sup } script = Script::Normal;  // Sub, Sup: smaller, and lower or higher
    bool bold = false, italic = false, underline = false, strike = false, ignoreColor = false;
    bool premultiply = false;  // multiplies colours by their alpha
    std::string_view url;      // target of a link
    std::string_view reading;  // reading of the text that follows
};

// Reads a tag at the offset and moves behind it. Returns false if there is none. readings: stores a reading in the
// style; otherwise readings are skipped.
bool ParseSymbol(std::string_view text, std::size_t& offset, TextStyle&, bool readings = false);
bool IsFadeTagStart(std::string_view text, std::size_t offset);  // true for "[AA]"
}  // namespace engine
