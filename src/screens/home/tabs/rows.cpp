/*
 * Returns the table that ties names to the C++ types of home's tabs. One list is keyed by
 * component name, the other by the path of a template. The tabs and the maintenance plate are in
 * both lists, while parts such as a card or a badge are only in the first.
 */
#include "screens/rows.h"

#include "screens/home/tabs/arena_tab.h"
#include "screens/home/tabs/battle_tab.h"
#include "screens/home/tabs/card_tab.h"
#include "screens/home/tabs/shop_tab.h"
#include "screens/home/tabs/solo_play_tab.h"

namespace quivel {
ScreenRows HomeTabRows() {
    using engine::TypeOf;
    // The table keeps the address of what TypeOf returns, so that object has to outlive it. The
    // keys are plain strings which the compiler doesn't compare with the types, so a misspelt one
    // still builds.
    return {.components = {{"CardPanelMaintenancePlate", &TypeOf<CardPanelMaintenancePlate>()},
                           {"CardRibbon", &TypeOf<CardRibbon>()},
                           {"MyPageCardPanel", &TypeOf<MyPageCardPanel>()},
                           {"MyPageCardPanelAnimation", &TypeOf<MyPageCardPanelAnimation>()},
                           {"MyPageItemBattle", &TypeOf<MyPageItemBattle>()},
                           {"MyPageItemArena", &TypeOf<MyPageItemArena>()},
                           {"MyPageItemCard", &TypeOf<MyPageItemCard>()},
                           {"MyPageItemShop", &TypeOf<MyPageItemShop>()},
                           {"MyPageItemSoroPlay", &TypeOf<MyPageItemSoroPlay>()},
                           {"ShopSupplyCardPanel", &TypeOf<ShopSupplyCardPanel>()},
                           {"ShopPanelAppealItem", &TypeOf<ShopPanelAppealItem>()}},
            .templates = {{"Prefab/UI/Menu/CardPanelMaintenancePlate", &TypeOf<CardPanelMaintenancePlate>()},
                          {"UI/MyPage/Battle", &TypeOf<MyPageItemBattle>()},
                          {"UI/MyPage/Arena", &TypeOf<MyPageItemArena>()},
                          {"UI/MyPage/Card", &TypeOf<MyPageItemCard>()},
                          {"UI/MyPage/Shop", &TypeOf<MyPageItemShop>()},
                          {"UI/MyPage/SoroPlay", &TypeOf<MyPageItemSoroPlay>()}}};
}
}  // namespace quivel
