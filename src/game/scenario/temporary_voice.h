// Voices that are fetched only for the chapter that needs them.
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
        float TotalSize = 0;  // megabytes
        bool NeedsDownload() const { return !AssetNames.empty(); }
    };
    // What is still missing. done comes always: where a scene can't be read, it needs nothing.
    static void GetDownloadInfo(ScenarioInfo, std::function<void(std::shared_ptr<const DownloadInfo>)> done);
    static void Download(std::shared_ptr<const DownloadInfo>, std::function<void()> done);
};
// The file with a scene's steps: where the language has one of its own, that one. diffList names those.
std::string ScenarioParamFile(const std::string& scenarioId, std::string_view diffList, bool isFetch);
// Reads that list: empty where texts or voices are Japanese. The group holds its file.
void ReadDiffList(AssetGroup&, std::function<void(const std::string& diffList)> done);
}  // namespace quivel
