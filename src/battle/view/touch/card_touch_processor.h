// Base of touches that begin on one card and may end on another. It tracks the target under the finger. Derived classes
// decide what happens. Attacks are implemented in attack_target_processor.cpp.
#pragma once
#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "battle/view/touch/touch_processor.h"

namespace quivel {
class InputMgr;
}

namespace battle {
class BattlePlayerView;
class ShownBattle;

class CardTouchProcessorBase : public ITouchProcessor {
public:
    using Card = BattleCardBase;
    CardTouchProcessorBase(ShownBattle& battle, Card& touchCard) : _battleMgr(battle), _firstTouchCard(touchCard) {}
    Vfx Start() override;
    Vfx Update(float dt, engine::Camera&) override;
    bool CheckIsEnd() const override;
    Next End() override;

protected:
    virtual CardList _targetCards() const { return {}; }  // may change during the touch
    virtual void OnTouchStart() {}
    virtual void OnFocusTarget(Card&) {}
    // called in each frame without a target, and when the target changes
    virtual void OnUnfocusTarget(Card* /*before*/) {}
    virtual void OnSelectTarget(Card&) {}  // the finger was lifted on a target
    virtual void OnNotSelectTarget() {}    // the finger was lifted elsewhere

    static quivel::InputMgr& Pointer();
    BattlePlayerView& Player() const;
    ShownBattle& _battleMgr;
    Ptr<Card> _firstTouchCard, _lastFocusedCard;
};

// The finger is on a card in play. A tap opens its details, dragging the player's own follower starts an attack.
class DetailPanelTouchProcessor : public CardTouchProcessorBase {
public:
    using CardTouchProcessorBase::CardTouchProcessorBase;
    TouchKind Kind() const override { return TouchKind::DetailPanel; }
    Vfx Update(float, engine::Camera&) override;
    bool CheckIsEnd() const override { return showDetailPanelOnEnd || isEnteringAttackPhase || isReleased_; }
    Next End() override;
    void StopAttackTarget();  // called when attacks get forbidden during the touch

private:
    void HideAlert();
    std::weak_ptr<ITouchProcessor> attackTargetSelectTouchProcessor;
    bool showDetailPanelOnEnd = false, isEnteringAttackPhase = false, isShowingAlertPanel = false, isReleased_ = false;
};

// An arrow from the attacker to the finger.
class AttackTargetSelectTouchProcessor : public CardTouchProcessorBase {
public:
    using CardTouchProcessorBase::CardTouchProcessorBase;
    TouchKind Kind() const override { return TouchKind::AttackTarget; }
    Vfx Update(float dt, engine::Camera&) override;
    bool CheckIsEnd() const override { return stopAttack || CardTouchProcessorBase::CheckIsEnd(); }
    Next End() override;
    bool stopAttack = false;  // end without an attack

protected:
    CardList _targetCards() const override;
    void OnTouchStart() override;
    void OnFocusTarget(Card&) override;
    void OnUnfocusTarget(Card*) override;
    void OnSelectTarget(Card&) override;
    void OnNotSelectTarget() override;

private:
    bool AttackTargetSelectable(Card& target);  // if it returns false, it may have told the player why
    void DragToAttack(Card& target);
    void Cancel();
};
}  // namespace battle
