// What scenes show outside panels: single sprites, lines, surfaces of models. Order among them: sorting layer, sorting
// order, then the distance from the camera.
#pragma once
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/component.h"
#include "material.h"

namespace engine {
// Sorting layers from the back to the front; an unknown name counts as "Default".
void SetSortingLayers(std::vector<std::string> names);
int SortingLayerOrder(std::string_view name);

class SceneRenderer : public Component {
public:
    std::string sortingLayerName = "Default";
    int sortingOrder = 0;

    // The first material. Changing sharedMaterial's values changes everything that uses it; OwnMaterial() makes a
    // copy for this renderer first.
    Ref<Material> sharedMaterial;
    std::vector<Ref<Material>> moreMaterials;
    Material& OwnMaterial();
    void SetMaterial(std::shared_ptr<Material>);  // takes part in owning it
    void Fields(Binder&) override;

private:
    std::shared_ptr<Material> own_;
};

class SpriteRenderer : public SceneRenderer {
public:
    Ref<Texture> sprite;
    Ref<Atlas> atlas;  // with spriteName: a part of it instead
    std::string spriteName;
    float pixelsPerUnit = 100;
    Color color;
    bool flipX = false, flipY = false;
    Vec2 Size() const;  // in its own space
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
    };  // the picture's bottom left is 0, 0
    std::vector<Vertex> vertices;
    std::vector<std::uint32_t> triangles;  // three vertices each, drawn in their order
    struct Part {
        std::size_t material, end;
    };                        // triangles up to there use it: 0 is the first material
    std::vector<Part> parts;  // none: all of it the first
};

class MeshRenderer : public SceneRenderer {
public:
    Ref<MeshAsset> mesh;
    void Fields(Binder&) override;
};

// What lies below is one thing among the others, such as a card with its numbers: drawn together, surfaces first, by
// the cameras that see this object's own layer. Widgets that face away from the camera are not seen.
class DrawGroup : public Component {
public:
    std::string sortingLayerName = "Default";
    int sortingOrder = 0;  // among surfaces and other groups; then the distance from the camera
    void Fields(Binder&) override;
};

// Which renderers stand for an object at each distance, the nearest first. Without data: all of its own.
class DetailLevels : public Component {
public:
    std::vector<std::vector<Ref<SceneRenderer>>> levels;
    std::vector<std::vector<SceneRenderer*>> Levels() const;
};

class Light : public Component {
public:
    enum class Type { Directional, Point, Spot };
    Type type = Type::Directional;
    Color color;
    float intensity = 1, range = 10;
    void Fields(Binder&) override;
};
}  // namespace engine
