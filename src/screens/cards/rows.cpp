/*
 * Lists the card screens' components and templates by name, so that text data can refer to C++
 * types. The first table maps a component's name to its type, the second a template's path to the
 * type that belongs to it. Both are plain data, built anew on each call.
 */
#include "screens/rows.h"

#include "screens/cards/card_detail.h"
#include "screens/cards/card_object.h"
#include "screens/cards/confirm_pager.h"
#include "screens/cards/filter/card_detail_filter_dialog.h"
#include "screens/cards/filter/filter_panel.h"
#include "screens/cards/large_card.h"
#include "screens/cards/simple_card_detail.h"
#include "screens/cards/ui_card_list.h"

namespace quivel {
// A path here must be spelt exactly as where it is requested. FilterController::Make, for example,
// asks for "UI/layoutParts/CardFilter" and receives the FilterPanel as its base class. Several
// paths may share one type, as the three for CardUseInfo do. CardFigure, LargeCard and some others
// have no template of their own here and are listed only as components, while CardListTemplate is
// listed only for templates.
ScreenRows CardRows() {
    using engine::TypeOf;
    return {.components = {{"CardDetailUI", &TypeOf<CardDetailUI>()},
                           {"CardCraftPanel", &TypeOf<CardCraftPanel>()},
                           {"CardFigure", &TypeOf<CardFigure>()},
                           {"CardDetailFilterCategory", &TypeOf<CardDetailFilterCategory>()},
                           {"CardDetailFilterDialog", &TypeOf<CardDetailFilterDialog>()},
                           {"CardDetailFilterKeyWord", &TypeOf<CardDetailFilterKeyWord>()},
                           {"CardDetailFilterOffButton", &TypeOf<CardDetailFilterOffButton>()},
                           {"CardHost", &TypeOf<CardHost>()},
                           {"CardUseInfo", &TypeOf<CardUseInfo>()},
                           {"CardSelectListConfirmPagerView", &TypeOf<CardSelectListConfirmPagerView>()},
                           {"FilterPanel", &TypeOf<FilterPanel>()},
                           {"LargeCard", &TypeOf<LargeCard>()},
                           {"SimpleCardDetail", &TypeOf<SimpleCardDetail>()},
                           {"UICardList", &TypeOf<UICardList>()}},
            .templates = {{"Prefab/Cards/ChosenCard", &TypeOf<CardListTemplate>()},
                          {"Prefab/Cards/StockCard", &TypeOf<CardListTemplate>()},
                          {"UI/Common/cardDetail", &TypeOf<CardDetailUI>()},
                          {"UI/Common/deckCardList", &TypeOf<UICardList>()},
                          {"UI/layoutParts/CardConfirmPager", &TypeOf<CardSelectListConfirmPagerView>()},
                          {"UI/layoutParts/CardDetailFilterDialog", &TypeOf<CardDetailFilterDialog>()},
                          {"UI/layoutParts/CardFilter", &TypeOf<FilterPanel>()},
                          {"UI/layoutParts/CardUseInfo", &TypeOf<CardUseInfo>()},
                          {"UI/layoutParts/ChosenUseInfo", &TypeOf<CardUseInfo>()},
                          {"UI/layoutParts/StockUseInfo", &TypeOf<CardUseInfo>()},
                          {"UI/layoutParts/SimpleCardDetail", &TypeOf<SimpleCardDetail>()}}};
}
}  // namespace quivel
