// Requests of the story. The chosen section decides whether they go to the main, a limited or an event story. If that
// kind of story lacks the request, the function returns null and the player can't go on.
#pragma once
#include "game/decks/deck_groups.h"
#include "net/requests/request.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
TaskPtr StorySectionTask(const SelectedStoryInfo&, bool is_disp_first_tips);
TaskPtr StoryInfoTask(const SelectedStoryInfo&);  // the section's chapters, for the chosen leader
TaskPtr StoryLeaderSelectTask(const SelectedStoryInfo&);
using StoryDeckListTaskPtr = std::shared_ptr<AnsweredTask<DeckGroupListData>>;
StoryDeckListTaskPtr StoryDeckListTask(const SelectedStoryInfo&, int storyId);
// Sets the special rules for the chapter's battle. The old rules are removed even if the request fails.
TaskPtr StoryStartTask(const SelectedStoryInfo&);

// ---- the end. A second report counts as a success: the server answers that the battle has ended already.
struct StoryBattleEnd {
    bool is_finish = false;
    int evolve_count = 0, total_turn = 0, deck_no = 0;
    bool use_build_deck = false;
    Format deck_format = Format::Rotation;
    int class_id = 0;
    BattleAccount account;
};
TaskPtr StoryFinishTask(const SelectedStoryInfo&, const StoryBattleEnd&);
// For chapters without a battle. chosenUnlockChapterId: the next chapter that the player chose.
TaskPtr StoryFinishTaskNoBattle(const SelectedStoryInfo&, bool isFinish,
                                const std::optional<std::string>& chosenUnlockChapterId);
TaskPtr StoryAllFinishTask(const SelectedStoryInfo&, bool isFinish);
}  // namespace quivel
