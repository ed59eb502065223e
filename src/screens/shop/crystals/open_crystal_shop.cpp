#include "screens/shop/crystals/open_crystal_shop.h"

namespace quivel {
bool IsCrystalShopThere() { return false; }  // the store is still to come
void OpenCrystalShop(CrystalShopOptions options) {
    if (options.onCancel) options.onCancel();
}
}  // namespace quivel
