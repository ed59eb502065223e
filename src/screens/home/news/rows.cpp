#include "screens/rows.h"

#include "engine/ui/wexel_objs.h"
#include "screens/home/news/home_dialog.h"
#include "screens/home/news/my_page_banner.h"

namespace quivel {
ScreenRows HomeNewsRows() {
    using engine::TypeOf;
    AnnounceAfterBattles();
    return {.components = {{"MyPageBanner", &TypeOf<MyPageBanner>()}, {"MyPageSubBanner", &TypeOf<MyPageSubBanner>()}},
            .templates = {{"UI/Common/homeDialog", &TypeOf<engine::Picture>()},
                          {"UI/layoutParts/Dialog/DialogWinnerPost", &TypeOf<engine::WexelObjs>()}}};
}
}  // namespace quivel
