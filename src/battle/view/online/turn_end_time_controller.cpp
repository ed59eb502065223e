#include "battle/view/online/turn_end_time_controller.h"

#include <algorithm>

#include "battle/flow/agreement.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "framework/util/time_util.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "masterdata/player_static_data.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using quivel::EffectType;

float SecondsSince(double serverTime) {
    double const now = quivel::TimeUtil::ToUnixTimeDouble(quivel::PlayerStaticData::UserTime.GetNowTime());
    return serverTime > 0 ? float(std::max(0.0, now - serverTime)) : 0;
}

// ---- start and end of the timer
TurnEndTimeController::TurnEndTimeController(ShownBattle& battle, OnlineBattle* online, TurnTime& time)
    : battle_(battle), online_(online), time_(time) {
    if (online) time_ = {online->Sender.IsNowTurnTimeDecrement, online->Sender.IsNextTurnTimeDecrement};
    active_ = battle.LocalPlayer.OnPlayerActive.Follow([this] { StartCountDown("OnPlayerActive"); });
    pushed_ = battle.OperateMgr->OnTurnEnd_ButtonPush.Follow([this] {
        time_.IsShort = false;
        SetDecrementFlag(false);
    });
    battle.events.player.OnPostTurnEndComplete.On([this](BattlePlayerBase& side) {
        if (side.IsPlayer)
            EndCountDown("OnTurnEndComplete");
        else
            SetDecrementFlag(true);
    });
}
void TurnEndTimeController::SetDecrementFlag(bool isDecrement) {
    time_.IsNextShort = isDecrement;
    if (online_) online_->Sender.IsNextTurnTimeDecrement = isDecrement;
}
bool TurnEndTimeController::IsOver() const {
    return battle_.GetBattle().IsBattleEnd() ||
           (online_ && (online_->Judge.IsJudgeResultReceive() || online_->IsNetworkBattleEnd));
}
static double TurnClock() { return quivel::RealTimeHost::Current().Now(); }

void TurnEndTimeController::StartCountDown(std::string_view why) {
    diary_.Add(" StartCountDown " + std::string(why));
    EndCountDown("startAfter");
    _isTurnStartTimeCheckLog = false;
    _startTicks = TurnClock() - double(std::exchange(battle_.Contents.SecondsGone, 0.f));
    if (online_) online_->Sender.IsNowTurnTimeDecrement = time_.IsShort;
    _isMovingTurnEndTimer = true;
}
void TurnEndTimeController::EndCountDown(std::string_view why) {
    diary_.Add(" EndCountDown " + std::string(why));
    _isMovingTurnEndTimer = false;
    alert_.Stop();
    battle_.PlayerView().TurnEndButtonUI().SettingTimer(0, false);
}
void TurnEndTimeController::Update() {
    if (IsOver()) {
        if (_isMovingTurnEndTimer) EndCountDown("BattleEnd");
        diary_.OnBattleEnd();
        _canNotTouchVfx.reset();
        return;
    }
    UpdateTimerCountDown();
    UpdateTimeoutTurnEnd();
}

// ---- remaining time
void TurnEndTimeController::UpdateTimerCountDown() {
    using Scene = TIMEOUT_TURNEND_SCENE;
    auto const& player = *battle_.GetBattle().BattlePlayer;
    if (!_isMovingTurnEndTimer || _timeoutTurnEndScene != Scene::NONE) return;
    if (!player.IsSelfTurn || battle_.LocalPlayer.IsTurnStartEffectNotFinished) return diary_.OnWrongTurn();
    // Evolutions and other long effects don't use up the player's time if the opponent is an AI. Another player's client
    // and the server wouldn't wait longer.
    if (!online_ && !battle_.PlayerView().IsTouchable() && !battle_.VfxMgr->IsEnd())
        _startTicks += double(engine::World::Get().clock().unscaledDeltaTime);
    float const left = GetMaxSecond() - float(TurnClock() - _startTicks);
    if (!std::exchange(_isTurnStartTimeCheckLog, true))
        diary_.Add(" UpdateTimerCountDown differenceSecond " + std::to_string(left) + " IsTurnTimeDecrement" +
                   (time_.IsShort ? "True" : "False"));
    if (left <= 0 && CompulsionTurnEnd()) return;
    ShowTimeLeft(left);
    if (quivel::GameMgr::GetIns()->GetInputMgr().IsAnyMouse()) SetDecrementFlag(false);
}
void TurnEndTimeController::ShowTimeLeft(float seconds) {
    bool const isNearlyOver = seconds > 0 && seconds < ALERT_TIME;
    battle_.PlayerView().TurnEndButtonUI().SettingTimer(seconds, isNearlyOver);
    if (isNearlyOver && alert_.Show(battle_, seconds) && online_)  // spectators see the light, too
        online_->Agent().EmitHandData(engine::Json::Array{engine::Json(int(time_.IsShort))},
                                      quivel::HAND_URI_TYPE::TURN_END_READY_URI);
}

// ---- the time is up
bool TurnEndTimeController::CompulsionTurnEnd() {
    auto& touch = *battle_.TouchControl;
    if (touch.HasTouchProcessor() && touch.IsProcessorEnd && !battle_.VfxMgr->IsEnd()) {
        touch.IsForceEnd = true;  // a touch is in progress while effects play: cancel it, and try again next frame
        return false;
    }
    battle_.LocalPlayer.IsTimeOverTurnEndProcessing = true;
    if (online_ ? online_->Judge.IsBattleGameFinishStatus() : JudgeCurrentFinishStatus(battle_.GetBattle()) != 0)
        return false;
    auto& button = battle_.PlayerView().TurnEndButtonUI();
    ShownBattle::Effects().Start(EffectType::CMN_UI_TURN_6, button.GetBtnPosition());
    battle_.VfxMgr->RegisterSequentialVfx(battle_.OperateMgr->PlayerTurnEnd(true));
    touch.IsForceEnd = false;
    EndCountDown("TimeOut");
    _canNotTouchVfx.emplace(battle_);
    time_.IsShort = time_.IsNextShort;
    diary_.Add(std::string("ExecTurnEnd IsTurnTimeDecrement") + (time_.IsShort ? "True" : "False"));
    button.ChangeButtonView(false);
    button.HideBtn();
    button.SetChangeViewLock(true);
    _timeoutTurnEndScene = TIMEOUT_TURNEND_SCENE::TURNEND_OPERATION;
    return true;
}
void TurnEndTimeController::UpdateTimeoutTurnEnd() {
    using Scene = TIMEOUT_TURNEND_SCENE;
    auto& player = battle_.PlayerView();
    switch (_timeoutTurnEndScene) {
        case Scene::NONE:
            return;
        case Scene::TURNEND_OPERATION:
            if (player.IsSelecting && !battle_.VfxMgr->IsEnd()) return;
            battle_.VfxMgr->RegisterSequentialVfx(battle_.OperateMgr->TurnEndOperation(true));
            player.TurnEndButtonUI().SetChangeViewLock(false);
            _timeoutTurnEndScene = Scene::EFFECT_STOP;
            return;
        case Scene::EFFECT_STOP:
            if (!battle_.VfxMgr->IsEnd()) return;
            for (auto const type : {EffectType::CMN_CARD_SET_1, EffectType::CMN_CARD_SET_2, EffectType::CMN_CARD_SET_3,
                                    EffectType::CMN_CARD_ACCELERATE_1, EffectType::CMN_CARD_CRYSTALLIZE_1})
                ShownBattle::Effects().Stop(type);
            _canNotTouchVfx.reset();
            player.AllClear(false, false, true);
            battle_.PlayNow(player.HandView().FocusRearrangeHandHand());
            _timeoutTurnEndScene = Scene::NONE;
    }
}
}  // namespace battle
