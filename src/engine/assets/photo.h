// Pictures that a player has taken or been sent: JPEG or PNG, of any size, and perhaps damaged.
#pragma once
#include <string_view>

#include "png.h"

namespace engine {
// At most about so many pixels a side: larger photos are made smaller while they are read. Throws std::runtime_error
// for what is no picture, or too large a one.
Image ReadPhoto(std::string_view bytes, int most = 2400);
std::string WriteJpeg(const Image&, int quality = 85);  // without transparency
}  // namespace engine
