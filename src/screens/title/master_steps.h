// Loads the game's tables, and the settings that all screens need.
#pragma once
#include "game_setup.h"

namespace quivel {
struct BattleRecovery;

class MasterInitializer : public ITitleProc {
public:
    MasterInitializer(engine::Component& host, std::shared_ptr<BattleRecovery> battle)
        : m_coroutineObj(host), _battleRecovery(std::move(battle)) {}
    void Start() override;

private:
    engine::Ref<engine::Component> m_coroutineObj;
    std::shared_ptr<BattleRecovery> _battleRecovery;
};

// If a file of texts has changed on the device, it is downloaded again after a restart.
struct MasterDataChecker : ITitleProc {
    void Start() override;
};

class GameSettingsInitializer : public ITitleProc {
public:
    explicit GameSettingsInitializer(engine::Component& host) : m_coroutineObj(host) {}
    void Start() override;

private:
    engine::Ref<engine::Component> m_coroutineObj;
};
}  // namespace quivel
