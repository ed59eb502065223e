#include "screens/rows.h"

namespace quivel {
const engine::ComponentType& MyPageType();

ScreenRows HomeRows() {
    return {.components = {}, .templates = {{"UI/MyPage", &MyPageType()}}};
}
}  // namespace quivel
