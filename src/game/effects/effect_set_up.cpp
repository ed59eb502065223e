/*
 * Prepares 2D effects for display, both those placed in a layout and those a screen asks for by
 * name. A component in a layout has the effect manager load its shaders on Start, keeps the
 * returned lists of groups and removes those groups when it is destroyed. For names, the path is
 * to load the layouts, create the objects and then load their shaders, and both loading steps wait
 * frame by frame for a flag. Nothing loaded by name is released here, so the callbacks hand the
 * group names to the caller.
 */
#include "effect_set_up.h"

#include "effect_mgr.h"
#include "engine/assets/asset.h"
#include "engine/core/log.h"
#include "engine/render/animator.h"
#include "engine/render/particles.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"

namespace quivel {
using engine::GameObject, engine::Ref;

void EffectSetUp::Start() {
    auto* game = GameMgr::GetIns();
    if (!game || !game->IsReady()) return;
    gameObject().SetActive(true);
    // Loading can end after this component is gone, so the callback holds a Ref and checks it
    // instead of using this directly.
    auto const finish = [self = Ref(this)] {
        if (self) self->isFinished = true;
    };
    _loadAssetList.push_back(game->GetEffectMgr().SetUIParticleShader(&gameObject(), finish, isBattle, isField));
}
void EffectSetUp::OnDestroy() {
    for (auto const& groups : _loadAssetList) GameAssets::RemoveGroup(*groups);
}
void EffectSetUp::Fields(engine::Binder& b) {
    b("isBattle", isBattle);
    b("isField", isField);
}

// Switches to the shader variant whose path ends in "(BG)", so "X" becomes "X(BG)". The suffix
// check keeps it from being added twice when renderers share a material or this runs again.
void EffectField::ChangeShader() const {
    for (auto* renderer : gameObject().GetComponentsInChildren<engine::SceneRenderer>())
        if (auto* material = renderer->sharedMaterial.Get(); material && material->shader)
            if (auto const& name = material->shader->path; !name.ends_with("(BG)"))
                material->shader = engine::Shader::Find(name + "(BG)");
}

void SerializeEffectMesh::Fields(engine::Binder& b) { b("SerializeMeshs", SerializeMeshs, 0); }
void SerializeEffectObject::Fields(engine::Binder& b) {
    b("SerializeAnims", SerializeAnims, 0);
    b("SerializeRenderer", SerializeRenderer, 0);
}

// ---- effects by name
engine::Routine Effects2d::Load2dEffectsCoroutine(Names effectNames, std::function<void(const Names&)> finishCallback) {
    // The names are replaced by their paths in this copy, so the callback receives paths that can
    // be released as groups, not the names passed in.
    for (auto& name : effectNames) name = GetAssetTypePath(name, AssetLoadPathType::Effect2D, false);
    // The flag is shared with the callback, which therefore never writes to a coroutine frame that
    // no longer exists.
    auto const isLoaded = std::make_shared<bool>(false);
    GameAssets::LoadGroup(
        effectNames, [isLoaded] { *isLoaded = true; }, true);
    while (!*isLoaded) co_await engine::NextFrame();
    if (finishCallback) finishCallback(effectNames);
}
Effects2d::Objects Effects2d::Instantiate2dEffects(const Names& effectNames) {
    Objects all;
    for (auto const& name : effectNames) {
        auto const path = GetAssetTypePath(name, AssetLoadPathType::Effect2D, true);
        // The entry is added before the lookup, so a missing effect leaves a null and later
        // effects keep the index of their name.
        auto& effect = all.emplace_back();
        if (GameAssets::Find<engine::LayoutAsset>(path))
            effect = engine::MakeEffect(path);
        else
            engine::LogWarning("the effect " + name + " is not there");
    }
    return all;
}
engine::Routine Effects2d::LoadEffectShadersCoroutine(Objects effects,
                                                      std::function<void(const Names&)> finishCallback) {
    auto const isReady = std::make_shared<bool>(false);
    auto const groups =
        GameMgr::GetIns()->GetEffectMgr().SetUIParticleShader(std::move(effects), [isReady] { *isReady = true; });
    while (!*isReady) co_await engine::NextFrame();
    // The list is read only after the wait, when the manager has reported that it is done.
    if (finishCallback) finishCallback(*groups);
}
engine::Routine Effects2d::LoadAndInstantiate2dEffectsCoroutine(
    Names effectNames, std::function<void(const Objects&, const Names&)> finishCallback) {
    Names all;
    // Collects the groups of both loading steps, layouts first and shaders second. Capturing all
    // by reference works because both steps are awaited while this frame is alive.
    std::function<void(const Names&)> const keep = [&all](const Names& more) {
        all.insert(all.end(), more.begin(), more.end());
    };
    co_await Load2dEffectsCoroutine(effectNames, keep);
    Objects const effects = Instantiate2dEffects(effectNames);
    co_await LoadEffectShadersCoroutine(effects, keep);
    if (finishCallback) finishCallback(effects, all);
}
engine::Routine Effects2d::LoadAndInstantiate2dEffectCoroutine(
    std::string effectName, std::function<void(GameObject*, const Names&)> finishCallback) {
    std::function<void(const Objects&, const Names&)> const one = [&](const Objects& effects, const Names& groups) {
        // One name gives one entry, so the callback gets the object, or null if its layout is
        // missing.
        if (finishCallback) finishCallback(effects.empty() ? nullptr : effects[0].Get(), groups);
    };
    Names const names{effectName};
    co_await LoadAndInstantiate2dEffectsCoroutine(names, one);
}
}  // namespace quivel
