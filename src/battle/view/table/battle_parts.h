// Registers the screen "Battle" and all layouts of battles when the program starts. Implemented in battle_ui.cpp.
#pragma once
namespace battle {
void AddBattleParts();
}
