// Checks which cards the player may play or attack with.
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/touch/touch_control.h"
#include "framework/util/local_log.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
bool TouchControl::WillPlayCardFromHand(bool showAlert) {
    if (!_hitCard) return false;
    auto& card = *_hitCard;
    HideDetailPanel();
    if (!card.Movable() || card.IsOnDraw || !card.AreCanPlayConditionsFulfilled() || !IsFeasiblePlayCard()) {
        if (showAlert) _battleMgr.PanelMgr->ShowAlertTouchCard(card);
        return false;
    }
    auto& player = _battleMgr.PlayerView();
    if (!player.IsTouchable()) return false;  // the menu was opened during the touch
    player.MoveCardStart(_battleMgr.CardView(card));
    _battleMgr.Prediction->Play(card);
    if (!card.IsMutationPlayPp(player.Side().Pp))
        if (auto const text = StoppedFanfareText(card); !text.empty())
            _battleMgr.PanelMgr->ShowAlert(BattleAlertType::FanfareStopped, text);
    quivel::GameMgr::GetIns()->GetInputMgr().WentOverDrag = false;
    return true;
}
bool TouchControl::CanInPlayCardBeDragged(const Card& card) {
    return card.IsSelfTurn() && card.IsPlayer() && card.IsUnit() && card.Attackable() &&
           card.AreCanAttackConditionsFulfilled();
}
bool TouchControl::IsPlayCard(const BattlePlayerBase& player, const Card& card, bool isDebugLog) {
    auto const refuse = [isDebugLog](const std::string& why) {
        if (isDebugLog) quivel::LocalLog::AccumulateTraceLog("IsPlayCard " + why);
        return false;
    };
    int const cost = card.CheckConditionFixedUseCost(true) ? card.CalcFixedUseCost(card.Self().Pp) : card.Cost();
    if (player.Pp < cost)
        return refuse("PPover Pp" + std::to_string(player.Pp) + "useCost" + std::to_string(cost) + "cardId" +
                      std::to_string(card.CardId()) + "idx" + std::to_string(card.Index));
    if (card.IsSpell()) return true;
    constexpr int most = 6;  // includes the leader
    if (player.ClassAndInPlayCardList.Count() >= most) return refuse("OverField ");
    return !player.Class().IsCantPlay(card, MutationSkillType::NONE) || refuse("CantPlay ");
}
}  // namespace battle
