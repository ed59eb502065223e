// Effects of the player's finger: a dragged card, and the arrow to a target. Each ends in the frame in which it is
// played.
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
    // returns the card to its place in the hand
    static Vfx StopCardMove(BattleCardView&, engine::Vec3 pos, engine::Quat rot);
    static Vfx StartArrowMove(BattleCardView& from, bool isTargettingEnemy = true);
    // for arrows that point at the player's own cards
    static Vfx StartArrowMove(ShownBattle&, engine::Vec3 fromTablePosition);
    static void MoveArrowHead(ShownBattle&, engine::Vec3 tablePosition);
    static Vfx StopArrowMove(ShownBattle&);
    static Vfx StopSideLog(const BattleCardBase*, SideLogControl&, bool isTransformSelect);  // takes 0.2 s
};
}  // namespace battle
