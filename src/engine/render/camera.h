// A camera looks along the +z axis of its object, with y up. Screen points are in pixels from the bottom left, and
// their z is the distance from the camera. Viewport points go from 0 to 1.
#pragma once
#include <vector>

#include "engine/core/component.h"

namespace engine {
class RenderTexture;

struct Ray {
    Vec3 origin{0}, direction{0, 0, 1};
};

// Size of the device's screen in pixels. Set by the window, or by the program if there is none.
Vec2 ScreenSize();
void SetScreenSize(int width, int height);

class Camera : public Component {
public:
    enum class Clear { Skybox, SolidColor, Depth, Nothing };
    float depth = 0;      // cameras with a higher depth draw on top of others
    int cullingMask = 0;  // one bit for each visible layer; a new camera shows nothing
    bool orthographic = false;
    float orthographicSize = 5;  // half the visible height
    float fieldOfView = 60;      // vertical, in degrees
    float nearClipPlane = 0.3f, farClipPlane = 1000;
    Clear clearFlags = Clear::Depth;  // the lowest camera of a screen always clears it
    Color backgroundColor{0, 0, 0, 0};
    Rect rect{0, 0, 1, 1};             // the part of its target that it fills
    Ref<RenderTexture> targetTexture;  // null: the screen

    bool Sees(int layer) const { return (unsigned(cullingMask) >> (layer & 31)) & 1; }
    Rect PixelRect() const;
    float Aspect() const;
    Mat4 ViewMatrix() const;
    Mat4 ProjectionMatrix() const;

    Vec3 WorldToViewportPoint(Vec3) const;
    Vec3 ViewportToWorldPoint(Vec3) const;
    Vec3 WorldToScreenPoint(Vec3) const;
    Vec3 ScreenToWorldPoint(Vec3) const;
    Vec3 ScreenToViewportPoint(Vec3) const;
    Vec3 ViewportToScreenPoint(Vec3) const;
    Ray ScreenPointToRay(Vec2) const;

    void OnEnable() override;
    void OnDisable() override;
    void Fields(Binder&) override;

    static Camera* Main();               // the camera with the tag "MainCamera", otherwise the first one
    static std::vector<Camera*> All();   // active cameras in drawing order
    static Camera* ForLayer(int layer);  // the topmost camera that shows this layer on the screen
};
}  // namespace engine
