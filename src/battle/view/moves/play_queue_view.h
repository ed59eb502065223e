// Cards that have left the hand and wait to be played, in a column at their side's edge of the screen. Functions return
// the effects that move a card there, but update the queue at once.
#pragma once
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;
class ShownBattle;

class PlayQueueViewBase {
public:
    static constexpr float REARRANGE_TIME = 0.5f;
    static constexpr float SMOOTHING_AMOUNT = 0.01f, DECAY_MULTIPLIER = 5;
    PlayQueueViewBase(ShownBattle& battle, bool isPlayer);
    virtual ~PlayQueueViewBase() = default;
    // Shows a card that is played: in close-up if it can be played at once, otherwise in the queue.
    // forceCardIntoPlayQueue: it can't be played at once, because the player still has to choose something.
    // isSelectTarget: the opponent chooses targets next. Admin spectators then don't see the card come close.
    // isChoice: a card of the player is always shown in close-up.
    virtual Vfx AddCardToViewVfx(BattleCardView&, bool forceCardIntoPlayQueue, bool isSelectTarget,
                                 bool isChoice = false);
    // when it is played or cancelled; a card behind others leaves the queue with the next update
    virtual void RemoveCardFromView(BattleCardView&);
    virtual void ForceRemoveCardFromView(BattleCardView&);  // removes it from any position
    // Puts `insert` in front of `original`, if `original` is the first card.
    void InsertCardFromView(const BattleCardView& original, BattleCardView& insert);
    virtual void ForceClearPlayQueue();
    virtual void UpdatePlayQueuePositions(float deltaTime);  // call it in each frame
    int QueueCount() const { return int(queuedCards.size()); }
    bool IsCardInQueue(const BattleCardView&) const;
    virtual bool IsCardPlayedInstantly(bool forceCardIntoPlayQueue) const;
    float RotationAmount() const { return isPlayer_ ? -360.0f : 360.0f; }

    // t: 0 at the top, where the next card to be played is, 1 at the bottom
    static engine::Vec3 CalculatePositionInQueue(float t, engine::Vec3 delta, engine::Vec3 queueTopPosition);
    static engine::Vec3 GetScreenTopCornerOffset(float aspectRatio, bool isPlayer);
    static engine::Vec3 GetScreenBottomCornerOffset(float aspectRatio, bool isPlayer);

protected:
    void ComputeCorners();
    void AddCardToQueue(BattleCardView&);
    Vfx WaitUntilCardIsInQueueVfx(BattleCardView&) const;
    ShownBattle& battle_;
    bool isPlayer_;
    std::vector<BattleCardView*> queuedCards;  // the first one is played next
    engine::Vec3 worldTopCornerPosition{0}, worldBottomCornerPosition{0};
};
}  // namespace battle
