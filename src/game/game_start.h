// Joins the game to the framework: its managers come when the framework asks for them and go when it starts anew. The
// library that talks to the server adds what only the server knows.
#pragma once
#include "framework/boot/set_up.h"

namespace engine {
class World;
}

namespace quivel {
class GameStart : public IGameStart {
public:
    void Install(engine::World&);  // before the first scene; it must live as long as the world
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
