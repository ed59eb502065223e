// Cards that are played: a close-up, a flash, and then the move into the row or over the table.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardBase;
class BattleCardView;
class ShownBattle;

// Takes a card from the play queue. It waits until the card has reached its place in the queue, hides it, and then the
// card acts or enters play. A card that isn't in the queue yet is shown first.
class StartPickCardVfx : public SequentialVfxPlayer {
public:
    explicit StartPickCardVfx(BattleCardView&);
    Vfx Cancel() override;  // when the turn ends during the play

private:
    BattleCardView& _cardView;
};
Vfx PlayCardDisappearVfx(BattleCardView&);

// Show the close-up.
Vfx PlayerSummonCardFocusVfx(BattleCardView&, float rotationAmount, float rearrangeTime);
Vfx EnemySummonCardFocusVfx(BattleCardView&, float rearrangeTime, bool isSelectTarget);
}  // namespace battle
