// Who the player is: the record that the server keeps, the cards that go with it, the region and the name.
#pragma once
#include "game_setup.h"

namespace quivel {
struct LoadAnswer;

// Loads the player's record, then the card master. Shared by all runs.
class UserInfoRequest : public ITitleProc {
public:
    void Start() override;

private:
    void Load();
    void Take(const LoadAnswer&);
    void LoadCards();
    void TellOfEndedBattle();  // new cards have come, and it was played with the old ones
    void OfferToKeepAccount(const std::string& timeLeft);
    void TellAccountIsGone();
};

// Asks a player without a name for one.
class UserNameInput : public ITitleProc {
public:
    explicit UserNameInput(engine::Component& host) : m_coroutineBehaviour(host) {}
    void Start() override;

private:
    void UpdateName(std::string name);
    engine::Ref<engine::Component> m_coroutineBehaviour;
};

// Tells the server where the device is when that has changed. Calls back when nothing is left to tell; failed: the
// player has closed the dialog about it.
void UpDateRegion(std::function<void()> done, std::function<void()> failed);

// The server has removed the player whom this device knows, perhaps at his own wish: it begins as a new one.
void TellAccountIsRemoved();

// The server doesn't know the player of this device: he can ask again, or begin as a new one.
void TellPlayerIsUnknown(std::function<void()> retry);

void DeleteCardMasterFiles();
std::string StoredCardMasterHash();  // of the cards on this device
// Forgets everything about the player on this device.
void DeleteUserDataCore();
}  // namespace quivel
