// The credits: nine lines scroll by, and then the chapters open again.
#include "screens/story/first_steps/ending.h"

#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "game/ui/ui_manager.h"
#include "net/requests/data.h"
#include "net/requests/story/selected_story.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
class Ending : public UIBase {
public:
    void Fields(engine::Binder& b) override {
        b("line", m_PrologueLabel), b("roll", EndRollTweenPos), b("skipButton", skip_), b("skipLabel", skipLabel_);
    }
    void onFirstStart() override {
        IsShowFooterMenu = false;
        for (std::size_t i = 0; i < m_PrologueLabel.size(); ++i)
            m_PrologueLabel[i]->text = Text("Story_Ending_000" + std::to_string(i + 1));
        skipLabel_->text = "Skip";
        EndRollTweenPos->onFinished.Set([this] { Leave(5); });
        skip_->onClick.Set([this] { Leave(0); });
        UIBase::onFirstStart();
    }
    void onOpen() override {
        UIBase::onOpen();
        isFinished = false;
        EndRollTweenPos->ResetToBeginning();
        EndRollTweenPos->PlayForward();
        Ui().OnReadyViewScene();
    }

private:
    void Leave(float waittime) {
        if (!std::exchange(isFinished, true)) StartRoutine(WaitToEnding(waittime));
    }
    static engine::Routine WaitToEnding(float waittime) {
        co_await engine::Seconds(waittime);
        bool const isChosen = Data::SelectedStoryInfo && Data::SelectedStoryInfo->SectionData;
        Ui().ChangeViewScene(isChosen ? ViewScene::AreaSelect : ViewScene::StorySelectPage);
    }
    std::array<engine::Ref<engine::Label>, 9> m_PrologueLabel;
    engine::Ref<engine::PositionTween> EndRollTweenPos;
    engine::Ref<engine::Button> skip_;
    engine::Ref<engine::Label> skipLabel_;
    bool isFinished = false;
};
}  // namespace

bool IsEndingDue(const SelectedStoryInfo& story) {
    auto const& section = story.SectionData;
    return section && section->Id == StorySectionData::WAZAWAI_SECTION_ID && section->FinishedCharaCount == 0 &&
           story.ChapterData && !story.ChapterData->LastChapterClearTextId.empty() && !story.IsFailure &&
           story.ChapterData->IsFirstClearedBy(story.SubChapterId);
}
void ShowEnding(SelectedStoryInfo story) {
    story.ClearInfoForChapterSelectionScene();
    Data::SelectedStoryInfo.Set(std::move(story));
    UiHost::Get().ChangeViewScene(ViewScene::Ending);
}
const engine::ComponentType& EndingType() { return engine::TypeOf<Ending>(); }
}  // namespace quivel
