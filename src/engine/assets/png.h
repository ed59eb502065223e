// Pictures as PNG files.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
struct Image {
    int width = 0, height = 0;
    std::vector<std::uint8_t> pixels;  // RGBA, the first row at the top
};
Image ReadPng(std::string_view bytes, bool withPixels = true);  // throws std::runtime_error
void MultiplyByAlpha(std::vector<std::uint8_t>& pixels);        // so edges blend without dark rims
std::string WritePng(const Image&);
}  // namespace engine
