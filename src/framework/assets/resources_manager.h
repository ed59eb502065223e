// Assets as the game uses them: name a group of bundles, have it downloaded where it may be missing, load it, fetch
// the objects by their paths, and release the group. A bundle stays loaded as long as any group lists it.
//     std::vector<std::string> group{resources.GetAssetTypePath("rank_data", AssetLoadPathType::Master, false)};
//     resources.StartCoroutine_LoadAssetGroupAsync(group, [=] { … LoadObject<TextAsset>(path, true) … });
#pragma once
#include "engine/core/component.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/asset_paths.h"

namespace engine {
class Material;
}

namespace quivel {
class ResourcesManager : public engine::Component {
public:
    using Names = std::vector<std::string>;
    using Callback = std::function<void()>;
    using AssetLoadPathType = quivel::AssetLoadPathType;
    enum class BackgroundDownloadState { None, Init, Download, StopRequest };
    enum class StopResult { Paused, Stopped, Finished };

    void Start() override;

    // ---- loading from the stored files. The callback always comes; what could not be read is then missing.
    engine::Routine LoadAssetGroup(Names, Callback callback = {}, bool isProgress = false, bool preferSynchronousLoad = false);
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
    bool QuickLoadAsset(std::string_view name);       // true: it was loaded already, and has one reference more
    Names QuickLoadAssetGroup(const Names&);          // what is left to be loaded
    void RemoveAssetGroup(const Names&);              // one reference of each name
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
    engine::Material* FindCardMaterial(std::int64_t card_id, AssetLoadPathType type, bool isEvol, bool isMutation, bool isNormalCard) const;
    std::int64_t GetExistingSleeveId(std::int64_t sleeveId) const;  // the default one where files are missing
    bool IsExistSleeveNormalMap(std::int64_t sleeveId) const;
    static std::string GetLoadFontFilePath(std::string_view file) { return "f/" + std::string(file); }
    static void AddAssetNotFoundLog(std::string_view path);

    // Groups that several screens share.
    Names Card3DAssetPathList, Card2DAssetPathList, CardListAssetPathList, BattleListAssetPathList;

    // ---- downloads
    engine::Routine DownloadAssetGroup(Names, Callback callback = {}, bool isProgress = false, bool isSavePlayerPrefs = false);
    engine::Routine DownloadAssetGroupBackground(Names, Callback callback = {}, bool isProgress = false, bool isSavePlayerPrefs = false);
    void RequestDownloadStopForMovie();
    void RequestDownloadStopForMainDownload();
    engine::Routine WaitBgDownloadStopRequestFulfilled();
    StopResult Stop();
    bool CanStartDownload() const;
    bool CanStartBgDownload() const;
    BackgroundDownloadState BgDownloadState = BackgroundDownloadState::None;
    engine::Event<void(float percent)> onDownloadProgress;  // for the loading view, 0 to 100

    int GetPreferredParallelDownloadNum() const { return 4; }
    int GetPreferredParallelLoadNum() const { return 8; }
    float GetDownloadCompletedSize() const { return Toolbox::AssetManager->GetDownloadCompletedSize(); }
    float GetDownloadMaxSize() const;
    int GetLoadingMax() const { return Toolbox::AssetManager->GetLoadingMaxCount(); }
    int GetLoadingCompleted() const { return Toolbox::AssetManager->GetLoadingCurrentCount(); }
    void ClearLoadCount() { Toolbox::AssetManager->ResetDownloadCount(); }

private:
    struct Group {  // of jobs that share their places and their fate
        Names names;
        int places = 0;
        bool isDownload = false, isProgress = false, preferSynchronousLoad = false;
        std::shared_ptr<AssetErrorState> errors = std::make_shared<AssetErrorState>();
    };
    static std::vector<engine::Asset*> BuiltIn(std::string_view path);
    engine::Routine ParallelAssetListExec(std::shared_ptr<Group>);
    engine::Routine _DownloadAssetGroup(Names, Callback callback, bool isProgress, bool isSavePlayerPrefs);
    Names OutOfDate(const Names&) const;
    // One group loads and one downloads at a time. Each holds its lock itself, so it is free however the group ends.
    std::weak_ptr<int> loadSemaphore, downloadSemaphore;
    bool _stopForMovie = false;
};
}  // namespace quivel
