// Downloads the card master and encrypts it on the device. Screens derive from it to show errors.
#pragma once
#include "masterdata/card_master_files.h"

namespace quivel {
class CardMasterServer : public ICardMasterServices {
public:
    void RequestCardMaster(std::string_view cardMasterHash, std::function<void(std::string json)> onSuccess) override;
    std::string Encipher(std::string_view text) override;
    std::string Decipher(std::string_view text) override;
    void DeleteRecoveryFile() override;
    virtual void GiveUp() {}  // the cards can't be loaded
};
}  // namespace quivel
