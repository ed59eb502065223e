// Where each card of a hand lies: raised to pick from (focus) or drawn back, as a fan or in a straight row. The
// player's hand lies below and shows its faces; the opponent's above and shows its backs. Bodies: hand_control.cpp.
#pragma once
#include <array>
#include <optional>
#include <vector>

#include "battle/show/vfx_mgr.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;
class ShownBattle;

enum class HandState : std::uint8_t { Unfocus, Focus };

// One card's place below the hand's object.
struct HandSlot {
    engine::Vec3 Position{0}, Rotation{0}, Scale{1};
};
struct HandTRSCalculator {  // what all places of a hand depend on
    static constexpr float HAND_ALL_WIDTH = 700, CARD_WIDTH = 200;
    engine::Vec3 _handPos{0};
    bool isPlayer = true, isFlat = false, isWatch = false;
    bool IsOpenCard = false;  // the watcher may see the opponent's cards
    float cameraRotX = 0;     // a fan faces the camera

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
    static constexpr engine::Vec3 PLACE_PLAYER{-590, 30, 0}, PLACE_ENEMY{500, 0, 0};  // of that space on this table
    engine::Vec3 BaseHandPos() const { return isPlayer_ ? HAND_POS_PLAYER : HAND_POS_ENEMY; }
    void SetHandPosition() {
        HandTransform->SetLocalPosition(BaseHandPos() + (isPlayer_ ? PLACE_PLAYER : PLACE_ENEMY));
    }

    // ---- places
    Slot GetSlot(int index, int count);
    engine::Vec3 GetHandCardPos(int index) const { return slots_.at(std::size_t(index)).Position; }  // as laid out last
    engine::Vec3 GetHandCardRot(int index) const { return slots_.at(std::size_t(index)).Rotation; }
    void RearrangeHand(float time, const Views&, bool isNewReplayMoveTurn = false);
    // A name ends where the next card begins; there is more room for it while the price stands above it.
    static void LayTitle(const BattleCardView&, bool isPriceAbove = false, float free = 1000);
    void AttachCardView(BattleCardView&);  // below the hand again, where it is

    // ---- state
    void ChangeArrangeType(ArrangeType type, float time, const Views&);
    void CreateHandCardTRSCalculator(ArrangeType);
    void SetHandState(HandState state) { _handState = state; }
    HandState GetHandState() const { return _handState; }
    bool IsHandStateFocus() const { return _handState == HandState::Focus; }
    engine::Ref<engine::GameObject> HandTransform;

private:
    // Drawn back, the player's cards face him on an arc about a point far below the screen. They share the room between
    // his leader and his play points: the fewer they are, the larger.
    void LayAtRest(Slot&, int index, int count) const;
    bool IsAtRest() const { return isPlayer_ && _handState == HandState::Unfocus && !_TRSCalculator.isWatch; }
    Views RecalculateTRS(const Views&);  // those that have a place, in their order
    void Move(BattleCardView&, const Slot&, float time) const;
    void Place(BattleCardView&, const Slot&) const;
    ShownBattle& battle_;
    bool isPlayer_;
    HandState _handState = HandState::Unfocus;
    HandTRSCalculator _TRSCalculator;
    std::array<Slot, MAX_CARDS> slots_{};
};
}  // namespace battle
