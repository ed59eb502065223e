// Makes sure that everything the player needs lies on the device: finds out what is missing, asks, and fetches it while
// the player has something to look at.
#pragma once
#include <optional>
#include <string>

#include "engine/device/device.h"
#include "game_setup.h"

namespace quivel {
class ResourceDownloader : public ITitleProc {
public:
    static constexpr float TRANSITIONAL_BGM_DELAY_TIME = 0.5f;
    explicit ResourceDownloader(engine::Component& host) : m_coroutineObj(host) {}
    void Start() override;  // shared by all runs: the lists are worked out only once

    bool IsDownloaded = false;  // in this start-up
    static bool IsTutorial();   // the player can't reach yet what would need all files

private:
    using Names = std::vector<std::string>;
    static engine::Routine CheckManifest(engine::Ref<ResourceDownloader>);
    void SelectUseSmallResource();
    void CheckAndStartNeedDownload();
    void OpenConfirmation();
    void StartResourceDownload();
    static engine::Routine Download(engine::Ref<ResourceDownloader>, Names);
    void EndDownload();
    std::optional<Names>& SelectedDownloadList();
    bool IsNeedDownload() { return SelectedDownloadList() && !SelectedDownloadList()->empty(); }

    engine::Ref<engine::Component> m_coroutineObj;
    std::optional<Names> _normalResourceDownloadList, _smallResourceDownloadList;
    bool IsCheckedManifest = false;
    std::optional<engine::StayAwake> awake_;  // during the download
};
}  // namespace quivel
