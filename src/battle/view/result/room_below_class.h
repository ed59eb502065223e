// Moves the class panel up and makes the title smaller, so that another panel fits below. Call it before they slide in
// (ResultMoment::WithClass).
#pragma once
#include "battle/view/result/battle_result_ui_controller.h"

namespace battle {
inline void MakeRoomBelowClass(BattleResultUIController& result) {
    result.DefaultPosDict[result.ClassInfo.Get()] += engine::Vec3(0, 82, 0);
    result.DefaultPosDict[result.ResultTitle.Get()] += engine::Vec3(0, 29, 0);
    result.ResultTitle->gameObject().SetLocalScale(engine::Vec3(0.84f));
}
}  // namespace battle
