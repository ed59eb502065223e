// What the table shows while the player's finger moves something: the card that he drags, the arrow to a target. Each
// does its work in the frame in which it is played.
#pragma once
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardBase;
class BattleCardView;
class ShownBattle;
class SideLogControl;

struct TouchMarks {
    static Vfx StartCardMove(BattleCardView&, bool isEffectAndSoundOn);
    static Vfx StopCardMove(BattleCardView&, engine::Vec3 pos, engine::Quat rot);  // back to its place in the hand
    static Vfx StartArrowMove(BattleCardView& from, bool isTargettingEnemy = true);
    static Vfx StartArrowMove(ShownBattle&, engine::Vec3 fromTablePosition);  // to one of the own cards
    static void MoveArrowHead(ShownBattle&, engine::Vec3 tablePosition);
    static Vfx StopArrowMove(ShownBattle&);
    static Vfx StopSideLog(const BattleCardBase*, SideLogControl&, bool isTransformSelect);  // 0.2 s
};
}  // namespace battle
