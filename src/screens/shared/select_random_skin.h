// Choosing a leader for a deck or a class. The player can also select several, and each battle uses a random one.
#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class DialogBase;
class ImageSelection;

// The items of a leader picker: first "random", with a dialog to select the leaders for it, and then all leaders that
// the player owns for this class.
struct LeaderChoice {
    static constexpr std::string_view SKIN_SELECTED_RANDOM_KEY = "skin_random";
    std::shared_ptr<std::vector<int>> ForChance = std::make_shared<std::vector<int>>();
    void Offer(ImageSelection&, int classId) const;
    std::function<void()> Undo() const;  // returns a function that restores the current selection for "random"
};

// Plays a leader's greeting when the player selects them.
class LeaderGreeting {
public:
    void Play(int skinId);

private:
    AssetGroup sheet_;
};

struct SelectRandomSkinDialog {
    // onClickOk: receives the selected ids in order, at least one. Returns null while an error dialog blocks others.
    static DialogBase* Create(std::vector<int> usableSkinIds, std::vector<int> selectedSkinIds,
                              std::function<void(std::vector<int>)> onClickOk);
};
}  // namespace quivel
