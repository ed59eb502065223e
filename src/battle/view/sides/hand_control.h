// Positions of the cards in a hand. A hand is raised (Focus) or lowered (Unfocus), and is laid out as a fan or in a
// straight row. The player's hand is at the bottom and shows its faces, the opponent's is at the top and shows its
// backs.
#pragma once
#include <array>
#include <optional>
#include <vector>

#include "battle/show/vfx_mgr.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;
class ShownBattle;
enum class NamePlace : std::uint8_t;

enum class HandState : std::uint8_t { Unfocus, Focus };

// The transform of a card relative to the hand's object.
struct HandSlot {
    engine::Vec3 Position{0}, Rotation{0}, Scale{1};
};
struct HandTRSCalculator {  // the values that determine all positions in a hand
    static constexpr float HAND_ALL_WIDTH = 700, CARD_WIDTH = 200;
    engine::Vec3 _handPos{0};
    bool isPlayer = true, isFlat = false, isWatch = false;
    bool IsOpenCard = false;  // a spectator may see the opponent's cards
    float cameraRotX = 0;     // turns a fan towards the camera

    HandSlot CalcTRS(HandState, int handMax, int handIndex) const;
    static float CalHandAllWidth(int handMax);
};

class HandControl {
public:
    using HandState = battle::HandState;
    enum class ArrangeType : std::uint8_t { Fan, Flat };
    using Slot = HandSlot;
    using Views = std::vector<BattleCardView*>;
    static constexpr int MAX_CARDS = 9;
    static constexpr engine::Vec3 HAND_POS_PLAYER{500, -510, 10}, HAND_POS_ENEMY{-500, 530, 10};

    HandControl(ShownBattle&, engine::GameObject& hand, bool isPlayer);
    // offset of the hand on this table
    static constexpr engine::Vec3 PLACE_PLAYER{-590, 22, 0}, PLACE_ENEMY{500, 0, 0};
    engine::Vec3 BaseHandPos() const { return isPlayer_ ? HAND_POS_PLAYER : HAND_POS_ENEMY; }
    void SetHandPosition() {
        HandTransform->SetLocalPosition(BaseHandPos() + (isPlayer_ ? PLACE_PLAYER : PLACE_ENEMY));
    }

    // ---- positions
    Slot GetSlot(int index, int count);
    engine::Vec3 GetHandCardPos(int index) const { return slots_.at(std::size_t(index)).Position; }  // the last layout
    engine::Vec3 GetHandCardRot(int index) const { return slots_.at(std::size_t(index)).Rotation; }
    float FreeWidth(int index, int count);  // what the next card leaves visible, in the card's own units
    void RearrangeHand(float time, const Views&, bool isNewReplayMoveTurn = false);
    static void LayTitle(const BattleCardView&);  // of a card that no other covers
    void AttachCardView(BattleCardView&);         // makes it a child of the hand again, without moving it

    // ---- state
    void ChangeArrangeType(ArrangeType type, float time, const Views&);
    void CreateHandCardTRSCalculator(ArrangeType);
    void SetHandState(HandState state) { _handState = state; }
    HandState GetHandState() const { return _handState; }
    bool IsHandStateFocus() const { return _handState == HandState::Focus; }
    bool IsHeldByLeader() const { return !isPlayer_ && !_TRSCalculator.IsOpenCard; }  // opponent_hand.cpp
    engine::Ref<engine::GameObject> HandTransform;

private:
    Slot HeldByLeader(int index, int cards) const;
    Slot OpenForSpectators(int index, int cards) const;
    static void LayBehindLeader(BattleCardView&, int order, float time);
    // A lowered hand of the player lies on an arc beside the leader. Fewer cards are larger.
    void LayAtRest(Slot&, int index, int count) const;
    NamePlace PlaceOfNames(const Views& laid) const;  // the same for the whole hand
    bool IsAtRest() const { return isPlayer_ && _handState == HandState::Unfocus; }
    Views RecalculateTRS(const Views&);  // returns the cards that have a position, in order
    void Move(BattleCardView&, const Slot&, float time) const;
    void Place(BattleCardView&, const Slot&) const;
    ShownBattle& battle_;
    bool isPlayer_;
    HandState _handState = HandState::Unfocus;
    HandTRSCalculator _TRSCalculator;
    std::array<Slot, MAX_CARDS> slots_{};
};
}  // namespace battle
