// Selecting a puzzle and starting its battle.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "net/requests/practice/puzzle_tasks.h"

namespace quivel {
class DialogBase;

struct PuzzleUtil {
    // Prepares the battle, tells the server and starts it. If the server refuses, it opens home.
    static void StartPracticePuzzle(int groupId, const PuzzleQuestData&, int difficulty);
    static void SetPracticePuzzleData(int groupId, const PuzzleQuestData&, int difficulty);
    static void ChangeSceneToPracticePuzzle(const PuzzleQuestData&);
    static void StartQuestPuzzle(const PuzzleQuestData&, int difficulty);  // if the server refuses, it opens the quests
    static void ShowMissions(std::function<void()> done);  // done: called when the list is open, or couldn't be opened
};

struct PuzzleQuestSelectDialog {
    using Decide = std::function<void(const PuzzleQuestData&, int difficulty)>;
    static DialogBase* CreateDialog(const PuzzleQuestInfo&, Decide);  // null while an error blocks dialogs
    static std::vector<std::string> CollectResourcePath(const std::vector<PuzzleDisplayData>&);
    static std::vector<std::vector<PuzzleDisplayData>> CreateOrderedDisplayDataList(
        const std::vector<PuzzleDisplayData>&);
    // Requests a group's puzzles and shows them. done: called when the dialog is open, or couldn't be opened.
    static void Open(int groupId, Decide, std::function<void()> done = {});
    // Shows the puzzles of the quests. done: receives the loaded list, or null if the request failed. onClose: called
    // when the dialog is closed.
    static void OpenOfQuest(Decide, std::function<void(const PuzzleQuestInfo*)> done,
                            std::function<void()> onClose = {});
};
}  // namespace quivel
