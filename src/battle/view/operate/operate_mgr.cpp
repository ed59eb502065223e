#include "battle/view/operate/operate_mgr.h"

#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"

namespace battle {
Vfx OperateMgr::InitSetCard(Card& card, bool isPlayer, SetCardOptions options) {
    OnBeforeSetCard(card);
    Vfx queued = _battleMgr.SideView(isPlayer).PlayQueueView().AddCardToViewVfx(_battleMgr.CardView(card),
                                                                              options.isSelect, options.isSelect);
    if (!options.registerDirectlyToVfxManager) return queued;
    _battleMgr.PlayNow(std::move(queued));
    return {};
}
Vfx OperateMgr::PlayCard(Card& card, bool isPlayer, const CardList& selectCards, const Ids& selectChoiceId) {
    OnSetCard(card);
    Vfx all = ActionProcessor(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)).PlayCard(card, selectCards, selectChoiceId);
    OnOperated(isPlayer);
    return all;
}
Vfx OperateMgr::Attack(Card& attackCard, Card& targetCard, bool isPlayer) {
    if (_battleMgr.GetBattle().IsBattleEnd()) return {};
    Vfx all = ActionProcessor(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)).Attack(attackCard, targetCard);
    OnOperated(isPlayer);
    return all;
}
Vfx OperateMgr::EvolutionCard(Card& card, bool isPlayer, const CardList& selectCards, const Ids& selectChoiceId) {
    Vfx all = ActionProcessor(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)).Evolution(card, selectCards, selectChoiceId);
    OnOperated(isPlayer);
    return all;
}
Vfx OperateMgr::FusionCard(Card& card, bool isPlayer, const CardList& selectCards) {
    Vfx all = ActionProcessor(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)).Fusion(card, selectCards);
    OnOperated(isPlayer);
    return all;
}
void OperateMgr::SelectCancel(Card& actCard, bool isPlayer, bool /*isPlay*/) {
    auto& side = _battleMgr.SideView(isPlayer);
    side.CancelPlayCard(actCard);
    _battleMgr.TouchControl->Exit();
    side.IsSelecting = false;
    side.AllClear(false, true, false);
}

Vfx OperateMgr::PlayerTurnEnd(bool /*isAuto*/) {
    auto& player = _battleMgr.PlayerView();
    AllClearBattleView();
    _battleMgr.VfxMgr->RegisterImmediateVfx(_battleMgr.TouchControl->ForceEndTouchProcessor());
    player.HideTurnEndButton();
    return TurnEndOperation(true);
}
Vfx OperateMgr::TurnEndOperation(bool isPlayer) {
    if (isPlayer) OnBeforePlayerTurnEnd();
    Sequence all = _battleMgr.TurnEnd(isPlayer);
    OnTurnEnd();
    all.Add(_battleMgr.HandOverTurn(_battleMgr.GetBattle().GetBattlePlayer(isPlayer)));
    OnOperated(isPlayer);
    return all;
}
void OperateMgr::AllClearBattleView() { _battleMgr.PlayerView().AllClear(true, true, true); }
}  // namespace battle
