#pragma once
#include "game_setup.h"

namespace quivel {
// The last step: which screen the player sees first.
class NextSceneSwitcher : public ITitleProc {
public:
    explicit NextSceneSwitcher(engine::GameObject& title) : m_rootSceneObj(title) {}
    void Start() override;

private:
    engine::Ref<engine::GameObject> m_rootSceneObj;
};
}  // namespace quivel
