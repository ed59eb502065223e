// Starts the battle of a quest, from the list of quests or from the last result: the player chooses a deck, then the
// server is told.
#pragma once
#include "masterdata/single_player.h"
#include "net/requests/quest/quest_tasks.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"

namespace quivel {
struct QuestDeckSelectConfirmDialog {
    // Removes the finished battle, then calls `next`. Empty if there was no battle.
    using Leave = std::function<void(std::function<void()> next)>;
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck, const QuestBattleData&, Leave = {});
    static void DecideDeck(const DeckPtr& deck, const QuestBattleData&, const Leave& = {});
};
// done: called when the list is open, or couldn't be opened.
void ChooseDeckForQuest(const QuestBattleData&, QuestDeckSelectConfirmDialog::Leave = {},
                        std::function<void()> done = {});
// Marks a deck that brings more points there.
void SetDeckPointUpText(DeckUI&, const QuestDecks&);

// Starts a battle against an opponent of the quests or the boss rush. It loads the AI's data first. start: creates the
// request to the server. givenUp: called if the battle can't start.
void PlayAgainstQuestOpponent(int enemyAiId, int enemyClass, std::function<TaskPtr()> start,
                              std::function<void()> givenUp);
}  // namespace quivel
