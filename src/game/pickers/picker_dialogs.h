// Shows a picker in a dialog. When the player confirms, the caller reads the selection from the picker.
#pragma once
#include <string_view>

#include "game/dialog/dialog_types.h"

namespace quivel {
class DialogBase;
class FilteringImageSelection;
class ImageSelection;

// These return null while a blocking error is open. titleTextId: key of a system text.
DialogBase* CreateImageSelectionDialog(ImageSelection&, std::string_view titleTextId, DialogSize);
DialogBase* CreateFilteringImageSelectionDialog(FilteringImageSelection&, std::string_view titleTextId,
                                                bool isOpenSelection = true);
}  // namespace quivel
