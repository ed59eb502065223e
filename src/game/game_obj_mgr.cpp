/*
 * Builds the containers below the object given to the constructor and places copies of originals
 * in them. Texts are first looked up in PrefabMgr; then nearly all paths meet in Add, which turns
 * a missing parent or original into null. CreateUIContainer must run before copies can go into its
 * two containers.
 */
#include "game_obj_mgr.h"

#include "engine/render/camera.h"
#include "engine/ui/wexel_objs.h"
#include "game/ui/ui_manager.h"
#include "prefab_mgr.h"

namespace quivel {
using Object = engine::GameObject;

// Falls back to an empty object if the prefab cannot be made, so callers get a container either
// way. The object is named after the last part of the path: "Prefab/Container/_UIContainer" gives
// "_UIContainer".
static engine::Ref<Object> MakeContainer(PrefabMgr& prefabs, const std::string& path,
                                         const engine::Ref<Object>& parent) {
    prefabs.Load(path);
    auto* made = prefabs.CreateIns(path);
    if (!made) made = &Object::Create(path.substr(path.rfind('/') + 1));
    made->SetParent(parent.Get(), false);
    return made;
}

void GameObjMgr::CreateUIContainer() {
    if (!m_UIContainer) m_UIContainer = MakeContainer(prefabs_, "Prefab/Container/_UIContainer", m_GameObj);
    // A repeated call keeps the existing containers. The camera was set together with this one, so
    // it needs no test of its own.
    if (m_SubUIContainer) return;
    m_SubUIContainer = MakeContainer(prefabs_, "Prefab/Container/_SubUIContainer", m_GameObj);
    m_SubUICam = m_SubUIContainer->FindOrCreate("Camera").NeedComponent<engine::Camera>();
}

Object* GameObjMgr::Add(const engine::Ref<Object>& parent, const Object* original) {
    return parent && original ? &engine::AddChild(*parent, *original) : nullptr;
}
Object* GameObjMgr::Record(Object* child) {
    if (child) m_AddedUIGameObj.push_back(child);
    return child;
}
static engine::Ref<Object> UiObject() {
    auto* ui = UIManager::GetInstance();
    return ui ? &ui->gameObject() : nullptr;
}
static engine::Ref<Object> UiRootObject() {
    auto* ui = UIManager::GetInstance();
    return ui && ui->UIManagerRoot ? &ui->UIManagerRoot->gameObject() : nullptr;
}

Object* GameObjMgr::AddBattleUIContainerChild(const Object& g) {
    // Calling an empty std::function throws, hence the test before any battle has set it.
    return Add(battleUIContainer ? battleUIContainer() : nullptr, &g);
}
Object* GameObjMgr::AddUIContainerChildPrefab(const std::string& str) {
    return Record(Add(m_UIContainer, prefabs_.Get(str)));
}
Object* GameObjMgr::AddSubUIContainerChildPrefab(const std::string& str) {
    // Not recorded, so DisposeUIGameObj leaves this copy alone.
    return Add(m_SubUIContainer, prefabs_.Get(str));
}
Object* GameObjMgr::AddUIManagerChildPrefab(const Object& g) { return Add(UiObject(), &g); }
Object* GameObjMgr::AddUIManagerChildPrefab(const std::string& str) { return Add(UiObject(), prefabs_.Get(str)); }
engine::WexelObjs* GameObjMgr::AddUIManagerChildPrefab(const engine::WexelObjs& objs) {
    // Copies the whole object that carries the component, then returns the component of the copy.
    auto* child = Add(UiObject(), &objs.gameObject());
    return child ? child->GetComponent<engine::WexelObjs>() : nullptr;
}
Object* GameObjMgr::AddUIManagerRootChildPrefab(const Object& g) { return Add(UiRootObject(), &g); }
Object* GameObjMgr::AddUIManagerRootChildPrefab(const std::string& str) {
    return Add(UiRootObject(), prefabs_.Get(str));
}

Object* GameObjMgr::AddCameraContainerChild(const Object& g) {
    if (!m_CameraContainer) return nullptr;
    auto& child = engine::Instantiate(g);
    child.SetParent(m_CameraContainer.Get(), true);
    return &child;
}
Object* GameObjMgr::AddCameraContainerChildPrefab(const std::string& str) {
    auto* original = prefabs_.Get(str);
    return original ? AddCameraContainerChild(*original) : nullptr;
}

void GameObjMgr::DisposeUIGameObj() {
    // exchange empties the list before the first Destroy, so a copy recorded meanwhile goes into
    // the new list and cannot disturb this loop.
    for (auto& child : std::exchange(m_AddedUIGameObj, {}))
        if (child) child->Destroy();
}
}  // namespace quivel
