#include "screens/rows.h"

#include "screens/cards/card_detail.h"
#include "screens/cards/card_object.h"
#include "screens/cards/filter/card_detail_filter_dialog.h"
#include "screens/cards/filter/filter_panel.h"
#include "screens/cards/ui_card_list.h"

namespace quivel {
const engine::ComponentType& CardPagesType();

ScreenRows CardRows() {
    using engine::TypeOf;
    return {.components = {{"CardDetailUI", &TypeOf<CardDetailUI>()},
                           {"CardCraftPanel", &TypeOf<CardCraftPanel>()},
                           {"CardDetailFilterCategory", &TypeOf<CardDetailFilterCategory>()},
                           {"CardDetailFilterDialog", &TypeOf<CardDetailFilterDialog>()},
                           {"CardDetailFilterKeyWord", &TypeOf<CardDetailFilterKeyWord>()},
                           {"CardDetailFilterOffButton", &TypeOf<CardDetailFilterOffButton>()},
                           {"CardUseInfo", &TypeOf<CardUseInfo>()},
                           {"FilterPanel", &TypeOf<FilterPanel>()},
                           {"UICardList", &TypeOf<UICardList>()}},
            .templates = {{"UI/CardAllList", &CardPagesType()},
                          {"UI/Common/cardDetail", &TypeOf<CardDetailUI>()},
                          {"UI/Common/deckCardList", &TypeOf<UICardList>()},
                          {"UI/layoutParts/CardDetailFilterDialog", &TypeOf<CardDetailFilterDialog>()},
                          {"UI/layoutParts/CardFilter", &TypeOf<FilterPanel>()},
                          {"UI/layoutParts/CardUseInfo", &TypeOf<CardUseInfo>()}}};
}
}  // namespace quivel
