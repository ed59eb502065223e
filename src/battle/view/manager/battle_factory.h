// Which manager runs the battle that the game has prepared: rows by the flags of GameMgr. Bodies: battle_factory.cpp.
#pragma once
namespace battle {
class ShownBattle;
ShownBattle& CreateBattleMgr();  // into GameMgr; one that is held already stays
}  // namespace battle
