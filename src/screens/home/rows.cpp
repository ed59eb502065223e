/*
 * Pairs the names and template paths of home's parts with their component types and returns both
 * lists as one value.
 */
#include "screens/rows.h"

#include "screens/home/footer.h"
#include "screens/home/home_tab.h"
#include "screens/home/my_page_menu.h"
#include "screens/home/sub_banner.h"

namespace quivel {
// The class is defined in a source file and not in a header, so TypeOf can't name it here, and
// this function hands over its type.
const engine::ComponentType& MyPageItemOtherType();

ScreenRows HomeRows() {
    using engine::TypeOf;
    return {.components = {{"Footer", &TypeOf<Footer>()},
                           {"HomeEntryButton", &TypeOf<HomeEntryButton>()},
                           {"MyPageItemHome", &TypeOf<MyPageItemHome>()},
                           {"MyPageItemOther", &MyPageItemOtherType()},
                           {"MyPageSubBanner", &TypeOf<MyPageSubBanner>()}},
            .templates = {{"UI/Common/prefabFooter", &TypeOf<Footer>()},
                          {"UI/MyPage", &TypeOf<MyPageMenu>()},
                          {"UI/MyPage/Home", &TypeOf<MyPageItemHome>()},
                          {"UI/MyPage/Other", &MyPageItemOtherType()}}};
}
}  // namespace quivel
