// Where the story continues after a lesson.
#include "battle/view/result/result_parts.h"
#include "battle/view/table/battle_control.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/story/selected_story.h"
#include "screens/rows.h"

namespace quivel {
// A won lesson is followed by the second half of its chapter, if it has one. Among the tutorial's first lessons, only
// the last one does. A resumed battle may have no chapter any more. Then it leads home.
static void LeaveLesson(battle::BattleControl& battle, bool hasWon) {
    if (!Data::SelectedStoryInfo || !Data::SelectedStoryInfo->ChapterData) return battle.BattleEnd(ViewScene::MyPage);
    auto const& story = *Data::SelectedStoryInfo;
    bool const hasScene = story.IsTutorial() ? Data::Load->data->userTutorial.NeedAllResource()
                                             : !story.IsTutorialCategory() || story.ChapterId() == "3";
    battle.BattleEnd(hasWon && hasScene ? ViewScene::Scenario2 : story.ChapterSelectionView());
}
ScreenRows BattleRows() {
    battle::ResultActions::Get().leaveLesson = LeaveLesson;
    return {};
}
}  // namespace quivel
