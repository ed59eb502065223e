#include "stored_files.h"

#include <filesystem>

#include "asset_manager.h"
#include "engine/assets/background.h"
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
}  // namespace quivel
