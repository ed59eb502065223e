// Assets for game code. Give a list of bundles, download what is missing, load it, use its objects by path, and release
// the list. A bundle stays loaded while any list contains it. Use an AssetGroup to hold assets for a while:
//     AssetGroup tables_;
//     tables_.Load({GetAssetTypePath("rank_data", AssetLoadPathType::Master)},
//                  [](const AssetGroup::Names& missing) { … LoadObject<TextAsset>(path, true) … });
#pragma once
#include <concepts>
#include <memory>

#include "engine/core/component.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/asset_paths.h"

namespace engine {
class Material;
}

namespace quivel {
// Called when everything was loaded or has failed. It can take the names of missing assets.
class AssetGroupCallback {
public:
    using Names = std::vector<std::string>;
    AssetGroupCallback() = default;
    template <class F>
    requires(!std::same_as<std::remove_cvref_t<F>, AssetGroupCallback> &&
             (std::invocable<F&> || std::invocable<F&, const Names&>)) AssetGroupCallback(F&& run) {
        if constexpr (std::invocable<F&, const Names&>) {
            run_ = std::forward<F>(run);
        } else {
            if constexpr (std::same_as<std::remove_cvref_t<F>, std::function<void()>>)
                if (!run) return;
            run_ = [run = std::decay_t<F>(std::forward<F>(run))](const Names&) mutable { run(); };
        }
    }
    void operator()(const Names& missing = {}) const {
        if (run_) run_(missing);
    }

private:
    std::function<void(const Names&)> run_;
};

class ResourcesManager : public engine::Component {
public:
    using Names = std::vector<std::string>;
    using Callback = AssetGroupCallback;
    using AssetLoadPathType = quivel::AssetLoadPathType;
    // Init: it will begin when the server has answered. StopRequest: another download or a film needs the connection.
    enum class BackgroundDownloadState { None, Init, Download, StopRequest };
    enum class StopResult { Paused, Stopped, Finished };

    void Start() override;

    // ---- loading stored files. The callback always comes, with the names that failed. A group can be removed at any
    // time, even while it loads. Files are always read in the background, so Sync and Async do the same. isProgress has
    // no effect on loads.
    engine::Routine LoadAssetGroup(Names, Callback callback = {}, bool isProgress = false,
                                   bool preferSynchronousLoad = false);
    engine::Routine LoadAssetGroupAsync(Names list, Callback callback = {}, bool isProgress = false) {
        return LoadAssetGroup(std::move(list), std::move(callback), isProgress, false);
    }
    engine::Routine LoadAssetGroupSync(Names list, Callback callback = {}, bool isProgress = false) {
        return LoadAssetGroup(std::move(list), std::move(callback), isProgress, true);
    }
    engine::Routine LoadAssetAsync(std::string name, Callback callback);
    void StartCoroutine_LoadAssetGroupAsync(const Names&, Callback callback, bool isProgress = false);
    void StartCoroutine_LoadAssetGroupAsync(const std::string& name, Callback callback, bool isProgress = false) {
        StartCoroutine_LoadAssetGroupAsync(Names{name}, std::move(callback), isProgress);
    }
    void StartCoroutine_LoadAssetGroupSync(const Names&, Callback callback, bool isProgress = false);
    bool QuickLoadAsset(std::string_view name);  // returns true if it is loaded already, and then adds a reference
    Names QuickLoadAssetGroup(const Names&);     // returns the names that must still be loaded
    void RemoveAssetGroup(const Names&);         // removes one reference of each name
    void RemoveAsset(std::string_view name);
    void RegistTemporaryAsset(std::string_view name);  // it stays loaded even if no group uses it

    // ---- loaded objects. Without isServerResources, or if none is loaded, finds those that are built into the
    // application
    template <class T>
    T* LoadObject(std::string_view objectName, bool isServerResources = false, bool /*isIfFindLoad*/ = false) const {
        if (isServerResources && Toolbox::AssetManager)
            if (auto* found = Toolbox::AssetManager->LoadObject<T>(objectName)) return found;
        for (auto* asset : BuiltIn(objectName))
            if (auto* found = dynamic_cast<T*>(asset)) return found;
        return nullptr;
    }
    engine::Asset* LoadObject(std::string_view objectName, bool isServerResources = false) const {
        return LoadObject<engine::Asset>(objectName, isServerResources);
    }

    // ---- names
    static std::string GetAssetTypePath(std::string_view path, AssetLoadPathType type, bool isfetch = false) {
        return quivel::GetAssetTypePath(path, type, isfetch);
    }
    bool ExistsAssetBundleManifest(std::string_view name) const;  // returns true if a manifest lists it
    bool CheckBeforeFileRequeset(std::string_view name) const { return ExistsAssetBundleManifest(name); }
    bool IsLoadedAssetBundle(const std::string& name) const;
    bool IsLoadedAssetBundleAndObjectArrayExist(const std::string& name) const;
    // isNormalCard: the type of the card before its mutation.
    engine::Material* FindCardMaterial(std::int64_t card_id, AssetLoadPathType type, bool isEvol, bool isMutation,
                                       bool isNormalCard) const;
    std::int64_t GetExistingSleeveId(std::int64_t sleeveId) const;  // returns the default sleeve if files are missing
    bool IsExistSleeveNormalMap(std::int64_t sleeveId) const;
    static std::string GetLoadFontFilePath(std::string_view file) { return "f/" + std::string(file); }
    static void AddAssetNotFoundLog(std::string_view path);

    // Number of parallel downloads. AssetManager reads it at its start.
    int _preferredParallelDownloadTasks = 4;

    // Groups of assets that several screens share.
    Names Card3DAssetPathList, Card2DAssetPathList, CardListAssetPathList, BattleListAssetPathList;

    // ---- downloads
    engine::Routine DownloadAssetGroup(Names, Callback callback = {}, bool isProgress = false,
                                       bool isSavePlayerPrefs = false);
    engine::Routine DownloadAssetGroupBackground(Names, Callback callback = {}, bool isProgress = false,
                                                 bool isSavePlayerPrefs = false);
    void RequestDownloadStopForMovie();
    void RequestDownloadStopForMainDownload();
    engine::Routine WaitBgDownloadStopRequestFulfilled();
    // Doesn't stop anything: call it when the background download has ended, to learn why. Paused: for a film, so start
    // the download again afterwards.
    StopResult Stop();
    bool CanStartDownload() const;
    bool CanStartBgDownload() const;
    BackgroundDownloadState BgDownloadState = BackgroundDownloadState::None;
    engine::Event<void(float percent)> onDownloadProgress;  // for the loading screen, 0 to 100

    int GetPreferredParallelDownloadNum() const { return _preferredParallelDownloadTasks; }
    int GetPreferredParallelLoadNum() const { return 8; }
    float GetDownloadCompletedSize() const { return Toolbox::AssetManager->GetDownloadCompletedSize(); }
    float GetDownloadMaxSize() const;
    int GetLoadingMax() const { return Toolbox::AssetManager->GetLoadingMaxCount(); }
    int GetLoadingCompleted() const { return Toolbox::AssetManager->GetLoadingCurrentCount(); }
    void ClearLoadCount() { Toolbox::AssetManager->ResetDownloadCount(); }

private:
    struct Group;
    using GroupPtr = std::shared_ptr<Group>;
    static std::vector<engine::Asset*> BuiltIn(std::string_view path);
    static void AskForNext(const GroupPtr&);
    engine::Routine ParallelAssetListExec(GroupPtr);
    engine::Routine _DownloadAssetGroup(Names, Callback callback, bool isProgress, bool isSavePlayerPrefs,
                                        bool isInBackground);
    Names OutOfDate(const Names&) const;
    // Only one group can download at a time. The group owns the lock, so it is released however the group ends.
    std::weak_ptr<int> downloadSemaphore, backgroundDownload_;
    bool IsBgDownloadToStop() const { return BgDownloadState == BackgroundDownloadState::StopRequest; }
    int loading_ = 0;  // number of loading groups
    bool _stopForMovie = false;
    double pausedAt_ = -1e9;
};

// Owns assets. They are released when it is destroyed or loads others, even during a load; then there is no callback.
// Copies share the assets.
class AssetGroup {
public:
    using Names = ResourcesManager::Names;
    void Load(Names, ResourcesManager::Callback loaded = {});  // replaces the current assets
    void Release() { held_ = nullptr; }
    bool IsLoading() const { return held_ && !held_->isLoaded; }
    bool IsLoaded() const { return held_ && held_->isLoaded; }

private:
    struct Held {
        engine::Ref<ResourcesManager> from;
        Names names;
        bool isLoaded = false;
        ~Held() {
            if (from) from->RemoveAssetGroup(names);
        }
    };
    std::shared_ptr<Held> held_;
};
}  // namespace quivel
