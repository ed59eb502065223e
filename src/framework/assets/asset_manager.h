// All files on the content server, their stored copies, and the open bundles. Part of the framework. Game code usually
// uses ResourcesManager instead.
#pragma once
#include <array>
#include <map>
#include <set>
#include <unordered_map>

#include "engine/core/component.h"
#include "framework/assets/asset_folders.h"
#include "framework/assets/asset_handle.h"
#include "framework/assets/async_job.h"
#include "framework/assets/manifest_datahash_kvs.h"
#include "framework/data/ordered_map.h"

namespace quivel {
// An entry of bundles_, stored under its file name. It can outlive its bundle, so finding an entry
// doesn't prove that the bundle is open: test assetBundle before using it.
struct AssetBundleObject {
    std::shared_ptr<engine::AssetBundle> assetBundle;  // null after its archive was closed
    std::vector<AssetObject> objectArray;
};

// Leads from names to objects in stages. Manifests fill handles_ with an AssetHandle for a name,
// RequestDownload brings its file into the local cache, CacheAsset makes its content available,
// and LoadObject then searches the loaded objects. A stage relies on the ones before it: a name
// without a handle gives null in the request callbacks. Handles are built with a reference to this
// object and use it through IAssetHost, so it must outlive their use of it.
class AssetManager : public engine::Component, public IAssetHost {
public:
    using Names = std::vector<std::string>;
    using Context = AssetHandle::Context;
    static constexpr int BACKGROUND_DOWNLOAD_BETWEEN_JOBS_WAIT_FRAMES = 5;
    // Two of these names are only parts of file names. PrepareManifestList appends
    // assetbundleManifestName to a category, so "bg" gives "bg_assetmanifest", and
    // movieManifestName gets "_" and the language in lower case. The sound and font names are used
    // unchanged.
    static constexpr std::string_view manifestOfManifestName = AssetHandle::manifestOfManifestName,
                                      assetbundleManifestName = "_assetmanifest", soundManifestName = "soundmanifest",
                                      movieManifestName = "moviemanifest", fontManifestName = "fontmanifest",
                                      commonShaderAssetName = "card_shader_common.pakrel";
    // A category leads to one manifest to load, so a new entry here also raises
    // GetManifestMaxCount. The category "font" gives "font_assetmanifest", which is a different
    // manifest from fontManifestName.
    static constexpr std::array categoryNames{"bg",        "card",       "effect",   "master",  "story",
                                              "ui",        "uidownload", "tutorial", "packbox", "uilang",
                                              "storylang", "font",       "sleeve"};

    AssetManager();
    ~AssetManager() override;
    void Start() override;  // registers itself when ResourcesManager exists
    void LateUpdate() override;
    void OnApplicationPause(bool paused) override;
    void OnDestroy() override;

    // ---- handles
    // returns false and logs a line if the name exists
    bool RegistHandle(const std::string& name, std::shared_ptr<AssetHandle>);
    // Returns null for an unknown name, which IsEnableAssetName uses as its test. The result
    // shares ownership, so a handle the caller keeps stays alive even after EraseHandles has
    // dropped it from the list.
    std::shared_ptr<AssetHandle> GetAssetHandle(std::string_view name, bool warning = false) const;
    bool IsEnableAssetName(std::string_view name) const { return GetAssetHandle(name) != nullptr; }
    // This is the live list, not a copy. Registering or erasing a handle can move its elements, so
    // don't do either while iterating over it.
    const std::vector<std::shared_ptr<AssetHandle>>& Handles() const { return handles_; }
    bool IsTemporaryVoice(const std::string& file) const { return _temporaryVoiceNameList.contains(file); }
    bool IsRegistered(const AssetHandle&) const override;

    // ---- open bundles
    const AssetBundleObject* GetAssetBundleObject(const std::string& filename) const;
    // Tells whether there is an entry, without looking at its assetBundle, which may be null by
    // then.
    bool HasObjectList(const std::string& filename) const override { return GetAssetBundleObject(filename) != nullptr; }
    void SetAssetBundle(const std::string& filename, std::shared_ptr<engine::AssetBundle>,
                        bool isMultipleHandleIgnorAsset) override;
    void SetObjectList(const std::string& filename, std::vector<AssetObject>) override;
    void CloseArchive(const std::string& filename) override;
    void UnloadAssetBundle(const std::string& filename) override;
    void ClearAssetCacheAssetBundle();  // closes everything; then the manifests must be read again
    int assetbundleOpenCount() const;
    // Counts entries, including those whose assetBundle is null, so it can be higher than the
    // number of open bundles.
    int assetbundleListCount() const { return int(bundles_.size()); }

    // Returns a loaded object whose path in its bundle ends with this name. Prefers paths in which the name begins a
    // part.
    template <class T>
    T* LoadObject(std::string_view objectName) const {
        // FindObject offers candidates to the lambda, which accepts one by returning true. An
        // object of another type makes dynamic_cast give null, so it is refused and the search can
        // go on to the next one. The search must end at the first true: a later refusal would set
        // found back to null. The caller gets a plain pointer and doesn't own the object.
        T* found = nullptr;
        FindObject(objectName,
                   [&found](engine::Asset& asset) { return (found = dynamic_cast<T*>(&asset)) != nullptr; });
        return found;
    }

    void UnloadAsset(std::string_view name);
    void UnloadTemporaryAsset(std::string_view name);
    void UnloadCommonAsset(std::string_view name);
    void UnloadAssetAll();  // removes one reference of each handle
    void UnloadTemporaryAssetAll();
    void UnloadCommonAssetAll();
    void RegistCommonAsset(std::string_view name);
    void RegistTemporaryAsset(std::string_view name);
    void AddNoUnloadAssetGroupName(std::string_view name);
    void RemoveUnloadAssetGroupName(std::string_view name);
    bool StaysOpen(std::string_view filename) const override;

    // ---- requests. Each calls back exactly once. The callback gets null for an unknown name.
    void CacheAsset(std::string_view name, Context);
    void CacheAsset(std::string_view name, std::function<void()> callback);
    void CachePersistantAssetBeforeManifestLoad(const std::string& name, Context);  // uses the stored file as it is
    void RequestDownload(const std::string& name, bool isManifest, Context, bool isSubMani = false);
    void RequestDownload(const std::string& name, bool isManifest, std::function<void()> callback,
                         bool isSubMani = false);
    // Same as RequestDownload, but with the flag last and isSubMani left at false.
    void DownloadAsset(const std::string& name, Context context, bool isManifest) {
        RequestDownload(name, isManifest, std::move(context));
    }
    void AddDownloadJob(Job, std::function<void()> cancelAction) override;
    void AddLoadJob(Job) override;
    // Also true while the queue doesn't exist yet. That test has to come first, because downloads_
    // is null then.
    bool IsDownloadJobIdle() const { return !downloads_ || downloads_->IsIdle(); }
    void CancelDownloadAsyncJob();
    void SetDownloadAsBg(bool on);  // slower, and without questions to the player
    bool IsBackgroundDownload = false;
    // Gives code that knows only IAssetHost the same flag that others read and write directly.
    bool IsDownloadInBackground() const override { return IsBackgroundDownload; }

    // ---- manifests
    // isTutorialDL has no effect: it always reads all manifests.
    engine::Routine InitializeManifest(std::function<void()> callback = {}, bool isTutorialDL = false);
    engine::Routine TryDownloadManifestOfManifest();
    engine::Routine DownloadManifestOfManifest(std::string name, std::function<void()> onError, bool isSubMani);
    void PrepareManifestList(Names& download, Names& load, bool extra);
    void DecideMovieManifestName();
    engine::Routine InitializeSoundManifest();
    engine::Routine InitializeMovieManifest();
    // Resets the optional instead of emptying its text, because its mere presence makes
    // ReadManifestOfManifests pick rows by language. After this call that method has nothing to
    // read and logs an error until a new text is kept.
    void ClearManifestOfManifests() { manifestOfManifests.clear(), manifestOfManifests_sub.reset(); }
    void KeepManifestOfManifests(std::string text, bool isSub) override;
    void ReadManifest(const AssetHandle&) override;
    void RegistManifestRows(std::string text, std::string_view manifest);
    // Text from KeepManifestOfManifests, held in memory until InitializeManifest has finished with
    // it. Empty counts as not loaded.
    std::string manifestOfManifests;
    // Set only if the text language differs from the language of sound and movies. It then
    // supplies the row of the sound manifest.
    std::optional<std::string> manifestOfManifests_sub;
    // Empty until DecideMovieManifestName runs. It doesn't follow a change of language by itself,
    // so call that method again before relying on it.
    std::string currentMovieManifestName;
    Names categoryNameList{categoryNames.begin(), categoryNames.end()};
    int GetManifestMaxCount() const { return int(categoryNameList.size()); }
    // The 3 are the sound, movie and font manifests, which PrepareManifestList adds when extra is
    // set. With the 13 categories above that makes 16.
    int GetManifestCount() const { return GetManifestMaxCount() + 3; }
    int GetManifestCompleteCount() const { return loadingManifestCompCount_; }
    // Counts towards GetManifestCount. ResetLoadCount sets it back to 0 together with the loading
    // counters.
    void AddManifestCount() override { ++loadingManifestCompCount_; }

    // ---- hashes of the stored files
    ManifestDatahashKVS* GetLocalDatahashStore();  // null if it was damaged, until the next restart
    static std::string GetLocalDatahashStorePath() { return AssetFolders::Root() + "manifest.db"; }
    std::string GetLocalDatahash(const std::string& name) override;
    void SaveLocalDatahash(const std::string& name, const std::string& hash) override;
    void DeleteLocalDatahash(const std::string& name) override;
    void DeleteLocalDatahash(const Names&);  // in one step
    void DeleteLocalDatahashByPrefix(std::string_view prefix);
    // Takes a pattern, not plain text: pass names or prefixes through EscapeLocalDatahashPattern
    // first and check that it returned a value.
    void DeleteLocalDatahashByPattern(const std::string& escapedPattern);
    void DeleteAllLocalDatahash();
    // An empty optional and an empty list are different results, so test the optional before
    // reading the names.
    std::optional<Names> FindLocalDatahashByPattern(const std::string& escapedPattern);
    std::optional<std::string> EscapeLocalDatahashPattern(std::string_view text);
    void DisableDatahashCache();
    void FlushLocalDatahash();  // new entries are written after some seconds, or now
    void UnloadManifestHashDB();
    bool CheckSavedDataAccuracy(const Names&);  // returns true if the files have the stored hashes
    bool DeletePakrelAssetHash(const Names&);   // so that they are downloaded again
    bool IsResourceDataBaseError = false;

    // ---- lists and sizes; sizes are in megabytes
    engine::Routine DownloadAssetBundleAll(std::function<void()> callback);
    engine::Routine DownloadSoundAll(std::function<void()> callback);
    engine::Routine DownloadMovieAll(std::function<void()> callback);
    using OnLists = std::function<void(Names normal, Names small)>;
    using OnListsAndSizes = std::function<void(Names normal, Names small, float normalSize, float smallSize)>;
    engine::Routine PreDownloadListCoroutine(OnLists onFinish);
    // Unlike the overload above, this one is no routine that can be awaited. The lists and their
    // sizes reach the caller only through onFinish.
    void PreDownloadListCoroutine(const OnListsAndSizes& onFinish, bool withTutorial);
    void RefreshNeedDownloadFile();
    // Returns the stored number without measuring anything, so it is 0 until the sizes have been
    // worked out.
    float GetDownloadSize(bool isNormal) const { return isNormal ? normalDownloadSize_ : smallDownloadSize_; }
    float GetNeedDownloadSize(bool isNormal, bool isTutorial);
    float GetTotalStrageUseSize(bool isNormal) const;
    Names GetTutorialDownloadList(bool isNormal);
    static std::string GetSuffixByDigit(float megabytes);

    // ---- progress
    void ResetDownloadCount();
    void ResetLoadCount() { loadingReqCount_ = loadingCompCount_ = loadingManifestCompCount_ = 0; }
    // -1 stands for one file: AddDownloadMaxCount(-1) adds 1, and AddDownloadMaxCount(10) adds 10.
    // Other negative numbers are added as they are and lower the total.
    void AddDownloadMaxCount(int n) { downloadReqCount_ += n == -1 ? 1 : n; }
    void AddDownloadCurrentCount() { ++downloadCompCount_; }
    void AddDownloadCompletedSize(float size) override { downloadCompletedSize_ += size; }
    void AddLoadingMaxCount(int n) { loadingReqCount_ += n == -1 ? 1 : n; }
    void AddLoadingCurrentCount() override { ++loadingCompCount_; }
    int GetDownloadMaxCount() const { return downloadReqCount_; }
    int GetDownloadCurrentCount() const { return downloadCompCount_; }
    float GetDownloadCompletedSize() const { return downloadCompletedSize_; }
    int GetLoadingMaxCount() const { return loadingReqCount_; }
    int GetLoadingCurrentCount() const { return loadingCompCount_; }

    // ---- stored files
    static bool CreateLocalFileCacheDirectories();
    static std::string GetAssetSaveRootPath() { return AssetFolders::Root(); }
    static std::string BuildAssetLocalCachePath(std::string_view folder, std::string_view file);
    static std::string BuildAssetLocalCachePath(std::string_view assetName) {
        return BuildAssetLocalCachePath("", assetName);
    }
    static bool AssetFileExists(std::string_view assetName);
    static std::string getAssetSavePath(AssetHandle::AssetType);
    static std::string getAssetPackagePath(AssetHandle::AssetType);
    void ClearLocalCache(std::string_view folder);
    void ClearManifestAll();
    void ClearAssetBundleAll();
    void ClearSoundFileAll();
    void ClearSoundFileBgm() { ClearLocalCache(AssetFolders::DIRECTORY_BGM); }
    void ClearSoundFileSe() { ClearLocalCache(AssetFolders::DIRECTORY_SE); }
    void ClearSoundFileVoice() { ClearLocalCache(AssetFolders::DIRECTORY_VOICE); }
    void ClearMovieAll() { ClearLocalCache(AssetFolders::DIRECTORY_MOVIE); }
    void ClearFontAll() { ClearLocalCache(AssetFolders::DIRECTORY_FONT); }
    void ClearTemporaryVoiceFile() { ClearLocalCache(AssetFolders::DIRECTORY_TEMPORARY_VOICE); }
    void ClearTemporaryFileAll() { ClearTemporaryVoiceFile(); }
    void ClearAllAssetFile();

private:
    void AddCueSheet(const std::string& filename, const std::string& directory) override;
    void RemoveCueSheet(const std::string& filename) override;
    static engine::Routine Begin(AssetManager*);
    bool Add(std::shared_ptr<AssetHandle>);
    // Drops the handles for which the function returns true. handlePlaces_ has to change with
    // handles_, or names would lead to the wrong handles.
    void EraseHandles(const std::function<bool(const AssetHandle&)>&);
    void RegistManifest(std::string_view name, std::string_view hash, std::string_view category,
                        std::string_view size = {});
    void ReadManifestOfManifests();
    template <class Result, class Use>
    Result WithStore(Result none, Use use);  // handles errors of a damaged record
    void HandleLocalDatahashException(const std::exception&);
    void FindObject(std::string_view objectName, const std::function<bool(engine::Asset&)>& take) const;
    void ForgetObjects(AssetBundleObject&, bool keeps);
    // Takes a pointer to a const method of AssetHandle that returns bool, so one function can list
    // the names of different kinds of assets.
    Names NamesOf(bool (AssetHandle::*kind)() const) const;
    engine::Routine DownloadAll(Names, std::function<void()> callback);

    std::vector<std::shared_ptr<AssetHandle>> handles_;  // in the order of registration
    // Leads from a name to its place in handles_. The keys are views and don't own their text, so
    // that text must live as long as the entry. Erasing a handle shifts the places of those behind
    // it.
    std::unordered_map<std::string_view, std::uint32_t> handlePlaces_;
    std::unordered_map<std::string, std::unique_ptr<AssetBundleObject>> bundles_;
    // Owns neither the object nor the text of its path. A Place must therefore be removed before
    // the objects and names it points to are gone.
    struct Place {
        engine::Asset* asset;
        std::string_view path;  // without ".any"
    };
    // A path "ui/shop/icon.png" is kept as "ui/shop/icon" under the key "icon". Objects from
    // different folders with the same last part share one vector, so a longer name must still be
    // compared with path.
    std::unordered_map<std::string, std::vector<Place>> objects_;  // by the last part of the path
    std::vector<AssetObject> kept_;                                // objects in use whose bundle was opened again
    Names NoUnloadAssetName;
    // std::less<> lets the set be searched with a string_view, without building a string first.
    std::set<std::string, std::less<>> _temporaryVoiceNameList;

    // Separate queues, so a long download doesn't hold up loading. Either can be null, so test it
    // before use.
    std::unique_ptr<AsyncJob> downloads_, loads_;
    std::unique_ptr<ManifestDatahashKVS> _localDatahashStore;
    bool _isLocalDatahashStoreRecoveryMode = false;
    double flushAt_ = 0, openStoreAt_ = 0;

    // Req counts what was asked for and Comp what is finished. Progress is the ratio of the two,
    // so guard against a Req of 0 before dividing.
    int downloadReqCount_ = 0, downloadCompCount_ = 0, loadingReqCount_ = 0, loadingCompCount_ = 0,
        loadingManifestCompCount_ = 0;
    float downloadCompletedSize_ = 0, normalDownloadSize_ = 0, smallDownloadSize_ = 0;
};
}  // namespace quivel
