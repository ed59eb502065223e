// The farewell and credits after the main story's first road.
#pragma once
#include "engine/core/component.h"

namespace quivel {
class SelectedStoryInfo;
// True if the player has just completed the main story for the first time.
bool IsEndingDue(const SelectedStoryInfo&);
void ShowEnding(SelectedStoryInfo);  // then opens the chapters of that story

const engine::ComponentType& EndingType();
}  // namespace quivel
