/*
 * Repairs the record of file hashes after comparing it with the disk, and removes whole folders
 * without holding up the caller. For the repair, the list of files is made first, a background job
 * examines the disk, and the record is changed only after that job is done. For the removal, a
 * folder is renamed into a bin under the same root and emptied there by a job. Whatever a job
 * didn't finish stays in the bin until DeleteRemainingFiles runs.
 */
#include "stored_files.h"

#include <atomic>
#include <filesystem>

#include "asset_manager.h"
#include "engine/assets/background.h"
#include "engine/core/log.h"
#include "framework/util/utility.h"

namespace quivel {
engine::Routine RegisterStoredFiles(engine::Ref<AssetManager> assets) {
    struct File {
        std::string name, path, hash;
        bool isRecorded;
    };
    struct Found {
        AssetManager::Names lost;  // recorded, but empty or missing
        std::vector<File> intact;  // not recorded
    };
    std::vector<File> files;
    // An asset with this hash is meant to be empty, so size 0 would wrongly count as a loss. Such
    // assets are skipped.
    std::string const ofNothing = Utility::CreateHash("");
    for (auto& handle : assets->Handles()) {
        if (handle->assetType == AssetHandle::AssetType::Manifests) continue;
        auto const hash = handle->dataHash();
        if (hash == ofNothing) continue;
        // A recorded file gets only a quick look at its size. One without a record needs an
        // expected hash, which comes from SelectedHash, and its whole content is read.
        files.push_back({handle->AssetName, handle->BuildLocalCachePath(),
                         hash.empty() ? handle->SelectedHash().value_or("") : hash, !hash.empty()});
    }
    // Some disks take seconds to look up thousands of files.
    auto const found = std::make_shared<engine::Pending<Found>>();
    engine::RunInBackground([found, files = std::move(files)]() mutable {
        for (auto& file : files) {
            std::error_code problem;
            // On an error the size is the largest possible value, not 0. So a file that exists but
            // can't be examined keeps its entry.
            auto const size = std::filesystem::file_size(file.path, problem);
            bool const isMissing = problem == std::errc::no_such_file_or_directory;
            if (file.isRecorded) {
                if (size == 0 || isMissing) found->result.lost.push_back(std::move(file.name));
            } else if (!isMissing && Utility::CreateHashOfFile(file.path) == file.hash) {
                found->result.intact.push_back(std::move(file));
            }
        }
        return [found] { found->isDone = true; };
    });
    co_await found;
    if (!found->result.lost.empty()) assets->DeleteLocalDatahash(found->result.lost);
    for (auto& file : found->result.intact) assets->SaveLocalDatahash(file.name, file.hash);
}

// ---- deleting
namespace fs = std::filesystem;
// Atomic, because the caller counts up and the background job counts down.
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
    // If there is no bin, the constructor sets error and the loop doesn't start.
    for (fs::directory_iterator folder(BinOf(root), error), end; !error && folder != end; folder.increment(error))
        Delete(folder->path());
}
void DeleteStoredFolder(std::string_view name) {
    fs::path const folder = AssetFolders::Root() + std::string(name), bin = BinOf(AssetFolders::Root());
    std::error_code error;
    if (!fs::exists(folder, error)) return;
    fs::create_directories(bin, error);
    // Takes the first free number: if the bin holds 0 and 1, the folder becomes 2. Folders of the
    // same name can thus wait there together.
    int number = 0;
    while (fs::exists(bin / std::to_string(number), error)) ++number;
    auto const moved = bin / std::to_string(number);
    // Renaming moves no file contents, so the old path is free at once for new files.
    fs::rename(folder, moved, error);
    if (error) return Delete(folder);  // a full disk has no space for the bin
    // Counted before the job starts, so that AreFilesBeingDeleted has no gap in which it misses
    // this folder.
    ++deletions;
    engine::RunInBackground([moved] {
        Delete(moved);
        --deletions;
        return std::function<void()>();
    });
}
bool AreFilesBeingDeleted() { return deletions; }
}  // namespace quivel
