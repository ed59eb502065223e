/*
 * Handles the button that ends the turn, the battle menu with its dialogs, and settings changed
 * during a battle. SetUp must come first, because the other methods use the battle it stores. The
 * menu leads to a dialog through OpenFromMenu, and closing that dialog brings the menu back unless
 * the battle is over. open_ and dialog_ record which dialog is in use, while IsMenuOpen and
 * _canNotTouchCardVfx hold the state of the open menu until OnMenuClosed resets them.
 */
#include "battle/view/operate/battle_button_control.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/battle_menu_mgr.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/result/result_parts.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "game/settings/running_battle.h"
#include "game/settings/setting_base.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
void BattleButtonControl::SetUp(ShownBattle& battle) {
    _battleMgr = &battle;
    FollowSettings();
    battle.OnBattleSettingInfoClear.Add([self = engine::Ref(this)] {  // this object may outlive the battle
        if (self) self->_canNotTouchCardVfx.reset();
    });
    battle.PlayerView().OnRetire.Add([this] {
        // Stays set, so neither a press of the button nor the closing of a dialog opens the menu
        // again.
        IsRetire = true;
        if (auto& menu = _battleMgr->Scene.MenuButtonObject) menu->SetActive(false);
    });
}

// ---- end of the turn
void BattleButtonControl::OnPressTurnEnd() {
    auto& battle = *_battleMgr;
    if (battle.IsDisposed() || !battle.LocalPlayer.IsPlayerActive()) return;
    // While a touch is being processed, the press only cancels it by pausing and resuming. The
    // turn goes on, and the player has to press again to end it.
    if (battle.TouchControl->HasTouchProcessor()) {
        battle.Pause();
        battle.Resume();
        return;
    }
    using Prefs = quivel::PlayerPrefsWrapper;
    auto& player = battle.PlayerView();
    // Asks only if the player could still act and the setting for the question is on. Otherwise
    // the turn ends without a dialog.
    if (player.CanPlayerEndTurnImmediately() || !Prefs::GetBool(Prefs::CONFIRM_TURN_END)) return TurnEndConfirm();
    player.ShowTurnEndDialog([self = engine::Ref(this)] {
        if (self) self->TurnEndConfirm();
    });
}
void BattleButtonControl::TurnEndConfirm() {
    auto& battle = *_battleMgr;  // the battle may have ended since the question was asked
    if (battle.IsDisposed() || battle.GetBattle().IsBattleEnd() || battle.TouchControl->IsDecided) return;
    // The turn end is carried out at once, but its effects are queued behind those already
    // registered.
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->PlayerTurnEnd(false));
}

// ---- the menu
void BattleButtonControl::OnPressMenuBtn() {
    auto& battle = *_battleMgr;
    if (battle.IsDisposed() || battle.PlayerView().IsMenuOpen || battle.GetBattle().IsBattleEnd() || IsRetire) return;
    ShownBattle::Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
    battle.Pause();  // releases what the player holds
    ShowBattleMenu();
}
// Also used to return from a dialog, so the sound and the pause are left to OnPressMenuBtn.
void BattleButtonControl::ShowBattleMenu() {
    auto& battle = *_battleMgr;
    auto& player = battle.PlayerView();
    static const std::string path = "Prefab/Menu/BattleMenuBG";
    auto& prefabs = quivel::GameMgr::GetIns()->GetPrefabMgr();
    prefabs.Load(path);
    auto* const made = prefabs.CloneObjectToParent(path, gameObject());
    // Without a menu there would be no button to close it, so the state is reset as if it had been
    // closed.
    if (!made) return OnMenuClosed();
    // Can still exist when the menu returns after a dialog. It is then kept and not built a second
    // time.
    if (!_canNotTouchCardVfx) _canNotTouchCardVfx.emplace(battle);
    // Set before the hand is updated, so that the calls below already find the new state.
    player.IsMenuOpen = true;
    player.RearrangeHand(0.3f);
    player.UpdateHandCardsPlayability(false);
    made->SetLayer(gameObject().layer, true);
    if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(*made, true);
    _battleMenu = made->NeedComponent<BattleMenuMgr>();
    BattleMenuMgr::Actions actions{
        .retire = [this] { Retire(); }, .setting = [this] { Setting(); }, .back = [this] { OnMenuClosed(); }};
    // The entry for missions needs a quest that isn't a puzzle and a registered function that can
    // show them. Otherwise the action stays empty.
    bool const isQuest = battle.SetUp().Kind == BattleType::Quest && !battle.GetBattle().IsPuzzleQuest;
    if (isQuest && ResultActions::Get().questMissions) actions.questMission = [this] { ShowQuestMissionDialog(); };
    _battleMenu->DisplayBattleMenu(battle, std::move(actions));
    if (!_isBattleMenuOptionsButtonPressable) _battleMenu->SetSettingButtonDisable();
}
// Undoes what ShowBattleMenu did to the hand and the touch control. The block is removed even if
// the battle is already disposed of, but the player's view is then left alone.
void BattleButtonControl::OnMenuClosed() {
    _canNotTouchCardVfx.reset();
    if (_battleMgr->IsDisposed()) return;
    auto& player = _battleMgr->PlayerView();
    player.IsMenuOpen = false;
    player.RearrangeHand(0.3f);
    player.UpdateHandCardsPlayability(false);
    // The button returns only in the player's own turn and not during a selection.
    if (player.Side().IsSelfTurn && !player.IsSelecting)
        player.TurnEndButtonUI().ShowBtn(player.CanPlayerEndTurnImmediately());
}
// Closes just the menu. An open dialog and its record in open_ are left to HideAllMenu.
void BattleButtonControl::HideBattleMenu(bool isWithoutSE) {
    if (_battleMenu) _battleMenu->Close(isWithoutSE);
    _battleMenu = nullptr;
}

// ---- dialogs of the menu
void BattleButtonControl::OpenFromMenu(Opened what, quivel::DialogBase* dialog) {
    // Runs when the dialog closes, or at once if none was created. The record is cleared before
    // the checks, so it is right even when the menu stays closed.
    auto const reopen = [self = engine::Ref(this)] {
        if (!self) return;
        self->open_ = Opened::Nothing;
        self->dialog_ = nullptr;
        auto const& battle = *self->_battleMgr;
        if (battle.IsDisposed() || battle.GetBattle().IsBattleEnd() || self->IsRetire) return;
        // after a draw, IsBattleEnd is false
        bool const isResultShown = dynamic_cast<IResultPhase*>(battle.GetCurrentPhase());
        if (!isResultShown) self->ShowBattleMenu();
    };
    if (!dialog) return reopen();
    open_ = what;
    dialog_ = *dialog;
    dialog->OnClose.Add(reopen);
}
void BattleButtonControl::Retire() {
    // The check comes before the panel is created, so a second press can't make another dialog.
    if (open_ == Opened::Nothing) OpenFromMenu(Opened::Retire, _battleMgr->PlayerView().ShowRetireConfirmPanel());
}
void BattleButtonControl::Setting() {
    using quivel::Dialog::Setting::SettingBase;
    if (open_ == Opened::Nothing) OpenFromMenu(Opened::Setting, SettingBase::CreateDialog(SettingBase::Type::NORMAL));
}
void BattleButtonControl::ShowQuestMissionDialog() {
    // the dialog opens when the server has answered
    if (std::exchange(open_, Opened::QuestMission) != Opened::Nothing) return;
    // The answer may come after this object is gone, hence the Ref. If it brings a null dialog,
    // OpenFromMenu clears the record and shows the menu again.
    ResultActions::Get().questMissions([self = engine::Ref(this)](quivel::DialogBase* dialog) {
        if (self) self->OpenFromMenu(Opened::QuestMission, dialog);
    });
}
void BattleButtonControl::HideAllMenu(bool isWithoutSE) {
    HideBattleMenu(isWithoutSE);
    if (!dialog_) return;
    dialog_->OnClose.Clear();  // so that the menu doesn't open again
    dialog_->CloseWithoutSelect();
    dialog_ = nullptr;
    // With the handlers of OnClose removed, nobody else resets the record or the state of the
    // menu, so both are done here.
    open_ = Opened::Nothing;
    OnMenuClosed();
}

// ---- changed settings
// They apply to the running battle at once.
static void EachSide(void (*change)(ShownBattle&, BattlePlayerViewBase&)) {
    // Looks up the battle at the moment of the change, because settings can also be changed when
    // none is running. Sides that aren't ready are skipped.
    auto* const battle = ShownBattle::GetIns();
    if (!battle || battle->IsDisposed()) return;
    for (bool isPlayer : {true, false}) {
        auto& side = battle->SideView(isPlayer);
        if (!side.IsReady()) continue;
        change(*battle, side);
        // the hand may need a different layout
        if (side.HandControl().IsHandStateFocus()) battle->PlayNow(side.HandView().HandFocus());
    }
}
// Updates the cards first, then the shape of the hand, and last the costs shown on it. The fixed
// layout needs a flat hand; other layouts use the fan.
static void ApplyFixedUseCostInfo(ShownBattle& battle, BattlePlayerViewBase& side) {
    auto const layout = HandParameter::GetCurrentIconLayout();
    for (auto* view : side.HandView().Cards()) {
        view->UpdateCostViewStrategy(false);
        // Views without hand parameters have no icons to place.
        if (view->HandParam()) view->InitHandParameterIconPos(layout);
    }
    bool const isFlat = layout == HandParameter::IconLayout::FixedUse;
    side.HandView().ChangeArrangeType(isFlat ? HandControl::ArrangeType::Flat : HandControl::ArrangeType::Fan);
    battle.PlayNow(battle.VfxCreator(side.Side()).CreateUpdateHandCardsCost(side.Side()));
}
// Registers functions that don't capture this object. They find the current battle when they are
// called, so they remain usable after this object is gone.
void BattleButtonControl::FollowSettings() {
    using Settings = quivel::RunningBattleSettings;
    Settings::SetLeaderAnimation = [](bool isEnabled) {
        auto* const battle = ShownBattle::GetIns();
        if (!battle || battle->IsDisposed()) return;
        // Queued behind the running effects, so the animation isn't switched in the middle of
        // them. A leader without a character is skipped.
        battle->VfxMgr->RegisterSequentialVfx(InstantVfx::Create([battle, isEnabled] {
            for (bool isPlayer : {true, false})
                if (auto* leader = battle->CardView(battle->SideView(isPlayer).Side().Class()).ClassCharacter())
                    leader->SetAnimationEnable(isEnabled);
        }));
    };
    Settings::ApplyFixedUseCostInfo = [] { EachSide(ApplyFixedUseCostInfo); };
    Settings::UpdateStatusPanels = [] {
        EachSide([](ShownBattle& battle, BattlePlayerViewBase& side) {
            if (battle.GetBattle().IsMulliganEnd)  // otherwise they appear with the first turn
                side.StatusPanelControl().ShowStatusPanelOnBattle();
            // Not tied to the mulligan: these counts are updated whenever the side has such a
            // controller.
            if (auto* counts = side.ClassInformationUIController()) counts->UpdateStatusPanelOnBattle();
        });
    };
}
}  // namespace battle
