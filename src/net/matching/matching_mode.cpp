#include "net/matching/matching_mode.h"

#include <stdexcept>

namespace quivel {
using battle::BattleType;

static constexpr std::string_view NobodyFound = "Battle_0461", ToTwoPick = "Battle_0429", ToColosseum = "Battle_0489";
static constexpr MatchingMode modes[] = {
    {BattleType::FreeBattle, FreeBattleDoMatchingTask, FreeBattleFinishTask},
    {BattleType::RankBattle, RankBattleDoMatchingTask,
     [](const BattleFinishParam& told) { return RankBattleFinishTask(told); }},
    // Their requests come with their screens.
    {BattleType::TwoPick, nullptr, nullptr, ToTwoPick, NobodyFound},
    {BattleType::ColosseumNormal, nullptr, nullptr, ToColosseum, NobodyFound},
    {BattleType::ColosseumTwoPick, nullptr, nullptr, ToColosseum, NobodyFound},
    {BattleType::ColosseumHof, nullptr, nullptr, ToColosseum, NobodyFound},
    {BattleType::ColosseumWindFall, nullptr, nullptr, ToColosseum, NobodyFound},
};
const MatchingMode& MatchingMode::Of(BattleType type) {
    for (auto const& mode : modes)
        if (mode.type == type && mode.DoMatching) return mode;
    throw std::logic_error("nobody can be searched for a battle of kind " + std::to_string(int(type)));
}

MatchingHooks& MatchingHooks::Get() {
    static MatchingHooks hooks;
    return hooks;
}
}  // namespace quivel
