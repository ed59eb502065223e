// Before the first battle, this suggests three graphics settings that fit the device.
#pragma once
#include "engine/core/component.h"

namespace quivel {
class DialogBase;
struct SettingFirstBattle {
    static engine::Ref<DialogBase> Create();  // null while an error dialog blocks others
};
const engine::ComponentType& SettingFirstBattleType();
}  // namespace quivel
