// Stores the card master between runs of the program. The server sends a newer one; otherwise it is read from encrypted
// files.
#pragma once
#include <filesystem>
#include <functional>
#include <string>
#include <string_view>

#include "masterdata/cards/card_master.h"

namespace quivel {
// What this code needs from higher layers.
struct ICardMasterServices {
    virtual ~ICardMasterServices() = default;
    // Asks the server. Shows a loading screen, and a dialog if the request fails. json: {"1": CSV, "2": CSV}
    virtual void RequestCardMaster(std::string_view cardMasterHash,
                                   std::function<void(std::string json)> onSuccess) = 0;
    virtual std::string Encipher(std::string_view text) = 0;
    virtual std::string Decipher(std::string_view text) = 0;  // throws if the text isn't encrypted
    virtual void DeleteRecoveryFile() = 0;                    // the interrupted battle, which used the old cards
    virtual void ShowReadError() = 0;                         // a dialog that returns to the title
};

struct CardMasterUpdateInfo {
    bool NeedUpdateLocalCardMaster = false;
    std::string NewCardMasterHash;
};

class CardMasterLocalFileUtility {
public:
    // persistentFolder: the program's data folder
    CardMasterLocalFileUtility(const std::filesystem::path& persistentFolder, ICardMasterServices&);

    // Runs at start, after the answer to the load request. Calls onSuccess only if there are cards; otherwise a dialog
    // is open.
    void InitializeCardMaster(const CardMasterUpdateInfo&, std::function<void()> onSuccess);

    // Returns "" if anything is missing or damaged, so that the server sends the cards again.
    std::string GetCardMasterHash() const;
    CardMaster::CsvTexts ReadLocalCardMasterCSV() const;  // throws if a file can't be read
    void WriteAllCardMasterLocalFile(const CardMaster::CsvTexts&, std::string_view cardMasterHash);
    void DeleteAllCardMasterLocalFile();

private:
    bool Build(const std::function<CardMaster::CsvTexts()>& read, std::string_view newHash);
    void TakeUp(const CardMaster::CsvTexts&, std::string_view newHash);
    void FailToRead(std::string_view why);
    std::filesystem::path GetCardMasterFilePath(CardMaster::CardMasterId) const;
    std::filesystem::path SumPath() const { return folder_ / "card_master_sum"; }
    std::string ReadHash() const;  // also for damaged cards; "" if unknown
    std::string SumOfFiles() const;
    void CheckFiles() const;  // throws if the files are damaged
    std::filesystem::path folder_;
    ICardMasterServices& services_;
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // lets late answers notice that this object is gone
};

// Unpacks the server's answer, a gzip stream in Base64. Throws if it is invalid or far too large.
std::string UnpackCardMaster(std::string_view base64);
}  // namespace quivel
