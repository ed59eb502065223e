#include "screens/rows.h"

#include "screens/cards/card_detail.h"
#include "screens/cards/card_object.h"
#include "screens/cards/simple_card_detail.h"
#include "screens/cards/ui_card_list.h"

namespace quivel {
ScreenRows CardRows() {
    using engine::TypeOf;
    return {.components = {{"CardDetailUI", &TypeOf<CardDetailUI>()},
                           {"CardCraftPanel", &TypeOf<CardCraftPanel>()},
                           {"CardUseInfo", &TypeOf<CardUseInfo>()},
                           {"SimpleCardDetail", &TypeOf<SimpleCardDetail>()},
                           {"UICardList", &TypeOf<UICardList>()}},
            .templates = {{"UI/Common/cardDetail", &TypeOf<CardDetailUI>()},
                          {"UI/Common/deckCardList", &TypeOf<UICardList>()},
                          {"UI/layoutParts/CardUseInfo", &TypeOf<CardUseInfo>()},
                          {"UI/layoutParts/SimpleCardDetail", &TypeOf<SimpleCardDetail>()}}};
}
}  // namespace quivel
