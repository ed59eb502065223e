/*
 * Fetches the card master by a network task and hands its JSON to the caller, with the loading
 * display shown meanwhile. The other methods pass on to the cipher and to the network host.
 */
#include "net/tasks/card_master_server.h"

#include "net/engine/crypt_aes.h"
#include "net/engine/network_host.h"
#include "net/engine/network_manager.h"
#include "net/tasks/user_tasks.h"

namespace quivel {
void CardMasterServer::RequestCardMaster(std::string_view cardMasterHash,
                                         std::function<void(std::string json)> onSuccess) {
    auto const engine = NetworkManager::Current();
    if (!engine) return ShowReadError();
    auto const task = GetCardMasterTask(std::string(cardMasterHash));
    // Holds a plain pointer, so the task must still exist when this runs. The answer is moved out
    // and can be taken only once.
    auto received = [this, raw = task.get(), onSuccess = std::move(onSuccess)](auto) {
        ShowLoading(false);
        onSuccess(std::move(raw->answer));
    };
    auto failed = [this](auto) { ShowLoading(false); };
    // Shown before the start, so that even an immediate answer hides it afterwards.
    ShowLoading(true);
    engine->StartRoutine(NetworkManager::Connect(task, std::move(received), failed, {}, {.showLoadingIcon = false}));
}
std::string CardMasterServer::Encipher(std::string_view text) { return CryptAES::encryptForNode(text); }
std::string CardMasterServer::Decipher(std::string_view text) { return CryptAES::decryptForNode(text); }
void CardMasterServer::DeleteRecoveryFile() { INetworkHost::Current().DeleteRecoveryFile(); }
}  // namespace quivel
