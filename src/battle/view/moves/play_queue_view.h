// Cards that have left the hand and wait to be played, as a column at their side's edge of the screen. What a card
// shows on its way there is answered; some of it happens at once. Bodies: play_queue_view.cpp.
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
    // A card that is played: before everybody's eyes if it can be played at once, else into the queue.
    virtual Vfx AddCardToViewVfx(BattleCardView&, bool forceCardIntoPlayQueue, bool isSelectTarget,
                                 bool isChoice = false);
    virtual void RemoveCardFromView(BattleCardView&);       // it is played, or was taken back: the first one goes
    virtual void ForceRemoveCardFromView(BattleCardView&);  // wherever it stands
    void InsertCardFromView(const BattleCardView& original,
                            BattleCardView& insert);  // before the first one, if that is original
    virtual void ForceClearPlayQueue();
    virtual void UpdatePlayQueuePositions(float deltaTime);  // each frame
    int QueueCount() const { return int(queuedCards.size()); }
    bool IsCardInQueue(const BattleCardView&) const;
    virtual bool IsCardPlayedInstantly(bool forceCardIntoPlayQueue) const;
    float RotationAmount() const { return isPlayer_ ? -360.0f : 360.0f; }

    // t: 0 at the top, where the next card stands, to 1 at the bottom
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
