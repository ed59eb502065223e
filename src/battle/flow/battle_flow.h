// A battle from its starting state to its end.
#pragma once
#include <vector>

#include "battle/model/battle.h"
#include "battle/model/battle_context.h"

namespace battle {
struct SideSetup {
    int Clan = 0;
    std::vector<int> Deck;  // card ids
};
// Leaders, decks numbered 1 to N, points and waiting turns. Unknown ids are left out and logged.
void SetupInitialGameState(Battle&, const SideSetup& player, const SideSetup& enemy, bool doesPlayerGoFirst,
                           bool areCardsRandomlyDrawn = true, int playerMaxLife = 20, int enemyMaxLife = 20);
struct SideState {
    int CurrentLife = 20, MaxLife = 20, EvolCount = 0, EvolWaitTurnCount = 0, Pp = 0, CemeteryAmount = 0;
};
void SetupInitialGameState(Battle&, const SideState& player, const SideState& enemy, bool doesPlayerGoFirst,
                           bool areCardsRandomlyDrawn, int currentTurnNumber);  // in the middle of a game
Vfx DealFirstHands(Battle&, int count = 3);
Vfx StartBattle(Battle&);
Vfx EndTurn(Battle&);  // ends the turn that goes on, and starts the next one: an extra one, or the other side's
Vfx TurnEnd(Battle&, bool isPlayer);
Vfx ControlTurnStart(Battle&, BattlePlayerBase& ended);

Vfx DeadClass(Battle&, bool PlayerDead, FINISH_TYPE);
Vfx PlayRetire(Battle&);  // the player of this device gives up
bool IsBothClassDead(const Battle&);
}  // namespace battle
