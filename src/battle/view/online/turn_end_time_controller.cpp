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
#include "engine/data/json.h"
#include "framework/util/time_util.h"
#include "game/effects/effect.h"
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

// ---- the last seconds
float TurnEndAlert::GetEffectScaleByTime(float left) {
    constexpr float rate = 4 / 3.f, smallest = 2;
    return left <= smallest ? 1 : 1 + 2 * std::min(rate, (left - smallest) / (ALERT_TIME - smallest) * rate);
}
bool TurnEndAlert::Show(ShownBattle& battle, float left) {
    constexpr float first = 20;
    bool const isNew = !std::exchange(_isAlertEffect, true);
    if (!_alertEffect) {
        auto* const effect = ShownBattle::Effects().Start(EffectType::CMN_UI_TURN_5,
                                                          battle.PlayerView().TurnEndButtonUI().GetBtnPosition());
        if (!effect) return isNew;
        _alertEffect = *effect;
        if (isNew) effect->gameObject().SetLocalScale(engine::Vec3(first));
        return isNew;
    }
    auto& object = _alertEffect->gameObject();
    float const now = object.LocalScale().x;
    object.SetLocalScale(engine::Vec3(now + (GetEffectScaleByTime(left) - now) / 2));
    return isNew;
}
void TurnEndAlert::Stop() {
    if (std::exchange(_isAlertEffect, false))
        while (ShownBattle::Effects().Stop(EffectType::CMN_UI_TURN_5)) {}
    _alertEffect = nullptr;
}

// ---- the turn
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
static double TimeOfTurns() { return quivel::RealTimeHost::Current().Now(); }
static void TraceTurn(const std::string& text) {
    quivel::RealTimeHost::Current().Write(quivel::RealTimeHost::Log::LastTrace, text);
}

void TurnEndTimeController::StartCountDown(std::string_view why) {
    AddTurnEndTimerLog(" StartCountDown " + std::string(why));
    EndCountDown("startAfter");
    _isTurnStartTimeCheckLog = false;
    _startTicks = TimeOfTurns() - double(std::exchange(battle_.Contents.SecondsGone, 0.f));
    if (online_) online_->Sender.IsNowTurnTimeDecrement = time_.IsShort;
    _isMovingTurnEndTimer = true;
}
void TurnEndTimeController::EndCountDown(std::string_view why) {
    AddTurnEndTimerLog(" EndCountDown " + std::string(why));
    _isMovingTurnEndTimer = false;
    alert_.Stop();
    battle_.PlayerView().TurnEndButtonUI().SettingTimer(0, false);
}
void TurnEndTimeController::Update() {
    if (IsOver()) {
        if (_isMovingTurnEndTimer) EndCountDown("BattleEnd");
        BattleEndToTraceLog();
        _canNotTouchVfx.reset();
        return;
    }
    UpdateTimerCountDown();
    UpdateTimeoutTurnEnd();
}

// ---- the diary
void TurnEndTimeController::AddTurnEndTimerLog(const std::string& text) {
    constexpr int most = 15;  // entries of a battle
    TraceTurn(text);
    if (++_logAddNum > most) return;
    _opponentTurnTurnEndLogMessage += std::to_string(TimeOfTurns()) + text + " \n";
}
void TurnEndTimeController::BattleEndToTraceLog() {
    if (std::exchange(_isOpponentTurnTimerUpdateLog, false))
        TraceTurn("665987UpdateTimerCountDownBatlteEnd " + _opponentTurnTurnEndLogMessage);
}

// ---- the count
void TurnEndTimeController::UpdateTimerCountDown() {
    using Scene = TIMEOUT_TURNEND_SCENE;
    auto const& player = *battle_.GetBattle().BattlePlayer;
    if (!_isMovingTurnEndTimer || _timeoutTurnEndScene != Scene::NONE) return;
    if (!player.IsSelfTurn || battle_.LocalPlayer.IsTurnStartEffectNotFinished) {
        if (!std::exchange(_isOpponentTurnTimerUpdateLog, true)) TraceTurn("665987ErrorUpdateTimerCountDown ");
        return;
    }
    float const left = GetMaxSecond() - float(TimeOfTurns() - _startTicks);
    if (!std::exchange(_isTurnStartTimeCheckLog, true))
        AddTurnEndTimerLog(" UpdateTimerCountDown differenceSecond " + std::to_string(left) + " IsTurnTimeDecrement" +
                           (time_.IsShort ? "True" : "False"));
    if (left <= 0 && CompulsionTurnEnd()) return;
    battle_.PlayerView().TurnEndButtonUI().SettingTimer(left, left > 0 && left < ALERT_TIME);
    if (left > 0 && left < ALERT_TIME && alert_.Show(battle_, left) && online_)  // those who watch see it, too
        online_->Agent().EmitHandData(engine::Json::Array{engine::Json(int(time_.IsShort))},
                                      quivel::HAND_URI_TYPE::TURN_END_READY_URI);
    if (quivel::GameMgr::GetIns()->GetInputMgr().IsAnyMouse()) SetDecrementFlag(false);
}
// ---- time is up
bool TurnEndTimeController::CompulsionTurnEnd() {
    auto& touch = *battle_.TouchControl;
    if (touch.HasTouchProcessor() && touch.IsProcessorEnd && !battle_.VfxMgr->IsEnd()) {
        touch.IsForceEnd = true;  // he has just let go of something: that comes first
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
    AddTurnEndTimerLog(std::string("ExecTurnEnd IsTurnTimeDecrement") + (time_.IsShort ? "True" : "False"));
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
