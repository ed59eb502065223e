// Nothing goes on: what does a new touch begin?
#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/later/panel_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/touch/touch_control.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"

namespace battle {
bool TouchControl::WillPlayCardFromHand(Card& card, bool showAlert) const {
    if (card.Movable()) return true;
    if (showAlert) _battleMgr.PanelMgr->ShowAlertTouchCard(card);
    return false;
}
bool TouchControl::CanInPlayCardBeDragged(const Card& card) const {
    return card.IsPlayer() && card.IsUnit() && card.IsSelfTurn() && card.Attackable();
}

static bool IsEpPanel(engine::Vec2 point) {
    auto const hits = engine::HitsAt(point);
    return !hits.empty() && hits[0].object->tag == "EpPanel";
}
Vfx TouchControl::Wait() {
    auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
    auto& player = _battleMgr.PlayerView();
    auto* ui = quivel::UiHost::Find();
    if (!input.IsDown() || !player.IsTouchable() || player.IsMenuOpen || (ui && ui->Dialogs().isOpenDialog())) return {};
    if (IsEpPanel(input.GetPos()) && IsFeasibleEvol() && player.Side().IsSelfTurn && player.Side().IsEvolve())
        return RegisterTouchProcessor(CreateEvolutionTouchProcessor(nullptr));
    auto* card = TouchCard(input.GetPos());
    auto& hand = player.HandView();
    bool const isInHand = card && card->IsPlayer() && card->IsInHand();
    if (isInHand != hand.GetHandControl().IsHandStateFocus())
        _battleMgr.PlayNow(isInHand ? hand.HandFocus() : hand.HandUnfocus());
    _battleMgr.PanelMgr->Hide();
    if (!card && _battleMgr._backGround) _battleMgr._backGround->Touch(input.GetPos());
    if (!card || card->IsOnDraw) return {};
    _hitCard = card;
    if (isInHand) return RegisterTouchProcessor(CreateHandCardProcessor(*card));
    if (IsFeasibleAttack() && CanInPlayCardBeDragged(*card))
        return RegisterTouchProcessor(CreateAttackTargetProcessor(*card));
    return {};
}
}  // namespace battle
