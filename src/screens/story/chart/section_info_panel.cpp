/*
 * Fills the panel with the section's picture, character and name; AddFiles and Init build the
 * picture's path in the same place, so the listed file is the one that gets loaded.
 */
#include "screens/story/chart/section_info_panel.h"

#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"

namespace quivel {
std::string SectionInfoPanel::PictureOf(const SelectedStoryInfo& story, bool isFetch) {
    return GetAssetTypePath(std::to_string(story.SectionCharaId().value_or(0)), AssetLoadPathType::ClassCharaStory,
                            isFetch);
}
void SectionInfoPanel::AddFiles(const SelectedStoryInfo& story, AssetGroup::Names& files) {
    files.push_back(PictureOf(story, false));
}
void SectionInfoPanel::Init(const SelectedStoryInfo& story) {
    _baseTexture->mainTexture = GameAssets::Load<engine::Texture>(PictureOf(story, true));
    _charaInfo->gameObject().SetActive(story.SectionCharaData);
    _charaInfo->InitByCharaPrm(story.SectionCharaData);
    // The name is left empty if there is a character. Line breaks become spaces, so it stays on
    // one line.
    auto name = !story.SectionCharaData && story.SectionData ? story.SectionData->Name : "";
    std::ranges::replace(name, '\n', ' ');
    _sectionNameLabel->text = std::move(name);
}
}  // namespace quivel
