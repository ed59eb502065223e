#include "screens/rows.h"

#include "screens/shared/battle_chart.h"
#include "screens/shared/common_background.h"

namespace quivel {
ScreenRows SharedRows() {
    return {.components = {{"BattleChartUI", &engine::TypeOf<BattleChartUI>()}},
            .templates = {{"UI/CommonBackGround", &engine::TypeOf<CommonBackGround>()}}};
}
}  // namespace quivel
