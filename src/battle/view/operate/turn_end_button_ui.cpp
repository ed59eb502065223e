/*
 * Draws the turn-end button for normal, watched and replayed battles and keeps its press state,
 * frame effect and last-seconds counter in step with the turn. StartTurnEndCountdown wakes the
 * object and goes through ShowBtn, which sets the press state and the title, then the look, and
 * lastly the frame effect, which depends on the first two. SettingTimer shakes the button and
 * passes the seconds on to CountSeconds. The scale of the plate doubles as the flag for counting,
 * so ChangeButtonView leaves the seconds alone while they run. SetUp has to come first, because
 * battle_ is null until then.
 */
#include "battle/view/operate/turn_end_button_ui.h"

#include <cmath>

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/touch/touch_control.h"
#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "framework/util/system_text.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using quivel::EffectType;

// One shared instance, made at the first call and kept until the program ends, so callers can use
// the interface without a null check.
ITurnEndButtonUI& ITurnEndButtonUI::Null() {
    static ITurnEndButtonUI none;
    return none;
}
void TurnEndButtonUI::Fields(engine::Binder& b) {
    b("BtnMain", BtnMain), b("TitleLabel", TitleLabel), b("WhoseTurnLabel", WhoseTurnLabel);
    b("WhoseTurnPlate", WhoseTurnPlate);
    b("TurnEndButtonImg", TurnEndButtonImg), b("TurnEndButtonButton", TurnEndButtonButton);
}
TurnEndButtonUI::ViewType TurnEndButtonUI::ActiveView() const {
    // Replay is tested first, so it wins if both flags are set. The result is also the row number
    // in the table of ChangeButtonView: the order of the enum and of the rows must agree.
    auto const& battle = battle_->GetBattle();
    return battle.IsReplayBattle ? ViewType::Replay : battle.IsWatchBattle ? ViewType::Watch : ViewType::Normal;
}
bool TurnEndButtonUI::IsMyTurn() const { return battle_->GetBattle().BattlePlayer->IsSelfTurn; }

// ---- the plate above the button. In the last seconds it is larger and counts them
static bool IsCounting(const engine::Sprite& plate) { return plate.gameObject().LocalScale().x > 1; }
// With left at 0 the plate gets back its usual size, height and colour, but the text is left to
// ChangeButtonView.
static void ShowSeconds(engine::Sprite& plate, engine::Label& label, int left) {
    static constexpr engine::Color usual{1, 0.914f, 0.69f}, hurry{1, 1, 0.94f};
    static constexpr float large = 1.35f, rise = 14;  // above the ring of light around the button
    auto& object = plate.gameObject();
    bool const isOn = left > 0;
    // Moves only when the state changes, and before the new scale overwrites that state. Otherwise
    // each call would lift the plate by another 14.
    if (isOn != IsCounting(plate))
        object.SetLocalPosition(object.LocalPosition() + engine::Vec3(0, isOn ? rise : -rise, 0));
    object.SetLocalScale(engine::Vec3(isOn ? large : 1));
    if (isOn) object.SetActive(true);  // spectators see the plate only now
    label.color = isOn ? hurry : usual;
    if (isOn) label.text = quivel::SystemText::Current().Get("Battle_SecondsLeft", {left});
}

// ---- looks
void TurnEndButtonUI::ChangeButtonView(bool isMyTurn) {
    if (_isChangeViewLock) return;
    struct Look {
        const char *sprite, *title;
        int fontSize;
        const char* whoseTurn;
    };
    static constexpr Look looks[][2] = {
        // a row for each ViewType: the opponent's turn, the player's turn
        {{"battle_btn_turnend_red", "", 26, "Battle_0469"},
         {"battle_btn_turnend_off", "Battle_0109", 26, "Battle_0468"}},
        {{"battle_btn_turnend_guest", "Battle_Watch_Guest", 23, ""},
         {"battle_btn_turnend_owner", "Battle_Watch_Host", 23, ""}},
        {{"battle_btn_turnend_guest", "", 26, "Battle_0469"}, {"battle_btn_turnend_owner", "", 26, "Battle_0468"}},
    };
    // The bool picks the column. A watched battle in the opponent's turn reads looks[1][0]: the
    // guest sprite with font size 23.
    auto const& look = looks[int(ActiveView())][isMyTurn];
    TurnEndButtonImg->spriteName = look.sprite;
    TurnEndButtonButton->SetNormalSprite(look.sprite);
    auto const textOf = [](const char* id) {
        return *id ? std::string(quivel::SystemText::Current().Get(id)) : std::string();
    };
    TitleLabel->text = textOf(look.title);
    if (!IsCounting(*WhoseTurnPlate)) WhoseTurnLabel->text = textOf(look.whoseTurn);
    WhoseTurnPlate->spriteName = isMyTurn ? "img_your_turn_panel_01" : "img_your_turn_panel_02";
    WhoseTurnPlate->gameObject().SetActive(*look.whoseTurn || IsCounting(*WhoseTurnPlate));
    TitleLabel->fontSize = look.fontSize;
}
void TurnEndButtonUI::ShowBtn(bool canPlayerEndTurnImmediately, std::string_view log) {
    auto const& battle = battle_->GetBattle();
    if (battle.IsNetworkBattle)
        OnTimerLog("ShowBtn canPlayerEndTurnImmediately " +
                   std::string(canPlayerEndTurnImmediately ? "True" : "False") + std::string(log));
    // Leaves the button exactly as it is; the log entry above is written even then.
    if (battle_->LocalPlayer.IsTurnStartEffectNotFinished || battle.IsBattleEnd() || battle.IsPlayerRetire) return;
    // it is shown again after reconnecting
    if (battle_->TouchControl->IsDisconnect || battle_->TouchControl->IsDecided) return;
    if (_isButtonForcedOff)
        DisableButton();
    else
        EnableButton();
    if (IsMyTurn()) BtnMain->SetActive(true);
    // Must come before the frame effect is requested, which is refused while the title is
    // inactive.
    TitleLabel->gameObject().SetActive(IsMyTurn() || ActiveView() == ViewType::Watch);
    ChangeButtonView(IsMyTurn());
    if (canPlayerEndTurnImmediately)
        EnableEndTurnPulsateEffect();
    else
        DisableEndTurnPulsateEffect();
}
void TurnEndButtonUI::StartTurnEndCountdown() {
    auto& game = *quivel::GameMgr::GetIns();
    game.GetSoundMgr().PlaySe(quivel::SeType::SYS_ACTUVATE_TURNEND_BUTTON);
    // Asked before SetActive, after which the object would no longer count as inactive.
    if (battle_->GetBattle().IsNetworkBattle && !gameObject().ActiveSelf()) OnTimerLog("FirstStartTurnEndCountdown");
    gameObject().SetActive(true);
    ShowBtn(false, "StartTurnEndCountdown");
    game.GetEffectMgr().Start(EffectType::CMN_UI_TURN_1, GetBtnPosition());
}
void TurnEndButtonUI::HideBtn() {
    if (ActiveView() == ViewType::Normal) TitleLabel->gameObject().SetActive(false);
    DisableButton();
    DisableEndTurnPulsateEffect();
}

// ---- press
void TurnEndButtonUI::EnableButton() {
    // Can only enable. If a condition fails, the button keeps its state, so a caller that wants it
    // off must use DisableButton.
    if (IsMyTurn() && !_isButtonForcedOff && !_isChangeViewLock) TurnEndButtonButton->SetIsEnabled(true);
}
void TurnEndButtonUI::EnableEndTurnPulsateEffect() {
    if (!TurnEndButtonButton->IsEnabled() || !GetEnableLabel() || !gameObject().ActiveSelf() ||
        ActiveView() == ViewType::Watch)
        return;
    DisableEndTurnPulsateEffect();  // so that only one frame effect is shown
    // The effect follows the button, because the button moves when the window gets wider.
    ShownBattle::Effects().Start(EffectType::CMN_FRAME_BTN_1, GetBtnPosition(), BtnMain.Get());
}
void TurnEndButtonUI::DisableEndTurnPulsateEffect() {
    auto& effects = ShownBattle::Effects();
    // Repeated until Stop returns false, so that several running copies end too.
    while (effects.Stop(EffectType::CMN_FRAME_BTN_1)) {}
}

// ---- movement
void TurnEndButtonUI::SettingTimer(float second, bool isRed) {
    // The resting position is stored at the first call only. Every shake is an offset from it, not
    // from the last shaken position, so the button doesn't drift away.
    if (!std::exchange(_isSettingDefPost, true)) _defPos = BtnMain->LocalPosition();
    // The shaking grows as time runs out: the reach is 15 with 5 seconds left and 19 with 1.
    // Without isRed it is 0, which puts the button back at rest.
    float const reach = isRed ? 20 - second : 0;
    float const x = reach * (engine::RandomUnit() - 0.5f), y = reach * (engine::RandomUnit() - 0.5f);
    BtnMain->SetLocalPosition(_defPos + engine::Vec3(x, y, 0));
    CountSeconds(isRed ? second : 0);
}
void TurnEndButtonUI::CountSeconds(float left) {
    if (left <= 0 && !IsCounting(*WhoseTurnPlate)) return;
    // Rounds up, so 2.3 shows 3 and 0.2 still shows 1. At 0 this ends the counting state first;
    // only then can ChangeButtonView write the whose-turn text again.
    ShowSeconds(*WhoseTurnPlate, *WhoseTurnLabel, int(std::ceil(left)));
    if (left <= 0) ChangeButtonView(IsMyTurn());
}
void TurnEndButtonUI::HideAnimation() {
    // The target is relative to where the button stands now, so a second call would move it
    // further.
    engine::tween::MoveTo(*BtnMain, {.vector = BtnMain->LocalPosition() + engine::Vec3(HIDE_X_VALUE, 0, 0),
                                     .time = 0.5f,
                                     .ease = engine::Ease::InOutExpo,
                                     .isLocal = true});
}
void TurnEndButtonUI::Recovery() {
    BtnMain->SetActive(false);
    BtnMain->SetActive(true);
}
}  // namespace battle
