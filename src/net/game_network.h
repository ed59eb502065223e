// Joins the game and its requests to the framework's start: signs in, tells what the player owns, and forgets it all on
// the way back to the title.
#pragma once
#include "game/game_start.h"

namespace quivel {
class GameNetwork : public GameStart {
public:
    ~GameNetwork();
    // After Framework::Begin, before the first scene; it must live as long as the world. The settings that client and
    // servers share come with the package.
    void Install(engine::World&);
    void ConnectNetwork() override;
    void CreateManagers(engine::GameObject& root) override;
    std::vector<Card> UserCards() override;
    void RequestDecks(std::function<void(std::vector<Deck>)> success) override;

private:
    static engine::Routine CheckTitle(GameNetwork*);
    void ShowTitle() const;
    int titleImage_ = 0, titleMusic_ = 0;  // of the season; they may be told before there are managers
};
}  // namespace quivel
