/*
 * Keeps what is selected on the way into a story, from the section through the leader to the
 * chapter, and answers questions about it. The setters look ids up in the story data and character
 * tables and store what they find. The Clear methods go back step by step: clearing for the
 * section selection includes clearing for the leader selection, which includes clearing for the
 * chapter selection. Without a section or chapter, the getters give neutral values.
 */
#include "net/requests/story/selected_story.h"

#include "game/player/data_mgr.h"
#include "masterdata/class_character.h"

namespace quivel {
static SelectedStoryInfo::Chara CharaOf(std::optional<int> id) {
    return id ? DataMgr::GetCharaPrmByCharaId(*id) : nullptr;
}
std::optional<int> SelectedStoryInfo::IdOf(Chara chara) {
    return chara ? std::optional(chara->chara_id) : std::nullopt;
}
std::optional<int> SelectedStoryInfo::ClassOf(Chara chara) {
    return chara ? std::optional(int(chara->class_id)) : std::nullopt;
}

void SelectedStoryInfo::SetSection(int sectionId) { SectionData = Data::StorySection->GetSectionData(sectionId); }
void SelectedStoryInfo::SetSectionChara(std::optional<int> charaId) { SectionCharaData = CharaOf(charaId); }
void SelectedStoryInfo::SetChapterChara(std::optional<int> charaId) { ChapterCharaData = CharaOf(charaId); }
void SelectedStoryInfo::SetChapter(const std::string& chapterId, std::optional<int> subChapterId) {
    ChapterData = Data::StoryInfo->FindChapterData(chapterId);
    SubChapterId = subChapterId;
}
void SelectedStoryInfo::SetOtherInfo(int releasedChapterNum, std::optional<int> replayChapterIndex,
                                     std::optional<std::vector<std::string>> unlockedSelections) {
    ReleasedChapterNum = releasedChapterNum;
    ReplayChapterIndex = replayChapterIndex;
    UnlockedSelections = std::move(unlockedSelections);
}

// Without a chapter this returns early, and the other fields stay as they are.
void SelectedStoryInfo::ClearInfoForChapterSelectionScene() {
    if (!ChapterData) return;
    // Everything starts from its default, and only the entrance type, the section and its
    // character are carried over. A new field is therefore lost here unless it is copied too.
    SelectedStoryInfo fresh(StoryEntranceType);
    fresh.SectionData = SectionData;
    fresh.SectionCharaData = SectionCharaData;
    *this = std::move(fresh);
}
void SelectedStoryInfo::ClearInfoForLeaderSelectionScene() {
    // Has to be emptied before the call, which would otherwise carry it over into the fresh
    // object.
    SectionCharaData = nullptr;
    ClearInfoForChapterSelectionScene();
}
void SelectedStoryInfo::ClearInfoForSectionSelectionScene() {
    if (!SectionData) return;
    // Emptied first for the same reason: the calls below copy SectionData.
    SectionData = nullptr;
    ClearInfoForLeaderSelectionScene();
}

ViewScene SelectedStoryInfo::ChapterSelectionView() const {
    return SectionData ? SectionData->ChapterSelectionView : ViewScene::AreaSelect;
}
StoryApiType SelectedStoryInfo::StoryApiType() const {
    return SectionData ? SectionData->StoryApiType : quivel::StoryApiType::None;
}
std::vector<int> SelectedStoryInfo::StartStoryIds() const {
    return ChapterData ? ChapterData->GetStartStoryIds(SubChapterId) : std::vector<int>();
}
std::vector<int> SelectedStoryInfo::AllSubStoryIds() const {
    return ChapterData ? ChapterData->AllSubStoryIds() : std::vector<int>();
}
// 0 means that no chapter is selected.
int SelectedStoryInfo::FinishStoryId() const { return ChapterData ? ChapterData->GetFinishStoryId(SubChapterId) : 0; }
}  // namespace quivel
