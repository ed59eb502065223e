// What the menu of drafts and sealed decks offers besides: settings, and what the player has won this month and before.
#pragma once

namespace quivel {
void OpenArenaConfig();
void OpenChallengeHistory();
void OpenChallengeRankings();  // of past months
}  // namespace quivel
