// Shared by the flow chart, the map and the steps that start a chapter.
#pragma once
#include "game/decks/deck_data.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
struct StoryChapterSelectionUtility {
    static constexpr std::string_view CUESHEETNAME_MAP = "se_st_map";  // sounds of the flow chart and the map
    static ViewScene GetBackScene(const SelectedStoryInfo&);
    static void GoBack(const SelectedStoryInfo&);  // opens that screen with the parameters that it needs
    // Leaves the screen because there are no chapters to show. isClosed: the server has closed the story, and the
    // player is told so.
    static void GiveUp(const SelectedStoryInfo&, bool isClosed);
    // These two set the player's deck and the opponent for the chapter's battle.
    static void RegisterStoryBattleDeck(const DeckData&);
    static bool RegisterStoryBattleData(const BattleSettingData&);  // false if that's impossible, after an error
    static void BeginLesson(int number);  // the tutorial's battles: first three general ones, then one for each class
    static void BeginLesson(const SelectedStoryInfo&);  // the lesson for the class of the story's leader
    // Loads the AI's data for these chapters' battles. `done` is also called if some data is missing.
    static void LoadAiMaster(const std::vector<StoryChapterPtr>&, std::function<void()> done);
    // Closes chapters whose opponent uses a card that is under maintenance or unknown to this program.
    static void RegisterMaintenanceChapters(const std::vector<StoryChapterPtr>&, std::function<void()> done);
};
}  // namespace quivel
