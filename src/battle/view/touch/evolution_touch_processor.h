// An arrow from the evolution points to the follower that is to evolve. This plain form asks nothing before it evolves.
// Bodies: evolution_touch_processor.cpp.
#pragma once
#include "battle/memory/arena.h"
#include "battle/view/touch/touch_processor.h"
#include "engine/core/event.h"

namespace battle {
class BattleCardBase;
class ShownBattle;

class EvolutionTouchProcessor : public ITouchProcessor {
public:
    explicit EvolutionTouchProcessor(ShownBattle& battle) : _battleMgr(battle) {}
    TouchKind Kind() const override { return TouchKind::Evolution; }
    Vfx Start() override;
    Vfx Update(float, engine::Camera&) override;
    bool CheckIsEnd() const override { return _isForceEnd; }
    Next End() override;
    void SetStopSelectFlag() { _stopSelectFlag = _isForceEnd = true; }

    engine::Event<void(BattleCardBase&)> OnFocusTarget, OnUnfocusTarget, OnSelectTarget;
    engine::Event<void()> OnNotSelectTarget;

private:
    ShownBattle& _battleMgr;
    Ptr<BattleCardBase> _lastFocusedCard;
    bool _isForceEnd = false, _stopSelectFlag = false;
};
}  // namespace battle
