// The steps from a tap on a chapter to its start. Each step calls `next`, or opens a dialog that does so when the
// player agrees. If the player cancels a dialog, nothing has changed, and the next tap starts again.
//     Execute(FlowChartSteps(), std::make_shared<Parameter>(Parameter{.ChapterData = chapter, …}));
// The last step stores the results in Data::SelectedStoryInfo.
#pragma once
#include <span>

#include "game/decks/deck_data.h"
#include "game/dialog/dialog_base.h"
#include "game/scenario/scenario_summary.h"
#include "net/requests/story/selected_story.h"

namespace quivel::SelectionProcessing {
struct Parameter {
    std::shared_ptr<const ScenarioSummary> Summary;
    StoryChapterPtr ChapterData;
    // The state of the screen before the chapter, so that it can show what has changed afterwards.
    int ReleasedChapterNum = 0;  // on the flow chart, this counts the played chapters, not the released ones
    std::optional<int> ReplayChapterIndex;
    std::optional<std::vector<std::string>> UnlockedSelections;
    std::function<void()> OnSummaryCancel;  // the player has closed the chapter's summary without starting the chapter

    // ---- results of the steps
    engine::Ref<DialogBase> SubChapterSelectionDialog, DeckSelectionDialog;  // they stay open below later dialogs
    std::optional<int> SubChapterId;
    std::optional<bool> IsPlayVoice;
    SelectedStoryInfo::Chara CharaDataSelectedInSummaryDialog = nullptr, ChapterCharaData = nullptr;
    std::shared_ptr<const ScenarioTemporaryVoice::DownloadInfo> TemporaryVoiceDownloadInfo;  // null: none missing
    quivel::DeckPtr DeckData;
};
using ParameterPtr = std::shared_ptr<Parameter>;
using Next = std::function<void()>;
using Processing = void (*)(const ParameterPtr&, Next next);

void UnlockConditionDialogDisplay(const ParameterPtr&, Next);
void SubChapterSelectionDialogDisplay(const ParameterPtr&, Next);
void SummaryDialogDisplay(const ParameterPtr&, Next);
void DeckSelectionDialogDisplay(const ParameterPtr&, Next);
void ChapterCharaDecider(const ParameterPtr&, Next);
void DownloadInfoGetter(const ParameterPtr&, Next);
void DownloadConfirmDialogDisplay(const ParameterPtr&, Next);
void DeckSelectionConfirmDialogDisplay(const ParameterPtr&, Next);
void StoryStarter(const ParameterPtr&, Next);
void TutorialStoryStarter(const ParameterPtr&, Next);

std::span<const Processing> FlowChartSteps(), ChapterMapSteps(), TutorialSteps();
void Execute(std::span<const Processing> steps, ParameterPtr);  // `steps` must stay valid
}  // namespace quivel::SelectionProcessing
