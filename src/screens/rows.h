// Each folder of screens has a function that returns its ScreenRows, in rows.cpp or beside its main screen.
// If no other code uses a screen's class, define the class in its .cpp and only declare its type (MyPageType).
#pragma once
#include <vector>

#include "engine/core/templates.h"

namespace quivel {
struct ScreenRows {  // the components that layouts can name, and the templates
    std::vector<engine::ComponentRow> components;
    std::vector<engine::TemplateRow> templates;
};
// For a new folder, add a line to row_tables.inc.
#define ROWS(Folder) ScreenRows Folder##Rows();
#include "screens/row_tables.inc"
#undef ROWS
}  // namespace quivel
