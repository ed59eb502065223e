// A plain list of the lessons.
#include "screens/battle/lessons.h"

#include "battle/lessons/lesson.h"
#include "battle/view/lessons/lesson_start.h"
#include "battle/view/manager/shown_battle.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"

namespace quivel {
static void BeginLesson(int number) {
    battle::PrepareLesson(number, [] { StartBattle(GameMgr::GetIns()->GetDataMgr().TakeNext()); });
}
void BeginLessonAgain(battle::ResultActions::Leave leave, std::function<void()>) {
    leave([number = battle::ShownBattle::SetUpNow().Lesson] {
        UIManager::GetInstance()->CreatFadeOpen();
        BeginLesson(number);
    });
}
void ChooseLesson() {
    std::vector<std::string> names;
    for (auto const& lesson : battle::Lessons())
        names.push_back(Text("Tutorial_Lesson_" + std::to_string(lesson.TutorialNumber)));
    DrumrollDialog::Create(
        std::move(names), 0, {}, {},
        [](int index) {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            BeginLesson(battle::Lessons()[std::size_t(index)].TutorialNumber);
        },
        Text("Tutorial_Lessons"));
}
}  // namespace quivel
