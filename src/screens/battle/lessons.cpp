// All lessons at a glance: which ones are done, and which one comes next.
#include "screens/battle/lessons.h"

#include "battle/lessons/lesson.h"
#include "battle/view/lessons/lesson_start.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/battle_control.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/util/savedata_manager.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/story/selected_story.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/texts.h"
#include "screens/story/again/battle_again.h"

namespace quivel {
using battle::Lesson;

// ---- which ones were won on this device: a bit for each
static constexpr std::string_view LESSONS_DONE = "LESSONS_DONE";
static int BitOf(int number) { return 1 << number; }
static bool IsDone(int number) { return SavedataManager().GetInt(LESSONS_DONE, 0) & BitOf(number); }
static void SetDone(int number) {
    SavedataManager saved;
    saved.SetInt(LESSONS_DONE, saved.GetInt(LESSONS_DONE, 0) | BitOf(number));
}

// ---- the way into one and back to the list
// It is played as a finished chapter is played again. The first three belong to one section, each by its own step.
static void SelectStory(const Lesson& lesson) {
    constexpr int classSection = 1;
    SelectedStoryInfo story(StoryEntranceType::MainStory);
    StorySectionData section;
    section.Id = lesson.IsStoryTutorial() ? classSection : StorySection::TUTORIAL_SECTION_ID;
    section.IsFinish = true;
    story.SectionData = std::make_shared<const StorySectionData>(std::move(section));
    Data::SelectedStoryInfo.Set(std::move(story));
    constexpr int steps[] = {UserTutorial::TUTORIAL_STEP0, UserTutorial::TUTORIAL_STEP1, UserTutorial::TUTORIAL_STEP2};
    if (!lesson.IsStoryTutorial() && Data::Load)
        Data::Load->data->userTutorial.tutorial_replay_step = steps[lesson.TutorialNumber - 1];
}
static void BeginLesson(const Lesson& lesson) {
    SelectStory(lesson);
    battle::PrepareLesson(lesson.TutorialNumber, [] { StartBattle(GameMgr::GetIns()->GetDataMgr().TakeNext()); });
}
// A chapter of the story, and not one from the list.
static bool IsChapter() { return Data::SelectedStoryInfo && Data::SelectedStoryInfo->ChapterData; }
void BeginLessonAgain(battle::ResultActions::Leave leave, std::function<void()> done) {
    if (IsChapter()) return BeginStoryBattleAgain(std::move(leave), std::move(done));
    leave([number = battle::ShownBattle::SetUpNow().Lesson] {
        UIManager::GetInstance()->CreatFadeOpen();
        BeginLesson(battle::LessonOf(number));
    });
}
// After a chapter its story goes on. Of the first steps only the last one has a scene after its battle.
static ViewScene WayOn(const SelectedStoryInfo& story, bool hasWon) {
    bool const isOver = !story.IsTutorial() || Data::Load->data->userTutorial.NeedAllResource();
    return hasWon && isOver ? ViewScene::Scenario2 : story.ChapterSelectionView();
}
void LeaveLesson(battle::BattleControl& battle, bool hasWon) {
    if (hasWon) SetDone(battle::ShownBattle::SetUpNow().Lesson);
    if (IsChapter()) return battle.BattleEnd(WayOn(*Data::SelectedStoryInfo, hasWon));
    battle.BattleEnd(ViewScene::MyPage, ChooseLesson, {}, [](ChangeViewSceneParam& param) {
        param.MyPageMenuIndex = MyPageMenu::STORY_INDEX;
        param.IsCutCardMotion = param.IsUpdateFooterMenuTexture = true;
    });
}

// ---- the list
class LessonList : public engine::Component {
public:
    void Init(DialogBase& dialog) {
        original_->SetActive(false);
        bool isNextFound = false;
        for (auto const& lesson : battle::Lessons()) {
            bool const isDone = IsDone(lesson.TutorialNumber), isNext = !isDone && !isNextFound;
            isNextFound |= isNext;
            auto& row = engine::Instantiate(*original_, &rows_->gameObject());
            auto const number = std::to_string(lesson.TutorialNumber);
            row.name = "lesson" + number;
            row.SetActive(true);
            row.Find("name")->GetComponent<engine::Label>()->text = Text("Tutorial_Lesson_" + number);
            row.Find("done")->SetActive(isDone);
            row.Find("next")->SetActive(isNext);
            row.GetComponent<engine::Button>()->onClick.Add([&lesson, dialog = engine::Ref(dialog)] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
                if (dialog) dialog->Close();
                BeginLesson(lesson);
            });
        }
        rows_->Reposition();
    }
    void Fields(engine::Binder& b) override { b("original", original_), b("rows", rows_); }

private:
    engine::Ref<engine::GameObject> original_;
    engine::Ref<engine::Grid> rows_;
};
const engine::ComponentType& LessonListType() { return engine::TypeOf<LessonList>(); }

void ChooseLesson() {
    auto& host = UiHost::Get();
    auto* const dialog =
        host.OpenDialog({.size = DialogSize::M, .title = Text("Tutorial_Lessons"), .layout = DialogButtonLayout::NONE});
    if (dialog) dialog->Fill(host.Template("lessonList")).GetComponent<LessonList>()->Init(*dialog);
}
}  // namespace quivel
