// Tags in texts of stories: readings above words, "[rub<ともしび>]灯[/rub]", and emphasis dots, "[dot]消え[/dot]".
#pragma once
#include <string>
#include <string_view>

namespace quivel::RubyText {
// labels only support readings, so each character gets a dot as its reading
std::string ReplaceDotTagToRubyTag(std::string_view);
std::string RemoveRubyTag(std::string_view);  // keeps the words without their readings
}  // namespace quivel::RubyText
