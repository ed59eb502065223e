// The way into a quest's battle: a deck, the opponent, the server. From the list of quests, and from the last result.
#pragma once
#include "masterdata/single_player.h"
#include "net/requests/quest/quest_tasks.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"

namespace quivel {
struct QuestDeckSelectConfirmDialog {
    // Takes the battle away that is over, and goes on. None: there was none.
    using Leave = std::function<void(std::function<void()> next)>;
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck, const QuestBattleData&, Leave = {});
    static void DecideDeck(const DeckPtr& deck, const QuestBattleData&, const Leave& = {});
};
// isListOpen: or won't be.
void ChooseDeckForQuest(const QuestBattleData&, QuestDeckSelectConfirmDialog::Leave = {},
                        std::function<void()> isListOpen = {});
// On a deck's plate: whether it brings more points there.
void SetDeckPointUpText(DeckUI&, const QuestDecks&);

// An opponent of quests or of the boss rush: what the computer needs for him, and then the battle. start asks the server;
// done comes if that wasn't to be.
void PlayAgainstQuestOpponent(int enemyAiId, int enemyClass, std::function<TaskPtr()> start,
                              std::function<void()> givenUp);
}  // namespace quivel
