// Effects on a card that last as long as a state, such as Ward, Ambush or protection, and short effects of the same
// kind. They start and stop at once and never delay other effects. The table in card_marks.cpp lists the effect of each
// state.
#pragma once
#include "battle/model/vfx_creators.h"

namespace battle {
class BattleCardView;

struct CardMarks {
    static Vfx CreateAura(BattleCardView&, Aura, bool start);  // shows nothing for states that only have an icon
    // if it is running already, only the colour changes
    static Vfx StartProtection(BattleCardView&, ProtectionColorType);
    static Vfx StopProtection(BattleCardView&);
    static Vfx StopResident(BattleCardView&);  // ends the lasting effect of an amulet; so far nothing starts one

    static Vfx SpellChargeFrame(BattleCardView&, bool isShown);  // for cards in the hand
    static Vfx HeavenlyAegisOnce(BattleCardView&);               // the card was immune to an effect
    // changes the numbers, with a flash if the card's face is visible
    static Vfx BuffInHand(BattleCardView&, bool isDebuff);
};
}  // namespace battle
