// What a camera of the device sees.
#pragma once
#include <memory>

#include "engine/assets/png.h"

namespace engine {
class CameraFeed {
public:
    virtual ~CameraFeed() = default;
    virtual bool Take(Image& latest) = 0;  // false: nothing new since the last call
};
std::unique_ptr<CameraFeed> OpenSystemCamera(int width, int height);  // the first one; none: there is none
std::unique_ptr<CameraFeed> ShowPhoto(const std::string& file);       // a picture that lies before the camera
}  // namespace engine
