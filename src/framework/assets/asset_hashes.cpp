// AssetManager's record of the hashes of all stored files.
#include <filesystem>

#include "engine/core/files.h"
#include "engine/core/log.h"
#include "framework/assets/asset_manager.h"
#include "framework/boot/software_reset.h"
#include "framework/player_question.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/system_text.h"
#include "framework/util/time_util.h"

namespace quivel {
using Sqlite3Plugin::DatabaseCorruptionException;

// Opens the store on first use and hands out a pointer that stays owned here. The result is null
// in recovery mode and for a second after a failed opening, so callers have to go through
// WithStore or test it.
ManifestDatahashKVS* AssetManager::GetLocalDatahashStore() {
    if (!_localDatahashStore && !_isLocalDatahashStoreRecoveryMode && TimeUtil::Uptime() >= openStoreAt_) try {
            _localDatahashStore = std::make_unique<ManifestDatahashKVS>(GetLocalDatahashStorePath());
        } catch (const std::exception& e) {
            openStoreAt_ = TimeUtil::Uptime() + 1;  // thousands of files may ask, so only retry once a second
            HandleLocalDatahashException(e);
        }
    return _localDatahashStore.get();
}

// Turns both an unavailable store and an exception into the value none, so callers never see an
// error. Result is deduced from none, which is why the writing methods below end their lambdas
// with true: they need some value to return.
template <class Result, class Use>
Result AssetManager::WithStore(Result none, Use use) {
    auto* const store = GetLocalDatahashStore();
    if (store) try {
            return use(*store);
        } catch (const std::exception& e) { HandleLocalDatahashException(e); }
    return none;
}

// A damaged record is deleted, and everything is downloaded again after a restart. Other errors, such as a full disk,
// are temporary: unwritten entries stay in memory.
void AssetManager::HandleLocalDatahashException(const std::exception& e) {
    engine::LogError(GetLocalDatahashStorePath() + ": " + e.what());
    if (!dynamic_cast<const DatabaseCorruptionException*>(&e)) return;
    // While this flag is set, GetLocalDatahashStore returns null instead of creating a new file in
    // place of the deleted one.
    IsResourceDataBaseError = _isLocalDatahashStoreRecoveryMode = true;
    // The database is closed before its files are removed. This ends the reference that WithStore
    // passed to its lambda, so WithStore must return none afterwards without touching the store.
    _localDatahashStore.reset();
    std::error_code ignored;
    // The journal has to go too, because SQLite could apply a leftover one to a new database of
    // the same name.
    for (auto const ending : {"", "-journal"}) std::filesystem::remove(GetLocalDatahashStorePath() + ending, ignored);
    auto const text = [](std::string_view key) { return std::string(SystemText::Current().Get(key)); };
    if (!AskPlayer({text("Common_0021"), text("System_0058"), "", "OK"})) SoftwareReset::exec();
}

// An empty string also comes back when the store can't be opened or read.
std::string AssetManager::GetLocalDatahash(const std::string& name) {
    return WithStore(std::string(), [&](auto& store) { return store.Get(name); });
}
void AssetManager::SaveLocalDatahash(const std::string& name, const std::string& hash) {
    WithStore(false, [&](auto& store) { return store.Set(name, hash), true; });
}
void AssetManager::DeleteLocalDatahash(const std::string& name) {
    WithStore(false, [&](auto& store) { return store.Delete(name), true; });
}
void AssetManager::DeleteLocalDatahash(const Names& names) {
    WithStore(false, [&](auto& store) { return store.Forget(names), true; });
}
void AssetManager::DeleteLocalDatahashByPrefix(std::string_view prefix) {
    WithStore(false, [&](auto& store) { return store.DeleteByPrefix(prefix), true; });
}
void AssetManager::DeleteLocalDatahashByPattern(const std::string& escapedPattern) {
    WithStore(false, [&](auto& store) { return store.DeleteByList(store.FindLike(escapedPattern)), true; });
}
void AssetManager::DeleteAllLocalDatahash() {
    WithStore(false, [](auto& store) { return store.DeleteAll(), true; });
}
// An empty optional means that the store failed, while an empty list means that nothing matched.
std::optional<AssetManager::Names> AssetManager::FindLocalDatahashByPattern(const std::string& escapedPattern) {
    return WithStore(std::optional<Names>(),
                     [&](auto& store) { return std::optional(store.FindLike(escapedPattern)); });
}
std::optional<std::string> AssetManager::EscapeLocalDatahashPattern(std::string_view text) {
    return WithStore(std::optional<std::string>(),
                     [&](auto& store) { return std::optional(store.EscapeLikePattern(text)); });
}
void AssetManager::DisableDatahashCache() {
    if (_localDatahashStore) _localDatahashStore->DisableCache();
}
void AssetManager::FlushLocalDatahash() {
    // Tests the pointer first, so that a flush doesn't open the store merely to write nothing.
    if (_localDatahashStore) WithStore(false, [](auto& store) { return store.Flush(), true; });
}
void AssetManager::UnloadManifestHashDB() { _localDatahashStore.reset(); }

// Reads and hashes each whole file, so the cost grows with the size of the files. Names without a
// handle are passed over, and an empty list therefore gives true. The first missing or differing
// file ends the check.
bool AssetManager::CheckSavedDataAccuracy(const Names& names) {
    for (auto& name : names) {
        auto const handle = GetAssetHandle(name);
        if (!handle) continue;
        auto const bytes = engine::ReadFile(handle->BuildLocalCachePath());
        if (!bytes || Utility::CreateHash(*bytes) != handle->dataHash()) return false;
    }
    return true;
}

bool AssetManager::DeletePakrelAssetHash(const Names& names) {
    Names known;
    for (auto& name : names)
        if (IsEnableAssetName(name)) {
            known.push_back(name);
            SavedataManager().DeleteKey(name);
        }
    DeleteLocalDatahash(known);
    return true;
}
}  // namespace quivel
