// From a list of puzzles to the battle.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "net/requests/practice/puzzle_tasks.h"

namespace quivel {
class DialogBase;

struct PuzzleUtil {
    // What the next battle is made of; the server hears of it, and then it begins. Whoever is refused goes home.
    static void StartPracticePuzzle(int groupId, const PuzzleQuestData&, int difficulty);
    static void SetPracticePuzzleData(int groupId, const PuzzleQuestData&, int difficulty);
    static void ChangeSceneToPracticePuzzle(const PuzzleQuestData&);
    static void StartQuestPuzzle(const PuzzleQuestData&, int difficulty);  // whoever is refused is back at the quests
    static void ShowMissions(std::function<void()> done);  // done: the list is open, or nothing came of it
};

struct PuzzleQuestSelectDialog {
    using Decide = std::function<void(const PuzzleQuestData&, int difficulty)>;
    static DialogBase* CreateDialog(const PuzzleQuestInfo&, Decide);  // null while a blocking error is up
    static std::vector<std::string> CollectResourcePath(const std::vector<PuzzleDisplayData>&);
    static std::vector<std::vector<PuzzleDisplayData>> CreateOrderedDisplayDataList(
        const std::vector<PuzzleDisplayData>&);
    // Asks for a group's puzzles and shows them. done: the dialog is open, or nothing came of it.
    static void Open(int groupId, Decide, std::function<void()> done = {});
    // Those of the quests. done: likewise, with the list that was told, or none. onClose: the dialog has gone.
    static void OpenOfQuest(Decide, std::function<void(const PuzzleQuestInfo*)> done,
                            std::function<void()> onClose = {});
};
}  // namespace quivel
