// Converts bytes to plain text and back.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {
std::string EncodeBase64(std::string_view bytes);
std::optional<std::string> DecodeBase64(std::string_view text);  // skips white space; returns none if it isn't Base64
std::string EscapeForUrl(std::string_view text);
}  // namespace engine
