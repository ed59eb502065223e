// Evolving a follower: the player draws an arrow from the evolution points to the follower, may have to confirm, makes
// the choices that its skills need, and then it evolves. Each step gets the next one from a Create function of
// TouchControl. If the player cancels, the menu and the button that ends the turn are enabled again. The steps after
// the arrow are implemented in evolution_steps.cpp.
#pragma once
#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "battle/view/touch/touch_processor.h"
#include "engine/core/event.h"

namespace battle {
class BattleCardBase;
class ShownBattle;

class EvolutionTouchProcessor : public ITouchProcessor {
public:
    using Card = BattleCardBase;
    EvolutionTouchProcessor(ShownBattle&, bool inDetailPanelEvolution);
    TouchKind Kind() const override { return TouchKind::Evolution; }
    Vfx Start() override;
    Vfx Update(float, engine::Camera&) override;
    bool CheckIsEnd() const override;
    Next End() override;
    virtual Vfx ShowEvolutionMessage();
    Card* Focused() const { return _lastFocusedCard.Get(); }
    void SetStopSelectFlag() { _stopSelectFlag = true; }

    engine::Event<void(Card&)> OnFocusTarget, OnUnfocusTarget, OnSelectTarget;
    engine::Event<void()> OnNotSelectTarget;

private:
    CardList TargetCards() const;  // may change during the touch
    bool IsCancelled() const;
    bool CanSelect(const Card*) const;
    void Focus(Card*);
    Next GiveUp();
    ShownBattle& _battleMgr;
    Ptr<Card> _lastFocusedCard;
    bool _isForceEnd = false, _stopSelectFlag = false, _isDetailPanelEvolution;
    bool isDragged_ = false;  // a tap on the points must not select a follower behind them
};

class TutorialEvolutionTouchProcessor : public EvolutionTouchProcessor {  // the lesson shows its own text
public:
    using EvolutionTouchProcessor::EvolutionTouchProcessor;
    Vfx ShowEvolutionMessage() override { return {}; }
};
}  // namespace battle
