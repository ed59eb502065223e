// The containers that screens and battles hang their objects into. Each addition gives a copy at position 0.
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

    // By path: of an original that the template manager has loaded; none without one. None without the container, too.
    Object* AddBattleUIContainerChild(const Object& g);  // of the battle that runs
    Object* AddUIContainerChild(const Object& g) { return Add(m_UIContainer, &g); }
    Object* AddUIContainerChildPrefab(const Object& g) {
        return Record(Add(m_UIContainer, &g));
    }  // goes with the battle
    Object* AddUIContainerChildPrefab(const std::string& str);
    Object* AddSubUIContainerChild(const Object& g) { return Add(m_SubUIContainer, &g); }
    Object* AddSubUIContainerChildPrefab(const Object& g) { return Add(m_SubUIContainer, &g); }
    Object* AddSubUIContainerChildPrefab(const std::string& str);
    Object* AddUIManagerChildPrefab(const Object& g);
    Object* AddUIManagerChildPrefab(const std::string& str);
    engine::WexelObjs* AddUIManagerChildPrefab(const engine::WexelObjs&);
    Object* AddUIManagerRootChildPrefab(const Object& g);
    Object* AddUIManagerRootChildPrefab(const std::string& str);
    Object* AddCameraContainerChild(const Object& g);  // keeps its place in the world
    Object* AddCameraContainerChildPrefab(const std::string& str);
    void DisposeUIGameObj();

    Object* GetGameObj() const { return m_GameObj.Get(); }
    Object* GetUIContainer() const { return m_UIContainer.Get(); }
    engine::Camera* GetUIContainerCam() const { return m_UIContainerCamera.Get(); }
    Object* GetSubUIContainer() const { return m_SubUIContainer.Get(); }
    engine::Camera* GetSubUICamera() const { return m_SubUICam.Get(); }
    Object* GetCameraContainer() const { return m_CameraContainer.Get(); }

    // Set by whoever runs battles: the container of the present one, or none.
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
