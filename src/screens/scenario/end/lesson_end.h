// How a scene of the first steps ends: nothing is told to the server and nothing won, and their own battles follow.
#pragma once
#include "engine/core/routine.h"
#include "net/requests/story/selected_story.h"
#include "screens/scenario/end/scenario_end.h"

namespace quivel {
engine::Routine EndLesson(ScenarioEndInfo, ScenarioScreenEnd, SelectedStoryInfo);
}
