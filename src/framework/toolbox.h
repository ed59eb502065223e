// Where everybody finds the managers. They belong to the objects of their scenes: a slot whose object is gone reads as
// empty, and using it then throws.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/fwd.h"
#include "engine/core/ref.h"
#include "framework/fwd.h"

namespace quivel {
struct Toolbox {
    static inline bool isLoadFromLocal = false, isLoadLocalSound = false;
    static inline engine::Ref<quivel::BootSystem> BootSystem;  // filled last: then all of the framework is there
    static inline engine::Ref<quivel::BootNetwork> BootNetwork;
    static inline engine::Ref<quivel::SceneManager> SceneManager;
    static inline engine::Ref<quivel::NetworkManager> NetworkManager;
    static inline engine::Ref<quivel::AssetManager> AssetManager;
    static inline engine::Ref<quivel::SavedataHolder> SavedataManager;
    static inline engine::Ref<quivel::DeviceManager> DeviceManager;
    static inline engine::Ref<quivel::QualityManager> QualityManager;
    static inline engine::Ref<quivel::ResourcesManager> ResourcesManager;
    static inline engine::Ref<quivel::AudioManager> AudioManager;
    static inline engine::Ref<quivel::MovieManager> MovieManager;

    static bool isFrameWorkLoaded();  // all of them but the one for films
    static void Clear();              // likewise
};

// The game's own.
struct ToolboxGame {
    static inline engine::Ref<quivel::SetUp> SetUp;
    static inline engine::Ref<quivel::UIManager> UIManager;
    static inline engine::Ref<quivel::GameMgr> GameManager;
    static inline engine::Ref<quivel::RealTimeNetworkAgent> RealTimeNetworkAgent;
    static inline bool isLoadFromLocal = false, isLoadLocalSound = false, bDebugLogMode = true;

    template <class Agent>
    static void SetRealTimeNetworkBattle(Agent* agent) {
        RealTimeNetworkAgent = agent;
        _agentObject = agent ? &agent->gameObject() : nullptr;
    }
    static void DestroyNetworkAgent();           // at once, with its object
    static engine::GameObject* GameTransform();  // the object "_Game"; none before the game's set-up
    static void Clear() { UIManager = nullptr, GameManager = nullptr; }
    static void ClearUIManager() { UIManager = nullptr; }

private:
    static inline engine::Ref<engine::GameObject> _gameTransform, _agentObject;
};

// Folders of the program: what it stores, and what it came with.
struct AppFolders {
    static inline std::string persistentData = ".", package = ".";  // without a slash at their ends
};

// Of a plain class: the one instance, under the name that it was first given.
template <class T>
class Singleton {
public:
    static T& CreateInstance(std::string_view name) {
        if (!m_instance) m_instance = std::make_unique<T>(), Name = name;
        return *m_instance;
    }
    static T* GetInstance() { return m_instance.get(); }
    static void Destroy() { m_instance.reset(); }
    static inline std::string Name;

private:
    static inline std::unique_ptr<T> m_instance;
};
}  // namespace quivel
