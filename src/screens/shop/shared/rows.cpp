#include "screens/rows.h"

#include "screens/shop/shared/market_stall.h"
#include "screens/shop/shared/product_parts.h"
#include "screens/shop/shared/purchase_confirm.h"
#include "screens/shop/shared/select_buy_num_popup.h"
#include "screens/shop/shared/shop_drumroll.h"

namespace quivel {
const engine::ComponentType& PurchaseRewardItemType();
const engine::ComponentType& PurchaseRewardPagesType();
const engine::ComponentType& RewardConfirmType();
const engine::ComponentType& SelectBuyMeansType();

ScreenRows ShopSharedRows() {
    using engine::TypeOf;
    return {.components = {{"GachaLayoutEffect", &TypeOf<GachaLayoutEffect>()},
                           {"PriceTag", &TypeOf<PriceTag>()},
                           {"ProductPrices", &TypeOf<ProductPrices>()},
                           {"PurchaseRewardItem", &PurchaseRewardItemType()},
                           {"ShopDrumrollScrollItem", &TypeOf<ShopDrumrollScrollItem>()},
                           {"SupplyLabelPlateListUI", &TypeOf<SupplyLabelPlateListUI>()}},
            .templates = {{"UI/layoutParts/Dialog/PurchaseConfirm", &TypeOf<PurchaseConfirm>()},
                          {"UI/layoutParts/Dialog/PurchaseRewardDialog", &PurchaseRewardPagesType()},
                          {"UI/layoutParts/Dialog/RewardConfirm", &RewardConfirmType()},
                          {"UI/layoutParts/Dialog/SelectBuyMeans", &SelectBuyMeansType()},
                          {"UI/layoutParts/Dialog/SelectBuyNumPopup", &TypeOf<SelectBuyNumPopupBase>()},
                          {"UI/layoutParts/Shop/Prices", &TypeOf<ProductPrices>()},
                          {"UI/layoutParts/Shop/Stall", &TypeOf<MarketStall>()},
                          {"UI/layoutParts/Shop/Supplies", &TypeOf<SupplyLabelPlateListUI>()}}};
}
}  // namespace quivel
