// Prepares a lesson as the next battle: players and decks. Then the screen "Battle" can open. The caller must have set
// the chapter (Data::SelectedStoryInfo) and what follows (ResultActions).
#pragma once
#include <functional>

namespace battle {
void PrepareLesson(int TutorialNumber, std::function<void()> onReady);
}  // namespace battle
