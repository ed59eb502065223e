// The questions on the way to a chapter, as plain as can be.
#include "framework/util/player_prefs_wrapper.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "net/requests/story/story_tasks.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/decks/deck_select.h"
#include "screens/shared/texts.h"
#include "screens/story/start/processing.h"

namespace quivel::SelectionProcessing {
void UnlockConditionDialogDisplay(const ParameterPtr& run, Next next) {
    auto const& chapter = *run->ChapterData;
    // Either flag ends the run here: the dialog gets no handler that calls `next`.
    if (!chapter.IsLocked && !chapter.IsNotReleasedDisplayChapter) return next();
    UiHost::Get().OpenDialog({.title = Text("Story_UnlockConditionDialog_Title"),
                              .text = Text("Story_UnlockConditionDialog_Text", {chapter.UnlockConditionText})});
}
// Goes straight on, so SubChapterId keeps what the caller put into the parameter.
void SubChapterSelectionDialogDisplay(const ParameterPtr&, Next next) { next(); }
// Summary must be set before the steps run, as it is dereferenced unchecked. Only the first button
// continues.
void SummaryDialogDisplay(const ParameterPtr& run, Next next) {
    auto const& texts = run->Summary->GetData(run->ChapterData->ChapterId, run->SubChapterId);
    UiHost::Get().OpenDialog({.size = DialogSize::M,
                              .title = texts.Title,
                              .text = texts.BeforeSummary,
                              .isWrapText = true,
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Story_0081"),
                              .onPushButton1 = [run, next = std::move(next)] {
                                  // Written when the player agrees, so a cancelled dialog leaves
                                  // the parameter as it was.
                                  run->IsPlayVoice = false;
                                  next();
                              }});
}
void DeckSelectionDialogDisplay(const ParameterPtr& run, Next next) {
    // DeckData stays null on this path, and later steps read that as "no deck chosen": the
    // confirmation is skipped and the leader comes from the story or chapter.
    if (!run->ChapterData->IsDoBattle() || run->ChapterData->IsFixedDeck()) return next();
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    auto const task = StoryDeckListTask(*Data::SelectedStoryInfo, run->ChapterData->StoryId);
    if (!task) return;
    // `answer` points into the task, so the task must live until this callback has run.
    AskServer(task,
              [answer = &task->answer, run, next = std::move(next)] {
                  using Prefs = PlayerPrefsWrapper;
                  // Holds its own copy of `next`, because the player can pick more than once:
                  // backing out of the confirmation and choosing another deck runs the later steps
                  // again with the new one.
                  auto const choose = [run, next](DialogBase& list, DeckPtr deck) {
                      if (!deck) return;
                      // An incomplete or unusable deck opens its own dialog above the list and is
                      // not stored, so the run waits for another choice.
                      if (deck->IsNoCard() || !deck->IsUsable(false))
                          return InCompleteDeckDecideDialog::Create(list, std::move(deck), nullptr, false);
                      // Stored together with the deck, since the confirmation needs the list it
                      // was chosen from.
                      run->DeckSelectionDialog = list;
                      run->DeckData = std::move(deck);
                      next();
                  };
                  DeckSelectUIDialog::Create(
                      Text("Story_0018"), *answer, Format(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT)),
                      DeckSelectUIDialog::eFormatChangeUIType::UseOtherCategory, false, choose, {});
              },
              {});
}
void DownloadInfoGetter(const ParameterPtr&, Next next) { next(); }
void DownloadConfirmDialogDisplay(const ParameterPtr&, Next next) { next(); }
// Hands `next` to the dialog, so the chapter starts only through it once a deck was chosen.
void DeckSelectionConfirmDialogDisplay(const ParameterPtr& run, Next next) {
    if (!run->DeckData) return next();
    CompleteDeckDecideDialog::CreateForSingleDeck(run->DeckSelectionDialog, run->DeckData, true, std::move(next));
}
void TutorialStoryStarter(const ParameterPtr&, Next next) { next(); }
}  // namespace quivel::SelectionProcessing
