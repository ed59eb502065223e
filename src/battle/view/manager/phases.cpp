#include "battle/view/manager/phases.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/combat/skippable_wait.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/battle_contents.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/opening/opening_vfx.h"
#include "battle/view/opening/turn_panel.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/result/ways_on.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/touch/touch_control.h"
#include "engine/device/device.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/single_player.h"

namespace battle {
// ---- the phases of each kind of battle
template <class Phase>
static PhaseRef MakePhase(ShownBattle& battle) {
    return std::make_shared<Phase>(battle);
}
static std::shared_ptr<IResultPhase> MakeResultPhase(ShownBattle& battle, bool winnerIsPlayer) {
    return std::make_shared<ResultPhase>(battle, winnerIsPlayer);
}
const PhaseRow SingleBattlePhases{"SingleBattle",    MakePhase<LoadingPhase>, MakePhase<OpeningPhase>,
                                  MakeMulliganPhase, MakePhase<MainPhase>,    MakeResultPhase};
const PhaseRow NetworkBattlePhases{"NetworkBattle",          MakePhase<LoadingPhase>, MakePhase<OpeningPhase>,
                                   MakeNetworkMulliganPhase, MakePhase<MainPhase>,    MakeResultPhase};

namespace {
struct WatchMainPhase final : MainPhase {  // spectators hold no cards, so a pause has nothing to release
    using MainPhase::MainPhase;
    std::string_view Name() const override { return "WatchMainPhase"; }
    void ResetInput() override {}
};
}  // namespace
const PhaseRow WatchBattlePhases{"WatchBattle",          MakePhase<LoadingPhase>,   MakePhase<OpeningPhase>,
                                 MakeWatchMulliganPhase, MakePhase<WatchMainPhase>, MakeResultPhase};

namespace {
class PhaseCreatorOfRow : public IPhaseCreator {
public:
    PhaseCreatorOfRow(ShownBattle& battle, const PhaseRow& row) : battle_(battle), row_(row) {}
    PhaseRef CreateFirstPhase() override { return row_.First(battle_); }
    PhaseRef CreateOpeningPhase() override { return row_.Opening(battle_); }
    PhaseRef CreateMulliganPhase() override { return row_.Mulligan(battle_); }
    PhaseRef CreateMainPhase() override { return row_.Main ? row_.Main(battle_) : nullptr; }
    std::shared_ptr<IResultPhase> CreateResultPhase(bool winnerIsPlayer) override {
        return row_.Result(battle_, winnerIsPlayer);
    }

private:
    ShownBattle& battle_;
    const PhaseRow& row_;
};
void SetActive(const engine::Ref<engine::GameObject>& object, bool isActive) {
    if (object) object->SetActive(isActive);
}
}  // namespace
std::unique_ptr<IPhaseCreator> MakePhaseCreator(ShownBattle& battle, const PhaseRow& row) {
    return std::make_unique<PhaseCreatorOfRow>(battle, row);
}

// ---- loading and opening
Vfx LoadingPhase::Teardown() { return BattleLoadingEndVfx(_battleMgr); }
Vfx OpeningPhase::Setup() { return DefaultOpeningVfx(_battleMgr); }
VfxWith<PhaseRef> OpeningPhase::Update(float) { return {{}, _battleMgr.PhaseCreator->CreateMulliganPhase()}; }

// ---- playing
Vfx MainPhase::Setup() {
    auto& battle = _battleManager;
    Parallel panels;
    for (bool isPlayer : {true, false}) {
        auto& side = battle.SideView(isPlayer);
        panels.Add(battle.VfxCreator(side.Side()).CreateDeckChange(side.Side()));
        panels.Add(side.StartBattleMainView());
    }
    panels.Add(InstantVfx::Create([&battle, hasMenu = HasMenu()] {
        if (battle.GetBattle().IsBattleEnd()) return;
        if (battle.BattleUIContainer)
            SetActive(battle.BattleUIContainer->Battery, engine::Device::Get().GetBattery().isThere);
        if (!hasMenu) return;
        SetActive(battle.Scene.MenuButtonObject, true);
        if (battle.Scene.BattleLog) battle.Scene.BattleLog->NeedComponent<BattleLogWindow>().SetActiveShowButton(true);
    }));
    Sequence all(std::move(panels));
    all.Add(InstantVfx::Create([self = shared_from_this(), &battle] {
        // the battle may have ended before this effect is played
        self->_enableTouch = battle.GetCurrentPhase() == self.get();
        if (self->_enableTouch && battle.BattleUIContainer) battle.BattleUIContainer->AddAndroidBackKeyEvent();
    }));
    return all;
}
VfxWith<PhaseRef> MainPhase::Update(float dt) {
    return {_enableTouch ? _battleManager.TouchControl->Update(dt) : Vfx(), nullptr};
}
Vfx MainPhase::Teardown() {
    auto& battle = _battleManager;
    auto& player = battle.PlayerView();
    battle.LockCards();
    SetActive(battle.Scene.MenuButtonObject, false);
    if (battle.Scene.BattleLog) {
        auto& log = battle.Scene.BattleLog->NeedComponent<BattleLogWindow>();
        log.HideLog();
        log.SetActiveShowButton(false);
    }
    player.HideTurnEndButton();
    _enableTouch = false;
    Vfx touch = battle.TouchControl->ForceEndTouchProcessor();  // releases what the player holds, without playing it
    battle.OperateMgr->AllClearBattleView();
    if (battle.BattleUIContainer) SetActive(battle.BattleUIContainer->Battery, false);
    for (bool isPlayer : {true, false}) {
        battle.SideView(isPlayer).StatusPanelControl().HideStatusPanelAlways();
        if (auto* counts = battle.SideView(isPlayer).ClassInformationUIController()) counts->HideInfomation();
    }
    battle.FinishBattle();
    Parallel all = std::move(touch);
    all.Add(battle.SideView(false).HideThinkingVfx());
    all.Add(InstantVfx::Create([] {
        if (auto* ui = quivel::UIManager::GetInstance(); ui && !ui->IsNoAvailMemory()) ui->CloseLatestDialog();
    }));
    return all;
}
void MainPhase::Pause() {
    auto& battle = _battleManager;
    auto& player = battle.PlayerView();
    player.DragArrowStop();
    player.ReleaseLockOnTarget();
    if (auto* held = battle.TouchControl->_hitCard.Get())
        if (auto* view = battle.FindCardView(*held); view && held->IsOnMove) player.CancelCardDrag(*view);
    ResetInput();
}
void MainPhase::ResetInput() {
    auto& battle = _battleManager;
    auto& player = battle.PlayerView();
    battle.TouchControl->Exit();
    battle.VfxMgr->RegisterSequentialVfx(battle.TouchControl->ForceEndTouchProcessor());
    if (battle.GetBattle().BattlePlayer->IsSelfTurn && !player.IsEvolutionVfx)
        player.TurnEndButtonUI().ShowBtn(player.CanPlayerEndTurnImmediately());
}

// ---- the result
Vfx ResultPhase::Setup() {
    _battleMgr.TurnPanelControl->Hide();
    if (_battleMgr.GetBattle().IsReplayBattle) _battleMgr.FinishBattle();  // a replay may end during the mulligan
    Sequence all = SettleBossRush();
    all.Add(WaitOrTouch(1));
    all.Add(InstantVfx::Create([self = shared_from_this()] { self->EndSetup(); }));
    Parallel hands;
    for (bool isPlayer : {true, false}) hands.Add(_battleMgr.SideView(isPlayer).HandView().HandFocus());
    all.Add(std::move(hands));
    return all;
}
// In a boss rush the leader keeps the remaining life for the next battle. The maximum returns to what the leader began with.
Vfx ResultPhase::SettleBossRush() {
    auto const& setup = _battleMgr.SetUp();
    if (setup.Kind != BattleType::BossRushQuest) return {};
    auto& battle = _battleMgr.GetBattle();
    auto& leader = static_cast<ClassBattleCardBase&>(battle.BattlePlayer->Class());
    Sequence all =
        GiveCombatValueModifier(leader, nullptr, &battle.Make<MaxLifeSetModifier>(leader.BossRushStartLife), nullptr);
    int const recovery = setup.BossRush ? setup.BossRush->RecoveryPointWhenFinish : 0;
    if (!_winnerIsPlayer || recovery <= 0) return all;
    auto healed = leader.ApplyHealing(HealParam::Of(recovery, leader, leader), nullptr);
    all.Add(healed.PrehealVfxVfx);
    all.Add(MakeVfx<LoadAndPlayEffectVfx>("btl_magic_cure_2", "se_btl_magic_cure_2",
                                          _battleMgr.CardView(leader).CardWrapObject(), 0.0f));
    all.Add(healed.HealVfx);
    all.Add(healed.PosthealVfxVfx);
    return all;
}
void ResultPhase::EndSetup() {
    auto& battle = _battleMgr;
    auto& player = battle.PlayerView();
    SetActive(battle.Scene.MenuButtonObject, false);
    if (battle.BattleUIContainer) battle.BattleUIContainer->RemoveAndroidBackKeyEvent();
    player.AllClear(false, true, true);
    if (battle._backGround) battle._backGround->Dim(true);
    battle.isStorySuccessful = _winnerIsPlayer;
    battle.PlayerView().HideDetailPanel();
    player.HideTurnEndButton();
    StartUI();
    for (bool isPlayer : {true, false}) battle.SideView(isPlayer).StatusPanelControl().HideUI();
    player.TurnEndButtonUI().HideAnimation();
    ShownBattle::Sound().StopBGM({}, 1);
    OnSetupEnd();
}
// Without a result screen, go straight home.
void ResultPhase::StartUI() {
    if (auto* result = _battleMgr.Scene.BattleResult.Get())
        result->NeedComponent<BattleResultUIController>().StartUI(_winnerIsPlayer);
    else
        EndBattle(quivel::ViewScene::MyPage);
}
}  // namespace battle
