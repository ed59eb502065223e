/*
 * Saves the player's place in the story as JSON and leads the player back to it. A snapshot of the
 * selection holds ids instead of records; ToJsonData writes it, and the JSON constructor reads it
 * under the same keys. Resume begins a new selection, asks for the sections, then for the
 * chapters, and sets the chapter last, stopping at the first request without an answer. The
 * selection lives in a shared slot that can be empty after a wait, so it is checked and read again
 * each time.
 */
#include "net/requests/story/story_recovery.h"

#include <algorithm>

#include "engine/data/json.h"
#include "net/ask_server.h"
#include "net/requests/story/story_tasks.h"

namespace quivel {
using engine::Json;

// Reader and writer share these keys; after a change, data saved under the old name is no longer
// found.
static constexpr std::string_view STORY_ENTRANCE_TYPE_KEY = "story_entrance_type", SECTION_ID_KEY = "story_section_id",
                                  SECTION_CHARA_ID_KEY = "story_section_chara_id",
                                  CHAPTER_CHARA_ID_KEY = "story_chapter_chara_id", CHAPTER_ID_KEY = "story_chapter_id",
                                  SUBCHAPTER_ID_KEY = "story_subchapter_id", IS_PLAY_VOICE_KEY = "story_is_play_voice",
                                  RELEASED_CHAPTER_NUM_KEY = "story_released_chapter_num",
                                  REPLAY_CHAPTER_INDEX_KEY = "story_replay_chapter_index",
                                  UNLOCKED_SELECTIONS_KEY = "story_unlocked_selections";
// The position of a name is the enum value, in both directions: EventStory is 3 and
// entranceNames[3]. A new entrance must take the same place in both lists.
static constexpr std::string_view entranceNames[] = {"None", "MainStory", "LimitedStory", "EventStory", "AllStory"};
// Marks a missing optional number, so that a real 0 survives saving. An optional that held -1
// would come back empty.
static constexpr int NONE = -1;

static StoryEntranceType EntranceOf(const std::string& name) {
    auto const found = std::ranges::find(entranceNames, name);
    if (found == std::end(entranceNames)) throw engine::JsonError("no way into the story is called " + name);
    return quivel::StoryEntranceType(found - entranceNames);
}
static std::optional<int> GetNullableValue(const Json& value) {
    int const number = value.ToInt();
    return number == NONE ? std::nullopt : std::optional(number);
}
static std::vector<std::string> Split(const std::string& text) {  // an empty text gives one empty part
    std::vector<std::string> parts(1);
    for (char const c : text) c == ' ' ? void(parts.emplace_back()) : parts.back().push_back(c);
    return parts;
}

// A missing chapter leader and a missing count of released chapters are saved as 0, while the
// other optional numbers stay optional. Resume therefore hands on a 0 for those two.
StoryRecoveryData::StoryRecoveryData(const SelectedStoryInfo& story)
    : StoryEntranceType(story.StoryEntranceType),
      SectionId(story.SectionId()),
      SectionCharaId(story.SectionCharaId()),
      ChapterCharaId(story.ChapterCharaId().value_or(0)),
      ChapterId(story.ChapterId()),
      SubChapterId(story.SubChapterId),
      IsPlayVoice(story.Option.IsPlayVoice),
      ReleasedChapterNum(story.ReleasedChapterNum.value_or(0)),
      ReplayChapterIndex(story.ReplayChapterIndex),
      UnlockedSelections(story.UnlockedSelections) {}
StoryRecoveryData::StoryRecoveryData(const Json& data)
    : StoryEntranceType(EntranceOf(data[STORY_ENTRANCE_TYPE_KEY].ToText())),
      SectionId(data[SECTION_ID_KEY].ToInt()),
      SectionCharaId(GetNullableValue(data[SECTION_CHARA_ID_KEY])),
      ChapterCharaId(data[CHAPTER_CHARA_ID_KEY].ToInt()),
      ChapterId(data[CHAPTER_ID_KEY].ToText()),
      SubChapterId(GetNullableValue(data[SUBCHAPTER_ID_KEY])),
      IsPlayVoice(data[IS_PLAY_VOICE_KEY].ToBool()),
      ReleasedChapterNum(data[RELEASED_CHAPTER_NUM_KEY].ToInt()),
      ReplayChapterIndex(GetNullableValue(data[REPLAY_CHAPTER_INDEX_KEY])),
      UnlockedSelections(Split(data[UNLOCKED_SELECTIONS_KEY].ToText())) {}

Json StoryRecoveryData::ToJsonData() const {
    // Selections are joined with single spaces, which Split takes apart again: {"3a", "3b"}
    // becomes "3a 3b". An entry must not contain a space itself.
    std::string selections;
    for (std::size_t i = 0; UnlockedSelections && i < UnlockedSelections->size(); ++i)
        selections += (i ? " " : "") + (*UnlockedSelections)[i];
    Json data;
    data.Set(STORY_ENTRANCE_TYPE_KEY, entranceNames[int(StoryEntranceType)]);
    data.Set(SECTION_ID_KEY, SectionId);
    data.Set(SECTION_CHARA_ID_KEY, SectionCharaId.value_or(NONE));
    data.Set(CHAPTER_CHARA_ID_KEY, ChapterCharaId);
    data.Set(CHAPTER_ID_KEY, ChapterId);
    data.Set(SUBCHAPTER_ID_KEY, SubChapterId.value_or(NONE));
    data.Set(IS_PLAY_VOICE_KEY, IsPlayVoice);
    data.Set(RELEASED_CHAPTER_NUM_KEY, ReleasedChapterNum);
    data.Set(REPLAY_CHAPTER_INDEX_KEY, ReplayChapterIndex.value_or(NONE));
    data.Set(UNLOCKED_SELECTIONS_KEY, selections);
    return data;
}

// ---- resuming the story
static engine::Routine Ask(TaskPtr task, std::shared_ptr<bool> isTold) {
    // Without a task there is nothing to wait for, so the wait ends at once and isTold stays
    // false. This has to be read before the task is moved away. The flags are shared with the
    // callbacks, which may outlive this coroutine.
    auto const isOver = std::make_shared<bool>(!task);
    auto const end = [isOver] { *isOver = true; };
    // Both callbacks end the wait, but only this one sets isTold, which is how Resume tells an
    // answer from a mere end.
    auto const told = [isOver, isTold] { *isOver = *isTold = true; };
    if (task) AskServer(std::move(task), told, end);
    auto const hasEnded = engine::Until([isOver] { return *isOver; });
    co_await hasEnded;
}
// The second half needs its voices, and they may have been deleted since the chapter began.
static engine::Routine FindMissingVoices(SelectedStoryInfo story) {
    // The story is a copy that lasts through the wait, and its ChapterData must not be null. The
    // result goes to the shared slot, not to this copy.
    auto const isOver = std::make_shared<bool>(false);
    ScenarioTemporaryVoice::GetDownloadInfo(
        {story.SectionId(), story.ChapterClassId(), story.ChapterId(), story.SubChapterId,
         story.ChapterData->ExistsSecondHalfStory},
        [isOver](std::shared_ptr<const ScenarioTemporaryVoice::DownloadInfo> missing) {
            *isOver = true;
            // The selection may be gone by the time the callback runs. If nothing has to be
            // downloaded, the field keeps its null, which means just that.
            if (Data::SelectedStoryInfo && missing->NeedsDownload())
                Data::SelectedStoryInfo->TemporaryVoiceDownloadInfo = std::move(missing);
        });
    auto const hasEnded = engine::Until([isOver] { return *isOver; });
    co_await hasEnded;
}
engine::Routine StoryRecoveryData::Resume(StoryRecoveryData data) {
    // This reference is used only up to the first wait; after that the slot may be empty or hold
    // another selection.
    auto& story = Data::SelectedStoryInfo.Set(SelectedStoryInfo(data.StoryEntranceType));
    story.SetSectionChara(data.SectionCharaId);
    story.SetChapterChara(data.ChapterCharaId);
    story.Option.IsPlayVoice = data.IsPlayVoice;
    story.SetOtherInfo(data.ReleasedChapterNum, data.ReplayChapterIndex, data.UnlockedSelections);
    auto const isTold = std::make_shared<bool>(false);
    co_await Ask(StorySectionTask(story, true), isTold);
    // The flag is reset as it is read. Otherwise a second request that fails would still look
    // answered.
    if (!std::exchange(*isTold, false) || !Data::SelectedStoryInfo) co_return;
    Data::SelectedStoryInfo->SetSection(data.SectionId);
    // the section is gone; SectionId() 0 would mean the tutorial
    if (Data::SelectedStoryInfo->SectionId() != data.SectionId) {
        Data::SelectedStoryInfo->SectionData = nullptr;
        co_return;
    }
    // The request is built from the selection, so section and leaders have to be in place by now.
    co_await Ask(StoryInfoTask(*Data::SelectedStoryInfo), isTold);
    if (!*isTold || !Data::SelectedStoryInfo) co_return;
    Data::SelectedStoryInfo->SetChapter(data.ChapterId, data.SubChapterId);
    // The chapter may not have been found, and FindMissingVoices dereferences it without a check.
    if (data.IsPlayVoice && Data::SelectedStoryInfo->ChapterData) co_await FindMissingVoices(*Data::SelectedStoryInfo);
}
}  // namespace quivel
