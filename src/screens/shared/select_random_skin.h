// The leaders of whom chance picks one for each battle.
#pragma once
#include <functional>
#include <vector>

namespace quivel {
class DialogBase;

struct SelectRandomSkinDialog {
    // onClickOk hears the chosen ones, sorted; never none of them. Null while a blocking error is up.
    static DialogBase* Create(std::vector<int> usableSkinIds, std::vector<int> selectedSkinIds,
                              std::function<void(std::vector<int>)> onClickOk, int depth);
};
}  // namespace quivel
