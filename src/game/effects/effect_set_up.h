// Effects that stand by themselves: those that layouts hold, and those that screens load by name.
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
// On an effect in a layout: it gets its materials when it appears, and gives them back when it goes.
class EffectSetUp : public engine::Component {
public:
    void Start() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;
    bool isBattle = false, isField = false;
    bool isFinished = false;  // it can be seen

private:
    std::vector<std::shared_ptr<std::vector<std::string>>> _loadAssetList;
};

class EffectField : public engine::Component {  // on parts of a stage: they are drawn like its background
public:
    void Start() override { ChangeShader(); }
    void ChangeShader() const;
};

// What effects carry along for whoever wants to know their parts.
struct SerializeEffectMesh : engine::Component {
    void Fields(engine::Binder&) override;
    std::vector<engine::Ref<engine::MeshAsset>> SerializeMeshs;
};
struct SerializeEffectObject : engine::Component {
    void Fields(engine::Binder&) override;
    std::vector<engine::Ref<engine::Animation>> SerializeAnims;
    std::vector<engine::Ref<engine::SceneRenderer>> SerializeRenderer;
    std::vector<std::string> SerializeAnimStr, SerializeRendererStr;  // their names
};
struct SerializableTable : engine::Component {
    std::map<std::string, engine::Ref<engine::Material>, std::less<>> EffectDict;
};

// Each of them always comes to its end. An object stands for each name, in the same order: none for what is missing.
struct Effects2d {
    using Names = std::vector<std::string>;  // of effects, or of the groups that the caller releases with its screen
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
