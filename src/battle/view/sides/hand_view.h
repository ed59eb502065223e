// The cards in a hand and where each of them lies: focused (large, to pick from) or drawn back. Bodies: hand_view.cpp.
#pragma once
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;
class ShownBattle;

class HandControl {  // the places
public:
    enum class HandState : std::uint8_t { Unfocus, Focus };
    struct Slot {
        engine::Vec3 Position{0}, Rotation{0}, Scale{1};  // below the hand's object
    };
    HandControl(engine::GameObject& hand, bool isPlayer) : HandTransform(hand), isPlayer_(isPlayer) {}
    Slot GetSlot(int index, int count) const;
    void RearrangeHand(float time, const std::vector<BattleCardView*>&);
    void AttachCardView(BattleCardView&);  // below the hand again, where it is
    void SetHandState(HandState state) { _handState = state; }
    HandState GetHandState() const { return _handState; }
    bool IsHandStateFocus() const { return _handState == HandState::Focus; }
    engine::Ref<engine::GameObject> HandTransform;

private:
    bool isPlayer_;
    HandState _handState = HandState::Unfocus;
};

class HandViewBase {
public:
    static constexpr float REARRANGE_TIME = 0.2f;
    HandViewBase(ShownBattle&, engine::GameObject& hand, bool isPlayer);
    virtual ~HandViewBase() = default;

    void AddCardToView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME);
    void AddCardToViewWithoutRearrange(BattleCardView&);
    void RemoveCardFromView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME);
    void RemoveCardFromViewWithoutRearrange(BattleCardView&);
    void HideCardFromView(BattleCardView&);    // the others close up
    void UnhideCardFromView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME);
    void ReplaceCardInView(BattleCardView& original, BattleCardView& now);
    virtual void RearrangeHand(float rearrangeTime);
    virtual Vfx HandFocus();
    virtual Vfx HandUnfocus();
    void SortLike(const CardList& hand);  // cards that were exchanged lie in each other's places
    int GetViewIndex(const BattleCardView&) const;  // -1: not there
    const std::vector<BattleCardView*>& Cards() const { return _battleCardViewList; }
    HandControl& GetHandControl() { return _handControl; }

protected:
    ShownBattle& battle_;
    HandControl _handControl;
    std::vector<BattleCardView*> _battleCardViewList;
};
}  // namespace battle
