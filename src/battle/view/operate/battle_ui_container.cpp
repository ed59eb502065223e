#include "battle/view/operate/battle_ui_container.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/sides/battle_player_view.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"

namespace battle {
void BattleUIContainer::Fields(engine::Binder& b) {
    b("BattleMenuBtn", BattleMenuBtn);
    b("TurnEndBtn", TurnEndBtn);
    b.Optional("Battery", Battery);
}
void BattleUIContainer::SetUp(ShownBattle& battle) {
    battle_ = &battle;
    BattleMenuBtn->onClick.Add([this] { OnPressRetire(); });
    TurnEndBtn->gameObject().GetComponentInChildren<engine::Button>(true)->onClick.Add([this] { OnPressTurnEnd(); });
}
void BattleUIContainer::EnableMenu() {
    if (!PlayerCardPlaying) BattleMenuBtn->SetIsEnabled(true);
}
void BattleUIContainer::DisableMenu() { BattleMenuBtn->SetIsEnabled(false); }
bool BattleUIContainer::IsEnableMenu() const { return BattleMenuBtn->IsEnabled(); }
void BattleUIContainer::AddAndroidBackKeyEvent() {
    auto& input = quivel::GameMgr::GetIns()->GetInputMgr();
    auto follow = input.AndroidBackKeyBeforeAction.Follow([this] {
        auto* ui = quivel::UiHost::Find();
        if (ui && ui->Dialogs().isOpenDialog()) return false;
        OnPressRetire();
        return true;
    });
    backKey_ = std::make_shared<decltype(follow)>(std::move(follow));
}
void BattleUIContainer::RemoveAndroidBackKeyEvent() { backKey_.reset(); }
void BattleUIContainer::OnPressTurnEnd() {
    if (battle_->IsDisposed()) return;
    if (OnSubmit) return std::function(OnSubmit)();
    if (battle_->PlayerView().IsTouchable()) battle_->PlayerView().ShowPlayerTurnEnd(false);
}
void BattleUIContainer::OnPressRetire() {
    if (battle_->IsDisposed() || battle_->PlayerView().IsMenuOpen) return;
    battle_->Pause();  // whatever the finger holds is let go
    battle_->PlayerView().ShowRetireConfirmPanel();
}
}  // namespace battle
