// Finds the materials and models of an effect by the names of its parts.
#include <algorithm>

#include "effect_battle.h"
#include "effect_mgr.h"
#include "engine/render/particles.h"
#include "framework/assets/resources_manager.h"
#include "game/game_assets.h"

namespace quivel {
using engine::GameObject, engine::SceneRenderer, engine::Ref;
using Names = std::vector<std::string>;
using Objects = std::vector<Ref<GameObject>>;

// The marker may stand anywhere in the name, not just at its start, so "&ef_tail" counts as well.
static bool IsMaterialNamed(const std::string& name) {
    return name.find("ef_") != name.npos || name.find("sp_") != name.npos || name.find("img_") != name.npos;
}
// Copies carry "(Clone)" in their names, a copy of a copy more than once. The loop removes each
// one, so "ef_a(Clone)(Clone)" gives "ef_a".
static std::string AssetNameOf(const GameObject& object) {
    static constexpr std::string_view copied = "(Clone)";
    std::string name = object.name;
    for (std::size_t at; (at = name.find(copied)) != name.npos;) name.erase(at, copied.size());
    return name;
}
// The last argument is false for the group to load; Attach passes true for the asset to look up.
static std::string MaterialGroup(std::string_view name) {
    return GetAssetTypePath(name, AssetLoadPathType::Effect2DMaterials, false);
}

// "a&b": a is the material, b the material for trails.
template <class F>
static void EachMaterial(const std::string& assetName, F f) {
    auto const split = assetName.find('&');
    if (split == assetName.npos) return f(assetName, false);
    // The trail ends at a second "&": "a&b&c" has them at 1 and 3, so the length is 3 - 1 - 1 = 1
    // and the trail is "b". Without a second one the length is huge, and substr stops at the end
    // of the name.
    auto const trail = assetName.substr(split + 1, assetName.find('&', split + 1) - split - 1);
    // "&b" sets just the trail, and "a&" just the material.
    if (split > 0) f(assetName.substr(0, split), false);
    if (!trail.empty()) f(trail, true);
}
static std::vector<SceneRenderer*> RenderersOf(const GameObject& object) {
    auto all = object.GetComponentsInChildren<SceneRenderer>(true);
    std::erase_if(all, [](auto* renderer) { return !IsMaterialNamed(renderer->gameObject().name); });
    return all;
}

// Collects the asset groups that the parts of an object ask for by name. Material groups are
// listed once, however many renderers share them.
struct Needs {
    Names materials, models;
    void Add(const GameObject& object) {
        for (auto* animation : object.GetComponentsInChildren<engine::Animation>(true))
            if (animation->gameObject().name.find("md_") != std::string::npos)
                models.push_back(
                    GetAssetTypePath(AssetNameOf(animation->gameObject()), AssetLoadPathType::Effect3D, false));
        for (auto* renderer : RenderersOf(object))
            EachMaterial(AssetNameOf(renderer->gameObject()), [this](const std::string& name, bool) {
                auto group = MaterialGroup(name);
                if (std::ranges::find(materials, group) == materials.end()) materials.push_back(std::move(group));
            });
    }
};

// Runs after the material groups are loaded, because it just looks the materials up. A trail name
// on a renderer that isn't a particle system has no effect.
static void Attach(const GameObject& object) {
    for (auto* renderer : RenderersOf(object))
        EachMaterial(AssetNameOf(renderer->gameObject()), [&](const std::string& name, bool isTrail) {
            auto* material =
                GameAssets::Find<engine::Material>(GetAssetTypePath(name, AssetLoadPathType::Effect2DMaterials, true));
            if (!material) return;  // keeps the material that it has
            auto* particles = dynamic_cast<engine::ParticleSystem*>(renderer);
            if (!isTrail)
                renderer->sharedMaterial = material;
            else if (particles)
                particles->trailMaterial = material;
        });
}
static void HideUnlessField(GameObject& object, bool isBattle, bool isField) {
    if (!(isBattle && isField)) object.SetActive(false);
}

// isAttached = false loads the assets without setting them; isList also hides objects that have no
// renderer.
struct SetupOptions {
    bool isBattle = false, isField = false, isAttached = true, isList = false;
};
// Works in stages: note what is needed and hide the objects, load the material groups, set the
// materials, then load the models and run the callback. The list of material groups is returned
// without waiting for the models.
static EffectMgr::Names SetUp(Objects objects, SetupOptions options, EffectMgr::Callback callback,
                              std::function<void()> onAttached) {
    Needs needs;
    for (auto const& object : objects) {
        if (!object) continue;
        needs.Add(*object);
        if (options.isList || object->GetComponentInChildren<SceneRenderer>(true))
            HideUnlessField(*object, options.isBattle, options.isField && options.isAttached);
    }
    auto const materials = std::make_shared<Names>(std::move(needs.materials));
    // Mutable because it moves models and callback out, so it is good for one run. The objects are
    // held as Ref and checked again below, since they may be destroyed while the groups load.
    auto const finish = [=, models = std::move(needs.models), objects = std::move(objects)]() mutable {
        auto* resources = Toolbox::ResourcesManager.Get();
        if (options.isBattle && resources) {
            auto& ofBattle = resources->BattleListAssetPathList;
            ofBattle.insert(ofBattle.end(), materials->begin(), materials->end());
        }
        if (options.isAttached) {
            for (auto const& object : objects)
                if (object) Attach(*object);
            // LoadUIParticleShader passes an empty function for this, so the call must stay within
            // isAttached.
            onAttached();
        }
        GameAssets::LoadGroup(std::move(models), std::move(callback), true);
    };
    GameAssets::LoadGroup(*materials, finish, options.isList);
    return materials;
}

// Effects are hidden until their materials are set, except those of stages. The callback must activate them.
EffectMgr::Names EffectMgr::SetUIParticleShader(Object* effectObj, Callback callback, bool isBattle, bool isField) {
    // Without an object the list is empty and the callback doesn't run.
    if (!effectObj) return std::make_shared<std::vector<std::string>>();
    return SetUp({effectObj}, {isBattle, isField}, std::move(callback), [this, alive = std::weak_ptr(alive_)] {
        if (alive.lock()) IsPreInEffectReady = true;
    });
}
EffectMgr::Names EffectMgr::SetUIParticleShader(std::vector<Ref<Object>> effectObjList, Callback callback,
                                                bool isBattle, bool isField) {
    return SetUp(std::move(effectObjList), {isBattle, isField, true, true}, std::move(callback),
                 [this, alive = std::weak_ptr(alive_)] {
                     if (alive.lock()) IsPreInEffectReady = true;
                 });
}
EffectMgr::Names EffectMgr::LoadUIParticleShader(Object* effectObj, Callback callback, bool isBattle) {
    if (!effectObj) return std::make_shared<std::vector<std::string>>();
    return SetUp({effectObj}, {isBattle, false, false}, std::move(callback), {});
}
// Does at once what SetUIParticleShader does after loading, so a material that can't be found yet
// isn't set later.
EffectMgr::Names EffectMgr::SetOnlyUIParticleShader(Object* effectObj, bool isBattle, bool isField) {
    Needs needs;
    if (effectObj) {
        needs.Add(*effectObj);
        HideUnlessField(*effectObj, isBattle, isField);
        Attach(*effectObj);
        IsPreInEffectReady = true;
    }
    return std::make_shared<std::vector<std::string>>(std::move(needs.materials));
}
void EffectMgr::SetParticleShader(Object& effectObj) { effectObj.SetActive(false); }
void EffectMgr::ChangeMaskShader(const Object& effectObj, int stencil) {
    for (auto* renderer : effectObj.GetComponentsInChildren<SceneRenderer>(true)) {
        if (renderer->gameObject().name.find("ef_") == std::string::npos || !renderer->sharedMaterial) continue;
        // Attach can give several renderers the same material, so the change goes to the
        // renderer's own one.
        auto& material = renderer->OwnMaterial();
        // A shader at "a/b" is replaced by the one at "a/b(Mask)".
        if (material.shader) material.shader = engine::Shader::Find(material.shader->path + "(Mask)");
        material.SetInt("_StencilMask", stencil);
    }
}
}  // namespace quivel
