/*
 * Builds the table that links component names and layout paths to component types, so that the
 * layouts of the series shops get their code.
 */
#include "screens/rows.h"

#include "screens/shop/series/product_detail.h"
#include "screens/shop/series/sleeve_rewards.h"

namespace quivel {
// The classes behind these four functions are in an unnamed namespace in series_page.cpp; the
// sleeve types and BaseProductDetail have headers and use TypeOf directly.
const engine::ComponentType& BuildDeckPurchasePageType();
const engine::ComponentType& CardSleevePurchasePageType();
const engine::ComponentType& ClassSkinPurchasePageType();
const engine::ComponentType& ProductPlateType();

ScreenRows ShopSeriesRows() {
    using engine::TypeOf;
    return {.components = {{"CardSleeveRewardItem", &TypeOf<CardSleeveRewardItem>()},
                           {"CardSleeveRewardView", &TypeOf<CardSleeveRewardView>()},
                           {"ProductPlate", &ProductPlateType()}},
            .templates = {{"UI/BuildDeckPurchasePage", &BuildDeckPurchasePageType()},
                          {"UI/CardSleevePurchasePage", &CardSleevePurchasePageType()},
                          {"UI/ClassSkinPurchasePage", &ClassSkinPurchasePageType()},
                          {"UI/layoutParts/Shop/ProductDetail", &TypeOf<BaseProductDetail>()},
                          {"UI/layoutParts/Shop/SleeveRewards", &TypeOf<CardSleeveRewardView>()}}};
}
}  // namespace quivel
