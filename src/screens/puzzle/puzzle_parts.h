// Declarations for this folder's table.
#pragma once
#include "screens/rows.h"

namespace quivel {
ScreenRows PuzzleDialogRows();
}  // namespace quivel
