// The recovery file of a battle on this device: its setup and all moves. Matches against the AI over the server use the
// same format.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "battle/flow/operation.h"
#include "battle/model/battle_setup.h"
#include "engine/data/json.h"

namespace battle {
class ShownBattle;

struct RecoveryOperationInfo {
    // Throws if the file is damaged, too large or incomplete.
    explicit RecoveryOperationInfo(engine::Json document);
    static engine::Json WriteSetup(const ShownBattle&);  // for a battle that begins now

    BattleSetup SetUp;
    bool IsPrebuildDeck = false, IsTrialDeck = false, IsDefaultDeck = false;
    bool HasMulliganInfo = false;              // the mulligan was completed
    std::vector<int> MulliganReplaceCards[2];  // the replaced cards; index: isPlayer
    std::vector<Operation> ActionCommands;
    engine::Json Document;  // a resumed battle continues writing it

    // Prepares the battle to be resumed and restores the player's selections.
    BattleSetup TakeUp(quivel::Format) const;
    float SecondsGone() const;  // since the current turn or mulligan began
};

// The indexes of the cards that the array names. Empty if it is missing. Throws if an entry is no card.
std::vector<int> ParseJsonDataIndexes(const engine::Json&, std::string_view key);
std::int64_t LocalSeconds();  // seconds since 1970 in local time

struct RecoveryFiles {
    static std::string Path(std::string_view name);  // in the folder of recovery files
    static constexpr std::string_view Single = "recovery_single.json", AINetwork = "recovery_ai_network.json",
                                      Network = "recovery_network.json";
};
}  // namespace battle
