// Leaders to choose from: for a deck, for a class, or several of whom chance picks one for each battle.
#pragma once
#include <functional>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class DialogBase;
class ImageSelection;

// Adds those that the player has for this class. Answers their skins.
std::vector<int> AddLeaders(ImageSelection&, int classId);

// A leader greets when he is chosen.
class LeaderGreeting {
public:
    void Play(int skinId);

private:
    AssetGroup sheet_;
};

struct SelectRandomSkinDialog {
    // onClickOk hears the chosen ones, sorted; never none of them. Null while a blocking error is up.
    static DialogBase* Create(std::vector<int> usableSkinIds, std::vector<int> selectedSkinIds,
                              std::function<void(std::vector<int>)> onClickOk, int depth);
};
}  // namespace quivel
