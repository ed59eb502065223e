// A touch that begins on one card and ends on another. It follows which target lies under the finger; what comes of it
// is up to those who derive from it. Bodies: card_touch_processor.cpp.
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
    virtual CardList _targetCards() const { return {}; }  // now
    virtual void OnTouchStart() {}
    virtual void OnFocusTarget(Card&) {}
    virtual void OnUnfocusTarget(Card* /*before*/) {}  // in each frame without a target; with one, only when it changes
    virtual void OnSelectTarget(Card&) {}              // the finger was lifted there
    virtual void OnNotSelectTarget() {}                // or nowhere

    static quivel::InputMgr& Pointer();
    BattlePlayerView& Player() const;
    ShownBattle& _battleMgr;
    Ptr<Card> _firstTouchCard, _lastFocusedCard;
};

// The finger rests on a card in play: a tap opens its details, dragging an own follower begins its attack.
class DetailPanelTouchProcessor : public CardTouchProcessorBase {
public:
    using CardTouchProcessorBase::CardTouchProcessorBase;
    TouchKind Kind() const override { return TouchKind::DetailPanel; }
    Vfx Update(float, engine::Camera&) override;
    bool CheckIsEnd() const override { return showDetailPanelOnEnd || isEnteringAttackPhase || isReleased_; }
    Next End() override;
    void StopAttackTarget();  // attacks are forbidden from now on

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
    bool stopAttack = false;  // it ends without an attack

protected:
    CardList _targetCards() const override;
    void OnTouchStart() override;
    void OnFocusTarget(Card&) override;
    void OnUnfocusTarget(Card*) override;
    void OnSelectTarget(Card&) override;
    void OnNotSelectTarget() override;

private:
    bool AttackTargetSelectable(Card& target);  // else it tells why not
    bool DragToAttack(Card& target);
    void Cancel();
};
}  // namespace battle
