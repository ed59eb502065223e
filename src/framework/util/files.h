// Whole files: read at once, and replaced so that a crash leaves either the old or the new one.
#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace quivel {
std::optional<std::string> ReadFile(const std::filesystem::path&);           // none if it can't be read
void ReplaceFile(const std::filesystem::path&, std::string_view content);    // throws std::system_error
}  // namespace quivel
