// Cards that are played: into close-up, away with a flash, and then into the row or over the table. Bodies:
// play_effects.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardBase;
class BattleCardView;
class ShownBattle;

// A card that leaves its play queue: it waits until it stands there, vanishes, and then acts or enters play. One that
// nobody has put there is shown first.
class StartPickCardVfx : public SequentialVfxPlayer {
public:
    explicit StartPickCardVfx(BattleCardView&);
    Vfx Cancel() override;  // the turn has ended over it

private:
    BattleCardView& _cardView;
};
Vfx PlayCardDisappearVfx(BattleCardView&);

// Into close-up.
Vfx PlayerSummonCardFocusVfx(BattleCardView&, float rotationAmount, float rearrangeTime);
Vfx EnemySummonCardFocusVfx(BattleCardView&, float rearrangeTime, bool isSelectTarget);
}  // namespace battle
