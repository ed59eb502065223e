// The cards in a hand, in order. HandControl calculates their positions.
#pragma once
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/view/sides/hand_control.h"

namespace battle {

class HandViewBase {
public:
    using Views = std::vector<BattleCardView*>;
    static constexpr float REARRANGE_TIME = 0.2f;
    HandViewBase(ShownBattle&, engine::GameObject& hand, bool isPlayer);
    virtual ~HandViewBase() = default;

    // ---- cards: none of these calls waits; while a battle is restored, cards move at once
    void AddCardToView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME, bool isNewReplayMoveTurn = false);
    void AddCardsToView(const Views&, float deckRearrangeTime);
    void AddCardToViewWithoutRearrange(BattleCardView&);
    void RemoveCardFromView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME);
    void RemoveCardFromViewWithoutRearrange(BattleCardView&);
    void HideCardFromView(BattleCardView&);  // the other cards close the gap
    void UnhideCardFromView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME);
    void ReplaceCardInView(BattleCardView& original, BattleCardView& now);  // keeps the position
    virtual void RearrangeHand(float rearrangeTime, bool isNewReplayMoveTurn = false);
    virtual Vfx ShuffleHand() { return {}; }
    // sorts the views like the hand in the rules, for example after the mulligan
    virtual void SortLike(const CardList&) {}
    int GetViewIndex(const BattleCardView&) const;  // -1: not in this hand
    const Views& Cards() const { return _battleCardViewList; }

    // ---- raising and lowering. FocusRearrangeHandHand only lays the cards out again.
    Vfx HandFocus() { return SetState(HandState::Focus); }
    Vfx HandUnfocus() { return SetState(HandState::Unfocus); }
    Vfx FocusRearrangeHandHand() { return _handControl.IsHandStateFocus() ? HandFocus() : HandUnfocus(); }
    void ChangeArrangeType(HandControl::ArrangeType type) {
        _handControl.ChangeArrangeType(type, 0.3f, _battleCardViewList);
    }
    HandControl& GetHandControl() { return _handControl; }

protected:
    virtual Vfx SetState(HandState);
    ShownBattle& battle_;
    HandControl _handControl;
    Views _battleCardViewList;
    bool isPlayer_;
};

// Darkens the table below it when it is raised.
class PlayerHandView : public HandViewBase {
public:
    PlayerHandView(ShownBattle&, engine::GameObject& hand);
    void SortLike(const CardList&) override;

private:
    Vfx SetState(HandState) override;
    void ShadeTable(bool isRaised);
};

class EnemyHandView : public HandViewBase {
public:
    EnemyHandView(ShownBattle&, engine::GameObject& hand);
    Vfx ShuffleHand() override;  // so that players can't tell which card is new
};
}  // namespace battle
