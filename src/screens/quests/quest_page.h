// What the list of quests shares with the boss rush, and with its tests.
#pragma once
#include <functional>
#include <vector>

#include "screens/quests/quest_plates.h"

namespace quivel {
std::vector<QuestSelectionButtonBase::ButtonType> GenerateButtonTypeList(const QuestInfo&);
int InitialSelectCharaIndex(const QuestInfo&, int lastStage, bool isFromPuzzle);  // lastStage: 0 for none

// Windows and buttons of these screens are of wood and paper, also those of dialogs above them.
void DressInWood(engine::GameObject& screen);  // until UndressScreen
void ColourPaper(engine::GameObject& parts);   // the words on their buttons; on the list of quests all words do so

void InstallQuestResultActions();
// Into its lobby; without a deck one is chosen first. isListOpen: the choice is there, or nothing came of it.
void EnterBossRush(bool isDeckRegistered, std::function<void()> isListOpen);
}  // namespace quivel
