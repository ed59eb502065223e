/*
 * Pairs the names of the components in the middle of home, and the path of their layout, with the
 * C++ types that belong to them.
 */
#include "screens/rows.h"

#include "screens/home/center/my_page_card_detail.h"
#include "screens/home/center/my_page_center_card.h"
#include "screens/home/center/my_page_chara_menu.h"
#include "screens/home/center/my_page_home_static.h"

namespace quivel {
ScreenRows HomeCenterRows() {
    using engine::TypeOf;
    // MyPageHomeStatic is in both lists, as a component and as the type of the layout.
    return {.components = {{"MyPageHomeStatic", &TypeOf<MyPageHomeStatic>()},
                           {"MyPageCenterCard", &TypeOf<MyPageCenterCard>()},
                           {"MyPageCharaMenu", &TypeOf<MyPageCharaMenu>()},
                           {"MyPageCardDetail", &TypeOf<MyPageCardDetail>()}},
            .templates = {{"UI/layoutParts/MyPageHomeStatic", &TypeOf<MyPageHomeStatic>()}}};
}
}  // namespace quivel
