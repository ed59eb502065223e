#include "battle/view/touch/card_touch_processor.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
quivel::InputMgr& CardTouchProcessorBase::Pointer() { return quivel::GameMgr::GetIns()->GetInputMgr(); }
BattlePlayerView& CardTouchProcessorBase::Player() const { return _battleMgr.PlayerView(); }

Vfx CardTouchProcessorBase::Start() {
    OnTouchStart();
    _battleMgr.TouchControl->HideDetailPanel();
    return {};
}
Vfx CardTouchProcessorBase::Update(float, engine::Camera&) {
    auto* const before = _lastFocusedCard.Get();
    auto* const target = _battleMgr.TouchControl->FindAimedAt(_targetCards(), Pointer().GetPos());
    if (!target) {
        _lastFocusedCard = {};
        OnUnfocusTarget(nullptr);
    } else if (target != before) {
        if (before) OnUnfocusTarget(before);
        _lastFocusedCard = *target;
        OnFocusTarget(*target);
    }
    return {};
}
bool CardTouchProcessorBase::CheckIsEnd() const { return !Pointer().IsPress(); }
ITouchProcessor::Next CardTouchProcessorBase::End() {
    auto* const target = _lastFocusedCard.Get();
    if (target && target != _firstTouchCard.Get() && _targetCards().Has(*target))
        OnSelectTarget(*target);
    else
        OnNotSelectTarget();
    return {};
}
}  // namespace battle
