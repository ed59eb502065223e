// Requests of the story. Each goes to the requests of the main, a limited or an event story, as the chosen section says.
// A choice whose kind has no such request makes none: the task is none, and there is no way on.
#pragma once
#include "game/decks/deck_groups.h"
#include "net/requests/request.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
TaskPtr StorySectionTask(const SelectedStoryInfo&, bool is_disp_first_tips);
TaskPtr StoryInfoTask(const SelectedStoryInfo&);  // the section's chapters, for its leader
TaskPtr StoryLeaderSelectTask(const SelectedStoryInfo&);
using StoryDeckListTaskPtr = std::shared_ptr<AnsweredTask<DeckGroupListData>>;
StoryDeckListTaskPtr StoryDeckListTask(const SelectedStoryInfo&, int storyId);
// The next battle gets the chapter's special rules. Those of the last one are over, whatever the answer is.
TaskPtr StoryStartTask(const SelectedStoryInfo&);

// ---- the end. Told twice, it counts once: the server's "has ended already" is as good as its thanks.
struct StoryBattleEnd {
    bool is_finish = false;
    int evolve_count = 0, total_turn = 0, deck_no = 0;
    bool use_build_deck = false;
    Format deck_format = Format::Rotation;
    int class_id = 0;
    BattleAccount account;
};
TaskPtr StoryFinishTask(const SelectedStoryInfo&, const StoryBattleEnd&);
// Without a battle. chosenUnlockChapterId: where the player's choice leads.
TaskPtr StoryFinishTaskNoBattle(const SelectedStoryInfo&, bool isFinish,
                                const std::optional<std::string>& chosenUnlockChapterId);
TaskPtr StoryAllFinishTask(const SelectedStoryInfo&, bool isFinish);
}  // namespace quivel
