/*
 * Gives the table that ties component names and template paths of pack opening to their C++ types.
 */
#include "screens/rows.h"

#include "screens/shop/opening/gacha_card_move.h"
#include "screens/shop/opening/gacha_obj.h"
#include "screens/shop/opening/pack_result.h"

namespace quivel {
ScreenRows ShopOpeningRows() {
    using engine::TypeOf;
    // GachaResultBuyCardPack is in both lists; its template path is the one that Create passes to
    // FillDialog.
    return {.components = {{"GachaCardMoveBase", &TypeOf<GachaCardMoveBase>()},
                           {"GachaResultBuyCardPack", &TypeOf<GachaResultBuyCardPack>()}},
            .templates = {{"Gacha/GachaObj", &TypeOf<GachaObj>()},
                          {"UI/layoutParts/PackResult", &TypeOf<GachaResultBuyCardPack>()}}};
}
}  // namespace quivel
