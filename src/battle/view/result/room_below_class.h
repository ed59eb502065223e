// A panel of its own comes below that of the class, which goes up then. The title between it and what is told above is
// smaller.
#pragma once
#include "battle/view/result/battle_result_ui_controller.h"

namespace battle {
inline void MakeRoomBelowClass(BattleResultUIController& result) {
    result.DefaultPosDict[result.ClassInfo.Get()] += engine::Vec3(0, 82, 0);
    result.DefaultPosDict[result.ResultTitle.Get()] += engine::Vec3(0, 29, 0);
    result.ResultTitle->gameObject().SetLocalScale(engine::Vec3(0.84f));
}
}  // namespace battle
