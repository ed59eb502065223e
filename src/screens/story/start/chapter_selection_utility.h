// What both choices of chapters and the ways into a chapter share.
#pragma once
#include "game/decks/deck_data.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
struct StoryChapterSelectionUtility {
    static constexpr std::string_view CUESHEETNAME_MAP = "se_st_map";  // the sounds of both
    static ViewScene GetBackScene(const SelectedStoryInfo&);
    static void GoBack(const SelectedStoryInfo&);  // there, with what that screen needs
    // There are no chapters to show. isClosed: the server has told so, and the player hears it.
    static void GiveUp(const SelectedStoryInfo&, bool isClosed);
    // The next battle is the chapter's: with this deck, then against this opponent.
    static void RegisterStoryBattleDeck(const DeckData&);
    static bool RegisterStoryBattleData(const BattleSettingData&);  // false: the player was told that it can't be
    static void BeginLesson(int number);                // a battle that teaches: the first three, then one a class
    static void BeginLesson(const SelectedStoryInfo&);  // that of its leader's class
    // What the computer needs for the battles of these chapters; done comes also where some of it is missing.
    static void LoadAiMaster(const std::vector<StoryChapterPtr>&, std::function<void()> done);
    // Chapters whose opponent plays a card that rests, or that this program doesn't know, are closed.
    static void RegisterMaintenanceChapters(const std::vector<StoryChapterPtr>&, std::function<void()> done);
};
}  // namespace quivel
