// In what the kinds of battle differ: what they are made from and which phases they pass through. Rows, not classes;
// the kinds choose one. Bodies: phases.cpp for the phases, battle_contents.cpp for the rest.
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

// One phase of a battle by its role. A kind without a main phase stays where it is.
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

struct IRecordManager {  // writes what happens, for a recovery or a replay. This one writes nothing.
    virtual ~IRecordManager() = default;
    virtual void SetupRecording(ShownBattle&) {}
};

struct BattleContents {
    BattleSetup SetUp;  // with its seed
    std::shared_ptr<const ICardSource> Cards;
    const PhaseRow* Phases = &SingleBattlePhases;
    std::shared_ptr<const RecoveryOperationInfo> Resumed;  // it was broken off, and goes on; none: it is new
    float SecondsGone = 0;                                 // of the turn, or the exchange, that goes on after a break
    std::unique_ptr<IRecordManager> RecoveryRecordManager = std::make_unique<IRecordManager>();
    std::unique_ptr<IRecordManager> ReplayRecordManager = std::make_unique<IRecordManager>();
    std::unique_ptr<battle::VfxMgr> VfxMgr = std::make_unique<battle::VfxMgr>();
};
BattleContents StandardBattleContents(BattleSetup = {});  // the game's cards; without a seed, one of the moment
}  // namespace battle
