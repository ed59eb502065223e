// Makes random legal moves. It uses its own random generator, not the battle's.
#pragma once
#include <cstdint>

#include "battle/flow/operation.h"
#include "battle/rule_types.h"

namespace battle {
class Chance {
public:
    explicit Chance(std::uint64_t seed) : state_(seed * 2 + 1) {}
    int Below(int count) {
        state_ = state_ * 6364136223846793005u + 1442695040888963407u;
        return int((state_ >> 33) % std::uint64_t(count));
    }

private:
    std::uint64_t state_;
};

Operation Choose(const Battle&, Operation offered, Chance&);  // fills in all choices that the card needs
Operation ChooseNext(const Battle&, Chance&);                 // for the side on turn; may end the turn
inline void PlayOn(Battle& battle, Chance& chance) { PlayToEnd(Perform(battle, ChooseNext(battle, chance))); }
}  // namespace battle
