/*
 * Checks how a story chapter is read from the server's JSON and what follows from the player's
 * choice of it, without sending a request. One helper makes the chapter's JSON, and another wraps
 * it in a choice, which then goes to the request tasks and to the recovery data. The finish task
 * is given its answer by hand and leaves its result in the shared Data, which has to be reset
 * afterwards.
 */
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "net/requests/story/story_recovery.h"
#include "net/requests/story/story_tasks.h"

using namespace quivel;
using engine::Json;

// Starts from a complete chapter, so that a test names just what matters to it. A key that is
// already there gets the new value, and a new one such as sub_chapters is added.
static Json Chapter(const char* changes) {
    auto chapter = Json::Parse(R"({"story_id": 201, "section_id": 20, "chara_id": 0, "chapter_id": "3a",
        "next_chapter_id": "4", "battle_exists": false, "show_subtitles": 0, "is_maintenance_chapter": false,
        "is_released": true, "is_lock": false, "unlock_text": "", "is_finish": false, "is_skipped": false,
        "story_reward": [], "chapter_clear_text_id": "", "is_skip_enabled": false, "enemy_ai_id": 0,
        "enemy_chara_id": 0, "enemy_class": 0, "battle3dfield_id": 1, "bgm_id": "0", "battle_settings": [],
        "x_coordinate": "1.5", "y_coordinate": "-2", "show_coordinate": 1, "is_camera_ movable": 1,
        "bg_file_name": "10", "chapter_effect_path": ""})");
    auto const others = Json::Parse(changes);
    for (auto const& [key, value] : others.Members()) chapter.Set(key, value);
    return chapter;
}
// The section has no character, which the recovery data later writes as -1. Without a part, the
// choice means the chapter itself.
static SelectedStoryInfo Chosen(const char* changes, std::optional<int> part = {}) {
    SelectedStoryInfo story(StoryEntranceType::AllStory);
    StorySectionData section;
    section.Id = 20;
    section.StoryApiType = StoryApiType::MainStory;
    story.SectionData = std::make_shared<const StorySectionData>(section);
    story.ChapterData = std::make_shared<StoryChapterData>(Chapter(changes));
    story.SubChapterId = part;
    return story;
}

TEST(Story, ChaptersAreReadAsTheServerTellsThem) {
    using enum StoryChapterData::ChapterClearStatus;
    // Row numbers come from the leading digits: "3a" gives 3, "5a 5b" gives 5, and "0" gives 0. In
    // the last case the chapter is marked as finished, but its second part isn't, so it counts as
    // AlreadyRead and not as Cleared.
    struct {
        const char* told;
        StoryChapterData::ChapterClearStatus status;
        int row, next;
        bool isBattle;
    } const cases[] = {
        {"{}", NotCleared, 3, 4, false},
        {R"({"is_skipped": true, "next_chapter_id": "5a 5b"})", AlreadyRead, 3, 5, false},
        {R"({"is_finish": true, "battle_exists": true, "next_chapter_id": "0"})", Cleared, 3, 0, true},
        {R"({"is_finish": true, "chapter_id": "12", "sub_chapters": [{"story_id": 1, "sub_chapter_id": 1,
             "is_finish": true}, {"story_id": 2, "sub_chapter_id": 2, "is_finish": false}]})",
         AlreadyRead, 12, 4, false},
    };
    for (auto const& c : cases) {
        StoryChapterData const chapter(Chapter(c.told));
        EXPECT_EQ(chapter.ClearStatus, c.status) << c.told;
        EXPECT_EQ(chapter.ChapterRowNum, c.row) << c.told;
        EXPECT_EQ(chapter.NextChapterRowNum, c.next) << c.told;
        EXPECT_EQ(chapter.IsDoBattle(), c.isBattle) << c.told;
    }
    // In the raw string, JSON turns the two backslashes into one, followed by an n. The chapter
    // must then make a real line break of that pair.
    EXPECT_EQ(StoryChapterData(Chapter(R"({"unlock_text": "A\\nB"})")).UnlockConditionText, "A\nB");
}

TEST(Story, AChoiceNamesWhatIsPlayed) {
    auto const parts = R"({"sub_chapters": [{"story_id": 7, "sub_chapter_id": 1, "is_finish": false},
                                            {"story_id": 8, "sub_chapter_id": 2, "is_finish": false}]})";
    EXPECT_EQ(Chosen("{}").StartStoryIds(), (std::vector{201}));
    EXPECT_EQ(Chosen(parts, 2).StartStoryIds(), (std::vector{8}));
    // Playing all parts starts the stories 7 and 8, but the end is reported for the chapter's own
    // story, 201.
    EXPECT_EQ(Chosen(parts, StoryChapterData::SUB_CHAPTER_ALL).StartStoryIds(), (std::vector{7, 8}));
    EXPECT_EQ(Chosen(parts, StoryChapterData::SUB_CHAPTER_ALL).FinishStoryId(), 201);
    auto const isPaid = [&](int part) { return Chosen(parts).ChapterData->IsFirstClearedBy(part); };
    EXPECT_FALSE(isPaid(1)) << "one episode is left";
    EXPECT_TRUE(isPaid(StoryChapterData::SUB_CHAPTER_ALL));

    auto story = Chosen("{}");
    story.IsFailure = true;
    // The first call also drops the chapter and keeps the section. That is why the second call
    // finds no chapter and must leave IsFailure as it is.
    story.ClearInfoForChapterSelectionScene();
    EXPECT_FALSE(story.IsFailure);
    EXPECT_EQ(story.SectionId(), 20);
    story.IsFailure = true;
    story.ClearInfoForChapterSelectionScene();
    EXPECT_TRUE(story.IsFailure) << "without a chapter, nothing may change";
}

TEST(Story, AnEndThatTheServerKnowsAlreadyCounts) {
    auto const task = StoryFinishTaskNoBattle(Chosen("{}"), true, "3b");
    ASSERT_TRUE(task);
    EXPECT_EQ(task->Path(), "main_story/finish");
    EXPECT_EQ(task->Params()["selection_chapter_id"].ToText(), "3b");
    // No connection runs here, so the code that it would deliver is set by hand. The data is an
    // empty array instead of an object, and Parse must still succeed and fill Data::StoryFinish.
    task->resultCode = 1352;
    task->SetResponseData(std::make_shared<const Json>(
        Json::Parse(R"({"data_headers": {"result_code": 1352, "servertime": 1}, "data": []})")));
    task->Parse();
    EXPECT_TRUE(task->IsResultSuccess());
    EXPECT_TRUE(Data::StoryFinish);
    Data::StoryFinish.Reset();

    EXPECT_FALSE(StoryDeckListTask(SelectedStoryInfo(StoryEntranceType::AllStory), 1))
        << "without a section, there is no request";
}

TEST(Story, ABrokenBattleRemembersTheChoice) {
    auto story = Chosen("{}", StoryChapterData::SUB_CHAPTER_ALL);
    story.StoryEntranceType = StoryEntranceType::EventStory;
    story.UnlockedSelections = {"3a", "3b"};
    auto const kept = StoryRecoveryData(story).ToJsonData();
    // The exact text matters, including the order of the keys. A missing character or replay index
    // is written as -1, all parts as 2147483647, and the unlocked selections are joined by a
    // space.
    EXPECT_EQ(kept.Dump(),
              R"({"story_entrance_type":"EventStory","story_section_id":20,"story_section_chara_id":-1,)"
              R"("story_chapter_chara_id":0,"story_chapter_id":"3a","story_subchapter_id":2147483647,)"
              R"("story_is_play_voice":false,"story_released_chapter_num":0,"story_replay_chapter_index":-1,)"
              R"("story_unlocked_selections":"3a 3b"})");
    StoryRecoveryData const read(kept);
    EXPECT_EQ(read.ToJsonData(), kept);
    EXPECT_FALSE(read.SectionCharaId);
    for (auto const& [key, value] : kept.Members()) {
        // Each round removes one key from a fresh copy, which proves that no key is optional when
        // reading.
        auto damaged = kept;
        damaged.Remove(key);
        EXPECT_ANY_THROW(StoryRecoveryData{damaged}) << key;
    }
    auto unknown = kept;
    // The entrance is stored by its name, so a number in text form is rejected.
    unknown.Set("story_entrance_type", "3");
    EXPECT_THROW(StoryRecoveryData{unknown}, engine::JsonError);
}
