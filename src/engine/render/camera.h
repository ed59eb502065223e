// Cameras look along their object's +z; y goes up. Screen points are pixels from the bottom left, z is the distance
// from the camera; viewport points run from 0 to 1.
#pragma once
#include <vector>

#include "engine/core/component.h"

namespace engine {
class RenderTexture;

struct Ray {
    Vec3 origin{0}, direction{0, 0, 1};
};

// The device's screen in pixels; the display sets it, and without one whoever starts the program.
Vec2 ScreenSize();
void SetScreenSize(int width, int height);

class Camera : public Component {
public:
    enum class Clear { Skybox, SolidColor, Depth, Nothing };
    float depth = 0;      // higher ones draw over lower ones
    int cullingMask = 0;  // a bit for each layer it shows; a new camera shows nothing until it is told
    bool orthographic = false;
    float orthographicSize = 5;  // half the height it sees
    float fieldOfView = 60;      // degrees, vertical
    float nearClipPlane = 0.3f, farClipPlane = 1000;
    Clear clearFlags = Clear::Depth;  // the lowest camera of a screen fills it in any case
    Color backgroundColor{0, 0, 0, 0};
    Rect rect{0, 0, 1, 1};             // the part of its target that it fills
    Ref<RenderTexture> targetTexture;  // none: the screen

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

    static Camera* Main();               // the one tagged "MainCamera", else the first
    static std::vector<Camera*> All();   // active ones, in the order they draw
    static Camera* ForLayer(int layer);  // the topmost one that shows it on the screen
};
}  // namespace engine
