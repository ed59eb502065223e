/*
 * Checks and clears the references to the framework's managers, and finds or destroys objects of
 * the game. Clearing drops the references alone; the objects stay in their scenes.
 */
#include "framework/toolbox.h"

#include "engine/core/game_object.h"

namespace quivel {
bool Toolbox::isFrameWorkLoaded() {
    return BootSystem && BootNetwork && SceneManager && NetworkManager && AssetManager && SavedataManager &&
           DeviceManager && QualityManager && ResourcesManager && AudioManager;
}

void Toolbox::Clear() {
    BootSystem = nullptr;
    BootNetwork = nullptr;
    SceneManager = nullptr;
    NetworkManager = nullptr;
    AssetManager = nullptr;
    SavedataManager = nullptr;
    DeviceManager = nullptr;
    QualityManager = nullptr;
    ResourcesManager = nullptr;
    AudioManager = nullptr;
}

void ToolboxGame::DestroyNetworkAgent() {
    // Destroys the whole object, not just the agent component on it.
    if (_agentObject) _agentObject->DestroyNow();
    RealTimeNetworkAgent = nullptr;
}

engine::GameObject* ToolboxGame::GameTransform() {
    // Searches until the object is found, and again after it was destroyed, because the reference
    // is null then.
    if (!_gameTransform) _gameTransform = engine::FindObject("_Game");
    return _gameTransform.Get();
}
}  // namespace quivel
