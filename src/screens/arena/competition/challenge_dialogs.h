// Further dialogs in the menu of drafts and sealed decks: settings, and the wins of this month and earlier ones.
#pragma once

namespace quivel {
void OpenArenaConfig();
void OpenChallengeHistory();
void OpenChallengeRankings();  // rankings of past months
}  // namespace quivel
