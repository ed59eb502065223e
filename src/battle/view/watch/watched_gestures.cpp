#include "battle/view/watch/watched_gestures.h"

#include "battle/flow/operation.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/online/turn_end_time_controller.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/data/json.h"
#include "engine/tween/tween.h"
#include "net/realtime/links.h"

namespace battle {
static double Now() { return quivel::RealTimeHost::Current().Now(); }

// ---- lifted cards
static void MoveInHand(ShownBattle& battle, const Ptr<BattleCardBase>& card, float y) {
    auto* const view = card ? battle.FindCardView(*card) : nullptr;
    if (!view || !view->GameObject) return;
    engine::tween::MoveTo(view->CardWrapObject(),
                          {.vector = {0, y, 0}, .time = 0.2f, .ease = engine::Ease::InOutExpo, .isLocal = true});
}
void WatchedGestures::SelectObject(const engine::Json& message, bool isSelf) {
    constexpr float SELECT_CARD_MOVE_POS_Y = 45;
    auto const told = message["value"][0].ToText();
    PutBack(isSelf);
    if (told.size() < 3 || told[0] != '1') return;
    auto* const card =
        battle_.GetBattle().GetBattlePlayer(isSelf).HandCardList.Find(ParseInt32(told.substr(2)).value_or(-1));
    if (!card) return;
    lifted_[isSelf] = *card;
    MoveInHand(battle_, lifted_[isSelf], isSelf ? SELECT_CARD_MOVE_POS_Y : -SELECT_CARD_MOVE_POS_Y);
}
void WatchedGestures::PutBack(bool isSelf) { MoveInHand(battle_, std::exchange(lifted_[isSelf], {}), 0); }

// ---- the last seconds of a turn
void WatchedGestures::TurnEndReady(const engine::Json& message) {
    endsAt_ = Now() + TurnEndAlert::ALERT_TIME - SecondsSince(double(message.Get("time", std::int64_t())) / 1000);
    isEnding_ = true;
}
void WatchedGestures::Update() {
    if (!isEnding_) return;
    auto const left = float(endsAt_ - Now());
    if (left <= 0) return EndTurn();
    alert_.Show(battle_, left);
    battle_.PlayerView().TurnEndButtonUI().CountSeconds(left);
}
void WatchedGestures::EndTurn() {
    if (std::exchange(isEnding_, false)) battle_.PlayerView().TurnEndButtonUI().CountSeconds(0);
    alert_.Stop();
}
}  // namespace battle
