#pragma once
#include <vector>

#include "engine/core/templates.h"

namespace quivel {
std::vector<engine::ComponentRow> StorySummaryComponents();  // for the layouts of the questions before a chapter
}
