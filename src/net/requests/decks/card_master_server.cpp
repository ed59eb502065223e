/*
 * Connects the card master loader to the network: the download runs as a task through AskServer,
 * while text encryption and removal of the recovery file are passed on to CryptAES and the current
 * network host.
 */
#include "net/requests/decks/card_master_server.h"

#include "net/ask_server.h"
#include "net/cipher/crypt_aes.h"
#include "net/engine/network_host.h"
#include "net/requests/account/user_tasks.h"

namespace quivel {
void CardMasterServer::RequestCardMaster(std::string_view cardMasterHash,
                                         std::function<void(std::string json)> onSuccess) {
    auto const task = GetCardMasterTask(std::string(cardMasterHash));
    // The answer is moved out of the task, so it can be taken only once.
    auto const received = [raw = task.get(), onSuccess = std::move(onSuccess)] { onSuccess(std::move(raw->answer)); };
    AskServer(task, received, [this] { GiveUp(); }, {.loadingText = "System_0053"});
}
std::string CardMasterServer::Encipher(std::string_view text) { return CryptAES::encryptForNode(text); }
std::string CardMasterServer::Decipher(std::string_view text) { return CryptAES::decryptForNode(text); }
void CardMasterServer::DeleteRecoveryFile() { INetworkHost::Current().DeleteRecoveryFile(); }
}  // namespace quivel
