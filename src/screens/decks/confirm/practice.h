// The way into a battle against the computer: a deck, the class of the opponent on the screen ClassSelectionPage, and
// how well it plays.
#pragma once
#include "screens/decks/confirm/deck_decide_dialogs.h"

namespace battle {
struct BattleSetup;
}
namespace quivel {
class PracticeDataMgr;

struct PracticeDeckSelectConfirmDialog {
    // Takes the battle away that is over, and goes on: the next one is against the same opponent. None: there was none.
    using Leave = std::function<void(std::function<void()> next)>;
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck, Leave = {});
    static void DecideDeck(const DeckPtr& deck, const Leave& = {});

private:
    static void StartBattleAgain(const battle::BattleSetup& last);
};

void ChooseDeckForPractice(PracticeDeckSelectConfirmDialog::Leave = {},
                           std::function<void()> isListOpen = {});     // or won't be
void ShowSelectDifficultyDialog(int classId, const PracticeDataMgr&);  // and then the battle
}  // namespace quivel
