// The game's screens. UIManager makes each from the template "UI/" and its name in ViewScene.
#pragma once

namespace quivel {
// All that layouts may name of the screens, and their templates. Before the first of them is made.
void AddScreens();
}  // namespace quivel
