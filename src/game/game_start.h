// Connects the game to the framework, which calls these functions to create the game's managers and to destroy them at
// a restart. The library for the server adds the functions that need the server.
#pragma once
#include "framework/boot/set_up.h"

namespace engine {
class World;
}

namespace quivel {
class GameStart : public IGameStart {
public:
    void Install(engine::World&);  // call it before the first scene; this object must exist as long as the world
    void SetLanguageData() override;
    void CreateManagers(engine::GameObject& root) override;
    void UpdateManagers() override;
    void LoadHomeMusic(std::function<void()> loaded) override;
    void LoadEffectData() override;
    void LoadPlayerTextures() override;
    void SetUserOwnCardData(std::map<int, int> countById) override;
    void SetPlayerCharaIdBySkinId(std::int64_t) override;
    void SetPlayerCharaIdByClassId(int) override;
    void SetPlayerCharaId(int) override;
    void SetCurrentDeck(std::vector<int> cardIds) override;
    void OnLoadComplete() override;
};
}  // namespace quivel
