// Functions of the quest list that the boss rush and tests also use.
#pragma once
#include <functional>
#include <vector>

#include "screens/quests/quest_plates.h"

namespace quivel {
std::vector<QuestSelectionButtonBase::ButtonType> GenerateButtonTypeList(const QuestInfo&);
int InitialSelectCharaIndex(const QuestInfo&, int lastStage, bool isFromPuzzle);  // lastStage: 0 if there is none

// Gives the screen, and dialogs above it, a look of wood and paper.
void DressInWood(engine::GameObject& screen);  // lasts until UndressScreen
void ColourPaper(engine::GameObject& parts);   // changes texts on buttons; in the list of quests, all texts

void InstallQuestResultActions();
// Opens the lobby, after a choice of deck if there is none yet. done: called when the choice is open, or couldn't
// be opened.
void EnterBossRush(bool isDeckRegistered, std::function<void()> done);
}  // namespace quivel
