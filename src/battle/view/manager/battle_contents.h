// In what the kinds of battle differ: what they are made from and which phases they pass through. Rows, not classes;
// the kinds choose one. Bodies: phases.cpp for the phases, battle_contents.cpp for the rest.
#pragma once
#include <optional>
#include <string>

#include "battle/model/battle.h"
#include "battle/show/phase.h"
#include "battle/show/vfx_mgr.h"

namespace battle {
class IBattleResourceMgr;
class ShownBattle;

// One phase of a battle by its role. A kind without a main phase stays where it is.
struct PhaseRow {
    std::string_view Name;
    PhaseRef (*First)(ShownBattle&);
    PhaseRef (*Opening)(ShownBattle&);
    PhaseRef (*Mulligan)(ShownBattle&);
    PhaseRef (*Main)(ShownBattle&);
    std::shared_ptr<IResultPhase> (*Result)(ShownBattle&, bool winnerIsPlayer);
};
extern const PhaseRow SingleBattlePhases;
std::unique_ptr<IPhaseCreator> MakePhaseCreator(ShownBattle&, const PhaseRow&);

// A battle that was broken off and goes on. These bodies know of none.
struct IRecoveryManager {
    virtual ~IRecoveryManager() = default;
    virtual int BackGroundId() const { return -1; }
    virtual std::string BgmId() const { return "NONE"; }
    virtual std::optional<bool> DidPlayerGoFirst() const { return {}; }
};
struct IRecordManager {  // writes what happens, for a recovery or a replay. This one writes nothing.
    virtual ~IRecordManager() = default;
    virtual void SetupRecording(ShownBattle&) {}
};

struct BattleContents {
    int RandomSeed = 0;
    std::shared_ptr<const ICardSource> Cards;
    const PhaseRow* Phases = &SingleBattlePhases;
    std::unique_ptr<IRecoveryManager> RecoveryManager = std::make_unique<IRecoveryManager>();
    std::unique_ptr<IRecordManager> RecoveryRecordManager = std::make_unique<IRecordManager>();
    std::unique_ptr<IRecordManager> ReplayRecordManager = std::make_unique<IRecordManager>();
    std::unique_ptr<battle::VfxMgr> VfxMgr = std::make_unique<battle::VfxMgr>();
};
BattleContents StandardBattleContents();  // the game's cards, and a seed of the moment
}  // namespace battle
