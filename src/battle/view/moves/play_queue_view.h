// Cards that have left the hand and wait to be played, beside the table. Bodies: play_queue_view.cpp.
#pragma once
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;
class ShownBattle;

class PlayQueueViewBase {
public:
    PlayQueueViewBase(ShownBattle& battle, bool isPlayer) : battle_(battle), isPlayer_(isPlayer) {}
    virtual ~PlayQueueViewBase() = default;
    // Into the queue at once; what is shown is answered. A card that stands there already stays.
    virtual Vfx AddCardToViewVfx(BattleCardView&, bool forceCardIntoPlayQueue, bool isSelectTarget);
    virtual void RemoveCardFromView(BattleCardView&);  // wherever it stands
    virtual void ForceClearPlayQueue();
    virtual void UpdatePlayQueuePositions(float /*deltaTime*/) {}  // each frame
    int QueueCount() const { return int(queuedCards.size()); }
    bool IsCardInQueue(const BattleCardView&) const;

protected:
    ShownBattle& battle_;
    bool isPlayer_;
    std::vector<BattleCardView*> queuedCards;  // the first one is played next
};
}  // namespace battle
