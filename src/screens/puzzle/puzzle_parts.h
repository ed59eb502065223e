// What this folder's files tell its table.
#pragma once
#include "screens/rows.h"

namespace quivel {
ScreenRows PuzzleDialogRows();
}  // namespace quivel
