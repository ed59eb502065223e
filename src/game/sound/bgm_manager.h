// Which music goes with which screen, and how it changes with them. Screens of one list keep the music.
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

    // The first one is played, the others are loaded with it. Two screens share their music when this is the same
    // place in memory; empty: the screen brings its own, or has none.
    static std::span<const BgmType> GetBgmList(ViewScene);
    void OnChangeSceneStart() { nextPlayBGM_ = BgmType::NONE; }
    void RegistBgmByScene(ViewScene currentScene, ViewScene nextScene);
    void OnUnLockUIManager();

private:
    void Unload(std::span<const BgmType>);  // all that the coming screen doesn't need
    static inline std::unique_ptr<BGMManager> instance_;
    BgmType nextPlayBGM_ = BgmType::NONE;
    std::span<const BgmType> wanted_;  // by the screen that is there or comes
    bool isSilenced_ = false;          // for a change that is not through yet
};
}  // namespace quivel
