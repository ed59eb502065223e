// Bonuses for leaders in a rotation that players choose themselves.
#pragma once
#include <string>
#include <vector>

namespace battle {
struct MyRotationBonus {
    std::string AbilityId;
    std::vector<std::string> AttachAbilities;  // skill texts, given to the leader
    int AddStartPp = 0, AddStartLife = 0, IncreaseAddPptotalTurn = 0, IncreaseAddPptotalAmount = 0;
    bool operator==(const MyRotationBonus&) const = default;
};
using MyRotationBonuses = std::vector<MyRotationBonus>;
}  // namespace battle
