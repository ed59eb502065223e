// The rewards for the first purchase or win, the second, and so on. Each has a picture. The dialog opens at the first
// one that the player hasn't received.
#pragma once
#include "net/requests/shop/sale_info.h"

namespace engine {
class GameObject;
}

namespace quivel {
class DialogBase;

struct PurchaseRewardOptions {
    enum class Layout { NORMAL, TITLE_BOTTOM, TITLE_BOTTOM_LARGE_FONT };  // position of the captions
    Layout layout = Layout::NORMAL;
    std::string title = {};                         // "" uses the default
    std::string detailDialogTitleOverride = {};     // title of the dialog for a single reward; "" uses the default
    engine::GameObject* attachBottomObj = nullptr;  // moved into the dialog, below the rewards
};
struct PurchaseRewardDialog {
    // Returns null while an error dialog blocks others.
    static DialogBase* Create(std::vector<PurchaseRewardInfo>, const PurchaseRewardOptions& = {});
};
}  // namespace quivel
