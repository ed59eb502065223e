// Rectangles, which widgets are converted to before they are drawn.
#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/values.h"
#include "material.h"

namespace engine {
class GlyphAtlas;
class Label;
class Sprite;
class Picture;

// The graphics card reads this as it is. Painter's constructor describes the fields, and expects slot, mode and amount
// side by side.
struct Vertex {
    Vec3 position;  // in world coordinates
    Vec2 uv;
    std::uint32_t color;
    Vec4 clip;              // distance from each edge of the visible area; 1 or more: fully visible
    std::uint8_t slot = 0;  // index among the textures of the batch
    DrawMode mode = DrawMode::Plain;
    std::uint8_t amount = 0;  // strength of the mode's effect, if it has one
    std::uint8_t unused = 0;
};

struct Mesh {
    struct Run {
        unsigned texture;
        DrawMode mode;
        std::uint32_t end;
    };                             // vertices before `end` use this texture and mode
    std::vector<Vertex> vertices;  // four for each rectangle
    std::vector<Run> runs;
    bool isMoving = false;  // it looks different in each frame
    void Clear() { vertices.clear(), runs.clear(), isMoving = false; }
};

// The visible area of a panel, limited by the panels above it.
struct Clip {
    Mat4 distances{0};  // converts a world position to the distance from each edge, in units of softness
    bool on = false;
    Mat4 toWorld{1};
    Vec4 edges{0}, softness{1};  // left, right, bottom, top, in the panel's coordinates
    std::uint64_t hash = 0;

    Clip();
    // Returns this area, limited to a panel's own rectangle.
    Clip Within(const Mat4& panelToWorld, const Rect& rect, Vec2 softness) const;
};

// Adds the rectangles of a widget.
class MeshBuilder {
public:
    MeshBuilder(Mesh& out, const Mat4& toWorld, const Clip& clip);
    void Use(unsigned texture, DrawMode mode, float amount = 0);
    void Corner(Vec3 at, Vec2 uv, std::uint32_t color);  // four for each rectangle
    void Box(Rect at, Rect uv, std::uint32_t color);     // both from the bottom left

private:
    Mesh& out_;
    Mat4 toWorld_, toClip_;
    DrawMode mode_ = DrawMode::Plain;
    std::uint8_t amount_ = 0;
    bool clipped_;
};
std::uint32_t Pack(const Color&);

// ---- shapes of widgets
struct SpritePart : Atlas::Entry {  // the visible part of a texture
    float textureWidth = 1, textureHeight = 1;
    float scale = 1;  // pixels for each unit
};
void BuildSprite(MeshBuilder&, const Sprite&, const Rect& at, const SpritePart&, const Color&);

void BuildBordered(MeshBuilder&, const Rect& at, const SpritePart&, const Color&);

// Converts a label's coordinates to pixels: pixel = scale * point + offset. Only if the label is straight and doesn't
// move.
struct PixelGrid {
    float pixelsPerUnit = 1;
    bool straight = false;
    Vec2 scale{1}, offset{0};
};
void BuildLabel(MeshBuilder&, const Label&, GlyphAtlas&, const PixelGrid&, const Color&);
}  // namespace engine
