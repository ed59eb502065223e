// Prepares a lesson as the next battle: who plays, with which decks. Then the screen "Battle" can open. Whoever begins
// one says before which chapter it belongs to (Data::SelectedStoryInfo), and where it leads (ResultActions).
#pragma once
#include <functional>

namespace battle {
void PrepareLesson(int TutorialNumber, std::function<void()> onReady);
}  // namespace battle
