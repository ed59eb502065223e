// The chapter in the middle of a section's flow chart when it opens.
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "screens/story/chart/chart_rules.h"

namespace quivel::FlowChart {
// Chapters as words: "3a+" is done, "3a-" is locked, and the others are open.
static Chapters Released(const std::string& words) {
    Chapters chapters;
    std::istringstream text(words);
    for (std::string word; text >> word;) {
        char const state = word.back();
        if (state == '+' || state == '-') word.pop_back();
        auto row = engine::Json::Parse(R"({"story_id": 1, "section_id": 1, "chara_id": 1, "next_chapter_id": "0",
            "battle_exists": false, "show_subtitles": 0, "is_maintenance_chapter": false, "is_released": true,
            "unlock_text": "", "is_skipped": false, "is_skip_enabled": false, "story_reward": [],
            "chapter_clear_text_id": "", "x_coordinate": "0", "y_coordinate": "0", "show_coordinate": 0,
            "is_camera_movable": 0, "bg_file_name": "10", "chapter_effect_path": "", "chara_id": 1,
            "enemy_chara_id": 0, "enemy_class": 0, "enemy_ai_id": 0, "battle3dfield_id": 0, "bgm_id": "0",
            "battle_settings": []})");
        row.Set("chapter_id", word);
        row.Set("is_finish", state == '+');
        row.Set("is_lock", state == '-');
        chapters.push_back(std::make_shared<StoryChapterData>(row));
    }
    return chapters;
}

TEST(StoryChart, OpensAtTheNextChapterThatCanBePlayed) {
    struct {
        std::string released, first;
    } const cases[] = {
        {"1", "1"},  // a new section
        {"1+ 2+ 3", "3"},
        {"1+ 2a 2b", "2a"},           // no way is chosen yet
        {"1+ 2a- 2b 2c-", "2b"},      // the chosen way
        {"1+ 2a- 2b+ 2c- 3", "3"},    // where the ways meet again
        {"1+ 2a- 2b+ 2c- 3-", "2a"},  // only locked chapters are left
        {"1+ 2a+ 2b+ 3+", "3"},       // everything is done
    };
    for (auto const& [released, first] : cases)
        EXPECT_EQ(GetInitFocusChapterId(SelectedStoryInfo(StoryEntranceType::MainStory), Released(released), {}), first)
            << released;
}
}  // namespace quivel::FlowChart
