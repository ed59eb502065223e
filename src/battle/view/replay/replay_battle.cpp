#include "battle/view/replay/replay_battle.h"

#include <charconv>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/replay/turn_list.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "battle/view/watch/replay_controls.h"
#include "engine/core/log.h"
#include "framework/assets/asset_paths.h"

namespace battle {
NewReplayBattleMgr::NewReplayBattleMgr(BattleContents contents)
    : ShownBattle(std::move(contents)), replay_(SetUp().Replay) {
    if (!replay_) throw std::runtime_error("the setup has no replay");
}
NewReplayBattleMgr::~NewReplayBattleMgr() = default;
void NewReplayBattleMgr::Init() {
    ShownBattle::Init();
    TouchControl = MakeWatchTouchControl(*this);
    auto& asks = events.card;  // the rules don't decide who may act, the records do
    for (auto* ask : {&asks.OnCheckCanPlay, &asks.OnCheckCanAttack, &asks.OnCheckCanEvolve})
        ask->On([](auto&) { return false; });
}
void NewReplayBattleMgr::MakeSides() {  // call it when the table exists, if there will be one
    auto const& battle = GetBattle();
    player_ = std::make_unique<ReplayBattleSide>(*battle.BattlePlayer, *this, BattleView(*battle.BattlePlayer));
    enemy_ = std::make_unique<ReplayBattleSide>(*battle.BattleEnemy, *this, BattleView(*battle.BattleEnemy));
}

// ---- start and end
void NewReplayBattleMgr::StartOpening(int FirstAttack) {
    ShownBattle::StartOpening(FirstAttack);
    controls_ = std::make_unique<ReplayControls>(*this, *this);
    controls_->SetActiveReplayButton(true);
    MakeTurnControls();
    std::vector<std::string> files;
    for (auto const& effect : replay_->PreLoadResources) {
        files.push_back(GetAssetTypePath(effect, quivel::AssetLoadPathType::Effect2D, false));
        files.push_back("s/se_" + effect + ".acb");
    }
    if (!files.empty()) PlayNow(MakeVfx<WaitLoadResourceVfx>(std::move(files)));
    isOpen_ = true;
}
// After the mulligan, the bar with the turns replaces the pause button.
Vfx NewReplayBattleMgr::StartBattle() {
    constexpr float WAIT_MULLIGAN_END = 1.5f, HIDE_REPLAY_BUTTON_DURATION = 0.3f;
    GetBattle().IsMulliganEnd = true;
    Sequence bar = WaitVfx::Create(WAIT_MULLIGAN_END);
    bar.Add(InstantVfx::Create([this] { controls_->HideStopAndForward(); }));
    bar.Add(WaitVfx::Create(HIDE_REPLAY_BUTTON_DURATION));
    bar.Add(InstantVfx::Create([this] { SetActiveMoveTurnButton(true); }));
    Parallel all = ChangePhase(PhaseCreator->CreateMainPhase());
    all.Add(std::move(bar));
    return all;
}
void NewReplayBattleMgr::FinishBattle() {
    if (!controls_) return;
    controls_->SetStop(false);  // from now on the player can't ask for the next step, so the rest must play by itself
    controls_->ResetSkipStatus();
    controls_->SetActiveReplayButton(false);
    SetActiveMoveTurnDialog(false);
    SetActiveMoveTurnButton(false);
}
void NewReplayBattleMgr::PlayRetire() { LeaveWatchedBattle(*this); }
void NewReplayBattleMgr::DisposeBattleGameObj() {
    if (controls_) RestoreSound();  // the player may leave during a jump, when sounds are off
    controls_ = nullptr;
    ShownBattle::DisposeBattleGameObj();
}

// ---- playing records
void NewReplayBattleMgr::Update(float dt) {
    ShownBattle::Update(dt);
    if (IsDisposed() || !isOpen_ || IsMoveTurnScheduled || !VfxMgr->IsEnd() ||
        dynamic_cast<IResultPhase*>(GetCurrentPhase()))
        return;
    ShowWhoseTurn();
    if (nextRecord_ || !isStopReplay || std::exchange(isForwardReplay, false)) PlayNextGroup();
}
void NewReplayBattleMgr::PlayNextGroup() {
    if (IsAtEnd()) {  // the last records are missing, so use the known result
        Trace("the records end before the battle does");
        return InitiateGameEndSequence(GetBattle(), replay_->IsWin.value_or(false));
    }
    auto const& group = replay_->Groups[std::size_t(next_)];
    if (!nextRecord_) GetBattle().BeginMove();
    while (nextRecord_ < group.size()) {
        using enum ReplayOperationType;
        auto const& record = group[nextRecord_++];
        StartReplayOperate(record);
        bool const endsChoice = record.Operation == CompSelect || record.Operation == CompChoice;
        if (endsChoice && nextRecord_ < group.size()) return;  // the choice is shown before its result
    }
    nextRecord_ = 0;
    ++next_;
}
void NewReplayBattleMgr::PauseReplay() {
    if (controls_) controls_->SetStop(true);
}
// The button at the edge of the table shows whose turn it is.
void NewReplayBattleMgr::ShowWhoseTurn() {
    bool const isOwn = GetBattle().BattlePlayer->IsSelfTurn;
    if (!GetBattle().IsMulliganEnd || std::exchange(isOwnTurnShown_, isOwn) == isOwn) return;
    PlayerView().ShowTurnEndButton(isOwn);
}

// ---- finding sides and cards
BattlePlayerBase& NewReplayBattleMgr::SideOf(bool isSelf) const { return GetBattle().GetBattlePlayer(isSelf); }
ReplayBattleSide& NewReplayBattleMgr::ReplaySide(bool isSelf) const { return isSelf ? *player_ : *enemy_; }
BattleCardBase* NewReplayBattleMgr::GetOwnerCard(std::string_view name) const {
    int index = -1;
    if (name.size() < 2 || std::from_chars(name.data() + 1, name.data() + name.size(), index).ec != std::errc{})
        return nullptr;
    return SideOf(name[0] == 'p').Find(index);
}
std::vector<BattleCardBase*> NewReplayBattleMgr::GetCardListFromCardNameList(const Names& names) const {
    std::vector<Card*> cards;
    for (auto const& name : names) cards.push_back(GetOwnerCard(name));
    return cards;
}
void NewReplayBattleMgr::RegisterSequentialVfx(Vfx vfx) { VfxMgr->RegisterSequentialVfx(std::move(vfx)); }
}  // namespace battle
