// Chooses the music for each screen. If two screens have the same list, the music continues.
#pragma once
#include <memory>
#include <span>

#include "bgm_type.h"
#include "game/ui/view_scene.h"

namespace quivel {
class BGMManager {
public:
    static BGMManager& Instance();
    static void Dispose() { instance_.reset(); }

    // Plays the first one, and also loads the others. The same place in memory means the same music. Empty: the screen
    // plays its own music, or has none.
    static std::span<const BgmType> GetBgmList(ViewScene);
    void OnChangeSceneStart() { nextPlayBGM_ = BgmType::NONE; }
    void RegistBgmByScene(ViewScene currentScene, ViewScene nextScene);
    void OnUnLockUIManager();

private:
    void Unload(std::span<const BgmType>);  // releases everything that the next screen doesn't need
    static inline std::unique_ptr<BGMManager> instance_;
    BgmType nextPlayBGM_ = BgmType::NONE;
    std::span<const BgmType> wanted_;  // for the current or next screen
    bool isSilenced_ = false;          // during a change of screens
};
}  // namespace quivel
