#include "asset.h"

namespace engine {
std::string Asset::Name() const {
    auto const name = std::string_view(path).substr(path.find_last_of('/') + 1);
    return std::string(name.substr(0, name.find('.')));
}

Texture::Texture(std::string path, int width, int height, std::vector<std::uint8_t> pixels)
    : Asset(std::move(path)), width(width), height(height), pixels(std::move(pixels)) {}
Texture::~Texture() = default;

const Atlas::Entry* Atlas::Find(std::string_view name) const {
    auto const found = entries.find(name);
    return found == entries.end() ? nullptr : &found->second;
}
}  // namespace engine
