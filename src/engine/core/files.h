// Whole files at a time.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {
std::optional<std::string> ReadFile(const std::string& path);
// Written beside it, flushed, then put in its place: whoever reads sees the old content or the new one, never half.
// Makes missing folders. False: logged, and the old file stands.
bool ReplaceFile(const std::string& path, std::string_view content);
}  // namespace engine
