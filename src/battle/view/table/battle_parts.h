// The screen "Battle" and all layouts of battles, for the program's start. Bodies: battle_ui.cpp.
#pragma once
namespace battle {
void AddBattleParts();
}
