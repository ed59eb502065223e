// The story without its pictures: chapters as a list of buttons.
#include "battle/view/manager/shown_battle.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/story/story_tasks.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"
#include "screens/story/dialogs/summary_parts.h"
#include "screens/story/start/chapter_selection_utility.h"
#include "screens/story/start/processing.h"

namespace quivel {
namespace {
using engine::Ref;
// A selection has to exist before this is called, because the pointer is followed without a check.
SelectedStoryInfo& Chosen() { return *Data::SelectedStoryInfo; }

// Rows are copies of one hidden original. A subclass calls Clear and then Add for each row; made_
// remembers the copies so that the next Clear can remove them.
class ListOfButtons : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override { b("rows", rows_), b("original", original_); }
    bool IsUseCommonBackground() override { return true; }

protected:
    void Clear() {
        original_->SetActive(false);
        for (auto& row : made_)
            if (row) row->Destroy();
        made_.clear();
    }
    // The copy is switched on here because Clear leaves the original off. A grey row gets its
    // onClick too, so the callback must decide for itself whether a tap counts.
    void Add(std::string name, std::string_view text, bool isDone, bool isGrey, std::function<void()> onClick) {
        auto& row = engine::AddChild(rows_->gameObject(), *original_);
        row.name = std::move(name);
        row.SetActive(true);
        row.Find("name")->GetComponent<engine::Label>()->text = std::string(text);
        row.Find("done")->SetActive(isDone);
        row.GetComponent<engine::Button>()->onClick.Set(std::move(onClick));
        if (isGrey) UIManager::SetObjectToGrey(row, true);
        made_.emplace_back(row);
        rows_->Reposition();
    }

private:
    Ref<engine::Grid> rows_;
    Ref<engine::GameObject> original_;
    std::vector<Ref<engine::GameObject>> made_;
};

using Chapters = std::vector<StoryChapterPtr>;
class ChapterList : public ListOfButtons {
public:
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Story_0002"), StoryChapterSelectionUtility::GetBackScene(Chosen()),
                          false);
        UIBase::onFirstStart();
    }
    // The page gives up its share of the summary; row callbacks already made keep their own.
    void onClose() override {
        ListOfButtons::onClose();
        summary_ = nullptr;
    }

private:
    // Sets summary_, which IsReady and Show follow without a null check, so this must run before
    // both. The tutorial branch returns an empty list because it builds its chapters from master
    // data.
    std::vector<TaskPtr> Ask() override {
        Chosen().ClearInfoForChapterSelectionScene();
        summary_ = std::make_shared<const ScenarioSummary>(Chosen().SectionId(), Chosen().SectionClassId());
        if (!Chosen().IsTutorialCategory()) return {StoryInfoTask(Chosen())};
        Chapters lessons;  // the first steps need no server
        // Without loaded account data the tutorial counts as finished.
        int const step = Data::Load ? Data::Load->data->userTutorial.tutorial_step : UserTutorial::TUTORIAL_END;
        for (auto const& row : Master::Current()->TutorialAreaSelectList)
            lessons.push_back(std::make_shared<StoryChapterData>(row, step));
        // The lessons go where Show looks for chapters, so Show needs no tutorial branch for its
        // list.
        Data::StoryInfo->ChapterDataList = std::move(lessons);
        return {};
    }
    // Show takes the row titles from the summary, so it has to be valid first.
    bool IsReady() const override { return summary_->IsValid(); }
    // Goes through the chapters twice because each row's callback copies the totals when it is
    // made. In a single pass over three released and played chapters, the first row would hold 1
    // instead of 3.
    void Show() override {
        Clear();
        int released = 0;
        std::vector<std::string> choices;
        for (auto const& chapter : Data::StoryInfo->ChapterDataList) {
            released += chapter->IsReleased && chapter->IsPlayedChapter();
            if (chapter->IsReleased && !chapter->IsLocked && !chapter->SelectionTextId.empty())
                choices.push_back(chapter->ChapterId);
        }
        // The callback copies the chapter and summary pointers and uses no member of the page.
        for (auto const& chapter : Data::StoryInfo->ChapterDataList)
            Add("chapter" + chapter->ChapterId, summary_->GetData(chapter->ChapterId, {}).Title, chapter->IsCleared(),
                !chapter->IsReleased, [=, summary = summary_] {
                    if (!chapter->IsReleased) return;
                    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                    using namespace SelectionProcessing;
                    // Tutorial and map chapters differ in their steps but take the same Parameter.
                    Execute(Chosen().IsTutorialCategory() ? TutorialSteps() : ChapterMapSteps(),
                            std::make_shared<Parameter>(Parameter{.Summary = summary,
                                                                  .ChapterData = chapter,
                                                                  .ReleasedChapterNum = released,
                                                                  .UnlockedSelections = choices}));
                });
    }
    std::shared_ptr<const ScenarioSummary> summary_;
};

}  // namespace
ScreenRows StoryRows() {
    using engine::TypeOf;
    return {.components = StorySummaryComponents(),
            .templates = {

                {"UI/AreaSelect", &TypeOf<ChapterList>()}}};
}
}  // namespace quivel
