#include "stored_files.h"

#include <atomic>
#include <filesystem>

#include "asset_manager.h"
#include "engine/assets/background.h"
#include "engine/core/log.h"
#include "framework/util/utility.h"

namespace quivel {
engine::Routine RegisterStoredFiles(engine::Ref<AssetManager> assets) {
    struct Stored {
        std::string name, path, hash;
    };
    auto const stored = std::make_shared<engine::Pending<std::vector<Stored>>>();
    std::error_code ignored;
    AssetManager::Names lost;
    std::string const ofNothing = Utility::CreateHash("");
    for (auto& handle : assets->Handles()) {
        if (handle->assetType == AssetHandle::AssetType::Manifests) continue;
        auto path = handle->BuildLocalCachePath();
        auto const hash = handle->dataHash();
        if (!hash.empty() && hash != ofNothing) {
            std::error_code problem;
            if (std::filesystem::file_size(path, problem) == 0 || problem == std::errc::no_such_file_or_directory)
                lost.push_back(handle->AssetName);
        }
        if (hash.empty() && std::filesystem::exists(path, ignored))
            stored->result.push_back({handle->AssetName, std::move(path), handle->SelectedHash().value_or("")});
    }
    if (!lost.empty()) assets->DeleteLocalDatahash(lost);
    if (stored->result.empty()) co_return;
    engine::RunInBackground([stored] {
        std::erase_if(stored->result, [](auto& file) { return Utility::CreateHashOfFile(file.path) != file.hash; });
        return [stored] { stored->isDone = true; };
    });
    co_await stored;
    for (auto& file : stored->result) assets->SaveLocalDatahash(file.name, file.hash);
}

// ---- deleting
namespace fs = std::filesystem;
static std::atomic<int> deletions;
static fs::path BinOf(const std::string& root) { return root + std::string(AssetFolders::DIRECTORY_TEMPORARY); }

static void Delete(const fs::path& folder) {
    std::error_code error;
    fs::remove_all(folder, error);
    if (error && error != std::errc::no_such_file_or_directory)  // at the start, two threads may delete it
        engine::LogError("stored files cannot be deleted: " + error.message());
}
void DeleteRemainingFiles(const std::string& root) {
    std::error_code error;
    for (fs::directory_iterator folder(BinOf(root), error), end; !error && folder != end; folder.increment(error))
        Delete(folder->path());
}
void DeleteStoredFolder(std::string_view name) {
    fs::path const folder = AssetFolders::Root() + std::string(name), bin = BinOf(AssetFolders::Root());
    std::error_code error;
    if (!fs::exists(folder, error)) return;
    fs::create_directories(bin, error);
    int number = 0;
    while (fs::exists(bin / std::to_string(number), error)) ++number;
    auto const moved = bin / std::to_string(number);
    fs::rename(folder, moved, error);
    if (error) return engine::LogError("stored files cannot be deleted: " + folder.string() + ": " + error.message());
    ++deletions;
    engine::RunInBackground([moved] {
        Delete(moved);
        --deletions;
        return std::function<void()>();
    });
}
bool AreFilesBeingDeleted() { return deletions; }
}  // namespace quivel
