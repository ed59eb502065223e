// What there is for the first, second, third … purchase or win: a picture for each, page by page, from the first one
// that the player doesn't have yet.
#pragma once
#include "net/requests/shop/sale_info.h"

namespace engine {
class GameObject;
}

namespace quivel {
class DialogBase;

struct PurchaseRewardOptions {
    enum class Layout { NORMAL, TITLE_BOTTOM, TITLE_BOTTOM_LARGE_FONT };  // where the captions stand
    Layout layout = Layout::NORMAL;
    std::string title = {};                         // "": the usual one
    std::string detailDialogTitleOverride = {};     // of the dialog that shows one of them; "": the usual one
    engine::GameObject* attachBottomObj = nullptr;  // moves below them
};
struct PurchaseRewardDialog {
    static DialogBase* Create(std::vector<PurchaseRewardInfo>,
                              const PurchaseRewardOptions& = {});  // none: a blocking error is up
};
}  // namespace quivel
