// Three graphics settings. Before the first battle, the game chooses what fits the device. After it, the player has seen
// what they do, and can change them.
#pragma once
#include "engine/core/component.h"

namespace quivel {
class DialogBase;
struct SettingFirstBattle {
    static void ChooseForDevice();
    static engine::Ref<DialogBase> Create();  // null while an error dialog blocks others
};
const engine::ComponentType& SettingFirstBattleType();
}  // namespace quivel
