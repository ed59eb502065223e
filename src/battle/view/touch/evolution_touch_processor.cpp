#include "battle/view/touch/evolution_touch_processor.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/later/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "framework/util/local_log.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
Vfx EvolutionTouchProcessor::Start() {
    auto const touched = quivel::GameMgr::GetIns()->GetInputMgr().GetFirstPos();  // the evolution points
    _battleMgr.PlayNow(TouchMarks::StartArrowMove(_battleMgr, _battleMgr.TouchControl->TablePoint(touched)));
    return {};
}
Vfx EvolutionTouchProcessor::Update(float, engine::Camera&) {
    auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
    auto& touch = *_battleMgr.TouchControl;
    _isForceEnd |= !input.IsPress();
    _stopSelectFlag |= input.IsNone() || !_battleMgr.PlayerView().Side().IsSelfTurn;
    if (_stopSelectFlag) return {};
    _battleMgr.PlayerView().DragArrow(touch.TablePoint(input.GetPos()));
    auto* card = touch.FindTouchPositionObject(_battleMgr.GetBattle().BattlePlayer->ClassAndInPlayCardList, input.GetPos());
    if (card && !_battleMgr.CanOpenEvolutionConfirmation(*card)) card = nullptr;
    auto* const before = _lastFocusedCard.Get();
    if (card == before) return {};
    _lastFocusedCard = {};
    if (before) OnUnfocusTarget(*before);
    if (!card) return {};
    _lastFocusedCard = *card;
    OnFocusTarget(*card);
    return {};
}
ITouchProcessor::Next EvolutionTouchProcessor::End() {
    auto& touch = *_battleMgr.TouchControl;
    auto* const card = _lastFocusedCard.Get();
    if (card) OnUnfocusTarget(*card);
    if (!card || _stopSelectFlag || touch.IsTouchCancel() || !_battleMgr.CanOpenEvolutionConfirmation(*card)) {
        _battleMgr.PlayerView()._isEvolutionSkillSelect = false;
        OnNotSelectTarget();
        return {};
    }
    OnSelectTarget(*card);
    return {{}, touch.CreateEvolutionSimpleProcessor(*card)};
}

// ---- what it shows
std::shared_ptr<EvolutionTouchProcessor> TouchControl::CreateEvolutionTouchProcessor(bool /*isDetailEvolution*/) {
    return std::make_shared<EvolutionTouchProcessor>(_battleMgr);
}
TouchProcessorRef TouchControl::CreateEvolutionSimpleProcessor(Card& card) {
    return CreateSkillTargetSelectTouchProcessor(card, {.IsEvolve = true});
}
Vfx TouchControl::RegisterEvolutionTouchProcessor(bool isDetailPanelEvolution) {
    auto& player = _battleMgr.PlayerView();
    if (!player.Side().IsSelfTurn) {
        quivel::LocalLog::AccumulateLastTraceLog("RegisterEvolutionTouchProcessor NotSelfTurn");
        return {};
    }
    player._isEvolutionSkillSelect = true;
    _evolutionTouchProcessor = CreateEvolutionTouchProcessor(isDetailPanelEvolution);
    auto& evolution = *_evolutionTouchProcessor;
    evolution.OnFocusTarget.Add([this, &player](Card& card) {
        if (!card.CanEvolution(false) || !card.IsInplay()) return;
        OnEvolveFocus();
        _battleMgr.DetailMgr->Show(card, ShowRequest::EVOLUTION_SELECT);
        player.LockOnAttackTarget(card, card);
    });
    evolution.OnUnfocusTarget.Add([this, &player](Card&) {
        OnEvolveUnfocus();
        player.ReleaseLockOnTarget();
        HideDetailPanel();
    });
    evolution.OnSelectTarget.Add([&player](Card&) { player.DragArrowStop(); });
    evolution.OnNotSelectTarget.Add([&player] { player.DragArrowStop(); });
    Exit();
    return RegisterTouchProcessor(_evolutionTouchProcessor);
}
}  // namespace battle
