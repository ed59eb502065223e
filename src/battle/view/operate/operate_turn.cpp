// The part of OperateMgr that completes and cancels choices, and ends turns.
#include "battle/flow/operation.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
bool OperateMgr::IsShown(bool isPlayer) const {
    return isPlayer || _battleMgr.IsAdminWatch() || _battleMgr.GetBattle().IsReplayBattle;
}

// ---- completed choices
static Vfx CreateCardSelectEffectAndSoundVfx(BattleCardView& target) {
    // The effect may play much later, when the card's view or object is gone, so both are checked
    // at that moment.
    return InstantVfx::Create([view = engine::Ref(target)] {
        if (!view || !view->GameObject) return;
        auto& game = *quivel::GameMgr::GetIns();
        game.GetEffectMgr().Start(quivel::EffectType::CMN_CARD_SELECT_3, view->GameObject->Position());
        game.GetSoundMgr().PlaySe(quivel::SeType::SYS_CMN_CARD_SELECT_3);
    });
}
// The list version does the work, so one target and several go through the same events.
Vfx OperateMgr::BattleCardSelect(Card& actCard, Card& target, bool isPlayer, SelectOptions options) {
    return BattleCardSelect(actCard, CardList{&target}, isPlayer, options);
}
Vfx OperateMgr::BattleCardSelect(Card& actCard, const CardList& targets, bool isPlayer, SelectOptions options) {
    Sequence all;
    // Without targets no event is raised either, and handlers for the next choice stay in place.
    if (targets.Empty()) return all;
    if (IsShown(isPlayer))
        for (auto& target : targets) {
            auto* view = _battleMgr.FindCardView(target);
            // A target without a view just has no effect of its own; the events below still come.
            if (!view || !view->GameObject) continue;
            // The choice is made, so the touched card and the handlers for cancelling are dropped.
            // Otherwise a later touch could cancel a choice that is already complete.
            _battleMgr.TouchControl->_hitCard = {};
            _battleMgr.SideView(isPlayer).OnCancelSkillTargetSelect.clear();
            Vfx shown = CreateCardSelectEffectAndSoundVfx(*view);
            if (options.registerEffectsDirectlyToVfxMgr)
                _battleMgr.PlayNow(std::move(shown));
            else
                all.Add(std::move(shown));
        }
    all.Add(SelectCard(actCard, targets[0], isPlayer, options));  // events are raised once, with the first target
    return all;
}
// Ends the display of the choice, at once or as part of the returned effects, and then tells the
// listeners. These are called immediately in both cases.
Vfx OperateMgr::SelectCard(Card& actCard, Card& targetCard, bool isPlayer, SelectOptions options) {
    Sequence all;
    if (IsShown(isPlayer)) {
        auto& view = _battleMgr.SideView(isPlayer);
        if (options.registerEffectsDirectlyToVfxMgr)
            view.StopShowSelect(actCard, true, false);
        else
            all.Add(
                InstantVfx::Create([&view, card = Ptr<Card>(actCard)] { view.StopShowSelect(*card, true, false); }));
    }
    // The handlers are taken out before they are called, so one of them can register a handler for
    // a following choice without having it wiped afterwards.
    std::exchange(OnSkillCardSelect, {})(targetCard);
    for (auto& vfx : std::exchange(OnSkillCardSelectSuccess, {})()) all.Add(std::move(vfx));
    OnBattleCardSelect(targetCard, isPlayer);
    return all;
}

// ---- cancelled choices
void OperateMgr::GiveBack(Card& actCard, bool isPlayer) {
    // A card that the rules no longer count as in the hand must not get its view back there.
    if (!actCard.IsInHand()) return;
    auto& view = _battleMgr.CardView(actCard);
    _battleMgr.SideView(isPlayer).HandControl().AttachCardView(view);
    view.GameObject->SetActive(true);
}
// Undoes the setting of a card and plays its effects directly, since it returns none. The card
// goes back to the hand before the layout is refreshed, so that the hand is arranged with it.
void OperateMgr::SelectCancel(Card& actCard, bool isPlayer, bool /*isPlay*/) {
    auto& side = _battleMgr.SideView(isPlayer);
    side.CancelPlayCard(actCard);
    GiveBack(actCard, isPlayer);
    _battleMgr.TouchControl->Exit();
    side.IsSelecting = false;
    side.AllClear(false, true, false);
    side.StopShowSelect(actCard, false, false);
    _battleMgr.PlayNow(side.StartHandEffect(actCard));
    // These steps only make sense for a card from the hand; an evolution is cancelled on a card in
    // play.
    if (actCard.IsInHand()) {
        _battleMgr.PlayNow(side.ShowHandCardInfo(actCard));
        _battleMgr.PlayNow(InstantVfx::Create([&side] {
            side.HandView().RearrangeHand(0.4f);
            side.UpdateHandCardsPlayability(false);
        }));
    }
    // In a watched battle the marks of the selection are kept on the side itself and have to be
    // removed separately.
    if (_battleMgr.GetBattle().IsWatchBattle) {
        side.SetIsSelect(false);
        side.ClearSelectCardList();
    }
    // This handler belongs to the cancelled choice. If it stayed, the next completed choice would
    // run it.
    OnSkillCardSelectSuccess.Clear();
}

// ---- the turn
Vfx OperateMgr::PlayerTurnEnd(bool isAuto) {
    // Raised for a push of the button even if the turn is already over, because the check comes
    // after it.
    if (!isAuto) OnTurnEnd_ButtonPush();
    if (!_battleMgr.GetBattle().BattlePlayer->IsSelfTurn) return {};
    auto& player = _battleMgr.PlayerView();
    // A card that is being dragged is let go before the touch itself is ended.
    if (auto* held = _battleMgr.TouchControl->_hitCard.Get())
        if (auto* view = _battleMgr.FindCardView(*held); view && held->IsOnMove) player.CancelCardDrag(*view);
    _battleMgr.TouchControl->Exit();
    _battleMgr.PlayNow(_battleMgr.TouchControl->ForceEndTouchProcessor());
    player.ClearDifferentiatePopUp({BattleDialogItem::Menu, BattleDialogItem::Retire});
    player.AllClear(false, true, true);
    player.ShowPlayerTurnEnd(isAuto);
    // When the time is up, this only clears the view and shows the end of the turn.
    // TurnEndOperation, which changes the battle, isn't called here in that case.
    return isAuto ? Vfx() : TurnEndOperation(true);
}
// Prepares the view, announces the operation and then lets the battle end the turn and hand it
// over. It doesn't check whose turn it is; callers pass the right side.
Vfx OperateMgr::TurnEndOperation(bool isPlayer) {
    auto& battle = _battleMgr.GetBattle();
    if (isPlayer) {
        OnBeforePlayerTurnEnd();
    } else {
        // The opponent's end leads to the player's start, so the menu is closed off and the start
        // is marked as still being shown. The container may not exist.
        if (_battleMgr.BattleUIContainer) _battleMgr.BattleUIContainer->DisableMenu(false);
        _battleMgr.LocalPlayer.IsTurnStartEffectNotFinished = true;
        if (_battleMgr.IsAdminWatch()) _battleMgr.SideView(false).UpdateHandCardsPlayability(true);
    }
    // The local player's hand is refreshed at the end of either side's turn, provided it is shown.
    if (_battleMgr.SideView(true).IsReady()) _battleMgr.SideView(true).UpdateHandCardsPlayability(true);
    OnOperate(EndOfTurn(isPlayer));
    Sequence all = _battleMgr.TurnEnd(isPlayer);
    // Falls between the end of the old turn and the handover, so listeners see the battle before
    // the other side begins.
    OnTurnEnd();
    all.Add(_battleMgr.HandOverTurn(battle.GetBattlePlayer(isPlayer)));
    OnOperated(isPlayer);
    return all;
}
void OperateMgr::AllClearBattleView() { _battleMgr.PlayerView().AllClear(true, true, true); }
}  // namespace battle
