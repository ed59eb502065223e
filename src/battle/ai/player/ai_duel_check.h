// Checks that simulated operations have the same result as real ones. The AI plays, and each of its operations is also
// simulated. Then the simulated field is compared with one built from the battle. (ai_duel_check.cpp)
#pragma once
#include <map>
#include <string>

#include "battle/ai/data/ai_data_library.h"
#include "battle/duel/players.h"

namespace battle::ai {
struct AICheckReport {
    struct Difference {
        int Count = 0;
        std::string Example;
    };
    int Operations = 0, Agreeing = 0;
    std::map<std::string, Difference> Differences;  // by the cards whose skills ran and their tags
    std::map<std::string, Difference> AfterChance;  // the same, if the battle drew at random
};
AICheckReport CheckSimulation(const ICardSource&, const std::vector<SampleDeck>&, std::shared_ptr<const AIDataLibrary>,
                              int operations, int seed, long movesPerThought = 1'000'000);
}  // namespace battle::ai
