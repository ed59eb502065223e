#include "screens/rows.h"

#include "screens/cards/card_detail.h"
#include "screens/cards/card_object.h"
#include "screens/cards/ui_card_list.h"

namespace quivel {
const engine::ComponentType& CardPagesType();

ScreenRows CardRows() {
    using engine::TypeOf;
    return {.components = {{"CardDetailUI", &TypeOf<CardDetailUI>()},
                           {"CardCraftPanel", &TypeOf<CardCraftPanel>()},
                           {"CardUseInfo", &TypeOf<CardUseInfo>()},
                           {"UICardList", &TypeOf<UICardList>()}},
            .templates = {{"UI/CardAllList", &CardPagesType()},
                          {"UI/Common/cardDetail", &TypeOf<CardDetailUI>()},
                          {"UI/Common/deckCardList", &TypeOf<UICardList>()},
                          {"UI/layoutParts/CardUseInfo", &TypeOf<CardUseInfo>()}}};
}
}  // namespace quivel
