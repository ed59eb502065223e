#include "screens/rows.h"

#include "screens/shop/crystals/crystal_list.h"

namespace quivel {
const engine::ComponentType& CrystalRowType();

ScreenRows ShopCrystalRows() {
    return {.components = {{"CrystalRow", &CrystalRowType()}},
            .templates = {{"UI/layoutParts/Dialog/BuyCrystal", &engine::TypeOf<CreateItemList>()}}};
}
}  // namespace quivel
