// Readings above words, "[rub<ともしび>]灯[/rub]", and dots that stress them, "[dot]消え[/dot]", as stories are written.
#pragma once
#include <string>
#include <string_view>

namespace quivel::RubyText {
std::string ReplaceDotTagToRubyTag(
    std::string_view);                        // a label knows only readings: each character gets a dot as its own
std::string RemoveRubyTag(std::string_view);  // the words without their readings
}  // namespace quivel::RubyText
