// Starts a battle against the AI: the player chooses a deck, the opponent's class (on ClassSelectionPage) and the
// difficulty.
#pragma once
#include "screens/decks/confirm/deck_decide_dialogs.h"

namespace battle {
struct BattleSetup;
}
namespace quivel {
class PracticeDataMgr;

struct PracticeDeckSelectConfirmDialog {
    // Removes the finished battle, then calls `next`. The next battle has the same opponent. Empty if there was no
    // battle.
    using Leave = std::function<void(std::function<void()> next)>;
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck, Leave = {});
    static void DecideDeck(const DeckPtr& deck, const Leave& = {});

private:
    static void StartBattleAgain(const battle::BattleSetup& last);
};

// done: called when the list is open, or couldn't be opened.
void ChooseDeckForPractice(PracticeDeckSelectConfirmDialog::Leave = {}, std::function<void()> done = {});
void ShowSelectDifficultyDialog(int classId, const PracticeDataMgr&);  // then starts the battle
}  // namespace quivel
