#include "screens/rows.h"

#include "screens/shop/shared/purchase_confirm.h"
#include "screens/shop/shared/select_buy_num_popup.h"
#include "screens/shop/shared/shop_drumroll.h"

namespace quivel {
const engine::ComponentType& PurchaseRewardItemType();
const engine::ComponentType& PurchaseRewardPagesType();

ScreenRows ShopSharedRows() {
    using engine::TypeOf;
    return {.components = {{"PurchaseRewardItem", &PurchaseRewardItemType()},
                           {"ShopDrumrollScrollItem", &TypeOf<ShopDrumrollScrollItem>()}},
            .templates = {{"UI/layoutParts/Dialog/PurchaseConfirm", &TypeOf<PurchaseConfirm>()},
                          {"UI/layoutParts/Dialog/PurchaseRewardDialog", &PurchaseRewardPagesType()},
                          {"UI/layoutParts/Dialog/SelectBuyNumPopup", &TypeOf<SelectBuyNumPopupBase>()}}};
}
}  // namespace quivel
