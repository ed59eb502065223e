// The containers for objects of screens and battles. Each function adds a copy at position 0.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/game_object.h"

namespace engine {
class Camera;
class WexelObjs;
}  // namespace engine

namespace quivel {
class PrefabMgr;

class GameObjMgr {
public:
    using Object = engine::GameObject;
    GameObjMgr(Object& GameObj, PrefabMgr& prefabs) : m_GameObj(GameObj), prefabs_(prefabs) {}
    void CreateUIContainer();

    // A text is the path of an original that PrefabMgr has loaded. Returns null if there is no such original or no
    // container.
    Object* AddBattleUIContainerChild(const Object& g);  // in the current battle's container
    Object* AddUIContainerChild(const Object& g) { return Add(m_UIContainer, &g); }
    Object* AddUIContainerChildPrefab(const Object& g) {
        return Record(Add(m_UIContainer, &g));
    }  // it is destroyed with the battle
    Object* AddUIContainerChildPrefab(const std::string& str);
    Object* AddSubUIContainerChild(const Object& g) { return Add(m_SubUIContainer, &g); }
    Object* AddSubUIContainerChildPrefab(const Object& g) { return Add(m_SubUIContainer, &g); }
    Object* AddSubUIContainerChildPrefab(const std::string& str);
    Object* AddUIManagerChildPrefab(const Object& g);
    Object* AddUIManagerChildPrefab(const std::string& str);
    engine::WexelObjs* AddUIManagerChildPrefab(const engine::WexelObjs&);
    Object* AddUIManagerRootChildPrefab(const Object& g);
    Object* AddUIManagerRootChildPrefab(const std::string& str);
    Object* AddCameraContainerChild(const Object& g);  // null: nothing creates this container
    Object* AddCameraContainerChildPrefab(const std::string& str);
    void DisposeUIGameObj();

    Object* GetGameObj() const { return m_GameObj.Get(); }
    Object* GetUIContainer() const { return m_UIContainer.Get(); }
    engine::Camera* GetUIContainerCam() const { return m_UIContainerCamera.Get(); }  // always null
    Object* GetSubUIContainer() const { return m_SubUIContainer.Get(); }
    engine::Camera* GetSubUICamera() const { return m_SubUICam.Get(); }
    Object* GetCameraContainer() const { return m_CameraContainer.Get(); }

    // Returns the container of the current battle, or null. Set by the code that runs battles.
    std::function<Object*()> battleUIContainer;

private:
    Object* Add(const engine::Ref<Object>& parent, const Object* original);
    Object* Record(Object* child);
    engine::Ref<Object> m_GameObj, m_UIContainer, m_SubUIContainer, m_CameraContainer;
    engine::Ref<engine::Camera> m_UIContainerCamera, m_SubUICam;
    std::vector<engine::Ref<Object>> m_AddedUIGameObj;
    PrefabMgr& prefabs_;
};
}  // namespace quivel
