// The rectangles that widgets become before they are drawn.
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

struct Vertex {
    Vec3 position;  // in the world
    Vec2 uv;
    std::uint32_t color;
    Vec4 clip;              // how far inside each edge of what may be seen; 1 and more: wholly
    std::uint8_t slot = 0;  // which of the batch's textures
    DrawMode mode = DrawMode::Plain;
    std::uint8_t amount = 0;  // of what the mode does, where it can do it in part
    std::uint8_t unused = 0;
};

struct Mesh {
    struct Run {
        unsigned texture;
        DrawMode mode;
        std::uint32_t end;
    };                             // vertices up to there use them
    std::vector<Vertex> vertices;  // four for each rectangle
    std::vector<Run> runs;
    bool isMoving = false;  // looks different in each frame
    void Clear() { vertices.clear(), runs.clear(), isMoving = false; }
};

// What a panel lets through, together with the panels above it.
struct Clip {
    Mat4 distances{0};  // from a point in the world to its distance from each edge, in softnesses
    bool on = false;
    Mat4 toWorld{1};
    Vec4 edges{0}, softness{1};  // left, right, bottom, top in the panel's space
    std::uint64_t hash = 0;

    Clip();
    // A panel's own rectangle within this.
    Clip Within(const Mat4& panelToWorld, const Rect& rect, Vec2 softness) const;
};

// Adds rectangles of one widget.
class MeshBuilder {
public:
    MeshBuilder(Mesh& out, const Mat4& toWorld, const Clip& clip);
    void Use(unsigned texture, DrawMode mode, float amount = 0);
    void Corner(Vec3 at, Vec2 uv, std::uint32_t color);  // four make one
    void Box(Rect at, Rect uv, std::uint32_t color);     // both from the bottom left

private:
    Mesh& out_;
    Mat4 toWorld_, toClip_;
    DrawMode mode_ = DrawMode::Plain;
    std::uint8_t amount_ = 0;
    bool clipped_;
};
std::uint32_t Pack(const Color&);

// ---- the shapes of widgets
struct SpritePart : Atlas::Entry {  // what of a texture to show
    float textureWidth = 1, textureHeight = 1;
    float scale = 1;  // pixels in one unit
};
void BuildSprite(MeshBuilder&, const Sprite&, const Rect& at, const SpritePart&, const Color&);

void BuildBordered(MeshBuilder&, const Rect& at, const SpritePart&, const Color&);

// How a label meets the pixels: pixel = scale * point + offset, where it stands still and straight.
struct PixelGrid {
    float pixelsPerUnit = 1;
    bool straight = false;
    Vec2 scale{1}, offset{0};
};
void BuildLabel(MeshBuilder&, const Label&, GlyphAtlas&, const PixelGrid&, const Color&);
}  // namespace engine
