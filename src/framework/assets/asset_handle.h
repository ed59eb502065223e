// A file from the content server: its expected hashes, the requests for it, and a count of its users. A handle
// completes its requests one by one, and answers each of them.
#pragma once
#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/assets/asset.h"
#include "engine/core/routine.h"
#include "framework/assets/asset_request.h"

namespace engine {
class AssetBundle;
}

namespace quivel {
struct AssetObject {
    std::string basePath;  // in the bundle, in lower case, with ".any" added
    std::unique_ptr<engine::Asset> baseObject;
};

// What handles need from the AssetManager.
class IAssetHost {
public:
    virtual ~IAssetHost() = default;
    virtual bool IsRegistered(const AssetHandle&) const = 0;  // false: the result of a job isn't needed any more

    using Job = std::function<engine::Routine()>;
    virtual void AddDownloadJob(Job, std::function<void()> cancelAction) = 0;
    virtual void AddLoadJob(Job) = 0;
    virtual bool IsDownloadInBackground() const = 0;

    virtual std::string GetLocalDatahash(const std::string& name) = 0;
    virtual void SaveLocalDatahash(const std::string& name, const std::string& hash) = 0;
    virtual void DeleteLocalDatahash(const std::string& name) = 0;

    virtual void SetAssetBundle(const std::string& filename, std::shared_ptr<engine::AssetBundle>,
                                bool keepsObjects) = 0;
    virtual void SetObjectList(const std::string& filename, std::vector<AssetObject>) = 0;
    virtual void CloseArchive(const std::string& filename) = 0;  // its objects stay loaded
    virtual bool HasObjectList(const std::string& filename) const = 0;
    virtual void UnloadAssetBundle(const std::string& filename) = 0;
    virtual bool StaysOpen(std::string_view filename) const = 0;

    virtual void AddCueSheet(const std::string& filename, const std::string& directory) = 0;
    virtual void RemoveCueSheet(const std::string& filename) = 0;

    virtual void KeepManifestOfManifests(std::string text, bool isSub) = 0;
    virtual void ReadManifest(const AssetHandle&) = 0;

    virtual void AddDownloadCompletedSize(float megabytes) = 0;
    virtual void AddManifestCount() = 0;
    virtual void AddLoadingCurrentCount() = 0;
};

class AssetHandle : public std::enable_shared_from_this<AssetHandle> {
public:
    enum class AssetType : std::uint8_t { Manifests, AssetBundle, Sound, TemporarySound, Movie, Font };
    enum class RequestType : std::uint8_t { None, Download, Load };
    enum class Phase : std::uint8_t { Idle, Downloading, Loading };
    static constexpr float BACKGROUND_DOWNLOAD_WAIT_BEFORE_RETRY_SECONDS = 5;
    static constexpr int MANIFEST_INDEX_FILE_NAME = 0, MANIFEST_INDEX_DATA_HASH = 1, MANIFEST_INDEX_CATEGORY = 2,
                         MANIFEST_INDEX_FILE_SIZE = 3, MANIFEST_INDEX_SMALL_HASH = 4, MANIFEST_INDEX_SMALL_SIZE = 5;
    static constexpr std::string_view manifestOfManifestName = "manifest_assetmanifest";

    // The expected hash. None: any, so the file is always downloaded again. "": unknown, so it can't be downloaded.
    using Hash = std::optional<std::string>;
    AssetHandle(IAssetHost&, std::string_view name, Hash expectedDataHash, std::string_view category = {},
                std::string_view size = {}, Hash smallHash = {}, std::string_view smallSize = {},
                bool isManifest = false);

    // ---- description
    const std::string AssetName;
    // "" or a path such as "a/b/"
    std::string_view directory() const { return std::string_view(AssetName).substr(0, nameAt_); }
    std::string_view filename() const { return std::string_view(AssetName).substr(nameAt_); }
    Hash manifestDataHash, SmallDataHash;
    float manifestDataSize = 0, ManifestSmallDataSize = 0;  // in megabytes
    AssetType assetType = AssetType::Manifests;
    bool isUsable = true;  // false: unknown type; requests are answered without doing anything
    bool isPreDownload = false, isTutorialDownload = false;
    // stays loaded without users until UnloadCommon() or UnloadTemporary()
    bool unloadCommon = false, unloadTemporary = false;
    // a second registration only updates the hashes, and reopening it keeps the old objects
    bool isMultipleHandleIgnorAsset = false;
    bool isSubManifest = false;

    bool IsAssetBundle() const { return assetType == AssetType::AssetBundle; }
    bool IsSound() const { return assetType == AssetType::Sound || assetType == AssetType::TemporarySound; }
    bool IsSoundVoice() const { return IsSound() && (filename().starts_with('v') || filename().starts_with('c')); }
    bool IsMovie() const { return assetType == AssetType::Movie; }
    bool IsManifestOfManifests() const {
        return assetType == AssetType::Manifests && AssetName == manifestOfManifestName;
    }

    const Hash& WantedHash(bool isNormalSizeResource) const;
    const Hash& SelectedHash() const;  // for the size in use
    float GetSize(bool isNormal) const { return isNormal ? manifestDataSize : ManifestSmallDataSize; }
    std::string dataHash() const { return host_.GetLocalDatahash(AssetName); }  // hash of the stored file; "": none
    bool isReDownloadAsset(bool isNormalSizeResource) const;  // true if the stored file is missing or outdated
    std::string BuildURL() const;
    std::string BuildLocalCachePath() const;
    void CopyWithCatchException(const AssetHandle& source);

    // ---- requests
    using Context = std::shared_ptr<const AssetRequestContext>;
    void Download(Context context) { Ask({RequestType::Download, std::move(context)}); }
    void Load(Context context) { Ask({RequestType::Load, std::move(context)}); }
    bool QuickLoadIfPossible();  // returns true if it is loaded already, and then adds a reference
    void AddReference() { ++reference; }
    // These remove a reference. If a job is running, they wait for its end.
    void Unload() { Ask({RequestType::None, {}, &AssetHandle::ReleaseNow}); }
    void UnloadTemporary() { Ask({RequestType::None, {}, &AssetHandle::ReleaseTemporaryNow}); }
    void UnloadCommon() { Ask({RequestType::None, {}, &AssetHandle::ReleaseCommonNow}); }

    int reference = 0;  // number of references; only successful loads add one
    Phase phase() const { return phase_; }

private:
    struct Request {
        RequestType type = RequestType::None;
        Context context;
        void (AssetHandle::*release)() = nullptr;
    };
    class SemaphoreUnit;
    void Ask(Request);
    void Next();
    void Fin(const Context&);  // calls back and starts the next request
    void SetKind(bool isManifest);
    void ReleaseNow();
    void ReleaseTemporaryNow();
    void ReleaseCommonNow();
    bool IsLastReference();  // removes a reference; returns true if it was the last one
    void LoadPostProcess();
    bool IsAwaited() const;  // true if a request other than a background download waits for it

    using Self = std::shared_ptr<AssetHandle>;
    static engine::Routine DownloadJob(Self, Context);
    static engine::Routine Fetch(Self, Context, bool isRepair = false);
    static engine::Routine LoadJob(Self, Context);
    static engine::Routine OpenBundle(Self, Context);
    struct Opened;
    static engine::Routine ReadBundle(Self, std::shared_ptr<Opened>);
    static engine::Routine CheckJob(Self);
    void TakeRepairedSound();

    IAssetHost& host_;
    std::deque<Request>& Requests();
    std::unique_ptr<std::deque<Request>> requests_;  // null for most handles, because they never get a request
    std::uint32_t nameAt_ = 0;
    int emptyHanded_ = 0;  // number of failed loads; their users will remove references that were never added
    bool isChecked_ = false;
    Phase phase_ = Phase::Idle;
};

// Names from outside become paths, so none may lead out of the program's folder.
bool IsSafeAssetName(std::string_view);
}  // namespace quivel
