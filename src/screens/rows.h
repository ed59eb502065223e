// Each folder of screens has a small table of its own, rows.cpp: the components that its layouts may name, and its
// templates. A screen that nobody else talks to lives whole in its .cpp and only tells its kind (MyPageType).
#pragma once
#include <vector>

#include "engine/core/templates.h"

namespace quivel {
struct ScreenRows {
    std::vector<engine::ComponentRow> components;
    std::vector<engine::TemplateRow> templates;
};
// A new folder adds its line to row_tables.inc.
#define ROWS(Folder) ScreenRows Folder##Rows();
#include "screens/row_tables.inc"
#undef ROWS
}  // namespace quivel
