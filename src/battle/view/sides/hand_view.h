// The cards in a hand, in the order in which they lie there. Where each lies is HandControl's. What fans out also makes
// room for the leader's displays. Bodies: hand_view.cpp.
#pragma once
#include <optional>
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

    // ---- cards. None of these waits; while a battle is restored, cards are at once where they belong.
    void AddCardToView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME, bool isNewReplayMoveTurn = false);
    void AddCardsToView(const Views&, float deckRearrangeTime);
    void AddCardToViewWithoutRearrange(BattleCardView&);
    void RemoveCardFromView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME);
    void RemoveCardFromViewWithoutRearrange(BattleCardView&);
    void HideCardFromView(BattleCardView&);  // the others close up
    void UnhideCardFromView(BattleCardView&, float deckRearrangeTime = REARRANGE_TIME);
    void ReplaceCardInView(BattleCardView& original, BattleCardView& now);  // in the same place
    virtual void RearrangeHand(float rearrangeTime, bool isNewReplayMoveTurn = false);
    virtual Vfx ShuffleHand() { return {}; }
    virtual void SortLike(const CardList&) {}       // cards that were exchanged lie in each other's places
    int GetViewIndex(const BattleCardView&) const;  // -1: not there
    const Views& Cards() const { return _battleCardViewList; }

    // ---- raised to pick from, or drawn back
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

// Raised, it would lie above the leader, his counts and the evolution points: they move out of its way.
class PlayerHandView : public HandViewBase {
public:
    using Object = engine::Ref<engine::GameObject>;
    PlayerHandView(ShownBattle&, engine::GameObject& hand, Object epPanel);
    void SortLike(const CardList&) override;

private:
    Vfx SetState(HandState) override;
    void ShiftLeader(bool isRaised);
    void ShiftPanels(bool isRaised);
    Object _epPanel;
    std::optional<engine::Vec3> leaderRest_, countsRest_;
};

class EnemyHandView : public HandViewBase {
public:
    EnemyHandView(ShownBattle&, engine::GameObject& hand);
    Vfx ShuffleHand() override;  // nobody can tell which card has just come
};
}  // namespace battle
