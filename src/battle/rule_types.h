// Includes what nearly all rules need: the battle, its sides and cards, and its context.
#pragma once
#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "battle/model/card/battle_cards.h"
#include "battle/model/side/battle_player_base.h"
