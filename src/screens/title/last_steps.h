// The last steps of the start: they choose and open the first screen.
#pragma once
#include "game/ui/view_scene.h"
#include "game_setup.h"

namespace quivel {
struct BattleRecovery;

// Restores the position in the story for a battle that continues.
class StoryRecovery : public ITitleProc {
public:
    StoryRecovery(engine::Component& host, std::shared_ptr<BattleRecovery> battle)
        : _coroutineObj(host), _battleRecovery(std::move(battle)) {}
    void Start() override;

private:
    engine::Ref<engine::Component> _coroutineObj;
    std::shared_ptr<BattleRecovery> _battleRecovery;
};

// The last step: chooses and opens the first screen.
class NextSceneSwitcher : public ITitleProc {
public:
    NextSceneSwitcher(engine::GameObject& title, std::shared_ptr<BattleRecovery> battle)
        : m_rootSceneObj(title), _battleRecovery(std::move(battle)) {}
    void Start() override;

private:
    void Open(ViewScene, ChangeViewSceneParam);
    engine::Ref<engine::GameObject> m_rootSceneObj;
    std::shared_ptr<BattleRecovery> _battleRecovery;
};
}  // namespace quivel
