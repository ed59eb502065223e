// Assets as the game uses them: name a group of bundles, have it downloaded where it may be missing, load it, fetch
// the objects by their paths, and release the group. A bundle stays loaded as long as any group lists it. Whoever needs
// assets for a while holds them in an AssetGroup:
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
// Comes when all is there or has failed. It may take the names of what is missing.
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
    enum class BackgroundDownloadState { None, Init, Download, StopRequest };
    enum class StopResult { Paused, Stopped, Finished };

    void Start() override;

    // ---- loading from the stored files. The callback always comes; what could not be read is then missing. A group
    // may be removed at any time: what is still on its way goes when it comes. Files are always read beside the game:
    // Sync and Async do the same.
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
    bool QuickLoadAsset(std::string_view name);  // true: it was loaded already, and has one reference more
    Names QuickLoadAssetGroup(const Names&);     // what is left to be loaded
    void RemoveAssetGroup(const Names&);         // one reference of each name
    void RemoveAsset(std::string_view name);
    void RegistTemporaryAsset(std::string_view name);  // stays loaded when its last group goes

    // ---- loaded objects; without isServerResources, or if none is loaded, those built into the application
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
    bool ExistsAssetBundleManifest(std::string_view name) const;  // a manifest lists it
    bool CheckBeforeFileRequeset(std::string_view name) const { return ExistsAssetBundleManifest(name); }
    bool IsLoadedAssetBundle(const std::string& name) const;
    bool IsLoadedAssetBundleAndObjectArrayExist(const std::string& name) const;
    // isNormalCard: of the card that a mutation came from.
    engine::Material* FindCardMaterial(std::int64_t card_id, AssetLoadPathType type, bool isEvol, bool isMutation,
                                       bool isNormalCard) const;
    std::int64_t GetExistingSleeveId(std::int64_t sleeveId) const;  // the default one where files are missing
    bool IsExistSleeveNormalMap(std::int64_t sleeveId) const;
    static std::string GetLoadFontFilePath(std::string_view file) { return "f/" + std::string(file); }
    static void AddAssetNotFoundLog(std::string_view path);

    // Files that come at a time. The asset manager asks when it starts.
    int _preferredParallelDownloadTasks = 4;

    // Groups that several screens share.
    Names Card3DAssetPathList, Card2DAssetPathList, CardListAssetPathList, BattleListAssetPathList;

    // ---- downloads
    engine::Routine DownloadAssetGroup(Names, Callback callback = {}, bool isProgress = false,
                                       bool isSavePlayerPrefs = false);
    engine::Routine DownloadAssetGroupBackground(Names, Callback callback = {}, bool isProgress = false,
                                                 bool isSavePlayerPrefs = false);
    void RequestDownloadStopForMovie();
    void RequestDownloadStopForMainDownload();
    engine::Routine WaitBgDownloadStopRequestFulfilled();
    StopResult Stop();
    bool CanStartDownload() const;
    bool CanStartBgDownload() const;
    BackgroundDownloadState BgDownloadState = BackgroundDownloadState::None;
    engine::Event<void(float percent)> onDownloadProgress;  // for the loading view, 0 to 100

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
    // One group downloads at a time. It holds the lock itself, so it is free however the group ends.
    std::weak_ptr<int> downloadSemaphore, backgroundDownload_;
    bool IsBgDownloadToStop() const { return BgDownloadState == BackgroundDownloadState::StopRequest; }
    int loading_ = 0;  // groups
    bool _stopForMovie = false;
    double pausedAt_ = -1e9;
};

// Assets with an owner. They are given back when it dies or takes others, whatever state their load is in, and then it
// is not called back any more. Copies hold them together.
class AssetGroup {
public:
    using Names = ResourcesManager::Names;
    void Load(Names, ResourcesManager::Callback loaded = {});  // in place of what it held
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
