// A picker of several pictures, with a button for all or none of them.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "game/dialog/dialog_base.h"
#include "game/pickers/image_selection.h"

namespace quivel {
// content: an ImageSelection of several, with "allButton". decide hears the chosen keys in the items' order; never none.
void ChooseSeveral(DialogBase& dialog, engine::GameObject& content, std::vector<ImageSelection::PageItem> items,
                   const std::vector<std::string>& chosen, std::function<void(std::vector<std::string>)> decide);
}  // namespace quivel
