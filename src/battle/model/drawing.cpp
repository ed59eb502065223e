/*
 * Each function on draws and deck changes consists of one call to NotBuilt with its own name. The
 * parameters are unnamed, so no side, card list or queue is read, and CheckShortageDeck leaves its
 * bool pointer unwritten. Functions that return Vfx, Drawn or bool have no return statement:
 * NotBuilt must not come back to them, since running off their end is undefined behaviour. Keep
 * the text in step when a function is renamed.
 */
#include "battle/rules.h"

namespace battle {
Vfx TurnStartDraw(BattlePlayerBase&, SkillProcessor&) { NotBuilt("TurnStartDraw"); }
Drawn RandomCardDraw(BattlePlayerBase&, int, SkillProcessor&) { NotBuilt("RandomCardDraw"); }
Drawn LotteryRandomDrawCard(BattlePlayerBase&, int, SkillProcessor&) { NotBuilt("LotteryRandomDrawCard"); }
Drawn DrawCards(BattlePlayerBase&, const CardList&, SkillProcessor&, const DrawOptions&) { NotBuilt("DrawCards"); }
Drawn DrawManagement(BattlePlayerBase&, const CardList&, SkillProcessor&, bool, bool, SkillResultInfo*, SkillBase*) {
    NotBuilt("DrawManagement");
}
Drawn DrawDeckToHand(BattlePlayerBase&, int, SkillProcessor&, int) { NotBuilt("DrawDeckToHand"); }
bool CheckShortageDeck(BattlePlayerBase&, int, SkillProcessor&, bool*) { NotBuilt("CheckShortageDeck"); }
Vfx SendShortageDeck(BattlePlayerBase&) { NotBuilt("SendShortageDeck"); }
void AddToDeck(BattlePlayerBase&, BattleCardBase&, bool, SkillBase*) { NotBuilt("AddToDeck"); }
void AddDeckSkillCard(BattlePlayerBase&, BattleCardBase&) { NotBuilt("AddDeckSkillCard"); }
void AddDeckTokenCards(BattlePlayerBase&, const CardList&, bool, SkillBase*, bool) { NotBuilt("AddDeckTokenCards"); }
void DeckClear(BattlePlayerBase&, SkillBase*) { NotBuilt("DeckClear"); }
void CallOnChangeDeckAfterEvent(BattlePlayerBase&, int, SkillProcessor&, const CardList&) {
    NotBuilt("CallOnChangeDeckAfterEvent");
}
void AddToDeckCardIndexChange(BattlePlayerBase&) { NotBuilt("AddToDeckCardIndexChange"); }
}  // namespace battle
