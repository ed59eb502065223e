// Lets the player select several pictures, with a button to select all or none.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "game/dialog/dialog_base.h"
#include "game/pickers/image_selection.h"

namespace quivel {
// content: an ImageSelection with multiple selection and an "allButton". decide: receives the selected keys in the
// order of the items, at least one.
void ChooseSeveral(DialogBase& dialog, engine::GameObject& content, std::vector<ImageSelection::PageItem> items,
                   const std::vector<std::string>& chosen, std::function<void(std::vector<std::string>)> decide);
}  // namespace quivel
