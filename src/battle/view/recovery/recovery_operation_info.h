// A battle on this device as its file holds it: how it was set up, and every operation since. The computer's battles
// over the server use the same form. Bodies: recovery_operation_info.cpp.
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
    // Outside input: throws for what is damaged, too large or missing.
    explicit RecoveryOperationInfo(engine::Json document);
    static engine::Json WriteSetup(const ShownBattle&);  // of a battle that begins now

    BattleSetup SetUp;
    bool IsPrebuildDeck = false, IsTrialDeck = false, IsDefaultDeck = false;
    bool HasMulliganInfo = false;              // first cards were exchanged
    std::vector<int> MulliganReplaceCards[2];  // which ones were given back: by the enemy, by the player
    std::vector<Operation> ActionCommands;
    engine::Json Document;  // whoever goes on with the battle goes on writing it

    // The battle that its player begins now: his choices are again what they were.
    BattleSetup TakeUp(quivel::Format) const;
    float SecondsGone() const;  // since the turn, or the exchange, has begun
};

// The numbers of the cards that an array names; empty without one. Throws for what names no card.
std::vector<int> ParseJsonDataIndexes(const engine::Json&, std::string_view key);
std::int64_t LocalSeconds();  // what the clock on the wall shows, as seconds since 1970

struct RecoveryFiles {
    static std::string Path(std::string_view name);  // in the folder of recoveries
    static constexpr std::string_view Single = "recovery_single.json", AINetwork = "recovery_ai_network.json",
                                      Network = "recovery_network.json";
};
}  // namespace battle
