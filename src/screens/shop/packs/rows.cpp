/*
 * Connects the names of components and templates on the pack screen with their C++ types.
 */
#include "screens/rows.h"

#include "screens/shop/packs/area/pack_area.h"

namespace quivel {
// StarterClassSelectDialog is in an unnamed namespace in its own file, so its type is reached
// through a function.
const engine::ComponentType& GachaUIType();
const engine::ComponentType& StarterClassSelectType();

ScreenRows ShopPackRows() {
    using engine::TypeOf;
    return {.components = {{"GachaLayoutPurchaseButton", &TypeOf<GachaLayoutPurchaseButton>()},
                           {"GachaPackAreaLayout", &TypeOf<GachaPackAreaLayout>()}},
            .templates = {{"UI/Gacha", &GachaUIType()},
                          {"UI/layoutParts/Dialog/StarterClassSelect", &StarterClassSelectType()}}};
}
}  // namespace quivel
