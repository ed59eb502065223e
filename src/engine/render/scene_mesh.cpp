#include "scene_mesh.h"

#include <algorithm>
#include <cmath>

#include "camera.h"
#include "engine/core/game_object.h"
#include "graphics.h"
#include "particles.h"
#include "scene_renderer.h"

namespace engine {
namespace {
struct Surface {
    unsigned texture;
    DrawMode mode;
    Color color;
};

// Materials with a value of this name also get the shared tint, so that a scene can be darkened as a whole. The value says
// how much of the tint they take: white takes all of it.
constexpr std::string_view SHARED_TINT = "_ColorBG";

Color TintOf(const Material& m) {
    if (!m.colors.contains(SHARED_TINT)) return m.MainColor();
    const auto& shared = RenderSettings::Get().globalColors;
    const auto found = shared.find(SHARED_TINT);
    if (found == shared.end()) return m.MainColor();
    const Color part = m.GetColor(SHARED_TINT), tint = found->second;
    return m.MainColor() *
           Color{1 + part.r * (tint.r - 1), 1 + part.g * (tint.g - 1), 1 + part.b * (tint.b - 1), tint.a};
}

Surface SurfaceOf(const Material* m, graphics::Textures& textures) {
    if (!m) return {0, DrawMode::Plain, {}};
    Texture* t = m->MainTexture();
    return {t ? textures.Use(*t) : 0, m->shader ? m->shader->mode : DrawMode::Plain, TintOf(*m)};
}

// Fog. Distant objects are drawn a second time, as plain shapes in the fog's colour. It needs a camera with
// perspective.
class Fog {
public:
    Fog(const SceneRenderer& r, const Camera& camera, DrawMode mode) {
        const auto& s = RenderSettings::Get();
        if (!s.fog || camera.orthographic || mode == DrawMode::Additive || s.fogColor.a <= 0) return;
        const float away = (camera.ViewMatrix() * Vec4(r.gameObject().Position(), 1)).z;
        const float depth = s.fogEndDistance - s.fogStartDistance;
        const float part = depth > 0 ? (away - s.fogStartDistance) / depth : float(away > s.fogEndDistance);
        color_ = s.fogColor.WithAlpha(s.fogColor.a * std::clamp(part, 0.0f, 1.0f));
    }
    void Over(Mesh& mesh, float alpha = 1) const {
        if (color_.a * alpha < 0.004f) return;
        const std::uint32_t color = Pack(color_.WithAlpha(color_.a * alpha));
        const std::vector<Mesh::Run> runs = mesh.runs;
        std::uint32_t from = 0;
        for (auto& run : runs) {
            const DrawMode mode = run.mode == DrawMode::Solid ? DrawMode::Solid : DrawMode::Mask;
            for (std::uint32_t i = from; i < run.end; ++i) {
                Vertex v = mesh.vertices[i];
                v.color = color;
                v.mode = mode;
                mesh.vertices.push_back(v);
            }
            mesh.runs.push_back({run.texture, mode, std::uint32_t(mesh.vertices.size())});
            from = run.end;
        }
    }

private:
    Color color_{0, 0, 0, 0};
};

void AddSprite(Mesh& mesh, const SpriteRenderer& s, const Camera& camera, graphics::Textures& textures) {
    Surface surface = SurfaceOf(s.sharedMaterial.Get(), textures);
    const Vec2 size = s.Size();
    Texture* texture = s.sprite.Get();
    Rect uv{0, 1, 1, -1};
    if (const Atlas* a = s.atlas.Get())
        if (const auto* entry = a->Find(s.spriteName); entry && a->texture) {
            texture = a->texture.Get();
            const float w = float(texture->width), h = float(texture->height);
            uv = {entry->rect.x / w, (entry->rect.y + entry->rect.height) / h, entry->rect.width / w,
                  -entry->rect.height / h};
        }
    if (!texture || size.x <= 0) return;
    if (s.flipX) uv.x += uv.width, uv.width = -uv.width;
    if (s.flipY) uv.y += uv.height, uv.height = -uv.height;
    MeshBuilder b(mesh, s.gameObject().LocalToWorld(), Clip());
    b.Use(textures.Use(*texture), surface.mode);
    const Color color = s.color * surface.color;
    b.Box({-size.x / 2, -size.y / 2, size.x, size.y}, uv, Pack(color));
    Fog(s, camera, surface.mode).Over(mesh, color.a);
}

void AddLine(Mesh& mesh, const LineRenderer& l, const Camera& camera, graphics::Textures& textures) {
    std::vector<Vec3> points = l.positions;
    if (points.size() < 2) return;
    if (l.loop) points.push_back(points.front());
    if (!l.useWorldSpace)
        for (auto& p : points) p = l.gameObject().LocalToWorld() * Vec4(p, 1);
    const Surface surface = SurfaceOf(l.sharedMaterial.Get(), textures);
    MeshBuilder b(mesh, Mat4(1), Clip());
    b.Use(surface.texture, surface.texture ? surface.mode : DrawMode::Solid);
    const Vec3 forward = camera.gameObject().Rotation() * Vec3(0, 0, 1);
    const auto end = [&](std::size_t i) {  // both edges of the line at this point, at right angles to its direction
        const Vec3 way = points[std::min(i + 1, points.size() - 1)] - points[i ? i - 1 : 0];
        const Vec3 across = glm::cross(way, forward);
        const float t = float(i) / float(points.size() - 1), length = glm::length(across);
        const float width = l.startWidth + (l.endWidth - l.startWidth) * t;
        return length > 1e-6f ? across * (width / 2 / length) : Vec3(0);
    };
    for (std::size_t i = 0; i + 1 < points.size(); ++i) {
        const Vec3 a = end(i), c = end(i + 1);
        const float t0 = float(i) / float(points.size() - 1), t1 = float(i + 1) / float(points.size() - 1);
        const std::uint32_t from = Pack(Lerp(l.startColor, l.endColor, t0) * surface.color);
        const std::uint32_t to = Pack(Lerp(l.startColor, l.endColor, t1) * surface.color);
        b.Corner(points[i] + a, {t0, 1}, from);
        b.Corner(points[i + 1] + c, {t1, 1}, to);
        b.Corner(points[i + 1] - c, {t1, 0}, to);
        b.Corner(points[i] - a, {t0, 0}, from);
    }
}

void AddParticles(Mesh& mesh, const ParticleSystem& s, const Camera& camera, graphics::Textures& textures) {
    if (s.particles.empty()) return;
    Surface surface = SurfaceOf(s.sharedMaterial.Get(), textures);
    if (Texture* own = s.texture.Get()) surface.texture = textures.Use(*own);
    if (!surface.texture) {
        surface.texture = textures.Dot();
        if (!s.sharedMaterial) surface.mode = DrawMode::Additive;
    }
    const Mat4 place = s.worldSpace ? Mat4(1) : s.gameObject().LocalToWorld();
    const float scale = glm::length(Vec3(s.gameObject().LocalToWorld()[0]));
    const Quat facing = camera.gameObject().Rotation();
    const Vec3 right = facing * Vec3(1, 0, 0), up = facing * Vec3(0, 1, 0);
    MeshBuilder b(mesh, Mat4(1), Clip());
    b.Use(surface.texture, surface.mode);
    const float frame = 1 / float(std::max(s.frames, 1)), from = frame * float(s.startFrame), to = from + frame;
    for (auto& p : s.particles) {
        const float age = 1 - std::clamp(p.remainingLifetime / std::max(p.startLifetime, 1e-6f), 0.0f, 1.0f);
        const float grown = s.growsAtOnce ? 1 - (1 - age) * (1 - age) * (1 - age) : age;
        const float half = p.startSize * scale * (1 + (s.endSize - 1) * grown) / 2, turn = glm::radians(p.rotation);
        Color color = p.startColor * surface.color;
        color.a *= 1 + (s.endAlpha - 1) * age;
        if (age < s.fadeIn) color.a *= age / s.fadeIn;
        const Vec3 at = place * Vec4(p.position, 1);
        const Vec3 x = (right * std::cos(turn) + up * std::sin(turn)) * half,
                   y = (up * std::cos(turn) - right * std::sin(turn)) * half;
        const std::uint32_t packed = Pack(color);
        b.Corner(at - x - y, {from, 1}, packed);
        b.Corner(at + x - y, {to, 1}, packed);
        b.Corner(at + x + y, {to, 0}, packed);
        b.Corner(at - x + y, {from, 0}, packed);
    }
}

// Hides the back of surfaces whose material asks for it.
class Sides {
public:
    Sides(const Mat4& toWorld, const Camera& camera) : m_(camera.ProjectionMatrix() * camera.ViewMatrix() * toWorld) {}
    bool IsFront(const MeshAsset::Vertex& a, const MeshAsset::Vertex& b, const MeshAsset::Vertex& c) const {
        const auto corner = [&](const MeshAsset::Vertex& v) {
            const Vec4 p = m_ * Vec4(v.position, 1);
            return Vec3(p.x, p.y, p.w);
        };
        const Vec2 u = b.uv - a.uv, v = c.uv - a.uv;
        return glm::dot(corner(a), glm::cross(corner(b), corner(c))) * (u.x * v.y - u.y * v.x) >= 0;
    }

private:
    Mat4 m_;
};

void AddSurface(Mesh& mesh, const MeshRenderer& m, const Camera& camera, graphics::Textures& textures) {
    const MeshAsset* shape = m.mesh.Get();
    if (!shape || shape->triangles.empty()) return;
    const Sides sides(m.gameObject().LocalToWorld(), camera);
    MeshBuilder b(mesh, m.gameObject().LocalToWorld(), Clip());
    const auto add = [&](const Material* material, std::size_t from, std::size_t end) {
        const Surface surface = SurfaceOf(material, textures);
        const bool isOneSided = material && material->GetInt("_CullMode") == 2;
        b.Use(surface.texture, surface.texture ? surface.mode : DrawMode::Solid);
        const std::uint32_t color = Pack(surface.color);
        Material::Placing placing;
        if (material)
            if (const auto own = material->placings.find("_MainTex"); own != material->placings.end())
                placing = own->second;
        if (surface.texture && (placing.scale != Vec2(1) || placing.offset != Vec2(0)))
            textures.Repeat(surface.texture);
        for (std::size_t i = from; i + 2 < std::min(end, shape->triangles.size()); i += 3) {
            const auto corner = [&](std::size_t k) -> auto& { return shape->vertices.at(shape->triangles[i + k]); };
            if (isOneSided && !sides.IsFront(corner(0), corner(1), corner(2))) continue;
            for (std::size_t k : {0, 1, 2, 2}) {  // a rectangle whose last two corners are at the same place
                const Vec2 uv = corner(k).uv * placing.scale + placing.offset;
                b.Corner(corner(k).position, {uv.x, 1 - uv.y}, color);
            }
        }
    };
    const auto finish = [&] {
        const Material* first = m.sharedMaterial.Get();
        Fog(m, camera, first && first->shader ? first->shader->mode : DrawMode::Plain).Over(mesh);
    };
    if (shape->parts.empty()) {
        add(m.sharedMaterial.Get(), 0, shape->triangles.size());
        return finish();
    }
    std::size_t from = 0;
    for (auto& part : shape->parts) {
        if (part.material == 0)
            add(m.sharedMaterial.Get(), from, part.end);
        else if (part.material <= m.moreMaterials.size())  // a part without its material isn't drawn
            add(m.moreMaterials[part.material - 1].Get(), from, part.end);
        from = part.end;
    }
    finish();
}
}  // namespace

void BuildScene(Mesh& mesh, SceneRenderer& r, const Camera& camera, graphics::Textures& textures) {
    if (auto* particles = dynamic_cast<ParticleSystem*>(&r))
        AddParticles(mesh, *particles, camera, textures);
    else if (auto* sprite = dynamic_cast<SpriteRenderer*>(&r))
        AddSprite(mesh, *sprite, camera, textures);
    else if (auto* line = dynamic_cast<LineRenderer*>(&r))
        AddLine(mesh, *line, camera, textures);
    else if (auto* surface = dynamic_cast<MeshRenderer*>(&r))
        AddSurface(mesh, *surface, camera, textures);
}
}  // namespace engine
