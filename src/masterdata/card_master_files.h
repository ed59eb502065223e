// Stores the card master between runs of the program. The server sends a newer one; otherwise it is read from encrypted
// files.
#pragma once
#include <filesystem>
#include <functional>
#include <memory>
#include <mutex>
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
    virtual void DeleteRecoveryFile() = 0;  // the interrupted battle, which used the old cards
    virtual void ShowReadError() = 0;       // a dialog that returns to the title
    // These are called on any thread.
    virtual std::string Encipher(std::string_view text) = 0;
    virtual std::string Decipher(std::string_view text) = 0;  // throws if the text isn't encrypted
};

struct CardMasterUpdateInfo {
    bool NeedUpdateLocalCardMaster = false;
    std::string NewCardMasterHash;
};

class CardMasterLocalFileUtility {
public:
    // persistentFolder: the program's data folder
    CardMasterLocalFileUtility(const std::filesystem::path& persistentFolder, ICardMasterServices&);
    ~CardMasterLocalFileUtility();  // waits for a running job

    // Runs at start, after the answer to the load request. Reads the cards on another thread, and calls onSuccess once
    // they are in use. If there are none, it opens a dialog instead.
    void InitializeCardMaster(const CardMasterUpdateInfo&, std::function<void()> onSuccess);

    // Returns "" if anything is missing or damaged, so that the server sends the cards again.
    std::string GetCardMasterHash() const;
    CardMaster::CsvTexts ReadLocalCardMasterCSV() const;  // throws if a file can't be read
    void WriteAllCardMasterLocalFile(const CardMaster::CsvTexts&, std::string_view cardMasterHash);
    void DeleteAllCardMasterLocalFile();

private:
    void Build(std::function<CardMaster::CsvTexts()> read, std::string newHash, std::function<void()> onSuccess);
    void FinishLoading(std::shared_ptr<const CardMaster::CsvTexts>, const std::string& storedHash,
                       const std::string& newHash, std::function<void()> onSuccess);
    void RunInBackground(std::function<std::function<void()>()> job);  // drops the job once this object is gone
    void FailToRead(std::string_view why);
    std::filesystem::path GetCardMasterFilePath(CardMaster::CardMasterId) const;
    std::filesystem::path SumPath() const { return folder_ / "card_master_sum"; }
    std::string ReadHash() const;  // also for damaged cards; "" if unknown
    std::string SumOfFiles() const;
    void CheckFiles() const;  // throws if the files are damaged
    std::filesystem::path folder_;
    ICardMasterServices& services_;
    struct Life {
        std::recursive_mutex working;  // held while a thread uses the files
        bool isOver = false;
    };
    std::shared_ptr<Life> life_ = std::make_shared<Life>();  // shows jobs and late answers whether this object is gone
};

// Unpacks the server's answer, a gzip stream in Base64. Throws if it is invalid or far too large.
std::string UnpackCardMaster(std::string_view base64);
}  // namespace quivel
