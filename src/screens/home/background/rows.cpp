#include "screens/rows.h"

#include "game/pickers/image_selection.h"
#include "screens/home/background/home_background.h"

namespace quivel {
ScreenRows HomeBackgroundRows() {
    using engine::TypeOf;
    return {.components = {{"HomeBackground", &TypeOf<HomeBackground>()},
                           {"MyPageCustomBGControl", &TypeOf<MyPageCustomBGControl>()},
                           {"SkelvaDisplay", &TypeOf<SkelvaDisplay>()}},
            .templates = {{"UI/layoutParts/MyPage/CustomBG", &TypeOf<MyPageCustomBGControl>()},
                          {"UI/layoutParts/MyPage/MyPageBGCustomDialog", &TypeOf<ImageSelection>()},
                          {"UI/layoutParts/MyPage/MyPageBGRandomSelectDialog", &TypeOf<ImageSelection>()}}};
}
}  // namespace quivel
