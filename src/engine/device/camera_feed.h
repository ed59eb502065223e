// Pictures from a camera of the device.
#pragma once
#include <memory>

#include "engine/assets/png.h"

namespace engine {
class CameraFeed {
public:
    virtual ~CameraFeed() = default;
    virtual bool Take(Image& latest) = 0;  // returns false if there is no new picture
};
std::unique_ptr<CameraFeed> OpenSystemCamera(int width, int height);  // the first camera, or none
std::unique_ptr<CameraFeed> ShowPhoto(const std::string& file);       // shows this picture instead of a camera's
}  // namespace engine
