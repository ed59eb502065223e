#include "game/scenario/temporary_voice.h"

#include <algorithm>

#include "engine/assets/asset.h"
#include "engine/core/log.h"
#include "framework/assets/resources_manager.h"
#include "framework/custom_preference.h"
#include "framework/data/csv.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"

namespace quivel {
std::string ScenarioParamFile(const std::string& scenarioId, std::string_view diffList, bool isFetch) {
    auto const ownName = "scenario_param_diff_" + scenarioId;
    bool const hasOwn = diffList.find(ownName + ".csv") != std::string_view::npos;
    return hasOwn ? GetAssetTypePath(ownName, AssetLoadPathType::StoryParamDiff, isFetch)
                  : GetAssetTypePath("scenario_param_" + scenarioId, AssetLoadPathType::StoryParam, isFetch);
}

static std::string TextAt(const std::string& path) {
    auto const* file = GameAssets::Load<engine::TextAsset>(path);
    return file ? file->text : "";
}
void ReadDiffList(AssetGroup& file, std::function<void(const std::string& diffList)> done) {
    if (CustomPreference::GetTextLanguage() == "Jpn" || CustomPreference::GetSoundMovieLanguage() == "Jpn")
        return done("");
    auto const list = [](bool isFetch) {
        return GetAssetTypePath("scenario_param_diff_list", AssetLoadPathType::StoryParamDiff, isFetch);
    };
    file.Load({list(false)}, [list, done = std::move(done)] { done(TextAt(list(true))); });
}

namespace {
constexpr int VOICE_CUE_SHEETS = 3;  // the type of row with their names
void AddVoicesOf(const std::string& params, std::vector<std::string>& names) try {
    CsvTable const rows(params, true);
    for (CsvRow const row : rows) {
        if (row.size() < 2 || ParseInt(row[0]) != VOICE_CUE_SHEETS) continue;
        auto const count = std::size_t(std::clamp(ToNumber(row[1]), 0, int(row.size()) - 2));
        for (auto const cell : row.subspan(2, count)) {
            std::string const name(cell);
            bool const isWanted = Toolbox::AssetManager->IsTemporaryVoice(name);
            if (isWanted && std::ranges::find(names, name) == names.end()) names.push_back(name);
        }
    }
} catch (const std::exception& fault) { engine::LogError(std::string("voices of a scene: ") + fault.what()); }
ScenarioTemporaryVoice::DownloadInfo MissingOf(const std::vector<std::string>& names) {
    ScenarioTemporaryVoice::DownloadInfo missing;
    bool const isNormal = CustomPreference::IsNormalResource();
    for (auto const& name : names) {
        auto const voice = Toolbox::AssetManager->GetAssetHandle("v/t/" + name + ".acb", true);
        if (!voice || !voice->isReDownloadAsset(isNormal)) continue;
        missing.AssetNames.push_back(voice->AssetName);
        missing.TotalSize += voice->manifestDataSize;
    }
    return missing;
}
}  // namespace

void ScenarioTemporaryVoice::GetDownloadInfo(ScenarioInfo scene,
                                             std::function<void(std::shared_ptr<const DownloadInfo>)> done) {
    auto& indicator = UiHost::Get().LoadingViews();
    indicator.CreateInSceneCenter({.force = true});
    struct Search {
        AssetGroup list, halves;
        std::vector<std::string> ids;
    };
    auto const search = std::make_shared<Search>();
    for (auto const half : {ScenarioPart::FirstHalf, ScenarioPart::SecondHalf})
        if (half == ScenarioPart::FirstHalf || scene.ExistsSecondHalf)
            search->ids.push_back(ScenarioId::GetScenarioId(scene.SectionId, scene.ChapterClassId, scene.ChapterId,
                                                            scene.SubChapterId, half));
    auto const read = [search, done = std::move(done)](const std::string& diffList) {
        AssetGroup::Names files;
        for (auto const& id : search->ids) files.push_back(ScenarioParamFile(id, diffList, false));
        search->halves.Load(std::move(files), [search, diffList, done] {
            std::vector<std::string> names;
            for (auto const& id : search->ids) AddVoicesOf(TextAt(ScenarioParamFile(id, diffList, true)), names);
            UiHost::Get().LoadingViews().CloseInSceneCenter(true, false);
            auto const missing = std::make_shared<const DownloadInfo>(MissingOf(names));
            done(missing);
            search->halves.Release();  // it refers to the search, so this frees both
        });
    };
    ReadDiffList(search->list, read);
}
void ScenarioTemporaryVoice::Download(std::shared_ptr<const DownloadInfo> info, std::function<void()> done) {
    if (!info || !info->NeedsDownload()) return done();
    UiHost::Get().Run(Toolbox::ResourcesManager->DownloadAssetGroup(info->AssetNames, std::move(done), true));
}
}  // namespace quivel
