// From the tap on a chapter to its beginning, step by step. A step does its part and goes on with next, or opens a
// dialog that goes on when the player agrees. Closed otherwise, nothing has happened, and the next tap begins anew.
//     Execute(FlowChartSteps(), std::make_shared<Parameter>(Parameter{.ChapterData = chapter, …}));
// What the steps have found goes into Data::SelectedStoryInfo in the last one.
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
    // What the screen showed, so that it can show what has changed when the player is back.
    int ReleasedChapterNum = 0;
    std::optional<int> ReplayChapterIndex;
    std::optional<std::vector<std::string>> UnlockedSelections;

    // ---- what the steps find
    engine::Ref<DialogBase> SubChapterSelectionDialog, DeckSelectionDialog;  // they stay open below the next ones
    std::optional<int> SubChapterId;
    std::optional<bool> IsPlayVoice;
    SelectedStoryInfo::Chara CharaDataSelectedInSummaryDialog = nullptr, ChapterCharaData = nullptr;
    std::shared_ptr<const ScenarioTemporaryVoice::DownloadInfo> TemporaryVoiceDownloadInfo;  // none: nothing is missing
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
void Execute(std::span<const Processing> steps, ParameterPtr);  // the steps must stay
}  // namespace quivel::SelectionProcessing
