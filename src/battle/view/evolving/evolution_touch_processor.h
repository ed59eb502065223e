// From the wish to evolve a follower to its evolution: an arrow from the evolution points to the follower, perhaps a
// question whether he is sure, the choices that its skills ask for, and the evolution itself. Each step names the next
// one through the makers of TouchControl; whoever gives up frees menu and button again. Bodies:
// evolution_touch_processor.cpp; all that follows the arrow: evolution_steps.cpp.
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
    CardList TargetCards() const;  // now
    bool IsCancelled() const;
    bool CanSelect(const Card*) const;
    void Focus(Card*);
    Next GiveUp();
    ShownBattle& _battleMgr;
    Ptr<Card> _lastFocusedCard;
    bool _isForceEnd = false, _stopSelectFlag = false, _isDetailPanelEvolution;
    bool isDragged_ = false;  // a tap on the points means nobody, whoever lies below them
};

class TutorialEvolutionTouchProcessor : public EvolutionTouchProcessor {  // the lesson has its own lines
public:
    using EvolutionTouchProcessor::EvolutionTouchProcessor;
    Vfx ShowEvolutionMessage() override { return {}; }
};
}  // namespace battle
