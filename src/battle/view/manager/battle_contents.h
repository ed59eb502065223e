// What each kind of battle is made from, and which phases it goes through. A kind picks one PhaseRow. The phases are
// implemented in phases.cpp.
#pragma once
#include <memory>

#include "battle/model/battle.h"
#include "battle/model/battle_setup.h"
#include "battle/show/phase.h"
#include "battle/show/vfx_mgr.h"

namespace battle {
class IBattleResourceMgr;
class ShownBattle;
struct RecoveryOperationInfo;

// The functions that make each phase. A kind without a Main phase stays in the mulligan phase.
struct PhaseRow {
    std::string_view Name;
    PhaseRef (*First)(ShownBattle&);
    PhaseRef (*Opening)(ShownBattle&);
    PhaseRef (*Mulligan)(ShownBattle&);
    PhaseRef (*Main)(ShownBattle&);
    std::shared_ptr<IResultPhase> (*Result)(ShownBattle&, bool winnerIsPlayer);
};
extern const PhaseRow SingleBattlePhases, NetworkBattlePhases, WatchBattlePhases, LiveWatchPhases;
std::unique_ptr<IPhaseCreator> MakePhaseCreator(ShownBattle&, const PhaseRow&);

struct IRecordManager {  // records the battle, for recovery or for a replay; this base class records nothing
    virtual ~IRecordManager() = default;
    virtual void SetupRecording(ShownBattle&) {}
};

struct BattleContents {
    BattleSetup SetUp;  // includes the random seed
    std::shared_ptr<const ICardSource> Cards;
    const PhaseRow* Phases = &SingleBattlePhases;
    std::shared_ptr<const RecoveryOperationInfo> Resumed;  // set if an interrupted battle is resumed
    float SecondsGone = 0;  // seconds of the current turn or mulligan that had passed before the interruption
    std::unique_ptr<IRecordManager> RecoveryRecordManager = std::make_unique<IRecordManager>();
    std::unique_ptr<IRecordManager> ReplayRecordManager = std::make_unique<IRecordManager>();
    std::unique_ptr<battle::VfxMgr> VfxMgr = std::make_unique<battle::VfxMgr>();
};
// uses the game's cards, and a random seed if the setup has none
BattleContents StandardBattleContents(BattleSetup = {});
}  // namespace battle
