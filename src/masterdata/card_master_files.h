// The card master between two runs of the program: fetched from the server when it has a newer one, else read from
// enciphered files.
#pragma once
#include <filesystem>
#include <functional>
#include <string>
#include <string_view>

#include "masterdata/cards/card_master.h"

namespace quivel {
// What the card master needs of the layers above.
struct ICardMasterServices {
    virtual ~ICardMasterServices() = default;
    // Asks the server; shows that it is loading, and its own dialog when it fails. json: {"1": CSV, "2": CSV}
    virtual void RequestCardMaster(std::string_view cardMasterHash,
                                   std::function<void(std::string json)> onSuccess) = 0;
    virtual std::string Encipher(std::string_view text) = 0;
    virtual std::string Decipher(std::string_view text) = 0;  // throws for what was never enciphered
    virtual void DeleteRecoveryFile() = 0;                    // of a battle with the former cards
    virtual void ShowReadError() = 0;                         // its only button leads back to the title
};

struct CardMasterUpdateInfo {
    bool NeedUpdateLocalCardMaster = false;
    std::string NewCardMasterHash;
};

class CardMasterLocalFileUtility {
public:
    // persistentFolder: where the program keeps its files
    CardMasterLocalFileUtility(const std::filesystem::path& persistentFolder, ICardMasterServices&);

    // The start-up step, after the load request's answer. onSuccess only with cards; else a dialog is up.
    void InitializeCardMaster(const CardMasterUpdateInfo&, std::function<void()> onSuccess);

    // Empty when anything is missing or damaged: the server then sends the cards again.
    std::string GetCardMasterHash() const;
    CardMaster::CsvTexts ReadLocalCardMasterCSV() const;  // throws when a file can't be read
    void WriteAllCardMasterLocalFile(const CardMaster::CsvTexts&, std::string_view cardMasterHash);
    void DeleteAllCardMasterLocalFile();

private:
    bool Build(const std::function<CardMaster::CsvTexts()>& read, std::string_view newHash);
    void TakeUp(const CardMaster::CsvTexts&, std::string_view newHash);
    void FailToRead(std::string_view why);
    std::filesystem::path GetCardMasterFilePath(CardMaster::CardMasterId) const;
    std::filesystem::path SumPath() const { return folder_ / "card_master_sum"; }
    std::string ReadHash() const;  // also of damaged cards; empty when it can't be told
    std::string SumOfFiles() const;
    void CheckFiles() const;  // throws when they aren't what was stored
    std::filesystem::path folder_;
    ICardMasterServices& services_;
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // an answer may come after this object's end
};

// The server's answer: a gzip stream in Base64. Throws when it isn't one, or when it grows beyond all card masters.
std::string UnpackCardMaster(std::string_view base64);
}  // namespace quivel
