// Pictures that are JPEG or PNG files.
#pragma once
#include <string_view>

#include "png.h"

namespace engine {
// Reads a picture of the game. withPixels false: only its size. Throws std::runtime_error if it is damaged.
Image ReadPicture(std::string_view bytes, bool withPixels = true);
// Reads a picture from the player, of any size. JPEG photos are scaled down so that no side has more than about `most` pixels. Throws
// std::runtime_error if it isn't a picture or is far too large.
Image ReadPhoto(std::string_view bytes, int most = 2400);
std::string WriteJpeg(const Image&, int quality = 85);  // loses transparency
}  // namespace engine
