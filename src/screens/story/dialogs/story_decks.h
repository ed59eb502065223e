// Choosing and confirming the deck for a chapter's battle. Used before the chapter, and again after a defeat.
#pragma once
#include <functional>

#include "game/decks/deck_groups.h"
#include "game/dialog/dialog_base.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
struct StoryDeckChoice {
    StoryChapterPtr Chapter;
    SelectedStoryInfo::Chara Chara = nullptr;  // the selected leader, if two of the same class are allowed
    Format DefaultFormat = Format::Rotation;
    DeckAttributeType DefaultAttribute = DeckAttributeType::Invalid;
    bool isRetry = false;                                     // marks the last deck, and offers no new one
    std::function<void(DialogBase& list, DeckPtr)> OnDecide;  // the list stays open
    std::function<void()> OnClose;                            // called when the list was closed or couldn't be opened
};
void ChooseStoryDeck(StoryDeckChoice);

// Asks for confirmation, and also for the download of missing voices. After confirmation, the list closes.
void ConfirmStoryDeck(engine::Ref<DialogBase> list, DeckPtr, const ScenarioTemporaryVoice::DownloadInfo* voices,
                      std::function<void()> onDecide);
// The same after a defeat. The player can also continue without voices.
void ConfirmStoryDeckAgain(engine::Ref<DialogBase> list, DeckPtr, const ScenarioTemporaryVoice::DownloadInfo* voices,
                           std::function<void(bool withVoices)> onDecide);
}  // namespace quivel
