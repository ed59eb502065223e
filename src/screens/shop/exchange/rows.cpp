/*
 * Returns the table that ties layout template and component names to the C++ types behind them;
 * the ItemPurchase types come from functions, so their classes needn't be known here.
 */
#include "screens/rows.h"

#include "screens/shop/exchange/card_picker.h"

namespace quivel {
const engine::ComponentType& ItemPurchasePlateType();
const engine::ComponentType& ItemPurchaseType();

ScreenRows ShopExchangeRows() {
    using engine::TypeOf;
    return {.components = {{"ItemPurchasePlate", &ItemPurchasePlateType()}},
            .templates = {{"UI/layoutParts/Shop/CardPicker", &TypeOf<CardPicker>()},
                          {"UI/layoutParts/Shop/CardPlate", &TypeOf<CardPlate>()},
                          {"UI/layoutParts/Shop/ItemPurchase", &ItemPurchaseType()}}};
}
}  // namespace quivel
