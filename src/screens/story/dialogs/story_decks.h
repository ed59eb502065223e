// The deck for a chapter's battle: chosen from those that may fight there, then confirmed. Before the chapter, and
// again after a defeat.
#pragma once
#include <functional>

#include "game/decks/deck_groups.h"
#include "game/dialog/dialog_base.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
struct StoryDeckChoice {
    StoryChapterPtr Chapter;
    SelectedStoryInfo::Chara Chara = nullptr;  // who was chosen, where two of one class may fight
    Format DefaultFormat = Format::Rotation;
    DeckAttributeType DefaultAttribute = DeckAttributeType::Invalid;
    bool isRetry = false;                                     // the last deck is marked, and there is none to make
    std::function<void(DialogBase& list, DeckPtr)> OnDecide;  // the list stays open
    std::function<void()> OnClose;                            // the list has gone, or never came
};
void ChooseStoryDeck(StoryDeckChoice);

// "Is it this one?" With voices to fetch it asks for them, too. On "yes" the list closes.
void ConfirmStoryDeck(engine::Ref<DialogBase> list, DeckPtr, const ScenarioTemporaryVoice::DownloadInfo* voices,
                      std::function<void()> onDecide);
// The same after a defeat: he may also do without the voices.
void ConfirmStoryDeckAgain(engine::Ref<DialogBase> list, DeckPtr, const ScenarioTemporaryVoice::DownloadInfo* voices,
                           std::function<void(bool withVoices)> onDecide);
}  // namespace quivel
