// AssetManager's start: reads which files exist, and their hashes.
#include <algorithm>

#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/text/unicode.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/resources_manager.h"
#include "framework/boot/quality_manager.h"
#include "framework/boot/software_reset.h"
#include "framework/custom_preference.h"
#include "framework/player_question.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
using namespace engine;

// The language is that of voices and movies, not of the texts. If it were "Eng", the result would
// be "moviemanifest_eng". ReadManifestOfManifests compares whole names with it, so the lower case
// matters.
static std::string CurrentMovieManifest() {
    return std::string(AssetManager::movieManifestName) + "_" + ToLowerCase(CustomPreference::GetSoundMovieLanguage());
}

// The steps depend on each other: folders to store files in, the manifest of manifests, the
// manifests it names, and then the shared shader. If a reset is coming, the routine ends early and
// callback is never called, so callers must not wait for it without an end.
Routine AssetManager::InitializeManifest(std::function<void()> callback, bool) {
    {
        // Lives until the closing brace, so it is gone before callback runs, and also on each
        // early co_return.
        FullFrameRate const fast;
        // Repeats until the folders exist, as nothing can be stored without them. AskPlayer can
        // return null; then the loop just tries again after a second. If the player chooses the
        // reset, start-up ends here.
        while (!CreateLocalFileCacheDirectories()) {
            auto const player = AskPlayer(FullStorageQuestion());
            if (player) co_await player;
            if (player && player->answer == PlayerAnswer::Reset) co_return;
            co_await RealSeconds(1);
        }
        co_await TryDownloadManifestOfManifest();
        if (SoftwareReset::IsComing()) co_return;

        Names download, load;
        PrepareManifestList(download, load, true);
        if (!download.empty()) co_await Toolbox::ResourcesManager->DownloadAssetGroup(download, {}, false, true);
        if (SoftwareReset::IsComing()) co_return;
        // Must follow the download, because ReadManifest reads the stored files. The list also
        // holds manifests that were already up to date, since their rows have to be registered on
        // each start too.
        co_await Toolbox::ResourcesManager->LoadAssetGroupSync(load);

        // All cards need this shader.
        auto const isDone = std::make_shared<bool>(false);
        // The flag is shared rather than a plain local, so it stays valid for as long as a request
        // holds the callback.
        auto const done = [isDone] { *isDone = true; };
        RequestDownload(std::string(commonShaderAssetName), false, done);
        while (!*isDone) co_await NextFrame();
        if (SoftwareReset::IsComing()) co_return;
        *isDone = false;
        // The download only stores the file, so it still has to be loaded. The flag is cleared
        // before this call, not after it, in case the callback runs at once.
        CacheAsset(commonShaderAssetName, done);
        while (!*isDone) co_await NextFrame();

        ClearManifestOfManifests();
        // Without this, the hashes of the new files would wait some seconds to be written and
        // could be lost if the application ended before that.
        FlushLocalDatahash();
        SavedataManager().Save();
    }
    if (callback) callback();
}

Routine AssetManager::TryDownloadManifestOfManifest() {
    ClearManifestOfManifests();
    auto const hasFailed = std::make_shared<bool>(false);
    std::function<void()> const fail = [hasFailed] { *hasFailed = true; };
    std::string const name(manifestOfManifestName);
    // The second text is needed only if voices and texts differ in language. It is fetched first,
    // and if that fails the main one isn't requested at all.
    if (CustomPreference::GetTextLanguage() != CustomPreference::GetSoundMovieLanguage())
        co_await DownloadManifestOfManifest(name, fail, true);
    if (!*hasFailed) co_await DownloadManifestOfManifest(name, fail, false);
    if (*hasFailed) co_return;
    auto const isRead = std::make_shared<bool>(false);
    // Comes after both downloads, because ReadManifestOfManifests works on the two kept texts
    // together.
    CacheAsset(manifestOfManifestName, [isRead] { *isRead = true; });
    while (!*isRead) co_await NextFrame();
}

// Takes its name by value: the coroutine keeps its own copy, while a reference could dangle after
// the first co_await.
Routine AssetManager::DownloadManifestOfManifest(std::string name, std::function<void()> onError, bool isSubMani) {
    auto const isDone = std::make_shared<bool>(false);
    auto const context = std::make_shared<AssetRequestContext>();
    // The callback comes after a failure too, so errors have to be read from here. A state of its
    // own keeps out the errors of other requests.
    context->errorState = std::make_shared<AssetErrorState>();
    context->callback = [isDone](AssetHandle*) { *isDone = true; };
    RequestDownload(name, true, context, isSubMani);
    while (!*isDone) co_await NextFrame();
    if (context->errorState->HasError() && onError) onError();
}

void AssetManager::KeepManifestOfManifests(std::string text, bool isSub) {
    if (isSub)
        manifestOfManifests_sub = std::move(text);
    else
        manifestOfManifests = std::move(text);
}

void AssetManager::DecideMovieManifestName() { currentMovieManifestName = CurrentMovieManifest(); }

// Appends to both lists, so pass them empty. load receives every manifest, and download those that
// are new, missing, damaged or out of date. Needs the manifest of manifests to be read already, as
// otherwise the handles aren't known.
void AssetManager::PrepareManifestList(Names& download, Names& load, bool extra) {
    for (auto& category : categoryNameList) load.push_back(category + std::string(assetbundleManifestName));
    DecideMovieManifestName();
    if (extra) {
        load.emplace_back(soundManifestName);
        load.push_back(currentMovieManifestName);
        load.emplace_back(fontManifestName);
    }
    for (auto& name : load) {
        auto const handle = GetAssetHandle(name);
        if (!handle)
            Add(std::make_shared<AssetHandle>(*this, name, AssetHandle::Hash(), "", "", AssetHandle::Hash(), "", true));
        else if (!CheckSavedDataAccuracy({name}))
            DeleteLocalDatahash(name);  // missing or damaged, so download it again
        // handle is still null for a manifest that was added just above, so this test must come
        // first. Such a manifest is always downloaded.
        if (!handle || handle->isReDownloadAsset(CustomPreference::IsNormalResource())) download.push_back(name);
    }
}

// ---- reading manifests. They come from outside, so each row is checked, and bad ones are left out.

void AssetManager::ReadManifest(const AssetHandle& manifest) {
    // Its text is already in memory through KeepManifestOfManifests, so no file is read for it.
    if (manifest.IsManifestOfManifests()) return ReadManifestOfManifests();
    auto text = ReadFile(manifest.BuildLocalCachePath());
    if (!text) {
        LogError("a manifest is missing: " + manifest.AssetName);
        DeleteLocalDatahash(manifest.AssetName);  // so that it is downloaded again
        return;
    }
    RegistManifestRows(std::move(*text), manifest.AssetName);
}

void AssetManager::RegistManifestRows(std::string text, std::string_view manifest) {
    // One place per line break, plus one for a last row without a break: "a\nb\nc" has 2 breaks
    // and 3 rows.
    handles_.reserve(handles_.size() + std::size_t(std::count(text.begin(), text.end(), '\n')) + 1);
    handlePlaces_.reserve(handles_.capacity());
    int known = 0, bad = 0;
    CsvReader reader(text);
    // The try is inside the loop, so a CsvError counts one bad row and reading goes on with the
    // next.
    for (;;) try {
            if (!reader.Next()) break;
            auto const row = reader.Row();
            // Missing cells read as empty. A row with 3 cells passes the check below although
            // later columns are asked for.
            auto const cell = [&row](int i) { return i < int(row.size()) ? row[std::size_t(i)] : std::string_view(); };
            auto const name = cell(AssetHandle::MANIFEST_INDEX_FILE_NAME);
            // A blank line arrives as one empty cell. It is skipped without being counted as bad.
            if (name == "master_card_master.pakrel" || (row.size() == 1 && name.empty())) continue;
            if (row.size() < 3 || !IsSafeAssetName(name)) {
                ++bad;
                continue;
            }
            // The first manifest that names an asset wins. Handles marked
            // isMultipleHandleIgnorAsset are the exception: their names go on to RegistHandle,
            // which decides.
            if (auto const first = GetAssetHandle(name); first && !first->isMultipleHandleIgnorAsset) {
                ++known;
                continue;
            }
            auto handle = std::make_shared<AssetHandle>(
                *this, name, std::string(cell(AssetHandle::MANIFEST_INDEX_DATA_HASH)),
                cell(AssetHandle::MANIFEST_INDEX_CATEGORY), cell(AssetHandle::MANIFEST_INDEX_FILE_SIZE),
                std::string(cell(AssetHandle::MANIFEST_INDEX_SMALL_HASH)),
                cell(AssetHandle::MANIFEST_INDEX_SMALL_SIZE));
            if (handle->isUsable) RegistHandle(std::string(name), std::move(handle));
        } catch (const CsvError&) { ++bad; }
    if (bad) LogError(std::string(manifest) + ": " + std::to_string(bad) + " rows name no asset");
    if (known) LogInfo(std::string(manifest) + ": " + std::to_string(known) + " assets were known already");
}

void AssetManager::RegistManifest(std::string_view name, std::string_view hash, std::string_view category,
                                  std::string_view size) {
    if (!IsSafeAssetName(name) || name.find('/') != name.npos)
        return LogError("not the name of a manifest: " + std::string(name));
    if (GetAssetHandle(name)) return;
    // Hash and size are passed twice, as normal and as small version, so a manifest is the same
    // for both qualities.
    Add(std::make_shared<AssetHandle>(*this, name, std::string(hash), category, size, std::string(hash), size, true));
}

void AssetManager::ReadManifestOfManifests() {
    if (manifestOfManifests.empty()) return LogError("Failed to load manifest of manifests");
    auto const rows = CsvTable::Tolerant(manifestOfManifests, false, manifestOfManifestName);
    auto const sub = manifestOfManifests_sub
                         ? CsvTable::Tolerant(*manifestOfManifests_sub, false, manifestOfManifestName)
                         : CsvTable();
    std::string const movies = CurrentMovieManifest();
    for (CsvRow row : rows) {
        if (row.size() >= 1 && manifestOfManifests_sub) {
            // Looks for the row's name inside soundManifestName, not the other way round. An empty
            // name would be found in any string, hence the first test. If the second text has no
            // such row, the main one is used.
            if (!row[0].empty() &&
                soundManifestName.find(row[0]) != soundManifestName.npos)  // in the language of the voices
                for (CsvRow const other : sub)
                    if (!other.empty() && other[0] == row[0]) {
                        row = other;
                        break;
                    }
            // Keeps one movie manifest, that of the voice language. With "moviemanifest_eng" as
            // current, a row "moviemanifest_fra" is left out.
            if (row[0].find(movieManifestName) != row[0].npos && row[0] != movies) continue;
        }
        if (row.size() == 1 && row[0].empty()) continue;
        if (row.size() < 3)
            LogError("a manifest without hash or category");
        else
            RegistManifest(row[0], row[1], row[2],
                           manifestOfManifests_sub && row.size() > 3 ? row[3] : std::string_view());
    }
}

// ---- one manifest again, after the player has changed the language

static Routine Refresh(AssetManager* self, std::string name) {
    auto const isDone = std::make_shared<bool>(false);
    self->RequestDownload(name, true, [isDone] {
        AssetManager::CreateLocalFileCacheDirectories();
        *isDone = true;
    });
    while (!*isDone) co_await NextFrame();
}
Routine AssetManager::InitializeSoundManifest() {
    // Removes the manifest's own handle only. The sound files it listed stay registered.
    EraseHandles([](auto& handle) { return handle.AssetName == soundManifestName; });
    std::string const name(soundManifestName);
    co_await Refresh(this, name);
}
Routine AssetManager::InitializeMovieManifest() {
    // Must be first, as both steps below use the name. Otherwise they would work on the manifest
    // of the previous language.
    DecideMovieManifestName();
    EraseHandles([this](auto& handle) { return handle.AssetName == currentMovieManifestName; });
    co_await Refresh(this, currentMovieManifestName);
}
}  // namespace quivel
