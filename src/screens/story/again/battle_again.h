// A chapter's battle was lost: the same one again, with another deck.
#pragma once
#include "battle/view/result/result_parts.h"

namespace quivel {
void BeginStoryBattleAgain(battle::ResultActions::Leave, std::function<void()> done);
void BeginStoryBattleWithTrialDeck(battle::ResultActions::Leave, std::function<void()> done);  // those lie on top
}  // namespace quivel
