// Runs a battle on the screen: frames, phases, opening, turns, end.
#include "battle/show/battle_manager_base.h"

#include "battle/flow/battle_flow.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/system_text.h"

namespace battle {
using quivel::LocalLog;
// A plain pointer that owns nothing. The constructor sets it and the destructor clears it only if
// it still names that battle, so when a new battle is created before the old one is destroyed, the
// new one stays registered.
static BattleManagerBase* running = nullptr;

// state_ receives *this as its context before the constructor body runs, so while it is being
// built GetIns() doesn't return this battle yet and overrides of derived classes aren't active.
BattleManagerBase::BattleManagerBase(int seed, const ICardSource& cards, std::unique_ptr<battle::VfxMgr> vfxMgr)
    : VfxMgr(std::move(vfxMgr)), state_(seed, cards, *this) {
    running = this;
}
BattleManagerBase::~BattleManagerBase() {
    VfxMgr->Dispose();
    // The list is emptied in the same step as the removal, so the next battle doesn't remove these
    // files a second time.
    if (auto* resources = quivel::Toolbox::ResourcesManager.Get())  // files that effects have loaded
        resources->RemoveAssetGroup(std::exchange(resources->BattleListAssetPathList, {}));
    if (running == this) running = nullptr;
}
BattleManagerBase* BattleManagerBase::GetIns() { return running; }
BattleManagerBase& BattleManagerBase::Running() {
    if (!running) throw std::runtime_error("no battle is running");
    return *running;
}
// False when no battle exists, so effects can be created outside a battle and then behave
// normally.
bool BattleManagerBase::IsRecovering() { return running && (running->IsUnseen || running->GetBattle().IsRecovery); }
void BattleManagerBase::SetupEvent() {
    auto& player = *GetBattle().BattlePlayer;  // cancels waiting effects when the player's turn ends
    // The comma operator runs Cancel() first, then yields an empty Vfx, because this event expects
    // an effect from its handler.
    events.player.OnTurnEnd.On(player, [this](auto&, auto&) { return VfxMgr->Cancel(), Vfx(); });
    events.action.OnAfterPlayCard.On([this](auto&) {
        for (bool isPlayer : {true, false}) UpdateHandCardsPlayability(GetBattle().GetBattlePlayer(isPlayer));
        return Vfx();
    });
    events.player.OnTurnEndFinish.On(player, [this](auto&) { return VfxMgr->ResetCanNotTouchCardVfx(), Vfx(); });
    LocalPlayer.Follow();
}
// One shared dummy for every side, so callers can use the result without a null check. Derived
// battles override this to return real screens.
IBattlePlayerView& BattleManagerBase::BattleView(const BattlePlayerBase&) {
    static IBattlePlayerView none;
    return none;
}
void BattleManagerBase::Init(std::unique_ptr<IPhaseCreator> phases) {
    // Subscribing comes first, so the handlers are in place for whatever the first phase raises
    // during its Setup.
    SetupEvent();
    PhaseCreator = std::move(phases);
    VfxMgr->RegisterSequentialVfx(ChangePhase(PhaseCreator->CreateFirstPhase()));
}

// ---- each frame
void BattleManagerBase::Update(float dt) {
    // The local copy keeps the phase alive while its own Update runs, even if something in there
    // replaces _phase.
    if (PhaseRef const now = _phase) {
        auto step = now->Update(dt);
        Sequence all = std::move(step.Vfx);
        // Added after the step's own effects, so these play before those of the change. Without a
        // next phase this adds nothing.
        all.Add(ChangePhase(std::move(step.Value)));
        VfxMgr->RegisterSequentialVfx(std::move(all));
    }
    VfxMgr->Update(dt);
    LocalLog::SubmitAccumulateLastTraceLog();
}
void BattleManagerBase::Pause() {
    if (PhaseRef const now = _phase) now->Pause();
}
// Teardown runs while _phase is still the old phase, Setup when it is already the new one. Both
// act now, and only their effects are deferred, so the caller must register the result or they are
// lost. Null keeps the current phase.
Vfx BattleManagerBase::ChangePhase(PhaseRef phase) {
    if (!phase) return {};
    LocalLog::AccumulateLastTraceLog("ChangePhase" + std::string(phase->Name()));
    Sequence all;
    if (PhaseRef const last = _phase) all.Add(last->Teardown());
    _phase = phase;
    all.Add(phase->Setup());
    return all;
}

// ---- course of the battle
void BattleManagerBase::SetupInitialGameState(bool doesPlayerGoFirst, bool areCardsRandomlyDrawn, int playerMaxLife,
                                              int enemyMaxLife) {
    battle::SetupInitialGameState(GetBattle(), doesPlayerGoFirst, areCardsRandomlyDrawn, playerMaxLife, enemyMaxLife,
                                  BonusesOf(true), BonusesOf(false));
}
void BattleManagerBase::StartOpening(int FirstAttack) {
    LocalLog::AccumulateLastTraceLog("StartOpening");
    // Only 0 lets the player go first. The base GetFirstAttack ignores its argument and draws a
    // random number instead.
    SetupInitialGameState(GetFirstAttack(FirstAttack) == 0, true, 20, 20);
    // The phase changes before the rules run, so the opening skills already find the opening
    // phase. The two results are then queued in the same order.
    Vfx phase = ChangePhase(PhaseCreator->CreateOpeningPhase());
    Vfx skills = battle::StartOpening(GetBattle());
    VfxMgr->RegisterSequentialVfx(std::move(phase));
    VfxMgr->RegisterSequentialVfx(std::move(skills));
    OnStartOpening(GetBattle().IsFirst);
}
Vfx BattleManagerBase::StartBattle() {
    LocalLog::SetLastTraceLogTurn(1);
    // The creator may return null here. Then no phase effects are added, but the rules still start
    // the battle.
    Sequence all = ChangePhase(PhaseCreator->CreateMainPhase());
    all.Add(battle::StartBattle(GetBattle()));
    return all;
}
Vfx BattleManagerBase::TurnEnd(bool isPlayer) {
    Vfx all = battle::TurnEnd(GetBattle(), isPlayer);
    LocalLog::RecordTurnEndIfLoadErrorOccured();
    return all;
}
Vfx BattleManagerBase::ControlTurnStart(BattlePlayerBase& ended) {
    if (GetBattle().IsBattleEnd()) return {};
    Vfx all = battle::ControlTurnStart(GetBattle(), ended);
    // Read after the rules have run. A turn number of 0 or less leaves the log's turn as it was.
    if (int const turn = GetBattle().CurrentTurn(); turn > 0) LocalLog::SetLastTraceLogTurn(turn);
    return all;
}
void BattleManagerBase::MulliganSubmit() {
    Parallel all;
    for (auto& vfx : OnSubmitMulligan()) all.Add(std::move(vfx));
    VfxMgr->RegisterSequentialVfx(std::move(all));
}
void BattleManagerBase::PlayRetire() { VfxMgr->RegisterSequentialVfx(battle::PlayRetire(GetBattle())); }
void BattleManagerBase::InitiateGameEndSequence(Battle& battle, bool hasWon) {
    // For example, if the rules calculate a loss but RecordedIsWin holds true, the battle ends as
    // a win. Without a recorded value, the calculated one stays.
    if (battle.IsReplayBattle && !battle.IsNewReplayBattle) hasWon = RecordedIsWin.value_or(hasWon);
    // ChangePhase below replaces _phase at once, so a second call stops here even if the result's
    // effects are still waiting in the queue.
    if (dynamic_cast<IResultPhase*>(_phase.get())) return;  // a special win also kills a leader
    auto result = PhaseCreator->CreateResultPhase(hasWon);
    // Attached before ChangePhase, because that runs the phase's Setup. OnWin waits for this
    // event, while OnBattleFinish is raised immediately, for wins and losses.
    if (hasWon) result->OnSetupEnd.Add([this] { OnWin(); });
    VfxMgr->RegisterSequentialVfx(ChangePhase(std::move(result)));
    OnBattleFinish(hasWon);
}

// ---- called by the rules
void BattleManagerBase::LockCards() { PlayNow(MakeVfx<CanNotTouchCardVfx>(true)); }
std::string BattleManagerBase::FillText(std::string_view text, quivel::TextValues values) const {
    return quivel::SystemText::Current().Convert(text, values);
}
Vfx BattleManagerBase::Wait(float seconds) { return WaitVfx::Create(seconds); }
void BattleManagerBase::Trace(std::string_view text) {
    engine::LogInfo(text);
    LocalLog::AccumulateTraceLog(text);
}
void BattleManagerBase::TraceRandom(std::string_view kind, int count) {
    LocalLog::AccumulateLastTraceLog(std::string(kind) + std::to_string(count));
}
// Draws from the engine's random numbers, not from state_, which received the seed.
int BattleManagerBase::EngineRandom(int below) { return engine::RandomRange(0, below); }
}  // namespace battle
