/*
 * Keeps one entry for each loaded path: an original object under a hidden holder, an asset, or
 * neither if nothing was found. Load fills the map and the getters only read it, so a path has to
 * be loaded before it is asked for. Copies from CloneObjectToParent are also listed until
 * DisposeAllClonedObject destroys them; copies from CreateIns are not.
 */
#include "prefab_mgr.h"

#include <algorithm>
#include <stdexcept>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"

namespace quivel {
bool IsTemplate(std::string_view path) {
    auto const templates = engine::AllTemplates();
    return std::ranges::any_of(templates, [&](auto& row) { return row.path == path; }) ||
           engine::LoadResource<engine::LayoutAsset>(path);
}

void TakeLayer(engine::GameObject& object, int layer) {
    // An object with a layer of its own keeps it, but its children are still visited. With layer
    // 5, a parent on 0 gets 5, its child on 8 stays, and a grandchild on 0 gets 5.
    if (object.layer == 0) object.layer = layer;
    for (auto* child : object.Children()) TakeLayer(*child, layer);
}

engine::GameObject* MakeOriginal(std::string_view path, engine::GameObject& holder) {
    if (!IsTemplate(path)) return nullptr;
    auto& object = engine::MakeTemplate(path, &holder);
    object.SetActive(true);
    return &object;
}

PrefabMgr::~PrefabMgr() {
    if (holder_) holder_->Destroy();
}

engine::GameObject& PrefabMgr::Holder() {
    if (!holder_) {
        holder_ = engine::GameObject::Create("Prefabs");
        holder_->SetActive(false);
        holder_->SurviveSceneLoads();
    }
    return *holder_;
}

void PrefabMgr::ThrowWrongKind(const std::string& str) { throw std::runtime_error(str + " is of another kind"); }

void PrefabMgr::Load(const std::string& str) {
    if (str.empty() || m_PrefabData.contains(str)) return;
    Prefab prefab;
    prefab.object = MakeOriginal(str, Holder());
    // Assets are only tried if the path is no template, so an entry never has both.
    if (!prefab.object) prefab.asset = engine::LoadResource<engine::Asset>(str);
    m_PrefabData.emplace(str, prefab);
}

engine::Routine PrefabMgr::LoadAync(std::string str) {
    // A path that is already known ends the routine without waiting for a frame. Load checks again
    // afterwards, because another call may have added the path in the meantime.
    if (str.empty() || m_PrefabData.contains(str)) co_return;
    co_await engine::NextFrame();
    Load(str);
}

void PrefabMgr::UnLoad(const std::string& str) {
    auto const at = m_PrefabData.find(str);
    if (at == m_PrefabData.end()) return;
    if (at->second.object) at->second.object->Destroy();
    // This also forgets a path that was missing, so the next Load searches for it again.
    m_PrefabData.erase(at);
}

void PrefabMgr::AllUnLoad() {
    for (auto& [path, prefab] : m_PrefabData)
        if (prefab.object) prefab.object->Destroy();
    m_PrefabData.clear();
}

engine::Referable* PrefabMgr::GetObj(const std::string& str) const {
    auto const at = m_PrefabData.find(str);
    if (at == m_PrefabData.end()) return nullptr;
    if (at->second.object) return at->second.object.Get();
    return at->second.asset.Get();
}

engine::GameObject* PrefabMgr::Get(const std::string& str) const {
    auto const at = m_PrefabData.find(str);
    if (at == m_PrefabData.end()) return nullptr;
    // An entry with neither part is a missing path and gives null; only an asset throws.
    if (!at->second.object && at->second.asset) ThrowWrongKind(str);
    return at->second.object.Get();
}

engine::GameObject* PrefabMgr::CreateIns(const std::string& str) {
    auto const at = m_PrefabData.find(str);
    // Unlike Get, this gives null for an asset instead of throwing.
    return at != m_PrefabData.end() && at->second.object ? &engine::Instantiate(*at->second.object) : nullptr;
}

engine::GameObject* PrefabMgr::CloneObjectToParent(const std::string& str, engine::GameObject& parentObject) {
    auto* original = Get(str);
    return original ? CloneObjectToParent(*original, parentObject) : nullptr;
}

engine::GameObject* PrefabMgr::CloneObjectToParent(const engine::GameObject& gobj, engine::GameObject& parentObject) {
    return m_AddedGameObj.emplace_back(engine::AddChild(parentObject, gobj)).Get();
}

// The list is emptied before the loop starts, so copies made during it go into a new list and stay
// until the next call.
void PrefabMgr::DisposeAllClonedObject() {
    // Destroying an object may clone or dispose others.
    for (auto& object : std::exchange(m_AddedGameObj, {}))
        if (object) object->DestroyNow();
}
}  // namespace quivel
