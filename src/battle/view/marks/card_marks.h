// What a card wears as long as a state lasts: guard, sneak, buffs, protection; and short flashes of the same kind. Each
// mark begins or ends in the frame in which it is played and never holds up the queue. Which effect stands for which
// state: the table in card_marks.cpp.
#pragma once
#include "battle/model/vfx_creators.h"

namespace battle {
class BattleCardView;

struct CardMarks {
    static Vfx CreateAura(BattleCardView&, Aura, bool start);          // those that are only icons show nothing here
    static Vfx StartProtection(BattleCardView&, ProtectionColorType);  // a running one only changes its colour
    static Vfx StopProtection(BattleCardView&);
    static Vfx StopResident(BattleCardView&);  // of an amulet

    static Vfx SpellChargeFrame(BattleCardView&, bool isShown);  // in the hand
    static Vfx HeavenlyAegisOnce(BattleCardView&);               // an effect has found it immune
    static Vfx BuffInHand(BattleCardView&, bool isDebuff);       // its numbers, and a flash for those who see the card
};
}  // namespace battle
