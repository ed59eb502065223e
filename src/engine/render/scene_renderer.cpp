#include "scene_renderer.h"

#include <algorithm>

#include "engine/core/game_object.h"

namespace engine {
namespace {
std::vector<std::string>& Layers() {
    static std::vector<std::string> names{"Default"};
    return names;
}
}  // namespace

void SetSortingLayers(std::vector<std::string> names) {
    if (std::find(names.begin(), names.end(), "Default") == names.end()) names.insert(names.begin(), "Default");
    Layers() = std::move(names);
}

int SortingLayerOrder(std::string_view name) {
    const auto& names = Layers();
    auto found = std::find(names.begin(), names.end(), name);
    if (found == names.end()) found = std::find(names.begin(), names.end(), "Default");
    return int(found - names.begin());
}

Material& SceneRenderer::OwnMaterial() {
    Material* now = sharedMaterial.Get();
    if (!now || now != own_.get() || own_.use_count() > 1)
        SetMaterial(now ? now->Copy() : std::make_unique<Material>());
    return *sharedMaterial;
}

void SceneRenderer::SetMaterial(std::shared_ptr<Material> material) {
    own_ = std::move(material);
    sharedMaterial = own_.get();
}

void SceneRenderer::Fields(Binder& b) {
    b("sortingLayerName", sortingLayerName);
    b("sortingOrder", sortingOrder);
    b("sharedMaterial", sharedMaterial);
}

Vec2 SpriteRenderer::Size() const {
    if (const Atlas* a = atlas.Get())
        if (const auto* entry = a->Find(spriteName)) return Vec2(entry->rect.width, entry->rect.height) / pixelsPerUnit;
    const Texture* t = sprite.Get();
    return t ? Vec2(t->width, t->height) / pixelsPerUnit : Vec2(0);
}

void SpriteRenderer::Fields(Binder& b) {
    SceneRenderer::Fields(b);
    b("sprite", sprite);
    b("atlas", atlas);
    b("spriteName", spriteName);
    b("pixelsPerUnit", pixelsPerUnit);
    b("color", color);
    b("flipX", flipX);
    b("flipY", flipY);
}

void LineRenderer::Fields(Binder& b) {
    SceneRenderer::Fields(b);
    b("startWidth", startWidth);
    b("endWidth", endWidth);
    b("startColor", startColor);
    b("endColor", endColor);
    b("useWorldSpace", useWorldSpace);
    b("loop", loop);
}

void MeshRenderer::Fields(Binder& b) {
    SceneRenderer::Fields(b);
    b("mesh", mesh);
}

void DrawGroup::Fields(Binder& b) {
    b("sortingLayerName", sortingLayerName);
    b("sortingOrder", sortingOrder);
}

std::vector<std::vector<SceneRenderer*>> DetailLevels::Levels() const {
    if (levels.empty()) return {gameObject().GetComponentsInChildren<SceneRenderer>(true)};
    std::vector<std::vector<SceneRenderer*>> all;
    for (auto& level : levels) {
        auto& out = all.emplace_back();
        for (auto& r : level)
            if (r) out.push_back(r.Get());
    }
    return all;
}

void Light::Fields(Binder& b) {
    b("type", type, {"Directional", "Point", "Spot"});
    b("color", color);
    b("intensity", intensity);
    b("range", range);
}
}  // namespace engine
