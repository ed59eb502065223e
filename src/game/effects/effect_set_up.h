// Independent effects: those in layouts, and those that screens load by name.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/core/game_object.h"

namespace engine {
class Animation;
class Material;
class SceneRenderer;
struct MeshAsset;
}  // namespace engine

namespace quivel {
// For an effect in a layout. Loads its materials when it appears and releases them when it is destroyed.
class EffectSetUp : public engine::Component {
public:
    void Start() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;
    bool isBattle = false, isField = false;
    bool isFinished = false;  // it is visible

private:
    std::vector<std::shared_ptr<std::vector<std::string>>> _loadAssetList;
};

class EffectField : public engine::Component {  // for parts of a stage, which are drawn like its background
public:
    void Start() override { ChangeShader(); }
    void ChangeShader() const;
};

// Lists of an effect's parts, for other code.
struct SerializeEffectMesh : engine::Component {
    void Fields(engine::Binder&) override;
    std::vector<engine::Ref<engine::MeshAsset>> SerializeMeshs;
};
struct SerializeEffectObject : engine::Component {
    void Fields(engine::Binder&) override;
    std::vector<engine::Ref<engine::Animation>> SerializeAnims;
    std::vector<engine::Ref<engine::SceneRenderer>> SerializeRenderer;
    std::vector<std::string> SerializeAnimStr, SerializeRendererStr;  // names of the parts
};
struct SerializableTable : engine::Component {
    std::map<std::string, engine::Ref<engine::Material>, std::less<>> EffectDict;
};

// These always finish. The result has an object for each name, in the same order, or null if it is missing.
struct Effects2d {
    // of effects, or of the asset groups that the caller releases with its screen
    using Names = std::vector<std::string>;
    using Objects = std::vector<engine::Ref<engine::GameObject>>;  // inactive
    static engine::Routine Load2dEffectsCoroutine(Names effectNames, std::function<void(const Names&)> finishCallback);
    static Objects Instantiate2dEffects(const Names& effectNames);
    static engine::Routine LoadEffectShadersCoroutine(Objects effects,
                                                      std::function<void(const Names&)> finishCallback);
    static engine::Routine LoadAndInstantiate2dEffectsCoroutine(
        Names effectNames, std::function<void(const Objects&, const Names&)> finishCallback);
    static engine::Routine LoadAndInstantiate2dEffectCoroutine(
        std::string effectName, std::function<void(engine::GameObject*, const Names&)> finishCallback);
};
}  // namespace quivel
