#pragma once
#include "engine/core/component.h"

namespace quivel {
class SelectedStoryInfo;
// He has come to the main story's end for the first time, with the chapter that he has just played.
bool IsEndingDue(const SelectedStoryInfo&);
void ShowEnding(SelectedStoryInfo);  // and then the chapters of that story

const engine::ComponentType& EndingType();
}  // namespace quivel
