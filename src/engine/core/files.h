// Reads and writes whole files.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {
std::optional<std::string> ReadFile(const std::string& path);
// Writes and flushes a new file, then renames it, so that readers never see half of it. Creates missing folders. If it
// fails, logs the error, returns false and keeps the old file.
bool ReplaceFile(const std::string& path, std::string_view content);
}  // namespace engine
