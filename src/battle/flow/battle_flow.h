// A battle from its first state to its end.
#pragma once
#include <string>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "battle/model/battle_setup.h"
#include "battle/model/my_rotation_bonus.h"

namespace battle {
// Uses only class, leader and deck of each setup. Cards are numbered from 1. Unknown card ids are skipped and logged.
void LoadDecks(Battle&, const SideSetup& player, const SideSetup& enemy);

// Sets the first player, life, and evolution points.
void SetupInitialGameState(Battle&, bool doesPlayerGoFirst, bool areCardsRandomlyDrawn = true, int playerMaxLife = 20,
                           int enemyMaxLife = 20, const MyRotationBonuses& player = {},
                           const MyRotationBonuses& enemy = {});
struct SideState {
    int CurrentLife = 20, MaxLife = 20, EvolCount = 0, EvolWaitTurnCount = 0, Pp = 0, CemeteryAmount = 0;
};
// For a battle that starts in the middle of a game.
void SetupInitialGameState(Battle&, const SideState& player, const SideState& enemy, bool doesPlayerGoFirst,
                           bool areCardsRandomlyDrawn, int currentTurnNumber);

// ---- in this order. After DealFirstHands, the players can replace cards.
Vfx StartOpening(Battle&);  // skills that run when a battle starts
struct FirstHand {
    CardList Offered, Stock;  // three cards each, drawn one by one; Stock stays in the deck for the exchange
};
struct FirstHands {
    FirstHand& Of(bool isPlayer) { return hands_[isPlayer]; }

private:
    FirstHand hands_[2];
};
Vfx DealFirstHands(Battle&, FirstHands* = nullptr);  // the first player draws first
// Replaces cards with cards from the stock. The old ones go to the end of the deck. Returns the new ones.
CardList ExchangeFirstHand(BattlePlayerBase&, FirstHand&, const CardList& abandoned);
Vfx StartBattle(Battle&);  // starts the first turn
Vfx EndTurn(Battle&);      // ends the current turn and starts the next one, which may be an extra turn
Vfx TurnEnd(Battle&, bool isPlayer);
Vfx ControlTurnStart(Battle&, BattlePlayerBase& ended);

Vfx DeadClass(Battle&, bool PlayerDead, FINISH_TYPE);
Vfx FallBySpecialWin(BattlePlayerBase& winner);  // the other leader dies; the context ends the battle
Vfx PlayRetire(Battle&);                         // the player of this client gives up
bool IsBothClassDead(const Battle&);
}  // namespace battle
