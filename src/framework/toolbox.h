// Access to all managers. They belong to objects of their scenes. When an object is destroyed, its reference becomes
// null, and using it throws.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/fwd.h"
#include "engine/core/ref.h"
#include "framework/fwd.h"

namespace quivel {
struct Toolbox {
    static inline bool isLoadFromLocal = false, isLoadLocalSound = false;  // nothing reads these
    static inline engine::Ref<quivel::BootSystem> BootSystem;  // set last, when the whole framework is ready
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

    static bool isFrameWorkLoaded();  // true if all managers except MovieManager exist
    static void Clear();              // clears the same ones
};

// Managers of the game.
struct ToolboxGame {
    static inline engine::Ref<quivel::SetUp> SetUp;
    static inline engine::Ref<quivel::UIManager> UIManager;
    static inline engine::Ref<quivel::GameMgr> GameManager;
    static inline engine::Ref<quivel::RealTimeNetworkAgent> RealTimeNetworkAgent;
    static inline bool isLoadFromLocal = false, isLoadLocalSound = false, bDebugLogMode = true;  // nothing reads these

    template <class Agent>
    static void SetRealTimeNetworkBattle(Agent* agent) {
        RealTimeNetworkAgent = agent;
        _agentObject = agent ? &agent->gameObject() : nullptr;
    }
    static void DestroyNetworkAgent();           // at once, with its object
    static engine::GameObject* GameTransform();  // the object "_Game"; null before the game's set-up
    static void Clear() { UIManager = nullptr, GameManager = nullptr; }
    static void ClearUIManager() { UIManager = nullptr; }

private:
    static inline engine::Ref<engine::GameObject> _gameTransform, _agentObject;
};

// Folders for stored data, and for files that came with the program.
struct AppFolders {
    static inline std::string persistentData = ".", package = ".";  // without a slash at the end
};

// The only instance of a plain class, with the name that it got first.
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
