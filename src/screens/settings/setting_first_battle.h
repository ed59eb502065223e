// Three settings that suit the device, proposed before the player's first battle.
#pragma once
#include "engine/core/component.h"

namespace quivel {
class DialogBase;
struct SettingFirstBattle {
    static engine::Ref<DialogBase> Create();  // none while a blocking error is up
};
const engine::ComponentType& SettingFirstBattleType();
}  // namespace quivel
