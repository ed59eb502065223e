#include "mesh.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/ui/curve_label.h"
#include "engine/ui/widget.h"
#include "glyph_atlas.h"
#include "text_layout.h"

namespace engine {
Clip::Clip() { distances[3] = Vec4(1e4f); }

Clip Clip::Within(const Mat4& panel, const Rect& rect, Vec2 soft) const {
    Clip c;
    c.on = true;
    c.toWorld = panel;
    c.edges = {rect.x, rect.x + rect.width, rect.y, rect.y + rect.height};
    c.softness = {soft.x, soft.x, soft.y, soft.y};
    const Mat4 fromWorld = glm::inverse(panel);
    if (on) {  // the outer rectangle, in the coordinates of the inner one
        const Mat4 m = fromWorld * toWorld;
        Vec2 low(1e9f), high(-1e9f);
        for (int i = 0; i < 4; ++i) {
            const Vec2 p = m * Vec4(edges[i & 1], edges[2 + (i >> 1)], 0, 1);
            low = glm::min(low, p), high = glm::max(high, p);
        }
        const float scale = glm::length(Vec3(m[0]));
        if (low.x > c.edges.x) c.edges.x = low.x, c.softness.x = softness.x * scale;
        if (high.x < c.edges.y) c.edges.y = high.x, c.softness.y = softness.y * scale;
        if (low.y > c.edges.z) c.edges.z = low.y, c.softness.z = softness.z * scale;
        if (high.y < c.edges.w) c.edges.w = high.y, c.softness.w = softness.w * scale;
    }
    for (int i = 0; i < 4; ++i) {
        const float sign = i & 1 ? -1.0f : 1.0f, s = 1 / std::max(c.softness[i], 0.5f);
        for (int column = 0; column < 4; ++column) c.distances[column][i] = sign * s * fromWorld[column][i >> 1];
        c.distances[3][i] -= sign * s * c.edges[i];
    }
    return c;
}

std::uint32_t Pack(const Color& c) {
    const auto byte = [](float v) { return std::uint32_t(std::clamp(v, 0.0f, 1.0f) * 255 + 0.5f); };
    return byte(c.r) | byte(c.g) << 8 | byte(c.b) << 16 | byte(c.a) << 24;
}

MeshBuilder::MeshBuilder(Mesh& out, const Mat4& toWorld, const Clip& clip)
    : out_(out), toWorld_(toWorld), toClip_(clip.distances * toWorld), clipped_(clip.on) {}

void MeshBuilder::Use(unsigned texture, DrawMode mode, float amount) {
    mode_ = mode;
    out_.isMoving |= mode == DrawMode::Sheen;
    amount_ = std::uint8_t(std::clamp(amount, 0.0f, 1.0f) * 255 + 0.5f);
    if (out_.runs.empty() || out_.runs.back().texture != texture || out_.runs.back().mode != mode)
        out_.runs.push_back({texture, mode, std::uint32_t(out_.vertices.size())});
}

void MeshBuilder::Corner(Vec3 at, Vec2 uv, std::uint32_t color) {
    const Vec3 world =
        Vec3(toWorld_[0]) * at.x + Vec3(toWorld_[1]) * at.y + Vec3(toWorld_[2]) * at.z + Vec3(toWorld_[3]);
    out_.vertices.push_back({world, uv, color, clipped_ ? toClip_ * Vec4(at, 1) : toClip_[3], 0, mode_, amount_, 0});
    out_.runs.back().end = std::uint32_t(out_.vertices.size());
}

void MeshBuilder::Box(Rect at, Rect uv, std::uint32_t color) {
    Corner({at.x, at.y, 0}, {uv.x, uv.y}, color);
    Corner({at.x + at.width, at.y, 0}, {uv.x + uv.width, uv.y}, color);
    Corner({at.x + at.width, at.y + at.height, 0}, {uv.x + uv.width, uv.y + uv.height}, color);
    Corner({at.x, at.y + at.height, 0}, {uv.x, uv.y + uv.height}, color);
}

namespace {
// Texture coordinates of a part, counted from its bottom left. The top row of a texture is at 0.
struct PartUv {
    Vec2 from, size;
    PartUv(const SpritePart& p)
        : from(p.rect.x / p.textureWidth, (p.rect.y + p.rect.height) / p.textureHeight),
          size(p.rect.width / p.textureWidth, -p.rect.height / p.textureHeight) {}
    Vec2 At(Vec2 t) const { return from + size * t; }
    Rect Part(float x0, float y0, float x1, float y1) const {
        return {from.x + size.x * x0, from.y + size.y * y0, size.x * (x1 - x0), size.y * (y1 - y0)};
    }
};

void BuildSliced(MeshBuilder& b, const Rect& at, const SpritePart& p, const PartUv& uv, std::uint32_t color) {
    float left = p.left / p.scale, right = p.right / p.scale, bottom = p.bottom / p.scale, top = p.top / p.scale;
    // If the borders don't fit, they shrink evenly.
    if (left + right > at.width) left *= at.width / (left + right), right = at.width - left;
    if (top + bottom > at.height) bottom *= at.height / (top + bottom), top = at.height - bottom;
    const float x[] = {at.x, at.x + left, at.x + at.width - right, at.x + at.width};
    const float y[] = {at.y, at.y + bottom, at.y + at.height - top, at.y + at.height};
    // Cuts the picture into three parts each way. If the middle part is too large, it is cut instead of shrunk, because
    // that would blur its edges.
    struct Part {
        float from, to;
    };
    const auto parts = [&](float first, float last, float whole, float shown) {
        const float cut = std::max(whole - first - last - shown * p.scale, 0.0f) / 2;
        return std::array<Part, 3>{
            {{0, first / whole}, {(first + cut) / whole, 1 - (last + cut) / whole}, {1 - last / whole, 1}}};
    };
    const auto u = parts(p.left, p.right, p.rect.width, x[2] - x[1]);
    const auto v = parts(p.bottom, p.top, p.rect.height, y[2] - y[1]);
    for (std::size_t i = 0; i < 3; ++i)
        for (std::size_t j = 0; j < 3; ++j)
            if (x[i + 1] > x[i] && y[j + 1] > y[j])
                b.Box({x[i], y[j], x[i + 1] - x[i], y[j + 1] - y[j]}, uv.Part(u[i].from, v[j].from, u[i].to, v[j].to),
                      color);
}

void BuildTiled(MeshBuilder& b, const Rect& at, const SpritePart& p, const PartUv& uv, std::uint32_t color) {
    float width = p.rect.width / p.scale, height = p.rect.height / p.scale;
    constexpr float Most = 64;  // in each direction; smaller tiles are enlarged
    width = std::max(width, at.width / Most), height = std::max(height, at.height / Most);
    for (float y = 0; y < at.height; y += height)
        for (float x = 0; x < at.width; x += width) {
            const float w = std::min(width, at.width - x), h = std::min(height, at.height - y);
            b.Box({at.x + x, at.y + y, w, h}, uv.Part(0, 0, w / width, h / height), color);
        }
}

// Adds the part of a square that a clock's hand has passed, starting at the top.
void BuildRadial(MeshBuilder& b, const Rect& at, const PartUv& uv, Vec2 origin, float start, float sweep,
                 bool backwards, std::uint32_t color) {
    constexpr float Turn = 6.2831853f;
    const auto edge = [&](float angle) {  // where the hand crosses the edge of the square
        const Vec2 d(std::sin(angle), std::cos(angle));
        float t = 1e9f;
        for (int i = 0; i < 2; ++i)
            if (std::abs(d[i]) > 1e-6f) t = std::min(t, ((d[i] > 0 ? 1 : 0) - origin[i]) / d[i]);
        return origin + d * std::max(t, 0.0f);
    };
    std::vector<float> stops{start};
    for (int turn = -1; turn <= 1; ++turn)
        for (Vec2 corner : {Vec2(1, 1), Vec2(1, 0), Vec2(0, 0), Vec2(0, 1)}) {
            if (corner == origin) continue;
            const float angle = std::atan2(corner.x - origin.x, corner.y - origin.y) + float(turn) * Turn;
            if (angle > start + 1e-4f && angle < start + sweep - 1e-4f) stops.push_back(angle);
        }
    std::sort(stops.begin(), stops.end());
    stops.push_back(start + sweep);
    const auto corner = [&](Vec2 t) {
        if (backwards) t.x = 1 - t.x;
        b.Corner({at.x + at.width * t.x, at.y + at.height * t.y, 0}, uv.At(t), color);
    };
    for (std::size_t i = 0; i + 1 < stops.size(); ++i) {
        const Vec2 to = edge(stops[i + 1]);
        corner(origin), corner(edge(stops[i])), corner(to), corner(to);
    }
}

void BuildFilled(MeshBuilder& b, const Sprite& s, const Rect& at, const PartUv& uv, std::uint32_t color) {
    const float amount = std::clamp(s.fillAmount, 0.0f, 1.0f);
    if (amount <= 0) return;
    constexpr float Quarter = 1.5707963f;
    switch (s.fillDirection) {
        case Sprite::Fill::Horizontal: {
            const float x0 = s.invert ? 1 - amount : 0;
            b.Box({at.x + at.width * x0, at.y, at.width * amount, at.height}, uv.Part(x0, 0, x0 + amount, 1), color);
            break;
        }
        case Sprite::Fill::Vertical: {
            const float y0 = s.invert ? 1 - amount : 0;
            b.Box({at.x, at.y + at.height * y0, at.width, at.height * amount}, uv.Part(0, y0, 1, y0 + amount), color);
            break;
        }
        case Sprite::Fill::Radial90:
            BuildRadial(b, at, uv, {0, 0}, 0, Quarter * amount, s.invert, color);
            break;
        case Sprite::Fill::Radial180:
            BuildRadial(b, at, uv, {0.5f, 0}, -Quarter, 2 * Quarter * amount, s.invert, color);
            break;
        case Sprite::Fill::Radial360:
            BuildRadial(b, at, uv, {0.5f, 0.5f}, 0, 4 * Quarter * amount, s.invert, color);
            break;
    }
}
}  // namespace

void BuildBordered(MeshBuilder& b, const Rect& at, const SpritePart& part, const Color& tint) {
    BuildSliced(b, at, part, part, Pack(tint));
}

void BuildSprite(MeshBuilder& b, const Sprite& s, const Rect& place, const SpritePart& part, const Color& tint) {
    const std::uint32_t color = Pack(tint);
    const PartUv uv(part);
    // A mirrored sprite is built from the other side.
    Rect at = place;
    const bool flipX = s.flip == Sprite::Flip::Horizontally || s.flip == Sprite::Flip::Both;
    const bool flipY = s.flip == Sprite::Flip::Vertically || s.flip == Sprite::Flip::Both;
    PartUv shown = uv;
    SpritePart p = part;
    if (flipX) shown.from.x += shown.size.x, shown.size.x = -shown.size.x, std::swap(p.left, p.right);
    if (flipY) shown.from.y += shown.size.y, shown.size.y = -shown.size.y, std::swap(p.top, p.bottom);
    const bool bordered = p.left + p.right + p.top + p.bottom > 0;
    switch (s.type) {
        case Sprite::Type::Sliced:
            if (bordered) return BuildSliced(b, at, p, shown, color);
            break;
        case Sprite::Type::Tiled:
            return BuildTiled(b, at, p, shown, color);
        case Sprite::Type::Filled:
            return BuildFilled(b, s, at, shown, color);
        case Sprite::Type::Simple:
            break;
    }
    b.Box(at, shown.Part(0, 0, 1, 1), color);
}

// Thin outlines are shifted copies of the text, because that keeps small text sharp. Above this width, in pixels, the
// copies would show at the ends of strokes, so the glyph's outline is drawn instead.
constexpr float WidestCopied = 1.4f;

namespace {
struct LabelBuilder {
    MeshBuilder& b;
    const Label& label;
    GlyphAtlas& atlas;
    const PixelGrid& grid;
    const Color& tint;
    const TextLayout& text = label.Layout();
    const UICurveLabel* const curve = label.gameObject().GetComponent<UICurveLabel>();

    // One copy of the text. An effect has its own colour, and may be wider than the text by an outline.
    struct Pass {
        Vec2 shift = {};
        const Color* effect = nullptr;
        float outline = 0;
    };

    Vec2 Snap(Vec2 p) const {
        if (!grid.straight) return p;
        return (glm::round(p * grid.scale + grid.offset) - grid.offset) / grid.scale;
    }
    Color ColorOf(const Color& own, bool ignoreTint, const Pass& pass) const {
        const Color c = ignoreTint ? own.WithAlpha(own.a * tint.a) : own * tint;
        return pass.effect ? pass.effect->WithAlpha(pass.effect->a * c.a) : c;
    }
    // The colour gradient of a line, from bottom to top. Effects have none.
    std::uint32_t Shade(const Color& c, float height, float size, const Pass& pass) const {
        if (pass.effect || !label.gradient) return Pack(c);
        const float t = std::clamp(height / std::max(size, 1.0f) + 0.12f, 0.0f, 1.0f);
        return Pack(c * Lerp(label.gradientBottom, label.gradientTop, t));
    }

    void AddGlyph(const TextLayout::Glyph& g, int letter, const Pass& pass) {
        const int wanted = int(std::lround(g.size * grid.pixelsPerUnit)), pixels = std::clamp(wanted, 4, 160);
        const bool isExact = grid.straight && pixels == wanted;  // else its picture is stretched
        const float unit = isExact ? 1 / std::abs(grid.scale.y) : g.size / float(pixels);
        const int quarters = std::min(127, int(std::lround(4 * pass.outline / unit)));
        const auto& slot = atlas.Find(g.face, g.index, pixels, g.bold, quarters);
        if (!slot.width) return;
        b.Use(slot.texture, DrawMode::Glyph);
        const Vec2 pen = Snap(g.pen) + pass.shift;
        const float x0 = pen.x + float(slot.left) * unit, y1 = pen.y + float(slot.top) * unit;
        const float x1 = x0 + float(slot.width) * unit, y0 = y1 - float(slot.height) * unit;
        const float lean = g.italic ? 0.2f : 0, base = pen.y;
        const Color c = ColorOf(g.color, g.ignoreColor, pass);
        const std::uint32_t low = Shade(c, y0 - g.baseline, g.size, pass),
                            high = Shade(c, y1 - g.baseline, g.size, pass);
        std::array<Vec2, 4> corners{{{x0 + (y0 - base) * lean, y0},
                                     {x1 + (y0 - base) * lean, y0},
                                     {x1 + (y1 - base) * lean, y1},
                                     {x0 + (y1 - base) * lean, y1}}};
        if (curve) curve->Bend(corners, letter, int(text.glyphs.size()));
        const float left = slot.uv.x, right = left + slot.uv.width, top = slot.uv.y, bottom = top + slot.uv.height;
        b.Corner({corners[0], 0}, {left, bottom}, low);
        b.Corner({corners[1], 0}, {right, bottom}, low);
        b.Corner({corners[2], 0}, {right, top}, high);
        b.Corner({corners[3], 0}, {left, top}, high);
    }
    // A line under or through the text.
    void AddBar(const TextLayout::Bar& bar, const Pass& pass) {
        b.Use(atlas.AnyTexture(), DrawMode::Solid);
        const Color c = ColorOf(bar.color, bar.ignoreColor, pass);
        const Vec2 at = Snap({bar.rect.x, bar.rect.y}) + pass.shift;
        const float thick =
            grid.straight ? std::max(1.0f, std::round(bar.rect.height * grid.scale.y)) / grid.scale.y : bar.rect.height;
        const float outline = pass.outline;
        b.Box({at.x - outline, at.y - outline, bar.rect.width + 2 * outline, thick + 2 * outline}, {},
              Shade(c, at.y - bar.baseline, float(text.fontSize), pass));
    }
    void Add(const Pass& pass) {
        for (int letter = 0; auto& glyph : text.glyphs) AddGlyph(glyph, letter++, pass);
        for (auto& bar : text.bars) AddBar(bar, pass);
    }
};
}  // namespace

void BuildLabel(MeshBuilder& b, const Label& label, GlyphAtlas& atlas, const PixelGrid& grid, const Color& tint) {
    LabelBuilder text{b, label, atlas, grid, tint};
    const Color* const effect = &label.effectColor;
    const Vec2 d = label.effectDistance;
    if (label.effect == Label::Effect::Shadow) text.Add({{d.x, -d.y}, effect});
    const bool hasOutline = label.effect == Label::Effect::Outline || label.effect == Label::Effect::Outline8;
    const float outline = std::max(std::abs(d.x), std::abs(d.y));
    if (hasOutline && outline * grid.pixelsPerUnit > WidestCopied) {
        text.Add({{}, effect, outline});
    } else if (hasOutline) {
        for (Vec2 way : {Vec2(1, 1), Vec2(1, -1), Vec2(-1, 1), Vec2(-1, -1)}) text.Add({way * d, effect});
        if (label.effect == Label::Effect::Outline8)
            for (Vec2 way : {Vec2(1, 0), Vec2(-1, 0), Vec2(0, 1), Vec2(0, -1)}) text.Add({way * d, effect});
    }
    text.Add({});
}
}  // namespace engine
