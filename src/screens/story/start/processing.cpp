/*
 * Defines the order of steps for each screen and runs them as a chain in which each step receives
 * the rest as its continuation.
 */
#include "screens/story/start/processing.h"

namespace quivel::SelectionProcessing {
// ChapterCharaDecider must follow the deck selection, because it reads the chosen deck, and
// precede StoryStarter, which stores its result.
std::span<const Processing> FlowChartSteps() {
    static constexpr Processing steps[] = {UnlockConditionDialogDisplay,
                                           SubChapterSelectionDialogDisplay,
                                           SummaryDialogDisplay,
                                           DeckSelectionDialogDisplay,
                                           ChapterCharaDecider,
                                           DownloadInfoGetter,
                                           DownloadConfirmDialogDisplay,
                                           DeckSelectionConfirmDialogDisplay,
                                           StoryStarter};
    return steps;
}
// Drops the first step by position, so the unlock check has to stay first.
std::span<const Processing> ChapterMapSteps() { return FlowChartSteps().subspan(1); }  // the map shows locks itself
std::span<const Processing> TutorialSteps() {
    static constexpr Processing steps[] = {SummaryDialogDisplay, ChapterCharaDecider, TutorialStoryStarter};
    return steps;
}
void Execute(std::span<const Processing> steps, ParameterPtr run) {
    // The empty span ends the chain, so the last step may call `next` too.
    if (!steps.empty()) steps.front()(run, [rest = steps.subspan(1), run] { Execute(rest, run); });
}
}  // namespace quivel::SelectionProcessing
