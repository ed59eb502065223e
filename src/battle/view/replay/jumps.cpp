// The part of NewReplayBattleMgr that jumps to a turn of the recording player, with the bar and the list of turns.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/hit_effects.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/opening/turn_panel.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/replay/replay_battle.h"
#include "battle/view/replay/turn_list.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/s_battle_load.h"
#include "battle/view/watch/replay_controls.h"
#include "engine/core/templates.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/sound/sound_mgr.h"

namespace battle {
static std::string TurnText(int turn) { return quivel::SystemText::Current().Get("Battle_0519", {turn}); }

// ---- buttons
int NewReplayBattleMgr::TurnCount() const {
    return int(std::min(replay_->TurnStarts.size(), replay_->TurnStartIndexList.size()));
}
int NewReplayBattleMgr::ShownTurn() const { return SideOf(true).Turn + IsRightAfterMoveTurn; }

void NewReplayBattleMgr::MakeTurnControls() {
    _moveTurnDialog =
        AddAboveTable(*this, "Prefab/UI/Replay/ReplayMoveTurnDialog").NeedComponent<ReplayMoveTurnWindow>();
    _moveTurnDialog->SetUp([this] { SetActiveMoveTurnDialog(false); });
    // activated first, so that Awake adds the rows' sounds before their actions
    _moveTurnDialog->gameObject().SetActive(true);
    auto& list = *_moveTurnDialog->InnerPanel;
    for (int turn = 1; turn <= TurnCount(); ++turn) {
        auto& object = engine::MakeTemplate("Prefab/UI/Replay/ReplayMoveTurnItem", &list.LogGrid->gameObject());
        object.SetLayer(list.gameObject().layer, true);
        object.SetActive(true);
        auto& item = object.NeedComponent<ReplayMoveTurnItem>();
        item.Label->text = TurnText(turn);
        item.Button->onClick.Add([this, turn] {
            SetActiveMoveTurnDialog(false);
            AskForTurn(turn);
        });
    }
    list.LogGrid->Reposition();
    SetActiveMoveTurnDialog(false);

    _moveTurnButton =
        AddAboveTable(*this, "Prefab/UI/Replay/ReplayMoveTurnButton").NeedComponent<ReplayMoveTurnButton>();
    auto& bar = *_moveTurnButton;
    bar.gameObject().SetActive(true);  // activated first, so that Awake adds the buttons' sounds before their actions
    bar.MenuButton->onClick.Add([this] {
        PauseReplay();
        SetActiveMoveTurnDialog(true);
    });
    bar.BackButton->onClick.Add([this] { AskForTurn(ShownTurn() - 1); });
    bar.ForwardButton->onClick.Add([this] { AskForTurn(ShownTurn() + 1); });
    auto const decide = [](engine::Button& button, std::function<void()> act) {
        button.onClick.Set([act = std::move(act)] {
            Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
            act();
        });
    };
    decide(*bar.StopReplayButton, [this] { controls_->SetStop(!isStopReplay); });
    decide(*bar.ForwardReplayButton, [this] { controls_->Forward(); });
    controls_->OnChange.Add([this] {
        if (_moveTurnButton)
            ReplayControls::ShowState(*_moveTurnButton->StopReplayButton, *_moveTurnButton->ForwardReplayButton,
                                      isStopReplay);
    });
    controls_->SetStop(isStopReplay);
    UpdateMoveTurnButton(0);
    bar.Label->text = TurnText(1);
    SetActiveMoveTurnButton(false);

    _replaySkipAnimation =
        AddAboveTable(*this, "Prefab/UI/Replay/ReplaySkipAnimation").NeedComponent<ReplaySkipAnimation>();
    _replaySkipAnimation->gameObject().SetActive(true);
    _replaySkipAnimation->SetUp();
}
void NewReplayBattleMgr::UpdateMoveTurnButton(int turn) {
    if (!_moveTurnButton) return;
    _moveTurnButton->BackButton->SetIsEnabled(turn > 1);
    _moveTurnButton->ForwardButton->SetIsEnabled(turn < TurnCount());
    if (turn > 0) _moveTurnButton->Label->text = TurnText(turn);
}
void NewReplayBattleMgr::SetMoveTurnButtons(bool isOn) {
    if (!_moveTurnButton) return;
    for (auto* button : {&_moveTurnButton->MenuButton, &_moveTurnButton->BackButton, &_moveTurnButton->ForwardButton})
        (*button)->SetIsEnabled(isOn);
}
void NewReplayBattleMgr::DisablePace() {
    DisableMoveTurnButton();
    if (!_moveTurnButton) return;
    _moveTurnButton->StopReplayButton->SetIsEnabled(false);
    _moveTurnButton->ForwardReplayButton->SetIsEnabled(false);
}
void NewReplayBattleMgr::SetActiveMoveTurnButton(bool isActive) {
    if (_moveTurnButton) _moveTurnButton->gameObject().SetActive(isActive);
}
void NewReplayBattleMgr::SetActiveMoveTurnDialog(bool isActive) {
    if (!_moveTurnDialog) return;
    _moveTurnDialog->SetActive(isActive);
    if (isActive) _moveTurnDialog->AdjustScrollPosition(ShownTurn(), TurnCount());
}
bool NewReplayBattleMgr::AskToLeave() {
    if (!_moveTurnDialog || !_moveTurnDialog->gameObject().ActiveSelf()) return false;
    Sound().PlaySe(quivel::SeType::SYS_BTN_CANCEL);
    SetActiveMoveTurnDialog(false);
    return true;
}

// ---- the jump
// MoveTurn waits for the queued effects, StartMoveTurn covers the table, and LayOutTurn restores the turn and removes the
// cover. Until AllowJumps, the buttons that could disturb this are disabled.
static void AllowPanels(ShownBattle& battle, bool isOn) {
    if (battle.Scene.BattleLog) battle.Scene.BattleLog->NeedComponent<BattleLogWindow>().SetShowButtonEnabled(isOn);
    if (auto* buttons = battle.BattleUIContainer.Get()) isOn ? buttons->ForceEnableMenu() : buttons->DisableMenu(true);
}
void NewReplayBattleMgr::AskForTurn(int turn) {
    if (turn < 1 || turn > TurnCount() || IsMoveTurnScheduled) return;
    DisableMoveTurnButton();
    AllowPanels(*this, false);
    MoveTurn(turn);
}
void NewReplayBattleMgr::MoveTurn(int turn) {
    PauseReplay();
    controls_->ResetSkipStatus();
    IsMoveTurnScheduled = true;
    RegisterSequentialVfx(InstantVfx::Create([this, turn] { StartMoveTurn(turn); }));
}
void NewReplayBattleMgr::RestoreSound() {
    using Prefs = quivel::PlayerPrefsWrapper;
    Sound().VoiceMute(Prefs::GetBool(Prefs::SOUND_MUTE));
    Sound().SetRejectNewSound(false);
}
void NewReplayBattleMgr::AllowJumps(int turn) {
    EnableMoveTurnButton();
    UpdateMoveTurnButton(turn);
    AllowPanels(*this, true);
}
void NewReplayBattleMgr::StartMoveTurn(int turn) {
    IsMoveTurnScheduled = false;
    auto const& battle = GetBattle();
    if (turn < 1 || turn > TurnCount() || battle.BattlePlayer->Class().IsDead() ||
        battle.BattleEnemy->Class().IsDead()) {
        Trace("can't jump to turn " + std::to_string(turn) + ": it doesn't exist, or the battle is over");
        controls_->SetStop(false);
        return AllowJumps(turn);
    }
    Sequence all = InstantVfx::Create([cover = _replaySkipAnimation] { cover->Run(); });
    all.Add(WaitVfx::Create(ReplaySkipAnimation::FADE_TIME));
    all.Add(InstantVfx::Create([this] {
        for (bool isPlayer : {true, false})
            for (auto* view : SideView(isPlayer).InPlayView().Cards()) view->StopVoice();
        Sound().VoiceMute(true);
        Sound().SetRejectNewSound(true);
        HitEffects::HideNumbers();
    }));
    all.Add(InstantVfx::Create([this, turn] {
        Choice.GiveUp();  // the effects that close it must come first
        LayOutTurn(turn);
    }));
    RegisterSequentialVfx(std::move(all));
}
void NewReplayBattleMgr::LayOutTurn(int turn) {
    auto const& start = replay_->TurnStarts[std::size_t(turn - 1)];
    Sequence all = SideView(false).HideThinkingVfx();
    try {
        all.Add(GenerateBothField(start));
    } catch (const std::exception& fault) {  // the cover must be removed in any case
        Trace("turn " + std::to_string(turn) + " is only partly restored: " + fault.what());
    }
    all.Add(InstantVfx::Create([this, turn] { AllowJumps(turn); }));
    all.Add(InstantVfx::Create([cover = _replaySkipAnimation] { cover->End(); }));
    all.Add(WaitVfx::Create(ReplaySkipAnimation::FADE_TIME));
    all.Add(InstantVfx::Create([this, cover = _replaySkipAnimation] {
        cover->Hide();
        RestoreSound();
    }));
    RegisterSequentialVfx(std::move(all));
    TakeTurnNumbers(turn, start);
}
// Sets the numbers as they are just before the turn, because the next group of records begins it. The side that goes
// first waits one turn longer until it can evolve.
void NewReplayBattleMgr::TakeTurnNumbers(int turn, const TurnStartInfo& start) {
    auto const& battle = GetBattle();
    auto &player = *battle.BattlePlayer, &enemy = *battle.BattleEnemy;
    player.Turn = turn - 1;
    enemy.Turn = start.EnemyTurnNum;
    player.IsSelfTurn = false;
    enemy.IsSelfTurn = true;
    isForwardReplay = false;
    IsRightAfterMoveTurn = true;
    isOwnTurnShown_.reset();
    player.EvolveWaitTurnCount = std::max((battle.IsFirst ? 5 : 4) - player.Turn, 0);
    enemy.EvolveWaitTurnCount = std::max((battle.IsFirst ? 4 : 5) - enemy.Turn, 0);
    TurnPanelControl->Initialize(player.EvolveWaitTurnCount > 0, enemy.EvolveWaitTurnCount > 0);
    nextRecord_ = 0;
    next_ = std::clamp(replay_->TurnStartIndexList[std::size_t(turn - 1)], 0, int(replay_->Groups.size()));
}
}  // namespace battle
