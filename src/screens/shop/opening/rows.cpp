#include "screens/rows.h"

#include "screens/shop/opening/gacha_obj.h"

namespace quivel {
ScreenRows ShopOpeningRows() { return {.templates = {{"Gacha/GachaObj", &engine::TypeOf<GachaObj>()}}}; }
}  // namespace quivel
