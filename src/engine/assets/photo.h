// Pictures from the player: JPEG or PNG, of any size, possibly damaged.
#pragma once
#include <string_view>

#include "png.h"

namespace engine {
// Reads a picture. JPEG photos are scaled down so that no side has more than about `most` pixels. Throws
// std::runtime_error if it isn't a picture or is far too large.
Image ReadPhoto(std::string_view bytes, int most = 2400);
std::string WriteJpeg(const Image&, int quality = 85);  // loses transparency
}  // namespace engine
