// Lends a picker to a dialog as long as that is open. The caller reads the choice in its decide action.
#pragma once
#include <string_view>

#include "game/dialog/dialog_types.h"

namespace quivel {
class DialogBase;
class FilteringImageSelection;
class ImageSelection;

// None while a blocking error is up. titleTextId: key of a system text.
DialogBase* CreateImageSelectionDialog(ImageSelection&, std::string_view titleTextId, DialogSize);
DialogBase* CreateFilteringImageSelectionDialog(FilteringImageSelection&, std::string_view titleTextId,
                                                bool isOpenSelection = true);
}  // namespace quivel
