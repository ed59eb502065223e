// Connects the game and its requests to the start of the program: it signs in, loads what the player owns, and clears
// it when the player returns to the title.
#pragma once
#include "game/game_start.h"

namespace quivel {
class GameNetwork : public GameStart {
public:
    ~GameNetwork();
    // Call it after Framework::Begin and before the first scene. The object must live as long as the world. The shared
    // settings of client and server come with the package.
    void Install(engine::World&);
    void ConnectNetwork() override;
    void CreateManagers(engine::GameObject& root) override;
    std::vector<Card> UserCards() override;
    void RequestDecks(std::function<void(std::vector<Deck>)> success) override;

private:
    static engine::Routine CheckTitle(GameNetwork*);
    void ShowTitle() const;
    int titleImage_ = 0, titleMusic_ = 0;  // of the current season; set before the managers exist
};
}  // namespace quivel
