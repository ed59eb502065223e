// Which music goes with which screen, and how it changes with them. Screens of one list keep the music.
#pragma once
#include <memory>
#include <span>

#include "bgm_type.h"
#include "game/view_scene.h"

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
    static inline std::unique_ptr<BGMManager> instance_;
    BgmType nextPlayBGM_ = BgmType::NONE;
};
}  // namespace quivel
