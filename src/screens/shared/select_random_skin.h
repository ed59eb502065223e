// Leaders to choose from: for a deck, for a class, or several of whom chance picks one for each battle.
#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class DialogBase;
class ImageSelection;

// What a picker offers: chance first, with a dialog for those whom it takes one from, then the leaders that the player
// has for the class.
struct LeaderChoice {
    static constexpr std::string_view SKIN_SELECTED_RANDOM_KEY = "skin_random";
    std::shared_ptr<std::vector<int>> ForChance = std::make_shared<std::vector<int>>();
    void Offer(ImageSelection&, int classId, int dialogDepth) const;
    std::function<void()> Undo() const;  // puts back whom chance takes from now
};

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
