// The card master's way from the server, and its cipher on the device. What shows that it can't be read is left to the
// screens.
#pragma once
#include "masterdata/card_master_files.h"

namespace quivel {
class CardMasterServer : public ICardMasterServices {
public:
    void RequestCardMaster(std::string_view cardMasterHash, std::function<void(std::string json)> onSuccess) override;
    std::string Encipher(std::string_view text) override;
    std::string Decipher(std::string_view text) override;
    void DeleteRecoveryFile() override;
    virtual void GiveUp() {}  // the cards do not come
};
}  // namespace quivel
