// Makes sure that everything the player needs lies on the device: finds out what is missing, asks, and fetches it while
// the player has something to look at.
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
    void Start() override;  // shared by all runs: the lists are worked out only once

    bool IsDownloaded = false;  // in this start-up
    static bool IsTutorial();   // the player can't reach yet what would need all files

    // ---- at the end of the tutorial: the rest, and then the next screen. First the lists, with a new downloader.
    using OnLists = std::function<void(const Names& normal, const Names& small)>;
    void CalculatePredownloadList(OnLists onFinish);
    bool IsNeedDownload() { return SelectedDownloadList() && !SelectedDownloadList()->empty(); }
    void DownloadAssetList(ViewScene nextScene, ChangeViewSceneParam param = {});  // only if there is anything
    void DownloadAsset(ViewScene nextScene, ChangeViewSceneParam param);           // without a question
    static void BackToTitle();
    void ClearDownloadList();

    // ---- in the background, while a player is in the tutorial. It outlives whoever began it.
    static void ShowTutorialBgDownloadDialog(Done start);  // the offer; start comes after it in any case
    static void ShowDialogAndStartDownload(Done start);    // and the download after that, if the player wants it
    static engine::Routine StartBackgroundDownloadWhenReady();
    static inline bool IsBackgroundDownload = false;  // the player wants it
    static inline float BgDownloadSize = 0;           // megabytes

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
    static inline Names _bgDownloadList;
};
}  // namespace quivel
