#include "battle/view/operate/battle_button_control.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"

namespace battle {
void BattleButtonControl::SetUp(ShownBattle& battle) {
    _battleMgr = &battle;
    battle.PlayerView().OnRetire.Add([this] {
        IsRetire = true;
        if (auto& menu = _battleMgr->Scene.MenuButtonObject) menu->SetActive(false);
    });
}

// ---- the turn's end
void BattleButtonControl::OnPressTurnEnd() {
    auto& battle = *_battleMgr;
    if (battle.IsDisposed() || !battle.LocalPlayer.IsPlayerActive()) return;
    if (battle.TouchControl->HasTouchProcessor()) {
        battle.Pause();
        battle.Resume();
        return;
    }
    using Prefs = quivel::PlayerPrefsWrapper;
    auto& player = battle.PlayerView();
    if (player.CanPlayerEndTurnImmediately() || !Prefs::GetBool(Prefs::CONFIRM_TURN_END)) return TurnEndConfirm();
    player.ShowTurnEndDialog([self = engine::Ref(this)] {
        if (self) self->TurnEndConfirm();
    });
}
void BattleButtonControl::TurnEndConfirm() {
    auto& battle = *_battleMgr;  // it may be over since the question was asked
    if (battle.IsDisposed() || battle.GetBattle().IsBattleEnd()) return;
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->PlayerTurnEnd(false));
}

// ---- the menu
void BattleButtonControl::OnPressMenuBtn() {
    auto& battle = *_battleMgr;
    if (battle.IsDisposed() || battle.PlayerView().IsMenuOpen || battle.GetBattle().IsBattleEnd() || IsRetire) return;
    quivel::GameMgr::GetIns()->GetSoundMgr().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
    Retire();
}
void BattleButtonControl::Retire() {
    _battleMgr->Pause();  // whatever the finger holds is let go
    _battleMgr->PlayerView().ShowRetireConfirmPanel();
}
void BattleButtonControl::HideAllMenu(bool /*isWithoutSE*/) {
    if (auto* ui = quivel::UiHost::Find()) ui->Dialogs().dialogAllClear();
}
}  // namespace battle
