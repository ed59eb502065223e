// The end of a scene in the tutorial: there is no report to the server and no reward, and the tutorial's own battles
// follow.
#pragma once
#include "engine/core/routine.h"
#include "net/requests/story/selected_story.h"
#include "screens/scenario/end/scenario_end.h"

namespace quivel {
engine::Routine EndLesson(ScenarioEndInfo, ScenarioScreenEnd, SelectedStoryInfo);
}
