#pragma once
#include "framework/util/system_text.h"

namespace quivel {
// Texts of screens and dialogs, in the player's language.
inline std::string Text(std::string_view key) { return std::string(SystemText::Current().Get(key)); }
inline std::string Text(std::string_view key, std::initializer_list<TextValue> values) {
    return SystemText::Current().Get(key, values);
}
}  // namespace quivel
