#pragma once
#include <vector>

#include "engine/core/templates.h"

namespace quivel {
std::vector<engine::ComponentRow> StorySummaryComponents();  // components for layouts of the dialogs before a chapter
}
