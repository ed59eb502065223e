/*
 * Maps component names and layout paths of the crystal shop to the component types that belong to
 * them.
 */
#include "screens/rows.h"

#include "screens/shop/crystals/crystal_list.h"
#include "screens/shop/crystals/special_crystals.h"

namespace quivel {
// The class behind SpecialCrystalBuyFinishType is local to its source file, so a function hands
// out its type.
const engine::ComponentType& BirthLimitsType();
const engine::ComponentType& CrystalRowType();
const engine::ComponentType& SpecialCrystalBuyFinishType();

ScreenRows ShopCrystalRows() {
    return {.components = {{"CrystalRow", &CrystalRowType()}},
            .templates = {{"UI/layoutParts/Dialog/BirthLimits", &BirthLimitsType()},
                          {"UI/layoutParts/Dialog/BuyCrystal", &engine::TypeOf<CreateItemList>()},
                          {"UI/layoutParts/Dialog/SpecialCrystal", &engine::TypeOf<SpecialCrystalDialog>()},
                          {"UI/layoutParts/Dialog/SpecialCrystalThanks", &SpecialCrystalBuyFinishType()}}};
}
}  // namespace quivel
