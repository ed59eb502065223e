// Loads everything about the player: their data on the server, the cards, the region and the name.
#pragma once
#include "game_setup.h"

namespace quivel {
struct LoadAnswer;

// Loads the player's data, then the cards. Shared by all runs.
class UserInfoRequest : public ITitleProc {
public:
    void Start() override;

private:
    void Load();
    void Take(const LoadAnswer&);
    void LoadCards();
    void TellOfEndedBattle();  // says that an interrupted battle has ended, because the card data has changed since
    void OfferToKeepAccount(const std::string& timeLeft);
    void TellAccountIsGone();
};

// Asks for a name if the player has none.
class UserNameInput : public ITitleProc {
public:
    explicit UserNameInput(engine::Component& host) : m_coroutineBehaviour(host) {}
    void Start() override;

private:
    void UpdateName(std::string name);
    engine::Ref<engine::Component> m_coroutineBehaviour;
};

// Tells the server the device's region if it has changed. done: called when nothing is left to send. failed: called
// when the player has closed an error dialog.
void UpDateRegion(std::function<void()> done, std::function<void()> failed);

// The server has deleted this device's account, perhaps on request. The player can only start with a new one.
void TellAccountIsRemoved();

// The server doesn't know this device's account. The player can retry, or start with a new one.
void TellPlayerIsUnknown(std::function<void()> retry);

void DeleteCardMasterFiles();
std::string StoredCardMasterHash();  // hash of the card data on this device
// Deletes all data of the player on this device.
void DeleteUserDataCore();
}  // namespace quivel
