// AssetManager's downloads: lists of files, their sizes, and the folders for stored files.
#include <filesystem>

#include "engine/core/log.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/resources_manager.h"
#include "framework/assets/stored_files.h"
#include "framework/custom_preference.h"
#include "framework/data/numbers.h"

namespace quivel {
using namespace engine;
namespace fs = std::filesystem;

AssetManager::Names AssetManager::NamesOf(bool (AssetHandle::*kind)() const) const {
    Names names;
    for (auto& handle : handles_)
        if (((*handle).*kind)()) names.push_back(handle->AssetName);
    return names;
}
Routine AssetManager::DownloadAll(Names names, std::function<void()> callback) {
    co_await Toolbox::ResourcesManager->DownloadAssetGroup(std::move(names), std::move(callback), true, true);
}
Routine AssetManager::DownloadAssetBundleAll(std::function<void()> callback) {
    return DownloadAll(NamesOf(&AssetHandle::IsAssetBundle), std::move(callback));
}
Routine AssetManager::DownloadSoundAll(std::function<void()> callback) {
    return DownloadAll(NamesOf(&AssetHandle::IsSound), std::move(callback));
}
Routine AssetManager::DownloadMovieAll(std::function<void()> callback) {
    return DownloadAll(NamesOf(&AssetHandle::IsMovie), std::move(callback));
}

void AssetManager::PreDownloadListCoroutine(const OnListsAndSizes& onFinish, bool withTutorial) {
    Names normal, small;
    float normalSize = 0, smallSize = 0;
    for (auto& handle : handles_) {
        if (handle->assetType == AssetHandle::AssetType::Manifests || !handle->isPreDownload) continue;
        if (!withTutorial && handle->isTutorialDownload) continue;
        if (handle->isReDownloadAsset(true)) normal.push_back(handle->AssetName), normalSize += handle->GetSize(true);
        if (handle->isReDownloadAsset(false)) small.push_back(handle->AssetName), smallSize += handle->GetSize(false);
    }
    if (onFinish) onFinish(std::move(normal), std::move(small), normalSize, smallSize);
}

Routine AssetManager::PreDownloadListCoroutine(OnLists onFinish) {
    while (!Toolbox::ResourcesManager->CanStartDownload()) co_await Seconds(1);
    PreDownloadListCoroutine(
        [&](Names normal, Names small, float normalSize, float smallSize) {
            normalDownloadSize_ = normalSize, smallDownloadSize_ = smallSize;
            if (onFinish) onFinish(std::move(normal), std::move(small));
        },
        true);
}

void AssetManager::RefreshNeedDownloadFile() {
    PreDownloadListCoroutine(
        [this](Names, Names, float normalSize, float smallSize) {
            normalDownloadSize_ = normalSize, smallDownloadSize_ = smallSize;
        },
        true);
}

float AssetManager::GetNeedDownloadSize(bool isNormal, bool isTutorial) {
    float size = 0;
    for (auto& handle : handles_)
        if (handle->assetType != AssetHandle::AssetType::Manifests && handle->isPreDownload &&
            (!isTutorial || handle->isTutorialDownload) && handle->isReDownloadAsset(isNormal))
            size += handle->GetSize(isNormal);
    return size;
}

float AssetManager::GetTotalStrageUseSize(bool isNormal) const {
    float size = 0;
    for (auto& handle : handles_)
        if (handle->assetType != AssetHandle::AssetType::Manifests && handle->isPreDownload)
            size += handle->GetSize(isNormal);
    return size;
}

AssetManager::Names AssetManager::GetTutorialDownloadList(bool isNormal) {
    float& size = isNormal ? normalDownloadSize_ : smallDownloadSize_;
    size = 0;
    Names names;
    for (auto& handle : handles_)
        if (handle->assetType != AssetHandle::AssetType::Manifests && handle->isTutorialDownload &&
            handle->isReDownloadAsset(isNormal)) {
            names.push_back(handle->AssetName);
            size += handle->GetSize(isNormal);
        }
    return names;
}

std::string AssetManager::GetSuffixByDigit(float megabytes) {
    if (!(megabytes >= 1)) return ToOneDecimal(megabytes * 1024) + "KB";
    return megabytes < 1024 ? ToOneDecimal(megabytes) + "MB" : ToOneDecimal(megabytes / 1024) + "GB";
}

void AssetManager::ResetDownloadCount() {
    downloadCompletedSize_ = 0;
    downloadReqCount_ = downloadCompCount_ = 0;
    ResetLoadCount();
}

// ---- stored files

bool AssetManager::CreateLocalFileCacheDirectories() {
    for (auto const folder : AssetFolders::all) {
        std::error_code error;
        fs::create_directories(AssetFolders::Root() + std::string(folder), error);
        if (error) {
            LogError("a folder for downloads cannot be made: " + AssetFolders::Root() + std::string(folder) + ": " +
                     error.message());
            return false;
        }
    }
    return true;
}

std::string AssetManager::BuildAssetLocalCachePath(std::string_view folder, std::string_view file) {
    return AssetFolders::Root() + std::string(folder) + std::string(file);
}
bool AssetManager::AssetFileExists(std::string_view assetName) {
    std::error_code ignored;
    return fs::is_regular_file(BuildAssetLocalCachePath(assetName), ignored);
}

std::string AssetManager::getAssetSavePath(AssetHandle::AssetType type) {
    using Type = AssetHandle::AssetType;
    std::string const root = AssetFolders::Root();
    return type == Type::Manifests ? root + "manifest/" : type == Type::AssetBundle ? root + "a/" : root;
}
std::string AssetManager::getAssetPackagePath(AssetHandle::AssetType type) {
    using Type = AssetHandle::AssetType;
    std::string const root = AssetFolders::Package();
    switch (type) {
        case Type::Manifests:
            return root + "manifest/";
        case Type::AssetBundle:
            return root + "a/";
        case Type::Movie:
            return root + CustomPreference::GetLanguageFolderName();
        case Type::Font:
            return {};
        default:
            return root;
    }
}

void AssetManager::ClearLocalCache(std::string_view folder) {
    std::string const prefix = std::string(folder) + "/";
    EraseHandles([&prefix](auto& handle) { return handle.AssetName.starts_with(prefix); });
    DeleteLocalDatahashByPrefix(prefix);
    DeleteStoredFolder(folder);
}

void AssetManager::ClearManifestAll() {
    ClearManifestOfManifests();
    ClearLocalCache(AssetFolders::DIRECTORY_MANIFEST);
    DeleteAllLocalDatahash();
}
void AssetManager::ClearAssetBundleAll() {
    ClearLocalCache(AssetFolders::DIRECTORY_ASSET_BUNDLE);
    // All bundles are in one folder, even if their names contain others.
    for (auto const ending : {"%.pakrel", "%.lz4"}) DeleteLocalDatahashByPattern(ending);
}
void AssetManager::ClearSoundFileAll() {
    ClearSoundFileBgm();
    ClearSoundFileSe();
    ClearSoundFileVoice();
}
void AssetManager::ClearAllAssetFile() {
    ClearManifestAll();
    ClearAssetBundleAll();
    ClearSoundFileAll();
    ClearMovieAll();
    ClearFontAll();
    ClearTemporaryVoiceFile();
}
}  // namespace quivel
