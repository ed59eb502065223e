// Reads and writes PNG files.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
struct Image {
    int width = 0, height = 0;
    std::vector<std::uint8_t> pixels;  // RGBA, top row first
};
Image ReadPng(std::string_view bytes, bool withPixels = true);  // throws std::runtime_error
void MultiplyByAlpha(std::vector<std::uint8_t>& pixels);        // avoids dark rims on blended edges
std::string WritePng(const Image&);
}  // namespace engine
