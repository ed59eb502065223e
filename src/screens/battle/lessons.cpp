// Where the story goes on after a lesson.
#include "battle/view/result/result_parts.h"
#include "battle/view/table/battle_control.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/story/selected_story.h"
#include "screens/rows.h"

namespace quivel {
// After a chapter comes its second half. Of the first steps only the last one has a scene after its battle. A battle that
// broke off may outlive its chapter.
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
