// Bytes as plain text.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {
std::string EncodeBase64(std::string_view bytes);
std::optional<std::string> DecodeBase64(std::string_view text);  // white space is skipped; none if it is no Base64
std::string EscapeForUrl(std::string_view text);
}  // namespace engine
