// Makes sure that all needed files are on the device. It finds the missing ones, asks the player, and downloads them on
// a screen with things to look at.
#pragma once
#include <optional>
#include <string>

#include "game/ui/view_scene.h"
#include "game_setup.h"

namespace quivel {
class ResourceDownloader : public ITitleProc {
public:
    using Names = std::vector<std::string>;
    using Done = std::function<void()>;
    static constexpr float TRANSITIONAL_BGM_DELAY_TIME = 0.5f, WAIT_BEFORE_RETRY_BACKGROUND_DOWNLOAD = 5;
    explicit ResourceDownloader(engine::Component& host) : m_coroutineObj(host) {}
    void Start() override;  // shared by all runs, so that the lists are only calculated once

    bool IsDownloaded = false;  // since the program's start
    static bool IsTutorial();   // the player can't yet reach the screens that need all files

    // ---- at the end of the tutorial: downloads the remaining files and opens the next screen; call
    // CalculatePredownloadList first, on a new downloader
    using OnLists = std::function<void(const Names& normal, const Names& small)>;
    void CalculatePredownloadList(OnLists onFinish);
    bool IsNeedDownload() { return SelectedDownloadList() && !SelectedDownloadList()->empty(); }
    void DownloadAssetList(ViewScene nextScene, ChangeViewSceneParam param = {});  // only if a download is needed
    void DownloadAsset(ViewScene nextScene, ChangeViewSceneParam param);           // without confirmation
    static void BackToTitle();
    void ClearDownloadList();

    // ---- in the background, during the tutorial; it continues when the caller is destroyed
    // Offers the download. `start` is called after either answer. hasAgreed: the player has just agreed to the whole
    // download.
    static void ShowTutorialBgDownloadDialog(Done start, bool hasAgreed);
    // Also starts the download after `start`, if the player agreed.
    static void ShowDialogAndStartDownload(Done start, bool hasAgreed);
    static engine::Routine StartBackgroundDownloadWhenReady();
    static inline bool IsBackgroundDownload = false;  // the player has agreed
    static inline float BgDownloadSize = 0;           // in megabytes

private:
    static engine::Routine CheckManifest(engine::Ref<ResourceDownloader>);
    static engine::Routine ListMissing(engine::Ref<ResourceDownloader>, OnLists);
    void SelectUseSmallResource();
    void CheckAndStartNeedDownload();
    void OpenConfirmation();
    void StartResourceDownload();
    std::optional<Names>& SelectedDownloadList();
    static void StartBackgroundDownload();
    static engine::Routine DownloadInBackground();
    static void EndBackgroundDownload();
    static engine::Routine WaitAndRetryBackgroundDownload();

    engine::Ref<engine::Component> m_coroutineObj;
    std::optional<Names> _normalResourceDownloadList, _smallResourceDownloadList;
    bool IsCheckedManifest = false;
    bool hasAgreed_ = false;  // in the first question of this start
    static inline Names _bgDownloadList;
};
}  // namespace quivel
