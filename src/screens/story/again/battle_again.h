// Repeats a lost battle of a chapter with another deck.
#pragma once
#include "battle/view/result/result_parts.h"

namespace quivel {
void BeginStoryBattleAgain(battle::ResultActions::Leave, std::function<void()> done);
void BeginStoryBattleWithTrialDeck(battle::ResultActions::Leave, std::function<void()> done);  // opens at trial decks
}  // namespace quivel
