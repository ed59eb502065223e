// Builds a packed file like those that are downloaded: the index, then the data.
#pragma once

#include <cstdint>
#include <string>

namespace engine {
inline std::string Pack(std::string const& index, std::string const& blobs) {
    auto const bytes = [](std::uint32_t value) {
        return std::string{char(value), char(value >> 8), char(value >> 16), char(value >> 24)};
    };
    return "QPAK" + bytes(1) + bytes(std::uint32_t(index.size())) + bytes(0) + index + blobs;
}
}  // namespace engine
