// The phases that replace loading and opening when an interrupted battle is resumed.
#include "battle/view/recovery/recovery_phases.h"

#include "battle/rule_types.h"
#include "battle/view/manager/phases.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/online/network_standard_battle_mgr.h"
#include "battle/view/online/recovery/network_battle_recovery_manager.h"
#include "battle/view/opening/opening_vfx.h"
#include "battle/view/recovery/recovery_manager.h"
#include "battle/view/table/field.h"
#include "engine/core/log.h"

namespace battle {
namespace {
// Doesn't uncover the table, because the battle isn't restored yet.
class RecoverySingleLoadingPhase final : public LoadingPhase {
public:
    using LoadingPhase::LoadingPhase;
    std::string_view Name() const override { return "RecoverySingleLoadingPhase"; }
    // Returns an empty effect in place of the teardown of LoadingPhase. In a battle resumed before
    // the mulligan, RecoveryBeforeMulliganPhase adds BattleLoadingEndVfx itself.
    Vfx Teardown() override { return {}; }
};

// The battle was interrupted before the mulligan, so the same cards are offered again.
class RecoveryBeforeMulliganPhase : public OpeningPhase {
public:
    using OpeningPhase::OpeningPhase;
    std::string_view Name() const override { return "RecoveryBeforeMulliganPhase"; }
    Vfx Setup() override {
        // Runs when the effect is played and not while Setup builds the sequence. It captures the
        // battle instead of this, so it doesn't depend on the phase still existing by then.
        Sequence all = InstantVfx::Create([&battle = _battleMgr] { battle._backGround->PlayBgm(); });
        all.Add(PuzzleOpeningVfx(_battleMgr));
        all.Add(FirstNumbersVfx(_battleMgr));
        all.Add(BattleLoadingEndVfx(_battleMgr));
        return all;
    }
};

class RecoveryNetworkBeforeSubmitMulliganPhase final : public RecoveryBeforeMulliganPhase {
public:
    using RecoveryBeforeMulliganPhase::RecoveryBeforeMulliganPhase;
    std::string_view Name() const override { return "RecoveryNetworkBeforeSubmitMulliganPhase"; }
    Vfx Setup() override {
        // Comes before the base class builds its effects, so that they are made for a battle whose
        // mulligan is already restored. The cast throws std::bad_cast for another kind of battle,
        // so this phase belongs only in the rows of network battles.
        RecoverMulligan(dynamic_cast<NetworkStandardBattleMgr&>(_battleMgr));
        return RecoveryBeforeMulliganPhase::Setup();
    }
};

// Takes the place of the opening and repeats the recorded moves, calling the manager at most once
// per Update until it reports Done or Failed. Manager has to be constructible from the battle and
// to offer UpdateRecovery and OpenFailedDialog.
template <class Manager>
class RecoveryAfterMulliganPhase final : public IPhase {
public:
    explicit RecoveryAfterMulliganPhase(ShownBattle& battle) : _battleMgr(battle), _recoveryManager(battle) {}
    std::string_view Name() const override { return "RecoveryAfterMulliganPhase"; }
    VfxWith<PhaseRef> Update(float) override {
        using enum IRecoveryManager::Progress;
        // After a failure each Update ends here, so a half restored battle doesn't go on and the
        // dialog isn't opened a second time.
        if (hasFailed_ || !_battleMgr.VfxMgr->IsEnd()) return {};  // wait for the effects that start with the battle
        auto const progress = Recover();
        // The braces evaluate from left to right, so RestoreUI is called before MainPhase is
        // constructed. Goes falls through to the empty result, and the next frame continues.
        if (progress == Done) return {RestoreUI(_battleMgr), std::make_shared<MainPhase>(_battleMgr)};
        hasFailed_ = progress == Failed;
        if (hasFailed_) _recoveryManager.OpenFailedDialog();
        return {};
    }

private:
    // Turns a std::exception into Failed, so that a move that can't be repeated ends in the same
    // branch of Update as a failure that the manager reports.
    IRecoveryManager::Progress Recover() {
        try {
            return _recoveryManager.UpdateRecovery();
        } catch (const std::exception& fault) {
            engine::LogError(std::string("a recorded operation fails: ") + fault.what());
            return IRecoveryManager::Progress::Failed;
        }
    }
    ShownBattle& _battleMgr;
    // Held by value, because its place in the recorded moves has to last from one frame to the
    // next.
    Manager _recoveryManager;
    bool hasFailed_ = false;
};

// Gives each phase class a plain function with the same signature, which the rows below can store.
template <class Phase>
PhaseRef MakeResumedPhase(ShownBattle& battle) {
    return std::make_shared<Phase>(battle);
}
}  // namespace
template <class Manager>
constexpr auto MakeAfterMulligan = MakeResumedPhase<RecoveryAfterMulliganPhase<Manager>>;
const PhaseRow RecoverySingleBattleMulliganPhases{"RecoverySingleBattleMulligan",
                                                  MakeResumedPhase<RecoverySingleLoadingPhase>,
                                                  MakeResumedPhase<RecoveryBeforeMulliganPhase>,
                                                  SingleBattlePhases.Mulligan,
                                                  SingleBattlePhases.Main,
                                                  SingleBattlePhases.Result};
// RecoveryAfterMulliganPhase stands in the slot of the opening and leads straight to MainPhase, so
// the mulligan listed here isn't reached through it.
const PhaseRow RecoverySingleBattleMainPhases{"RecoverySingleBattleMain",
                                              MakeResumedPhase<RecoverySingleLoadingPhase>,
                                              MakeAfterMulligan<SingleBattleRecoveryManager>,
                                              SingleBattlePhases.Mulligan,
                                              SingleBattlePhases.Main,
                                              SingleBattlePhases.Result};
const PhaseRow RecoveryNetworkMulliganPhases{"RecoveryNetworkMulligan",
                                             MakeResumedPhase<RecoverySingleLoadingPhase>,
                                             MakeResumedPhase<RecoveryNetworkBeforeSubmitMulliganPhase>,
                                             NetworkBattlePhases.Mulligan,
                                             NetworkBattlePhases.Main,
                                             NetworkBattlePhases.Result};
const PhaseRow RecoveryNetworkMainPhases{"RecoveryNetworkMain",
                                         MakeResumedPhase<RecoverySingleLoadingPhase>,
                                         MakeAfterMulligan<NetworkBattleRecoveryManager>,
                                         NetworkBattlePhases.Mulligan,
                                         NetworkBattlePhases.Main,
                                         NetworkBattlePhases.Result};
}  // namespace battle
