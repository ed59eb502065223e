// Voices that are only downloaded for the chapter that needs them.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "framework/assets/resources_manager.h"
#include "game/scenario/scenario_id.h"

namespace quivel {
struct ScenarioTemporaryVoice {
    struct ScenarioInfo {
        int SectionId = 0;
        std::optional<int> ChapterClassId;
        std::string ChapterId;
        std::optional<int> SubChapterId;
        bool ExistsSecondHalf = false;
    };
    struct DownloadInfo {
        std::vector<std::string> AssetNames;
        float TotalSize = 0;  // in megabytes
        bool NeedsDownload() const { return !AssetNames.empty(); }
    };
    // Finds what is missing. `done` is always called; an unreadable scene needs no files.
    static void GetDownloadInfo(ScenarioInfo, std::function<void(std::shared_ptr<const DownloadInfo>)> done);
    static void Download(std::shared_ptr<const DownloadInfo>, std::function<void()> done);
};
// Returns the file with a scene's steps. If the language has its own version, which diffList contains, returns that.
std::string ScenarioParamFile(const std::string& scenarioId, std::string_view diffList, bool isFetch);
// Reads this list. It is empty if texts or voices are Japanese. The group keeps its file loaded.
void ReadDiffList(AssetGroup&, std::function<void(const std::string& diffList)> done);
}  // namespace quivel
