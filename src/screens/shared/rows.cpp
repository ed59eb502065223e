#include "screens/rows.h"

#include "screens/shared/common_background.h"

namespace quivel {
ScreenRows SharedRows() {
    return {.components = {}, .templates = {{"UI/CommonBackGround", &engine::TypeOf<CommonBackGround>()}}};
}
}  // namespace quivel
