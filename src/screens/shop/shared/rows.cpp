#include "screens/rows.h"

#include "screens/shop/shared/purchase_confirm.h"
#include "screens/shop/shared/select_buy_num_popup.h"
#include "screens/shop/shared/shop_drumroll.h"

namespace quivel {
ScreenRows ShopSharedRows() {
    using engine::TypeOf;
    return {.components = {{"ShopDrumrollScrollItem", &TypeOf<ShopDrumrollScrollItem>()}},
            .templates = {{"UI/layoutParts/Dialog/PurchaseConfirm", &TypeOf<PurchaseConfirm>()},
                          {"UI/layoutParts/Dialog/SelectBuyNumPopup", &TypeOf<SelectBuyNumPopupBase>()}}};
}
}  // namespace quivel
