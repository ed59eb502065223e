// A battle from its starting state to its end.
#pragma once
#include <string>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "battle/model/battle_setup.h"
#include "battle/model/my_rotation_bonus.h"

namespace battle {
// Of the setups only class and deck count: cards are numbered 1 to N. Unknown ids are left out and logged.
void LoadDecks(Battle&, const SideSetup& player, const SideSetup& enemy);

// Who begins, leaders' life, evolution points and waiting turns.
void SetupInitialGameState(Battle&, bool doesPlayerGoFirst, bool areCardsRandomlyDrawn = true, int playerMaxLife = 20,
                           int enemyMaxLife = 20, const MyRotationBonuses& player = {},
                           const MyRotationBonuses& enemy = {});
struct SideState {
    int CurrentLife = 20, MaxLife = 20, EvolCount = 0, EvolWaitTurnCount = 0, Pp = 0, CemeteryAmount = 0;
};
void SetupInitialGameState(Battle&, const SideState& player, const SideState& enemy, bool doesPlayerGoFirst,
                           bool areCardsRandomlyDrawn, int currentTurnNumber);  // in the middle of a game

// In this order; between the first two players exchange cards.
Vfx StartOpening(Battle&);  // what begins with the battle itself
struct FirstHand {
    CardList Offered, Stock;  // three cards each, by one draw a card; the stock waits in the deck for an exchange
};
struct FirstHands {
    FirstHand& Of(bool isPlayer) { return hands_[isPlayer]; }

private:
    FirstHand hands_[2];
};
Vfx DealFirstHands(Battle&, FirstHands* = nullptr);  // the first player's cards are drawn first
// New cards from the stock take the places of those given back, which go to the end of the deck. Answers the new ones.
CardList ExchangeFirstHand(BattlePlayerBase&, FirstHand&, const CardList& abandoned);
Vfx StartBattle(Battle&);  // the first turn
Vfx EndTurn(Battle&);      // ends the turn that goes on, and starts the next one: an extra one, or the other side's
Vfx TurnEnd(Battle&, bool isPlayer);
Vfx ControlTurnStart(Battle&, BattlePlayerBase& ended);

Vfx DeadClass(Battle&, bool PlayerDead, FINISH_TYPE);
Vfx FallBySpecialWin(BattlePlayerBase& winner);  // the other leader; the end itself is the context's to say
Vfx PlayRetire(Battle&);                         // the player of this device gives up
bool IsBothClassDead(const Battle&);
}  // namespace battle
