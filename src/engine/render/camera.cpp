/*
 * Keeps a list of the enabled cameras and converts points between the world, the viewport and the
 * screen. The viewport, where the visible area runs from 0 to 1, is the middle step: the screen
 * functions add or remove the pixel rectangle and leave the rest to the viewport functions. In
 * these points z is the distance along the camera's view.
 */
#include "camera.h"

#include <algorithm>
#include <cmath>

#include "engine/core/game_object.h"
#include "material.h"

namespace engine {
namespace {
Vec2 screen(1280, 720);
std::vector<Camera*>& ActiveCameras() {
    static std::vector<Camera*> cameras;
    return cameras;
}
}  // namespace

Vec2 ScreenSize() { return screen; }
// At least one pixel, so that sizes are never zero.
void SetScreenSize(int width, int height) { screen = {std::max(width, 1), std::max(height, 1)}; }

void Camera::OnEnable() { ActiveCameras().push_back(this); }
void Camera::OnDisable() { std::erase(ActiveCameras(), this); }

std::vector<Camera*> Camera::All() {
    auto cameras = ActiveCameras();
    // A stable sort of a copy: cameras of equal depth stay in the order in which they were
    // enabled.
    std::stable_sort(cameras.begin(), cameras.end(), [](Camera* a, Camera* b) { return a->depth < b->depth; });
    return cameras;
}

Camera* Camera::Main() {
    for (auto* c : ActiveCameras())
        if (c->gameObject().tag == "MainCamera") return c;
    // Without a tagged camera, the one enabled first is used; null if there is none.
    return ActiveCameras().empty() ? nullptr : ActiveCameras().front();
}

Camera* Camera::ForLayer(int layer) {
    Camera* found = nullptr;
    // At equal depth the camera enabled last wins, which matches the end of All().
    for (auto* c : ActiveCameras())
        if (c->Sees(layer) && !c->targetTexture && (!found || c->depth >= found->depth)) found = c;
    return found;
}

Rect Camera::PixelRect() const {
    const RenderTexture* t = targetTexture.Get();
    const Vec2 size = t ? Vec2(t->width, t->height) : screen;
    // outside the target there is nothing to draw on
    const Vec2 from = glm::clamp(Vec2(rect.x, rect.y), 0.0f, 1.0f) * size;
    // Both corners are clamped, not the size: x = -0.5 with width 1 on 1280 pixels leaves 0 to
    // 640.
    const Vec2 to = glm::clamp(Vec2(rect.x + rect.width, rect.y + rect.height), 0.0f, 1.0f) * size;
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}

float Camera::Aspect() const {
    const Rect r = PixelRect();
    return r.height > 0 ? r.width / r.height : 1;
}

// Depends on the object's position and rotation, but not on its scale.
Mat4 Camera::ViewMatrix() const {
    // For a unit quaternion the conjugate is the inverse. The product moves the point first and
    // then turns it.
    const Mat4 turn = glm::mat4_cast(glm::conjugate(gameObject().Rotation()));
    Mat4 back(1);
    back[3] = Vec4(-gameObject().Position(), 1);
    return turn * back;
}

namespace {
// Half the visible width and height: at distance 1 in perspective, at any distance if orthographic.
Vec2 HalfView(const Camera& c) {
    const float half = c.orthographic ? c.orthographicSize : std::tan(glm::radians(c.fieldOfView) / 2);
    // The lower limit prevents a division by zero in the functions that divide by this.
    return Vec2(std::max(half, 1e-6f)) * Vec2(c.Aspect(), 1);
}
}  // namespace

Mat4 Camera::ProjectionMatrix() const {
    const Vec2 half = HalfView(*this);
    const float n = nearClipPlane, f = std::max(farClipPlane, nearClipPlane + 1e-3f);
    Mat4 m(0);
    m[0][0] = 1 / half.x, m[1][1] = 1 / half.y;
    if (orthographic) {
        m[2][2] = 2 / (f - n), m[3][2] = -(f + n) / (f - n), m[3][3] = 1;
    } else {
        // Maps the near plane to -1 and the far plane to 1 after the division by w, which is z
        // here. With n = 1 and f = 3, z = 3 gives (2 * 3 - 3) / 3 = 1.
        m[2][2] = (f + n) / (f - n), m[3][2] = -2 * f * n / (f - n), m[2][3] = 1;
    }
    return m;
}

Vec3 Camera::WorldToViewportPoint(Vec3 p) const {
    const Vec3 v = ViewMatrix() * Vec4(p, 1);
    Vec2 half = HalfView(*this);
    // The visible area grows with distance. Behind the camera z is negative, so x and y are
    // mirrored; callers can tell by the returned z.
    if (!orthographic) half *= std::abs(v.z) < 1e-6f ? 1e-6f : v.z;
    return {v.x / half.x * 0.5f + 0.5f, v.y / half.y * 0.5f + 0.5f, v.z};
}

Vec3 Camera::ViewportToWorldPoint(Vec3 p) const {
    // The reverse of WorldToViewportPoint: p.z is the distance at which the point lies.
    const Vec2 half = HalfView(*this) * (orthographic ? 1.0f : p.z);
    const Vec3 v((p.x * 2 - 1) * half.x, (p.y * 2 - 1) * half.y, p.z);
    return gameObject().Position() + gameObject().Rotation() * v;
}

Vec3 Camera::ViewportToScreenPoint(Vec3 p) const {
    const Rect r = PixelRect();
    return {r.x + p.x * r.width, r.y + p.y * r.height, p.z};
}

Vec3 Camera::ScreenToViewportPoint(Vec3 p) const {
    const Rect r = PixelRect();
    return {(p.x - r.x) / std::max(r.width, 1e-6f), (p.y - r.y) / std::max(r.height, 1e-6f), p.z};
}

Vec3 Camera::WorldToScreenPoint(Vec3 p) const { return ViewportToScreenPoint(WorldToViewportPoint(p)); }
Vec3 Camera::ScreenToWorldPoint(Vec3 p) const { return ViewportToWorldPoint(ScreenToViewportPoint(p)); }

Ray Camera::ScreenPointToRay(Vec2 p) const {
    // Two points at the same pixel, one unit apart in depth, give the direction in both
    // projections. The ray starts on the near plane.
    const Vec3 from = ScreenToWorldPoint(Vec3(p, nearClipPlane)), to = ScreenToWorldPoint(Vec3(p, nearClipPlane + 1));
    return {from, glm::normalize(to - from)};
}

void Camera::Fields(Binder& b) {
    b("depth", depth);
    b("cullingMask", cullingMask);
    b("orthographic", orthographic);
    b("orthographicSize", orthographicSize);
    b("fieldOfView", fieldOfView);
    b("nearClipPlane", nearClipPlane);
    b("farClipPlane", farClipPlane);
    b("clearFlags", clearFlags, {"Skybox", "SolidColor", "Depth", "Nothing"});
    b("backgroundColor", backgroundColor);
}
}  // namespace engine
