// Objects of scenes outside panels: sprites, lines and surfaces of models. They are ordered by sorting layer, sorting
// order and distance from the camera.
#pragma once
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/component.h"
#include "material.h"

namespace engine {
// Sorting layers from back to front. An unknown name counts as "Default".
void SetSortingLayers(std::vector<std::string> names);
int SortingLayerOrder(std::string_view name);

class SceneRenderer : public Component {
public:
    std::string sortingLayerName = "Default";
    int sortingOrder = 0;

    // The first material. Changes to sharedMaterial affect everything that uses it. OwnMaterial() first makes a copy
    // for this renderer.
    Ref<Material> sharedMaterial;
    std::vector<Ref<Material>> moreMaterials;
    Material& OwnMaterial();
    void SetMaterial(std::shared_ptr<Material>);  // keeps the material alive
    void Fields(Binder&) override;

private:
    std::shared_ptr<Material> own_;
};

class SpriteRenderer : public SceneRenderer {
public:
    Ref<Texture> sprite;
    Ref<Atlas> atlas;  // with spriteName: shows this part of the atlas instead
    std::string spriteName;
    float pixelsPerUnit = 100;
    Color color;
    bool flipX = false, flipY = false;
    Vec2 Size() const;  // in its own coordinates
    void Fields(Binder&) override;
};

class LineRenderer : public SceneRenderer {
public:
    std::vector<Vec3> positions;
    float startWidth = 1, endWidth = 1;
    Color startColor, endColor;
    bool useWorldSpace = true, loop = false;
    void Fields(Binder&) override;
};

// The surface of a model.
struct MeshAsset : Asset {
    using Asset::Asset;
    struct Vertex {
        Vec3 position;
        Vec2 uv;
    };  // uv: 0, 0 is the picture's bottom left
    std::vector<Vertex> vertices;
    std::vector<std::uint32_t> triangles;  // indexes, three for each triangle, in drawing order
    struct Part {
        std::size_t material, end;
    };                        // triangles before `end` use this material; 0 is the first one
    std::vector<Part> parts;  // empty: everything uses the first material
};

class MeshRenderer : public SceneRenderer {
public:
    Ref<MeshAsset> mesh;
    void Fields(Binder&) override;
};

// Everything below this object is drawn together, such as a card with its numbers: surfaces first, by the cameras that
// see this object's layer. Widgets aren't visible from behind.
class DrawGroup : public Component {
public:
    std::string sortingLayerName = "Default";
    int sortingOrder = 0;  // among surfaces and other groups; if equal, the distance from the camera decides
    void Fields(Binder&) override;
};

// The renderers of an object for each distance, nearest first. Without data, all of its renderers. Drawing ignores
// this, and shows every renderer at every distance.
class DetailLevels : public Component {
public:
    std::vector<std::vector<Ref<SceneRenderer>>> levels;
    std::vector<std::vector<SceneRenderer*>> Levels() const;
};

// Only stored for layouts. Drawing doesn't calculate light.
class Light : public Component {
public:
    enum class Type { Directional, Point, Spot };
    Type type = Type::Directional;
    Color color;
    float intensity = 1, range = 10;
    void Fields(Binder&) override;
};
}  // namespace engine
